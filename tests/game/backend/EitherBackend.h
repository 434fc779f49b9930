/*
 * Lets one test body run against a backend in the same process or against a separate server
 * program, chosen by the test parameter. SetUp starts the program and points the client to it,
 * Until waits in the way that suits the choice, and TearDown puts the client back.
 */
#pragma once
#include <chrono>
#include <string_view>

#include "backend/CMServerClient.h"
#include "core/GameConstants.h"
#include "tests/game/backend/Session.h"
#include "tests/server/Program.h"

namespace casmora {

// The same story with the backend in the game's own process, and with the server program.
class EitherBackend : public Session, public testing::WithParamInterface<const char*> {
 protected:
  bool IsOverNetwork() const { return std::string_view(GetParam()) == "network"; }

  void SetUp() override {
    Session::SetUp();
    if (!IsOverNetwork()) return;
    if (!server::Program::IsBuilt()) GTEST_SKIP() << "casmora-server is not part of this build";
    program_.emplace(folder_ / "server");
    CMServerClient::currentServerType = ServerType::LOCAL;
    GameConstants::SetLocalServer(program_->address);
  }
  void TearDown() override {
    // The program works in a folder inside the session's, so it ends before the session cleans up.
    program_.reset();
    Session::TearDown();
    CMServerClient::currentServerType = ServerType::PRODUCTION3;
  }

  // A server program answers in its own time.
  bool Until(const std::function<bool()>& condition, float seconds = 10) override {
    auto latest = std::chrono::steady_clock::now() + std::chrono::seconds(20);
    while (IsOverNetwork() && !condition() && std::chrono::steady_clock::now() < latest) RunFrame(0.001f);
    // Over the network the waiting is done by now, in real time, and seconds is not used; this
    // asks one last time.
    return Session::Until(condition, IsOverNetwork() ? 0 : seconds);
  }

  void LoseConnection() {
    backend_.reset();
    program_.reset();
  }

 private:
  std::optional<server::Program> program_;
};

inline const auto kBothBackends = testing::Values("process", "network");
// Becomes part of the test name, so the parameters may hold only letters, digits and underscores.
inline std::string NameOfBackend(const testing::TestParamInfo<const char*>& info) {
  return info.param;
}

}  // namespace casmora
