/*
 * Opens one face of a font file for both FreeType and HarfBuzz and measures it. The two libraries
 * work on the same bytes, which a HarfBuzz blob holds as long as the font lives. Glyphs and widths
 * are then looked up through HarfBuzz, one character at a time and without kerning.
 */
#include "engine/text/Font.h"

#include <fmt/format.h>
#include <ft2build.h>
#include <hb-ot.h>
#include <hb.h>
#include FT_FREETYPE_H
#include FT_TRUETYPE_TABLES_H

#include <stdexcept>

namespace engine {
namespace {

FT_Library Library() {
  // Never released, so a font that closes late in the program can still hand back its face.
  static FT_Library library = [] {
    FT_Library made = nullptr;
    if (FT_Init_FreeType(&made)) throw std::runtime_error("FreeType does not start");
    return made;
  }();
  return library;
}

}  // namespace

FontPtr Font::Open(const std::string& path, int face, float thickness) {
  static int lastId = 0;
  // Owned from the start: when a step below throws, the destructor releases whatever has been set
  // so far.
  std::shared_ptr<Font> font(new Font());
  font->id_ = ++lastId;
  font->path_ = path;
  font->file_ = hb_blob_create_from_file_or_fail(path.c_str());
  if (!font->file_) throw std::runtime_error(fmt::format("font file {} can't be read", path));
  unsigned size = 0;
  const char* bytes = hb_blob_get_data(font->file_, &size);
  // FreeType doesn't copy these bytes, so the blob has to outlive the face.
  if (FT_New_Memory_Face(Library(), reinterpret_cast<const FT_Byte*>(bytes), size, face, &font->face_)) {
    throw std::runtime_error(fmt::format("font file {} has no face {}", path, face));
  }
  hb_face_t* tables = hb_face_create(font->file_, static_cast<unsigned>(face));
  font->shaper_ = hb_font_create(tables);
  // The shaper keeps a reference of its own, so only ours goes.
  hb_face_destroy(tables);
  font->ReadMeasures();
  if (font->pictureSize_ == 0) font->thickness_ = thickness;
  return font;
}

Font::~Font() {
  if (shaper_) hb_font_destroy(shaper_);
  if (face_) FT_Done_Face(face_);
  if (file_) hb_blob_destroy(file_);
}

void Font::ReadMeasures() {
  name_ = fmt::format("{} {}", face_->family_name ? face_->family_name : path_,
                      face_->style_name ? face_->style_name : "");
  if (!FT_IS_SCALABLE(face_) && face_->num_fixed_sizes > 0) {
    // FreeType gives this in 64ths of a pixel: 6976 means 109. The other measures keep their
    // defaults.
    pictureSize_ = static_cast<float>(face_->available_sizes[0].y_ppem) / 64;
    return;
  }
  auto unit = static_cast<float>(face_->units_per_EM);
  ascent_ = static_cast<float>(face_->ascender) / unit;
  descent_ = static_cast<float>(-face_->descender) / unit;
  auto edge = [&](char32_t letter, bool above, float otherwise) {
    hb_codepoint_t glyph = 0;
    hb_glyph_extents_t extents;
    if (!hb_font_get_nominal_glyph(shaper_, letter, &glyph) ||
        !hb_font_get_glyph_extents(shaper_, glyph, &extents)) {
      return otherwise;
    }
    // HarfBuzz measures upwards, so a glyph's height is negative. A "p" with its top at 500 and a
    // height of -700 reaches 200 below the baseline, which is 0.2 at 1000 units.
    int reach = above ? extents.y_bearing : -(extents.y_bearing + extents.height);
    return static_cast<float>(reach) / unit;
  };
  inkAbove_ = edge(U'd', true, ascent_);
  inkBelow_ = edge(U'p', false, descent_);
}

unsigned Font::GlyphOf(char32_t character) const {
  hb_codepoint_t glyph = 0;
  return hb_font_get_nominal_glyph(shaper_, character, &glyph) ? glyph : 0;
}

float Font::Width(char32_t character) const {
  unsigned glyph = GlyphOf(character);
  if (glyph == 0) return 0;
  int scale = 1;
  hb_font_get_scale(shaper_, &scale, nullptr);
  // An advance of 600 at a scale of 1000 is 0.6. A thickness of 0.04 adds 0.024 on each side,
  // 0.648 in all.
  return static_cast<float>(hb_font_get_glyph_h_advance(shaper_, glyph)) / static_cast<float>(scale) +
         2 * Indent();
}

}  // namespace engine
