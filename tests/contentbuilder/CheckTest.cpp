// Plants mistakes in a copy of the sources, one at a time: each must be found, and its place named.
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "contentbuilder/Build.h"
#include "contentbuilder/Documents.h"
#include "engine/base/SourceFile.h"

namespace content {

namespace fs = std::filesystem;

namespace {

const fs::path sources = engine::SourceFile("content");

// The sources with some documents as if a designer had saved them.
class CheckTest : public testing::Test {
 protected:
  // Builds a copy of the content, with a design folder in it and a small game source beside it, so
  // that each case can spoil a file without touching the real ones.
  CheckTest() {
    // Leftovers in the same place would make the copying fail, as fs::copy without an overwrite
    // option reports an error for files that exist.
    fs::remove_all(copy_);
    fs::create_directories(copy_);
    for (const char* folder : {"lists", "backend", "texts", "scenes", "ui"})
      fs::copy(sources / folder, copy_ / folder, fs::copy_options::recursive);
    // Lies beside the content folder, where the cases look for it as ../game. It names texts in
    // three ways, in a condition, in braces and as a later argument, and the cases spoil one of
    // each.
    WriteFile(
        copy_ / "../game/House.cpp",
        R"(GameText(isOurs ? "yes" : "no"); Row{"joinGuildConfirm_header"}; Say(Corvane, WOW, "welcome");)");
    // Made from the real lists, which the copy still equals here, so the design files agree with
    // the lists until a case changes one of them.
    const Documents documents = MakeDocuments(Lists::Load(sources / "lists"));
    const std::pair<const char*, const char*> saved[] = {
        {"templates/House01.json", "Templates/House01.json"},
        {"city/waco.json", "Cities/waco.json"},
        {"neighbortexts/waco_1.json", "Neighborhoods/waco_1.json"},
        {"spreadsheets/MetaDataTypeTable.json", "SpreadsheetsJSON/MetaDataTypeTable.json"},
        {"spreadsheets/RCtoBCTable.json", "SpreadsheetsJSON/RCtoBCTable.json"},
        {"spreadsheets/techTree.json", "TechTree/techTree.json"}};
    for (const auto& [document, file] : saved)
      WriteFile(copy_ / "design" / file, documents.at(document).dump());
  }
  // The parent goes too, because game/House.cpp lies there and not within copy_.
  ~CheckTest() override { fs::remove_all(copy_.parent_path()); }

  // Spoils one file, checks the whole copy and puts the old text back, so that cases don't add up.
  // Only the first occurrence of from is replaced, so a case also depends on the order within the
  // file: reordered entries can shift the mistake to another skill or item than the expected
  // message names.
  std::vector<std::string> MistakesAfter(const std::string& file, const std::string& from,
                                         const std::string& to) {
    const std::string right = ReadFile(copy_ / file);
    std::string wrong = right;
    const size_t at = wrong.find(from);
    EXPECT_NE(at, std::string::npos) << file << " has no " << from;
    // With npos, replace would throw std::out_of_range. The empty list makes the caller's
    // expectation fail as well.
    if (at == std::string::npos) return {};
    WriteFile(copy_ / file, wrong.replace(at, from.size(), to));
    const std::vector<std::string> mistakes = CheckSources(copy_);
    // Restored before the findings are compared, so that a failed case doesn't spoil the next one.
    WriteFile(copy_ / file, right);
    return mistakes;
  }

