#include "ui/menus/PlayerAvatarUIScript.h"

#include "backend/CloudStorageDataManager.h"
#include "hub/Account.h"
#include "hub/AssetManager.h"
#include "hub/ManagerScript.h"

namespace casmora {

DESCRIBE(PlayerAvatarUIScript) {
  Field("CloseButton", &PlayerAvatarUIScript::CloseButton);
  Field("SubmitButton", &PlayerAvatarUIScript::SubmitButton);
  Field("AvatarButton", &PlayerAvatarUIScript::AvatarButton);
  Field("SelectedImage", &PlayerAvatarUIScript::SelectedImage);
  Field("UserName", &PlayerAvatarUIScript::UserName);
  Field("AvatarListScrollRect", &PlayerAvatarUIScript::AvatarListScrollRect);
  Action("OnSubmitTapped", &PlayerAvatarUIScript::OnSubmitTapped);
}

std::vector<std::string> PlayerAvatarUIScript::InOrder(std::vector<std::string> names) {
  std::ranges::stable_sort(names, {},
                           [](const std::string& name) { return std::pair(name[0], name.size()); });
  return names;
}

void PlayerAvatarUIScript::ShowHide(bool show, Callback animAction) {
  MenuUIScript::ShowHide(show, std::move(animAction));
  if (show) Setup();
}

void PlayerAvatarUIScript::Setup() {
  const ManagerScript& hub = *ManagerScript::S();
  bool canLeave = !hub.account->avatarName.empty();
  CloseButton->SetActive(canLeave);
  canLeave ? AddBackButton([this] { ShowHide(false); }, true) : BlockBackButton();
  UserName->SetText(CMTextUIHelper::PlainText(hub.account->userName));
  SelectedImage->SetAvatar(hub.account->avatarName);
  SubmitButton->SetInteractable(false);
  if (!std::exchange(isBuilt_, true)) Build();
  AvatarListScrollRect->SetVerticalPosition(1);
}

void PlayerAvatarUIScript::Build() {
  std::vector<std::string> names;
  for (const auto& [name, sprite] : ManagerScript::S()->assetManager->avatars) {
    if (name.find("male_") != std::string::npos) names.push_back(name);
  }
  for (const std::string& name : InOrder(std::move(names))) {
    Object* object = Instantiate(*AvatarButton->Owner(), AvatarListScrollRect->content->Owner());
    object->name = name;
    object->SetActive(true);
    auto* button = object->Get<AvatarSelectButtonUIScript>();
    button->SetAvatar(name);
    object->Get<Button>()->onClick.Add([this, button = Ref(button), name] { Choose(button, name); });
  }
}

void PlayerAvatarUIScript::Choose(Ref<AvatarSelectButtonUIScript> button, const std::string& avatarName) {
  if (selectedButton_) selectedButton_->SetSelected(false);
  selectedButton_ = button;
  selectedButton_->SetSelected(true, true);
  chosen_ = avatarName;
  SelectedImage->SetAvatar(avatarName);
  SubmitButton->SetInteractable(true);
}

void PlayerAvatarUIScript::OnSubmitTapped() {
  SubmitButton->SetInteractable(false);
  CloudStorageDataManager::SetPlayerAvatar(
      chosen_,
      [self = Ref(this), avatarName = chosen_] {
        ManagerScript::S()->account->avatarName = avatarName;
        if (self) self->ShowHide(false);
      },
      [self = Ref(this)](const std::string&) {
        if (self) self->SubmitButton->SetInteractable(true);
      });
}

}  // namespace casmora
