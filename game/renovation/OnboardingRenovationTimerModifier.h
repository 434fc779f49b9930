#pragma once

// The first houses of a city are renovated in less time, so that new players see results.
namespace casmora::OnboardingRenovationTimerModifier {

void SetupTitleData();

// For the player's city and the houses that he has sold there; the last entry holds from there on.
float GetMultiplier();
bool IsOverrideTimer();

}  // namespace casmora::OnboardingRenovationTimerModifier
