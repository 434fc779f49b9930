/*
 * Keeps the GLSL source for quads, lit meshes, their shadow map and the passes over a finished
 * picture. No string states a version, and several serve more than one variant by #ifdef, so
 * version and defines have to be put in front before compiling. Stages are joined by name: at and
 * tint link the quad stages, steady and sunny the mesh stages, and kScreenVertexShader hands at to
 * the passes that read it. Passes that call Softness, Distance or IsSky also need kDepthFunctions
 * ahead of them, which declares depths and pixel. Both mesh stages begin with FRAME_BLOCK, so a
 * change to its std140 layout must be matched by what fills the buffer.
 */
#include "engine/render/gl/Shaders.h"

namespace engine::gl {

// The three locations must agree with the vertex layout of the quads. The colour goes on as it is,
// not multiplied by its alpha; the fragment stage does that. The outputs at and tint are read
// under the same names by kQuadFragmentShader and kEffectFragmentShader, so renaming one here
// breaks the linking of both.
const char* const kQuadVertexShader = R"(
layout(location = 0) in vec3 position;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec4 color;
uniform mat4 worldToClip;
out vec2 at;
out vec4 tint;
void main() {
  gl_Position = worldToClip * vec4(position, 1.0);
  at = uv;
  tint = color;
}
)";

// The texel is already multiplied by its alpha and the tint is not, so the tint's rgb is
// multiplied by its own alpha here and the result comes out multiplied, too. A texel of (0.5, 0,
// 0, 0.5) with a white tint of alpha 0.5 gives (0.25, 0, 0, 0.25). With SHAPE, pixels below half
// of the joint alpha are discarded, so they leave nothing in depth or stencil either; the others
// keep their soft alpha.
const char* const kQuadFragmentShader = R"(
uniform sampler2D picture;
in vec2 at;
in vec4 tint;
out vec4 result;
void main() {
  vec4 color = texture(picture, at);
#ifdef SHAPE
  if (color.a * tint.a < 0.5) discard;
#endif
  result = color * vec4(tint.rgb * tint.a, tint.a);
}
)";

// The texel is divided by its alpha first, since screen, overlay and tint work on plain colours;
// only ALPHAPREMULT_ON multiplies it back, so blending has to fit the variant. Two warp looks of
// 0.5 add up to 1 and move nothing; the largest push is 0.05 of the sprite. The 1.01 makes even a
// grain of 1 vanish at _Dissolve 1 (left = -0.01), and the last step keeps the line away at
// _Dissolve 0. Dithering spreads 16 thresholds from 0.5/16 to 15.5/16 over 4 by 4 pixels, so alpha
// 0.5 keeps 8 of them.
const char* const kEffectFragmentShader = R"(
uniform sampler2D picture;
uniform vec4 _MainTex_Rect;
uniform float time;
uniform sampler2D _MaskMap;
uniform vec4 _MaskMap_ST;
uniform vec4 _PanningSpeed;
uniform sampler2D _WarpMap;
uniform vec4 _WarpMap_ST;
uniform vec4 _WarpSpeed;
uniform sampler2D _DissolveMap;
uniform vec4 _DissolveMap_ST;
uniform vec4 _DissolveLineColor;
uniform float _Dissolve;
uniform float _DissolveLineSize;
in vec2 at;
in vec4 tint;
out vec4 result;

