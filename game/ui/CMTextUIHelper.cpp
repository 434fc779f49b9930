/*
 * Turns a label's words, size type and colour type into one tagged string and sets up the outline
 * and shadow that go with it. The words stay untagged in originalText; the setters change one of
 * these values and call Format, which builds everything anew from the fields. At the start the
 * words are taken from the text table if the label has a key. TextOfLabel does that lookup for
 * CMRichTextUIHelper too.
 */
#include "ui/CMTextUIHelper.h"

#include "core/DebugInfo.h"
#include "core/GameText.h"
#include "core/GameTextManager.h"

namespace casmora {

DESCRIBE(CMTextUIHelper) {
  Field("BestFitOverRide", &CMTextUIHelper::BestFitOverRide);
  Field("ColorOverride", &CMTextUIHelper::ColorOverride);
  Field("customTextSize", &CMTextUIHelper::customTextSize);
  // Has no storage of its own: reading gives the size in effect, writing goes to customTextSize.
  Field("fontSize", &CMTextUIHelper::ChosenSize, &CMTextUIHelper::SetCustomTextSize).NotCopied();
  Field("currentTextType", &CMTextUIHelper::currentTextType);
  Field("currentColorType", &CMTextUIHelper::currentColorType);
  Field("textID", &CMTextUIHelper::textID);
  Field("gameTextType", &CMTextUIHelper::gameTextType);
  Field("originalText", &CMTextUIHelper::originalText);
  Action("SetText", &CMTextUIHelper::SetText);
}

namespace {

// From this size on letters are heavy.
constexpr int kHeavy = 36;
// Rows must follow the order of TextType: ButtonLabel is 5 and gives 54.
constexpr int kSizes[] = {75, 60, 48, 36, 100, 54, 20, 64, 80, 30};  // by TextType

// Red is the highest byte and alpha the lowest: 0x537F6FFF gives red 83/255, about 0.33, and alpha
// 1.
constexpr Color Rgba(uint32_t rgba) {
  return {static_cast<float>(rgba >> 24) / 255, static_cast<float>(rgba >> 16 & 255) / 255,
          static_cast<float>(rgba >> 8 & 255) / 255, static_cast<float>(rgba & 255) / 255};
}

// The rows below must follow the order of ColorType. WhiteText_Outline is 5, for example, and
// finds white with a half-transparent black outline of thickness -2.
struct Style {
  const char* tag;
  uint32_t outline = 0;  // its colour; 0: none
  int thickness = 0;     // 0: that of the scene
  bool hasShadow = false;
  uint32_t shadow = 0;  // 0: the colour of the scene
};

// By ColorType.
constexpr Style kStyles[] = {
    {"#43352B"},
    {"#ffffff"},
    {"#E7675E"},
    {"#4E8A3A"},
    {"#5E5045"},
    {"#ffffff", 0x00000080, -2},
    {"#E7675E", 0x323232FF, -3, true},
    {"#ffffff", 0x537F6FFF, -3},
    {"#ffffff", 0x537F6FFF},
    {"#ffffff", 0x2C6F7FFF, -3},
    {"#ffffff", 0xB47D00FF, -4},
    {"#b3f1e6"},
    {"#ffffff", 0xD24339FF, -3},
    {"#bfbfbf"},
    {"#f1d3a6"},
    {"#ffffffb0"},
    {"#474645", 0xFFFFFF4B, 0, true, 0x00000080},
    {"#000000"},
    {"#D8680EFF"},
    {"#2983A5FF"},
    {"#3B2114FF"},
    {"#C9A688FF"},
    {"#3C332CFF"},
    {"#F2EBCFFF"},
    {"#63594AFF"},
    {"#EAD1A9FF"},
    {"#F3EED1FF"},
    {"#8D491AFF"},
    {"#FFF693FF"},
    {"#9ED88CFF"},
    {"#FFD47BFF"},
    {"#FFDC55", 0x6B2F10FF, -8},
    {"#1B7327"},
    {"#E19C30"},
    {"#8D7A67"},
    {"#CF5849", 0xFFFFFF4B, -3},
};

const Style& StyleOf(CMTextUIHelper::ColorType type) {
  auto index = static_cast<size_t>(type);
  // A value outside the table gets the first row, StandardText.
  return kStyles[index < std::size(kStyles) ? index : 0];
}

// An effect is added when a style first wants it.
template <typename Effect>
void Show(CMTextUIHelper& label, bool wanted, uint32_t color, int offset) {
  auto* effect = label.Get<Effect>();
  // An effect no longer wanted is disabled rather than removed, and one never wanted is not
  // created. A colour or offset of 0 leaves the effect's own value.
  if (!effect && !wanted) return;
  if (!effect) effect = label.Owner()->template Add<Effect>();
  effect->SetEnabled(wanted);
  if (color != 0) effect->SetColor(Rgba(color));
  if (offset != 0) effect->SetOffset({static_cast<float>(offset), static_cast<float>(offset)});
}

}  // namespace

std::string TextOfLabel(const std::string& textID, GameTexts::GameTextType type) {
  if (textID.empty() || !GameTextManager::Instance()) return "";
  std::string text = GameTexts::GetTextStatic(textID, "", type);
  // The empty default lets a missing text be told from a found one. Callers keep their present
  // words when they get nothing.
  if (text.empty()) {
    std::string line = fmt::format("Failed to get text for: {} in {}", textID, EnumName(type));
    log::Warning("{}", DebugInfo::ColorString(line, DebugInfo::Gold));
  }
  return text;
}

void CMTextUIHelper::OnStart() {
  // Words set before the start are replaced here if the key has a text.
  UpdateTextFromTable();
  Format();
}

void CMTextUIHelper::SetText(const std::string& text) {
  originalText = text;
  Format();
}

void CMTextUIHelper::SetTextSize(TextType type) {
  currentTextType = type;
  Format();
}

void CMTextUIHelper::SetTextColor(ColorType type) {
  currentColorType = type;
  Format();
}

void CMTextUIHelper::SetTextAndColor(const std::string& text, ColorType type) {
  originalText = text;
  currentColorType = type;
  Format();
}

void CMTextUIHelper::SetTextMinSize(int size) {
  if (!BestFitOverRide) GetCurrentTextComponent()->SetMinSize(static_cast<float>(size));
}

void CMTextUIHelper::UpdateTextFromTable() {
  std::string text = TextOfLabel(textID, gameTextType);
  if (!text.empty()) originalText = text;
}

int CMTextUIHelper::ChosenSize() const {
  // A number in customTextSize wins over the type: "40" gives 40 even for ButtonLabel. A type
  // outside the table gives 0.
  if (auto size = ParseNumber<int>(customTextSize)) return *size;
  auto type = static_cast<size_t>(currentTextType);
  return type < std::size(kSizes) ? kSizes[type] : 0;
}

void CMTextUIHelper::Format() {
  Text& label = *GetCurrentTextComponent();
  int size = ChosenSize();
  std::string text = fmt::format("<size={}>{}</size>", size, originalText);
  if (!BestFitOverRide) {
    label.SetFontSize(static_cast<float>(size));
    label.SetMaxSize(static_cast<float>(size));
    // Fixes the size: after a first Format as Header this holds "75", and a later SetTextSize no
    // longer changes it.
    customTextSize = std::to_string(size);
  }
  // A font chosen in the scene is kept. TertiaryInformation, at 36, still gets the heavy one,
  // NextOfferText, at 30, does not.
  if (size >= kHeavy && !label.GetFont()) label.SetFont(FontStack::Named("Quicksand Heavy"));
  const Style& style = StyleOf(currentColorType);
  // Styles draw with ThickOutline, so a plain Outline is switched off at every Format.
  Show<Outline>(*this, false, 0, 0);
  Show<ThickOutline>(*this, style.outline != 0, style.outline, style.thickness);
  Show<Shadow>(*this, style.hasShadow, style.shadow, 0);
  // The colour tag encloses the size tag. With ColorOverride it is left out, so the element's own
  // colour shows.
  label.SetText(ColorOverride ? text : fmt::format("<color={}>{}</color>", style.tag, text));
}

Text* CMTextUIHelper::GetCurrentTextComponent() {
  if (!currentTextComponent_) {
    currentTextComponent_ = Get<Text>() ? Get<Text>() : Owner()->Add<Text>();
    // Set only when the text element is first fetched; changing BestFitOverRide afterwards does
    // not reach it.
    currentTextComponent_->SetBestFit(!BestFitOverRide);
  }
  return currentTextComponent_.Get();
}

void CMTextUIHelper::CopyFromSource() {
  originalText = GetCurrentTextComponent()->GetText();
}

void CMTextUIHelper::AddOutline() {
  auto* outline = Get<Outline>() ? Get<Outline>() : Owner()->Add<Outline>();
  outline->SetOffset({2, -2});
}

std::string CMTextUIHelper::PlainText(std::string_view text) {
  std::string plain;
  // Going byte by byte is enough, since in UTF-8 this sign never occurs inside a longer character.
  // The result grows by three bytes for each one found.
  for (char c : text) {
    plain += c;
    if (c == '<') plain += "\u2060";  // takes no room, and makes no tag
  }
  return plain;
}

}  // namespace casmora
