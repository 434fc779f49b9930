/*
 * Gathers facts about the machine once, at the first call of Facts, and hands out a reference, so
 * later writes are seen by all callers. The device's id is made on first use and kept in a JSON
 * file.
 */
#include "engine/platform/Device.h"

#include <sys/utsname.h>
#include <unistd.h>

#include <cstdlib>

#include "engine/base/Strings.h"
#include "engine/crypto/Encoding.h"
#include "engine/crypto/Hash.h"
#include "engine/storage/JSONFile.h"

namespace engine {
namespace {

// The first matching prefix wins, so zh_TW and zh_HK must stand before zh: "zh_TW.UTF-8" is
// traditional, "zh_CN.UTF-8" simplified.
constexpr std::pair<std::string_view, std::string_view> kLanguages[] = {
    {"zh_TW", "ChineseTraditional"},
    {"zh_HK", "ChineseTraditional"},
    {"zh", "ChineseSimplified"},
    {"ar", "Arabic"},
    {"fr", "French"},
    {"de", "German"},
    {"id", "Indonesian"},
    {"it", "Italian"},
    {"ja", "Japanese"},
    {"ko", "Korean"},
    {"nb", "Norwegian"},
    {"nn", "Norwegian"},
    {"no", "Norwegian"},
    {"pt", "Portuguese"},
    {"ru", "Russian"},
    {"es", "Spanish"},
    {"sv", "Swedish"},
    {"tr", "Turkish"},
};

std::string Language() {
  for (const char* variable : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
    const char* value = std::getenv(variable);
    if (!value || !*value) continue;
    for (auto [code, name] : kLanguages) {
      if (std::string_view(value).starts_with(code)) return std::string(name);
    }
    // The first variable that is set decides, even with no match: LC_ALL=C gives English whatever
    // LANG says.
    break;
  }
  return "English";
}

DeviceFacts FindOut() {
  DeviceFacts facts;
  utsname system{};
  uname(&system);
  facts.platform = system.sysname;
  auto product = Files::Read("/sys/devices/virtual/dmi/id/product_name");
  facts.model = Trim(product.value_or(""));
  if (facts.model.empty()) facts.model = system.machine;
  facts.language = Language();
  constexpr long kMegabyte = 1 << 20;
  // Divides by pages per megabyte: with pages of 4096 bytes that is 256, so 2097152 pages give
  // 8192.
  facts.memoryMegabytes = static_cast<int>(sysconf(_SC_PHYS_PAGES) / (kMegabyte / sysconf(_SC_PAGESIZE)));
  facts.isDebugBuild = std::getenv("CASMORA_DEBUG") != nullptr;
  return facts;
}

}  // namespace

DeviceFacts& Device::Facts() {
  static DeviceFacts facts = FindOut();
  return facts;
}

std::string Device::Id() {
  static JSONFile file("device.json");
  if (!file.Read().Has("id")) {
    // 16 random bytes make 32 hex digits, saved at once so that the next start finds the same id.
    file.Change().Set("id", ToHex(RandomBytes(16)));
    file.Save();
  }
  return file.Read().Text("id");
}

}  // namespace engine
