/*
 * Fills the card of a house for sale with what its caller has worked out; it looks up no price or
 * buyer itself. The setters are independent and can be called in any order. The two free functions
 * serve pictures that may be missing.
 */
#include "world/OpenHouseUIScript.h"

#include "core/Engine.h"
#include "hub/Pictures.h"
#include "world/HouseCharacteristics.h"

namespace casmora {

DESCRIBE(OpenHouseUIScript) {
  Field("typeText", &OpenHouseUIScript::typeText);
  Field("priceText", &OpenHouseUIScript::priceText);
  Field("houseIcon", &OpenHouseUIScript::houseIcon);
  Field("budgetImage", &OpenHouseUIScript::budgetImage);
  Field("styleImage", &OpenHouseUIScript::styleImage);
  Field("familyImage", &OpenHouseUIScript::familyImage);
  Field("budgetText", &OpenHouseUIScript::budgetText);
  Field("styleText", &OpenHouseUIScript::styleText);
  Field("familyText", &OpenHouseUIScript::familyText);
  Field("buyers", &OpenHouseUIScript::buyers);
  Field("closeButton", &OpenHouseUIScript::closeButton);
}

namespace {

// Somebody like those who will come.
constexpr const char *kBuyer = "1|Head_F_02,Body_F_01,Hair_F_03,Eyes_F_01|",
                     *kCouple =
                         "2|Head_M_01,Body_M_02,Hair_M_03,Eyes_M_01|Head_F_02,Body_F_01,Hair_F_03,Eyes_F_01|";

}  // namespace

SpritePtr HouseIcon(const std::string& houseStyle) {
  SpritePtr icon = Pictures::GetTechTreeIcons("house_" + houseStyle);
  // A style without a picture of its own gets the common one, so a null here means that this is
  // missing too.
  return icon ? icon : Pictures::GetTechTreeIcons("house_default");
}

void ShowIcon(UIImage& image, const SpritePtr& icon) {
  image.SetActive(icon != nullptr);
  image.SetSprite(icon);
}

void OpenHouseUIScript::SetTypeText(const std::string& houseStyle) {
  // Texts are keyed by the style in lower case.
  typeText->SetText(GameTexts::GetTextStatic(ToLower(houseStyle), houseStyle));
}

void OpenHouseUIScript::SetPrice(int price) {
  priceText->SetText(FormatNumber(price, "N0"));
}

void OpenHouseUIScript::SetCharacteristics(const HouseCharacteristics& characteristics) {
  const Ref<UIImage> images[] = {budgetImage, styleImage, familyImage};
  const Ref<CMTextUIHelper> texts[] = {budgetText, styleText, familyText};
  // Icons and texts of the characteristics must come in the order of the arrays above: budget,
  // style, family.
  for (size_t i = 0; i < std::size(images); ++i) {
    ShowIcon(*images[i], characteristics.icons[i]);
    texts[i]->SetText(characteristics.texts[i]);
  }
  // One figure for a buyer who is alone, two for the rest.
  if (buyers) buyers->ShowAvatar(characteristics.isAlone ? kBuyer : kCouple);
}

}  // namespace casmora
