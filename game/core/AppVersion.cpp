/*
 * Cuts the device's version text at its last dot: "4.3.0.119745" gives "4.3.0" and "119745".
 * Without a dot, both parts are the whole text.
 */
#include "core/AppVersion.h"

#include "engine/platform/Device.h"

namespace casmora {

const std::string& AppVersion::CurrentAppVersion() {
  return engine::Device::Facts().version;
}

std::string AppVersion::BundleVersion() {
  const std::string& version = CurrentAppVersion();
  return version.substr(0, version.rfind('.'));
}

std::string AppVersion::BuildNumber() {
  const std::string& version = CurrentAppVersion();
  return version.substr(version.rfind('.') + 1);
}

}  // namespace casmora
