/*
 * Draws stored houses onto one sheet and writes it as a PNG. Each house is loaded into the running
 * house scene, photographed from its views and pasted into its cells before the next one replaces
 * it.
 */
#include "tools/ShowcaseSheet.h"

#include "core/GameConstants.h"
#include "data/Record.h"
#include "engine/render/Camera.h"
#include "engine/storage/Files.h"
#include "house/GameManagerScript.h"
#include "house/Surroundings.h"
#include "house/camera/HouseCamera.h"
#include "showcase/HousePhotos.h"
#include "showcase/VotingPictures.h"
#include "ui/hud/Trips.h"

namespace casmora {

namespace {

constexpr int kWidth = 560, kHeight = 400, kGap = 8;

// Copies row by row at four bytes a pixel and doesn't clip, so the picture must fit into the sheet
// at this place.
void Paste(Image& sheet, const Image& picture, int left, int top) {
  for (int y = 0; y < picture.height; ++y)
    std::copy_n(picture.At(0, y), 4 * picture.width, sheet.At(left, top + y));
}

}  // namespace

Task DrawShowcases(std::string file, int first, int count) {
  const auto list =
      JSONObject::Parse(*Files::Read(GameConstants::ContentFolder() / "showcases.json")).Objects("houses");
  const int last = std::min(static_cast<int>(list.size()), first + count);
  constexpr int kPerLine = 2;  // houses
  // Rounds up, so five houses take three lines.
  const int lines = (last - first + kPerLine - 1) / kPerLine;
  Image sheet(kPerLine * 3 * (kWidth + kGap) + kGap, lines * (kHeight + kGap));
  GameManagerScript& scene = *GameManagerScript::S();
  for (int i = first; i < last; ++i) {
    const auto house = std::make_shared<HouseDataInstance>(
        ReadRecord<HouseDataInstance>(list[static_cast<size_t>(i)].Object("house")));
    // The state is set before the template loads and the street is shown, and the pictures come
    // last.
    Hud::SetHouseState(house, false, false);
    co_await scene.LoadTemplateForVoting(house->houseTemplate, true);
    VotingPictures::ShowStreetOf(*house);
    for (HouseCameraType view : kHouseViews) {
      HousePhotos::Show(view, *HouseViews::Find(*house, view));
      const Image picture = scene.houseCamera->Get<Camera>()->TakePicture(kWidth, kHeight);
      const int column = (i - first) % kPerLine * 3 + static_cast<int>(view), line = (i - first) / kPerLine;
      Paste(sheet, picture, kGap + column * (kWidth + kGap), line * (kHeight + kGap));
    }
    co_await NextFrame();
  }
  Files::Write(file, EncodePng(sheet));
}

}  // namespace casmora
