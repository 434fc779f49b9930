/*
 * Keeps a multisampled picture from frame to frame, so that only rectangles with changes are drawn
 * again. Listen gathers changes of the draw list, and ChangedParts turns them into pixel areas, or
 * asks for the whole part when the shot itself differs. The caller uses Bind, asks for the parts,
 * draws them, then calls Resolve to reduce the samples and CopyTo to bring the result into the
 * target, through the lens if that changes anything. All of this shares one State, so there is a
 * single kept picture. Resolve and CopyTo need the scissor test to be on.
 */
#include "engine/render/gl/SampledPicture.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <cmath>
#include <cstring>

#include "engine/render/DrawList.h"
#include "engine/render/Texture.h"
#include "engine/render/View.h"
#include "engine/render/gl/Lens.h"
#include "engine/render/gl/Parts.h"
#include "engine/render/gl/PostEffects.h"
#include "engine/render/gl/Session.h"

namespace engine::gl {
namespace {

constexpr int kSamples = 4;
constexpr size_t kMostChanges = 500;
constexpr float kMargin = 2;  // pixels around what changed
constexpr float kStep = 8;    // of the edges of parts, so that they stay the same while something turns

struct State {
  int session = 0, width = 0, height = 0;
  GLuint frame = 0, color = 0, depth = 0;  // textures where they can be read, renderbuffers otherwise
  std::unique_ptr<Texture> smooth;         // the same with one sample a pixel
  GLuint smoothFrame = 0, smoothDepth = 0;
  std::unique_ptr<Texture> seen;  // through the lens
  Lens::Look look;