  // The process number keeps test runs side by side apart. The folder of its own above content
  // matters as well: ../game would otherwise land directly in the shared temporary directory. As a
  // member it is set before the constructor's body uses it.
  const fs::path copy_ =
      fs::temp_directory_path() / ("casmora-check-" + std::to_string(getpid())) / "content";
};

// One test holds all cases, as the fixture, with its copying and building of documents, is made
// anew for each test.
TEST_F(CheckTest, FindsEveryMistake) {
  // The unspoilt copy must pass first; a mistake that is there already could make a case below
  // succeed by itself.
  EXPECT_THAT(CheckSources(copy_), testing::IsEmpty());

  // The member found is a part of one finding, and may name another file than the spoilt one: a
  // room renamed in lists/rooms.json is missed in names.json. One change can also have several
  // findings, so "hearts" turned into "hart" in the German texts has two cases, for the missing
  // text and for the unknown one.
  const struct {
    const char *file, *from, *to, *found;
  } cases[] = {
      {"lists/skills.json", R"("successor": "PAM03")", R"("successor": "PAM93")",
       "PAM01: is followed by PAM93"},
      {"lists/skills.json", R"("successor": "PAM03")", R"("successor": "PAM04")", "PAM01: can't open PAM04"},
      {"lists/skills.json", R"("palette": "stone")", R"("palette": "stones")",
       "CAR01: there is no palette \"stones\""},
      {"lists/skills.json", R"("timeClass")", R"("timeClas")", "PAM02: nothing is called \"timeClas\""},
      {"lists/skills.json", "Weather Guard", "Weather, Guard",
       "PAM01: \"Weather, Guard\" holds one of the signs"},
      {"lists/skills.json", "exwall", "exwal", "MetaDataTable has no row for EX_0_Wall_H01_01"},
      {"lists/prices.json", "PAM01", "PAM71", "no skill is called PAM71"},
      {"lists/palettes.json", "#FFEDC4", "FFEDC4", "paint: \"FFEDC4\" is not #RRGGBB"},
      {"lists/styles.json", "SCO01", "SCO02", "the order must stay SCL01 SCO01"},
      {"lists/items.json", R"("number": 2,)", R"("number": 1,)", "BDR_Nightstand: 1 occurs twice"},
      {"lists/items.json", R"("number": 14,)", R"("number": 44,)", "DR_Chair: must have the number 14"},
      {"lists/items.json", R"("place": "corner")", R"("place": "edge")",
       "BDR_Plant: there is no place \"edge\""},
      {"lists/rooms.json", R"("sets": ["Lighting")", R"("sets": ["Lights")",
       "LR: no furniture set \"Lights\""},
      {"lists/cities.json", "kansas_city", "kansas", "kansas: is not \"Kansas City\""},
      {"lists/cities.json", R"("houses": [6)", R"("houses": [99)", "waco: there is no plan of house 99"},
      {"lists/landmarks.json", "Navy_Pier", "Navy_Peer", "chicago: landmarks.json has no Navy_Pier"},
      {"lists/sponsors.json", "PAM02002", "PAM02022", "Brambleworth: no skill has the level PAM02022"},
      {"ui/UI/House/Fanfare.controller", R"("Finish")", R"("Finished")",
       "UI/House/Fanfare: its clip \"Show\" has no event Finish"},
      {"lists/plans/House01.txt", "KT5", "KX5", "House01.txt: there is no room KX"},
      {"lists/plans/House02.txt", "LR8", "LR6", "House02.txt: the front row of floor 0 is 12 wide"},
      {"lists/plans/House04.txt", "front LR6 ST3", "front ST3 KT6", "House04.txt: needs one living room"},
      {"design/Templates/House01.json", "IN_0_Flooring01", "IN_0_Floring01",
       "room 1: MetaDataTable has no row for IN_0"},
      {"design/Templates/House01.json", R"("windowLocation":[{"x":1.5)", R"("windowLocation":[{"x":2.5)",
       "no wall stands at windowLocation"},
      {"design/Templates/House01.json", R"("style":"craftsman")", R"("style":"cottage")",
       "players have no word for the style \"cottage\""},
      {"design/Templates/House01.json", "wallLocations", "wallLocation", "templates/House01.json: [json"},
      {"design/Cities/waco.json", "House03", "House13", "city/waco.json: there is no house House13"},
      {"design/Cities/waco.json", R"("House03")", R"("")", "city/waco.json: lot 1 needs a house"},
      {"design/Cities/waco.json", "waco_3", "waco_4", "city/waco.json: there is no neighbourhood waco_4"},
      {"design/Neighborhoods/waco_1.json", "classic", "clasic",
       "\"charAesthetics\" has no distribution \"clasic\""},
      {"design/SpreadsheetsJSON/MetaDataTypeTable.json", "PAM01L2_c3", "PAM01L2_c9",
       "there is no material PAM01L2_c9"},
      {"design/SpreadsheetsJSON/MetaDataTypeTable.json", "TIL01002", "TIL01022", "techTree has no TIL01022"},
      {"design/SpreadsheetsJSON/RCtoBCTable.json", "Semi Gloss", "Semigloss",
       "no price for InteriorPaint \"Semi Gloss\""},
      {"design/SpreadsheetsJSON/RCtoBCTable.json", "[", "", "RCtoBCTable.json: "},
      {"design/SpreadsheetsJSON/RCtoBCTable.json", R"("S":"Small")", R"("S":1)",
       "RCtoBCTable.json: RCtoBCTable/0/S is no string"},
      {"design/TechTree/techTree.json", "jsonList", "list",
       R"(techTree.json: its top member must be called "jsonList")"},
      {"design/TechTree/techTree.json", R"(\"id\":\"PAM00000\")", R"(\"id\":1)",
       "techTree.json: jsonList/0/id is no string"},
      {"backend/title-data.json", "SK0PAM01", "SK0PAM07", "there is no skill PAM07"},
      {"backend/title-data.json", R"("seattle":)", R"("seatle":)", "there is no city seatle"},
      {"backend/neighborhoods.json", "60000", "60001",
       "backend/neighborhoods.json: its prices are not those"},
      {"scenes/Neighborhood.scene", "market_sign", "markt_sign",
       R"(Neighborhood.scene: there is no text "markt_sign")"},
      {"../game/House.cpp", R"("no")", R"("nope")", R"(House.cpp: there is no text "nope")"},
      {"../game/House.cpp", "joinGuild", "joinGild",
       R"(House.cpp: there is no text "joinGildConfirm_header")"},
      {"../game/House.cpp", "welcome", "wellcome", R"(House.cpp: there is no text "wellcome")"},
      {"texts/german/game.json", R"("hearts")", R"("hart")", R"(german/game.json: "hearts" is missing)"},
      {"texts/german/game.json", R"("hearts")", R"("hart")", R"("hart" is no English text)"},
      {"texts/french/game.json", "{0} jour", "{1} jour", R"(french/game.json: "daysLong" must hold {0})"},
      {"texts/french/missions.json", "|", " ", R"("sk0_description" must hold {name} {name} |)"},
      {"texts/german/names.json", R"("Kitchen")", R"("Kitchens")", R"(names.json: "Kitchen" is missing)"},
      {"lists/rooms.json", R"("Kitchen")", R"("Cook Room")", R"(names.json: "Cook Room" is missing)"},
      {"backend/skills.json", R"("levels":5)", R"("levels":6)", "PAM01: the lists say 5 levels"},
  };
  // EXPECT_THAT goes on after a failure, so one run shows each case that fails, with its file and
  // change added to the message. For the first case some finding must contain "PAM01: is followed
  // by PAM93", whatever else is found.
  for (const auto& c : cases)
    EXPECT_THAT(MistakesAfter(c.file, c.from, c.to), testing::Contains(testing::HasSubstr(c.found)))
        << c.file << ": " << c.from << " -> " << c.to;
}

}  // namespace
}  // namespace content
