#include "data/Template.h"

#include "core/GameQueries.h"
#include "core/GameTextManager.h"

namespace casmora {

void Room::SetDisplayName(std::string name) {
  roomType = name.substr(0, name.find(' '));
  roomDisplayName_ = std::move(name);
}

std::string Room::RoomDisplayName() const {
  if (!GameQueries::Get().inGame()) return roomDisplayName_;
  std::string text = GameTextManager::GetTextStatic(roomType, roomDisplayName_);
  size_t number = roomDisplayName_.rfind(' ');
  return number == std::string::npos ? text : text + roomDisplayName_.substr(number);
}

std::string Template::Style() const {
  return GameQueries::Get().inGame() ? GameTextManager::GetTextStatic(ToLower(style), style) : style;
}

}  // namespace casmora
