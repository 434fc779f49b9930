/*
 * Turns a shot's templates and shapes into a scene, lights it and returns a picture. Take runs the
 * whole path: the bundles are mounted once, a new scene is activated, Build and Show fill it with
 * renderers, and the camera is placed after that. The helpers pass little to each other directly.
 * They find what was built through the active scene, so objects must exist before they are
 * measured. Frame sets the distance from a box, and ComeNear then refines that from the vertices.
 */
#include "contentbuilder/art/Studio.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <optional>
#include <set>

#include "engine/assets/Assets.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/Light.h"
#include "engine/render/Mesh.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Frame.h"
#include "engine/scene/Transform.h"
#include "engine/scene/World.h"

namespace content {
namespace {

using engine::Bounds;
using engine::Object;
using engine::Vector3;

// The files of all bundles, found by the objects as in the game.
class Stage {
 public:
  // A bundle's name is what stands before the first slash, so "art/palette_winter" belongs to
  // "art". Collecting the names in a set mounts a bundle once, however many files it has.
  explicit Stage(const Made& made) {
    if (!engine::Graphics::IsOpen())
      engine::Graphics::Open(engine::Graphics::Mode::Offscreen, {.width = 64, .height = 64});
    std::set<std::string> bundles;
    for (const std::string& name : made.Names()) bundles.insert(name.substr(0, name.find('/')));
    for (const std::string& bundle : bundles) {
      sets_.push_back(made.Bundle(bundle));
      engine::Assets::Mount(sets_.back());
    }
  }
  ~Stage() {
    for (const auto& set : sets_) engine::Assets::Unmount(set);
  }

