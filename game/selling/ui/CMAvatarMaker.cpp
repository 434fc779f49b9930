#include "selling/ui/CMAvatarMaker.h"

namespace casmora {

DESCRIBE(CMAvatarMaker) {
  Field("page", &CMAvatarMaker::page);
}

void CMAvatarMaker::ShowAvatar(const std::string& avatarCode) {
  const size_t people = avatarCode.starts_with("2|") ? 2 : 1;
  for (size_t i = 0; i < page.size(); ++i) page[i]->SetActive(i + 1 == people);
  size_t person = 0;
  for (AvatarLook* look : People()) look->Show(AvatarLook::PartsOf(avatarCode, person++));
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
