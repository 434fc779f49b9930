/*
 * Makes, fills, reads and frees textures on the graphics card. Pictures come in with their top row
 * first and plain alpha; they are turned over and multiplied by alpha on the way up, and Read
 * undoes both. Handles belong to the graphics session in which they were made and count as 0 in
 * another one. Textures made from pictures and sheets may carry smaller versions, which Upload
 * fills along with the full size; those drawn into have one level and a depth buffer.
 */
#include "engine/render/Texture.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <bit>
#include <cstring>
#include <stdexcept>

#include "engine/render/DrawList.h"
#include "engine/render/gl/Session.h"

namespace engine {
namespace {

// Enough for icons and glyphs; more would mix neighbours on one texture.
constexpr int kSmallerVersions = 3;

// Lower row first, as OpenGL has it.
Image Prepared(const Image& image) {
  Image result(image.width, image.height);
  for (int y = 0; y < image.height; ++y) {
    const uint8_t* from = image.At(0, y);
    uint8_t* to = result.At(0, image.height - 1 - y);
    for (int x = 0; x < image.width; ++x, from += 4, to += 4) {
      unsigned alpha = from[3];
      std::memcpy(to, from, 4);
      if (alpha == 255) continue;
      // Adding 127 rounds to the nearest value: 200 at alpha 128 becomes (25600 + 127) / 255 =
      // 100.
      for (int i = 0; i < 3; ++i) to[i] = static_cast<uint8_t>((from[i] * alpha + 127) / 255);
    }
  }
  return result;
}

Image Halved(const Image& image) {
  Image half(std::max(image.width / 2, 1), std::max(image.height / 2, 1));
  // An axis that is down to one pixel has no neighbour to step to, so the same pixel is counted
  // twice. An odd size loses its last row or column: 5 becomes 2.
  int right = image.width > 1 ? 1 : 0, below = image.height > 1 ? 1 : 0;
  for (int y = 0; y < half.height; ++y) {
    for (int x = 0; x < half.width; ++x) {
      int x0 = x * 2 * right, y0 = y * 2 * below;
      const uint8_t *a = image.At(x0, y0), *b = image.At(x0 + right, y0);
      const uint8_t *c = image.At(x0, y0 + below), *d = image.At(x0 + right, y0 + below);
      uint8_t* to = half.At(x, y);
      // Averages colours already multiplied by alpha, so transparent pixels add no colour of their
      // own. Adding 2 rounds to nearest.
      for (int i = 0; i < 4; ++i) to[i] = static_cast<uint8_t>((a[i] + b[i] + c[i] + d[i] + 2) / 4);
    }
  }
  return half;
}

// Keeps what one looks along clear, such as roofs. In software that would cost too much.
void SharpenSlopes() {
  constexpr float kEnough = 8;
  // Works on the texture bound at the time, so it is called while the new one is still bound.
  if (gl::IsSoftware() || !epoxy_has_gl_extension("GL_EXT_texture_filter_anisotropic")) return;
  float most = 1;
  glGetFloatv(GL_MAX_TEXTURE_MAX_ANISOTROPY_EXT, &most);
  glTexParameterf(GL_TEXTURE_2D, GL_TEXTURE_MAX_ANISOTROPY_EXT, std::min(most, kEnough));
}

// Until its end drawing and reading go to another frame.
class FrameInUse {
 public:
  explicit FrameInUse(GLuint frame) {
    // Drawing and reading can be bound to different frames, so both are kept and put back one by
    // one.
    glGetIntegerv(GL_DRAW_FRAMEBUFFER_BINDING, &drawn_);
    glGetIntegerv(GL_READ_FRAMEBUFFER_BINDING, &read_);
    glBindFramebuffer(GL_FRAMEBUFFER, frame);
  }
  ~FrameInUse() {
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, static_cast<GLuint>(drawn_));
    glBindFramebuffer(GL_READ_FRAMEBUFFER, static_cast<GLuint>(read_));
  }
  FrameInUse(const FrameInUse&) = delete;
  FrameInUse& operator=(const FrameInUse&) = delete;

 private:
  GLint drawn_ = 0, read_ = 0;
};

}  // namespace

