// A game that has just been started, with a backend of its own and without any scene.
#pragma once
#include <gtest/gtest.h>
#include <functional>
#include <optional>
#include <utility>

#include "backend/CloudStorageDataManager.h"
#include "backend/GamesServiceSignIn.h"
#include "backend/LocalBackend.h"
#include "engine/app/Tour.h"
#include "engine/platform/Outside.h"
#include "engine/scene/Frame.h"
#include "engine/storage/Files.h"
#include "engine/storage/Preferences.h"

namespace casmora {

class Session : public testing::Test {
 protected:
  void SetUp() override;
  void TearDown() override;

  void Start();
  void SignIn();

  // Steps the game until it holds, for some seconds of its time.
  virtual bool Until(const std::function<bool()>& condition, float seconds = 10) {
    constexpr float kFrame = 1.0f / 60;
    for (float t = 0; t < seconds; t += kFrame) {
      if (condition()) return true;
      RunFrame(kFrame);
    }
    return condition();
  }

  // The answer to an operation, or nothing and the reason in `refusal`.
  template <typename Operation, typename... Values>
  std::optional<JSONObject> Ask(const Operation& operation, const Values&... values) {
    std::optional<JSONObject> answer;
    refusal.reset();
    operation(
        values..., [&](const JSONObject& given) { answer = given; },
        [&](const std::string& why) { refusal = why; });
    Until([&] { return answer || refusal; });
    return answer;
  }
  std::optional<std::string> refusal;

  std::filesystem::path folder_;
  std::unique_ptr<LocalBackend> backend_;
};

}  // namespace casmora
