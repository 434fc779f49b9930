/*
 * Joins the caller's text with the link from the title data and passes it to the share service.
 */
#include "hub/NativeShare.h"

#include "core/Engine.h"
#include "engine/platform/Outside.h"
#include "hub/TitleData.h"

namespace casmora {

void SetupNativeShare(const std::string& bodyText) {
  const JSONObject sharing = ReadTitleData("Share");
  std::string text = bodyText + " " + sharing.Text("link");
  // "Play with me:" without a link becomes "Play with me."
  if (text.ends_with(": ")) text.replace(text.size() - 2, 2, ".");  // there is no link yet
  Outside::Ask(Service::Share,
               {{"text", text}, {"title", sharing.Text("title")}, {"subject", sharing.Text("subject")}});
}

}  // namespace casmora
