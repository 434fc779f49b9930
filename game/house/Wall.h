#pragma once
#include <array>
#include <vector>

#include "core/Engine.h"
#include "engine/render/Renderer.h"

namespace casmora {

// A wall between two rooms, or between a room and the outside, with a face for each of them. It stands at
// full height, or is cut down where it would hide what the player looks at; taps pass through it then.
class Wall : public Component {
 public:
  enum class Height { Full, Half, None };
  void Show(Height height, bool isGhost = false);  // ghosts are walls that are there without mattering
  Height GetHeight() const { return height_; }
  bool IsGhost() const { return isGhost_; }

  int Floor() const;
  bool Touches(int room) const;
  bool IsBetweenRooms() const;
  // The room on that side of it; 0 is the outside.
  int GetRoomFromWallSide(const Vector3& point) const;
  bool IsSeenAlong(const Vector3& eye) const;
  // On the faces towards that room.
  void ShowDirt(int room, bool show);
  void PaintWoodwork(int room, const MaterialPtr& material);

  std::array<int, 4> connectedRooms{-1, -1, -1, -1};  // ahead, to the right, behind, to the left; −1: none
  std::vector<Ref<Renderer>> wallpaper, wallpaperHalf;  // the faces, in the same order

 protected:
  void OnUpdate() override;

 private:
  void ShowParts();
  std::vector<Object*> PartsTowards(int room, const char* name) const;  // of its high and its low faces

  Height height_ = Height::Full;
  bool isGhost_ = false;
  float share_ = 1;  // of its height that stands now
};

}  // namespace casmora