  // What it shows.
  Shot shot;
  int textureChanges = -1;
  std::vector<DrawList::Change> changes;
};

State& Now() {
  static auto* state = new State();
  return *state;
}

void Listen() {
  static bool listens = false;
  if (listens) return;
  listens = true;
  DrawList::OnChange([](const DrawList::Change& change) {
    auto& changes = Now().changes;
    // Stops at 501 entries: one more than kMostChanges is enough to show that there were too many.
    if (changes.size() <= kMostChanges) changes.push_back(change);
  });
}

// The pixels that a box may cover: all, when it is in sight and a part of it is behind the camera.
Rect OnPicture(const Shot& shot, const Vector3& low, const Vector3& high) {
  if (!Frustum(shot.frame.worldToClip).Touches((low + high) * 0.5f, (high - low) * 0.5f)) return {};
  const Rect& part = shot.part;
  Vector2 min{INFINITY, INFINITY}, max{-INFINITY, -INFINITY};
  for (int i = 0; i < 8; ++i) {
    glm::vec4 corner(i & 1 ? high.x : low.x, i & 2 ? high.y : low.y, i & 4 ? high.z : low.z, 1);
    glm::vec4 clip = shot.frame.worldToClip * corner;
    // Dividing by a w near or below zero would throw the corner far off or mirror it.
    if (clip.w <= 0.01f) return part;
    Vector2 pixel = part.Min() + Vector2{clip.x / clip.w + 1, clip.y / clip.w + 1} * 0.5f * part.Size();
    min = {std::min(min.x, pixel.x), std::min(min.y, pixel.y)};
    max = {std::max(max.x, pixel.x), std::max(max.y, pixel.y)};
  }
  // Outward to a multiple of 8, after the margin: a left edge at 101.3 becomes 96, a right edge at
  // 130 becomes 136.
  auto before = [](float pixel) { return std::floor((pixel - kMargin) / kStep) * kStep; };
  auto after = [](float pixel) { return std::ceil((pixel + kMargin) / kStep) * kStep; };
  float left = std::max(before(min.x), part.x), bottom = std::max(before(min.y), part.y);
  float right = std::min(after(max.x), part.Right()), top = std::min(after(max.y), part.Top());
  return {left, bottom, std::max(right - left, 0.0f), std::max(top - bottom, 0.0f)};
}

float LowestPoint() {
  float lowest = INFINITY;
  for (const auto& entry : DrawList::All()) lowest = std::min(lowest, entry->center.y - entry->half.y);
  return lowest;
}

// A thing that moved, with its shadow down to the lowest ground.
Rect OnPicture(const Shot& shot, const DrawList::Change& change, float lowest) {
  Bounds box{change.center - change.half, change.center + change.half};
  const Vector4& sun = shot.frame.sun;
  if (change.shadow && sun.w > 0) {
    // With the sun this near the horizon, the division below would stretch the shadow enormously.
    if (sun.y < 0.05f) return shot.part;
    // Follows the light from the top of the box to the lowest ground. For a top 4 above it and a
    // sun at (0.6, 0.8, 0), fall is (3, 4, 0).
    Vector3 fall = Vector3(sun.x, sun.y, sun.z) * ((box.max.y - lowest) / sun.y);
    box.Include({box.min - fall, box.max - fall});
  }
  return OnPicture(shot, box.min, box.max);
}

std::vector<Rect> PartsWith(const std::vector<DrawList::Change>& changes, const Shot& shot) {
  if (changes.empty()) return {};
  std::vector<Rect> parts;
  const float lowest = LowestPoint();
  for (const DrawList::Change& change : changes) parts.push_back(OnPicture(shot, change, lowest));
  return Merged(parts, shot.part);
}

// Software drawing stops for each part that it copies from several samples, but not for what a shader reads.
bool CanReadSamples() {
  return IsSoftware() && epoxy_gl_version() >= 31;
}

GLuint NewTexture(GLenum format, int width, int height) {
  GLuint texture = 0;
  glGenTextures(1, &texture);
  glBindTexture(GL_TEXTURE_2D_MULTISAMPLE, texture);
  glTexStorage2DMultisample(GL_TEXTURE_2D_MULTISAMPLE, kSamples, format, width, height, GL_TRUE);
  return texture;
}

void AttachSamples(int width, int height) {
  State& now = Now();
  if (CanReadSamples()) {
    // The storage of these textures can't be resized, so a new size needs new ones. The
    // renderbuffers below keep their names and just get new storage.
    for (GLuint* old : {&now.color, &now.depth}) glDeleteTextures(1, old);
    now.color = NewTexture(GL_RGBA8, width, height);
    now.depth = NewTexture(GL_DEPTH24_STENCIL8, width, height);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D_MULTISAMPLE, now.color, 0);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_DEPTH_STENCIL_ATTACHMENT, GL_TEXTURE_2D_MULTISAMPLE, now.depth,
                           0);
    return;
  }
  glBindRenderbuffer(GL_RENDERBUFFER, now.color);
  glRenderbufferStorageMultisample(GL_RENDERBUFFER, kSamples, GL_RGBA8, width, height);
  glBindRenderbuffer(GL_RENDERBUFFER, now.depth);
  glRenderbufferStorageMultisample(GL_RENDERBUFFER, kSamples, GL_DEPTH24_STENCIL8, width, height);
  glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_RENDERBUFFER, now.color);
  glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_STENCIL_ATTACHMENT, GL_RENDERBUFFER, now.depth);
}

void AttachDepth(GLuint texture) {
  glFramebufferTexture2D(GL_FRAMEBUFFER, GL_DEPTH_STENCIL_ATTACHMENT, GL_TEXTURE_2D, texture, 0);
}

void ShowIn(GLuint texture) {
  glFramebufferTexture2D(GL_DRAW_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture, 0);
}

}  // namespace

// Compares the frame byte by byte, so even 0 and -0 count as different, which only costs a redraw.
bool Shot::Equals(const Shot& other) const {
  return std::memcmp(&frame, &other.frame, sizeof frame) == 0 && part == other.part &&
         background == other.background && layers == other.layers && width == other.width &&
         height == other.height;
}

