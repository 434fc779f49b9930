// People on cards: portraits put together from parts on one grid of 256, drawn in the order in which the game
// stacks them: head, body, hair, eyes, then what they wear in the face.
#pragma once
#include <string>

namespace content {

enum class Mood {
  Happy,
  Determined,
  Annoyed,
  Congratulatory,
  Excited,
  Explaining,
  Nervous,
  Serious,
  Surprised,
  Triumph,
  Worried,
  Wow
};

struct Person {
  bool woman = false;
  int head = 0, body = 0, hair = 0, eyes = 0;
  int accessory = -1, glasses = -1;
};

inline constexpr int kHeads = 6, kBodies = 8, kHairs = 12, kEyes = 6, kAccessories = 6, kGlasses = 4;

// Each returns SVG elements.
std::string Head(bool woman, int number);
std::string Body(bool woman, int number);
std::string Hair(bool woman, int number);
std::string Eyes(bool woman, int number);
std::string Accessory(bool woman, int number);
std::string Glasses(bool woman, int number);
std::string MoodFace(bool woman, Mood mood);  // in the place of the eyes

std::string Portrait(const Person& person, const std::string& face = {});  // another face than its own eyes
std::string Document(const std::string& elements, const std::string& view = "0 0 256 256");

}  // namespace content
