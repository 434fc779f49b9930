// casmora-server as a process of its own, and a player's way to it.
#pragma once
#include <curl/curl.h>
#include <fcntl.h>
#include <signal.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <memory>
#include <stdexcept>
#include <string>

#include "tests/server/Player.h"

namespace server {

// A folder for one test.
struct Folder {
  Folder() {
    std::string pattern = (std::filesystem::temp_directory_path() / "casmora-XXXXXX").string();
    // mkdtemp puts the unique name over the six X's in place, so it needs a string that can be
    // written to, and `path` is taken only afterwards.
    if (!mkdtemp(pattern.data())) throw std::runtime_error("no folder for the test");
    path = pattern;
  }
  // Declare the Folder before the Program or Home that uses it. Then that one is destroyed first,
  // and nobody works in the folder when it goes.
  ~Folder() { std::filesystem::remove_all(path); }

  std::filesystem::path path;
};

class Program {
 public:
  // Built beside the program that runs now.
  static std::filesystem::path File() {
    // The link leads to the running test itself, so the working directory doesn't matter.
    return std::filesystem::read_symlink("/proc/self/exe").parent_path() / "casmora-server";
  }
  static bool IsBuilt() { return std::filesystem::exists(File()); }

  // Returns when it serves. Without the packed content it knows no prices, and work is done at once.
  explicit Program(const std::filesystem::path& data,
                   const std::filesystem::path& packed = Settings().packed) {
    int ends[2];
    // With O_CLOEXEC the child inherits neither end of the pipe. It keeps only the copy that
    // adddup2 makes as its standard output.
    if (pipe2(ends, O_CLOEXEC)) throw std::runtime_error("no pipe");
    posix_spawn_file_actions_t actions;
    posix_spawn_file_actions_init(&actions);
    posix_spawn_file_actions_adddup2(&actions, ends[1], STDOUT_FILENO);
    // `arguments` points into these strings, so they have to live until posix_spawn has returned.
    std::string program = File().string(), folder = data.string(), content = packed.string();
    // Port 0 lets the system choose a free one, so the true address has to come from the server's
    // first line.
    const char* arguments[] = {program.c_str(), "--data",        folder.c_str(), "--port", "0",
                               "--packed",      content.c_str(), nullptr};
    int failed =
        posix_spawn(&process_, program.c_str(), &actions, nullptr, const_cast<char**>(arguments), environ);
    posix_spawn_file_actions_destroy(&actions);
    // As long as this side held the writing end too, fgets would wait forever for a server that
    // ended without a word.
    close(ends[1]);
    std::unique_ptr<FILE, int (*)(FILE*)> output(fdopen(ends[0], "r"), fclose);
    char line[200] = "";
    if (failed || !fgets(line, sizeof line, output.get())) {
      throw std::runtime_error("casmora-server doesn't start");
    }
    // sizeof "ready" is 6, five letters and the closing null, which is just the length of "ready"
    // and the space behind it. The rest is the address, and pop_back takes off the line break.
    // Paths are appended directly, so the address has to end in a slash.
    address = std::string(line).substr(sizeof "ready");
    address.pop_back();
  }
  ~Program() {
    // After Kill or End `process_` is 0, and there is nothing left to stop.
    if (process_) End();
  }

  void Kill() { Stop(SIGKILL); }  // as a power cut would
  int End() { return Stop(SIGTERM); }
  pid_t Id() const { return process_; }

  std::string address;

 private:
  // Waits until the process is gone, so its data can be opened again at once. Returns the exit
  // code, or -1 if a signal ended it. `process_` becomes 0 here, and kill takes 0 for the caller's
  // whole process group, so only one of Kill and End may be called, and once.
  int Stop(int signal) {
    int status = 0;
    kill(process_, signal);
    waitpid(std::exchange(process_, 0), &status, 0);
    return WIFEXITED(status) ? WEXITSTATUS(status) : -1;
  }

  pid_t process_ = 0;
};

// Throws when there is no answer.
inline Transport Over(const std::string& address) {
  // Copies of the transport share this one handle, which libcurl doesn't allow two threads to use
  // at once. A second thread needs a transport or handle of its own.
  std::shared_ptr<CURL> curl(curl_easy_init(), curl_easy_cleanup);
  return [address, curl](const Request& request) {
    auto append = [](char* data, size_t size, size_t count, void* text) {
      static_cast<std::string*>(text)->append(data, size * count);
      return size * count;
    };
    Answer answer;
    // Takes out the "Expect: 100-continue" header, with which libcurl may hold back a larger body
    // until the server agrees.
    curl_slist* headers = curl_slist_append(nullptr, "Expect:");
    for (const auto& [name, value] : request.headers) {
      headers = curl_slist_append(headers, (name + ": " + value).c_str());
    }
    curl_easy_setopt(curl.get(), CURLOPT_URL, (address + request.path).c_str());
    // Keeps libcurl from resolving "/../" and "/./", so the server sees the path as the test wrote
    // it.
    curl_easy_setopt(curl.get(), CURLOPT_PATH_AS_IS, 1L);
    curl_easy_setopt(curl.get(), CURLOPT_HTTPHEADER, headers);
    curl_easy_setopt(curl.get(), CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(curl.get(), CURLOPT_TIMEOUT, 20L);
    // The handle remembers its options from one request to the next, so GET or POST has to be
    // chosen anew each time.
    if (request.body.empty()) {
      curl_easy_setopt(curl.get(), CURLOPT_HTTPGET, 1L);
    } else {
      // The size is given because libcurl would otherwise stop at the first null byte. The body
      // isn't copied, and `request` outlives the transfer.
      curl_easy_setopt(curl.get(), CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(request.body.size()));
      curl_easy_setopt(curl.get(), CURLOPT_POSTFIELDS, request.body.data());
    }
    // The plus turns the lambda into a plain function pointer, which a variadic function such as
    // curl_easy_setopt needs.
    curl_easy_setopt(curl.get(), CURLOPT_WRITEFUNCTION, +append);
    curl_easy_setopt(curl.get(), CURLOPT_WRITEDATA, &answer.body);
    CURLcode code = curl_easy_perform(curl.get());
    long status = 0;
    curl_easy_getinfo(curl.get(), CURLINFO_RESPONSE_CODE, &status);
    curl_slist_free_all(headers);
    // If a status came before the transfer broke off, the answer is returned with the part of the
    // body that arrived.
    if (code != CURLE_OK && status == 0) throw std::runtime_error(curl_easy_strerror(code));
    answer.http = static_cast<int>(status);
    return answer;
  };
}

}  // namespace server
