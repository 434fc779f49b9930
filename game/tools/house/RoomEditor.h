#pragma once
#include <array>
#include <string>

#include "engine/ui/DropDown.h"
#include "engine/ui/Toggle.h"
#include "tools/PickList.h"

namespace casmora {

// Rooms and their parts in names: "5x6_BDR_02" is "bedroom 2".
struct EditorRoomCreator {
  struct Type {
    std::string name, abbreviation;
  };
  static const std::array<Type, 10> RoomNames;
  static std::string GetRoomName(const std::string& size, const std::string& type, const std::string& number);
};

// The form for a room's name and links: the panel "Room".
class RoomToolUIScript : public Component {
 public:
  void New();    // a further room, with the next free number
  void Setup();  // the current room
  void Save();
  void Delete();

  Ref<InputField> roomSize, roomNumber;
  Ref<DropDown> roomType;
  Ref<Text> roomName;
  Ref<Toggle> startWith;
  Ref<PickList> links;
  Ref<Button> remove;

 protected:
  void OnCreate() override;

 private:
  void ShowName();
  void ShowLinks();

  int room_ = -1;  // −1: a new one
  std::vector<int> linked_;
};

}  // namespace casmora
