/*
 * Shows a face by looking up its name, prefixed with the pose, in one of two picture collections,
 * and marks it as chosen through two optional objects.
 */
#include "ui/widgets/AvatarSelectButtonUIScript.h"

#include "hub/Pictures.h"
#include "hub/UISoundType.h"

namespace casmora {

DESCRIBE(AvatarSelectButtonUIScript) {
  Field("selectedBackground", &AvatarSelectButtonUIScript::selectedBackground).Optional();
  Field("selectedBorder", &AvatarSelectButtonUIScript::selectedBorder).Optional();
  Field("avatar", &AvatarSelectButtonUIScript::avatar);
  Field("ground", &AvatarSelectButtonUIScript::ground).Optional();
  Field("pose", &AvatarSelectButtonUIScript::pose);
}

void AvatarSelectButtonUIScript::SetSelected(bool show, bool playSound) {
  if (selectedBackground) selectedBackground->SetActive(show);
  if (selectedBorder) selectedBorder->SetActive(show);
  if (playSound) PlayUISound(UISoundType::SELECT_ALT);
}

bool AvatarSelectButtonUIScript::SetAvatar(const std::string& avatarName) {
  const auto& avatars = pose == "table_" ? Pictures::Images() : Pictures::Avatars();
  // The pose is part of the key: "bust_" and a face called "anna" look for "bust_anna".
  auto found = avatars.find(pose + avatarName);
  bool known = found != avatars.end();
  // An unknown face falls back to the question mark of the same pose. If that is missing too, null
  // hides the image. The result still tells whether the face itself was found.
  if (!known) found = avatars.find(pose + "avatar_question");
  SetAvatarImage(found == avatars.end() ? nullptr : found->second);
  return known;
}

void AvatarSelectButtonUIScript::SetAvatarImage(SpritePtr image) {
  avatar->SetActive(image != nullptr);
  avatar->SetSprite(std::move(image));
}

}  // namespace casmora
