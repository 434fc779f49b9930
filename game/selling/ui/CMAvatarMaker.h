#pragma once
#include <string>
#include <vector>

#include "ui/menus/AvatarLook.h"

namespace casmora {

// A raised arm, on the grid of the face that it belongs to.
class RaisedArm : public Component {
 public:
  void Show(const AvatarLook::Parts& parts);

  int person = 0;
  Ref<UIImage> sleeve, hand;
};

// The faces of buyers: of one person or of two, as their code says.
class CMAvatarMaker : public Component {
 public:
  void ShowAvatar(const std::string& avatarCode);
  void ShowMood(const std::string& mood);  // such as "angry"; empty: the faces that they usually make

  bool AreArmsUp() const { return areArmsUp_; }
  void RaiseArms(bool areUp);

  std::vector<Ref<Object>> page;  // for one and for two, each with a slot for each person

 private:
  std::vector<AvatarLook*> People() const;

  bool areArmsUp_ = false;
};

}  // namespace casmora