unsigned gl::NewDepth(int width, int height) {
  GLuint depth = 0;
  glGenTextures(1, &depth);
  glBindTexture(GL_TEXTURE_2D, depth);
  // One storage holds depth and stencil together, ready for a combined attachment. The new texture
  // stays bound and belongs to the caller, who must delete it.
  glTexStorage2D(GL_TEXTURE_2D, 1, GL_DEPTH24_STENCIL8, width, height);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_NEAREST);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_NEAREST);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
  return depth;
}

Texture::Texture(int width, int height, Filter filter, bool repeats)
    : width_(width), height_(height), session_(gl::Session()) {
  // Comes before the check of the size: without graphics nothing is made and no size is refused.
  if (!session_) return;
  if (width_ <= 0 || height_ <= 0) throw std::runtime_error("a texture needs a size");
  glGenTextures(1, &handle_);
  glBindTexture(GL_TEXTURE_2D, handle_);
  bool smooth = filter == Filter::Smooth;
  // The number of levels down to a single pixel: 256 has 9, itself and 8 smaller ones. Without
  // repeating, at most three smaller ones are kept; sharp textures have none.
  int all = std::bit_width(static_cast<unsigned>(std::max(width_, height_)));
  levels_ = !smooth ? 0 : repeats ? all - 1 : std::min(kSmallerVersions, all - 1);
  // The storage is fixed from here on, so the count must match what Upload writes: level 0 to
  // levels_.
  glTexStorage2D(GL_TEXTURE_2D, levels_ + 1, GL_RGBA8, width_, height_);
  GLint wrap = repeats ? GL_REPEAT : GL_CLAMP_TO_EDGE;
  GLint smaller = repeats ? GL_LINEAR_MIPMAP_LINEAR : GL_LINEAR_MIPMAP_NEAREST;
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, smooth ? smaller : GL_NEAREST);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, smooth ? GL_LINEAR : GL_NEAREST);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, wrap);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, wrap);
  if (smooth && repeats) SharpenSlopes();
}

Texture::Texture(const Image& image, Filter filter, bool repeats)
    : Texture(image.width, image.height, filter, repeats) {
  // Relies on the other constructor leaving the texture bound.
  if (session_) Upload(Prepared(image), 0, 0);
}

TexturePtr Texture::Sheet(int width, int height) {
  TexturePtr sheet(new Texture(width, height, Filter::Smooth, false));
  if (!sheet->session_) return sheet;
  GLuint frame = 0;
  glGenFramebuffers(1, &frame);
  {
    FrameInUse use(frame);
    glClearColor(0, 0, 0, 0);
    // New storage has undefined contents. Every level is cleared, so that places not yet filled
    // are transparent in the smaller versions too.
    for (int level = 0; level <= sheet->levels_; ++level) {
      glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, sheet->handle_, level);
      glClear(GL_COLOR_BUFFER_BIT);
    }
  }
  // The block above has ended by now, so the caller's frames are bound again before this one is
  // deleted.
  glDeleteFramebuffers(1, &frame);
  return sheet;
}

Texture::Texture(int width, int height) : width_(width), height_(height), session_(gl::Session()) {
  if (!session_) return;
  if (width <= 0 || height <= 0) throw std::runtime_error("a texture needs a size");
  glGenTextures(1, &handle_);
  glBindTexture(GL_TEXTURE_2D, handle_);
  if (gl::IsSoftware())  // in the order of windows, which take it as it is
    glTexImage2D(GL_TEXTURE_2D, 0, GL_BGRA_EXT, width, height, 0, GL_BGRA_EXT, GL_UNSIGNED_BYTE, nullptr);
  else
    glTexStorage2D(GL_TEXTURE_2D, 1, GL_RGBA8, width, height);
  // There is a single level, so the filter must not ask for smaller ones: the default would leave
  // the texture incomplete.
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
  depth_ = gl::NewDepth(width, height);
  glGenFramebuffers(1, &frame_);
  // Declared after the frame is made and kept to the end, so that the caller goes on drawing where
  // it did before.
  FrameInUse use(frame_);
  glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, handle_, 0);
  glFramebufferTexture2D(GL_FRAMEBUFFER, GL_DEPTH_STENCIL_ATTACHMENT, GL_TEXTURE_2D, depth_, 0);
  glClearColor(0, 0, 0, 0);
  glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
}

