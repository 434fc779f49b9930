/*
 * Photographs a host from the chest up, once for each of twelve faces. A table gives the hosts
 * their colours, hair and what they wear, another gives the faces. DrawHost takes the first
 * picture in full; the later ones start as copies of it and have just a box around the face done
 * again, so whatever lies outside that box must not depend on the face.
 */
#include "contentbuilder/art/Hosts.h"

#include <algorithm>
#include <array>
#include <stdexcept>

#include "contentbuilder/art/Hair.h"

namespace content {
namespace {

// The pictures come out in this order, which is also that of Mood in the header: a new face
// belongs at the same place in both.
constexpr std::array<Face, 12> kFaces = {{{0.02f, 0, Eyes::Open, Mouth::Grin},          // happy
                                          {-0.02f, 0.06f, Eyes::Open, Mouth::Smile},    // determined
                                          {-0.04f, 0.08f, Eyes::Narrow, Mouth::Sad},    // annoyed
                                          {0.05f, 0, Eyes::Smiling, Mouth::Laugh},      // congratulatory
                                          {0.08f, 0, Eyes::Wide, Mouth::Laugh},         // excited
                                          {0.04f, -0.02f, Eyes::Open, Mouth::Grin},     // explaining
                                          {0.03f, -0.07f, Eyes::Open, Mouth::Wavy},     // nervous
                                          {-0.02f, 0.02f, Eyes::Open, Mouth::Flat},     // serious
                                          {0.1f, 0, Eyes::Wide, Mouth::Round},          // surprised
                                          {0.02f, 0.05f, Eyes::Smiling, Mouth::Laugh},  // triumph
                                          {0.05f, -0.09f, Eyes::Open, Mouth::Sad},      // worried
                                          {0.13f, 0, Eyes::Wide, Mouth::Round}}};       // wow

void Pencil(Bust& b) {
  b.model.Add("#FFC93C", Enamel, Rod({-0.76f, 0.7f, 0.2f}, {-0.82f, 0.4f, -0.3f}, 0.05f));
  // The tip starts almost where the shaft does and narrows from 0.048 to 0.012.
  b.model.Add("#F5D3AC", Matte, Rod({-0.757f, 0.71f, 0.22f}, {-0.745f, 0.77f, 0.32f}, 0.048f, 0.012f));
}

struct Host {
  const char* name;
  bool woman;
  const char *skin, *hair, *clothes;
  Hairstyle style;
  // Called without a test for null, so a host who wears nothing extra has an empty function here.
  void (*worn)(Bust&);
};
constexpr std::array<Host, 8> kHosts = {
    {{"Vorrel", false, "#F0BD92", "#6A422C", "#1FA99C", Quiff, Pencil},
     {"Perrix", true, "#FFD9BC", "#E2A13F", "#FF7565", Bun, Earrings},
     {"Corvane", false, "#A56E48", "#33272A", "#559FCB", Curls, [](Bust& b) { Spectacles(b, "#3B3B44"); }},
     {"Lisendra", true, "#E2A87C", "#4A3026", "#F5B83D", Waves, [](Bust&) {}},
     {"Ovessa", true, "#9A6440", "#3A2A2A", "#9C7BB5", Curls, [](Bust&) {}},
     {"Ulvey", false, "#FBDCC2", "#C07A3E", "#3D5A73", Parted, Beard},
     {"Tavik", false, "#D9A077", "#332A2C", "#7FA650", Spikes, [](Bust& b) { Spectacles(b, "#5E7F96"); }},
     {"Oslen", true, "#FCD9BD", "#94442C", "#4A6E8C", Bob, Ribbon}}};

}  // namespace

std::vector<std::string> HostNames() {
  std::vector<std::string> names;
  for (const Host& host : kHosts) names.push_back(host.name);
  return names;
}

std::vector<engine::Image> DrawHost(std::string_view name, int width, int height) {
  // Compares the text and not the pointers, and upper and lower case count as different.
  auto host = std::ranges::find(kHosts, name, &Host::name);
  if (host == kHosts.end()) throw std::runtime_error("no host " + std::string(name));
  // The height of the view follows the shape of the picture, so that nobody is stretched: 400 by
  // 500 pixels show 2.2 by 2.75 units.
  Pose pose{.width = width,
            .height = height,
            .turn = 17,
            .pitch = 4,
            .view = {-1.1f, -0.94f, 2.2f, 2.2f * float(height) / float(width)}};
  if (name == "Vorrel" || name == "Tavik") pose.turn = -17;  // they stand on the left and look to the right
  std::vector<engine::Image> pictures;
  for (const Face& face : kFaces) {
    Bust bust(host->woman, host->skin, host->hair, {.jaw = host->woman ? 0.54f : 0.6f});
    bust.Blush();
    bust.Show(face);
    host->style(bust);
    host->worn(bust);
    bust.Dress(host->clothes);
    if (pictures.empty()) {
      pictures.push_back(Photograph(bust.model, pose));
      continue;
    }
    // A vector may take a copy of its own element, even when it has to grow for it.
    pictures.push_back(pictures[0]);  // only the face is another one
    // The box moves with the turn of the head. At 400 by 500 pixels it goes from 80 to 268 across
    // for a turn of 17, from 132 to 320 for -17, and from 150 to 375 down.
    int left = width * (pose.turn > 0 ? 20 : 33) / 100;
    Retouch(pictures.back(), {left, height * 3 / 10, left + width * 47 / 100, height * 3 / 4}, bust.model,
            pose);
  }
  return pictures;
}

}  // namespace content
