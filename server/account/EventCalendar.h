#pragma once
#include <optional>
#include <string>

#include "server/core/Call.h"

namespace server {

// Every week has the same special events: ladders, on which players compete, and mini events, which change a
// rule for a while. One of each can run at a time.
enum class EventKind { Ladder, Mini };
constexpr double kDoubleGrease = 2;  // what a mini event makes of collected elbow grease

struct SpecialEvent {
  std::string id, type;
  int64_t start = 0, end = 0;
};

// The one that runs, or else the one that begins within a day. Nobody has events before he has unlocked them.
std::optional<SpecialEvent> NextEvent(const Call& call, EventKind kind);
std::optional<SpecialEvent> RunningEvent(const Call& call, EventKind kind);
// Once for each player and event, as soon as it runs.
bool TakeNews(const Call& call, EventKind kind);

// For tests: one that begins now, in place of those of the calendar; and the end of what runs.
void StartEvent(const Call& call, const std::string& type);
void FinishEvent(const Call& call, EventKind kind);

}  // namespace server
