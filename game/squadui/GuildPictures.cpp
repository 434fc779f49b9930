/*
 * Shows a set of pictures as rows, marks one by name and gives that name to a callback on confirm.
 * The insignia and region screens differ in the picture set they pass to the shared Setup; both
 * setup and taps end in Show, which brings the large image, the confirm button and the row marks
 * in line with chosen_.
 */
#include "squadui/GuildPictures.h"

#include "hub/Pictures.h"
#include "ui/ButtonSounds.h"

namespace casmora {

DESCRIBE(GuildPictures) {
  Field("chosenImage", &GuildPictures::chosenImage);
  Field("confirmButton", &GuildPictures::confirmButton);
  Field("picture", &GuildPictures::pictures);
  Action("OnConfirmButtonTapped", &GuildPictures::OnConfirmButtonTapped);
}

DESCRIBE(GuildInsigniaUIScript) {
  Field("guildInsigniaNameText", &GuildInsigniaUIScript::guildInsigniaNameText);
}

DESCRIBE(GuildRegionUIScript) {}

void GuildPictures::Setup(const Pictures::Sprites& all, const std::string& chosen, ConfirmCallback confirm,
                          Callback back) {
  // Keeps a pointer and no copy, so the map must outlive the use of this screen.
  all_ = &all;
  confirm_ = std::move(confirm);
  SetBackAction(std::move(back));
  // The rows are built once and kept for later visits. Their handlers reach the current state
  // through this, so a new callback or choice needs no refill.
  if (pictures.empty()) {
    pictures.Fill(all, [this](AvatarSelectButtonUIScript& button, const auto& picture) {
      // Show finds the row to mark by this name.
      button.Owner()->name = picture.first;
      button.SetAvatarImage(picture.second);
      SetTap(*button.Get<Button>(), [this, &button, name = picture.first] {
        Show(name);
        button.SetSelected(true, true);
      });
    });
  }
  Show(chosen);
}

// A name missing from the map hides the large image but is still kept, and can be confirmed unless
// it is empty.
void GuildPictures::Show(const std::string& name) {
  chosen_ = name;
  const auto picture = all_->find(name);
  chosenImage->SetActive(picture != all_->end());
  if (picture != all_->end()) chosenImage->SetSprite(picture->second);
  confirmButton->SetInteractable(!name.empty());
  for (size_t i = 0; i < pictures.size(); ++i) pictures[i]->SetSelected(pictures[i]->Name() == name);
}

void GuildPictures::OnConfirmButtonTapped() {
  PlaySound_Select();
  if (!IsLeaving() && confirm_) confirm_(chosen_);
}

void GuildInsigniaUIScript::Setup(const GuildData& guildData, GuildInsigniaConfirmCallback confirm,
                                  Callback back) {
  guildInsigniaNameText->SetText(guildData.guildName);
  // The qualification is needed, since the Setup of this class hides the inherited one.
  GuildPictures::Setup(Pictures::GuildInsignias(), guildData.guildInsigniaName, std::move(confirm),
                       std::move(back));
}

void GuildRegionUIScript::Setup(const std::string& previousRegion, GuildRegionConfirmCallback confirm,
                                Callback back) {
  GuildPictures::Setup(Pictures::WorldFlags(), previousRegion, std::move(confirm), std::move(back));
}

}  // namespace casmora
