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

constexpr float kApart = 0.14f;                  // one from the other, before they hug
constexpr float kStreet = 19, kPaving = -0.49f;  // where it lies, in z and y
constexpr float kComesIn = 0.3f, kJumpsIn = 0.62f, kJumpsHigh = 0.6f;
constexpr float kShoulderAside = 0.22f, kShoulderHigh = 0.83f, kArm = 0.58f;  // up to the middle of its hand
constexpr float kLeans = 5, kRocks = 7;  // in degrees, when they hug, and from foot to foot before
constexpr float kNeck = 0.95f, kLooks = 7, kSways = 2.5f;  // heads lean to each other, in degrees
constexpr float kMeet = 0.3f;                // by which their heads come nearer through all that
constexpr float kWidest = 0.98f;             // of two hats, which lie one over the other
constexpr float kFaces = 15, kGlances = 13;  // bodies turn to each other, heads even more
constexpr Vector3 kBuilds[] = {{0.97f, 1.07f, 0.97f}, {1.03f, 0.95f, 1.03f}};  // a tall one and a round one

// How arms point: outwards, up and forward.
constexpr Vector3 kOpen{0.44f, -0.72f, 0.24f}, kSwings{0.8f, 0, 0.3f}, kLifted{0.55f, 0.8f, 0.2f},
    kAround{0.8f, 0.05f, -0.5f};
constexpr float kSides[] = {-1, 1}, kWaves = 0.2f;

float HeightAt(float phase) {
  static const Curve curve({{0, 0}, {0.22f, 0}, {0.6f, 1, Easing::Out}, {1, 0, Easing::In}});
  return curve.At(phase);
}

float StretchAt(float phase) {
  static const Curve curve(
      {{0, 1}, {0.12f, 0.9f, Easing::Out}, {0.34f, 1.07f, Easing::InOut}, {0.7f, 1, Easing::InOut}, {1, 1}});
  return curve.At(phase);
}

Object* Draw(Object& parent, MeshPtr mesh, const char* material) {
  Object* object = Object::Create(material, &parent);
  auto* renderer = object->Add<Renderer>();
  renderer->SetMesh(std::move(mesh));
  renderer->SetMaterial(Assets::FindMaterial(material));
  return object;
}

Object* Wear(Object& person, const std::string& part) {
  MeshPtr mesh = Assets::FindMesh("figure_" + part);
  return mesh ? Draw(person, std::move(mesh), "art/palette") : nullptr;
}

Vector3 Swing(const Vector3& to, float share) {
  return Lerp(Lerp(kOpen, kSwings, share), Lerp(kSwings, to, share), share);
}

// Turns what stands upright. Its palm looks forward, or up.
Quaternion Towards(const Vector3& way) {
  constexpr Vector3 kPalm{0, 0.6f, 0.8f};
  return Quaternion::LookAlong((kPalm - way * way.Dot(kPalm)).Normalized(), way);
}

float HeadingTo(const Vector3& way) {
  return Degrees(std::atan2(way.x, way.z));
}

}  // namespace

NewOwners* NewOwners::Welcome(const std::string& faces) {
  const Transform& camera = *Camera::Main()->GetTransform();
  const Vector3 eye = camera.Position(), way = camera.Forward();
  const Vector3 feet{eye.x + way.x * (kStreet - eye.z) / way.z, kPaving, kStreet};
  auto* owners = Object::Create("NewOwners")->Add<NewOwners>();
  owners->street_ = owners->home = feet;
  owners->turn_ = HeadingTo(eye - feet);
  // Before a tall house the camera stands farther away. They grow with it, but not to giants.
  owners->size_ = 0.31f * std::sqrt((eye - feet).Length());
  owners->Go(0);
  const bool areTwo = faces.starts_with("2|");
  for (size_t person = 0; person < (areTwo ? 2 : 1); ++person) owners->Add(faces, person);
  return owners;
}

void NewOwners::Add(const std::string& faces, size_t number) {
  Object* figure = Object::Create("Person", Owner());
  Object *head = Object::Create("Head", figure), *face = Object::Create("Face", head);
  head->GetTransform()->SetLocalPosition({0, kNeck, 0});
  face->GetTransform()->SetLocalPosition({0, -kNeck, 0});
  Person person{figure, head, Draw(*Owner(), Assets::FindMesh("art/foot_shade"), "art/soft_shadow"), {}};
  person.shade->Get<Renderer>()->castsShadow = false;
  const AvatarLook::Parts parts = AvatarLook::PartsOf(faces, number);
  auto hat = parts.find(AvatarPart::Accessory);
  const bool hasHat = hat != parts.end() && Assets::FindMesh("figure_hat_" + hat->second);
  for (const auto& [part, name] : parts) {
    const bool isHat = hasHat && part == AvatarPart::Accessory, isCut = hasHat && part == AvatarPart::Hair;
    const bool isBody = part == AvatarPart::Body;
    Object* worn = Wear(isBody ? *figure : *face, (isHat   ? "hat_"
                                                   : isCut ? "cut_"
                                                           : "") +
                                                      AvatarLook::NameOf(parts, part));
    if (worn && (part == AvatarPart::Head || isHat))
      person.wide = std::max(person.wide, worn->Get<Renderer>()->GetMesh()->GetBounds().max.x);
    // Two stand on the legs that are next to each other.
    if (isBody && worn && number == 0) worn->GetTransform()->SetLocalScale({-1, 1, 1});
  }
  for (size_t arm = 0; arm < 2; ++arm) {
    Object* limb = Object::Create("Arm", figure);
    limb->GetTransform()->SetLocalPosition({kSides[arm] * kShoulderAside, kShoulderHigh, 0});
    for (const auto& [part, name] : parts) {
      Object* piece = Wear(*limb, "arm_" + name);
      if (part != AvatarPart::Head || arm != 0) continue;
      person.hand = piece;
      person.fist = Object::Create("Fist", limb);
      Wear(*person.fist, "holds_" + name);
      Wear(*person.fist, "key");
      person.fist->SetActive(false);
    }
    person.arms[arm] = limb;
  }
  people_.push_back(person);
}

