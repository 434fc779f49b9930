/*
 * Builds a small scene from templates and shapes, lights it, and takes its picture off screen.
 * Studio::Take mounts the bundles once, then sets up a new scene for each shot: Build and Show add
 * the renderers, Frame places the camera by their bounds, and ComeNear may tighten the view. Icons
 * go through TakeIcon, which takes two pictures in different light and lets Develop join them. The
 * steps share the engine's current World and find their renderers there, so the things must stand
 * before the camera is placed.
 */
#include "contentbuilder/art/shapes/Studio.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <optional>
#include <set>

#include "engine/assets/Assets.h"
#include "engine/base/Strings.h"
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
  explicit Stage(const Made& made) {
    if (!engine::Graphics::IsOpen())
      engine::Graphics::Open(engine::Graphics::Mode::Offscreen, {.width = 64, .height = 64});
    std::set<std::string> bundles;
    // A bundle is the part of the name before the first slash; the set keeps one from being
    // mounted twice.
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
  // Kept so that the destructor can unmount just what was mounted here.
  std::vector<std::shared_ptr<engine::AssetSet>> sets_;
};

constexpr const char* kWinter = "art/palette_winter";

Vector3 ReadVector(const Json& value) {
  return {value[0].get<float>(), value[1].get<float>(), value[2].get<float>()};
}

// Under snow, the palettes give way to the winter one. A material that the actor names for this
// object comes after that and wins, but takes the first place only, which is made if the component
// lists none.
void AddRenderer(Object* object, const Json& component, const Actor& actor) {
  auto* renderer = object->Add<engine::Renderer>();
  renderer->SetMesh(engine::Assets::FindMesh(component.at("mesh").get<std::string>()));
  std::vector<engine::MaterialPtr> materials;
  for (const std::string& name : component.value("materials", std::vector<std::string>()))
    materials.push_back(
        engine::Assets::FindMaterial(actor.isUnderSnow && name.starts_with("art/palette") ? kWinter : name));
  if (auto other = actor.materials.find(object->name); other != actor.materials.end()) {
    if (materials.empty()) materials.emplace_back();
    materials[0] = engine::Assets::FindMaterial(other->second);
  }
  renderer->SetMaterials(materials);
  renderer->castsShadow = component.value("castsShadow", true);
}

void Show(const Shape& shape, bool isUnderSnow) {
  auto* renderer = Object::Create("shape")->Add<engine::Renderer>();
  // Encoded and decoded again, so a shape that no file has becomes an engine mesh too. The
  // materials follow the order of the parts.
  renderer->SetMesh(engine::Mesh::Decode(EncodeMesh(shape)));
  std::vector<engine::MaterialPtr> materials;
  for (const Part& part : shape.parts)
    materials.push_back(
        engine::Assets::FindMaterial(isUnderSnow && part.material == kPlain ? kWinter : part.material));
  renderer->SetMaterials(materials);
}

// Just what can be seen of a template: what it does is the game's affair.
void Build(const Json& description, Object* parent, const Actor& actor) {
  std::string name = description.at("name");
  auto isIn = [&name](const std::vector<std::string>& names) {
    return std::ranges::find(names, name) != names.end();
  };
  // Leaves out the children as well. hidden goes before shown, and shown matters just for objects
  // that are switched off.
  if (isIn(actor.hidden) || !(description.value("active", true) || isIn(actor.shown))) return;
  Object* object = Object::Create(name, parent);
  engine::Transform* transform = object->GetTransform();
  if (description.contains("at")) transform->SetLocalPosition(ReadVector(description["at"]));
  if (description.contains("turn")) transform->SetLocalEuler(ReadVector(description["turn"]));
  if (description.contains("scale")) transform->SetLocalScale(ReadVector(description["scale"]));
  for (const Json& component : description.value("components", Json::array())) {
    if (component.at("type") == "Renderer") AddRenderer(object, component, actor);
  }
  for (const Json& child : description.value("children", Json::array())) Build(child, object, actor);
}

// The soft patches below furniture may reach out of its picture.
Bounds All(bool isIcon) {
  std::optional<Bounds> all;
  for (auto* renderer : engine::World::FindAll<engine::Renderer>()) {
    if (isIcon && renderer->Owner()->name == "Shade") continue;
    // Starts from the first renderer, as an empty box would pull the origin into the view.
    if (!all) all = renderer->WorldBounds();
    all->Include(renderer->WorldBounds());
  }
  return all.value_or(Bounds{});
}

