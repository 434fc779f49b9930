#pragma once

// The people who help players. They see who is asking and what he owns.
namespace casmora::SupportDeskManager {

void ShowSupportFAQ();
void ShowSupportConversation();

}  // namespace casmora::SupportDeskManager
