#include "house/NewOwners.h"

#include <cmath>

#include "engine/assets/Assets.h"
#include "engine/base/Curve.h"
#include "engine/render/Camera.h"
#include "engine/render/Renderer.h"
#include "ui/menus/AvatarLook.h"

namespace casmora {

DESCRIBE(NewOwners) {}

namespace {

constexpr float kApart = 1.36f;  // so that the hands between them meet
constexpr float kHands = 1.6f, kOverHead = 2.45f;
constexpr float kPavement = 20;  // where it lies, in z
constexpr float kComesIn = 0.3f, kJumpsIn = 0.62f, kJumpsHigh = 0.42f, kWaitsHigh = 0.05f;

float HeightAt(float phase) {
  static const Curve curve({{0, 0}, {0.22f, 0}, {0.6f, 1, Easing::Out}, {1, 0, Easing::In}});
  return curve.At(phase);
}

float StretchAt(float phase) {
  static const Curve curve(
      {{0, 1}, {0.12f, 0.9f, Easing::Out}, {0.34f, 1.07f, Easing::InOut}, {0.7f, 1, Easing::InOut}, {1, 1}});
  return curve.At(phase);
}

void Wear(Object& person, const std::string& part) {
  MeshPtr mesh = Assets::FindMesh("figure_" + part);
  if (!mesh) return;
  auto* renderer = Object::Create(part, &person)->Add<Renderer>();
  renderer->SetMesh(std::move(mesh));
  renderer->SetMaterial(Assets::FindMaterial("art/palette"));
}

}  // namespace

NewOwners* NewOwners::Welcome(const std::string& faces) {
  const Transform& camera = *Camera::Main()->GetTransform();
  const Vector3 eye = camera.Position(), way = camera.Forward();
  const Vector3 feet{eye.x + way.x * (kPavement - eye.z) / way.z, 0, kPavement};
  auto* owners = Object::Create("NewOwners")->Add<NewOwners>();
  Transform& place = *owners->GetTransform();
  place.SetPosition(feet);
  place.SetEuler({0, Degrees(std::atan2(eye.x - feet.x, eye.z - feet.z)), 0});
  // Before a tall house the camera stands farther away. They grow with it, but not to giants.
  place.SetLocalScale(Vector3::One() * (0.3f * std::sqrt((eye - feet).Length())));
  const bool areTwo = faces.starts_with("2|");
  for (size_t person = 0; person < (areTwo ? 2 : 1); ++person)
    owners->Add(faces, person, areTwo ? kApart * (0.5f - static_cast<float>(person)) : 0);
  return owners;
}

void NewOwners::Add(const std::string& faces, size_t person, float aside) {
  Object* figure = Object::Create("Person", Owner());
  figure->GetTransform()->SetLocalPosition({aside, 0, 0});
  people_.emplace_back(figure);
  const AvatarLook::Parts parts = AvatarLook::PartsOf(faces, person);
  auto hat = parts.find(AvatarPart::Accessory);
  const bool hasHat = hat != parts.end() && Assets::FindMesh("figure_hat_" + hat->second);
  for (const auto& [part, name] : parts) {
    const bool isHat = hasHat && part == AvatarPart::Accessory, isCut = hasHat && part == AvatarPart::Hair;
    Wear(*figure, (isHat ? "hat_" : isCut ? "cut_" : "") + AvatarLook::NameOf(parts, part));
  }
}

void NewOwners::OnUpdate() {
  age_ += Clock::Delta();
  const float size = Ease(Easing::OutBack, age_ / kComesIn);
  for (size_t i = 0; i < people_.size(); ++i) {
    const float time = age_ / kJumpsIn + 0.4f * static_cast<float>(i), phase = time - std::floor(time),
                stretch = 1 + (StretchAt(phase) - 1) * std::max(joy, 0.3f),
                high = Lerp(kWaitsHigh, kJumpsHigh, joy) * HeightAt(phase);
    Transform& person = *people_[i]->GetTransform();
    Vector3 at = person.LocalPosition();
    at.y = high;
    person.SetLocalPosition(at);
    person.SetLocalScale(Vector3(2 - stretch, stretch, 2 - stretch) * size);
  }
}

Vector3 NewOwners::Hands() const {
  float high = 0;
  for (const Ref<Object>& person : people_)
    high += person->GetTransform()->LocalPosition().y / static_cast<float>(people_.size());
  const float hands = people_.size() > 1 ? kHands : kOverHead;
  return GetTransform()->Position() + Vector3(0, (hands + high) * GetTransform()->LocalScale().y, 0);
}

}  // namespace casmora
