/*
 * Runs the form that names a room and links it to others, for a new room or the current one. New
 * and Setup fill the fields, and each later change of size, number or type puts the name together
 * again through GetRoomName. The links are collected in the form itself, and the house isn't
 * touched until Save hands a whole Room to GridSystemScript. room_ decides there between adding
 * and changing: it is -1 for a new room, otherwise a number from 1 up.
 */
#include "tools/house/RoomEditor.h"

#include "tools/ToolWindow.h"
#include "tools/house/GridSystemScript.h"
#include "tools/house/PieceIndex.h"

namespace casmora {

// The order is that of the lines in the drop-down. "None" has to stay first, as Save refuses the
// value 0, and OnCreate chooses the bedroom by its position 2.
const std::array<EditorRoomCreator::Type, 10> EditorRoomCreator::RoomNames = {{{"None", ""},
                                                                               {"livingRoom", "LR"},
                                                                               {"bedroom", "BDR"},
                                                                               {"diningRoom", "DR"},
                                                                               {"laundryRoom", "LD"},
                                                                               {"bathroom", "BTH"},
                                                                               {"kitchen", "KT"},
                                                                               {"hallway", "HALLWAY"},
                                                                               {"stairs", "ST"},
                                                                               {"ghost", "GHOST"}}};

// "5x6", "bedroom" and " 2" give "5x6_BDR_02"; without a size it is "BDR_02". A number that can't
// be read becomes 00, and an unknown type leaves its part empty.
std::string EditorRoomCreator::GetRoomName(const std::string& size, const std::string& type,
                                           const std::string& number) {
  const auto found = std::ranges::find(RoomNames, type, &Type::name);
  const std::string abbreviation = found == RoomNames.end() ? "" : found->abbreviation;
  const std::string name = fmt::format("{}_{:02}", abbreviation, ParseNumber<int>(Trim(number)).value_or(0));
  return size.empty() ? name : size + "_" + name;
}

DESCRIBE(RoomToolUIScript) {
  Field("roomSize", &RoomToolUIScript::roomSize);
  Field("roomNumber", &RoomToolUIScript::roomNumber);
  Field("roomType", &RoomToolUIScript::roomType);
  Field("roomName", &RoomToolUIScript::roomName);
  Field("startWith", &RoomToolUIScript::startWith);
  Field("links", &RoomToolUIScript::links);
  Field("remove", &RoomToolUIScript::remove);
  Action("Save", &RoomToolUIScript::Save);
  Action("Delete", &RoomToolUIScript::Delete);
}

void RoomToolUIScript::OnCreate() {
  std::vector<std::string> types;
  for (const EditorRoomCreator::Type& type : EditorRoomCreator::RoomNames) types.push_back(type.name);
  roomType->SetOptions(types);
  roomType->SetValueSilently(2);
  roomSize->SetTextSilently("5x6");
  for (InputField* field : {roomSize.Get(), roomNumber.Get()})
    field->onChange.Add([this](const std::string&) { ShowName(); }, this);
  roomType->onChange.Add(
      [this](int) {
        // Each type counts its own rooms, so a new room needs another number when the type
        // changes. An existing room keeps its number.
        if (room_ < 0) New();
        ShowName();
      },
      this);
}

void RoomToolUIScript::New() {
  room_ = -1;
  remove->SetActive(false);
  linked_.clear();
  const std::string type = roomType->CaptionText();
  const auto& rooms = GridSystemScript::S()->House().roomTypes;
  // Takes the highest number rather than the count: with "5x6_BDR_01" and "5x6_BDR_03" the next is
  // 4, where counting would give 3, which is in use. Names without a readable number count as 0.
  int highest = 0;  // by number, which removed rooms leave free
  for (const Room& room : rooms)
    if (room.roomType == type)
      highest =
          std::max(highest, ParseNumber<int>(room.roomName.substr(room.roomName.rfind('_') + 1)).value_or(0));
  roomNumber->SetTextSilently(std::to_string(highest + 1));
  startWith->SetOnSilently(true);
  ShowName();
  ShowLinks();
}

void RoomToolUIScript::Setup() {
  room_ = GridSystemScript::S()->CurrentRoom();
  // Neither "no room" (-1) nor the outside (0) has a name to edit, so both open the form for a new
  // room.
  if (room_ < 1) return New();
  remove->SetActive(true);
  const Room& room = GridSystemScript::S()->House().roomTypes.at(static_cast<size_t>(room_) - 1);
  roomSize->SetTextSilently(PieceIndex::KindOfRoom(room.roomName).size);
  const auto number = ParseNumber<int>(room.roomName.substr(room.roomName.rfind('_') + 1));
  roomNumber->SetTextSilently(std::to_string(number.value_or(0)));
  const auto type =
      std::ranges::find(EditorRoomCreator::RoomNames, room.roomType, &EditorRoomCreator::Type::name);
  // A type that isn't in the list is found at the end, position 10, and 10 % 10 leads back to 0,
  // "None".
  roomType->SetValueSilently(static_cast<int>(type - EditorRoomCreator::RoomNames.begin()) %
                             static_cast<int>(EditorRoomCreator::RoomNames.size()));
  startWith->SetOnSilently(room.isActive);
  linked_ = room.linkedToRoom;
  // Shows the name as it is stored. It is put together from the fields only once one of them
  // changes.
  roomName->SetText(room.roomName);
  ShowLinks();
}

void RoomToolUIScript::ShowName() {
  roomName->SetText(EditorRoomCreator::GetRoomName(std::string(Trim(roomSize->GetText())),
                                                   roomType->CaptionText(), roomNumber->GetText()));
}

void RoomToolUIScript::ShowLinks() {
  std::vector<std::string> names;
  for (const Room& room : GridSystemScript::S()->House().roomTypes) names.push_back(room.roomName);
  links->Show(names,
              [this](size_t index) {
                const int room = static_cast<int>(index);
                // A click takes a link away or, if there was none, adds it. Links count rooms from
                // 0 and room_ counts from 1, so room_ - 1 is the room itself, which can't be
                // linked. For a new room that is -2 and excludes nothing.
                if (std::erase(linked_, room) == 0 && room != room_ - 1) linked_.push_back(room);
                ShowLinks();
              },
              {linked_.begin(), linked_.end()});
}

void RoomToolUIScript::Save() {
  if (roomType->Value() == 0) return ToolWindow::S()->Say("Choose a kind of room first");
  Room room;
  room.roomName = roomName->GetText();
  room.isActive = startWith->IsOn();
  room.linkedToRoom = linked_;
  room.SetDisplayName(roomType->CaptionText() + " " + roomNumber->GetText());
  GridSystemScript& core = *GridSystemScript::S();
  const bool isDone = room_ < 0 ? core.AddRoom(room) : core.ChangeRoom(room_, room);
  // After a refusal, for instance of a name in use, the form stays open with what was typed.
  if (isDone) ToolWindow::S()->Cancel();
}

void RoomToolUIScript::Delete() {
  ToolWindow::S()->Ask("Delete room " + roomName->GetText() + "?", [this] {
    // Needs the number of an existing room; New hides the button, and Setup shows it only for such
    // a room.
    GridSystemScript::S()->RemoveRoom(room_);
    ToolWindow::S()->Cancel();
  });
}

}  // namespace casmora