 private:
  // Kept so that the destructor unmounts the very sets that were mounted.
  std::vector<std::shared_ptr<engine::AssetSet>> sets_;
};

constexpr const char* kWinter = "art/palette_winter";

Vector3 ReadVector(const Json& value) {
  return {value[0].get<float>(), value[1].get<float>(), value[2].get<float>()};
}

// The mesh must be named, since at() throws without it; materials and shadow have defaults.
void AddRenderer(Object* object, const Json& component, const Actor& actor) {
  auto* renderer = object->Add<engine::Renderer>();
  renderer->SetMesh(engine::Assets::FindMesh(component.at("mesh").get<std::string>()));
  std::vector<engine::MaterialPtr> materials;
  for (const std::string& name : component.value("materials", std::vector<std::string>()))
    materials.push_back(
        engine::Assets::FindMaterial(actor.isUnderSnow && name.starts_with("art/palette") ? kWinter : name));
  // Comes after the snow palette, so an actor's own material for an object of this name wins. It
  // replaces the first slot only, and that slot is made if the template lists no materials.
  if (auto other = actor.materials.find(object->name); other != actor.materials.end()) {
    if (materials.empty()) materials.emplace_back();
    materials[0] = engine::Assets::FindMaterial(other->second);
  }
  renderer->SetMaterials(materials);
  renderer->castsShadow = component.value("castsShadow", true);
}

// The shape goes through the encoded form and back, and gets one material for each part, in the
// order of the parts.
void Show(const Shape& shape) {
  auto* renderer = Object::Create("shape")->Add<engine::Renderer>();
  renderer->SetMesh(engine::Mesh::Decode(EncodeMesh(shape)));
  std::vector<engine::MaterialPtr> materials;
  for (const Part& part : shape.parts) materials.push_back(engine::Assets::FindMaterial(part.material));
  renderer->SetMaterials(materials);
}

// Just what can be seen of a template: what it does is the game's affair.
void Build(const Json& description, Object* parent, const Actor& actor) {
  std::string name = description.at("name");
  auto isIn = [&name](const std::vector<std::string>& names) {
    return std::ranges::find(names, name) != names.end();
  };
  // Being hidden beats being shown, and whatever is skipped takes its children with it. An
  // inactive object is built only if the actor shows it by name.
  if (isIn(actor.hidden) || !(description.value("active", true) || isIn(actor.shown))) return;
  Object* object = Object::Create(name, parent);
  engine::Transform* transform = object->GetTransform();
  if (description.contains("at")) transform->SetLocalPosition(ReadVector(description["at"]));
  if (description.contains("turn")) transform->SetLocalEuler(ReadVector(description["turn"]));
  if (description.contains("scale")) transform->SetLocalScale(ReadVector(description["scale"]));
  for (const Json& component : description.value("components", Json::array())) {
    if (component.at("type") == "Renderer") AddRenderer(object, component, actor);
  }
  // Children hang on this object, so their place, turn and scale are relative to it. The actor's
  // lists of names apply at any depth.
  for (const Json& child : description.value("children", Json::array())) Build(child, object, actor);
}

// The soft patches below furniture may reach out of its picture.
Bounds All(bool isIcon) {
  std::optional<Bounds> all;
  for (auto* renderer : engine::World::FindAll<engine::Renderer>()) {
    if (isIcon && renderer->Owner()->name == "Shade") continue;
    // Starts from the first renderer's own box, so that no point is included where nothing stands.
    if (!all) all = renderer->WorldBounds();
    all->Include(renderer->WorldBounds());
  }
  return all.value_or(Bounds{});
}

// Steps back until every corner of the box is in the picture.
void Frame(engine::Camera* camera, const Bounds& view, const Shot& shot) {
  // The half turn puts the camera on the +Z side of the box at a yaw of 0, looking back at it.
  engine::Quaternion look = engine::Quaternion::FromEuler({shot.pitch, 180 + shot.yaw, 0});
  float tangent = std::tan(engine::Radians(shot.fieldOfView / 2)),
        aspect = float(shot.width) / float(shot.height);
  Vector3 center = view.Center(), half = view.Size() * 0.5f;
  float distance = 0;
  // A field of view of 0 asks for a picture without perspective. The tangent is 0 then, so the
  // loop that divides by it must not run.
  camera->orthographic = shot.fieldOfView == 0;
  if (camera->orthographic) {
    camera->orthographicSize = std::max(half.y, half.x / aspect) * shot.room;
    // Without perspective the distance doesn't change the size; it only has to clear the box.
    distance = half.Length() * 2;
  }
  for (int corner = 0; corner < 8 && !camera->orthographic; ++corner) {
    // The three bits of the number choose the signs: corner 5 is right, low and at +Z.
    Vector3 sign{corner & 1 ? 1.f : -1.f, corner & 2 ? 1.f : -1.f, corner & 4 ? 1.f : -1.f};
    Vector3 seen = look.Inverse() * (half * sign);
    float spread = std::max(std::abs(seen.y), std::abs(seen.x) / aspect) * shot.room;
    // A corner lies at the depth distance + seen.z, where the picture reaches tangent times that
    // depth from its middle. With a spread of 1, a tangent of 0.5 and seen.z of -1 the distance
    // must be 3: the corner is then 2 away and just fits.
    distance = std::max(distance, spread / tangent - seen.z);
  }
  camera->GetTransform()->SetPosition(center - look * Vector3::Forward() * distance);
  camera->GetTransform()->SetRotation(look);
  // No corner is further from the center than half.Length(), so the near plane stays in front of
  // the box, but never closer than 0.05.
  camera->nearPlane = std::max(0.05f, distance - half.Length() * 1.5f);
  camera->farPlane = distance + half.Length() * 4 + 60;
}

// Turns from the box around the things to what is seen of them, without another perspective.
void ComeNear(engine::Camera* camera, const Vector3& center) {
  constexpr float margin = 1.06f;
  engine::Transform* eye = camera->GetTransform();
  const engine::Quaternion toEye = eye->Rotation().Inverse();
  std::optional<Bounds> seen;
  for (auto* renderer : engine::World::FindAll<engine::Renderer>()) {
    if (renderer->Owner()->name == "Shade" || !renderer->GetMesh()) continue;
    const engine::Transform* place = renderer->GetTransform();
    // Bent serves only to visit the vertices here: the points go back unchanged and its result is
    // dropped.
    renderer->GetMesh()->Bent([&](const Vector3& point) {
      // Dividing by the depth gives the tangent of the angle from the middle of the view: 2 to the
      // side at a depth of 4 is 0.5. This holds for points in front of the eye.
      const Vector3 from = toEye * (place->ToWorld(point) - eye->Position()), at = from / from.z;
      if (!seen) seen = Bounds{at, at};
      seen->Include(at);
      return point;
    });
  }
  if (!seen) return;
  const Vector3 middle = seen->Center(), size = seen->Size();
  // Moves the eye sideways without turning it or changing its depth, so the near and far planes
  // still fit. A middle of 0.1 at a distance of 10 means a step of 1.
  eye->SetPosition(eye->Position() +
                   eye->Rotation() * Vector3{middle.x, middle.y, 0} * (center - eye->Position()).Length());
  camera->fieldOfView = 2 * engine::Degrees(std::atan(std::max(size.x, size.y) / 2 * margin));
}

// Lighter between black and white, and in deeper colours.
void Freshen(engine::Image& picture) {
  constexpr float lift = 0.84f, deeper = 1.22f;
  // Worked out once, as a power for each channel of each pixel would be slow. Black and white keep
  // their values, while 128 rises to about 143.
  static const std::array<float, 256> lifted = [] {
    std::array<float, 256> light;
    for (size_t i = 0; i < light.size(); ++i) light[i] = 255 * std::pow(float(i) / 255, lift);
    return light;
  }();
  for (int y = 0; y < picture.height; ++y) {
    uint8_t* pixel = picture.At(0, y);
    for (int x = 0; x < picture.width; ++x, pixel += 4) {
      const float red = lifted[pixel[0]], green = lifted[pixel[1]], blue = lifted[pixel[2]],
                  grey = 0.3f * red + 0.59f * green + 0.11f * blue;
      auto Deeper = [&](float channel) {
        // Pushes the channel away from grey: 150 at a grey of 100 becomes 161. Clamping comes
        // before the cast, as a byte can't hold what lies outside 0 to 255. The fourth byte of a
        // pixel isn't touched.
        return uint8_t(std::lround(std::clamp(grey + (channel - grey) * deeper, 0.f, 255.f)));
      };
      pixel[0] = Deeper(red), pixel[1] = Deeper(green), pixel[2] = Deeper(blue);
    }
  }
}

}  // namespace

engine::Image Studio::Take(const Made& made, const Shot& shot) {
  // Built on the first call and kept until the program ends, so meshes and materials come from the
  // Made of that first call.
  static const Stage stage(made);
  engine::World::Activate(std::make_unique<engine::Scene>("Studio"));
  for (const Actor& actor : shot.actors) {
    const std::string* file = made.Find(actor.file);
    if (!file) throw std::runtime_error("no template " + actor.file);
    // The actor's position, turn and scale go on a parent, so that those in the template's root
    // still count within it.
    Object* place = Object::Create("place");
    place->GetTransform()->SetPosition(actor.at);
    place->GetTransform()->SetEuler({0, actor.turn, 0});
    place->GetTransform()->SetLocalScale(actor.scale);
    Build(Json::parse(*file), place, actor);
  }
  for (const Shape& shape : shot.shapes) Show(shape);
  auto* sun = Object::Create("sun")->Add<engine::DirectionalLight>();
  // The sun turns with the camera and stays 35 degrees beside it, so light falls alike from
  // whichever side the picture is taken.
  sun->GetTransform()->SetEuler({48, 180 + shot.yaw + 35, 0});
  sun->shadow = shot.shadow ? 0.6f : 0;
  if (shot.isIcon) sun->intensity *= 1.2f;
  auto* camera = Object::Create("camera")->Add<engine::Camera>();
  camera->fieldOfView = shot.fieldOfView;
  camera->background = shot.background;
  // Measured only now, when actors and shapes are in the scene; a view given by the shot goes
  // first.
  const Bounds view = shot.view ? *shot.view : All(shot.isIcon);
  Frame(camera, view, shot);
  if (shot.fills) ComeNear(camera, view.Center());
  engine::Image picture = camera->TakePicture(shot.width, shot.height);
  if (shot.isIcon) Freshen(picture);
  return picture;
}

}  // namespace content
