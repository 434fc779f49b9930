#include "contentbuilder/Texts.h"

#include <fmt/format.h>

#include "contentbuilder/Tables.h"
#include "engine/base/Strings.h"

namespace content {

namespace fs = std::filesystem;
using engine::ToLower;

namespace {

// The game finds a name's text by the name itself: "Weather Guard" is under "weatherguard".
std::string KeyOf(const std::string& name) {
  return ToLower(engine::Replace(name, " ", ""));
}

Json GameNames(const Lists& lists) {
  Json texts = {{"staging", "Staging"},
                {"painting", "Painting"},
                {"carpentry", "Carpentry"},
                {"electrical", "Electrical"},
                {"specialty", "Specialty"}};
  for (const City& city : lists.cities) texts[city.key] = city.name;
  for (const Skill& skill : lists.skills) texts[KeyOf(skill.name)] = skill.name;
  for (const Style& style : lists.styles) texts[KeyOf(style.name)] = style.name;
  for (const Plan& plan : lists.plans) texts[ToLower(plan.style)] = engine::ToTitle(plan.style);
  for (const RoomKind& room : lists.rooms) texts[ToLower(room.type)] = room.name;
  for (const Item& item : lists.items)
    for (const Style& style : lists.styles)
      texts[ToLower("prop_" + item.ObjectName(style) + "_name")] = style.name + " " + item.name;
  return texts;
}

Json RenovationNames(const Lists& lists) {
  Json texts;
  for (const Skill& skill : lists.skills) {
    texts[KeyOf(skill.name)] = skill.name;
    for (int level = 1; level <= static_cast<int>(skill.levels.size()); ++level)
      for (int look = 0; look < static_cast<int>(skill.looks.size()); ++look) {
        const std::string type = skill.MaterialType(level, look);
        texts[KeyOf(type)] = type;
      }
  }
  for (const Style& style : lists.styles) texts[KeyOf(style.name)] = style.name;
  for (int level = 1; level <= stagingLevels; ++level)
    texts[KeyOf("Level " + Roman(level))] = "Level " + Roman(level);
  for (const RoomKind& room : lists.rooms) {
    texts[ToLower(room.type)] = room.name;
    if (!room.swap.id.empty()) texts[ToLower(room.swap.type)] = room.swap.name;
  }
  for (const Item& item : lists.items) {
    texts[ToLower(item.Base()) + "_name"] = item.name;
    texts[ToLower(item.Base()) + "_set_name"] = item.name + " Set";
  }
  return texts;
}

Json LandmarkTexts(const Lists& lists) {
  Json texts;
  for (const Landmark& landmark : lists.landmarks) {
    const std::string key = ToLower(landmark.object);
    texts[key + "_name"] = landmark.name;
    texts[key + "_description"] = landmark.text;
    texts[key + "_url"] = "";
  }
  return texts;
}

// What each mission that raises a skill asks for: first to reach it, then to use it.
Json SkillMissions(const Lists& lists) {
  Json texts;
  for (const Skill& skill : lists.skills) {
    const std::string id = ToLower(fmt::format("SK{}{}", skill.fromStore ? 0 : skill.tier - 1, skill.id));
    texts[id + "_description"] = fmt::format("Learn {}|Use {}", skill.name, skill.name);
    texts[id + "_full_description"] = fmt::format(
        "Raise your skills until you can do {}.|Finish a job with your {} skill.", skill.name, skill.name);
  }
  return texts;
}

std::string Grouped(int64_t number) {
  std::string text = std::to_string(number);
  for (int at = static_cast<int>(text.size()) - 3; at > 0; at -= 3) text.insert(at, ",");
  return text;
}

// The typed text of an achievement's kind and tier, "hsld0_description", serves all of its levels.
Json Achievements(const fs::path& titleData, const Json& general) {
  Json texts = Json::object();
  if (!fs::exists(titleData)) return texts;
  const Json data = ReadJson(titleData);
  for (const auto& [id, row] : data.at("Achievements").items())
    for (const char* part : {"_name", "_description"}) {
      const std::string key = ToLower(id.substr(0, 5)) + part;
      if (!general.contains(key)) throw std::runtime_error("texts/english/achievements.json has no " + key);
      const std::string text =
          engine::Replace(general[key].get<std::string>(), "{level}", Roman(std::stoi(id.substr(5))));
      texts[ToLower(id) + part] = engine::Replace(text, "{amount}", Grouped(row.at("achievement")));
    }
  return texts;
}

void AddTyped(const fs::path& folder, Json& texts) {
  for (const auto& entry : fs::directory_iterator(folder)) {
    const std::string category = entry.path().stem();
    const Json typed = ReadJson(entry.path());
    for (const auto& [id, text] : typed.items())
      if (text.is_string()) texts[category][ToLower(id)] = text;
  }
}

}  // namespace

Json MakeTexts(const Lists& lists, const fs::path& source, const std::string& language) {
  Json texts = {{"game", GameNames(lists)},
                {"renovations", RenovationNames(lists)},
                {"sponsorship", LandmarkTexts(lists)},
                {"missions", SkillMissions(lists)}};
  AddTyped(source / "texts" / "english", texts);
  if (language != "english") AddTyped(source / "texts" / language, texts);
  texts["achievements"] = Achievements(source / "backend" / "title-data.json", texts["achievements"]);
  return texts;
}

void WriteTexts(const Lists& lists, const fs::path& source, const fs::path& target) {
  for (const auto& folder : fs::directory_iterator(source / "texts")) {
    const std::string language = folder.path().filename();
    const Json texts = MakeTexts(lists, source, language);
    for (const auto& [category, entries] : texts.items())
      WriteFile(target / language / (category + ".json"), entries.dump(1));
  }
}

}  // namespace content
