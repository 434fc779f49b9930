#pragma once
#include <string>

#include "data/Announcement.h"

namespace casmora {

// How an announcement looks: its texts are "..._header" and "..._body" in the tables.
struct AnnouncementLook {
  Announcement::Type type;
  std::string text, picture;

  static const AnnouncementLook* Of(Announcement::Type type);  // null for none
};

}  // namespace casmora
