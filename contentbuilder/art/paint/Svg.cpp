/*
 * Renders SVG text into RGBA pixels whose colours are not multiplied by alpha, stacks such
 * pictures, and fills named gaps in text. The three functions share no state; a bad SVG and an
 * unknown name both end in std::runtime_error.
 */
#include "contentbuilder/art/paint/Svg.h"

#include <cairo.h>
#include <librsvg/rsvg.h>

#include <algorithm>
#include <memory>
#include <stdexcept>

namespace content {

engine::Image DrawSvg(std::string_view text, int width, int height) {
  GError* error = nullptr;
  std::unique_ptr<RsvgHandle, decltype(&g_object_unref)> handle(
      rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(text.data()), text.size(), &error),
      g_object_unref);
  std::unique_ptr<cairo_surface_t, decltype(&cairo_surface_destroy)> surface(
      cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height), cairo_surface_destroy);
  // Declared after the surface, so it is destroyed before it. The smart pointers also release
  // everything when the error below is thrown.
  std::unique_ptr<cairo_t, decltype(&cairo_destroy)> context(cairo_create(surface.get()), cairo_destroy);
  const RsvgRectangle all{0, 0, double(width), double(height)};
  if (!handle || !rsvg_handle_render_document(handle.get(), context.get(), &all, &error)) {
    std::string reason = error ? error->message : "unknown error";
    g_clear_error(&error);
    throw std::runtime_error("bad SVG: " + reason);
  }
  // Cairo may hold drawing back, so the pixels may be read only after the flush.
  cairo_surface_flush(surface.get());
  engine::Image image(width, height);
  const unsigned char* rows = cairo_image_surface_get_data(surface.get());
  int stride = cairo_image_surface_get_stride(surface.get());
  for (int y = 0; y < height; ++y) {
    for (int x = 0; x < width; ++x) {
      const unsigned char* from = rows + y * stride + x * 4;  // blue, green, red, multiplied by alpha
      uint8_t *to = image.At(x, y), alpha = from[3];
      // Undoes the multiplication with rounding: a stored 64 at alpha 128 gives (16320 + 64) / 128
      // = 128. Alpha 0 would divide by zero, so such pixels keep the colour they had.
      for (int c = 0; c < 3 && alpha; ++c) to[c] = uint8_t((from[2 - c] * 255 + alpha / 2) / alpha);
      to[3] = alpha;
    }
  }
  return image;
}

void DrawOver(engine::Image& below, const engine::Image& above) {
  // Both are indexed by the size of the lower picture, so the upper one must not be smaller.
  // Adding 127 rounds the division by 255 to the nearest value.
  for (size_t i = 0; i < below.pixels.size(); i += 4) {
    int alpha = above.pixels[i + 3];
    for (size_t c = i; c < i + 3; ++c)
      below.pixels[c] = uint8_t((above.pixels[c] * alpha + below.pixels[c] * (255 - alpha) + 127) / 255);
    below.pixels[i + 3] = uint8_t(std::max<int>(below.pixels[i + 3], alpha));
  }
}

std::string FillIn(std::string_view text, const std::map<std::string, std::string>& values) {
  std::string filled;
  while (true) {
    size_t open = text.find('{'), close = text.find('}', open);
    if (open == std::string_view::npos || close == std::string_view::npos) return filled.append(text);
    std::string name(text.substr(open + 1, close - open - 1));
    auto value = values.find(name);
    if (value == values.end()) throw std::runtime_error("nothing given for {" + name + "}");
    // Inserted values are not searched again, so a brace inside one stays as it is.
    filled.append(text.substr(0, open)).append(value->second);
    text.remove_prefix(close + 1);
  }
}

}  // namespace content
