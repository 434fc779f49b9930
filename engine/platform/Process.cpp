/*
 * Starts a program with pipes as its standard input and output, and collects it when it ends.
 * Receive adds what comes to received_, from which Read and WaitForLine cut lines and WaitForEnd
 * takes the rest. An id_ of 0 means that the program has been collected, so that it is neither
 * signalled nor waited for again.
 */
#include "engine/platform/Process.h"

#include <fcntl.h>
#include <poll.h>
#include <signal.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <array>
#include <stdexcept>
#include <utility>

namespace engine {

Process::Process(std::vector<std::string> command) {
  std::array<int, 2> in{}, out{};
  if (pipe2(in.data(), O_CLOEXEC) || pipe2(out.data(), O_CLOEXEC)) throw std::runtime_error("no pipe");
  posix_spawn_file_actions_t actions;
  posix_spawn_file_actions_init(&actions);
  posix_spawn_file_actions_adddup2(&actions, in[0], STDIN_FILENO);
  posix_spawn_file_actions_adddup2(&actions, out[1], STDOUT_FILENO);
  std::vector<char*> arguments;
  for (std::string& argument : command) arguments.push_back(argument.data());
  arguments.push_back(nullptr);
  int failed = posix_spawn(&id_, arguments[0], &actions, nullptr, arguments.data(), environ);
  posix_spawn_file_actions_destroy(&actions);
  // The program's ends must be closed here: while this side held out[1], output_ would never come
  // to its end and WaitForLine could wait for ever.
  close(in[0]);
  close(out[1]);
  input_ = in[1];
  output_ = out[0];
  if (failed) throw std::runtime_error(command[0] + " doesn't start");
}

Process::~Process() {
  Stop(SIGTERM);
  close(input_);
  close(output_);
}

// It may have ended: then nobody reads this.
void Process::Write(std::string_view line) const {
  std::string text = std::string(line) + "\n";
  for (size_t sent = 0; sent < text.size();) {
    ssize_t count = write(input_, text.data() + sent, text.size() - sent);
    if (count <= 0) return;
    sent += static_cast<size_t>(count);
  }
}

std::optional<std::string> Process::Read() {
  while (Receive(0)) {
  }
  // From "ab\ncd" this gives "ab" and keeps "cd" until the rest of its line comes.
  size_t end = received_.find('\n');
  if (end == std::string::npos) return std::nullopt;
  std::string line = received_.substr(0, end);
  received_.erase(0, end + 1);
  return line;
}

std::string Process::WaitForLine() {
  while (received_.find('\n') == std::string::npos && Receive(-1)) {
  }
  return Read().value_or("");
}

// False when nothing has come.
bool Process::Receive(int milliseconds) {
  pollfd waiting{output_, POLLIN, 0};
  // At the end of the output poll returns at once and read gives 0, which ends the callers' loops.
  if (poll(&waiting, 1, milliseconds) <= 0) return false;
  std::array<char, 4096> part{};
  ssize_t count = read(output_, part.data(), part.size());
  if (count <= 0) return false;
  received_.append(part.data(), static_cast<size_t>(count));
  return true;
}

bool Process::HasEnded() {
  if (id_ != 0 && waitpid(id_, nullptr, WNOHANG) == id_) id_ = 0;
  return id_ == 0;
}

int Process::WaitForEnd(std::string& output) {
  // The output is read to its end first, since a program blocked on a full pipe couldn't end. The
  // status is as waitpid gives it: exit code 3 comes as 768 on Linux.
  while (Receive(-1)) {
  }
  output = std::exchange(received_, {});
  int status = 0;
  if (id_ != 0) waitpid(std::exchange(id_, 0), &status, 0);
  return status;
}

void Process::Kill() {
  Stop(SIGKILL);
}

void Process::Stop(int signal) {
  if (id_ == 0) return;
  kill(id_, signal);
  waitpid(std::exchange(id_, 0), nullptr, 0);
}

}  // namespace engine
