#pragma once
#include <chrono>

#include "tests/server/Program.h"

namespace server {

// How long one small write to the disk takes, in ms: no call that changes something can be faster.
inline double DiskWrite() {
  constexpr int kWrites = 100;
  Folder folder;
  int file = open((folder.path / "file").c_str(), O_CREAT | O_WRONLY, 0600);
  std::string page(4096, 'x');
  const auto start = std::chrono::steady_clock::now();
  for (int i = 0; i < kWrites; ++i) {
    if (write(file, page.data(), page.size()) < 0 || fdatasync(file))
      throw std::runtime_error("the disk is full");
  }
  double each =
      std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count() / kWrites;
  close(file);
  return each;
}

}  // namespace server
