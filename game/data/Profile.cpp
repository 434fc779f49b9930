/*
 * Turns account JSON into a Profile. Parse goes through ReadRecord to Profile::List, which hands
 * the object to ReadParts for the members that need nesting, recovery or conversion. An exception
 * that escapes from there is logged, and the caller gets nothing.
 */
#include "data/Profile.h"

#include "data/Record.h"

namespace casmora {

std::optional<Profile> Profile::Parse(const std::string& json) {
  try {
    return ReadRecord<Profile>(JSONObject::Parse(json));
  } catch (const std::exception& error) {
    log::Error("Caught exception parsing Profile:\n{}", error.what());
    return std::nullopt;
  }
}

void Profile::ReadParts(const JSONObject& object) {
  houseRushNextPlayTime = object.Object("houseRush").Get<uint64_t>("nextPlayTime");
  ravurerRushAccelerated = object.Get<bool>("ravurerRushAccelerated");
  // A gift that fails to read becomes an empty one, so the rest of the profile still loads.
  customerSupportGift =
      TryReadRecord<CustomerSupportGift>(object.Object("customerSupport"), "CustomerSupportGift")
          .value_or(CustomerSupportGift());
  for (const JSONObject& one : object.Objects("announcements"))
    announcements.push_back(Announcement::Read(one));
  loginBonus = object.Object("loginBonus");
  if (object.Has("stagingMixMatchTutorial")) {  // a step by now, a yes or no before
    std::string step = object.Text("stagingMixMatchTutorial");
    // The text "2" stays step 2, while "true" is no number, is read as a bool and becomes 1.
    bool isNumber = !step.empty() && step.find_first_not_of("-0123456789") == std::string::npos;
    stagingMixMatchTutorial = isNumber ? object.Get<int>("stagingMixMatchTutorial")
                                       : static_cast<int>(object.Get<bool>("stagingMixMatchTutorial"));
  }
}

}  // namespace casmora
