/*
 * Lets the player build a face part by part and sends the result to the cloud. SelectedImage holds
 * the face in the making: a tap on a choice, or on the button for a chance face, changes it there,
 * and ShowFaces then redraws tabs and choices from it. Open sets part_ and fills names_ with that
 * part's pictures before it calls ShowFaces, which needs the two to belong together. The player's
 * own record changes when the cloud has accepted the face, not before.
 */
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
  const char* icon;
  Crop crop;  // of the faces below it
};
constexpr Tab kTabs[] = {{AvatarPart::Hair, "look_hair", {}},
                         {AvatarPart::Head, "look_head", {1.4f, -0.07f}},
                         {AvatarPart::Eyes, "face_happy", {1.8f, 0.108f}},
                         {AvatarPart::Body, "look_clothes", {2.1f, 0.55f}},
                         {AvatarPart::Glasses, "look_glasses", {1.6f}},
                         {AvatarPart::Accessory, "look_hat", {}}};

// Behind the faces, none beside or below one of the same colour.
constexpr std::array kGrounds = {"#BFE3F2", "#FFE2B8", "#CFE8D5", "#F7CFC8", "#DCD3EE", "#F9EDC4", "#C9E6E3"};

bool MayBeLeftOut(AvatarPart part) {
  return part == AvatarPart::Accessory || part == AvatarPart::Glasses;
}

// Each hairstyle is worn by somebody else: "hair_f_03" by a woman with the fourth face of a row.
AvatarLook::Parts Model(const std::string& hair) {
  // Needs names like "hair_f_03": the letter at index 5 and a number from index 7, otherwise at,
  // substr or stoi throws. For 3 this gives head 15 % 6 = 3, eyes 3 and body 9 % 8 = 1, so
  // "head_f_03", "eyes_f_03" and "body_f_01". Adding number / 6 shifts the eyes after each six
  // styles: styles 0 and 6 both get head 0, but eyes 0 and 1.
  const char sex = hair.at(5);
  const int number = std::stoi(hair.substr(7));
  auto Part = [&](const char* part, int which) { return fmt::format("{}_{}_{:02}", part, sex, which); };
  return {{AvatarPart::Hair, hair},
          {AvatarPart::Head, Part("head", number * 5 % 6)},
          {AvatarPart::Eyes, Part("eyes", (number + number / 6) % 6)},
          {AvatarPart::Body, Part("body", number * 3 % 8)}};
}

// Hats, beards and glasses would hide how heads differ.
AvatarLook::Parts Wearing(AvatarLook::Parts parts, AvatarPart part, const std::string& name) {
  // For hair the player's own parts are dropped altogether. For the other parts the copy taken by
  // value is altered, so the face in SelectedImage stays as it is.
  if (part == AvatarPart::Hair) return Model(name);
  if (part == AvatarPart::Head) {
    parts.erase(AvatarPart::Hair);
    parts.erase(AvatarPart::Accessory);
    parts.erase(AvatarPart::Glasses);
    // Each head of one sex gets the same eyes, so that the heads alone differ in the row.
    parts[AvatarPart::Eyes] = name.find("_f_") != name.npos ? "eyes_f_00" : "eyes_m_05";
  }
  parts[part] = name;
  return parts;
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
  // The empty name comes first and stands for going without the part. Hair, head, eyes and body
  // don't get one.
  if (MayBeLeftOut(part)) names_.emplace_back();
  const std::string word = ToLower(EnumName(part)) + "_";
  for (const auto& [name, picture] : Pictures::Avatars())
    if (name.starts_with(word)) names_.push_back(name);
  ShowFaces();
  // Done here and not in ShowFaces, so that choosing a face doesn't move the list under the
  // player's finger.
  choicesScroll->SetVerticalPosition(1);
}

// The player's own, each with another part, or those who wear a hairstyle.
void PlayerAvatarCustomizeUIScript::ShowFaces() {
  const AvatarLook::Parts& own = SelectedImage->GetParts();
  // Gives an empty string for a part that isn't worn, which then matches the empty name and marks
  // that choice as selected.
  auto Worn = [&](AvatarPart part) { return own.contains(part) ? ToLower(own.at(part)) : ""; };
  tabs.Fill(kTabs, [&](Object& button, const Tab& tab) {
    button.name = EnumName(tab.part);
    button.Child("Icon")->Get<UIImage>()->SetSprite(
        Assets::FindSprite(fmt::format("UI/Sprites/Things/{}", tab.icon)));
    button.Child("Selected")->SetActive(tab.part == part_);
    SetTap(*button.Get<Button>(), [this, part = tab.part] { Open(part); });
  });
  // The result is used without a check, so each part that Open can be given must have its row in
  // kTabs.
  const Tab& open = *std::ranges::find(kTabs, part_, &Tab::part);
  choices.Fill(names_, [&](Object& button, const std::string& name) {
    button.name = name;
    // The index comes from where the name lies in names_, so Fill has to pass the elements
    // themselves and not copies. With seven colours the eighth choice, index 7, starts again at
    // the first.
    button.Child("Window")->Get<UIImage>()->SetColor(
        *Color::Parse(kGrounds[static_cast<size_t>(&name - names_.data()) % kGrounds.size()]));
    button.Child("Window/Nothing")->SetActive(name.empty());
    auto* face = button.Child("Window/Face")->Get<AvatarLook>();
    face->SetActive(!name.empty());
    face->Show(Wearing(own, part_, name));
    Frame(*face, open.crop);
    button.Child("Selected")->SetActive(name == Worn(part_));
    // The name is copied because Open rebuilds names_. A hairstyle is handed over alone, without
    // the head, eyes and clothes of the model who shows it.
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
  // Stays off until the answer, so the same face isn't sent twice. OnShow doesn't turn it on
  // again, so both answers have to.
  SubmitButton->SetInteractable(false);
  CloudStorageDataManager::SetPlayerAvatarCustomize(
      SelectedImage->GetParts(),
      [face = SelectedImage->GetParts(), leave = WhileAlive(this,
                                                            [this] {
                                                              SubmitButton->SetInteractable(true);
                                                              ShowHide(false);
                                                            })] {
        // Uses the parts copied at sending, whatever the player has tapped since. The record is
        // written outside WhileAlive because it doesn't need the menu; leave does.
        ThisPlayer().avatarParts = face;
        leave();
      },
      WhileAlive(this, [this] { SubmitButton->SetInteractable(true); }));
}

}  // namespace casmora