void main() {
  // Moves happen within the sprite's own place on its texture.
  vec2 place = (at - _MainTex_Rect.xy) / _MainTex_Rect.zw;
  vec2 moved = place;
#ifdef WARP_ON
  vec2 warp = place * _WarpMap_ST.xy + _WarpMap_ST.zw;
  vec2 push = texture(_WarpMap, warp + _WarpSpeed.xy * time).rg + texture(_WarpMap, warp + _WarpSpeed.zw * time).gr;
  moved = clamp(moved + (push - 1.0) * 0.05, 0.0, 1.0);
#endif
#ifdef PANNING_ON
  moved = fract(moved + _PanningSpeed.xy * time);
#endif
  vec4 color = texture(picture, moved * _MainTex_Rect.zw + _MainTex_Rect.xy);
  color.rgb /= max(color.a, 0.001);
#ifdef DESATURATE_ON
  color.rgb = vec3(dot(color.rgb, vec3(0.299, 0.587, 0.114)));
#endif
#if defined(COLORSCREEN_ON)
  color.rgb = 1.0 - (1.0 - color.rgb) * (1.0 - tint.rgb);
#elif defined(COLOROVERLAY_ON)
  vec3 dark = 2.0 * color.rgb * tint.rgb, bright = 1.0 - 2.0 * (1.0 - color.rgb) * (1.0 - tint.rgb);
  color.rgb = mix(dark, bright, step(0.5, color.rgb));
#else
  color.rgb *= tint.rgb;
#endif
  color.a *= tint.a;
#ifdef MASK_ON
  vec2 mask = place * _MaskMap_ST.xy + _MaskMap_ST.zw;
#ifdef PANNING_ON
  mask += _PanningSpeed.zw * time;
#endif
  vec4 shown = texture(_MaskMap, mask);
  color.a *= shown.r;
#endif
#ifdef DISSOLVE_ON
  float grain = texture(_DissolveMap, place * _DissolveMap_ST.xy + _DissolveMap_ST.zw).r;
  float left = grain - _Dissolve * 1.01;
  color.a *= step(0.0, left);
  float edge = (1.0 - smoothstep(0.0, max(_DissolveLineSize, 0.0001), left)) * step(0.0001, _Dissolve);
  color.rgb = mix(color.rgb, _DissolveLineColor.rgb, edge * _DissolveLineColor.a);
#endif
#ifdef ALPHACUTOFF_ON
  if (color.a < 0.5) discard;
#endif
#ifdef ALPHADITHER_ON
  vec2 cell = mod(floor(gl_FragCoord.xy), 4.0);
  float step2 = mod(cell.x, 2.0) * 2.0 + mod(cell.x + cell.y, 2.0);
  float step4 = floor(cell.x / 2.0) * 2.0 + mod(floor(cell.x / 2.0) + floor(cell.y / 2.0), 2.0);
  if (color.a < (step2 * 4.0 + step4 + 0.5) / 16.0) discard;
#endif
#ifdef ALPHAPREMULT_ON
  color.rgb *= color.a;
#endif
  result = color;
}
)";

// Colours are squared for lighting and their root is taken at the end: nearly the curve of real screens, and
// a colour that is lit by 1 comes out as it went in.
#define FRAME_BLOCK                                                                        \
  "layout(std140) uniform Frame {\n"                                                       \
  "  mat4 worldToClip;\n"                                                                  \
  "  mat4 worldToShadow;\n"                                                                \
  "  vec4 eye;         // w = 0: the direction to it, for cameras without perspective\n"   \
  "  vec4 sun;         // towards it; w: what a shadow takes away\n"                       \
  "  vec4 sunColor;\n"                                                                     \
  "  vec4 sky;         // w: how far shadows are looked up above a surface\n"              \
  "  vec4 ground;      // w: more light on what faces the eye\n"                           \
  "  vec4 fogColor;\n"                                                                     \
  "  vec4 fog;         // start, 1 / length; z: half the width of a clearing, w: clouds\n" \
  "  vec4 spot;        // where the sun breaks through: x, z, how far; w: warmth\n"        \
  "};\n"

// Light is worked out at the vertices, in two parts: what is always there, and what the sun adds where it
// shines. So a pixel costs little more than its look into the shadow map.
const char* const kMeshVertexShader = FRAME_BLOCK R"(
layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec2 uv;
layout(location = 3) in vec4 tint;
layout(location = 4) in vec4 row0;
layout(location = 5) in vec4 row1;
layout(location = 6) in vec4 row2;
layout(location = 7) in vec4 color;
layout(location = 8) in vec4 rim;
layout(location = 9) in vec4 emission;
layout(location = 10) in vec4 tiling;
#ifdef PALETTE
uniform sampler2D picture;
#endif
out vec4 steady;
out vec3 sunny;
out vec3 onShadow;
#ifdef TEXTURED
out vec2 at;
out vec3 added;
#endif
#ifdef GLOSS
out vec3 facing;
out vec3 toEye;
out float gloss;
#endif
#ifdef FOG
out float mist;
flat out vec3 haze;
#endif

// Colours keep some of their own in bright light, instead of turning white.
vec3 Film(vec3 light) {
  float most = max(light.r, max(light.g, light.b)), over = max(most - 0.8, 0.0);
  return mix(min(light, 1.0), light * ((min(most, 0.8) + over / (1.0 + over * 5.0)) / max(most, 0.01)), 0.4);
}

