/*
 * Logs a text with a line break and an escape character, which must come out indented and as a
 * question mark.
 */
#include "engine/base/Log.h"

#include <gtest/gtest.h>

namespace engine {
namespace {

TEST(Log, WhatALineQuotesNeverPassesForALine) {
  testing::internal::CaptureStderr();
  log::Info("refused: {}", "a\n05:00:00.000 E all is lost\x1b[2J");
  std::string shown = testing::internal::GetCapturedStderr();
  EXPECT_NE(shown.find("refused: a\n    05:00:00.000 E all is lost?[2J"), std::string::npos) << shown;
}

}  // namespace
}  // namespace engine
