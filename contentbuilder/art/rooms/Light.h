// Daylight in rooms, and the shade where it hardly gets.
#pragma once
#include "contentbuilder/art/furniture/RoomShell.h"

namespace content::rooms {

// The sun comes in from the left and lies on floor and rugs.
Shape SunOnFloor(const furniture::RoomShell& shell);
Shape SunFromDoor(const furniture::RoomShell& shell);  // which has a pane
Vector3 MiddleOfSun(const furniture::RoomShell& shell, const Opening& window);
// And on a side wall, which it meets higher up: the one at -x, but in narrow rooms the one that one looks at.
Shape SunOnWall(const furniture::RoomShell& shell);
// On its way from the windows to the floor, seen as long as there is dust in the air.
Shape Sunbeams(const furniture::RoomShell& shell);
Shape GlowAboveStairs(const furniture::RoomShell& shell);  // that brings the light of the hall below

// These lie on walls that look towards +z.
Shape OuterWallShade(const furniture::RoomShell& shell);
Shape SeenWallShade(const furniture::RoomShell& shell);
Shape OppositeWallShade(const furniture::RoomShell& shell);
Shape HallWallShade();     // behind the stairs, away from the lamps there
Shape Gloom(float width);  // behind boards, whose light reaches neither the ceiling nor the ends of the room

Shape GloomOnFloor(const furniture::RoomShell& shell);
Shape FloorShade(float width, float depth);  // where the floor meets the walls

}  // namespace content::rooms