void main() {
  vec4 local = vec4(position, 1.0);
  vec3 world = vec3(dot(row0, local), dot(row1, local), dot(row2, local));
  gl_Position = worldToClip * vec4(world, 1.0);
  vec4 base = color * tint;
#ifdef PALETTE
  // A column for each tone, and light between its rows: much cheaper for software than a filtered look.
  ivec2 last = textureSize(picture, 0) - 1;
  vec2 place = uv * vec2(last + 1) - vec2(0.0, 0.5);
  ivec2 cell = clamp(ivec2(place), ivec2(0), last);
  vec4 darker = texelFetch(picture, cell, 0), lighter = texelFetch(picture, min(cell + ivec2(0, 1), last), 0);
  vec4 tone = mix(darker, lighter, fract(place.y));
  base.rgb *= tone.rgb / tone.a;
#endif
  vec3 albedo = base.rgb * base.rgb;
  vec3 view = eye.xyz - world * eye.w;
  vec3 v = normalize(view);

  // Right for every scale.
  vec3 x = vec3(row0.x, row1.x, row2.x), y = vec3(row0.y, row1.y, row2.y), z = vec3(row0.z, row1.z, row2.z);
  vec3 n = normalize(normal.x * cross(y, z) + normal.y * cross(z, x) + normal.z * cross(x, y));
#ifdef MIRRORED
  n = -n;
#endif
#ifdef TWOSIDED
  n = dot(n, v) < 0.0 ? -n : n;
#endif

  float away = 1.0 - abs(dot(n, v));
  float glowing = rim.a * (0.35 + 0.65 * away);
  vec3 glow = rim.rgb * rim.rgb * glowing + emission.rgb * emission.rgb;
#if defined(PALETTE) && !defined(UNLIT)
  glow += albedo * (1.0 - tone.a) * 2.0;
#endif
#if defined(LIGHT)
  steady = vec4(base.rgb * base.a, base.a);
#ifndef TEXTURED
  steady.rgb += 0.5 - 0.5 * base.a;  // half bright changes nothing
#endif
  sunny = vec3(0.0);
#elif defined(UNLIT)
  steady = vec4(albedo * (1.0 - glowing), base.a);
  sunny = vec3(0.0);
#else
  vec3 around = mix(ground.rgb, sky.rgb, n.y * 0.5 + 0.5) * (1.0 + away * away * away * (0.35 - 0.35 * abs(n.y))) +
                ground.w * max(dot(n, v), 0.0);
  float open = length(normal);  // how much light finds its way there
  steady = vec4(albedo * around * (1.0 - glowing) * open, base.a);
  sunny = albedo * sunColor.rgb * max(dot(n, sun.xyz), 0.0) * (1.0 - glowing) * open;
  vec2 fromSpot = (world.xz - spot.xy) / 14.0;
  float outside = clamp((abs(world.z) - fog.z) * 0.08, 0.0, 1.0) *
               (1.0 - spot.z * clamp(1.6 - dot(fromSpot, fromSpot), 0.0, 1.0));
  sunny *= 1.0 - outside * fog.w * vec3(1.1, 0.93, 0.55);  // what a cloud leaves is cool
  // Lamps and bright stones light walls more than the ground.
  steady.rgb += albedo * vec3(1.0, 0.6, 0.26) * (spot.w * (1.0 - outside * fog.w) * open * (1.0 - 0.8 * max(n.y, 0.0)));
#if defined(SHADOW) && !defined(GLOSS)
  steady.rgb += sunny * (1.0 - sun.w);  // what shines into shadows too
  sunny *= sun.w;
#endif
#endif
#ifdef TEXTURED
  at = uv * tiling.xy + tiling.zw;
  added = glow;
#else
  steady.rgb += glow;
#if !defined(LIGHT) && !defined(UNLIT)
  sunny = Film(steady.rgb + sunny);
  steady.rgb = Film(steady.rgb);
  sunny -= steady.rgb;
#endif
#endif
  onShadow = (worldToShadow * vec4(world + n * sky.w, 1.0)).xyz;
#ifdef GLOSS
  facing = n;
  toEye = view;
  gloss = emission.a;
#endif
#ifdef FOG
  mist = (gl_Position.w - fog.x) * fog.y;  // even over a surface, however large it is
  haze = fogColor.rgb;  // cheaper for software than to read it at each pixel
#endif
}
)";

