#pragma once
#include <array>
#include <string>
#include <vector>

#include "core/Engine.h"

namespace casmora {

// Whoever has bought the house, from head to foot, between the house and the camera. They wait with open
// arms; one of them catches the key, then they hug and jump for joy, and at last they run to their door and
// wave from there.
class NewOwners : public Component {
 public:
  static NewOwners* Welcome(const std::string& faces);  // a code as of AvatarLook::PartsOf
  Vector3 Hand() const;                                 // that catches the key

  float joy = 0;  // 1: one has caught it, 2: they hug, 3: they jump, 4: they are at home, 5: they greet
  Vector3 home;   // before the door

 protected:
  void OnUpdate() override;

 private:
  struct Person {
    Ref<Object> figure, head, shade;
    std::array<Ref<Object>, 2> arms;  // the left one first
    Ref<Object> hand, fist;           // of that, open and around the key
    float wide = 0;                   // from the middle of its head to the rim of its hat
  };

  void Add(const std::string& faces, size_t number);
  void Go(float share);  // home
  float TurnTo(const Vector3& way) const;
  float TurnAtDoor() const;  // to the camera

  std::vector<Person> people_;
  Vector3 street_;
  float age_ = 0, size_ = 1, turn_ = 0;
};

}  // namespace casmora
