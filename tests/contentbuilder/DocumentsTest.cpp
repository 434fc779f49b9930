// The game's own records read every document and write the same again: no member is misspelt or lost.
#include <fmt/format.h>
#include <gtest/gtest.h>

#include <cmath>

#include "contentbuilder/Documents.h"
#include "data/City.h"
#include "data/HouseData.h"
#include "data/MetaData.h"
#include "data/PricingTables.h"
#include "data/ProgressionTables.h"
#include "data/Record.h"
#include "data/Template.h"
#include "engine/base/SourceFile.h"

namespace content {
namespace {

using engine::JSONObject;

// Numbers as texts of a few digits: records keep fewer than a document may have. "TRUE" and "True" are the
// same.
Json Plain(const Json& value) {
  // Only values are levelled. The names of members stay as they are, so a name that differs even
  // in the case of one letter still fails the comparison.
  if (value.is_string()) return engine::ToLower(value.get<std::string>());
  // Numbers become texts, so 1 and 1.0 are equal and 0.12345 becomes "0.123". Adding 0.0 turns a
  // negative zero into a plain one, which would otherwise be printed as "-0.000".
  if (value.is_number()) return fmt::format("{:.3f}", value.get<double>() + 0.0);
  if (!value.is_structured()) return value;
  Json plain = value;
  // Covers objects and lists alike, since iterating an object yields its values. Each value is
  // replaced in the copy, so the caller's document stays untouched.
  for (Json& member : plain) member = Plain(member);
  return plain;
}

// Sends the document through text into the record and back. What the record does not take in
// cannot come out again, which is how a misspelt member shows itself in ExpectSame.
template <typename Record>
Json Again(const Json& document) {
  return Json::parse(
      casmora::WriteRecord(casmora::ReadRecord<Record>(JSONObject::Parse(document.dump()))).ToText());
}

template <typename Record>
void ExpectSame(const std::string& name, const Json& document) {
  EXPECT_EQ(Plain(document), Plain(Again<Record>(document))) << name;
}

class DocumentsTest : public testing::Test {
 protected:
  template <typename Record>
  void ExpectRows(const std::string& table) {
    // The table's name serves twice: as the name of the file and as the member in it that holds
    // the rows. A missing member throws and fails the test, but an empty table would pass.
    for (const Json& row : documents_.at("spreadsheets/" + table + ".json").at(table))
      ExpectSame<Record>(table, row);
  }

  // Made anew for each test, as gtest builds a fixture per test.
  const Documents documents_ = MakeDocuments(Lists::Load(engine::SourceFile("content/lists")));
};

TEST_F(DocumentsTest, AreWhatTheGameReads) {
  // These documents wrap their record in an outer member, so the value of the first member is what
  // the record is compared with. Files in other folders are passed over here.
  for (const auto& [file, json] : documents_) {
    if (file.starts_with("templates/")) ExpectSame<casmora::Template>(file, *json.begin());
    if (file.starts_with("city/")) ExpectSame<casmora::City>(file, *json.begin());
    if (file.starts_with("neighbortexts/")) ExpectSame<casmora::Neighborhood>(file, *json.begin());
  }
  ExpectRows<casmora::MetaDataRow>("MetaDataTable");
  ExpectRows<casmora::MetaDataPropRow>("MetaDataPropTable");
  ExpectRows<casmora::MetaDataRoomRow>("MetaDataRoomTable");
  ExpectRows<casmora::RCToBCRow>("RCtoBCTable");
  ExpectRows<casmora::RenovationClassRow>("Renovationclasses");
  ExpectRows<casmora::RoomSizeThresholdRow>("Roomsizethreshold");
  ExpectRows<casmora::AppraiseBudgetMultiplierRow>("AppraiseBudgetMultipliers");
  ExpectRows<casmora::AppraiseStagingMultiplierRow>("AppraiseStagingMultipliers");
  ExpectRows<casmora::AppraiseFamilySizeMultiplierRow>("AppraiseFamilySizeMultipliers");
  // The whole document is one record here, without a list of rows around it.
  ExpectSame<casmora::AppraiseCapitalMultipliers>(
      "AppraiseCapitalMultipliers", documents_.at("spreadsheets/AppraiseCapitalMultipliers.json"));
  // Each entry of the list is itself a text that holds JSON, so it has to be parsed before it can
  // be compared.
  for (const std::string text : documents_.at("spreadsheets/techTree.json").at("jsonList"))
    ExpectSame<casmora::Ability>("techTree", Json::parse(text));
}

TEST_F(DocumentsTest, PracticeHouseCanBeEntered) {
  // Goes through text because the game's parser takes no Json value.
  const JSONObject record = JSONObject::Parse(documents_.at("fake-houses/submissiontutorial.json").dump());
  const auto house = casmora::ReadRecord<casmora::HouseDataInstance>(record);
  EXPECT_EQ(house.problemAreas.size(), 1u);
  EXPECT_GT(house.renovations.size(), 20u);
}

}  // namespace
}  // namespace content