void SampledPicture::Bind(int width, int height) {
  State& now = Now();
  if (now.session != Session()) {
    // A blank state has size 0, which makes the rest of Bind build everything for the new session.
    now = {.session = Session()};
    glGenFramebuffers(1, &now.frame);
    if (!CanReadSamples()) {
      glGenRenderbuffers(1, &now.color);
      glGenRenderbuffers(1, &now.depth);
    }
    glGenFramebuffers(1, &now.smoothFrame);
  }
  glBindFramebuffer(GL_FRAMEBUFFER, now.frame);
  if (now.width == width && now.height == height) return;
  now.width = width;
  now.height = height;
  // New storage holds no picture yet; a blank shot makes ChangedParts ask for all of it.
  now.shot = {};
  for (std::unique_ptr<Texture>* picture : {&now.smooth, &now.seen}) {
    *picture = std::make_unique<Texture>(width, height);
    glBindTexture(GL_TEXTURE_2D, (*picture)->Handle());
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_NEAREST);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_NEAREST);
  }
  AttachSamples(width, height);

  glDeleteTextures(1, &now.smoothDepth);
  now.smoothDepth = NewDepth(width, height);
  glBindFramebuffer(GL_FRAMEBUFFER, now.smoothFrame);
  AttachDepth(now.smoothDepth);
  // Resolve doesn't copy the stencil, so it is zeroed here for masked quads that are drawn on top
  // later. A clear obeys the scissor test, which must therefore be off during Bind.
  glClear(GL_STENCIL_BUFFER_BIT);
  glBindFramebuffer(GL_FRAMEBUFFER, now.frame);
}

// A no leaves the changes listed for ChangedParts. A yes drops them and blanks the shot, so that
// the next ChangedParts returns the whole part.
bool SampledPicture::IsAllChanging(const Shot& shot) {
  Listen();
  State& now = Now();
  if (now.changes.size() <= kMostChanges && PartsWith(now.changes, shot) != std::vector{shot.part})
    return false;
  now.changes.clear();
  now.shot = {};
  return true;
}

// Takes the changes off the list, so the caller must draw the returned parts: they aren't reported
// again. An empty result means that the kept picture still holds.
std::vector<Rect> SampledPicture::ChangedParts(const Shot& shot) {
  Listen();
  State& now = Now();
  auto changes = std::exchange(now.changes, {});
  bool other = !shot.Equals(now.shot) || now.textureChanges != DrawList::TextureChanges() ||
               changes.size() > kMostChanges;
  now.shot = shot;
  now.textureChanges = DrawList::TextureChanges();
  return other ? std::vector{shot.part} : PartsWith(changes, shot);
}

void SampledPicture::Resolve(const std::vector<Rect>& parts) {
  State& now = Now();
  glBindFramebuffer(GL_READ_FRAMEBUFFER, now.frame);
  glBindFramebuffer(GL_DRAW_FRAMEBUFFER, now.smoothFrame);
  ShowIn(now.smooth->Handle());
  if (CanReadSamples()) glViewport(0, 0, now.width, now.height);
  for (const Rect& part : parts) {
    SetScissor(part);
    if (CanReadSamples()) {
      MixSamples(now.color, now.depth);
      continue;
    }
    // The rectangle is the whole picture, but a blit obeys the scissor, so only the part is
    // copied. Depth can be copied only with GL_NEAREST.
    glBlitFramebuffer(0, 0, now.width, now.height, 0, 0, now.width, now.height,
                      GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT, GL_NEAREST);
  }
}

void SampledPicture::CopyTo(const Texture& target, const Rect& area, const Lens& lens,
                            const std::vector<Rect>& parts) {
  State& now = Now();
  // A changed look alters pixels outside the changed parts too, so the lens then paints the whole
  // area again.
  const bool isSame = std::exchange(now.look, lens.GetLook()) == lens.GetLook();
  const bool isSeen = lens.ChangesAnything();
  glBindFramebuffer(GL_FRAMEBUFFER, now.smoothFrame);
  if (isSeen) {
    // The lens is given this depth texture to read, and reading one that is attached to the bound
    // framebuffer is undefined.
    AttachDepth(0);
    ShowIn(now.seen->Handle());
    lens.Paint(*now.smooth, now.smoothDepth, isSame ? parts : std::vector{area});
    // Attached again for what is drawn into the target afterwards and has to hide behind the
    // scene.
    AttachDepth(now.smoothDepth);
  }
  ShowIn(target.Handle());
  SetScissor(area);
  CopyPicture(isSeen ? *now.seen : *now.smooth);
}

}  // namespace engine::gl
