/*
 * Finds assets by path, makes them from their files at first use and keeps them. An AssetSet
 * supplies file names and bytes; its Loaded holds the index of names by kind and a cache for each
 * type of asset. A search goes from path to file through FindFile, then through Load, which
 * returns the cached asset or makes it and logs what fails. The functions in Assets ask the
 * resources first and then the mounted sets in order, and the first that has something wins.
 * FreeUnused later drops what only the caches still hold.
 */
#include "engine/assets/Assets.h"

#include <algorithm>
#include <array>
#include <atomic>
#include <nlohmann/json.hpp>
#include <thread>
#include <unordered_map>

#include "engine/animation/AnimatorController.h"
#include "engine/audio/Sound.h"
#include "engine/base/Log.h"
#include "engine/base/Strings.h"
#include "engine/render/Graphics.h"
#include "engine/render/Mesh.h"
#include "engine/render/SpriteAtlas.h"
#include "engine/scene/SceneFile.h"

namespace engine {
namespace {

enum class Kind { Picture, Sprite, Material, Mesh, Template, Scene, Controller, Sound, Text };
// Must equal the number of kinds above: it sizes the index and bounds the loop in Contains.
constexpr size_t kKinds = 9;

struct Extension {
  std::string_view name;
  Kind kind;
};

constexpr Extension extensions[] = {
    {"png", Kind::Picture},   {"jpg", Kind::Picture},
    {"sprite", Kind::Sprite}, {"mat", Kind::Material},
    {"mesh", Kind::Mesh},     {"tpl", Kind::Template},
    {"scene", Kind::Scene},   {"controller", Kind::Controller},
    {"ogg", Kind::Sound},     {"wav", Kind::Sound},
    {"txt", Kind::Text},      {"json", Kind::Text},
};

std::string_view BaseName(std::string_view path) {
  // Without a slash rfind gives npos, and npos + 1 is 0, so the whole path remains.
  return path.substr(path.rfind('/') + 1);
}
std::string_view WithoutExtension(std::string_view path) {
  return path.substr(0, path.rfind('.'));
}

Json ParseJson(const std::string& text) {
  // Throws on bad JSON, and accepts comments in it.
  return Json::parse(text, nullptr, true, true);
}

template <typename V>
V ReadValue(const Json& value) {
  return FieldKind<V>::Read(value, {nullptr});
}

// Headless a picture is only its size, so nothing has to be unpacked.
Image ReadImage(const std::string& bytes) {
  constexpr std::string_view pngStart = "\x89PNG\r\n\x1a\n";
  // Width and height stand in bytes 16 to 23 of a PNG, hence the 24. Other formats are decoded in
  // full even without graphics.
  if (Graphics::IsOpen() || bytes.size() < 24 || !bytes.starts_with(pngStart)) return DecodeImage(bytes);
  auto number = [&bytes](size_t at) {
    int value = 0;
    // The highest byte comes first: 0, 0, 1, 0 gives 256.
    for (size_t i = at; i < at + 4; ++i) value = value << 8 | static_cast<uint8_t>(bytes[i]);
    return value;
  };
  Image size;
  size.width = number(16);
  size.height = number(20);
  return size;
}

TexturePtr MakeTexture(const std::string& bytes, bool repeats) {
  Image image = ReadImage(bytes);
  // No pixels means that only the size was read, so the texture has nothing but its size.
  if (image.pixels.empty()) return std::make_shared<Texture>(image.width, image.height);
  return std::make_shared<Texture>(image, Texture::Filter::Smooth, repeats);
}

void SetProperty(Material& material, const std::string& name, const Json& value) {
  // These two are told by name, before the type is looked at: keywords are an array too and would
  // be taken for a vector. Of the remaining strings, one that can be read as a colour is a colour,
  // and only the others are paths of textures.
  if (name == "shader") {
    material.shader = ReadValue<Material::Shader>(value);
  } else if (name == "keywords") {
    for (const auto& keyword : ReadValue<std::vector<std::string>>(value)) material.Switch(keyword, true);
  } else if (value.is_number()) {
    material.SetFloat(name, value.get<float>());
  } else if (value.is_array()) {
    material.SetVector(name, ReadValue<Vector4>(value));
  } else if (auto color = Color::Parse(ReadValue<std::string>(value))) {
    material.SetColor(name, *color);
  } else {
    material.SetTexture(name, ReadValue<TexturePtr>(value));
  }
}

}  // namespace

// All that a set has made from its files, together with the index to find them. It is thrown away
// as a whole when GetLoaded starts again.
struct AssetSet::Loaded {
  template <typename Asset>
  using Cache = std::unordered_map<std::string, Asset>;  // by file