// Steps back until every corner of the box is in the picture.
void Frame(engine::Camera* camera, const Bounds& view, const Shot& shot) {
  engine::Quaternion look = engine::Quaternion::FromEuler({shot.pitch, 180 + shot.yaw, 0});
  float tangent = std::tan(engine::Radians(shot.fieldOfView / 2)),
        aspect = float(shot.width) / float(shot.height);
  Vector3 center = view.Center(), half = view.Size() * 0.5f;
  float distance = 0;
  // A field of view of 0 gives a tangent of 0, so the loop below, which divides by it, has to be
  // skipped.
  camera->orthographic = shot.fieldOfView == 0;
  if (camera->orthographic) {
    camera->orthographicSize = std::max(half.y, half.x / aspect) * shot.room;
    // The distance does not change the size here; it just has to leave the whole box in front of
    // the camera.
    distance = half.Length() * 2;
  }
  for (int corner = 0; corner < 8 && !camera->orthographic; ++corner) {
    Vector3 sign{corner & 1 ? 1.f : -1.f, corner & 2 ? 1.f : -1.f, corner & 4 ? 1.f : -1.f};
    Vector3 seen = look.Inverse() * (half * sign);
    float spread = std::max(std::abs(seen.y), std::abs(seen.x) / aspect) * shot.room;
    // A corner lies at the depth distance + seen.z, where the picture reaches tangent times that
    // depth. Solved for distance, with 20 degrees, a spread of 1 and a corner 1 nearer than the
    // middle: 1 / 0.176 + 1 = 6.67. The largest result fits the other corners too.
    distance = std::max(distance, spread / tangent - seen.z);
  }
  camera->GetTransform()->SetPosition(center - look * Vector3::Forward() * distance);
  camera->GetTransform()->SetRotation(look);
  // No corner is further from the center than half.Length(), so the box lies between both planes.
  // The 0.05 keeps the near one in front of the camera, and the 60 leaves room for things behind
  // the box.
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
    // Used to visit the points of the mesh: each is handed back as it came. Divided by its depth,
    // a point tells where it is in the picture, whatever its distance.
    renderer->GetMesh()->Bent([&](const Vector3& point) {
      const Vector3 from = toEye * (place->ToWorld(point) - eye->Position()), at = from / from.z;
      if (!seen) seen = Bounds{at, at};
      seen->Include(at);
      return point;
    });
  }
  if (!seen) return;
  const Vector3 middle = seen->Center(), size = seen->Size();
  // Moves sideways by the middle of what is seen, times the distance, then fits the angle. Seen
  // from -0.1 to 0.3 at a distance of 10, the eye moves by 1, and half the width, 0.2 * 1.06,
  // gives 2 * atan(0.212), about 24 degrees. The eye must stay put until the points are measured.
  eye->SetPosition(eye->Position() +
                   eye->Rotation() * Vector3{middle.x, middle.y, 0} * (center - eye->Position()).Length());
  camera->fieldOfView = 2 * engine::Degrees(std::atan(std::max(size.x, size.y) / 2 * margin));
}

// Two pictures in their light, which adds up once it is linear: lighter between black and white, and in
// deeper colours. The first is so many times as fine.
engine::Image Develop(const engine::Image& front, const engine::Image& edges, int fine) {
  constexpr float lift = 0.97f, deeper = 1.24f;
  // Squares stand for the linear light of a channel, and the root in Lifted is the way back.
  static const std::array<float, 256> linear = [] {
    std::array<float, 256> light;
    for (size_t i = 0; i < light.size(); ++i) light[i] = float(i * i) / (255 * 255);
    return light;
  }();
  engine::Image picture(edges.width, edges.height);
  for (int y = 0; y < picture.height; ++y)
    for (int x = 0; x < picture.width; ++x) {
      Vector3 light;
      float cover = 0;
      // Averages the fine by fine pixels of front, weighted by their cover, so clear ones do not
      // darken the rim of a thing. front must be fine times as wide and high as edges.
      for (int i = 0; i < fine * fine; ++i) {
        const uint8_t* seen = front.At(x * fine + i % fine, y * fine + i / fine);
        light += Vector3{linear[seen[0]], linear[seen[1]], linear[seen[2]]} * float(seen[3]);
        cover += float(seen[3]);
      }
      // Nothing is here, and the division below would be by 0.
      if (cover == 0) continue;
      const uint8_t* edge = edges.At(x, y);
      light = light / cover + Vector3{linear[edge[0]], linear[edge[1]], linear[edge[2]]};
      // A plain root would have 1 / 2; the slightly smaller power brightens what lies between:
      // 0.25 becomes 0.51 and not 0.5, while 0 and 1 stay.
      auto Lifted = [](float channel) { return std::pow(channel, lift / 2); };
      const Vector3 tone{Lifted(light.x), Lifted(light.y), Lifted(light.z)};
      const float grey = 0.3f * tone.x + 0.59f * tone.y + 0.11f * tone.z;
      // Moves a channel away from the grey of its pixel: 0.6 beside a grey of 0.5 becomes 0.624.
      // The sum of two lights can pass 1, so it is cut here.
      auto Deeper = [&](float channel) {
        return uint8_t(std::lround(255 * std::clamp(grey + (channel - grey) * deeper, 0.f, 1.f)));
      };
      uint8_t* pixel = picture.At(x, y);
      pixel[0] = Deeper(tone.x), pixel[1] = Deeper(tone.y), pixel[2] = Deeper(tone.z);
      // Two full pixels out of four give 510 / 4, so 128.
      pixel[3] = uint8_t(std::lround(cover / float(fine * fine)));
    }
  return picture;
}

