/*
 * Photographs houses with a camera borrowed from the scene. Both public functions lead to Take,
 * which places the camera, renders under a fixed daylight, softens the surroundings if there is a
 * subject, develops the colours and wraps the result in a sprite. The order matters: the second
 * picture, of the subject alone, must be taken from the same place as the first, so the camera
 * goes back only at the end. Camera, sun and air are shared with the running game and get their
 * former values back.
 */
#include "world/HousePortrait.h"

#include <limits>

#include "engine/physics/BoxCollider.h"
#include "engine/render/Light.h"
#include "engine/render/Renderer.h"
#include "house/BuiltHouse.h"

namespace casmora {
namespace {

// The masks and cells of the softening are laid out for this size, so a subject may only be given
// together with kPortrait.
constexpr int kWidth = 896, kHeight = 578;
constexpr float kPitch = 17, kFieldOfView = 26;
constexpr float kSunHeight = 40, kSunFromLeft = 30;  // no front lies in the shade

// In the garden view the house gets 0.64 of 740 pixels, about 474, and 1.45 times that in width,
// about 687. Its centre lies 0.18 of the height, about 133 pixels, above the middle.
struct Format {
  int width, height;
  float share, aspect;  // of its height for the house, and of that part
  float aboveTheMiddle;
};
constexpr Format kPortrait{kWidth, kHeight, 1, static_cast<float>(kWidth) / kHeight,
                           0.06f},  // its price may lie over the lower edge
    kGarden{1910, 740, 0.64f, 1.45f, 0.18f};

}  // namespace

// Measured from the centre of the box, against the look. A corner that lies seen.z behind the
// centre is distance + seen.z away, and there the picture reaches tangent times that far up;
// solved for the distance, this gives the term below, and the most demanding corner wins. For a
// cube with sides of 2, seen straight on at 90 degrees and an aspect of 1, the near corners ask
// for 1 / 1 + 1 = 2.
float DistanceTo(const Bounds& box, const Quaternion& look, float fieldOfView, float aspect) {
  const float tangent = std::tan(Radians(fieldOfView / 2));
  const Vector3 half = box.Size() * 0.5f;
  float distance = 0;
  for (int corner = 0; corner < 8; ++corner) {
    // The three bits of the number pick the signs: corner 5, binary 101, is +x, -y, +z.
    const Vector3 sign{corner & 1 ? 1.f : -1.f, corner & 2 ? 1.f : -1.f, corner & 4 ? 1.f : -1.f};
    const Vector3 seen = look.Inverse() * (half * sign);
    // The field of view is the vertical one, so a width is first divided by the aspect to be
    // comparable with a height.
    const float spread = std::max(std::abs(seen.y), std::abs(seen.x) / aspect);
    distance = std::max(distance, spread / tangent - seen.z);
  }
  return distance;
}

namespace {

// On a fine day, whatever the hour and the season.
Image TakeByDay(Camera& camera, float bearing, const Format& format) {
  constexpr Color kSun{1, 0.86f, 0.67f, 1}, kSky{0.47f, 0.56f, 0.76f, 1}, kGround{0.7f, 0.55f, 0.47f, 1};
  constexpr float kStrength = 2;
  DirectionalLight* sun = DirectionalLight::Current();
  Ambience* air = Ambience::Current();
  // Without a sun or an ambience there is nothing to set, and the picture is taken in the light
  // there is.
  if (!sun || !air) return camera.TakePicture(format.width, format.height);
  Transform& place = *sun->GetTransform();
  const Quaternion rotation = place.Rotation();
  // std::tie makes a tuple of references: assigning to it writes straight into the sun and the
  // air.
  auto light =
      std::tie(sun->color, sun->intensity, air->sky, air->ground, air->cloud, air->spotlight, air->warmth);
  // The types are spelled out to get copies of the values; with auto this would be references
  // again, and the old light would be lost.
  const std::tuple<Color, float, Color, Color, float, float, float> before = light;
  light = std::tuple(kSun, kStrength, kSky, kGround, 0.0f, 0.0f, 0.0f);
  // The sun turns with the camera: for a look along 90 degrees it shines along 120, so it always
  // comes from behind the camera and to one side.
  place.SetRotation(Quaternion::FromEuler({kSunHeight, bearing + kSunFromLeft, 0}));
  Image picture = camera.TakePicture(format.width, format.height);
  place.SetRotation(rotation);
  light = before;
  return picture;
}

// Fuller colours in a soft light.
void Develop(Image& photo) {
  constexpr float kContrast = 0.3f, kSaturation = 1.15f, kLift = 0.86f;
  // Four bytes a pixel; the fourth, alpha, stays as it is.
  for (size_t i = 0; i < photo.pixels.size(); i += 4) {
    uint8_t* pixel = &photo.pixels[i];
    const float grey = static_cast<float>(pixel[0] + pixel[1] + pixel[2]) / (3 * 255);
    for (int channel = 0; channel < 3; ++channel) {
      // A share above 1 pushes a channel away from grey and may carry it out of 0 to 1. The clamp
      // has to come before the power, which has no real result for a negative base.
      const float full =
          std::clamp(Lerp(grey, static_cast<float>(pixel[channel]) / 255, kSaturation), 0.f, 1.f);
      // An exponent below 1 brightens the middle tones and leaves black and white alone: 0.5
      // becomes about 0.55.
      const float lit = std::pow(full, kLift);
      // Blends in 0.3 of an S-curve that darkens what is below one half and brightens what is
      // above: 0.25 turns into about 0.22.
      pixel[channel] = static_cast<uint8_t>(255 * Lerp(lit, lit * lit * (3 - 2 * lit), kContrast));
    }
  }
}

// Up to here nothing belongs to the picture: trees and signs whose feet lie below its lower edge.
float ClearWay(const Bounds& house, const Vector3& eye, const Quaternion& look) {
  constexpr float kEaves = 1;
  const Vector3 ahead = look * Vector3::Forward(), half = house.Size() * 0.5f;
  // Depth of the box's nearest corner along the look, less one unit for eaves that stick out of
  // the box. The absolute values add up how far the box reaches towards the camera, whichever way
  // it is turned.
  const float toHouse = (house.Center() - eye).Dot(ahead) - std::abs(ahead.x) * half.x -
                        std::abs(ahead.y) * half.y - std::abs(ahead.z) * half.z - kEaves,
              toGround = (eye.y - house.min.y) / std::sin(Radians(kPitch + kFieldOfView / 2)) *
                         std::cos(Radians(kFieldOfView / 2));
  // The nearer of the two, so that the near plane cuts neither the house nor the ground at the
  // lower edge. The lowest ray falls at 17 + 13 = 30 degrees, so from 10 units up it meets the
  // ground after 20, at a depth of about 19.5.
  return std::min(toHouse, toGround);
}

// The subject alone, on a clear ground.
Image TakeAlone(Camera& camera, const Object& subject) {
  constexpr int kLayer = 30;
  std::vector<std::pair<Object*, int>> layers;
  for (Renderer* part : subject.GetAllInChildren<Renderer>())
    layers.emplace_back(part->Owner(), std::exchange(part->Owner()->layer, kLayer));
  // With only this layer drawn on a clear background, the picture's alpha becomes the subject's
  // outline.
  const uint32_t all = std::exchange(camera.layers, 1u << kLayer);
  const Color background = std::exchange(camera.background, Color::Clear());
  Image alone = camera.TakePicture(kWidth, kHeight);
  camera.background = background;
  camera.layers = all;
  for (auto [part, layer] : layers) part->layer = layer;
  return alone;
}

// Softens what lies around the subject, the more the further up it is. The subject's own colours stay out of
// that, so that no halo surrounds it.
void SoftenAround(Image& photo, const Image& subject) {
  // One column and row more than the pixels fill, 225 by 146, so that the neighbours to the right
  // and below exist when the cells are blended at the last pixels.
  constexpr int kCell = 4, kReach = 2, kColumns = (kWidth + kCell - 1) / kCell + 1,
                kRows = (kHeight + kCell - 1) / kCell + 1;
  constexpr float kSharpBelow = 0.45f, kSoftAbove = 0.75f;  // of the height
  using Cells = std::vector<Color>;                         // alpha counts the pixels
  const auto Add = [](Color& to, const Color& color, float share) {
    to = {to.r + color.r * share, to.g + color.g * share, to.b + color.b * share, to.a + color.a * share};
  };
  const auto AlphaAt = [&](int x, int y) { return static_cast<float>(subject.At(x, y)[3]) / 255; };
  Cells cells(kColumns * kRows, Color::Clear());
  for (int y = 0; y < kHeight; ++y)
    for (int x = 0; x < kWidth; ++x) {
      const uint8_t* pixel = photo.At(x, y);
      // A pixel of the subject weighs a thousandth: next to others its colour hardly counts. It is
      // not zero, because a region covered by the subject alone would then have a weight of zero
      // to divide by.
      Add(cells[static_cast<size_t>(y / kCell * kColumns + x / kCell)],
          {static_cast<float>(pixel[0]), static_cast<float>(pixel[1]), static_cast<float>(pixel[2]), 1},
          AlphaAt(x, y) > 0 ? 0.001f : 1);
    }
  for (int pass = 0; pass < 4; ++pass) {  // across and down, twice
    // Each pass reads the result of the one before and adds five cells without dividing. Colours
    // and alpha grow alike, so the division by alpha at the end still yields the mean.
    const Cells sharp = std::exchange(cells, Cells(cells.size(), Color::Clear()));
    for (int y = 0; y < kRows; ++y)
      for (int x = 0; x < kColumns; ++x)
        for (int away = -kReach; away <= kReach; ++away) {
          const int column = std::clamp(x + (pass % 2 ? 0 : away), 0, kColumns - 1),
                    row = std::clamp(y + (pass % 2 ? away : 0), 0, kRows - 1);
          Add(cells[static_cast<size_t>(y * kColumns + x)],
              sharp[static_cast<size_t>(row * kColumns + column)], 1);
        }
  }
  for (int y = 0; y < kHeight; ++y) {
    // Row 0 is the top. At row 289 the height is 0.5 and the softness (0.5 - 0.45) / 0.3, about
    // 0.17; below 0.45 it is 0 and the row is skipped.
    const float height = 1 - static_cast<float>(y) / kHeight,
                soft = std::clamp((height - kSharpBelow) / (kSoftAbove - kSharpBelow), 0.0f, 1.0f);
    for (int x = 0; x < kWidth && soft > 0; ++x) {
      // Cells are sampled at their centres: pixel 6 gives 6 / 4 - 0.5 = 1, exactly cell 1, which
      // covers pixels 4 to 7. The first pixels would fall below 0 and are held there.
      const float column = std::max(static_cast<float>(x) / kCell - 0.5f, 0.0f),
                  row = std::max(static_cast<float>(y) / kCell - 0.5f, 0.0f);
      const int left = static_cast<int>(column), top = static_cast<int>(row);
      const float right = column - static_cast<float>(left), down = row - static_cast<float>(top);
      const size_t at = static_cast<size_t>(top * kColumns + left);
      Color around = Color::Clear();
      Add(around, cells[at], (1 - right) * (1 - down));
      Add(around, cells[at + 1], right * (1 - down));
      Add(around, cells[at + kColumns], (1 - right) * down);
      Add(around, cells[at + kColumns + 1], right * down);
      // Opaque pixels of the subject keep their colour, and half-covered ones at its edge take
      // half of the softening.
      const float share = soft * (1 - AlphaAt(x, y));
      uint8_t* pixel = photo.At(x, y);
      const float colors[] = {around.r, around.g, around.b};
      for (int i = 0; i < 3; ++i)
        pixel[i] = static_cast<uint8_t>(Lerp(static_cast<float>(pixel[i]), colors[i] / around.a, share));
    }
  }
}

// With what hangs on it and sits on its chimneys, but without its garden.
std::vector<const Renderer*> PartsOf(const Object& house) {
  std::vector<const Renderer*> parts;
  const auto add = [&](const Object* thing) {
    if (!thing) return;
    for (const Renderer* part : thing->GetAllInChildren<Renderer>())
      if (part->IsActiveAndEnabled() && part->GetMesh()) parts.push_back(part);
  };
  for (const Object* piece : house.Children()) {
    const bool isGarden = IsGardenPiece(piece->name);
    // Of a garden piece only what grows or hangs on the house counts, from either of two children
    // that may be absent; any other piece counts whole.
    add(isGarden ? piece->Child("Neglect/OnHouse") : piece);
    if (isGarden) add(piece->Child("Care/OnHouse"));
  }
  return parts;
}

// A share of the picture's height is a share of the tangent, not of the angle, hence the way
// through atan. The camera is then lowered by a part of the height seen at the house, which moves
// the house up in the picture.
Vector3 PlaceBefore(const Bounds& house, const Quaternion& look, const Format& format) {
  const float tangent = std::tan(Radians(kFieldOfView / 2)),
              ofHouse = 2 * Degrees(std::atan(tangent * format.share)),
              distance = DistanceTo(house, look, ofHouse, format.aspect), height = 2 * distance * tangent;
  return house.Center() - look * Vector3(0, format.aboveTheMiddle * height, distance);
}

// Where a camera that looks this way has to stand, so that all of these parts just fit into its picture.
Vector3 PlaceBefore(const std::vector<const Renderer*>& parts, const Quaternion& look, float aspect) {
  // So far to its edges: the checklist cuts off both sides, and a price lies over the lower one.
  constexpr float kSide = 0.82f, kTop = 0.94f, kBottom = 0.7f;
  const float tangent = std::tan(Radians(kFieldOfView / 2)), side = kSide * tangent * aspect,
              top = kTop * tangent, bottom = kBottom * tangent;
  // The furthest that any corner lies beyond each edge, as seen from the middle of the world.
  constexpr float kNone = std::numeric_limits<float>::lowest();
  // The list must not be empty: with no corner these values would stay and put the camera nowhere.
  // Take checks for that.
  float left = kNone, right = kNone, above = kNone, below = kNone;
  const Quaternion toCamera = look.Inverse();
  for (const Renderer* part : parts)
    for (const Vertex& corner : part->GetMesh()->Vertices()) {
      const Vector3 at = toCamera * part->GetTransform()->ToWorld(corner.position);
      // With a width of 0.5 to each side and corners at depth 0 from x = -4 to 6, left is 4 and
      // right is 6.
      left = std::max(left, -at.x - side * at.z), right = std::max(right, at.x - side * at.z);
      below = std::max(below, -at.y - bottom * at.z), above = std::max(above, at.y - top * at.z);
    }
  // Each pair of opposite edges asks for a depth, and the further one holds. In the example above
  // that is -(4 + 6) / (2 * 0.5) = -10, with x at (6 - 4) / 2 = 1: from there, 5 units are seen to
  // each side.
  const float z = -std::max((left + right) / (2 * side), (below + above) / (bottom + top));
  return look * Vector3{(right - left) / 2, (above - below + (top - bottom) * z) / 2, z};
}

SpritePtr Take(Camera& camera, const Bounds& place, float bearing, const Format& format,
               const Object* subject, const Object* house) {
  Transform& eye = *camera.GetTransform();
  const Vector3 position = eye.Position();
  const Quaternion rotation = eye.Rotation(), look = Quaternion::FromEuler({kPitch, bearing, 0});
  const float fieldOfView = std::exchange(camera.fieldOfView, kFieldOfView);
  const std::vector<const Renderer*> parts = house ? PartsOf(*house) : std::vector<const Renderer*>{};
  eye.SetRotation(look);
  // The box is only a fallback: with parts, their real corners and the margins in that function
  // decide, and the format's share and shift are not used.
  eye.SetPosition(parts.empty() ? PlaceBefore(place, look, format) : PlaceBefore(parts, look, format.aspect));
  const float distance = (place.Center() - eye.Position()).Dot(look * Vector3::Forward());
  const float focus = std::exchange(camera.focus, subject ? 0 : distance),  // else that is softened below
      sharp = std::exchange(camera.sharp, place.Size().Length() / 2);
  // Needs the camera in its final place. With a subject the near plane stays, as nothing is
  // expected to stand before it.
  const float nearPlane =
      std::exchange(camera.nearPlane, subject ? camera.nearPlane : ClearWay(place, eye.Position(), look));
  Image picture = TakeByDay(camera, bearing, format);
  // The daylight is already gone for this second picture, which does no harm, since only its alpha
  // is read. Developing follows, so that sharp and softened parts get the same colours.
  if (subject) SoftenAround(picture, TakeAlone(camera, *subject));
  Develop(picture);
  camera.nearPlane = nearPlane;
  camera.focus = focus;
  camera.sharp = sharp;
  camera.fieldOfView = fieldOfView;
  eye.SetPosition(position);
  eye.SetRotation(rotation);
  const Rect whole{0, 0, static_cast<float>(format.width), static_cast<float>(format.height)};
  return std::make_shared<Sprite>(
      Sprite{.texture = std::make_shared<Texture>(std::move(picture)), .area = whole});
}

}  // namespace

SpritePtr TakePortrait(Camera& camera, const Bounds& place, float bearing, const Object* subject,
                       const Object* house) {
  return Take(camera, place, bearing, kPortrait, subject, house);
}

SpritePtr TakeGardenView(Camera& camera, const Bounds& place, float bearing) {
  return Take(camera, place, bearing, kGarden, nullptr, nullptr);
}

Bounds HouseOn(const Object& lot) {
  std::optional<Bounds> all;
  for (const BoxCollider* box : lot.GetAllInChildren<BoxCollider>()) {
    // Starts from the first box, because an empty Bounds would draw the world's origin into the
    // result. A lot without colliders yields a box without size at its own position.
    if (!all) all = box->WorldBounds();
    all->Include(box->WorldBounds());
  }
  return all.value_or(Bounds{lot.GetTransform()->Position(), lot.GetTransform()->Position()});
}

}  // namespace casmora
