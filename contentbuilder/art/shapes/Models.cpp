/*
 * Reads furniture from zipped packs and turns it into shapes of the wanted size and colours. The
 * constructor opens each pack and lists its catalogue by model name; a source such as "sc/name"
 * then names the pack and the entry. ModelPacks::Read imports the model through ArchiveFiles,
 * gathers triangles by material, replaces pictures by plain colours, and then fits, simplifies and
 * smooths the result. Material names are kept until the end, because the recipe picks by name what
 * to drop, recolour or tint.
 */
#include "contentbuilder/art/shapes/Models.h"

#include <assimp/postprocess.h>
#include <assimp/scene.h>
#include <fmt/ranges.h>

#include <algorithm>
#include <assimp/IOStream.hpp>
#include <assimp/IOSystem.hpp>
#include <assimp/Importer.hpp>
#include <charconv>
#include <cmath>
#include <cstring>
#include <filesystem>
#include <set>
#include <sstream>
#include <stdexcept>

#include "contentbuilder/art/shapes/Simplify.h"
#include "engine/base/Strings.h"

namespace content {
namespace {

using engine::Image;

// Short names of the packs, and the folder that each keeps its models in.
constexpr struct {
  // The folder has a slash at both ends because the constructor compares it with the start of a
  // catalogue's model path and cuts it off there.
  const char *shortName, *file, *folder;
} kPacks[] = {{"sc", "Scopia.sh3f", "/scopia/"},
              {"bs0", "BlendSwap-CC-0.sh3f", "/blendswap-cc-0/"},
              {"bsb", "BlendSwap-CC-BY.sh3f", "/blendswap-cc-by/"},
              {"kl", "KatorLegaz.sh3f", "/katorlegaz/"},
              {"re", "Reallusion.sh3f", "/reallusion/"}};

class MemoryFile : public Assimp::IOStream {
 public:
  explicit MemoryFile(std::string bytes) : bytes_(std::move(bytes)) {}

  size_t Read(void* buffer, size_t size, size_t count) override {
    // Only whole items are read: with 10 bytes left, five items of 4 become two, and the position
    // moves by 8. A size of 0 must not reach the division.
    count = size ? std::min(count, (bytes_.size() - at_) / size) : 0;
    std::memcpy(buffer, bytes_.data() + at_, size * count);
    at_ += size * count;
    return count;
  }
  size_t Write(const void*, size_t, size_t) override { return 0; }
  aiReturn Seek(size_t offset, aiOrigin origin) override {
    // The offset is unsigned, so from the end only 0 can succeed. Standing exactly at the end is
    // allowed, and a read there gives nothing.
    size_t from = origin == aiOrigin_SET ? 0 : origin == aiOrigin_CUR ? at_ : bytes_.size();
    if (from + offset > bytes_.size()) return aiReturn_FAILURE;
    at_ = from + offset;
    return aiReturn_SUCCESS;
  }
  size_t Tell() const override { return at_; }
  size_t FileSize() const override { return bytes_.size(); }
  void Flush() override {}

 private:
  std::string bytes_;
  size_t at_ = 0;
};

// Lets the importer find a model's material file beside it in the archive.
class ArchiveFiles : public Assimp::IOSystem {
 public:
  explicit ArchiveFiles(const Archive& archive) : archive_(archive) {}

  // Unpacks the whole file just to know whether it is there, and so throws if it is damaged.
  bool Exists(const char* file) const override { return archive_.Read(Clean(file)).has_value(); }
  char getOsSeparator() const override { return '/'; }
  Assimp::IOStream* Open(const char* file, const char*) override {
    auto bytes = archive_.Read(Clean(file));
    // The importer owns the stream until it hands it back to Close, which deletes it.
    return bytes ? new MemoryFile(std::move(*bytes)) : nullptr;
  }
  void Close(Assimp::IOStream* file) override { delete file; }