// All but cloth shines a little.
void Polish() {
  constexpr float gloss = 0.5f;
  for (auto* renderer : engine::World::FindAll<engine::Renderer>()) {
    if (renderer->Owner()->name == "Shade") continue;
    for (size_t i = 0; i < renderer->Materials().size(); ++i) {
      const engine::MaterialPtr& material = renderer->Materials()[i];
      if (!material || engine::ContainsIgnoringCase(material->name, "L1_c")) continue;
      // Raises the gloss to 0.5 where it is lower or not set, and leaves a higher one.
      renderer->Own(i).SetFloat(
          "_Gloss", material->Has("_Gloss") ? std::max(gloss, material->GetFloat("_Gloss")) : gloss);
    }
  }
}

// In the light of the icons that are made of clay: a strong sun, warm ground, and a lamp from behind that
// only reaches edges.
engine::Image TakeIcon(engine::Camera* camera, engine::DirectionalLight* sun, const Shot& shot) {
  const int fine = shot.width > 256 ? 1 : 2;  // large ones are drawn smaller anyway
  Polish();
  auto* around = Object::Create("around")->Add<engine::Ambience>();
  around->sky = {0.56f, 0.66f, 0.82f, 1};
  around->ground = {0.72f, 0.56f, 0.44f, 1};
  sun->intensity = 1.7f;
  sun->shadow = shot.shadow ? 0.8f : 0;
  camera->creases = 0.5f;
  // Must be taken before the lights change below, since both pictures come from the same scene,
  // sun and camera.
  const engine::Image front = camera->TakePicture(shot.width * fine, shot.height * fine);
  // With a black sky and ground, the second picture holds nothing but the low sun from behind,
  // which Develop adds to the first.
  around->sky = around->ground = {0, 0, 0, 1};
  sun->GetTransform()->SetEuler({25, 180 + shot.yaw - 125, 0});
  sun->color = {1, 0.86f, 0.68f, 1};
  sun->intensity = 1;
  sun->shadow = 0;
  camera->creases = 0;
  return Develop(front, camera->TakePicture(shot.width, shot.height), fine);
}

}  // namespace

engine::Image Studio::Take(const Made& made, const Shot& shot) {
  // Made at the first call and kept until the program ends, so the mounted bundles are those of
  // that call's made.
  static const Stage stage(made);
  engine::World::Activate(std::make_unique<engine::Scene>("Studio"));
  for (const Actor& actor : shot.actors) {
    const std::string* file = made.Find(actor.file);
    if (!file) throw std::runtime_error("no template " + actor.file);
    // Carries the place, turn and size of the actor, so that the root of the template keeps its
    // own below it.
    Object* place = Object::Create("place");
    place->GetTransform()->SetPosition(actor.at);
    place->GetTransform()->SetEuler({0, actor.turn, 0});
    place->GetTransform()->SetLocalScale(actor.scale);
    Build(Json::parse(*file), place, actor);
  }
  for (const Shape& shape : shot.shapes) Show(shape, false);
  for (const Shape& shape : shot.underSnow) Show(shape, true);
  auto* sun = Object::Create("sun")->Add<engine::DirectionalLight>();
  sun->GetTransform()->SetEuler({48, 180 + shot.yaw + 35, 0});
  sun->shadow = shot.shadow ? 0.6f : 0;
  auto* camera = Object::Create("camera")->Add<engine::Camera>();
  camera->fieldOfView = shot.fieldOfView;
  camera->background = shot.background;
  // Measures the renderers, so actors and shapes have to be there by now. A view from the shot
  // takes the place of their bounds.
  const Bounds view = shot.view ? *shot.view : All(shot.isIcon);
  Frame(camera, view, shot);
  // Starts from the eye that Frame has placed, and so has to follow it.
  if (shot.fills) ComeNear(camera, view.Center());
  return shot.isIcon ? TakeIcon(camera, sun, shot) : camera->TakePicture(shot.width, shot.height);
}

}  // namespace content
