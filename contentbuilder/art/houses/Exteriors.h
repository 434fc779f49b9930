// The houses that players buy, from outside. Their frame is that of the floor plan: the street lies at +z,
// the floor at 0 and the lawn half a unit lower.
#pragma once
#include <array>

#include "contentbuilder/Houses.h"
#include "contentbuilder/art/shapes/Building.h"

namespace content::houses {

inline constexpr float kLawn = -0.5f;
inline constexpr float kLotHalfWidth = 13, kLotFront = 16.6f, kLotBack = -6;

// How the ground around a house is divided.
struct Lot {
  explicit Lot(const Plan& plan);
  float left, right;
  struct Strip {
    float left, right;

    float Middle() const { return (left + right) / 2; }
    bool IsNear(float x, float around) const { return x > left - around && x < right + around; }
  } path, drive;  // both lead to the street
};

// Parts of these materials look as plain ones do, but are there only in their season.
inline constexpr std::string_view kInSummer = "summer", kInWinter = "winter";

// One shape for each set of the exterior that players renew on its own.
struct Exterior {
  Shape walls, siding, roofing, pillars, windows, driveway, ground, wornYard;
  Shape porch, oldPorch;                  // its posts and railings, and those before all is mended
  std::array<Shape, 6> yard;              // what each landscaping level adds
  Shape shade;                            // below eaves and beside small roofs
  Shape neglect, care;                    // before all is mended, and afterwards
  Shape wornRoof, wornWalls, wornSiding;  // the same, until somebody renews them
  Shape wornWindows, highGrass;           // these too
  Shape lamplight;                        // in its windows in the evening, and on the walls around them
  Shape oldBorder, border;                // the same for fences and the beds at the street
  Shape planting;                         // along its foot, where somebody lives
  Shape welcome;                          // the light of the lamps at its door, whatever the hour
  Shape ice;                              // what hangs over the gutters in winter
};

// Each house was built in colours of its own: a number in the palette of the skill.
int FirstColor(const Plan& plan, std::string_view skill);
int FirstMaterial(const Plan& plan, std::string_view skill);

// From afar a house has a tenth of the triangles.
Exterior DrawExterior(const Plan& plan, bool far = false);

}  // namespace content::houses
