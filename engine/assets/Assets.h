#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/render/Material.h"
#include "engine/render/Texture.h"
#include "engine/scene/Describe.h"
#include "engine/scene/Object.h"

namespace engine {

class Mesh;
class Sound;
class AnimatorController;
using MeshPtr = std::shared_ptr<const Mesh>;
using SoundPtr = std::shared_ptr<const Sound>;
using AnimatorControllerPtr = std::shared_ptr<const AnimatorController>;

struct TextAsset {
  std::string name;  // in its own letter case
  std::string text;
};

// A set of named files: the resources packed with the program, or one content bundle. Paths ignore case and
// have no extension: "UI/Sprites/Misc/icon_props"; without a folder, "icon_props" is found wherever it lies.
// The kind of an asset follows from its file's extension.
class AssetSet {
 public:
  AssetSet();
  virtual ~AssetSet();

  // Everything missing is null; a broken file is logged with its name and reason, once, and then missing.
  SpritePtr FindSprite(std::string_view path);
  TexturePtr FindTexture(std::string_view path);  // repeats beyond its edges
  MaterialPtr FindMaterial(std::string_view path);
  MeshPtr FindMesh(std::string_view path);
  SoundPtr FindSound(std::string_view path);
  AnimatorControllerPtr FindController(std::string_view path);
  Object* FindTemplate(std::string_view path);  // lives with the set; Instantiate copies it
  std::optional<std::string> FindText(std::string_view path);
  std::optional<std::string> FindSceneFile(std::string_view name);

  bool Contains(std::string_view path);  // an asset of any kind

  // All of a kind, in the order of their paths.
  std::vector<SpritePtr> Sprites();
  std::vector<TextAsset> Texts();

  // Forgets what nobody else holds; it is loaded again when it is asked for. Templates stay.
  void FreeUnused();

  // Full file paths in lower case, sorted.
  virtual std::vector<std::string> Files() const = 0;
  virtual std::optional<std::string> Read(std::string_view file) const = 0;
  virtual std::string WrittenPath(std::string_view file) const {
    return std::string(file);
  }  // in its own case

 private:
  struct Loaded;
  Loaded& GetLoaded();
  std::unique_ptr<Loaded> loaded_;
};

// The resources packed with the program, then every loaded bundle in the order of loading.
namespace Assets {

const std::shared_ptr<AssetSet>& NoFiles();
AssetSet& Resources();  // no files until they are set
void SetResources(std::shared_ptr<AssetSet> set);
void Mount(std::shared_ptr<AssetSet> set);
void Unmount(const std::shared_ptr<AssetSet>& set);
const std::vector<std::shared_ptr<AssetSet>>& Mounted();

// The first set that has it.
SpritePtr FindSprite(std::string_view path);
TexturePtr FindTexture(std::string_view path);
MaterialPtr FindMaterial(std::string_view path);
MeshPtr FindMesh(std::string_view path);
SoundPtr FindSound(std::string_view path);
AnimatorControllerPtr FindController(std::string_view path);
Object* FindTemplate(std::string_view path);
std::optional<std::string> FindText(std::string_view path);
std::optional<std::string> FindSceneFile(std::string_view name);

void FreeUnused();  // in all sets

}  // namespace Assets

// Fields that hold an asset are written as its path.
#define ENGINE_ASSET_FIELD_KIND(Pointer, Find)                                        \
  template <>                                                                         \
  struct FieldKind<Pointer> {                                                         \
    static Pointer Read(const Json& value, const ReadContext&) {                      \
      if (detail::IsNull(value)) return nullptr;                                      \
      std::string path = detail::ReadText(value, "the path of an asset expected");    \
      if (Pointer found = Assets::Find(path)) return found;                           \
      throw std::invalid_argument("no asset " + path);                                \
    }                                                                                 \
    static Pointer Copied(const Pointer& value, const CopyContext&) { return value; } \
  };
ENGINE_ASSET_FIELD_KIND(SpritePtr, FindSprite)
ENGINE_ASSET_FIELD_KIND(TexturePtr, FindTexture)
ENGINE_ASSET_FIELD_KIND(MaterialPtr, FindMaterial)
ENGINE_ASSET_FIELD_KIND(MeshPtr, FindMesh)
ENGINE_ASSET_FIELD_KIND(SoundPtr, FindSound)
ENGINE_ASSET_FIELD_KIND(AnimatorControllerPtr, FindController)
#undef ENGINE_ASSET_FIELD_KIND

}  // namespace engine
