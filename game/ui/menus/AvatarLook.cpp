/*
 * Builds a face from one picture per part and keeps the chosen names in parts_. Show goes through
 * SetPart for every part, SetPart stores or drops the name, and Draw turns it into a picture. Hair
 * and accessory are linked, because an accessory may have a variant for a certain hair.
 */
#include "ui/menus/AvatarLook.h"

#include "core/Engine.h"
#include "hub/Pictures.h"

namespace casmora {

DESCRIBE(AvatarLook) {
  Field("Head", &AvatarLook::Head);
  Field("Body", &AvatarLook::Body);
  Field("Hair", &AvatarLook::Hair);
  Field("Eyes", &AvatarLook::Eyes);
  Field("Accessory", &AvatarLook::Accessory);
  Field("Glasses", &AvatarLook::Glasses);
}

SpritePtr AvatarLook::PictureOf(const std::string& name) {
  const auto& pictures = Pictures::Avatars();
  auto found = pictures.find(ToLower(name));
  return found == pictures.end() ? nullptr : found->second;
}

AvatarLook::Parts AvatarLook::PartsOf(const std::string& code, size_t person) {
  Parts parts;
  std::vector<std::string> people = Split(code, "|");
  // The first field isn't a person, so person 0 stands in field 1 and needs at least two fields.
  if (people.size() < person + 2) return parts;
  for (const std::string& name : Split(people[person + 1], ",")) {
    // The text before the first underscore names the part: "Hair_M_05" goes to Hair. Names with an
    // unknown part are skipped.
    if (auto part = ParseEnum<AvatarPart>(name.substr(0, name.find('_')))) parts[*part] = name;
  }
  return parts;
}

std::string AvatarLook::NameOf(const Parts& parts, AvatarPart part) {
  // The part must be present, or at() throws; Draw checks this first.
  const std::string& name = parts.at(part);
  const auto hair = parts.find(AvatarPart::Hair);
  if (hair == parts.end()) return name;
  // With the hair "Hair_M_05" this looks for "with_Hair_M_05_" and the name, and takes the plain
  // name if there is no such picture.
  std::string ofHair = fmt::format("with_{}_{}", hair->second, name);
  return PictureOf(ofHair) ? ofHair : name;
}

UIImage& AvatarLook::ImageOf(AvatarPart part) const {
  // The index is the value of the enum, so this order must follow AvatarPart.
  const std::array images = {&Accessory, &Body, &Eyes, &Glasses, &Hair, &Head};
  return **images.at(static_cast<size_t>(part));
}

void AvatarLook::SetPart(AvatarPart part, const std::string& name) {
  if (PictureOf(name)) {
    parts_[part] = name;
  } else {
    parts_.erase(part);
  }
  Draw(part);
  // Its picture may depend on the hair that has just changed.
  if (part == AvatarPart::Hair) Draw(AvatarPart::Accessory);
}

void AvatarLook::Draw(AvatarPart part) {
  SpritePtr picture;
  if (parts_.contains(part)) picture = PictureOf(NameOf(parts_, part));
  UIImage& image = ImageOf(part);
  image.SetSprite(picture);
  image.SetActive(picture != nullptr);
}

void AvatarLook::ShowMood(const std::string& mood) {
  auto eyes = parts_.find(AvatarPart::Eyes);
  // Without eyes, or with any other name, the "m" pictures are used.
  bool isWoman = eyes != parts_.end() && ToLower(eyes->second).starts_with("eyes_f");
  Eyes->SetOverrideSprite(PictureOf(fmt::format("mood_{}_{}", isWoman ? "f" : "m", mood)));
}

void AvatarLook::Show(const Parts& parts) {
  // Goes through all parts, not just the given ones, so that what the last face had and this one
  // lacks disappears.
  for (int i = 0; i < static_cast<int>(AvatarPart::Count); ++i) {
    auto part = static_cast<AvatarPart>(i);
    auto name = parts.find(part);
    SetPart(part, name == parts.end() ? "" : name->second);
  }
}

}  // namespace casmora
