#pragma once

namespace engine::gl {

// Quads: UI, pictures, particles, text. Textures hold colours multiplied by their alpha.
extern const char* const kQuadVertexShader;
extern const char* const kQuadFragmentShader;
extern const char* const kEffectFragmentShader;

// Meshes. They share the block "Frame".
extern const char* const kMeshVertexShader;
extern const char* const kMeshFragmentShader;
extern const char* const kShadowVertexShader;
extern const char* const kShadowFragmentShader;

// One triangle over the whole picture.
extern const char* const kScreenVertexShader;
extern const char* const kMixSamplesFragmentShader;
extern const char* const kCopyFragmentShader;
extern const char* const kSoftenFragmentShader;
extern const char* const kVignetteFragmentShader;

// The same, of pictures with a depth.
extern const char* const kDepthFunctions;
extern const char* const kOutOfFocusFragmentShader;
extern const char* const kCreasesFragmentShader;
extern const char* const kLensFragmentShader;

}  // namespace engine::gl
