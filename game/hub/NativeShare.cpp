#include "hub/NativeShare.h"

#include "core/The.h"
#include "engine/platform/Outside.h"
#include "hub/TitleTables.h"

namespace casmora {

void SetupNativeShare(const std::string& bodyText) {
  const auto& sharing = The<TitleTables>().SharingData;
  Outside::Ask(Service::Share, {{"text", bodyText + " " + sharing.at("link")},
                                {"title", sharing.at("title")},
                                {"subject", sharing.at("subject")}});
}

}  // namespace casmora
