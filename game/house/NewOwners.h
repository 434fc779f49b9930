#pragma once
#include <string>
#include <vector>

#include "core/Engine.h"

namespace casmora {

// Whoever has bought the house, from head to foot, between the house and the camera. They reach for its key,
// and jump for joy once they have it.
class NewOwners : public Component {
 public:
  static NewOwners* Welcome(const std::string& faces);  // a code as of AvatarLook::PartsOf
  Vector3 Hands() const;                                // over their heads, where they hold the key

  float joy = 0;

 protected:
  void OnUpdate() override;

 private:
  void Add(const std::string& faces, size_t person, float aside);

  std::vector<Ref<Object>> people_;
  float age_ = 0;
};

}  // namespace casmora
