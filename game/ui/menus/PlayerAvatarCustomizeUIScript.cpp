#include "ui/menus/PlayerAvatarCustomizeUIScript.h"

#include "backend/operations/UserData.h"
#include "core/Engine.h"
#include "core/The.h"
#include "data/PlayerFacts.h"
#include "hub/Pictures.h"
#include "hub/Place.h"
#include "hub/PlayerRecords.h"
#include "hub/UISoundType.h"
#include "selling/CMAvatarGenerator.h"

namespace casmora {

DESCRIBE(PlayerAvatarPartUIScript) {
  Field("PreviousButton", &PlayerAvatarPartUIScript::PreviousButton);
  Field("NextButton", &PlayerAvatarPartUIScript::NextButton);
  Field("scrollRect", &PlayerAvatarPartUIScript::scrollRect);
  Field("sign", &PlayerAvatarPartUIScript::sign);
  Field("PlayerAvatarPartImagePanel", &PlayerAvatarPartUIScript::images);
  Action("OnPreviousTapped", &PlayerAvatarPartUIScript::OnPreviousTapped);
  Action("OnNextTapped", &PlayerAvatarPartUIScript::OnNextTapped);
}

DESCRIBE(PlayerAvatarCustomizeUIScript) {
  Field("SubmitButton", &PlayerAvatarCustomizeUIScript::SubmitButton);
  Field("SelectedImage", &PlayerAvatarCustomizeUIScript::SelectedImage);
  Field("playerAvatarPartUIPanel", &PlayerAvatarCustomizeUIScript::parts);
  Action("OnSubmitTapped", &PlayerAvatarCustomizeUIScript::OnSubmitTapped);
  Action("OnAnyTapped", &PlayerAvatarCustomizeUIScript::OnAnyTapped);
}

namespace {

// Small things are shown larger than they sit in the face, and clothes further up.
struct Crop {
  float zoom = 1, up = 0;  // in heights of the window
};
void Frame(AvatarLook& look, const Crop& crop) {
  look.GetTransform()->SetLocalScale(Vector3::One() * crop.zoom);
  RectTransform* place = RectTransform::Of(look);
  place->SetAnchoredPosition({place->AnchoredPosition().x, crop.up * place->GetRect().height});
}

struct Row {
  Crop crop;         // of the faces in it
  const char* sign;  // what stands before it
  Crop signCrop;
};
const Row& RowOf(AvatarPart part) {
  static const std::map<AvatarPart, Row> rows = {
      {AvatarPart::Head, {{1.4f, -0.07f}, "head_f_00", {1.3f, 0}}},
      {AvatarPart::Hair, {{}, "hair_f_01", {1.15f, 0}}},
      {AvatarPart::Eyes, {{1.8f, 0.108f}, "eyes_f_01", {1.8f, 0}}},
      {AvatarPart::Body, {{2.1f, 0.55f}, "body_f_03", {1.5f, 0.52f}}},
      {AvatarPart::Glasses, {{2.2f, -0.02f}, "glasses_f_00", {1.4f, 0}}},
      {AvatarPart::Accessory, {{1.15f, 0}, "accessory_f_05", {1.15f, -0.28f}}}};
  return rows.at(part);
}

constexpr float kInView = 6, kBefore = 2;  // choices in a row; of them before the chosen one

bool MayBeLeftOut(AvatarPart part) {
  return part == AvatarPart::Accessory || part == AvatarPart::Glasses;
}

AvatarLook::Parts AnyFace() {
  return AvatarLook::PartsOf(The<CMAvatarGenerator>().GetAvatarString(1));
}

}  // namespace

void PlayerAvatarPartUIScript::Setup(AvatarPart part, AvatarLook& mainAvatar,
                                     std::function<void()> whenChosen) {
  whenChosen_ = std::move(whenChosen);
  part_ = part;
  Owner()->name = EnumName(part);
  mainAvatar_ = &mainAvatar;
  names_.clear();
  if (MayBeLeftOut(part)) names_.emplace_back();
  const std::string word = ToLower(EnumName(part)) + "_";
  for (const auto& [name, picture] : Pictures::Avatars()) {
    if (name.starts_with(word)) names_.push_back(name);
  }
  images.Fill(names_.size(), [this](Object& button, size_t i) {
    SetTap(*button.Get<Button>(), [this, i] { Select(static_cast<int>(i)); });
  });
  sign->Show({{part, RowOf(part).sign}});
  Frame(*sign, RowOf(part).signCrop);
  ShowFaces();
  SelectWorn();
  ScrollToSelected();
}

// The player's own, each with another part. Hair and hats would hide how heads differ.
void PlayerAvatarPartUIScript::ShowFaces() {
  for (size_t i = 0; i < names_.size(); ++i) {
    const bool isNothing = names_[i].empty();
    images[i]->Child("Window/Nothing")->SetActive(isNothing);
    auto* face = images[i]->Child("Window/Face")->Get<AvatarLook>();
    face->SetActive(!isNothing);
    if (isNothing) continue;
    AvatarLook::Parts parts = mainAvatar_->GetParts();
    if (part_ == AvatarPart::Head)
      for (AvatarPart worn : {AvatarPart::Hair, AvatarPart::Accessory, AvatarPart::Glasses})
        parts.erase(worn);
    parts[part_] = names_[i];
    face->Show(parts);
    Frame(*face, RowOf(part_).crop);
  }
}

void PlayerAvatarPartUIScript::Select(int index) {
  selectedIndex_ = std::clamp(index, 0, static_cast<int>(names_.size()) - 1);
  mainAvatar_->SetPart(part_, names_[static_cast<size_t>(selectedIndex_)]);
  SelectWorn();
  whenChosen_();
}

// The arrows move the row along. What a finger taps in it stays below the finger.
void PlayerAvatarPartUIScript::Step(int by) {
  Select(selectedIndex_ + by);
  ScrollToSelected();
}

void PlayerAvatarPartUIScript::SelectWorn() {
  auto worn = mainAvatar_->GetParts().find(part_);
  std::string name = worn == mainAvatar_->GetParts().end() ? "" : ToLower(worn->second);
  for (size_t i = 0; i < names_.size(); ++i) {
    bool isWorn = names_[i] == name;
    images[i]->Child("Selected")->SetActive(isWorn);
    if (isWorn) selectedIndex_ = static_cast<int>(i);
  }
  PreviousButton->SetInteractable(selectedIndex_ > 0);
  NextButton->SetInteractable(selectedIndex_ + 1 < static_cast<int>(names_.size()));
}

// The chosen one stands in the middle, unless it is one of the first or last.
void PlayerAvatarPartUIScript::ScrollToSelected() {
  const float before = static_cast<float>(selectedIndex_) - kBefore,
              hidden = static_cast<float>(names_.size()) - kInView;
  scrollRect->SetHorizontalPosition(std::clamp(before / std::max(hidden, 1.0f), 0.0f, 1.0f));
}

void PlayerAvatarCustomizeUIScript::OnShow() {
  const auto& own = ThisPlayer().avatarParts;
  ShowFace(own.empty() ? AnyFace() : own);
}

void PlayerAvatarCustomizeUIScript::ShowFace(const AvatarLook::Parts& face) {
  SelectedImage->Show(face);
  parts.Fill(std::array{AvatarPart::Head, AvatarPart::Hair, AvatarPart::Eyes, AvatarPart::Body,
                        AvatarPart::Glasses, AvatarPart::Accessory},
             [this](PlayerAvatarPartUIScript& row, AvatarPart part) {
               row.Setup(part, *SelectedImage, [this] {
                 for (size_t i = 0; i < parts.size(); ++i) parts[i]->ShowFaces();
               });
             });
}

void PlayerAvatarCustomizeUIScript::OnAnyTapped() {
  ShowFace(AnyFace());
}

void PlayerAvatarCustomizeUIScript::OnSubmitTapped() {
  SubmitButton->SetInteractable(false);
  CloudStorageDataManager::SetPlayerAvatarCustomize(
      SelectedImage->GetParts(),
      [face = SelectedImage->GetParts(), leave = WhileAlive(this,
                                                            [this] {
                                                              SubmitButton->SetInteractable(true);
                                                              ShowHide(false);
                                                            })] {
        ThisPlayer().avatarParts = face;
        leave();
      },
      WhileAlive(this, [this] { SubmitButton->SetInteractable(true); }));
}

}  // namespace casmora
