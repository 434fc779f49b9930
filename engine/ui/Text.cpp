/*
 * Labels: text and style are laid out when the layout is asked for, and redrawing turns it into
 * quads. A change of text or style drops the layout and marks the rectangle for layout, while a
 * change in how many characters show only asks for a redraw, so letters keep their places as text
 * appears. Quads of the effects beside a label go in first, then those of its glyphs. A hook in
 * the draw step checks the enabled labels and redraws those whose glyphs no longer suit their size
 * on the screen.
 */
#include "engine/ui/Text.h"

#include <algorithm>
#include <cmath>

#include "engine/base/Strings.h"
#include "engine/scene/Describe.h"
#include "engine/scene/Frame.h"
#include "engine/text/GlyphAtlas.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/TextEffects.h"

namespace engine {

DESCRIBE(Text) {
  Field("text", &Text::GetText, &Text::SetText);
  Field("font", &Text::GetFont, &Text::SetFont);
  Field("fontSize", &Text::FontSize, &Text::SetFontSize);
  Field("bold", &Text::IsBold, &Text::SetBold);
  Field("capitals", &Text::Capitals, &Text::SetCapitals);
  Field("alignment", &Text::Alignment, &Text::SetAlignment);
  Field("wraps", &Text::Wraps, &Text::SetWraps);
  Field("overflow", &Text::Overflow, &Text::SetOverflow);
  Field("lineSpacing", &Text::LineSpacing, &Text::SetLineSpacing);
  Field("markup", &Text::HasMarkup, &Text::SetMarkup);
  Field("bestFit", &Text::BestFit, &Text::SetBestFit);
  Field("minSize", &Text::MinSize, &Text::SetMinSize);
  Field("maxSize", &Text::MaxSize, &Text::SetMaxSize);
  Field("visibleCharacters", &Text::VisibleCharacters, &Text::SetVisibleCharacters);
}

// Glyphs are drawn for the size that they have on the screen. When a label has grown or shrunk, it gets
// better ones: as soon as it rests, or at once when the present ones no longer look right.
struct TextResolution {
  static std::vector<Text*>& All() {
    static std::vector<Text*> all;
    return all;
  }

