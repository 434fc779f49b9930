#pragma once
#include <string>

#include "engine/ui/InputField.h"
#include "engine/ui/UIImage.h"
#include "squads/GuildData.h"
#include "ui/CMRichTextUIHelper.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// The picture of a squad's insignia, or a house; the flag of its region, or null.
SpritePtr InsigniaOf(const std::string& guildInsigniaName);
SpritePtr FlagOf(const std::string& region);

// Characters for which many devices have no letters, such as pictures, become two blanks each,
// or one where the field is full.
void TakeOutRareCharacters(InputField& field);

// What players have written, as a part of one of the game's own labels.
std::string InLabel(const std::string& text);

// Who a squad is and whom it takes, wherever it is shown.
class GuildCard : public Component {
 public:
  void Show(const GuildData& guild);

  Ref<CMRichTextUIHelper> nameText, descriptionText;  // the second one may be missing
  Ref<CMTextUIHelper> membersText, statusText, requiredCityText, requiredStandingText;
  Ref<UIImage> insigniaImage, regionImage;
  bool asksShortly = false;  // "Waco Req." instead of "Waco"
};

}  // namespace casmora
