/*
 * Turns a tree of prefabs into files: one JSON template for the root, and one mesh for each object
 * in the tree that has a shape of its own. Builders such as Contractor and AddSurfaces fill the
 * tree first, and WritePrefab then walks it from parent to child through a Writer. That walk
 * numbers the meshes, collects their files and puts the template last. Each mesh passes through
 * WriteMesh, which works the light into its normals before encoding.
 */
#include "contentbuilder/art/shapes/Prefab.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>

#include "contentbuilder/art/shapes/Openness.h"

namespace content {
namespace {

// Four decimals, rounded as a double so that the JSON text stays short: 0.79f is 0.79000002 when
// widened, becomes 7900 after scaling and rounding, and is written as 0.79. Anything nearer to
// zero than 0.00005 becomes zero.
double Short(float value) {
  return std::round(double(value) * 10000) / 10000;
}

class Writer {
 public:
  Writer(const Prefab& root, std::string_view bundle, std::string_view meshBundle)
      : root_(root), bundle_(bundle), meshBundle_(meshBundle.empty() ? bundle : meshBundle) {}

  // Good for one call only, as the collected files are moved out.
  MadeFiles Write() {
    Json text = Object(root_);
    files_.emplace_back(bundle_ + "/" + root_.name + ".tpl", text.dump());
    return std::move(files_);
  }

 private:
  // Fields at their default are left out, so whoever reads the template has to assume the same
  // defaults. Meshes are numbered as the walk meets them, a parent before its children.
  Json Object(const Prefab& prefab) {
    Json object{{"name", prefab.name}};
    if (!prefab.tag.empty()) object["tag"] = prefab.tag;
    if (!prefab.layer.empty()) object["layer"] = prefab.layer;
    if (!prefab.active) object["active"] = false;
    if (!(prefab.at == Vector3())) object["at"] = ToJson(prefab.at);
    // Written as angles about x, y and z, so the tilt comes before the turn.
    if (prefab.turn != 0 || prefab.tilt != 0) object["turn"] = {Short(prefab.tilt), Short(prefab.turn), 0};
    if (!(prefab.scale == Vector3::One())) object["scale"] = ToJson(prefab.scale);
    Json components = prefab.components;
    std::string mesh = prefab.mesh;
    std::vector<std::string> materials = prefab.materials;
    // An object's own shape wins over a mesh that is named, while materials that were set win over
    // the names in the shape.
    if (!prefab.shape.Empty()) {
      if (materials.empty()) materials = MaterialsOf(prefab.shape);
      std::string file = fmt::format("{}_mesh{}", root_.name, meshes_++);
      files_.push_back(WriteMesh(prefab.shape, meshBundle_, file));
      // The template names a mesh without the first folder of its bundle: with "a/b" and a root
      // called "bed", the file is "a/b/bed_mesh0.mesh" and the reference "b/bed_mesh0".
      size_t folder = meshBundle_.find('/');
      mesh = folder == std::string::npos ? file : meshBundle_.substr(folder + 1) + "/" + file;
    }
    if (!mesh.empty()) {
      Json renderer{{"type", "Renderer"}, {"mesh", mesh}};
      if (!materials.empty()) renderer["materials"] = materials;
      if (!prefab.closeUp.empty()) renderer["closeUp"] = prefab.closeUp;
      if (!prefab.castsShadow) renderer["castsShadow"] = false;
      // The renderer goes in front of the components that the builders added.
      components.insert(components.begin(), renderer);
    }
    if (!components.empty()) object["components"] = components;
    for (const Prefab& child : prefab.children) object["children"].push_back(Object(child));
    return object;
  }

