#pragma once
#include <optional>
#include <string>

#include "data/Backup.h"
#include "engine/storage/Files.h"

// The player's records in one file on the device. Tools and support read and write it; the game itself lives
// from what the server keeps.
namespace casmora::PlayerBackup {

Files::Path PathOf(const std::string& playerId);

void WriteBackup(Backup backup);                                // as that of the present player
std::optional<Backup> RetrieveBackup(const Files::Path& path);  // nothing when it is damaged or another's

}  // namespace casmora::PlayerBackup
