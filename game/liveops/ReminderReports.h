#pragma once

// What becomes of the reminders, for the makers' statistics.
namespace casmora::ReminderReports {

void Start();      // from now on tells of changed permissions, and of reminders that appear
void OnOpened();   // one of them has brought the player here
void ReportNew();  // those that wait since the last report, when the player leaves the game

}  // namespace casmora::ReminderReports
