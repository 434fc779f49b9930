#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "data/Renovation.h"
#include "houseui/staging/StagingPage.h"

namespace casmora {

struct MetaDataPropRow;

// The menu that furnishes a room, as lessons use it.
namespace furnishing {

StagingPage& Page();
std::optional<IRenovation> Place();  // of the room's furniture
bool IsUntouched();                  // nobody has furnished the room or changed its kind, and nobody is at it
bool IsBedroom();

// The partner's present to newcomers, decor that stands on furniture; null when he gives none.
const MetaDataPropRow* Present();
std::string AboutPresent(const char* key);  // a text with its style and name: "Boho", "Lamp"

// The button of a piece, or of what could stand in its place; null while there is none.
Object* Row(std::string_view name);
void ScrollTo(std::string_view name);
// Below what the player tries
Object* SecondColor(std::string_view name);
Object* PlaceButton(std::string_view name);

}  // namespace furnishing
}  // namespace casmora