  // Drawn at 1 pixel per unit and growing to 1.4, a label keeps its glyphs while it moves, as 1.4
  // is below 1.5. At the first check without movement it is redrawn, as 0.4 is more than 0.05.
  static void Check(Text& text) {
    unsigned place = text.GetTransform()->Version();
    bool moves = place != text.place_;
    if (!moves && !text.moved_) return;
    text.place_ = place;
    text.moved_ = moves;
    float now = text.PixelsPerUnit(), before = text.pixelsPerUnit_;
    bool looksRight = now < before * 1.5f && now > before / 3;
    bool isExact = std::abs(now - before) < before * 0.05f;
    if (moves ? !looksRight : !isExact) text.Redraw();
  }
};

static const FrameHook checkResolution(
    FrameStep::Draw,
    [] {
      for (Text* text : TextResolution::All()) TextResolution::Check(*text);
    },
    -100);

void Text::OnEnable() {
  Graphic::OnEnable();
  listed_ = TextResolution::All().size();
  TextResolution::All().push_back(this);
}

// The last label takes the freed place and learns its new index, so no search is needed; the list
// does not keep its order.
void Text::OnDisable() {
  auto& all = TextResolution::All();
  all[listed_] = all.back();
  all[listed_]->listed_ = listed_;
  all.pop_back();
  Graphic::OnDisable();
}

void Text::SetText(std::string text) {
  if (text_ == text) return;
  text_.swap(text);  // an assignment could keep the memory, with what stood there
  Changed();
}

std::string Text::ShownText() const {
  return FromCharacters(Layout().Characters());
}

void Text::SetVisibleCharacters(int count) {
  if (visible_ == count) return;
  visible_ = count;
  Redraw();
}

void Text::Changed() {
  layout_.reset();
  GetRectTransform()->MarkLayout();
  Redraw();
}

// The version counter is shared by all labels, so the number also tells the layouts of different
// labels apart. The reference holds until the layout is dropped or made anew.
const TextLayout& Text::Layout() const {
  Rect area = GetRectTransform()->GetRect();
  int fonts = style_.font ? style_.font->Version() : FontStack::Standard()->Version();
  if (!layout_ || area != layoutArea_ || fonts != layoutFonts_) {
    static int lastVersion = 0;
    layout_.emplace(text_, style_, area);
    layoutArea_ = area;
    layoutFonts_ = fonts;
    layoutVersion_ = ++lastVersion;
  }
  return *layout_;
}

LayoutSize Text::GetLayoutSize(Axis axis) const {
  if (axis == Axis::Horizontal) return {.preferred = TextLayout::PreferredSize(text_, style_).x};
  std::optional<float> width;
  // Wrapped text gets its height from the present width, so the width has to be settled first.
  if (style_.wraps) width = GetRectTransform()->Width();
  return {.preferred = TextLayout::PreferredSize(text_, style_, width).y};
}

int Text::LinkAt(Vector2 pixel) const {
  const Canvas* canvas = GetCanvas();
  auto point = canvas ? canvas->ScreenToWorld(pixel) : std::nullopt;
  return point ? Layout().LinkAt(GetTransform()->ToLocal(*point).XY()) : -1;
}

float Text::PixelsPerUnit() const {
  const Canvas* canvas = GetCanvas();
  if (!canvas) return 1;
  canvas = canvas->Outermost();
  auto scale = [](const Transform& transform) {
    return TransformDirection(transform.LocalToWorld(), Vector3::Up()).Length();
  };
  // A scale factor of 2, a label scaled by 0.75 in the world and a canvas by 0.5 give 2 * 0.75 /
  // 0.5 = 3.
  return canvas->ScaleFactor() * scale(*GetTransform()) / std::max(scale(*canvas->GetTransform()), 1e-6f);
}

void Text::BuildQuads(QuadList& quads) {
  if (text_.empty() || visible_ <= 0) return;
  pixelsPerUnit_ = PixelsPerUnit();
  const TextLayout& layout = Layout();
  // Has to come after the two lines above: it reads pixelsPerUnit_ and layout_ as they stand.
  AddEffects(quads);
  for (const TextLayout::Glyph& glyph : layout.Glyphs()) {
    if (glyph.character >= visible_) continue;
    const auto& drawn = GlyphAtlas::Find(*glyph.font, glyph.id, glyph.size * pixelsPerUnit_);
    if (!drawn.texture) continue;
    Color color = glyph.font->PictureSize() > 0 ? Color::White() : glyph.color.value_or(GetColor());
    // GetColor() already has the label's alpha, so only a tag's colour or a picture's white is
    // multiplied by it; otherwise it would count twice.
    if (glyph.color || glyph.font->PictureSize() > 0) color.a *= GetColor().a;
    Rect place{glyph.origin.x + drawn.area.x * glyph.size, glyph.origin.y + drawn.area.y * glyph.size,
               drawn.area.width * glyph.size, drawn.area.height * glyph.size};
    quads.Use(drawn.texture);
    quads.Add(place, drawn.uv, color);
  }
}

// Shadows lie at the back.
void Text::AddEffects(QuadList& quads) {
  std::vector<GraphicEffect*> effects = Owner()->GetAll<GraphicEffect>();
  std::erase_if(effects, [](const GraphicEffect* effect) { return !effect->IsActiveAndEnabled(); });
  if (effects.empty()) return;
  float outline = 0;
  for (const auto* effect : effects) outline = std::max(outline, effect->Thickness());
  auto isShadow = [](const GraphicEffect* effect) { return effect->Thickness() == 0; };
  std::ranges::stable_partition(effects, isShadow);
  for (auto* effect : effects) {
    // AddTextShape adds the effect's own thickness to this. Beside outlines of 2 and 3, a shadow
    // gets 3 and so falls from the wider one.
    SilhouetteLook look{.thickness = isShadow(effect) ? outline : 0, .pixelsPerUnit = pixelsPerUnit_};
    effect->AddTextShape(quads, *layout_, layoutVersion_, visible_, look, GetColor().a);
  }
}

}  // namespace engine
