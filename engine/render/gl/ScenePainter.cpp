/*
 * Paints what one camera sees into a texture: the shadow map first, then meshes, hovering quads,
 * signs, blur and dark corners. Paint chooses between PaintSoftScene, which reuses a blurred
 * picture for a while, and PaintScene, which draws straight into the target or, for smooth edges,
 * by way of SampledPicture. In a hurried session, LastOf holds the last shot and movement of a
 * camera, which decide whether shadows may wait, smoothing is skipped and the lens is weakened.
 * Paint and PaintShadows end with the screen picture bound.
 */
#include "engine/render/gl/ScenePainter.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <cmath>
#include <map>
#include <memory>

#include "engine/base/Clock.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/gl/Lens.h"
#include "engine/render/gl/Lighting.h"
#include "engine/render/gl/MeshPainter.h"
#include "engine/render/gl/Parts.h"
#include "engine/render/gl/PostEffects.h"
#include "engine/render/gl/QuadPainter.h"
#include "engine/render/gl/SampledPicture.h"
#include "engine/render/gl/Session.h"
#include "engine/render/gl/ShadowMap.h"
#include "engine/render/gl/VisibleThings.h"

namespace engine::gl {
namespace {

std::vector<ScenePainter::Painter>& Painters() {
  static auto* painters = new std::vector<ScenePainter::Painter>();
  return *painters;
}

void SetViewport(const Rect& part) {
  glViewport(static_cast<GLint>(part.x), static_cast<GLint>(part.y), static_cast<GLsizei>(part.width),
             static_cast<GLsizei>(part.height));
}

void Clear(const Camera& camera) {
  const Color& c = camera.background;
  // Multiplied by alpha, which is what the blending of plain quads expects: half transparent red
  // is cleared to (0.5, 0, 0, 0.5).
  glClearColor(c.r * c.a, c.g * c.a, c.b * c.a, c.a);
  // glClear leaves the depth alone while depth writes are off.
  glDepthMask(GL_TRUE);
  glClear((camera.clears ? GL_COLOR_BUFFER_BIT : 0) | GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
}

VisibleThings& Things() {
  static auto* things = new VisibleThings();
  return *things;
}

void PaintThings(const Camera& camera, const View& view, const Rect& part, const Lighting& light) {
  VisibleThings& things = Things();
  things.CollectMeshes(camera, view, part);
  glEnable(GL_DEPTH_TEST);
  glDepthFunc(GL_LEQUAL);
  PaintMeshes(things.opaque, light);
  glEnable(GL_BLEND);
  // Blended meshes are hidden by opaque ones, but must not hide each other through the depth
  // buffer.
  glDepthMask(GL_FALSE);
  PaintMeshes(things.blended, light);
  glDepthMask(GL_TRUE);
  glDisable(GL_BLEND);
}

// Pictures, smoke and sparks in the world.
void PaintHovering(const Camera& camera, const View& view) {
  VisibleThings& things = Things();
  things.CollectQuads(camera, view);
  std::vector<QuadBatch> batches;
  for (const QuadDrawable* drawable : things.quads) drawable->AddQuads(camera, batches);
  PaintQuads(batches, view.WorldToClip(), true);
}

// What hangs in front of the camera belongs to its picture.
void PaintSigns(const Camera& camera, const View& view, const Texture& target) {
  glBindFramebuffer(GL_FRAMEBUFFER, target.Frame());
  SetViewport(view.pixels);
  for (const ScenePainter::Painter& painter : Painters()) painter(camera, view.WorldToClip());
}

struct Last {
  Shot shot;
  double hurried = -INFINITY;  // when the camera moved last, if frames count more then
};

// Keyed by address, and entries stay. Where Hurries notes no movement, the initial -INFINITY gives
// ShareOfLens its full 1.
Last& LastOf(const Camera& camera) {
  static std::map<const Camera*, Last> all;
  return all[&camera];
}

// Software drawing stops for a shadow map that it has just drawn.
bool CanShadowsWait(const Camera& camera, const View& view, const Texture& target) {
  // Has to be asked before Hurries stores the new shot, or the matrices would be equal.
  return IsHurried() && &target == ScreenPicture().get() &&
         LastOf(camera).shot.frame.worldToClip != view.WorldToClip();
}

// While walls rise around a camera that stands still, as little can be kept as while it moves.
bool Hurries(const Camera& camera, const Shot& shot, bool smooth) {
  if (!IsHurried()) return false;
  Last& last = LastOf(camera);
  // IsAllChanging is asked only when the shot is the same, because a yes throws the list of
  // changes away. While the camera moves they stay listed, so the kept picture can catch up later.
  const bool moved = !shot.Equals(last.shot) || (smooth && SampledPicture::IsAllChanging(shot));
  last.shot = shot;
  if (moved) last.hurried = Clock::UnscaledSeconds();
  return moved;
}

// Its lens is left out while it hurries, and then comes softly.
float ShareOfLens(const Camera& camera) {
  constexpr double kSeconds = 0.3;
  const double rests = Clock::UnscaledSeconds() - LastOf(camera).hurried;
  // 0.15 seconds after the last movement the share is 0.5.
  return static_cast<float>(std::clamp(rests / kSeconds, 0.0, 1.0));
}

void PaintScene(const Camera& camera, const View& view, const Texture& target, bool first) {
  Lighting light;
  Shot shot{FrameBlock(view, light), view.pixels,    camera.background,
            camera.layers,           target.Width(), target.Height()};
  std::vector<Rect> parts = {view.pixels};
  // What earlier cameras left must stay below, which a picture apart can't have.
  const bool smooth = camera.antialiased && camera.clears && Graphics::GetQuality().smoothEdges;
  const bool hurries = Hurries(camera, shot, smooth && &target == ScreenPicture().get());
  const bool apart = smooth && !hurries;
  light.isBrief = hurries && &target == ScreenPicture().get();
  if (apart) {
    SampledPicture::Bind(target.Width(), target.Height());
    // Must follow Bind, which blanks the remembered shot when the size or session is new.
    parts = SampledPicture::ChangedParts(shot);
  } else {
    glBindFramebuffer(GL_FRAMEBUFFER, target.Frame());
  }
  shot.frame.Upload();
  const Rect all{0, 0, static_cast<float>(target.Width()), static_cast<float>(target.Height())};
  const Rect cleared = first ? all : view.pixels;
  glEnable(GL_SCISSOR_TEST);
  SetViewport(view.pixels);
  // No parts means that nothing changed: the loop is skipped and the kept picture is shown again.
  for (Rect& part : parts) {
    if (!part.Overlaps(all)) continue;
    const Rect seen = Shared(part, all);
    // Widened in the list itself, so that Resolve also takes over the cleared border. Drawing
    // stays within seen, which was computed before.
    if (part == view.pixels) part = cleared;
    SetScissor(part);
    Clear(camera);
    SetScissor(seen);
    PaintThings(camera, view, seen, light);
  }
  if (apart) {
    SampledPicture::Resolve(parts);
    SampledPicture::CopyTo(target, cleared, Lens(camera, view, ShareOfLens(camera)), parts);
  }
  SetScissor(view.pixels);
  // Resolve may have set a viewport for the whole picture.
  SetViewport(view.pixels);
  PaintHovering(camera, view);
  // The clear in Bind and the blit in PaintSoftScene obey the scissor test, so it must not stay
  // on.
  glDisable(GL_SCISSOR_TEST);
}

// Nobody can tell how many pixels a fully soft picture was made from, nor how often it is painted anew.
void PaintSoftScene(const Camera& camera, View view, const Texture& target) {
  constexpr double kSeconds = 0.2;
  static struct {
    int session = 0;
    unsigned picture = 0;
    Matrix worldToClip{0};
    double time = 0;
  } last;
  static std::unique_ptr<Texture> soft;
  const Texture& small = SmallPicture(target);
  // While the camera stands still, the picture is painted at most every 0.2 seconds, so things in
  // it move in steps.
  bool isSame = last.session == Session() && last.picture == small.Handle() &&
                last.worldToClip == view.WorldToClip() && Clock::UnscaledSeconds() - last.time < kSeconds;
  if (!isSame) {
    last = {Session(), small.Handle(), view.WorldToClip(), Clock::UnscaledSeconds()};
    if (!soft || !soft->Handle() || soft->Width() != target.Width() || soft->Height() != target.Height())
      soft = std::make_unique<Texture>(target.Width(), target.Height());
    // A small picture 270 high for a target 1080 high gives 0.25, and a view 400 wide becomes 100.
    // The view is a copy, so the caller's pixels stay as they are.
    float share = static_cast<float>(small.Height()) / static_cast<float>(target.Height());
    view.pixels = {std::floor(view.pixels.x * share), std::floor(view.pixels.y * share),
                   std::floor(view.pixels.width * share), std::floor(view.pixels.height * share)};
    PaintScene(camera, view, small, true);
    PaintSigns(camera, view, small);
    SoftenSmallPicture(target);
    SpreadSmallPicture(*soft, 1);
  }
  // Runs whether or not the picture was painted anew, since the target gets it only here.
  glBindFramebuffer(GL_READ_FRAMEBUFFER, soft->Frame());
  glBindFramebuffer(GL_DRAW_FRAMEBUFFER, target.Frame());
  glBlitFramebuffer(0, 0, target.Width(), target.Height(), 0, 0, target.Width(), target.Height(),
                    GL_COLOR_BUFFER_BIT, GL_NEAREST);
}

void ReturnToScreen() {
  glBindFramebuffer(GL_FRAMEBUFFER, ScreenPicture()->Frame());
  glViewport(0, 0, ScreenPicture()->Width(), ScreenPicture()->Height());
}

}  // namespace

// Painters are called in the order in which they were added.
void ScenePainter::AddPainter(Painter painter) {
  Painters().push_back(std::move(painter));
}

void ScenePainter::PaintShadows(const View& view) {
  const Lighting light;
  if (light.shadow > 0) ShadowMap::Update(light.direction, view.position);
  ReturnToScreen();
}

void ScenePainter::Paint(const Camera& camera, const View& view, const Texture& target, bool first) {
  Lighting light;
  const bool isEmpty = camera.layers == 0;  // a menu lies over everything: only the background is left
  if (light.shadow > 0 && !isEmpty)
    ShadowMap::Update(light.direction, view.position, CanShadowsWait(camera, view, target));
  DrawList::NoteTextureChange(target.Handle());
  // The soft path overwrites the whole target, so it is taken only when nothing painted there
  // earlier has to stay.
  if (camera.blur >= 1 && camera.clears && first && !isEmpty) {
    PaintSoftScene(camera, view, target);
  } else {
    PaintScene(camera, view, target, first);
    PaintSigns(camera, view, target);
    if (camera.blur > 0 && !isEmpty) Soften(target, camera.blur);
  }
  glBindFramebuffer(GL_FRAMEBUFFER, target.Frame());
  SetViewport(view.pixels);
  // Comes after the blur, which would otherwise smear it.
  if (camera.vignette > 0) DarkenCorners(camera.vignette);
  ReturnToScreen();
}

}  // namespace engine::gl