  explicit Loaded(const AssetSet& set) : set(set), drawn(Graphics::IsOpen()) {
    for (const std::string& file : set.Files()) {
      std::string_view name = WithoutExtension(file);
      for (const Extension& extension : extensions) {
        if (std::string_view(file).substr(name.size() + 1) != extension.name) continue;
        auto& byName = files[static_cast<size_t>(extension.kind)];
        byName.emplace(name, file);
        byName.emplace("*/" + std::string(BaseName(name)), file);
      }
    }
  }

  const std::string* FindFile(Kind kind, std::string_view path) const {
    const auto& byName = files[static_cast<size_t>(kind)];
    std::string name = ToLower(path);
    auto found = byName.find(name);
    // Only a bare name may match in any folder; a path with a slash must be right in full.
    if (found == byName.end() && name.find('/') == std::string::npos) found = byName.find("*/" + name);
    return found == byName.end() ? nullptr : &found->second;
  }

  // Gives the cached asset, or makes it and caches it. The empty entry is made before the work
  // starts and stays if that fails, so a broken file is logged once and isn't tried at each
  // search. An empty result therefore means either no such file or one that failed.
  template <typename Asset, typename Make>
  Asset Load(Cache<Asset>& cache, const std::string* file, const Make& make) {
    if (!file) return {};
    auto [known, isNew] = cache.try_emplace(*file);  // one that leads back to itself finds nothing
    if (!isNew) return known->second;
    Asset asset{};
    try {
      asset = make(*file);
    } catch (const std::exception& error) {
      log::Error("{}: {}", *file, error.what());
    }
    // Looked up anew, as make may have added to the same cache and thereby made the earlier
    // iterator invalid.
    return cache[*file] = asset;
  }

  std::string NameOf(const std::string& file) const {
    return std::string(BaseName(WithoutExtension(set.WrittenPath(file))));
  }

  std::string Bytes(const std::string& file) const {
    // Load catches this and logs it with the name of the file.
    if (auto bytes = set.Read(file)) return *std::move(bytes);
    throw std::runtime_error("it can't be read");
  }

  // Unpacking is most of the work with a picture, and none waits for another.
  void UnpackTogether(const std::vector<std::string>& pictures) {
    std::vector<Image> images(pictures.size());
    // Hands out each index once, so no two threads ever write to the same image. The bytes are
    // read on these threads too, so Read of a set must bear calls from several at once.
    std::atomic<size_t> next = 0;
    auto work = [&] {
      for (size_t i = next++; i < pictures.size(); i = next++) {
        try {
          images[i] = DecodeImage(Bytes(pictures[i]));
        } catch (const std::exception&) {
          // Told when the picture is asked for.
        }
      }
    };
    {
      // One helper for every 8 pictures, up to the number of cores: 7 pictures get none, 40 on 8
      // cores get 5. The caller works as well. The helpers are joined at the end of this block,
      // before the images are moved out.
      std::vector<std::jthread> helpers(
          std::min<size_t>(std::thread::hardware_concurrency(), pictures.size() / 8));
      for (auto& helper : helpers) helper = std::jthread(work);
      work();
    }
    for (size_t i = 0; i < pictures.size(); ++i) unpacked[pictures[i]] = std::move(images[i]);
  }

