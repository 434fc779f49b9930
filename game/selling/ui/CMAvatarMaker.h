#pragma once
#include <string>
#include <vector>

#include "ui/menus/AvatarLook.h"

namespace casmora {

// The faces of buyers: of one person or of two, as their code says.
class CMAvatarMaker : public Component {
 public:
  void ShowAvatar(const std::string& avatarCode);
  void ShowMood(const std::string& mood);  // such as "angry"; empty: the faces that they usually make

  std::vector<Ref<Object>> page;  // for one and for two, each with a slot for each person

 private:
  std::vector<AvatarLook*> People() const;
};

}  // namespace casmora
