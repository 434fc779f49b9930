/*
 * Turns the stored names of rooms and styles into text for players, and finds which piece a
 * renovation puts in a house. Translation happens only in the game; elsewhere the stored names
 * come back unchanged.
 */
#include "data/Template.h"

#include "core/GameQueries.h"
#include "core/GameText.h"
#include "core/GameUtility.h"

namespace casmora {

void Room::SetDisplayName(std::string name) {
  // Must come before the move, which leaves name unusable. Without a space the whole name is the
  // type.
  roomType = name.substr(0, name.find(' '));
  roomDisplayName_ = std::move(name);
}

std::string Room::RoomDisplayName() const {
  if (!GameQueries::Get().inGame() || !GameTexts::TextExists(roomType)) return roomDisplayName_;
  std::string text = GameTexts::GetTextStatic(roomType, roomDisplayName_);
  // The number is kept from its space on: "Bedroom 2" gives the translated "Bedroom" and then "
  // 2".
  size_t number = roomDisplayName_.rfind(' ');
  return number == std::string::npos ? text : text + roomDisplayName_.substr(number);
}

std::string Template::Style() const {
  return GameQueries::Get().inGame() ? GameTexts::GetTextStatic(ToLower(style), style) : style;
}

std::string Template::PieceOf(const IRenovation& renovation) const {
  // As unsigned numbers, negative indices become huge, so the upper bound checks below catch them
  // too.
  const auto room = static_cast<size_t>(renovation.room), set = static_cast<size_t>(renovation.set);
  const auto collection =
      static_cast<size_t>(GameUtility::ExtractCollectionMaterialColor(renovation.collection).collection);
  if (room >= rooms.size()) return "";
  auto structure = [&](const std::vector<StructureCollection>& collections) {
    return collection < collections.size() ? collections[collection].structureIndex : "";
  };
  switch (renovation.Element()) {
    case RenovatedElement::Floors:
      return structure(rooms[room].floorCollection);
    case RenovatedElement::Walls:
      return structure(rooms[room].wallCollection);
    case RenovatedElement::Furniture: {
      const auto& props = rooms[room].props;
      if (set >= props.size() || collection >= props[set].collections.size()) return "";
      return props[set].collections[collection].furnitureIndex;
    }
  }
  return "";
}

}  // namespace casmora
