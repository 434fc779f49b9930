/*
 * Lets the player pick one of the ready-made portraits and sends the choice to the cloud. The
 * buttons are made at the first OnShow and kept for later ones. A tap goes to Choose, which
 * remembers the name in chosen_ and frees the submit button; OnSubmitTapped sends that name. When
 * it is accepted, the player's record is updated first, then the menu closes and an open event
 * menu is refreshed.
 */
#include "ui/menus/PlayerAvatarUIScript.h"

#include "backend/operations/UserData.h"
#include "core/Engine.h"
#include "data/PlayerFacts.h"
#include "hub/Pictures.h"
#include "hub/PlayerRecords.h"
#include "showcase/events/EventMenuUIScript.h"
#include "ui/hud/Menus.h"

namespace casmora {

DESCRIBE(PlayerAvatarUIScript) {
  Field("CloseButton", &PlayerAvatarUIScript::CloseButton);
  Field("SubmitButton", &PlayerAvatarUIScript::SubmitButton);
  Field("AvatarButton", &PlayerAvatarUIScript::avatarButtons);
  Field("SelectedImage", &PlayerAvatarUIScript::SelectedImage);
  Field("UserName", &PlayerAvatarUIScript::UserName);
  Field("AvatarListScrollRect", &PlayerAvatarUIScript::AvatarListScrollRect);
  Action("OnSubmitTapped", &PlayerAvatarUIScript::OnSubmitTapped);
}

namespace {

// The player may have come from there, and sees his new face among his friends.
void ShowAmongFriends() {
  // Without an open event menu there is nothing to refresh, and it isn't opened for this.
  if (!Hud::IsOpen(HudMenu::Event)) return;
  auto* events = Hud::Get(HudMenu::Event)->Get<EventMenuUIScript>();
  events->Setup();
  events->SwitchTab(EventMenuUIScript::kFriends);
}

}  // namespace

std::vector<std::string> PlayerAvatarUIScript::InOrder(std::vector<std::string> names) {
  // Length keeps numbers without leading zeros in counting order: "male_10", "female_2", "male_2"
  // become "female_2", "male_2", "male_10". Names equal in first letter and length keep the order
  // they came in.
  std::ranges::stable_sort(names, {},
                           [](const std::string& name) { return std::pair(name[0], name.size()); });
  return names;
}

void PlayerAvatarUIScript::OnShow() {
  const PlayerFacts& player = ThisPlayer();
  // No portrait yet means neither a close button nor a way back, so the menu ends with a choice.
  bool canLeave = !player.avatarName.empty();
  CloseButton->SetActive(canLeave);
  canLeave ? AddBackButton([this] { ShowHide(false); }, true) : BlockBackButton();
  UserName->SetText(CMTextUIHelper::PlainText(player.userName));
  SelectedImage->SetAvatar(player.avatarName);
  // Off at each opening, so a name left in chosen_ from an earlier visit can't be sent without a
  // new tap.
  SubmitButton->SetInteractable(false);
  if (avatarButtons.empty()) ShowAvatars();
  AvatarListScrollRect->SetVerticalPosition(1);
}

void PlayerAvatarUIScript::ShowAvatars() {
  std::vector<std::string> names;
  for (const auto& [name, sprite] : Pictures::Avatars()) {
    // The same collection also holds the parts for self-made faces, such as hair, which don't
    // belong in this list.
    if (name.starts_with("male_") || name.starts_with("female_")) names.push_back(name);
  }
  static constexpr std::array kGrounds = {"#A9DBF0", "#FFD692", "#B9E0B4", "#F7B7AC",
                                          "#CFC0EE", "#F7E39A", "#A5DDD6", "#F3BFD2"};
  size_t count = 0;
  avatarButtons.Fill(InOrder(std::move(names)),
                     [&](AvatarSelectButtonUIScript& button, const std::string& name) {
                       // Eight colours in turn: the ninth button, count 8, gets the first again.
                       button.ground->SetColor(Color::Parse(kGrounds[count++ % kGrounds.size()]).value());
                       button.Owner()->name = name;
                       button.SetAvatar(name);
                       // The name is copied because the sorted list is gone once Fill returns. The
                       // button is held by reference, so the handler counts on the rows staying
                       // where they are.
                       SetTap(*button.Get<Button>(), [this, &button, name] { Choose(button, name); });
                     });
}

void PlayerAvatarUIScript::Choose(AvatarSelectButtonUIScript& button, const std::string& avatarName) {
  // The old button is cleared before the new one is marked. In the other order, a second tap on
  // the same button would leave it unmarked.
  if (selectedButton_) selectedButton_->SetSelected(false);
  selectedButton_ = &button;
  selectedButton_->SetSelected(true, true);
  chosen_ = avatarName;
  SelectedImage->SetAvatar(avatarName);
  SubmitButton->SetInteractable(true);
}

void PlayerAvatarUIScript::OnSubmitTapped() {
  SubmitButton->SetInteractable(false);
  CloudStorageDataManager::SetPlayerAvatar(
      chosen_,
      [avatarName = chosen_, leave = WhileAlive(this,
                                                [this] {
                                                  ShowHide(false);
                                                  ShowAmongFriends();
                                                })] {
        // Comes before leave, so that the friends tab is set up after the record has the new name.
        ThisPlayer().avatarName = avatarName;
        leave();
      },
      WhileAlive(this, [this] { SubmitButton->SetInteractable(true); }));
}

}  // namespace casmora