// From how they stand on the street.
float NewOwners::TurnTo(const Vector3& way) const {
  return std::remainder(HeadingTo(way) - turn_, 360.0f);
}

float NewOwners::TurnAtDoor() const {
  return TurnTo(Camera::Main()->GetTransform()->Position() - home);
}

// At the door they are as tall as people are, and stand side by side before the camera.
void NewOwners::Go(float share) {
  constexpr float kTrueSize = 1.02f;
  Transform& place = *GetTransform();
  place.SetPosition(Lerp(street_, home, share));
  place.SetEuler({0, turn_ + share * TurnAtDoor(), 0});
  place.SetLocalScale(Vector3::One() * Lerp(size_, kTrueSize, share));
}

void NewOwners::OnUpdate() {
  age_ += Clock::Delta();
  constexpr float kRunsHigh = 0.3f;  // of a jump for joy
  const float goes = std::clamp(joy - 3, 0.0f, 1.0f), greets = std::clamp(joy - 4, 0.0f, 1.0f),
              leaves = std::min(8 * goes, 1.0f), run = leaves * (1 - greets),
              heading = run * (TurnTo(home - street_) - goes * TurnAtDoor());
  const float size = Ease(Easing::OutBack, age_ / kComesIn), hugs = std::clamp(joy - 1, 0.0f, 1.0f),
              caught = std::min(joy, 1.0f),
              jumps = std::max(std::clamp(joy - 2, 0.0f, 1.0f), Lerp(0.1f, 0.2f, caught));
  // Cheek to cheek, or as near as their hats allow.
  const float close = std::min(people_.front().wide + people_.back().wide, kWidest) + kMeet;
  for (size_t i = 0; i < people_.size(); ++i) {
    const float time = age_ / kJumpsIn + 0.4f * static_cast<float>(i), phase = time - std::floor(time),
                stretch = 1 + (StretchAt(phase) - 1) * std::max(jumps, 0.2f),
                aside = people_.size() > 1 ? 0.5f - static_cast<float>(i) : 0;
    const float x = (close + kApart * (1 - hugs)) * aside,
                high = jumps * HeightAt(phase) * Lerp(1, kRunsHigh, leaves) * (1 - 0.7f * greets);
    Transform &person = *people_[i].figure->GetTransform(), &shade = *people_[i].shade->GetTransform();
    shade.SetLocalPosition({x, 0.01f, 0});
    shade.SetLocalScale(Vector3(1.25f, 1, 1.05f) * (size * (1 - 0.4f * high)));
    person.SetLocalPosition({x, kJumpsHigh * high, 0});
    const float rocks = kRocks * (1 - hugs) * std::sin(Radians(180 * time));
    person.SetLocalEuler(
        {0, heading - 2 * kFaces * aside * (1 - run), 2 * kLeans * hugs * aside * (1 - run) + rocks});
    const Vector3 build = people_.size() > 1 ? kBuilds[i] : Vector3::One();
    person.SetLocalScale(build * Vector3(2 - stretch, stretch, 2 - stretch) * size);
    const float sway = kSways * std::sin(4 * age_ + 2 * static_cast<float>(i));
    people_[i].head->GetTransform()->SetLocalEuler(
        {0, -2 * kGlances * aside * (1 - run), 2 * kLooks * aside + sway});
    for (size_t arm = 0; arm < 2; ++arm) {
      const bool isInner = aside * kSides[arm] < 0, catches = i + 1 == people_.size() && arm == 0;
      Vector3 way =
          Swing(isInner ? Lerp(kAround, kLifted, run) : kLifted, catches || !isInner ? caught : hugs);
      if (!isInner && !catches) way.x += kWaves * caught * std::sin(9 * age_);
      way.x *= kSides[arm];
      Transform& limb = *people_[i].arms[arm]->GetTransform();
      limb.SetLocalRotation(Towards(way.Normalized()));
      limb.SetLocalScale(Vector3(-kSides[arm], 1, 1) * way.Length());
    }
  }
  const Person& catcher = people_.back();
  if (catcher.hand) catcher.hand->SetActive(joy <= 1);
  if (catcher.fist) catcher.fist->SetActive(joy > 1);
  Go(goes);
}

// Of whoever catches the key.
Vector3 NewOwners::Hand() const {
  return people_.back().arms[0]->GetTransform()->ToWorld({0, kArm, 0});
}

}  // namespace casmora
