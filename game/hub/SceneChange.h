#pragma once
#include <functional>
#include <string>

namespace casmora {

enum class LoadingScreenType { None, Clouds, CarnivalIn, CarnivalOut };

// Changes of scene within the game, each below its loading screen.
namespace Loading {

constexpr const char* startingScene = "SplashScreen";
constexpr const char* tutorialScene = "DedicatedTutorial";
constexpr const char* mainMenuScene = "MainMenu";

void ChangeScene(const std::string& scene, std::function<void()> callback = {});
bool IsLoading();
void HideInGameLoadingScreen(bool hide);

}  // namespace Loading
}  // namespace casmora
