/*
 * Dresses one or two buyers from an avatar code and fits raised arms to them. ShowAvatar switches
 * on the page for that number of people, and People finds the faces through the active page, so
 * the page has to be chosen first. ShowMood reaches those same faces. Arms are looked up apart
 * from them and matched by their person number.
 */
#include "selling/ui/CMAvatarMaker.h"

namespace casmora {

DESCRIBE(RaisedArm) {
  Field("person", &RaisedArm::person);
  Field("sleeve", &RaisedArm::sleeve);
  Field("hand", &RaisedArm::hand);
}

DESCRIBE(CMAvatarMaker) {
  // Goes through RaiseArms and not straight to a field, so that a change also switches the arm
  // objects.
  Field("armsUp", &CMAvatarMaker::AreArmsUp, &CMAvatarMaker::RaiseArms);
  Field("page", &CMAvatarMaker::page);
}

namespace {

// Whoever has a long face is tall, round ones are broad. In the order of the men's heads, then the women's.
Vector3 BuildOf(const AvatarLook::Parts& parts) {
  constexpr Vector3 kTall{0.95f, 1.05f, 1}, kUsual{1, 1, 1}, kBroad{1.05f, 0.95f, 1};
  constexpr Vector3 kBuilds[2][6] = {{kUsual, kBroad, kTall, kBroad, kTall, kBroad},
                                     {kTall, kUsual, kBroad, kTall, kBroad, kBroad}};
  auto head = parts.find(AvatarPart::Head);  // "Head_F_03"
  if (head == parts.end()) return kUsual;
  // "Head_F_03" gives 3 in the women's row, which is kTall: 0.95 wide and 1.05 high. A last digit
  // of 6 wraps round to the first build. The name must not be empty.
  const size_t number = static_cast<size_t>(head->second.back() - '0');
  return kBuilds[head->second.find("_F_") != std::string::npos][number % 6];
}

}  // namespace

// "Body_M_01" wears "Sleeve_M_01".
void RaisedArm::Show(const AvatarLook::Parts& parts) {
  auto show = [&](UIImage& image, AvatarPart part, const char* arm) {
    auto name = parts.find(part);
    const size_t sex = name == parts.end() ? std::string::npos : name->second.find('_');
    // Without the part, or without an underscore in its name, the picture is null and the image is
    // switched off.
    image.SetSprite(sex == std::string::npos ? nullptr
                                             : AvatarLook::PictureOf(arm + name->second.substr(sex)));
    image.SetEnabled(image.GetSprite() != nullptr);
  };
  show(*sleeve, AvatarPart::Body, "Sleeve");
  show(*hand, AvatarPart::Head, "Hand");
}

void CMAvatarMaker::ShowAvatar(const std::string& avatarCode) {
  const size_t people = avatarCode.starts_with("2|") ? 2 : 1;
  for (size_t i = 0; i < page.size(); ++i) page[i]->SetActive(i + 1 == people);
  size_t person = 0;
  for (AvatarLook* look : People()) {
    look->Show(AvatarLook::PartsOf(avatarCode, person++));
    look->GetTransform()->SetLocalScale(BuildOf(look->GetParts()));
  }
  for (RaisedArm* arm : Owner()->GetAllInChildren<RaisedArm>(true))
    arm->Show(AvatarLook::PartsOf(avatarCode, static_cast<size_t>(arm->person)));
}

void CMAvatarMaker::RaiseArms(bool areUp) {
  areArmsUp_ = areUp;
  for (RaisedArm* arm : Owner()->GetAllInChildren<RaisedArm>(true)) arm->Owner()->SetActive(areUp);
}

void CMAvatarMaker::ShowMood(const std::string& mood) {
  for (AvatarLook* look : People()) look->ShowMood(mood);
}

std::vector<AvatarLook*> CMAvatarMaker::People() const {
  for (const Ref<Object>& one : page) {
    if (one->IsActiveSelf()) return one->GetAllInChildren<AvatarLook>();
  }
  return {};
}

}  // namespace casmora
