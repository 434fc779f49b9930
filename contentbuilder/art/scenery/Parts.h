// Who draws the things that Scenery.h names.
#pragma once
#include <span>
#include <string_view>
#include <vector>

#include "contentbuilder/art/people/Townspeople.h"
#include "contentbuilder/art/scenery/Scenery.h"

namespace content::scenery {

// ---- what drives

Shape DrawVehicle(size_t number);
Shape DrawStreetcar();
void AddShadow(Shape& shape, float halfWidth, float halfLength);  // soft, since what moves throws none

// ---- people and their things

inline constexpr float kTaller = 1.14f;  // those in stories
people::Stance TurnedToViewer(people::Stance stance,
                              float turn);  // unless there is something else to look at
void AddPerson(Shape& shape, people::Seen seen, people::Who who, const Vector3& at, float turn,
               const people::Stance& stance = {});
void AddDog(Shape& shape, const Vector3& at, float turn, std::string_view coat = "#C98B52");

const people::Stance& StanceOf(size_t townsman);
const people::Stance& StanceOfChild(size_t number);
Shape DrawTownsman(size_t number, people::Seen seen);  // without the limbs that move
Shape DrawChild(size_t number, people::Seen seen);
Shape DrawWavingArm(people::Seen seen);

Shape DrawContractor();  // without the arm that swings the hammer
Shape DrawContractorArm();

// ---- who has met

struct Friend {
  people::Who who;
  Vector3 at;
  float turn;
  people::Stance stance;
};
Shape DrawFriends(size_t group);
Shape BrassBand(people::Seen seen);
Shape OpenStage(people::Seen seen);
using Outfit = Shape (*)(people::Who who, const people::Stance& stance);
Shape DrawClothesOf(std::span<const Friend> people, Outfit outfit);  // who are as tall as those in stories
Shape DrawClothesOfFriends(size_t group, Outfit outfit);
Shape DrawClothesOfBand(Outfit outfit);
Shape DrawClothesOnStage(Outfit outfit);

// ---- what they do in one city only

std::vector<std::string_view> CustomNames();
Shape DrawCustom(std::string_view name, people::Seen seen);
Shape DrawClothesAtCustom(std::string_view name, Outfit outfit);

// ---- what one finds at the corners, and tells at home

Shape DrawStory(size_t number, people::Seen seen);

// ---- what stands along the streets, on roofs and behind houses

Shape DrawLampPost();
Shape DrawPaperLantern();
Shape DrawBench();
Shape DrawTable(std::string_view parasol);  // in the shade, with chairs around it and cups on it
Shape DrawFireplace();
std::vector<std::string_view> PlanterKinds();
Shape DrawPlanter(std::string_view kind);
Shape DrawRoofGuest(size_t number);
Shape DrawRoofTerrace();
Shape DrawBackyard(size_t number);
std::vector<std::string_view> FenceKinds();
Shape DrawFence(std::string_view kind);
Shape DrawStones();

}  // namespace content::scenery
