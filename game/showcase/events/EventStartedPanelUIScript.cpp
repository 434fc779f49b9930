/*
 * Fills a panel for one of three kinds of event, then counts down to the event's end on each
 * update. Setup picks the icon, header and body lines by type and stores that type, which OnUpdate
 * needs to know whose end time to read. The panel closes on the player's tap, when the event no
 * longer runs, or when its end time has come.
 */
#include "showcase/events/EventStartedPanelUIScript.h"

#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "showcase/VotingManager.h"
#include "ui/ButtonSounds.h"

namespace casmora {

DESCRIBE(EventStartedPanelUIScript) {
  Field("profitIcon", &EventStartedPanelUIScript::profitIcon);
  Field("cloutIcon", &EventStartedPanelUIScript::cloutIcon);
  Field("greaseIcon", &EventStartedPanelUIScript::greaseIcon);
  Field("Title", &EventStartedPanelUIScript::headerText);
  Field("durationText", &EventStartedPanelUIScript::durationText);
  Field("bodyTexts", &EventStartedPanelUIScript::bodyTexts);
  Action("ClosePanel", &EventStartedPanelUIScript::ClosePanel);
}

namespace {

std::string Text(const char* key) {
  return GameText(key);
}

std::vector<std::string> Lines(EventType type) {
  switch (type) {
    case EventType::elbowGreaseEvent:
      return {Text("announcementElbowGrease_body")};
    case EventType::cloutLadderEvent:
      // The duration is divided by HourMS, so the sentence gets hours.
      return {Text("cloutLadderEventStarted_body1"),
              GameText("cloutLadderEventStarted_body2",
                       The<VotingManager>().cloutEventVotingDuration / GameConstants::HourMS),
              Text("cloutLadderEventStarted_body3")};
    case EventType::profitLadderEvent:
      return {Text("eventStarted_body1"), Text("eventStarted_body2"), Text("eventStarted_body3")};
  }
  return {};
}

const char* Header(EventType type) {
  if (type == EventType::elbowGreaseEvent) return "elbowGreaseEvent_menuHeader";
  return type == EventType::cloutLadderEvent ? "cloutLadderEventStarted_header" : "eventStarted_header";
}

}  // namespace

void EventStartedPanelUIScript::Setup(const EventType& type) {
  eventType_ = type;
  profitIcon->SetActive(type == EventType::profitLadderEvent);
  cloutIcon->SetActive(type == EventType::cloutLadderEvent);
  greaseIcon->SetActive(type == EventType::elbowGreaseEvent);
  headerText->SetText(Text(Header(type)));
  std::vector<std::string> lines = Lines(type);
  // There can be fewer lines than texts: elbow grease has one, so on a panel with three texts the
  // other two are set to empty strings and keep nothing of an earlier event. Lines beyond the
  // number of texts are dropped, which keeps the index below in range.
  lines.resize(bodyTexts.size());
  for (size_t i = 0; i < lines.size(); ++i) bodyTexts[i]->SetText(lines[i]);
}

void EventStartedPanelUIScript::OnUpdate() {
  if (!GameRuns() || IsLeaving()) return;
  const EventManager& events = The<EventManager>();
  if (!events.IsRunning(eventType_)) return ShowHide(false);
  const uint64_t now = GameClock::Now(), end = eventType_ == EventType::elbowGreaseEvent
                                                   ? events.activeMiniEvent->eventEndTime
                                                   : events.activeEvent->eventDetails.eventEndTime;
  // Both times are unsigned, so this has to come before the subtraction: with an end just behind
  // now, end - now would wrap around to a huge number.
  if (end <= now) return ShowHide(false);
  durationText->SetText(Text("endsIn") + " " + GameUtility::FormatTime(end - now));
}

void EventStartedPanelUIScript::ClosePanel() {
  if (IsLeaving()) return;
  PlaySound_Select();
  ShowHide(false);
}

}  // namespace casmora
