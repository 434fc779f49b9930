/*
 * Checks the strings that the avatar generator composes against regular expressions. The asset
 * table is filled by hand before Setup, then a hundred random draws for one person and for a
 * family must match.
 */
#include "selling/CMAvatarGenerator.h"

#include <gtest/gtest.h>

#include <regex>

#include "core/The.h"
#include "hub/AssetManager.h"
#include "hub/ManagerScript.h"

namespace casmora {
namespace {

TEST(CMAvatarGenerator, NamesPartsThatExist) {
  Object::Create("Hub")->Add<ManagerScript>();
  for (const char* name : {"Head_M_00", "Head_M_01", "Head_F_00", "Body_M_00", "Body_F_00", "Hair_M_00",
                           "Hair_F_00", "Eyes_M_00", "Glasses_F_00", "Accessory_F_00", "Ann"}) {
    // Only the names count, so the values can be null.
    The<AssetManager>().avatars[ToLower(name)] = nullptr;
  }
  The<CMAvatarGenerator>().Setup();
  // Women have no eyes here, and men wear nothing.
  std::string man = R"(Head_M_0[01],Body_M_00,Hair_M_00,Eyes_M_00(, ){0,2}\|)",
              woman = R"(Head_F_00,Body_F_00,Hair_F_00, (,Accessory_F_00)?(,Glasses_F_00)?\|)";
  // Four persons are asked for below, yet the family string must start with 2 and hold just two
  // avatars, each ended by a bar.
  std::regex one("1\\|(" + man + "|" + woman + ")"), two("2\\|(" + man + "|" + woman + "){2}");
  for (int i = 0; i < 100; ++i) {
    std::string single = The<CMAvatarGenerator>().GetAvatarString(1),
                family = The<CMAvatarGenerator>().GetAvatarString(4);
    EXPECT_TRUE(std::regex_match(single, one)) << single;
    EXPECT_TRUE(std::regex_match(family, two)) << family;
  }
  World::Clear();
}

}  // namespace
}  // namespace casmora