Texture::~Texture() {
  // After a change of session the same numbers may name other objects, which must not be deleted.
  if (!session_ || session_ != gl::Session()) return;
  if (frame_) glDeleteFramebuffers(1, &frame_);
  if (depth_) glDeleteTextures(1, &depth_);
  glDeleteTextures(1, &handle_);
}

unsigned Texture::Handle() const {
  return session_ == gl::Session() ? handle_ : 0;
}

unsigned Texture::Frame() const {
  if (!Handle()) return 0;
  // Made on first use and kept until the texture is destroyed. It has no depth buffer, unlike the
  // frame of a texture meant for drawing.
  if (!frame_) {  // a picture that is only read back
    glGenFramebuffers(1, &frame_);
    FrameInUse use(frame_);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, handle_, 0);
  }
  return frame_;
}

void Texture::Update(const Image& part, int x, int y) {
  if (x < 0 || y < 0 || x + part.width > width_ || y + part.height > height_) {
    throw std::out_of_range("a part that lies outside of its texture");
  }
  if (!Handle() || part.pixels.empty()) return;
  // Told before the pixels change, while the old contents are still in place.
  DrawList::NoteTextureChange(handle_);
  glBindTexture(GL_TEXTURE_2D, handle_);
  // Turns a distance from the top into one from the bottom: in a texture 100 high, a part 20 high
  // at y = 10 goes to 100 - 10 - 20 = 70.
  Upload(Prepared(part), x, height_ - y - part.height);
}

// Smaller versions are made here: software drawing would compile a shader for them.
void Texture::Upload(Image part, int x, int y) {
  // Expects the texture bound, the part prepared and y counted from the bottom.
  for (int level = 0; level <= levels_; ++level) {
    // Rounding can push a part over the edge of a smaller version. For a texture 5 wide and a part
    // 1 wide at x = 4, the next version is 2 wide and x is 2: nothing is left, and the work ends.
    int width = std::min(part.width, std::max(width_ >> level, 1) - x);
    int height = std::min(part.height, std::max(height_ >> level, 1) - y);
    if (width <= 0 || height <= 0) return;
    // The rows in memory keep the part's full width even when less of it is sent. It is set back
    // to 0 so that other uploads are not skewed.
    glPixelStorei(GL_UNPACK_ROW_LENGTH, part.width);
    glTexSubImage2D(GL_TEXTURE_2D, level, x, y, width, height, GL_RGBA, GL_UNSIGNED_BYTE, part.pixels.data());
    glPixelStorei(GL_UNPACK_ROW_LENGTH, 0);
    // Halves the part by itself, without the pixels around it. Its position rounds down; a
    // multiple of 8 stays exact through three halvings.
    if (level < levels_) part = Halved(part);
    x /= 2;
    y /= 2;
  }
}

Image Texture::Read() const {
  Image image(width_, height_);
  if (!Frame()) return image;
  std::vector<uint8_t> pixels(image.pixels.size());
  {
    FrameInUse use(Frame());
    glReadPixels(0, 0, width_, height_, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
  }
  const uint8_t* from = pixels.data();
  // The card's first row is the lowest, so the picture is filled from its last row upwards.
  for (int y = height_ - 1; y >= 0; --y) {
    uint8_t* to = image.At(0, y);
    for (int x = 0; x < width_; ++x, from += 4, to += 4) {
      unsigned alpha = from[3];
      to[3] = from[3];
      if (alpha == 0) continue;
      for (int i = 0; i < 3; ++i) {
        // Divides the alpha out again, with rounding. What was lost on the way up stays lost: 200
        // at alpha 128 was stored as 100 and comes back as 199. The limit is for colours brighter
        // than their alpha, which drawing can leave behind.
        to[i] = static_cast<uint8_t>(std::min((from[i] * 255u + alpha / 2) / alpha, 255u));
      }
    }
  }
  return image;
}

}  // namespace engine
