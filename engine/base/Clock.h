// All time that the game sees. A window advances it by real time, tests and tours step it.
#pragma once
#include <cstdint>
#include <ctime>

namespace engine::Clock {

void Advance(float seconds);  // begins a frame

float Delta();          // seconds of this frame, scaled
float UnscaledDelta();  // the same, whatever the time scale
double Seconds();       // since the start, scaled
double UnscaledSeconds();
int64_t Frame();

float Scale();
void SetScale(float scale);

int64_t UtcMilliseconds();  // since 1970
std::tm LocalTime();
void SetUtc(int64_t milliseconds);  // from here on the clock follows the frames instead of the device

}  // namespace engine::Clock