// The nine looks weigh 2 across times 2 down, so a quarter of their sum lies in 0..1. With SHADOW
// but no GLOSS the vertices have moved the sun's share that reaches shadows into steady; with
// GLOSS it stays in sunny, and lit is raised here instead, as the shine needs it too. Five
// squarings make the shine a 32nd power. The root comes before the fog, whose colour is mixed in
// as it is. With LIGHT, half bright is neutral: steady 0.5 and alpha 1 under a white opaque texel
// give 0.5 + 0.5 - 0.5 = 0.5.
const char* const kMeshFragmentShader = FRAME_BLOCK R"(
uniform sampler2D picture;
uniform sampler2D lut;
uniform highp sampler2DShadow shadowMap;
in vec4 steady;
in vec3 sunny;
in vec3 onShadow;
#ifdef TEXTURED
in vec2 at;
in vec3 added;
#endif
#ifdef GLOSS
in vec3 facing;
in vec3 toEye;
in float gloss;
#endif
#ifdef FOG
in float mist;
flat in vec3 haze;
#endif
out vec4 result;

#ifdef LIGHT
void main() {
#ifdef TEXTURED
  vec4 light = texture(picture, at);
  result = vec4(0.5 + steady.rgb * light.rgb - 0.5 * steady.a * light.a, 1.0);
#else
  result = vec4(steady.rgb, 1.0);
#endif
}
#else
void main() {
  vec3 shade = steady.rgb;
  float alpha = steady.a;
#ifndef UNLIT
  float lit = 1.0;
#if defined(BRIEF)
  // One look between four points: edges are half as soft, which nobody sees while all moves.
  lit = texture(shadowMap, onShadow);
#elif defined(SHADOW)
  // Nine plain looks, weighed by where between them the point lies: as smooth as more expensive filtered ones.
  vec2 f = fract(onShadow.xy * SHADOW_PIXELS);
  vec2 g = 1.0 - f;
#define LOOK(x, y) textureOffset(shadowMap, onShadow, ivec2(x, y))
  lit = (LOOK(-1, -1) * g.x + LOOK(0, -1) + LOOK(1, -1) * f.x) * g.y + LOOK(-1, 0) * g.x + LOOK(0, 0) +
        LOOK(1, 0) * f.x + (LOOK(-1, 1) * g.x + LOOK(0, 1) + LOOK(1, 1) * f.x) * f.y;
  lit *= 0.25;
#endif
#if defined(SHADOW) && defined(GLOSS)
  lit = 1.0 - sun.w * (1.0 - lit);
#endif
  shade += sunny * lit;
#ifdef GLOSS
  vec3 n = normalize(facing), v = normalize(toEye);
  float shine = max(dot(n, normalize(v + sun.xyz)), 0.0);
  shine *= shine; shine *= shine; shine *= shine; shine *= shine; shine *= shine;
  float away = 1.0 - abs(dot(n, v));
  // What stands upright mirrors a wide window, out of focus.
  float across = dot(n.xz, vec2(v.z, -v.x)) * inversesqrt(dot(v.xz, v.xz) + 0.001) + 0.5 * v.y;
  float window = max(1.0 - 2.4 * abs(across - 0.5), 0.0);
  window *= window * (0.42 - 0.42 * n.y * n.y) * gloss;
  shade += (sunColor.rgb * shine * lit + sky.rgb * (away * away * away + window)) * gloss;
#endif
#endif
#ifdef TEXTURED
  vec4 texel = texture(picture, at);
#ifdef CUTOUT
  if (texel.a < 0.5) discard;
#endif
#if defined(CUTOUT) || defined(BLENDED)
  texel.rgb /= max(texel.a, 0.001);
#endif
#ifdef LUT
  texel = texture(lut, vec2(texel.r, 0.5));
#endif
  shade = shade * texel.rgb * texel.rgb + added;
  alpha *= texel.a;
#endif
  vec3 color = sqrt(shade);
#ifdef FOG
  color = mix(color, haze, clamp(mist, 0.0, 1.0));
#endif
#ifdef BLENDED
  result = vec4(color * alpha, alpha);
#else
  result = vec4(color, 1.0);
#endif
}
#endif
)";

// The locations are those of kMeshVertexShader for the same data, so the same buffers can feed
// both; a change in one has to be made in the other. Each row holds one world axis, with the shift
// in w: a row0 of (2, 0, 0, 5) takes a point at x = 1 to 7. The world position must come out as in
// the mesh shader, or shadows would part from the things that throw them. worldToMap gives clip
// space, unlike worldToShadow, which is used for the look into the texture.
const char* const kShadowVertexShader = R"(
layout(location = 0) in vec3 position;
layout(location = 4) in vec4 row0;
layout(location = 5) in vec4 row1;
layout(location = 6) in vec4 row2;
uniform mat4 worldToMap;
void main() {
  vec4 local = vec4(position, 1.0);
  gl_Position = worldToMap * vec4(dot(row0, local), dot(row1, local), dot(row2, local), 1.0);
}
)";

