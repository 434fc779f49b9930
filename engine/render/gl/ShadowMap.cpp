/*
 * Draws the scene's depth as seen from the light into one texture, and later repairs only the
 * places that changed. DrawList reports changes into the State behind Now(); Update takes them,
 * works out the area to cover, and redraws either the whole map or the rectangles that were
 * touched. The light's axes must be set before the area, and the area before anything is turned
 * into pixels, since each step reads the one before from that State. The getters give what the
 * last Update left, so it has to run first.
 */
#include "engine/render/gl/ShadowMap.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <cmath>
#include <glm/gtc/matrix_transform.hpp>
#include <vector>

#include "engine/render/DrawList.h"
#include "engine/render/gl/Instances.h"
#include "engine/render/gl/Parts.h"
#include "engine/render/gl/Program.h"
#include "engine/render/gl/Session.h"
#include "engine/render/gl/Shaders.h"

namespace engine::gl {
namespace {

constexpr float kPixels = ShadowMap::kSize;
constexpr Rect kAll{0, 0, kPixels, kPixels};
constexpr float kEmptyEdge = 2;    // pixels: what lies beyond the map sees these, and must not be in the dark
constexpr float kSoftWidth = 130;  // a map of less than that would have hard edges
constexpr float kFlat = 0.02f;     // ground and rugs throw no shadow worth a larger map
constexpr size_t kMostChanges = 500;
constexpr size_t kFewChanges = 100;  // walls and houses that sink, not another scene
constexpr int kRest = 5;             // frames
constexpr float kSlightTurn = 20;    // degrees of the light

struct State {
  int session = 0;
  GLuint texture = 0, frame = 0;
  Quaternion light;
  Matrix toLight{1};  // turns the world to the light's own axes: x and y lie on the map, z is the depth
  Bounds area;        // along them
  float widest = 0;   // of what the area was made for
  bool valid = false;
  bool limited = false;  // it follows the camera then
  std::vector<DrawList::Change> changes;
  int rested = 0;  // frames since it was drawn
  Matrix worldToTexture{1}, worldToMap{1};
};

State& Now() {
  static auto* state = new State();
  return *state;
}

void Listen() {
  static bool listens = false;
  if (listens) return;
  listens = true;
  // The list may grow to one more than kMostChanges and then stops. That one extra entry is the
  // sign for Update that changes were lost and the whole map is due.
  DrawList::OnChange([](const DrawList::Change& change) {
    auto& changes = Now().changes;
    if (change.shadow && changes.size() <= kMostChanges) changes.push_back(change);
  });
}

void Prepare() {
  State& now = Now();
  if (now.session == Session()) return;
  Listen();
  // Names of textures and frames belong to one session. A fresh state also clears valid, which
  // makes the next Update draw everything.
  now = {.session = Session()};
  glGenTextures(1, &now.texture);
  glBindTexture(GL_TEXTURE_2D, now.texture);
  glTexStorage2D(GL_TEXTURE_2D, 1, GL_DEPTH_COMPONENT16, ShadowMap::kSize, ShadowMap::kSize);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_NEAREST);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_NEAREST);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
  // The mesh shader reads this through a sampler2DShadow, which has no defined result without a
  // compare mode. LEQUAL gives 1 where nothing lies nearer to the light.
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_COMPARE_MODE, GL_COMPARE_REF_TO_TEXTURE);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_COMPARE_FUNC, GL_LEQUAL);
  glGenFramebuffers(1, &now.frame);
  glBindFramebuffer(GL_FRAMEBUFFER, now.frame);
  glFramebufferTexture2D(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_TEXTURE_2D, now.texture, 0);
}

Bounds InLight(const Vector3& center, const Vector3& half) {
  return engine::Around({center - half, center + half}, Now().toLight);
}

// The pixels that a thing covers, with those that its neighbours share.
Rect OnMap(const Vector3& center, const Vector3& half) {
  const Bounds& area = Now().area;
  Bounds box = InLight(center, half);
  float scale = kPixels / area.Size().x;
  float left = std::floor((box.min.x - area.min.x) * scale) - 1;
  float bottom = std::floor((box.min.y - area.min.y) * scale) - 1;
  float right = std::ceil((box.max.x - area.min.x) * scale) + 1;
  float top = std::ceil((box.max.y - area.min.y) * scale) + 1;
  return {left, bottom, right - left, top - bottom};
}

bool Holds(const Bounds& outer, const Bounds& inner) {
  return inner.min.x >= outer.min.x && inner.min.y >= outer.min.y && inner.min.z >= outer.min.z &&
         inner.max.x <= outer.max.x && inner.max.y <= outer.max.y && inner.max.z <= outer.max.z;
}

// Around all that throws shadows, or as much of it as the map can show well.
Bounds WantedArea(const Vector3& focus) {
  Bounds area;
  bool any = false;
  for (const auto& entry : DrawList::All()) {
    // Must skip no more than Draw can do without: a thing left out here may lie outside the area,
    // and so lose its shadow.
    if (!entry->castsShadow || entry->half.y < kFlat) continue;
    Bounds box = InLight(entry->center, entry->half);
    any ? area.Include(box) : void(area = box);
    any = true;
  }
  Vector3 middle = TransformPoint(Now().toLight, focus);
  Now().limited = false;
  auto limit = [](float& low, float& high, float around) {
    constexpr float widest = ShadowMap::kWidest, step = widest / 8;
    if (high - low <= widest) return;
    Now().limited = true;
    // The middle moves in steps of an eighth, 32.5 units, so that a small move of the camera
    // leaves the area as it is. For -200..300 and a focus at 50, it is rounded to 65, within the
    // allowed -70..170, and the side becomes -65..195.
    float center = std::clamp(std::round(around / step) * step, low + widest / 2, high - widest / 2);
    low = center - widest / 2;
    high = center + widest / 2;
  };
  limit(area.min.x, area.max.x, middle.x);
  limit(area.min.y, area.max.y, middle.y);
  return area;
}

