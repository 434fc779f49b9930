#include "server/core/Answers.h"

namespace server {

Answers::Answers(Database& database)
    : read_(database, "SELECT body FROM answers WHERE device=? AND call=?"),
      write_(database, "INSERT OR REPLACE INTO answers VALUES(?, ?, ?)"),
      // Calls come one at a time, and a few beside them.
      dropOld_(database,
               "DELETE FROM answers WHERE device=?1 AND rowid <= "
               "(SELECT rowid FROM answers WHERE device=?1 ORDER BY rowid DESC LIMIT 1 OFFSET 16)"),
      // Nobody asks again after a minute, however many are playing.
      dropOldest_(database, "DELETE FROM answers WHERE rowid < (SELECT max(rowid) FROM answers) - 200000") {}

std::optional<std::string> Answers::Find(const std::string& device, const std::string& call) {
  std::vector<std::string> found = read_(device, call);
  if (found.empty()) return std::nullopt;
  return std::move(found[0]);
}

void Answers::Keep(const std::string& device, const std::string& call, const std::string& answer) {
  write_(device, call, answer);
  dropOld_(device);
  dropOldest_();
}

}  // namespace server
