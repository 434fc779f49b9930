/*
 * Collects the light of a frame and packs it for the shaders. Lighting copies the current sun and
 * air, or defaults where there are none; FrameBlock combines that with the view and the shadow
 * map, and uploads it to the uniform block that the programs share. The shadow map's matrix is
 * read at construction, so it must be up to date by then.
 */
#include "engine/render/gl/Lighting.h"

#include <epoxy/gl.h>

#include "engine/render/Graphics.h"
#include "engine/render/Light.h"
#include "engine/render/gl/Session.h"
#include "engine/render/gl/ShadowMap.h"
#include "engine/scene/Transform.h"

namespace engine::gl {
namespace {

// So that a surface that faces the sun shows its colour as it is.
constexpr float kSunlight = 0.68f;

// Squaring roughly turns display colours into linear light: 0.5 becomes 0.25. The factor is
// applied afterwards and leaves w alone.
Vector4 Squared(const Color& c, float factor, float w) {
  return {c.r * c.r * factor, c.g * c.g * factor, c.b * c.b * factor, w};
}

}  // namespace

Lighting::Lighting() {
  // Made once and never deleted, so the defaults stay valid even while the program shuts down.
  static const auto& noon = *new DirectionalLight();
  static const auto& mildAir = *new Ambience();
  const DirectionalLight* rig = DirectionalLight::Current();
  const DirectionalLight& sun = rig ? *rig : noon;
  direction = rig ? rig->GetTransform()->Rotation() : Quaternion::FromEuler({48, 35, 0});
  sunColor = sun.color;
  intensity = sun.intensity;
  shadow = Graphics::GetQuality().shadows ? sun.shadow : 0;
  const Ambience& air = Ambience::Current() ? *Ambience::Current() : mildAir;
  sky = air.sky;
  ground = air.ground;
  front = air.front;
  fogColor = air.fogColor;
  fogStart = air.fogStart;
  fogEnd = air.fogEnd;
  clearing = air.clearing;
  cloud = air.cloud;
  spot = air.spot;
  spotlight = air.spotlight;
  warmth = air.warmth;
}

// Spare w components carry single numbers, such as the shadow offset in sky. Fog stores the
// inverse of its length, so 20 to 60 gives 0.025; without fog it is 0, which also avoids dividing
// by zero.
FrameBlock::FrameBlock(const View& view, const Lighting& light)
    : worldToClip(view.WorldToClip()),
      worldToShadow(ShadowMap::WorldToTexture()),
      sunColor(Squared(light.sunColor, light.intensity * kSunlight, 0)),
      sky(Squared(light.sky, 1, ShadowMap::Texel() * 1.5f)),
      ground(Squared(light.ground, 1, light.front)),
      fogColor{light.fogColor.r, light.fogColor.g, light.fogColor.b, 1},
      fog{light.fogStart, light.HasFog() ? 1 / (light.fogEnd - light.fogStart) : 0, light.clearing,
          light.cloud},
      spot{light.spot.x, light.spot.z, light.spotlight, light.warmth} {
  // An orthographic view has one direction to the eye for all points, marked by w = 0; otherwise
  // it is a position with w = 1.
  Vector3 toEye = view.orthographic ? -(view.rotation * Vector3::Forward()) : view.position;
  Vector3 toSun = -(light.direction * Vector3::Forward());
  eye = {toEye.x, toEye.y, toEye.z, view.orthographic ? 0.0f : 1.0f};
  sun = {toSun.x, toSun.y, toSun.z, light.shadow};
}

void FrameBlock::Upload() const {
  static int session = 0;
  static GLuint buffer = 0;
  if (session != Session()) {
    session = Session();
    glGenBuffers(1, &buffer);
  }
  glBindBuffer(GL_UNIFORM_BUFFER, buffer);
  // The struct is copied byte for byte, so its members must keep the order and layout of the
  // shader block.
  glBufferData(GL_UNIFORM_BUFFER, sizeof *this, this, GL_STREAM_DRAW);
  // Binding point 0 is the one that Program::Build gives to "Frame".
  glBindBufferBase(GL_UNIFORM_BUFFER, 0, buffer);
}

}  // namespace engine::gl
