#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

struct FT_FaceRec_;
struct hb_blob_t;
struct hb_font_t;

namespace engine {

class Font;
using FontPtr = std::shared_ptr<const Font>;

// One face of an open font file. The file closes, and its memory goes, with the last pointer to it. All
// measures are shares of the font size.
class Font {
 public:
  // Throws a std::runtime_error that names the file. Strokes that are thickened on both sides are round at
  // their corners too.
  static FontPtr Open(const std::string& path, int face = 0, float thickness = 0);
  ~Font();
  Font(const Font&) = delete;
  Font& operator=(const Font&) = delete;

  bool Has(char32_t character) const { return GlyphOf(character) != 0; }
  unsigned GlyphOf(char32_t character) const;  // 0 when it has none
  float Width(char32_t character) const;       // 0 when it has no such glyph

  float Ascent() const { return ascent_; }      // a line's height above its baseline
  float Descent() const { return descent_; }    // and below it
  float InkAbove() const { return inkAbove_; }  // how far "d" and "p" really reach
  float InkBelow() const { return inkBelow_; }

  float Thickness() const { return thickness_; }
  // More room on each side of a glyph; heavy letters stand closer together than light ones.
  float Indent() const { return thickness_ * 0.6f; }

  int Id() const { return id_; }  // of no other font, not even a closed one
  const std::string& Path() const { return path_; }
  const std::string& Name() const { return name_; }

  // For shaping and drawing. Pictures in colour come in one size only: PictureSize is 0 for other fonts.
  hb_font_t* Shaper() const { return shaper_; }
  FT_FaceRec_* Face() const { return face_; }
  float PictureSize() const { return pictureSize_; }
  // Emoji stand a little higher than capitals, not twice as wide.
  float Scale() const { return pictureSize_ > 0 ? 0.86f : 1; }

 private:
  Font() = default;
  void ReadMeasures();

  int id_ = 0;
  std::string path_, name_;
  hb_blob_t* file_ = nullptr;
  hb_font_t* shaper_ = nullptr;
  FT_FaceRec_* face_ = nullptr;
  float ascent_ = 1, descent_ = 0.25f, inkAbove_ = 0.75f, inkBelow_ = 0.2f;
  float pictureSize_ = 0, thickness_ = 0;
};

}  // namespace engine
