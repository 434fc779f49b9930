#pragma once
#include <map>
#include <string>

#include "core/Engine.h"

namespace casmora {

// Draws the faces of buyers. A code names the parts of one or two people, so that the same buyers can be
// shown again: "1|Head_M_03,Body_M_01,Hair_M_05,Eyes_M_00|".
class CMAvatarGenerator {
 public:
  enum class Gender { Male, Female };

  void Setup();  // counts the parts that the content has
  std::string GetAvatarString(int characterNum);
  std::string GenerateAvatarPart(const std::string& bodyPart, Gender requiredGender);

 private:
  std::string GeneratePerson(Gender gender);

  std::map<std::string, int> counts_;  // by "Head_M_" and so on
};

}  // namespace casmora
