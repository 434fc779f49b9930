#include "hub/NativeShare.h"

#include "core/Engine.h"
#include "engine/platform/Outside.h"
#include "hub/TitleData.h"

namespace casmora {

void SetupNativeShare(const std::string& bodyText) {
  const JSONObject sharing = ReadTitleData("Share");
  Outside::Ask(Service::Share, {{"text", bodyText + " " + sharing.Text("link")},
                                {"title", sharing.Text("title")},
                                {"subject", sharing.Text("subject")}});
}

}  // namespace casmora
