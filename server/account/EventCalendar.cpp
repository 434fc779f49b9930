/*
 * Works out which special event of a kind runs or comes next. An event called by StartEvent or cut
 * short by FinishEvent is stored and goes before the weekly calendar, which is computed anew from
 * the current time on each call. NextEvent joins the two, RunningEvent narrows that to what has
 * begun, and TakeNews reports it once for each player.
 */
#include "server/account/EventCalendar.h"

#include <algorithm>
#include <array>

#include "server/core/Days.h"

namespace server {
namespace {

constexpr int64_t kWeek = 7 * kDay;
constexpr std::array<std::string_view, 7> kWeekdays = {"monday", "tuesday",  "wednesday", "thursday",
                                                       "friday", "saturday", "sunday"};

// Whatever doesn't end like a ladder is a mini event.
EventKind KindOf(std::string_view type) {
  return type.ends_with("LadderEvent") ? EventKind::Ladder : EventKind::Mini;
}

std::string_view NameOf(EventKind kind) {
  return kind == EventKind::Ladder ? "ladder" : "mini";
}

// Made from type and start alone, so each call computes the same id for the same event. TakeNews
// needs that to recognise what a player has seen. A start of 5000 gives the ending 5.
std::string IdOf(const std::string& type, int64_t start) {
  return fmt::format("{}-{}", type, start / 1000);
}

int64_t LengthOf(const Call& call, const std::string& type) {
  for (const JSONObject& row : call.content.rewards.Objects("calendar")) {
    if (row.Text("type") == type) return row.Get<int64_t>("days") * kDay;
  }
  throw Refused("there is no such event");
}

// The one that a test has started or finished last.
std::optional<SpecialEvent> CalledEvent(const Call& call, EventKind kind) {
  const auto events = call.documents.Find("meta", "events");
  if (!events || !events->IsObject(NameOf(kind))) return {};
  const JSONObject event = events->Object(NameOf(kind));
  return SpecialEvent{event.Text("id"), event.Text("type"), event.Get<int64_t>("start"),
                      event.Get<int64_t>("end")};
}

// There is one place for each kind, so this replaces the event remembered before.
void Remember(const Call& call, const SpecialEvent& event) {
  call.documents.FindOrAdd("meta", "events")
      .Set(NameOf(KindOf(event.type)),
           JSONObject{{"id", event.id}, {"type", event.type}, {"start", event.start}, {"end", event.end}});
}

// The first one of the calendar that isn't over and begins at the earliest then.
std::optional<SpecialEvent> NextInCalendar(const Call& call, EventKind kind, int64_t earliest) {
  std::optional<SpecialEvent> next;
  // The Monday on which the current week began.
  const int64_t monday = NextMonday(call.now) - kWeek;
  for (const JSONObject& row : call.content.rewards.Objects("calendar")) {
    const std::string type = row.Text("type");
    if (KindOf(type) != kind) continue;
    const auto weekday = std::ranges::find(kWeekdays, row.Text("from")) - kWeekdays.begin();
    // Last week counts because an event can run past Monday: one from Saturday for three days ends
    // as Tuesday begins. Next week counts so that on Sunday the one of Monday is found.
    for (int64_t week : {-kWeek, int64_t{0}, kWeek}) {
      const int64_t start = monday + week + weekday * kDay, end = start + row.Get<int64_t>("days") * kDay;
      if (end > call.now && start >= earliest && (!next || start < next->start))
        next = SpecialEvent{IdOf(type, start), type, start, end};
    }
  }
  return next;
}

}  // namespace

std::optional<SpecialEvent> NextEvent(const Call& call, EventKind kind) {
  if (!call.account.HasFeature("specialEvents")) return {};
  const std::optional<SpecialEvent> called = CalledEvent(call, kind);
  // A called event that is over still matters: its end is the earliest start for the calendar. So
  // a calendar event cut short doesn't come back with its old start.
  const bool hasBegun = called && called->start <= call.now;
  if (hasBegun && call.now < called->end) return called;
  // Quiet accounts miss only the calendar; a called event has been returned above.
  if (call.account.Private().Get<bool>("quietEvents")) return {};
  std::optional<SpecialEvent> next = NextInCalendar(call, kind, hasBegun ? called->end : 0);
  return next && next->start <= call.now + kDay ? next : std::nullopt;
}

std::optional<SpecialEvent> RunningEvent(const Call& call, EventKind kind) {
  std::optional<SpecialEvent> event = NextEvent(call, kind);
  return event && event->start <= call.now ? event : std::nullopt;
}

bool TakeNews(const Call& call, EventKind kind) {
  const std::optional<SpecialEvent> event = RunningEvent(call, kind);
  JSONObject seen = call.account.Private().Object("seenEvents");
  // Only the last id of each kind is kept, which is enough as one event of a kind runs at a time.
  if (!event || seen.Text(NameOf(kind)) == event->id) return false;
  seen.Set(NameOf(kind), event->id);
  return true;
}

void StartEvent(const Call& call, const std::string& type) {
  // An unknown type is refused by LengthOf before anything is stored.
  Remember(call, {IdOf(type, call.now), type, call.now, call.now + LengthOf(call, type)});
}

void FinishEvent(const Call& call, EventKind kind) {
  std::optional<SpecialEvent> event = RunningEvent(call, kind);
  if (!event) return;
  // An event runs while the time is before its end, so with this end it is over at once. Storing
  // it does the same for one from the calendar.
  event->end = call.now;
  Remember(call, *event);
}

}  // namespace server
