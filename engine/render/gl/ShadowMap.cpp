#include "engine/render/gl/ShadowMap.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <cmath>
#include <glm/gtc/matrix_transform.hpp>
#include <vector>

#include "engine/render/DrawList.h"
#include "engine/render/gl/Instances.h"
#include "engine/render/gl/Program.h"
#include "engine/render/gl/Session.h"
#include "engine/render/gl/Shaders.h"

namespace engine::gl {
namespace {

// Of a box along the light's own axes: x and y lie on the map, z is the depth.
using Box = Bounds;

constexpr size_t kMostPlaces = 12;  // more changes than that, and all is drawn again
constexpr float kSoftWidth = 130;
constexpr float kFlat = 0.02f;  // ground and rugs throw no shadow worth a larger map

struct State {
  int session = 0;
  GLuint texture = 0, frame = 0;
  Quaternion light;
  Matrix toLight{1};  // turns the world to the light's own axes
  Box area;
  float widest = 0;  // of what it was made for
  bool valid = false;
  bool limited = false;                              // it follows the camera then
  std::vector<std::pair<Vector3, Vector3>> changes;  // centre and half size, in the world
  Matrix worldToTexture{1}, worldToMap{1};
};

State& Now() {
  static auto* state = new State();
  return *state;
}

Box InLight(const Vector3& center, const Vector3& half) {
  return Around({center - half, center + half}, Now().toLight);
}

bool Holds(const Box& outer, const Box& inner) {
  return inner.min.x >= outer.min.x && inner.min.y >= outer.min.y && inner.min.z >= outer.min.z &&
         inner.max.x <= outer.max.x && inner.max.y <= outer.max.y && inner.max.z <= outer.max.z;
}

bool Overlap(const Box& a, const Box& b) {
  return a.min.x < b.max.x && b.min.x < a.max.x && a.min.y < b.max.y && b.min.y < a.max.y;
}

void Prepare() {
  State& now = Now();
  if (now.session == Session()) return;
  now = {.session = Session()};
  glGenTextures(1, &now.texture);
  glBindTexture(GL_TEXTURE_2D, now.texture);
  glTexStorage2D(GL_TEXTURE_2D, 1, GL_DEPTH_COMPONENT16, ShadowMap::kSize, ShadowMap::kSize);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_NEAREST);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_NEAREST);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_COMPARE_MODE, GL_COMPARE_REF_TO_TEXTURE);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_COMPARE_FUNC, GL_LEQUAL);
  glGenFramebuffers(1, &now.frame);
  glBindFramebuffer(GL_FRAMEBUFFER, now.frame);
  glFramebufferTexture2D(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_TEXTURE_2D, now.texture, 0);
  DrawList::SetShadowListener([](const Vector3& center, const Vector3& half) {
    if (Now().valid) Now().changes.emplace_back(center, half);
  });
}

// Around all that throws shadows, or as much of it as the map can show well.
Box WantedArea(const Vector3& focus) {
  Box area;
  bool any = false;
  for (const auto& entry : DrawList::All()) {
    if (!entry->castsShadow || entry->half.y < kFlat) continue;
    Box box = InLight(entry->center, entry->half);
    any ? area.Include(box) : void(area = box);
    any = true;
  }
  Vector3 middle = TransformPoint(Now().toLight, focus);
  Now().limited = false;
  auto limit = [](float& low, float& high, float around) {
    constexpr float step = ShadowMap::kWidest / 8;
    if (high - low <= ShadowMap::kWidest) return;
    Now().limited = true;
    float center = std::clamp(std::round(around / step) * step, low + ShadowMap::kWidest / 2,
                              high - ShadowMap::kWidest / 2);
    low = center - ShadowMap::kWidest / 2;
    high = center + ShadowMap::kWidest / 2;
  };
  limit(area.min.x, area.max.x, middle.x);
  limit(area.min.y, area.max.y, middle.y);
  return area;
}

void SetArea(const Box& wanted) {
  State& now = Now();
  Vector3 size = wanted.Size();
  float widest = std::max(size.x, size.y);
  // Some room for things that move, and not too fine, so that edges are soft.
  float width = std::max({widest * 1.1f, std::min(widest * 4, kSoftWidth), 1.0f});
  Vector3 room((width - size.x) / 2, (width - size.y) / 2, size.z * 0.05f + 0.5f);
  now.widest = widest;
  now.area = {wanted.min - room, wanted.max + room};
  now.worldToMap = glm::orthoLH_NO(now.area.min.x, now.area.max.x, now.area.min.y, now.area.max.y,
                                   now.area.min.z, now.area.max.z) *
                   now.toLight;
  now.worldToTexture = Placement({0.5f, 0.5f, 0.5f}, {}, {0.5f, 0.5f, 0.5f}) * now.worldToMap;
}

