#pragma once
#include <map>
#include <mutex>
#include <optional>
#include <string>
#include <string_view>

namespace content {

// A zip file to read from, by any number of threads.
class Archive {
 public:
  explicit Archive(const std::string& path);  // throws when there is none
  ~Archive();
  Archive(const Archive&) = delete;
  Archive& operator=(const Archive&) = delete;

  std::optional<std::string> Read(std::string_view file) const;

 private:
  struct Place {
    unsigned long directory, number;
  };
  void* zip_;
  std::map<std::string, Place, std::less<>> files_;
  mutable std::mutex reading_;
};

}  // namespace content
