#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <string>

#include "core/Engine.h"
#include "engine/storage/Files.h"
#include "server/core/FolderLock.h"

namespace casmora {

// What a designer hasn't saved yet is kept on the disk, so that neither a closed window nor a crash loses it.
// The next window of that tool offers it. Each of several windows has a draft of its own.
class Draft : public Component {
 public:
  using Write = std::function<std::string()>;  // gives the work; nothing while all of it is saved
  using Read = std::function<std::optional<std::string>(const std::string& text)>;  // returns why it can't
  void Keep(const std::string& name, Write write, Read read);

 protected:
  void OnUpdate() override;
  void OnDisable() override { Store(); }  // also when the window is closed

 private:
  void FindPlace(const std::string& name);
  void Offer();
  void Store();

  Write write_;
  Read read_;
  Files::Path folder_;
  std::unique_ptr<server::FolderLock> lock_;
  std::string left_;    // from last time, until the designer has decided about it
  std::string stored_;  // what the file has
  double storesAt_ = 0;
};

}  // namespace casmora
