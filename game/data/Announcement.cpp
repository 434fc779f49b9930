/*
 * Fills an announcement member by member, so that a throw midway leaves those read before it,
 * which are logged and returned.
 */
#include "data/Announcement.h"

#include "data/Record.h"

namespace casmora {

Announcement Announcement::Read(const JSONObject& object) {
  Announcement announcement;
  RecordReader reader(object);
  try {
    announcement.List(reader);
  } catch (const std::exception&) {
    log::Error("Failed parsing announcement. Result before fail: {}", WriteRecord(announcement).ToText());
  }
  return announcement;
}

}  // namespace casmora