void Draw(Box place) {
  static Program program(kShadowVertexShader, kShadowFragmentShader);
  static Instances instances;
  State& now = Now();
  // Its neighbours reach into the pixels around it.
  Vector3 margin(ShadowMap::Texel() * 2, ShadowMap::Texel() * 2, 0);
  place = {place.min - margin, place.max + margin};
  auto pixel = [](float value, float low, float high) {
    float at = (value - low) / (high - low) * ShadowMap::kSize;
    return static_cast<int>(std::clamp(at, 0.0f, static_cast<float>(ShadowMap::kSize)));
  };
  int left = pixel(place.min.x, now.area.min.x, now.area.max.x);
  int right = pixel(place.max.x, now.area.min.x, now.area.max.x);
  int bottom = pixel(place.min.y, now.area.min.y, now.area.max.y);
  int top = pixel(place.max.y, now.area.min.y, now.area.max.y);
  if (left >= right || bottom >= top) return;
  glScissor(left, bottom, right - left, top - bottom);
  glClear(GL_DEPTH_BUFFER_BIT);
  instances.Clear();
  for (auto [entry, item] : DrawList::Sorted()) {
    if (!entry->castsShadow || DrawList::GetSurface(item->surface).blended) continue;
    if (Overlap(InLight(entry->center, entry->half), place)) instances.Add(*item);
  }
  if (instances.IsEmpty()) return;
  instances.Upload();
  program.Use();
  program.Set("worldToMap", now.worldToMap);
  for (const Instances::Batch& batch : instances.Batches()) instances.Draw(batch);
}

void Draw(const std::vector<Box>& places) {
  glBindFramebuffer(GL_FRAMEBUFFER, Now().frame);
  glViewport(0, 0, ShadowMap::kSize, ShadowMap::kSize);
  glEnable(GL_SCISSOR_TEST);
  glEnable(GL_DEPTH_TEST);
  glDepthMask(GL_TRUE);
  glDisable(GL_CULL_FACE);
  glEnable(GL_POLYGON_OFFSET_FILL);
  glPolygonOffset(1.5f, 2.0f);
  for (const Box& place : places) Draw(place);
  glDisable(GL_POLYGON_OFFSET_FILL);
  glDisable(GL_SCISSOR_TEST);
}

// Places that overlap are drawn as one.
std::vector<Box> ChangedPlaces() {
  std::vector<Box> places;
  for (const auto& [center, half] : Now().changes) {
    Box box = InLight(center, half);
    for (size_t i = 0; i < places.size();) {
      if (!Overlap(places[i], box)) {
        ++i;
        continue;
      }
      box.Include(places[i]);
      places.erase(places.begin() + static_cast<long>(i));
      i = 0;
    }
    places.push_back(box);
  }
  return places;
}

}  // namespace

void ShadowMap::Update(const Quaternion& light, const Vector3& focus) {
  Prepare();
  State& now = Now();
  bool turned = !now.valid || !(now.light == light);
  if (!turned && now.changes.empty() && !now.limited) return;
  if (turned) {
    now.light = light;
    now.toLight = Placement({}, light.Inverse(), Vector3::One());
  }
  Box wanted = WantedArea(focus);
  Vector3 size = wanted.Size();
  bool fits = !turned && Holds(now.area, wanted) && std::max(size.x, size.y) > now.widest * 0.6f;
  if (fits && now.changes.empty()) return;
  std::vector<Box> places;
  if (fits) places = ChangedPlaces();
  if (!fits || places.size() > kMostPlaces) {
    if (!fits) SetArea(wanted);
    places = {now.area};
  }
  now.valid = true;
  now.changes.clear();
  Draw(places);
}

const Matrix& ShadowMap::WorldToTexture() {
  return Now().worldToTexture;
}
unsigned ShadowMap::Texture() {
  return Now().texture;
}

float ShadowMap::Texel() {
  Vector3 size = Now().area.Size();
  return std::max(size.x, size.y) / kSize;
}

}  // namespace engine::gl
