// Landmarks of London and Dublin.
#include "contentbuilder/art/landmarks/Monuments.h"
#include "contentbuilder/art/landmarks/Parts.h"
#include "contentbuilder/art/shapes/Building.h"

namespace content::landmarks {
namespace {

Shape PalaceOfWestminster() {
  Shape s;
  Lawn(s, 21, 10);
  constexpr std::string_view sand = "#DFC38E";
  Body(s, {0, 0, 0}, {15, 3.8f, 4.4f}, sand, 3, 18);
  GableRoof(s, s,
            {.area = {-7.5f, -2.2f, 7.5f, 2.2f},
             .eave = 3.8f,
             .rise = 1.2f,
             .overhang = 0.1f,
             .gable = sand,
             .material = kSlate});
  // Small spires along the front eave: x runs from -7 to 7 in steps of 2, at the height and z
  // where the wall ends.
  for (int i = 0; i < 8; ++i) Pyramid(s, {-7 + 2 * float(i), 3.8f, 2.2f}, 0.4f, 0.4f, 1.2f, sand);
  Body(s, {-8.4f, 0, 0.6f}, {2, 9, 2}, sand, 6, 2);
  s.Of(sand).Box({-9.6f, 9, -0.6f}, {-7.2f, 11.2f, 1.8f});
  // One clock for each side of the belfry. The offset is turned by the same angle as the clock,
  // and its 1.21 is 0.01 more than half the belfry's width of 2.4, so the faces lie just before
  // the walls. Their height of 10.1 is halfway between 9 and 11.2.
  for (float turn : {0.f, 90.f, 180.f, 270.f}) {
    engine::Quaternion around = engine::Quaternion::FromEuler({0, turn, 0});
    Clock(s, Vector3{-8.4f, 10.1f, 0.6f} + around * Vector3{0, 0, 1.21f}, 0.85f, turn);
  }
  Pyramid(s, {-8.4f, 11.2f, 0.6f}, 2.5f, 2.5f, 3.4f, kSlate);
  Body(s, {8.2f, 0, 0}, {2.8f, 8, 2.8f}, sand, 5, 3);
  // The tower reaches from 6.8 to 9.6, so the spires stand 0.1 inside its corners.
  for (float x : {6.9f, 9.5f}) {
    for (float z : {-1.3f, 1.3f}) Pyramid(s, {x, 8, z}, 0.6f, 0.6f, 1.6f, sand);
  }
  return s;
}

Shape StPaulsCathedral() {
  Shape s;
  Lawn(s, 15, 14);
  constexpr std::string_view pale = "#EFEFEA";
  Body(s, {0, 0, -1.5f}, {8, 4.6f, 10}, pale, 2, 5);
  Temple(s, {0, 0, 2.6f}, 5, 2, 4.2f, 6, pale);
  for (float x : {-3.8f, 3.8f}) {
    Body(s, {x, 0, 3.4f}, {1.9f, 6.2f, 1.9f}, pale, 3, 1);
    Dome(s, {x, 6.2f, 3.4f}, 0.85f, kSlate, 0.6f);
  }
  // Stands on the roof of the nave: 4.6 is the height of that body and -1.5 its middle.
  Dome(s, {0, 4.6f, -1.5f}, 3, "#8CA3A8", 2.6f);
  return s;
}

Shape WestminsterAbbey() {
  Shape s;
  Lawn(s, 13, 15);
  Body(s, {0, 0, -1.5f}, {5, 5.4f, 10}, kStone, 2, 3);
  // The area is the nave's footprint, 5 by 10 around z -1.5. The ridge has to run along z, the
  // longer side, with the gables in front and behind.
  GableRoof(s, s,
            {.area = {-2.5f, -6.5f, 2.5f, 3.5f},
             .eave = 5.4f,
             .rise = 1.9f,
             .alongX = false,
             .gable = kStone,
             .material = kSlate});
  for (float x : {-2.3f, 2.3f}) {
    Body(s, {x, 0, 4}, {2.2f, 9.4f, 2.2f}, kStone, 4, 1);
    // The towers are 2.2 wide, so 0.9 to each side keeps the four spires within the edge at 1.1.
    for (float a : {-0.9f, 0.9f}) {
      for (float b : {-0.9f, 0.9f}) Pyramid(s, {x + a, 9.4f, 4 + b}, 0.45f, 0.45f, 1.3f, kStone);
    }
  }
  s.Of("#7A5A42").Box({-0.6f, 0, 5}, {0.6f, 1.9f, 5.15f});
  return s;
}

Shape CustomHouse() {
  Shape s;
  Lawn(s, 21, 11);
  Body(s, {0, 0, -1}, {17, 3.6f, 5}, kMarble, 2, 15);
  Temple(s, {0, 0, -0.4f}, 5, 4.4f, 3.7f, 4, kMarble);
  Dome(s, {0, 5, -1}, 1.5f, kGreen, 2.2f);
  return s;
}

Shape StMarys() {
  Shape s;
  Lawn(s, 13, 13);
  Temple(s, {0, 0, -0.5f}, 8, 8, 4.6f, 6, kStone);
  return s;
}

Shape GeneralPostOffice() {
  Shape s;
  Lawn(s, 20, 10);
  Body(s, {0, 0, -1}, {16, 4.8f, 4.6f}, kStone, 3, 13);
  Temple(s, {0, 0, -0.2f}, 6, 4, 4.9f, 6, kStone);
  for (float x : {-2.6f, 0.f, 2.6f}) Statue(s, {x, 6.6f, 2.8f}, 1.3f, kGreen);
  // The pole ends at 6.5 + 3.4 = 9.9, a little above the flag.
  s.Of(kIron).Cylinder({0, 6.5f, -1}, 0.06f, 3.4f, 6);
  // Three strips of 0.5 meet without a gap and fly from the pole towards +x. They are 0.04 thick,
  // centred on the pole's z of -1.
  s.Of("#6FAE5E").Box({0, 9, -1.02f}, {0.5f, 9.7f, -0.98f}),
      s.Of("#FFFDF6").Box({0.5f, 9, -1.02f}, {1, 9.7f, -0.98f}),
      s.Of("#F59A4B").Box({1, 9, -1.02f}, {1.5f, 9.7f, -0.98f});
  return s;
}

}  // namespace

// The names are handed on to callers just as they are spelled here, so a changed letter changes
// what LandmarkNames reports.
const Drawings& EuropeanLandmarks() {
  static const Drawings drawings = {{"Palace_Of_WestMinster", PalaceOfWestminster},
                                    {"St_Pauls_Cathedral", StPaulsCathedral},
                                    {"Westminster_Abbey", WestminsterAbbey},
                                    {"The_Custom_House", CustomHouse},
                                    {"St_Marys_Pro_Cathedral", StMarys},
                                    {"General_Post_Office", GeneralPostOffice}};
  return drawings;
}

}  // namespace content::landmarks