  SpritePtr MakeSprite(Sprite sprite, const std::string& picture) {
    // Taken out of the map, as the pixels are needed once. If unpacking failed the image is empty,
    // and the picture is read again here, so that the error now reaches Load and is logged.
    auto ready = unpacked.extract(picture);
    Image image =
        ready && !ready.mapped().pixels.empty() ? std::move(ready.mapped()) : ReadImage(Bytes(picture));
    // With pixels the sprite goes into the shared atlas. Without them it gets a texture of its own
    // that has only a size, which keeps layouts right.
    if (!image.pixels.empty()) return atlas.Add(image, sprite.name, sprite.borders, sprite.pivot);
    sprite.texture = std::make_shared<Texture>(image.width, image.height);
    sprite.area = {0, 0, static_cast<float>(image.width), static_cast<float>(image.height)};
    return std::make_shared<const Sprite>(std::move(sprite));
  }

  SpritePtr MakeSprite(Sprite sprite, const Json& form, const std::string* picture) {
    if (form.contains("borders")) sprite.borders = ReadValue<Vector4>(form["borders"]);
    if (form.contains("pivot")) sprite.pivot = ReadValue<Vector2>(form["pivot"]);
    // Named in the form, this picture replaces the one that shares the sprite's name.
    if (form.contains("texture")) picture = FindFile(Kind::Picture, ReadValue<std::string>(form["texture"]));
    if (!picture) throw std::runtime_error("its picture is missing");
    if (!form.contains("area")) return MakeSprite(std::move(sprite), *picture);
    // A sprite with an area is a part of a sheet. The sheet is cached apart from the textures,
    // since those repeat and this doesn't, and all sprites cut from it share it.
    sprite.texture =
        Load(sheets, picture, [this](const auto& file) { return MakeTexture(Bytes(file), false); });
    sprite.area = ReadValue<Rect>(form["area"]);
    return std::make_shared<const Sprite>(std::move(sprite));
  }

