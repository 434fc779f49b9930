/*
 * Fills one button of the room type list from its table row: name, picture, price, hint and a mark
 * for the state. Setup sets each part on or off anew, so the same button can be given another room
 * later.
 */
#include "houseui/staging/RoomTypeButton.h"

#include "core/Engine.h"
#include "core/GameText.h"
#include "core/The.h"
#include "hub/Pictures.h"
#include "selling/Prices.h"

namespace casmora {

DESCRIBE(RoomTypeButton) {
  Field("button", &RoomTypeButton::button);
  Field("iconImage", &RoomTypeButton::iconImage);
  Field("titleText", &RoomTypeButton::titleText);
  Field("costText", &RoomTypeButton::costText);
  Field("noteText", &RoomTypeButton::noteText);
  Field("lockImage", &RoomTypeButton::lockImage);
  Field("costPanel", &RoomTypeButton::costPanel);
  Field("preSelected", &RoomTypeButton::preSelected);
  Field("inProgress", &RoomTypeButton::inProgress);
  Field("completed", &RoomTypeButton::completed);
}

namespace {

// How to get to the other kinds of room, or to this one.
std::string Hint(bool isPresent, bool isOpen) {
  // The kind of room comes first: a locked button for another kind gives the shop hint, and only
  // the present room tells open from locked.
  if (!isPresent) return GameText("skillFromShop_label");
  return isOpen ? GameText("staging_roomTypeSwap_label") : GameText("staging_locked_label");
}

}  // namespace

void RoomTypeButton::Setup(const MetaDataRoomRow& room, bool isEnabled, ButtonType type, Status status) {
  constexpr float kLocked = 0.8f;  // how much is seen of its picture
  titleText->SetText(
      GameTexts::GetTextStatic(room.roomType, room.roomType, GameTexts::GameTextType::renovation));
  // Without a picture for this type, the image keeps the one it had.
  if (SpritePtr icon = Pictures::GetTechTreeIcons("room_" + ToLower(room.roomType)))
    iconImage->SetSprite(icon);
  iconImage->SetAlpha(isEnabled ? 1 : kLocked);
  lockImage->SetActive(!isEnabled);
  const int cost = StagingItemPrice(room.id);
  // A price appears only where a tap would replace the present room, and not for a locked type or
  // one that costs nothing. The text is set regardless, as the hidden panel doesn't show it.
  costPanel->SetActive(type == ButtonType::Overwrite && isEnabled && cost > 0);
  costText->SetText(FormatNumber(cost, "N0"));
  // Another kind that is open needs no hint, so the text that Hint gives for it stays hidden.
  noteText->SetActive(type == ButtonType::Current || !isEnabled);
  noteText->SetText(Hint(type == ButtonType::Current, isEnabled));
  preSelected->SetActive(status == Status::PreSelected);
  inProgress->SetActive(status == Status::InProgress);
  completed->SetActive(status == Status::Completed);
}

}  // namespace casmora
