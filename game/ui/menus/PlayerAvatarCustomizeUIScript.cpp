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

DESCRIBE(PlayerAvatarCustomizeUIScript) {
  Field("SubmitButton", &PlayerAvatarCustomizeUIScript::SubmitButton);
  Field("SelectedImage", &PlayerAvatarCustomizeUIScript::SelectedImage);
  Field("choicesScroll", &PlayerAvatarCustomizeUIScript::choicesScroll);
  Field("AvatarPartTab", &PlayerAvatarCustomizeUIScript::tabs);
  Field("AvatarChoice", &PlayerAvatarCustomizeUIScript::choices);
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

struct Tab {
  AvatarPart part;
  Crop crop;           // of the faces below it
  const char* sample;  // shown on it, whatever the player wears
};
constexpr Tab kTabs[] = {{AvatarPart::Hair, {}, ""},
                         {AvatarPart::Head, {1.4f, -0.07f}, ""},
                         {AvatarPart::Eyes, {1.8f, 0.108f}, ""},
                         {AvatarPart::Body, {2.1f, 0.55f}, ""},
                         {AvatarPart::Glasses, {2.2f, -0.02f}, "glasses_f_00"},
                         {AvatarPart::Accessory, {1.15f, 0}, "accessory_f_05"}};

bool MayBeLeftOut(AvatarPart part) {
  return part == AvatarPart::Accessory || part == AvatarPart::Glasses;
}

// Hair and hats would hide how heads differ.
void ShowFace(const Object& button, AvatarLook::Parts parts, const Tab& tab, const std::string& name) {
  auto* face = button.Child("Window/Face")->Get<AvatarLook>();
  face->SetActive(!name.empty());
  if (name.empty()) return;
  if (tab.part == AvatarPart::Head)
    for (AvatarPart worn : {AvatarPart::Hair, AvatarPart::Accessory, AvatarPart::Glasses}) parts.erase(worn);
  parts[tab.part] = name;
  face->Show(parts);
  Frame(*face, tab.crop);
}

AvatarLook::Parts AnyFace() {
  return AvatarLook::PartsOf(The<CMAvatarGenerator>().GetAvatarString(1));
}

}  // namespace

void PlayerAvatarCustomizeUIScript::OnShow() {
  const auto& own = ThisPlayer().avatarParts;
  SelectedImage->Show(own.empty() ? AnyFace() : own);
  Open(AvatarPart::Hair);
}

void PlayerAvatarCustomizeUIScript::Open(AvatarPart part) {
  part_ = part;
  names_.clear();
  if (MayBeLeftOut(part)) names_.emplace_back();
  const std::string word = ToLower(EnumName(part)) + "_";
  for (const auto& [name, picture] : Pictures::Avatars())
    if (name.starts_with(word)) names_.push_back(name);
  ShowFaces();
  choicesScroll->SetVerticalPosition(1);
}

// The player's own, each with another part.
void PlayerAvatarCustomizeUIScript::ShowFaces() {
  const AvatarLook::Parts& own = SelectedImage->GetParts();
  auto Worn = [&](AvatarPart part) { return own.contains(part) ? ToLower(own.at(part)) : ""; };
  tabs.Fill(kTabs, [&](Object& button, const Tab& tab) {
    button.name = EnumName(tab.part);
    ShowFace(button, own, tab, *tab.sample ? tab.sample : Worn(tab.part));
    button.Child("Selected")->SetActive(tab.part == part_);
    SetTap(*button.Get<Button>(), [this, part = tab.part] { Open(part); });
  });
  const Tab& open = *std::ranges::find(kTabs, part_, &Tab::part);
  choices.Fill(names_, [&](Object& button, const std::string& name) {
    button.name = name;
    button.Child("Window/Nothing")->SetActive(name.empty());
    ShowFace(button, own, open, name);
    button.Child("Selected")->SetActive(name == Worn(part_));
    SetTap(*button.Get<Button>(), [this, name] {
      SelectedImage->SetPart(part_, name);
      ShowFaces();
    });
  });
}

void PlayerAvatarCustomizeUIScript::OnAnyTapped() {
  SelectedImage->Show(AnyFace());
  ShowFaces();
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