  const AssetSet& set;
  bool drawn;  // there was a graphics card to put pictures on
  std::array<std::unordered_map<std::string, std::string>, kKinds> files;  // by name
  SpriteAtlas atlas;
  Cache<Image> unpacked;  // pictures whose sprites are about to be made
  Cache<SpritePtr> sprites;
  Cache<TexturePtr> textures, sheets;
  Cache<MaterialPtr> materials;
  Cache<MeshPtr> meshes;
  Cache<SoundPtr> sounds;
  Cache<AnimatorControllerPtr> controllers;
  // Owned here alone: FindTemplate hands out plain pointers, so use counts can't tell whether one
  // is still needed.
  Cache<std::shared_ptr<Object>> templates;
};

// Defined here and not in the header, because destroying Loaded needs its full type.
AssetSet::AssetSet() = default;
AssetSet::~AssetSet() = default;

// Made at first use. When graphics have opened since, it is made anew and all earlier caches go,
// so template pointers from before are no longer valid.
AssetSet::Loaded& AssetSet::GetLoaded() {
  // What was loaded without graphics has no pictures.
  if (!loaded_ || (!loaded_->drawn && Graphics::IsOpen())) loaded_ = std::make_unique<Loaded>(*this);
  return *loaded_;
}

SpritePtr AssetSet::FindSprite(std::string_view path) {
  Loaded& loaded = GetLoaded();
  const std::string* picture = loaded.FindFile(Kind::Picture, path);
  // A form wins over a bare picture of the same name, which then serves as its default texture.
  if (const std::string* form = loaded.FindFile(Kind::Sprite, path)) {
    return loaded.Load(loaded.sprites, form, [&](const std::string& file) {
      return loaded.MakeSprite({.name = loaded.NameOf(file)}, ParseJson(loaded.Bytes(file)), picture);
    });
  }
  return loaded.Load(loaded.sprites, picture, [&](const std::string& file) {
    return loaded.MakeSprite({.name = loaded.NameOf(file)}, file);
  });
}

TexturePtr AssetSet::FindTexture(std::string_view path) {
  Loaded& loaded = GetLoaded();
  return loaded.Load(loaded.textures, loaded.FindFile(Kind::Picture, path), [&](const std::string& file) {
    TexturePtr texture = MakeTexture(loaded.Bytes(file), true);
    texture->name = loaded.NameOf(file);
    return texture;
  });
}

MaterialPtr AssetSet::FindMaterial(std::string_view path) {
  Loaded& loaded = GetLoaded();
  return loaded.Load(loaded.materials, loaded.FindFile(Kind::Material, path), [&](const std::string& file) {
    auto material = std::make_shared<Material>();
    material->name = loaded.NameOf(file);
    Json properties = ParseJson(loaded.Bytes(file));
    for (const auto& [name, value] : properties.items()) {
      // One property that can't be read is logged, and the others still take effect.
      try {
        SetProperty(*material, name, value);
      } catch (const std::exception& error) {
        log::Error("{}, {}: {}", file, name, error.what());
      }
    }
    return material;
  });
}

MeshPtr AssetSet::FindMesh(std::string_view path) {
  Loaded& loaded = GetLoaded();
  return loaded.Load(loaded.meshes, loaded.FindFile(Kind::Mesh, path),
                     [&](const std::string& file) { return Mesh::Decode(loaded.Bytes(file)); });
}

SoundPtr AssetSet::FindSound(std::string_view path) {
  Loaded& loaded = GetLoaded();
  return loaded.Load(loaded.sounds, loaded.FindFile(Kind::Sound, path), [&](const std::string& file) {
    return std::make_shared<const Sound>(loaded.Bytes(file));
  });
}

AnimatorControllerPtr AssetSet::FindController(std::string_view path) {
  Loaded& loaded = GetLoaded();
  return loaded.Load(loaded.controllers, loaded.FindFile(Kind::Controller, path),
                     [&](const std::string& file) {
                       return AnimatorController::Read(loaded.NameOf(file), ParseJson(loaded.Bytes(file)));
                     });
}

Object* AssetSet::FindTemplate(std::string_view path) {
  Loaded& loaded = GetLoaded();
  auto found =
      loaded.Load(loaded.templates, loaded.FindFile(Kind::Template, path), [&](const std::string& file) {
        return std::shared_ptr<Object>(ReadTemplate(WithoutExtension(WrittenPath(file)), loaded.Bytes(file)));
      });
  return found.get();
}

std::optional<std::string> AssetSet::FindText(std::string_view path) {
  const std::string* file = GetLoaded().FindFile(Kind::Text, path);
  // Texts aren't cached: each search reads the file again.
  return file ? Read(*file) : std::nullopt;
}

std::optional<std::string> AssetSet::FindSceneFile(std::string_view name) {
  const std::string* file = GetLoaded().FindFile(Kind::Scene, name);
  return file ? Read(*file) : std::nullopt;
}

bool AssetSet::Contains(std::string_view path) {
  for (size_t kind = 0; kind < kKinds; ++kind) {
    if (GetLoaded().FindFile(static_cast<Kind>(kind), path)) return true;
  }
  return false;
}

std::vector<SpritePtr> AssetSet::Sprites() {
  Loaded& loaded = GetLoaded();
  std::vector<std::string> names, pictures;
  for (const std::string& file : Files()) {
    std::string name(WithoutExtension(file));
    const std::string* picture = loaded.FindFile(Kind::Picture, name);
    // Of shop.png and shop.jpg only the one that FindFile gives counts, or the name would be
    // listed twice.
    bool isPicture = picture && *picture == file;
    if (isPicture && !loaded.sprites.contains(file)) pictures.push_back(file);
    // A picture with a form of its own is listed through the form only.
    if (file.ends_with(".sprite") || (isPicture && !loaded.FindFile(Kind::Sprite, name)))
      names.push_back(name);
  }
  // Without graphics the sizes are enough, and unpacking would be for nothing.
  if (Graphics::IsOpen()) loaded.UnpackTogether(pictures);
  std::vector<SpritePtr> sprites;
  for (const std::string& name : names) {
    if (SpritePtr sprite = FindSprite(name)) sprites.push_back(sprite);
  }
  // Some may be left, such as a picture whose form cuts an area out of it, as sheets don't take
  // from here.
  loaded.unpacked.clear();
  return sprites;
}

std::vector<TextAsset> AssetSet::Texts() {
  std::vector<TextAsset> texts;
  for (const std::string& file : Files()) {
    if (!file.ends_with(".json") && !file.ends_with(".txt")) continue;
    texts.push_back({GetLoaded().NameOf(file), Read(file).value_or("")});
  }
  return texts;
}

void AssetSet::FreeUnused() {
  if (!loaded_) return;
  auto free = [](auto& cache) {
    // A count of 1 means that the cache is the only holder. Failed entries have 0 and stay, so
    // they aren't tried again.
    std::erase_if(cache, [](const auto& entry) { return entry.second.use_count() == 1; });
  };
  free(loaded_->materials);  // first: they hold textures
  // What the atlas holds stays, even when nobody else uses it. Sprites go before the sheets, whose
  // textures they keep alive.
  std::erase_if(loaded_->sprites, [this](const auto& entry) {
    return entry.second.use_count() == 1 && !loaded_->atlas.Holds(*entry.second);
  });
  free(loaded_->textures);
  free(loaded_->sheets);
  free(loaded_->meshes);
  free(loaded_->sounds);
  free(loaded_->controllers);
}

namespace Assets {
namespace {

class EmptySet final : public AssetSet {
  std::vector<std::string> Files() const override { return {}; }
  std::optional<std::string> Read(std::string_view) const override { return std::nullopt; }
};

std::vector<std::shared_ptr<AssetSet>>& Sets() {  // the resources come first
  // Never destroyed, so it still works while other static objects go. The first place is always
  // taken, by the empty set until there are resources, so front() is valid at any time.
  static auto& sets = *new std::vector<std::shared_ptr<AssetSet>>{NoFiles()};
  return sets;
}

template <typename Find>
auto First(Find find, std::string_view path) {
  // Goes through a copy, which keeps each set alive and the loop valid if making an asset changes
  // what is mounted.
  for (const auto& set : std::vector(Sets())) {
    if (auto found = (set.get()->*find)(path)) return found;
  }
  return decltype((std::declval<AssetSet>().*find)(path)){};
}

// Built before main, this gives the scene code its way to templates and scene files.
struct Connection {
  Connection() { FileSources::Get() = {FindTemplate, FindSceneFile}; }
} connection;

}  // namespace

const std::shared_ptr<AssetSet>& NoFiles() {
  static const auto& none = *new std::shared_ptr<AssetSet>(std::make_shared<EmptySet>());
  return none;
}

AssetSet& Resources() {
  return *Sets().front();
}
void SetResources(std::shared_ptr<AssetSet> set) {
  Sets().front() = std::move(set);
}
// Added at the end, so a mounted set can add names but not replace those of the resources or of
// sets mounted earlier.
void Mount(std::shared_ptr<AssetSet> set) {
  Sets().push_back(std::move(set));
}
void Unmount(const std::shared_ptr<AssetSet>& set) {
  // The resources stay, even if they are the set to be unmounted.
  std::erase_if(Sets(), [&](const auto& one) { return one == set && one != Sets().front(); });
}
const std::vector<std::shared_ptr<AssetSet>>& Mounted() {
  return Sets();
}

SpritePtr FindSprite(std::string_view path) {
  return First(&AssetSet::FindSprite, path);
}
TexturePtr FindTexture(std::string_view path) {
  return First(&AssetSet::FindTexture, path);
}
MaterialPtr FindMaterial(std::string_view path) {
  return First(&AssetSet::FindMaterial, path);
}
MeshPtr FindMesh(std::string_view path) {
  return First(&AssetSet::FindMesh, path);
}
SoundPtr FindSound(std::string_view path) {
  return First(&AssetSet::FindSound, path);
}
AnimatorControllerPtr FindController(std::string_view path) {
  return First(&AssetSet::FindController, path);
}
// The pointer belongs to the set it was found in and must not outlive it.
Object* FindTemplate(std::string_view path) {
  return First(&AssetSet::FindTemplate, path);
}
std::optional<std::string> FindText(std::string_view path) {
  return First(&AssetSet::FindText, path);
}
std::optional<std::string> FindSceneFile(std::string_view name) {
  return First(&AssetSet::FindSceneFile, name);
}

void FreeUnused() {
  for (const auto& set : Sets()) set->FreeUnused();
}

}  // namespace Assets
}  // namespace engine
