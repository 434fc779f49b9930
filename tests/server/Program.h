// casmora-server as a process of its own, and a player's way to it.
#pragma once
#include <sys/types.h>

#include <filesystem>
#include <string>

#include "tests/server/Player.h"

namespace server {

// A folder for one test.
struct Folder {
  Folder();
  ~Folder();
  std::filesystem::path path;
};

class Program {
 public:
  static bool IsBuilt();

  explicit Program(const std::filesystem::path& data);  // returns when it serves
  ~Program();                                           // ends it cleanly

  void Kill();  // as a power cut would
  int End();    // its exit status
  std::string address;

 private:
  pid_t process_ = 0;
};

// Throws when there is no answer. Calls of one transport share their connection.
Transport Over(const std::string& address);

}  // namespace server
