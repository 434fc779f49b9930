#include "ui/menus/PlayerAvatarCustomizeUIScript.h"

#include "backend/CloudStorageDataManager.h"
#include "hub/Account.h"
#include "hub/AssetManager.h"
#include "hub/AudioManager.h"
#include "hub/ManagerScript.h"
#include "hub/Place.h"
#include "selling/CMAvatarGenerator.h"

namespace casmora {

DESCRIBE(PlayerAvatarPartUIScript) {
  Field("PreviousButton", &PlayerAvatarPartUIScript::PreviousButton);
  Field("NextButton", &PlayerAvatarPartUIScript::NextButton);
  Field("scrollRect", &PlayerAvatarPartUIScript::scrollRect);
  Field("PlayerAvatarPartImagePanel", &PlayerAvatarPartUIScript::PlayerAvatarPartImagePanel);
  Action("OnPreviousTapped", &PlayerAvatarPartUIScript::OnPreviousTapped);
  Action("OnNextTapped", &PlayerAvatarPartUIScript::OnNextTapped);
}

DESCRIBE(PlayerAvatarCustomizeUIScript) {
  Field("SubmitButton", &PlayerAvatarCustomizeUIScript::SubmitButton);
  Field("SelectedImage", &PlayerAvatarCustomizeUIScript::SelectedImage);
  Field("playerAvatarPartUIPanel", &PlayerAvatarCustomizeUIScript::playerAvatarPartUIPanel);
  Action("OnSubmitTapped", &PlayerAvatarCustomizeUIScript::OnSubmitTapped);
  Action("OnAnyTapped", &PlayerAvatarCustomizeUIScript::OnAnyTapped);
}

namespace {

// Small things are shown larger than they sit in the face, and clothes further up.
struct Crop {
  float zoom = 1, up = 0;  // in heights of the window
};
Crop CropOf(AvatarPart part) {
  static const std::map<AvatarPart, Crop> crops = {{AvatarPart::Head, {1.4f, -0.07f}},
                                                   {AvatarPart::Eyes, {1.7f, 0}},
                                                   {AvatarPart::Glasses, {1.7f, -0.06f}},
                                                   {AvatarPart::Body, {1.6f, 0.3f}},
                                                   {AvatarPart::Accessory, {1.15f, 0}}};
  auto crop = crops.find(part);
  return crop == crops.end() ? Crop() : crop->second;
}

bool MayBeLeftOut(AvatarPart part) {
  return part == AvatarPart::Accessory || part == AvatarPart::Glasses;
}

AvatarLook::Parts AnyFace() {
  return AvatarLook::PartsOf(ManagerScript::S()->avatarGenerator->GetAvatarString(1));
}

}  // namespace

void PlayerAvatarPartUIScript::Setup(AvatarPart part, AvatarLook& mainAvatar) {
  part_ = part;
  mainAvatar_ = &mainAvatar;
  if (MayBeLeftOut(part)) AddButton("");
  std::string word = ToLower(EnumName(part)) + "_";
  for (const auto& [name, picture] : ManagerScript::S()->assetManager->avatars) {
    if (name.find(word) != std::string::npos) AddButton(name);
  }
}

void PlayerAvatarPartUIScript::AddButton(const std::string& name) {
  int index = static_cast<int>(names_.size());
  Object* button = Instantiate(*PlayerAvatarPartImagePanel, scrollRect->content->Owner());
  button->SetActive(true);
  auto *picture = button->Child("Window/Picture")->Get<UIImage>(),
       *face = button->Child("Window/Face")->Get<UIImage>();
  face->SetActive(!name.empty() && part_ != AvatarPart::Head);
  if (!name.empty()) {
    picture->SetSprite(AvatarLook::PictureOf(name));
    picture->SetColor(Color::White());
    face->SetSprite(AvatarLook::PictureOf("head_f_05"));
    Crop crop = CropOf(part_);
    for (UIImage* image : {face, picture}) {
      image->GetTransform()->SetLocalScale(Vector3::One() * crop.zoom);
      RectTransform* place = RectTransform::Of(*image);
      place->SetAnchoredPosition({0, crop.up * place->GetRect().height});
    }
  }
  button->Get<Button>()->onClick.Add([this, index] { Select(index); });
  names_.push_back(name);
  buttons_.push_back(button);
}

void PlayerAvatarPartUIScript::Select(int index) {
  selectedIndex_ = std::clamp(index, 0, static_cast<int>(names_.size()) - 1);
  mainAvatar_->SetPart(part_, names_[static_cast<size_t>(selectedIndex_)]);
  SelectWorn();
}

void PlayerAvatarPartUIScript::SelectWorn() {
  auto worn = mainAvatar_->GetParts().find(part_);
  std::string name = worn == mainAvatar_->GetParts().end() ? "" : ToLower(worn->second);
  for (size_t i = 0; i < names_.size(); ++i) {
    bool isWorn = names_[i] == name;
    buttons_[i]->Child("Selected")->SetActive(isWorn);
    if (!isWorn) continue;
    selectedIndex_ = static_cast<int>(i);
    scrollRect->ScrollTo(*RectTransform::Of(buttons_[i].Get()));
  }
  PreviousButton->SetInteractable(selectedIndex_ > 0);
  NextButton->SetInteractable(selectedIndex_ + 1 < static_cast<int>(names_.size()));
}

void PlayerAvatarCustomizeUIScript::ShowHide(bool show, Callback animAction) {
  MenuUIScript::ShowHide(show, std::move(animAction));
  if (!show) return;
  if (rows_.empty()) Build();
  const auto& own = ManagerScript::S()->account->avatarParts;
  SelectedImage->Show(own.empty() ? AnyFace() : own);
  ShowWorn();
}

void PlayerAvatarCustomizeUIScript::Build() {
  for (AvatarPart part : {AvatarPart::Head, AvatarPart::Hair, AvatarPart::Eyes, AvatarPart::Body,
                          AvatarPart::Glasses, AvatarPart::Accessory}) {
    Object* row = Instantiate(*playerAvatarPartUIPanel->Owner(), playerAvatarPartUIPanel->Owner()->Parent());
    row->name = EnumName(part);
    row->SetActive(true);
    auto* script = row->Get<PlayerAvatarPartUIScript>();
    script->Setup(part, *SelectedImage);
    script->IsEmpty() ? Destroy(row) : rows_.push_back(script);
  }
}

void PlayerAvatarCustomizeUIScript::ShowWorn() {
  for (const auto& row : rows_) row->SelectWorn();
}

void PlayerAvatarCustomizeUIScript::OnAnyTapped() {
  SelectedImage->Show(AnyFace());
  ShowWorn();
}

void PlayerAvatarCustomizeUIScript::OnSubmitTapped() {
  SubmitButton->SetInteractable(false);
  CloudStorageDataManager::SetPlayerAvatarCustomize(
      SelectedImage->GetParts(),
      [self = Ref(this), parts = SelectedImage->GetParts()] {
        ManagerScript::S()->account->avatarParts = parts;
        if (!self) return;
        self->SubmitButton->SetInteractable(true);
        self->ShowHide(false);
      },
      [self = Ref(this)](const std::string&) {
        if (self) self->SubmitButton->SetInteractable(true);
      });
}

}  // namespace casmora