// Depth is written without any help from this stage, and the shadow frame has no colour to fill.
// An empty main is still needed for a complete program. With no discard here, cutout textures
// throw the shadow of their whole mesh.
const char* const kShadowFragmentShader = "void main() {}\n";

// Needs no vertex buffer: three vertices are told apart by gl_VertexID. They land at (-1, -1), (3,
// -1) and (-1, 3), so the triangle reaches past the right and top edges and covers the whole view
// without a diagonal seam. What is cut off takes the larger values of at with it, and at runs from
// 0 to 1 over the visible part. It must be drawn as three vertices starting at 0.
const char* const kScreenVertexShader = R"(
out vec2 at;
void main() {
  vec2 corner = vec2(float(gl_VertexID == 1) * 2.0, float(gl_VertexID == 2) * 2.0);
  at = corner;
  gl_Position = vec4(corner * 2.0 - 1.0, 0.0, 1.0);
}
)";

// Alpha is copied along with the colour, with nothing multiplied or clamped here. When the target
// has another size than the picture, the texture's own filter decides how it is scaled.
const char* const kCopyFragmentShader = R"(
uniform sampler2D picture;
in vec2 at;
out vec4 result;
void main() {
  result = texture(picture, at);
}
)";

// Fetches by pixel and not by share of the picture, so the target must have the size of the
// sources. Samples 0 to 3 are read by number: a source with fewer has no defined value for the
// rest, and with more, the others would not count. Colours are averaged, but depth is taken from
// sample 0 alone, because the mean of a near and a far depth at an edge would lie where there is
// no surface. The depth arrives only while depth test and depth writing are on.
const char* const kMixSamplesFragmentShader = R"(
uniform highp sampler2DMS colors;
uniform highp sampler2DMS depths;
out vec4 result;
void main() {
  ivec2 pixel = ivec2(gl_FragCoord.xy);
  result = (texelFetch(colors, pixel, 0) + texelFetch(colors, pixel, 1) + texelFetch(colors, pixel, 2) +
            texelFetch(colors, pixel, 3)) * 0.25;
  gl_FragDepth = texelFetch(depths, pixel, 0).r;
}
)";

// Takes the mean of four points that lie diagonally around the pixel, so a wider blur comes from a
// larger reach or from repeated passes. The sunlight curve lifts red most and blue least: a grey
// of 0.5 becomes about (0.72, 0.65, 0.56). The min before it matters, as pow has no defined result
// for a negative base. Strength scales alpha together with the colour, so colours that are
// multiplied by their alpha remain so.
const char* const kSoftenFragmentShader = R"(
uniform sampler2D picture;
uniform vec2 reach;
uniform float strength;
uniform float sunlight;
in vec2 at;
out vec4 result;
void main() {
  result = (texture(picture, at + reach) + texture(picture, at - reach) +
            texture(picture, at + vec2(reach.x, -reach.y)) + texture(picture, at + vec2(-reach.x, reach.y))) * 0.25;
  vec3 sunny = 1.0 - pow(1.0 - min(result.rgb, 1.0), vec3(1.85, 1.5, 1.2));
  result.rgb = mix(result.rgb, sunny, sunlight) * strength;
  result.a *= strength;
}
)";

// Reads no picture: it gives out black with an alpha, and blending does the darkening. The squared
// distance is 0 in the middle, 1 at the middle of each edge and 2 in the corners, so the corners
// get the full strength, the edges about 0.38 of it, and all below 0.35 stays untouched. The
// picture's proportions are not looked at, so the shape is as wide as the picture.
const char* const kVignetteFragmentShader = R"(
uniform float strength;
in vec2 at;
out vec4 result;
void main() {
  vec2 out_ = at * 2.0 - 1.0;
  result = vec4(0.0, 0.0, 0.0, strength * smoothstep(0.35, 1.9, dot(out_, out_)));
}
)";

// For all that looks at the depth of a finished picture.
const char* const kDepthFunctions = R"(
uniform highp sampler2D depths;
uniform vec4 planes;  // near * far, far, far - near; w: pixels that something of size 1 is high at distance 1
uniform vec4 focus;   // the distance, how far around it all is sharp, and 1 / the way until it is soft; w: how much
uniform vec2 pixel;
float Distance(float depth) { return planes.x / (planes.y - depth * planes.z); }
bool IsSky(float depth) { return Distance(depth) - focus.x > 230.0; }
float Softness(float depth) {
  if (IsSky(depth)) return 0.0;  // clouds and stars have clear shapes
  return smoothstep(0.0, 1.0, (abs(Distance(depth) - focus.x) - focus.y) * focus.z) * focus.w;
}
)";

