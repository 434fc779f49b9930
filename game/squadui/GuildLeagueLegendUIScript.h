#pragma once
#include <string>

#include "engine/ui/RecyclingList.h"
#include "engine/ui/UIImage.h"
#include "squads/Squad.h"
#include "ui/CMTextUIHelper.h"
#include "ui/Rows.h"

namespace casmora {

// One division of the league, and what it gives to the members of its squads.
class GuildLeagueLegendTabScript : public Component {
 public:
  using GuildLeague = Squad::GuildLeague;

  void Setup(GuildLeague league);

  static GuildLeague BaseOf(GuildLeague league);  // the league to which a division belongs
  struct SplitText {
    std::string league, numeral;  // "MAJOR LEAGUE", "II"
  };
  static SplitText GetLeagueSplitText(GuildLeague league);
  static SpritePtr GetLeagueIcon(GuildLeague league);
  // Where two halves of a title part: at the blank in its middle; -1 without one.
  static int GetMiddleSpaceIndex(const std::string& text);

  std::string pictures = "card_league_legend_";  // of the backgrounds, before the league's name
  Ref<UIImage> backgroundImage, headerImage;
  Ref<CMTextUIHelper> headerLeftText, headerRightText, headerNumberText;
  Ref<CMTextUIHelper> workerText, capitalText, cloutText;
};

// All divisions, the highest first. It opens at that of the player's squad.
class GuildLeagueLegendUIScript : public Component {
 public:
  Rows<GuildLeagueLegendTabScript> leagues;
  Ref<RecyclingList> list;

 protected:
  void OnEnable() override;
};

}  // namespace casmora
