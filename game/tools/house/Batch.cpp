/*
 * Rebuilds the collections in a choice of house templates, one house after the other. The panel
 * keeps the chosen houses in chosen_ as positions in names_, which OnEnable reads anew, and Accept
 * asks before it starts the task. Rebuild loads a house into the shared GridSystemScript, changes
 * it there and saves it, so the house that was open there is replaced.
 */
#include "tools/house/Batch.h"

#include "tools/DesignerFiles.h"
#include "tools/ToolWindow.h"
#include "tools/house/GridSystemScript.h"
#include "tools/house/RoomEditor.h"

namespace casmora {

DESCRIBE(RebuildCollectionsUIScript) {
  Field("templates", &RebuildCollectionsUIScript::templates);
  Field("setType", &RebuildCollectionsUIScript::setType);
  Field("roomType", &RebuildCollectionsUIScript::roomType);
  Action("ToggleAll", &RebuildCollectionsUIScript::ToggleAll);
  Action("Accept", &RebuildCollectionsUIScript::Accept);
}

void RebuildCollectionsUIScript::OnCreate() {
  setType->SetOptions({"All Collections", "Staging", "Appliances", "Cabinets", "Countertops", "Door",
                       "Driveway", "Fireplace", "Lighting", "Plumbing", "Roofing", "Wall", "Windows"});
  std::vector<std::string> rooms;
  for (const EditorRoomCreator::Type& type : EditorRoomCreator::RoomNames) rooms.push_back(type.name);
  // Value 0 means no filter in Rebuild, so the first room type gives its place to the general
  // entry.
  rooms[0] = "All Rooms";
  roomType->SetOptions(rooms);
}

void RebuildCollectionsUIScript::OnEnable() {
  names_ = DesignerFiles::Names(DesignerFiles::kTemplates);
  chosen_.clear();
  ShowNames();
}

void RebuildCollectionsUIScript::ShowNames() {
  templates->Show(
      names_,
      [this](size_t index) {
        const int name = static_cast<int>(index);
        if (chosen_.erase(name) == 0) chosen_.insert(name);
        ShowNames();
      },
      chosen_);
}

void RebuildCollectionsUIScript::ToggleAll() {
  for (int name = 0; name < static_cast<int>(names_.size()); ++name)
    if (chosen_.erase(name) == 0) chosen_.insert(name);
  ShowNames();
}

void RebuildCollectionsUIScript::Accept() {
  if (chosen_.empty()) return ToolWindow::S()->Say("Choose a house first");
  ToolWindow::S()->Ask("Rebuild and save them?\n Unsaved changes will be lost!",
                       [this] { StartTask(RebuildAllSelectedTemplateCollections()); });
}

Task RebuildCollectionsUIScript::RebuildAllSelectedTemplateCollections() {
  std::vector<std::string> failed;
  // Works on a copy, since a tap could change chosen_ while the task waits for a frame.
  for (int index : std::set<int>(chosen_)) {
    const std::string& name = names_.at(static_cast<size_t>(index));
    ToolWindow::S()->Say("Rebuilding " + name + " …");
    // Gives the message a frame to appear before the loading and saving block the thread.
    co_await NextFrame();
    if (!Rebuild(name)) failed.push_back(name);
  }
  const std::string done = std::to_string(chosen_.size() - failed.size()) + " rebuilt";
  ToolWindow::S()->Say(failed.empty() ? done : done + ", not saved: " + Join(failed, ", "));
  ToolWindow::S()->Cancel();
}

// What can't be read or saved stays as it is.
bool RebuildCollectionsUIScript::Rebuild(const std::string& name) const {
  GridSystemScript& core = *GridSystemScript::S();
  if (core.LoadTemplate(name)) return false;
  for (size_t room = 0; room < core.House().rooms.size(); ++room) {
    // Room 0 has no entry in roomTypes, so the type of room 1 is at index 0. Room 0 is therefore
    // rebuilt only with the filter at "All Rooms".
    const bool isWanted = roomType->Value() == 0 ||
                          (room > 0 && core.House().roomTypes[room - 1].roomType == roomType->CaptionText());
    for (size_t set = 0; isWanted && set < core.House().rooms[room].props.size(); ++set) {
      const std::string& type = core.House().rooms[room].props[set].setType;
      if (setType->Value() == 0 || type == setType->CaptionText())
        core.RebuildCollections(static_cast<int>(room), static_cast<int>(set));
    }
  }
  // Load and save report a failure, hence the negation: true means saved.
  return !core.SaveTemplate(name);
}

}  // namespace casmora