  const Prefab& root_;
  std::string bundle_, meshBundle_;
  int meshes_ = 0;
  MadeFiles files_;
};

}  // namespace

Json ToJson(const Vector3& v) {
  return {Short(v.x), Short(v.y), Short(v.z)};
}

Prefab& Prefab::Add(std::string childName) {
  return Add(Prefab{.name = std::move(childName)});
}

Prefab& Prefab::Add(Prefab child) {
  return children.emplace_back(std::move(child));
}

void Prefab::AddBox(const Bounds& bounds, bool trigger) {
  Json box{{"type", "BoxCollider"}, {"center", ToJson(bounds.Center())}, {"size", ToJson(bounds.Size())}};
  if (trigger) box["isTrigger"] = true;
  components.push_back(box);
}

// The anchor stays at its parent's origin, so the bounds are in the parent's coordinates.
void Prefab::AddAnchor(std::string anchorName, const Bounds& bounds) {
  Prefab& anchor = Add(std::move(anchorName));
  anchor.layer = "NoRay";
  anchor.AddBox(bounds, true);
}

// Repeated names are kept, since a material belongs to a part by its position in the list.
std::vector<std::string> MaterialsOf(const Shape& shape) {
  std::vector<std::string> materials;
  for (const Part& part : shape.parts) materials.push_back(part.material);
  return materials;
}

// Only the start of the name counts, so "stage" also covers longer names that begin with it.
bool HasCloseUp(std::string_view name) {
  constexpr std::array people = {"person_", "child_",  "leg_", "arm_waving",
                                 "story_",  "custom_", "band", "stage"};
  return std::ranges::any_of(people, [&](const char* start) { return name.starts_with(start); });
}

Prefab Thing(const std::string& name, const Vector3& at, float turn, float scale) {
  return {.name = name,
          .at = at,
          .turn = turn,
          .scale = Vector3::One() * scale,
          .mesh = "art/" + name,
          .materials = {std::string(kPlain)},
          .closeUp = HasCloseUp(name) ? fmt::format("art/{}{}", kCloseUp, name) : ""};
}

Prefab Contractor(const Vector3& at, float turn) {
  Prefab contractor = Thing("contractor", at, turn);
  // Renamed only now, because Thing has already made the mesh path from the lower-case name.
  contractor.name = "Contractor";
  contractor.layer = "Furniture";
  contractor.active = false;
  Prefab arm = Thing("contractor_arm", {-0.21f, 0.79f, 0.06f});
  arm.layer = "Furniture";
  arm.components.push_back({{"type", "Animator"}, {"controller", "UI/House/Contractor"}});
  contractor.Add(std::move(arm));
  const Json dust{{"type", "ParticleSystem"},
                  {"loops", true},
                  {"rate", 7},
                  {"shape", "Sphere"},
                  {"life", {{"min", 0.3}, {"max", 0.6}}},
                  {"speed", {{"min", 0.5}, {"max", 1.3}}},
                  {"gravity", 1.5},
                  {"size", {{"min", 0.05}, {"max", 0.11}}},
                  {"startColors", {"#FFE08A", "#F3E0BC"}}};
  contractor.Add({.name = "Dust", .at = {0, 0.85f, 0.6f}, .components = {dust}});
  return contractor;
}

// The layer is copied here, so the parent's must be set before. A material that starts with "art/"
// becomes "Fixed" even if the names list it. Without an entry in the looks, a child keeps no
// materials, and the Writer falls back on the part's own.
void AddSurfaces(Prefab& parent, const Shape& shape,
                 const std::map<std::string, std::string, std::less<>>& looks,
                 const std::map<std::string, std::string, std::less<>>& names) {
  for (const Part& part : shape.parts) {
    if (part.corners.empty()) continue;
    auto name = names.find(part.material);
    Prefab child{.name = part.material.starts_with("art/") ? "Fixed"
                         : name != names.end()             ? name->second
                                                           : part.material + "_Surface"};
    child.layer = parent.layer;
    child.shape.parts.push_back(part);
    if (auto look = looks.find(part.material); look != looks.end()) child.materials = {look->second};
    parent.Add(std::move(child));
  }
}

std::pair<std::string, std::string> WriteMesh(const Shape& shape, std::string_view bundle,
                                              const std::string& name) {
  // FindOpenness shortens normals in place, so it gets a copy: a second pass over the same shape
  // would darken it again. It sees this one shape alone, so the objects of a tree don't shade each
  // other.
  Shape lit = shape;
  FindOpenness(lit);
  return {fmt::format("{}/{}.mesh", bundle, name), EncodeMesh(lit)};
}

MadeFiles WritePrefab(const Prefab& prefab, std::string_view bundle, std::string_view meshBundle) {
  return Writer(prefab, bundle, meshBundle).Write();
}

// The first skill that lists the object decides. "exwall" starts with "ex" and so is Small; an
// object that no skill lists gets a component with nothing but its type.
Json Renovation(const Lists& lists, std::string_view object) {
  for (const Skill& skill : lists.skills) {
    if (std::ranges::find(skill.objects, object) == skill.objects.end()) continue;
    bool outside = object.starts_with("ex") || object.starts_with("front");
    return {{"type", "RenovationType"},
            {"metaID", object},
            {"size", outside ? "Small" : "Medium"},
            {"RenoCapabilityString", skill.capability},
            {"requiredUnlockedID", skill.Ability(0)},
            {"piecemeal", skill.layout == Layout::Piecemeal}};
  }
  return {{"type", "RenovationType"}};
}

}  // namespace content
