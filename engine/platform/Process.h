#pragma once
#include <sys/types.h>

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// Another program that this one has started. They talk in lines: to its input, from its output.
class Process {
 public:
  explicit Process(std::vector<std::string> command);  // throws when it can't start
  ~Process();                                          // asks it to end, and waits for that
  Process(const Process&) = delete;

  void Write(std::string_view line) const;
  std::optional<std::string> Read();  // the next line, if there is a whole one already
  std::string WaitForLine();          // empty when it has ended without one
  bool HasEnded();
  int WaitForEnd(std::string& output);  // gives its status, and all that it has said since the last line
  void Kill();                          // as a power cut would

 private:
  bool Receive(int milliseconds);
  void Stop(int signal);

  pid_t id_ = 0;
  int input_ = -1, output_ = -1;
  std::string received_;
};

}  // namespace engine
