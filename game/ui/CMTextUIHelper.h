#pragma once
#include <string>

#include "core/GameText.h"
#include "engine/ui/Text.h"
#include "engine/ui/TextEffects.h"

namespace casmora {

// The text of a label's key. Empty without a key or a text, which is logged.
std::string TextOfLabel(const std::string& textID, GameTexts::GameTextType type);

// A label in one of the game's sizes and colour styles, with its text from the tables. Players' own words go
// into a CMRichTextUIHelper, or through PlainText.
class CMTextUIHelper : public Component {
 public:
  enum class TextType {
    Header,
    PrimaryInformation,
    SecondaryInformation,
    TertiaryInformation,
    Focus,
    ButtonLabel,
    Tiny,
    FanFareText,
    CheckListCardText,
    NextOfferText,
  };
  // clang-format off
  enum class ColorType {
    StandardText, WhiteText, RedText, GreenText, GreyText, WhiteText_Outline, ButtonText_OutOfCurrency, Capital_InIcon,
    Sweat_NotEnough, Sweat_InIcon, CompletedAchievements, ChecklistItemReady, Blood_InIcon, CheckListCompleted,
    Store_Blood, Store_Worker, FanFare_Text, CheckListCard_Text, Store_Worker_Add, Store_Worker_Sweat, DarkBrownText,
    LightBrownText, BlackText, OffWhite, BrownBlackText, VanillaText, LightYellow, BrownText, YellowText, LightGreen,
    OrangeYellow, GuildLeagueFanfare, LightGreenText, OrangeOfferPrice, DarkOrangeOfferPrice, Heart_Value,
  };
  // clang-format on
  using GameTextType = GameTexts::GameTextType;

  // The words themselves, without size and colour.
  const std::string& GetText() const { return originalText; }
  void SetText(const std::string& text);

  // Neither looks the text up again.
  const std::string& TextID() const { return textID; }
  void SetTextID(const std::string& id);

  void SetTextSize(TextType type);  // keeps a size that was set before, unless BestFitOverRide is set
  void SetTextColor(ColorType type);
  void SetTextAndColor(const std::string& text, ColorType type);
  void SetTextMinSize(int size);
  void SetCustomTextSize(int size) { customTextSize = std::to_string(size); }
  int ChosenSize() const;

  void UpdateTextFromTable();
  void Format();
  void CopyFromSource();  // takes the words that the text element shows
  void AddOutline();
  Text* GetCurrentTextComponent();

  static std::string PlainText(std::string_view text);  // of a player: no tag in it takes effect

  bool BestFitOverRide = false;  // keeps the font size of the text element
  bool ColorOverride = false;    // shows the text element's own colour
  std::string customTextSize;    // a number; empty: that of the type
  TextType currentTextType = TextType::Header;
  ColorType currentColorType = ColorType::StandardText;
  std::string textID;
  GameTextType gameTextType = GameTextType::game;
  std::string originalText;

 protected:
  void OnStart() override;

 private:
  Ref<Text> currentTextComponent_;
};

}  // namespace casmora