 private:
  static std::string Clean(std::string file) {
    while (file.starts_with("./")) file.erase(0, 2);
    return file;
  }
  const Archive& archive_;
};

// Lines "width#12=170.5" of a catalogue, by number.
std::map<int, std::map<std::string, std::string>> ReadCatalogue(const std::string& text) {
  std::map<int, std::map<std::string, std::string>> entries;
  std::istringstream lines(text);
  for (std::string line; std::getline(lines, line);) {
    // For the line "width#12=170.5" this ends as entries[12]["width"] = "170.5". Lines without a
    // name, or without a # before the =, are passed over.
    size_t hash = line.find('#'), equals = line.find('=');
    if (hash == 0 || hash == std::string::npos || equals == std::string::npos || hash > equals) continue;
    while (!line.empty() && std::isspace(static_cast<unsigned char>(line.back()))) line.pop_back();
    // Trimming never removes the =, so its position still holds, and an empty value stays an empty
    // string. A repeated line replaces the earlier one.
    entries[std::atoi(line.c_str() + hash + 1)][line.substr(0, hash)] = line.substr(equals + 1);
  }
  return entries;
}

Color Sample(const Image& image, Vector2 uv) {
  auto Wrap = [](float value, int size) {
    // Pictures repeat: 1.25 reads at 0.25 and -0.25 at 0.75. The clamp catches a tiny negative
    // value whose remainder rounds up to 1 and would point past the last pixel.
    return std::clamp(int((value - std::floor(value)) * float(size)), 0, size - 1);
  };
  // Rows are counted from the top but v from the bottom, hence 1 - uv.y.
  const uint8_t* pixel = image.At(Wrap(uv.x, image.width), Wrap(1 - uv.y, image.height));
  return {pixel[0] / 255.f, pixel[1] / 255.f, pixel[2] / 255.f, pixel[3] / 255.f};
}

// What a textured part looks like from afar: the mean of its picture where the part shows it.
Color MeanColor(const Image& image, const std::vector<Vertex>& corners) {
  Color sum{0, 0, 0, 0};
  float total = 0;
  // Three corners in a row make one triangle, so their number must be a multiple of three.
  for (size_t i = 0; i < corners.size(); i += 3) {
    const Vertex *a = &corners[i], *b = a + 1, *c = a + 2;
    // Twice the true area, which does no harm as only the proportions count. The small addition
    // keeps the total above zero when the triangles have no area.
    float area = (b->position - a->position).Cross(c->position - a->position).Length() + 1e-9f;
    for (const Vector2& at :
         {(a->uv + b->uv + c->uv) / 3, a->uv * 0.6f + b->uv * 0.2f + c->uv * 0.2f,
          a->uv * 0.2f + b->uv * 0.6f + c->uv * 0.2f, a->uv * 0.2f + b->uv * 0.2f + c->uv * 0.6f}) {
      Color color = Sample(image, at);
      // Clear pixels hardly count, so the colour hidden below them does not spoil the mean; the
      // 0.01 still gives a result when all are clear.
      float weight = area * (color.a + 0.01f);
      sum = {sum.r + color.r * weight, sum.g + color.g * weight, sum.b + color.b * weight, 1};
      total += weight;
    }
  }
  return {sum.r / total, sum.g / total, sum.b / total, 1};
}

// The packs' colours were made for other lamps: no black holes, no glare, a little warmth.
Color Friendly(Color color, float opacity) {
  const Color glass{0.78f, 0.90f, 0.94f};
  // An opacity from about 0.83 on keeps the full colour; 0.5 gives 0.6 of it, mixed with 0.4 of
  // the glass.
  color = engine::Lerp(glass, color, std::clamp(opacity * 1.2f, 0.f, 1.f));
  // Maps 0 to 0.11 and 1 to 0.96.
  auto Soft = [](float value) { return 0.11f + 0.85f * std::pow(value, 0.9f); };
  return {Soft(color.r) * 1.01f, Soft(color.g), Soft(color.b) * 0.97f, 1};
}

// The model is turned before it is measured, because the size is meant along the axes of the
// turned model. Its own turn comes last, so a quarter turn swaps the width and depth that it takes
// up.
void FitInto(Shape& shape, const engine::Matrix& turn, const Vector3& size, float ownTurn) {
  Shape turned;
  turned.Add(shape, turn);
  Vector3 extent = turned.Extent().Size(), center = turned.Extent().Center();
  // A flat extent or a wanted size of 0 leaves that axis unscaled, which also avoids a division by
  // zero.
  auto Ratio = [](float wanted, float have) { return have > 1e-5f && wanted > 0 ? wanted / have : 1.f; };
  Vector3 scale{Ratio(size.x, extent.x), Ratio(size.y, extent.y), Ratio(size.z, extent.z)};
  Vector3 foot{center.x, turned.Extent().min.y, center.z};
  shape = {};
  // Moves the middle of the underside to the origin. The foot is scaled too, since the shift
  // applies to scaled points: x from 20 to 60 made 2 wide has the scale 0.05, and so is shifted by
  // 2 to run from -1 to 1.
  shape.Add(turned, engine::Placement(-(foot * scale), {}, scale));
  if (ownTurn != 0) shape = shape.Moved({}, ownTurn);
}

bool Contains(const std::vector<std::string>& names, const std::string& name) {
  // A "*" in the list stands for every name.
  return std::ranges::find(names, name) != names.end() || std::ranges::find(names, "*") != names.end();
}

// Stops at a name that no mesh uses, which would otherwise leave the model untinted without a
// word. The message lists the names that would do.
void CheckTint(const ModelRecipe& recipe, const aiScene& scene) {
  std::set<std::string> materials;
  for (unsigned i = 0; i < scene.mNumMeshes; ++i)
    materials.insert(scene.mMaterials[scene.mMeshes[i]->mMaterialIndex]->GetName().C_Str());
  for (const std::string& name : recipe.tint)
    if (name != "*" && !materials.contains(name))
      throw std::runtime_error(fmt::format("{} has no material \"{}\" to tint; it has {}", recipe.source,
                                           name, fmt::join(materials, ", ")));
}

}  // namespace

ModelPacks::ModelPacks(const std::string& folder) {
  for (const auto& known : kPacks) {
    Pack& pack = packs_[known.shortName];
    pack.path = folder + "/" + known.file;
    // Throws when the pack is missing, so all of kPacks must lie in the folder. A pack without a
    // catalogue only stays without entries.
    pack.archive = std::make_unique<Archive>(pack.path);
    std::string catalogue = pack.archive->Read("PluginFurnitureCatalog.properties").value_or("");
    for (auto& [number, lines] : ReadCatalogue(catalogue)) {
      // A missing line gives an empty string, which fails the test below, so such entries are
      // skipped.
      const std::string& file = lines["model"];
      if (!file.starts_with(known.folder)) continue;
      std::string name = file.substr(std::strlen(known.folder));
      // Without the leading slash, as the archive's own names are written.
      Entry entry{.file = file.substr(1)};
      // Catalogue sizes are divided by 100, so 170.5 becomes 1.705. A missing or unreadable number
      // throws.
      entry.size =
          Vector3{std::stof(lines["width"]), std::stof(lines["height"]), std::stof(lines["depth"])} / 100;
      if (std::istringstream turn(lines["modelRotation"]); !lines["modelRotation"].empty()) {
        for (int row = 0; row < 3; ++row) {
          // The text lists the matrix row by row while turn is indexed by column first, hence the
          // swapped indices.
          for (int column = 0; column < 3; ++column) turn >> entry.turn[column][row];
        }
      }
      // The name ends at the first slash, so "chair/chair.obj" is found as "chair". Of two entries
      // with one name, that with the higher number stays.
      pack.entries[name.substr(0, name.find('/'))] = entry;
    }
  }
}

const ModelPacks::Pack& ModelPacks::PackOf(std::string_view source) const {
  auto pack = packs_.find(source.substr(0, source.find('/')));
  if (pack == packs_.end()) throw std::runtime_error("no furniture pack for " + std::string(source));
  return pack->second;
}

// Empty when the model is there.
std::string ModelPacks::Fault(std::string_view source) const {
  // Without a slash find gives npos, and adding 1 wraps to 0, so the whole source is the word. The
  // search covers all packs, so a name with the wrong pack before it still finds its like.
  const std::string word = engine::ToLower(source.substr(source.find('/') + 1));
  std::vector<std::string> similar;
  for (const std::string& known : Sources()) {
    if (known == source) return {};
    if (engine::ToLower(known).find(word) != std::string::npos) similar.push_back(known);
  }
  return fmt::format("no model is called \"{}\"; {}", source,
                     similar.empty() ? "try another word" : "take one of " + engine::Join(similar, ", "));
}

std::string ModelPacks::FileOf(std::string_view source) const {
  return PackOf(source).path;
}

std::vector<std::string> ModelPacks::Sources() const {
  std::vector<std::string> sources;
  for (const auto& [shortName, pack] : packs_) {
    for (const auto& [name, entry] : pack.entries) sources.push_back(shortName + "/" + name);
  }
  return sources;
}

Shape ModelPacks::Read(const ModelRecipe& recipe) const {
  // Comes first because the lookup below uses its result without checking it.
  if (const std::string fault = Fault(recipe.source); !fault.empty()) throw std::runtime_error(fault);
  const Pack& pack = PackOf(recipe.source);
  const Entry& entry = pack.entries.find(recipe.source.substr(recipe.source.find('/') + 1))->second;

  Assimp::Importer importer;
  // The importer takes ownership of the handler and deletes it.
  importer.SetIOHandler(new ArchiveFiles(*pack.archive));
  // Node transforms are worked into the vertices, so the meshes can be read without walking the
  // tree. Points and lines end up in meshes of their own, which the loop below leaves out.
  const aiScene* scene = importer.ReadFile(
      entry.file, aiProcess_Triangulate | aiProcess_SortByPType | aiProcess_PreTransformVertices);
  if (!scene) throw std::runtime_error(recipe.source + ": " + importer.GetErrorString());
  CheckTint(recipe, *scene);

  Shape shape;
  std::map<std::string, std::pair<Color, float>> looks;
  std::map<std::string, Image> pictures;
  std::string folder = entry.file.substr(0, entry.file.rfind('/') + 1);
  for (unsigned i = 0; i < scene->mNumMeshes; ++i) {
    const aiMesh& mesh = *scene->mMeshes[i];
    const aiMaterial& material = *scene->mMaterials[mesh.mMaterialIndex];
    std::string name = material.GetName().C_Str();
    if (!(mesh.mPrimitiveTypes & aiPrimitiveType_TRIANGLE) || Contains(recipe.drop, name)) continue;
    // Several meshes can share a material, so its look and picture are read once. A value that the
    // material lacks keeps the default set here, and a picture missing from the archive leaves the
    // plain colour.
    if (!looks.contains(name)) {
      aiColor3D color(1, 1, 1);
      float opacity = 1;
      aiString picture;
      material.Get(AI_MATKEY_COLOR_DIFFUSE, color);
      material.Get(AI_MATKEY_OPACITY, opacity);
      looks[name] = {Color{color.r, color.g, color.b}, opacity};
      if (material.GetTexture(aiTextureType_DIFFUSE, 0, &picture) == aiReturn_SUCCESS) {
        if (auto bytes = pack.archive->Read(folder + picture.C_Str()))
          pictures[name] = engine::DecodeImage(*bytes);
      }
    }
    Part* part = nullptr;
    // Searched anew for each mesh, since adding a part may move the others and would leave an
    // older pointer dangling.
    for (Part& known : shape.parts) part = known.material == name ? &known : part;
    if (!part) part = &shape.parts.emplace_back(Part{name, {}});
    for (unsigned f = 0; f < mesh.mNumFaces; ++f) {
      // The packs are right-handed with the front towards +z: so their faces turn the other way, and
      // mirroring x below keeps the front.
      for (int corner : {0, 2, 1}) {
        unsigned at = mesh.mFaces[f].mIndices[corner];
        const aiVector3D& p = mesh.mVertices[at];
        Vector2 uv;
        if (mesh.HasTextureCoords(0)) uv = {mesh.mTextureCoords[0][at].x, mesh.mTextureCoords[0][at].y};
        part->corners.push_back({{p.x, p.y, p.z}, {}, uv, {}});
      }
    }
  }

  // Plain colours need no uv, and so equal points weld and simplify well.
  for (Part& part : shape.parts) {
    auto [color, opacity] = looks[part.material];
    // A picture's mean replaces the material's colour. Only these two are softened by Friendly: a
    // colour from the recipe is taken as it stands, and one that cannot be parsed is ignored.
    if (pictures.contains(part.material)) color = MeanColor(pictures[part.material], part.corners);
    color = Friendly(color, opacity);
    if (auto other = recipe.colors.find(part.material); other != recipe.colors.end()) {
      color = Color::Parse(other->second).value_or(color);
    }
    bool tinted = Contains(recipe.tint, part.material);
    // The colour moves into the corners because the parts lose their own materials below; tinted
    // ones stay white.
    for (Vertex& corner : part.corners) corner.uv = {}, corner.color = tinted ? Color::White() : color;
  }

  engine::Matrix mirror = engine::Placement({}, {}, {-1, 1, 1});
  // A recipe without a size takes the catalogue's; a single 0 in it leaves that axis unscaled.
  Vector3 size = recipe.size == Vector3() ? entry.size : recipe.size;
  FitInto(shape, mirror * entry.turn, size, recipe.turn);
  Simplify(shape, recipe.triangles);
  shape = shape.Moved({0, -shape.Extent().min.y, 0});  // its feet may have gone
  // Corners were read without normals, and simplifying changes the faces, so this waits until the
  // shape is final.
  SmoothNormals(shape);

  Shape sorted;
  for (Part& part : shape.parts) {
    bool tinted = Contains(recipe.tint, part.material);
    // The uv were cleared above, so only parts that will take a material's texture get new ones,
    // measured at the final size.
    if (tinted) SpreadTexture(part);
    Shape alone;
    // Here the names give way to the two shared materials, so no choice by name can follow. The
    // corners are moved out, which leaves the old shape empty.
    alone.parts.push_back({std::string(tinted ? kTint : kPlain), std::move(part.corners)});
    sorted.Add(alone);
  }
  return sorted;
}

}  // namespace content
