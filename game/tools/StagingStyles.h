/*
 * A compile-time table that pairs the labels of staging styles with skill ids.
 */
#pragma once

namespace casmora {

// The styles of staged furniture as designers call them, with the skills that they belong to.
struct StagingStyle {
  // Both point to string literals, so they stay valid for the whole run. Comparing them with ==
  // would compare addresses, not letters.
  const char *name, *skill;
};
// No skill appears twice, so a search by skill finds at most one style. The numbers have gaps,
// SCL01 being followed by SCL03, so an id can't be worked out from its position.
inline constexpr StagingStyle kStagingStyles[] = {{"Traditional", "SCL01"},
                                                  {"French Inspired", "SCL03"},
                                                  {"Coastal", "SCL04"},
                                                  {"Modern", "SCO01"},
                                                  {"Midcentury Modern", "SCO03"},
                                                  {"Industrial", "SCO04"},
                                                  {"Scandinavian", "SNE01"},
                                                  {"Boho", "SNE02"},
                                                  {"Tuscan", "SNE03"},
                                                  {"Rustic", "SAV01"},
                                                  {"Craftsman", "SAV02"},
                                                  {"Farmhouse", "SAV03"},
                                                  {"Zen", "SEA01"},
                                                  {"Wabi-Sabi", "SEA02"}};

}  // namespace casmora