float WidestSide(const Bounds& area) {
  return std::max(area.Size().x, area.Size().y);
}

void SetArea(const Bounds& wanted) {
  State& now = Now();
  // Kept without the margin, because Update compares it with later widths that have none either.
  now.widest = WidestSide(wanted);
  // A square with some room for things that move.
  float width = std::max({now.widest * 1.1f, std::min(now.widest * 4, kSoftWidth), 1.0f});
  // Things 20 wide get a map of 80, things 200 wide one of 220. The added 0.5 keeps a flat scene
  // from having no depth, by which the projection would divide.
  Vector3 half(width / 2, width / 2, wanted.Size().z * 0.55f + 0.5f);
  now.area = {wanted.Center() - half, wanted.Center() + half};
  now.worldToMap = glm::orthoLH_NO(now.area.min.x, now.area.max.x, now.area.min.y, now.area.max.y,
                                   now.area.min.z, now.area.max.z) *
                   now.toLight;
  now.worldToTexture = Placement({0.5f, 0.5f, 0.5f}, {}, {0.5f, 0.5f, 0.5f}) * now.worldToMap;
}

Rect Within(const Rect& part, float edge) {
  float left = std::max(part.x, edge), bottom = std::max(part.y, edge);
  return {left, bottom, std::max(std::min(part.Right(), kPixels - edge) - left, 0.0f),
          std::max(std::min(part.Top(), kPixels - edge) - bottom, 0.0f)};
}

void Draw(const Rect& part) {
  static Program program(kShadowVertexShader, kShadowFragmentShader);
  static Instances instances;
  SetScissor(part);
  // Clearing obeys the scissor, so the rest of the map keeps its depths. Everything that overlaps
  // the part has to be drawn again, not just what changed.
  glClear(GL_DEPTH_BUFFER_BIT);
  instances.Clear();
  for (auto [entry, item] : DrawList::Sorted()) {
    if (!entry->castsShadow || DrawList::GetSurface(item->surface).blended) continue;
    if (OnMap(entry->center, entry->half).Overlaps(part)) instances.Add(*item);
  }
  if (instances.IsEmpty()) return;
  // Narrower than what was cleared: the outermost pixels stay at the farthest depth, and clamped
  // looks from beyond the map find light there.
  SetScissor(Within(part, kEmptyEdge));
  instances.Upload();
  program.Use();
  program.Set("worldToMap", Now().worldToMap);
  for (const Instances::Batch& batch : instances.Batches()) instances.Draw(batch);
}

void Draw(const std::vector<Rect>& parts) {
  glBindFramebuffer(GL_FRAMEBUFFER, Now().frame);
  // Viewport and frame stay like this afterwards; whoever draws next has to set their own.
  glViewport(0, 0, ShadowMap::kSize, ShadowMap::kSize);
  glEnable(GL_SCISSOR_TEST);
  glEnable(GL_DEPTH_TEST);
  glDepthMask(GL_TRUE);
  glDisable(GL_CULL_FACE);
  glEnable(GL_POLYGON_OFFSET_FILL);
  // Pushes depths away from the light, so that surfaces don't shade themselves through the
  // rounding of 16 bits.
  glPolygonOffset(1.5f, 2.0f);
  for (const Rect& part : parts) Draw(part);
  glDisable(GL_POLYGON_OFFSET_FILL);
  glDisable(GL_SCISSOR_TEST);
}

}  // namespace

void ShadowMap::Update(const Quaternion& light, const Vector3& focus, bool canWait) {
  Prepare();
  State& now = Now();
  const bool isResting = ++now.rested < kRest;
  bool turned = !now.valid || !(now.light == light);
  // A limited area depends on the focus, so it has to be checked even when nothing in the scene
  // changed.
  if (!turned && now.changes.empty() && !now.limited) return;
  const bool isSlight = !turned || (now.valid && AngleBetween(now.light, light) < kSlightTurn);
  // Leaves before the changes are taken, so they pile up for a later call. The fifth call after a
  // drawing no longer waits.
  if (canWait && isResting && isSlight && now.changes.size() <= kFewChanges) return;
  if (turned) {
    now.light = light;
    now.toLight = Placement({}, light.Inverse(), Vector3::One());
  }
  Bounds wanted = WantedArea(focus);
  auto changes = std::exchange(now.changes, {});
  std::vector<Rect> parts;
  // Shrinks only below 0.6 of the former width, or a size that wavers would redraw the whole map
  // again and again.
  if (turned || !Holds(now.area, wanted) || WidestSide(wanted) < now.widest * 0.6f) {
    SetArea(wanted);
    parts = {kAll};
  } else if (changes.size() > kMostChanges) {
    parts = {kAll};
  } else {
    for (const DrawList::Change& change : changes) {
      Rect part = OnMap(change.center, change.half);
      if (part.Overlaps(kAll)) parts.push_back(Within(part, 0));
    }
    parts = Merged(parts, kAll);
  }
  now.valid = true;
  // Changes beyond the map end here, and rested counts on, as nothing was drawn.
  if (parts.empty()) return;
  now.rested = 0;
  Draw(parts);
}

const Matrix& ShadowMap::WorldToTexture() {
  return Now().worldToTexture;
}
unsigned ShadowMap::Texture() {
  return Now().texture;
}
float ShadowMap::Texel() {
  return Now().area.Size().x / kPixels;
}

}  // namespace engine::gl