// Colour is stored multiplied by its weight, with the weight in alpha, so that later blurring
// keeps a weighted mean; kLensFragmentShader divides its second picture by alpha again. A sharp
// white pixel (weight 0.02) mixed evenly with a soft black one (weight 1) gives 0.01 / 0.51, about
// 0.02, so hardly any white spills over. The weight is full from a softness of 0.125 on. Its floor
// of 0.02 lies above the 0.01 by which the lens at least divides, so an evenly sharp region gets
// its own colour back.
const char* const kOutOfFocusFragmentShader = R"(
uniform sampler2D picture;
in vec2 at;
out vec4 result;
void main() {
  vec3 color = (texture(picture, at + pixel).rgb + texture(picture, at - pixel).rgb +
                texture(picture, at + vec2(pixel.x, -pixel.y)).rgb +
                texture(picture, at + vec2(-pixel.x, pixel.y)).rgb) * 0.25;
  // What is sharp must not shine into what is soft.
  float counts = clamp(Softness(texture(depths, at).r) * 8.0, 0.02, 1.0);
  result = vec4(color * counts, counts);
}
)";

// On a flat surface two opposite points are as deep as the one between them, on the mean. Where that one lies
// deeper, less light gets to it.
const char* const kCreasesFragmentShader = R"(
uniform sampler2D picture;
uniform vec2 creases;  // how far they reach, how dark they are
in vec2 at;
out vec4 result;
void main() {
  // Points must lie exactly opposite each other, which only whole pixels do.
  ivec2 place = ivec2(at / pixel), room = min(place, textureSize(depths, 0) - 1 - place);
  float depth = texelFetch(depths, place, 0).r, distance = Distance(depth);
  float reach = min(creases.x * planes.w / distance, 80.0);
  float perDepth = distance * distance * planes.z / planes.x / creases.x;
  // Neighbours look into other directions; softening mixes them.
  vec2 cell = floor(mod(gl_FragCoord.xy, 4.0));
  float turn = fract((cell.x * 4.0 + cell.y) * 0.3819 + 0.5 * cell.y);
  float hidden = 0.0;
  for (int i = 0; i < 4; ++i) {
    float way = (float(i) + turn) * 0.7854, far = 0.25 + 0.75 * fract(float(i) * 0.618 + turn);
    ivec2 step = clamp(ivec2(round(vec2(cos(way), sin(way)) * reach * far)), -room, room);
    float around = texelFetch(depths, place + step, 0).r + texelFetch(depths, place - step, 0).r;
    float deeper = (depth - 0.5 * around) * perDepth;
    hidden += clamp(deeper * 3.0 - 0.04, 0.0, 1.0) * clamp(2.0 - 2.0 * deeper, 0.0, 1.0);
  }
  vec3 bright = max(max(texture(picture, at + pixel).rgb, texture(picture, at - pixel).rgb) - 0.7, 0.0);
  result = vec4(bright, IsSky(depth) ? 1.0 : 1.0 - creases.y * min(hidden * 0.25, 1.0));
}
)";

// Colours are as rich as on film, most of all those that one looks at.
const char* const kLensFragmentShader = R"(
uniform sampler2D picture;
uniform sampler2D around;
uniform sampler2D shades;
uniform float share;
in vec2 at;
out vec4 result;
void main() {
  vec4 seen = texture(picture, at), other = texture(around, at), shade = texture(shades, at);
  float soft = Softness(texture(depths, at).r);
  vec3 color = mix(seen.rgb, other.rgb / max(other.a, 0.01), soft);
  color *= mix(vec3(0.46, 0.34, 0.4), vec3(1.0), mix(shade.a, 1.0, soft));  // warm, never grey
  vec3 film = color + (1.0 - color) * shade.rgb * 0.3;
  film = mix(film, film * film * (3.0 - 2.0 * film), 0.3);
  film = mix(vec3(dot(film, vec3(0.3, 0.59, 0.11))), film, mix(1.05, 0.8, soft));
  result = vec4(clamp(mix(color, film, share), 0.0, 1.0), seen.a);
}
)";

}  // namespace engine::gl
