/*
 * Founds squads of made-up people and lets them act as members. Attend puts a squad on the list of
 * "company" documents, and KeepCompany goes through that list: it pairs, adds neighbours and
 * talks, each when its time has come. The document of a squad is its memory between calls, holding
 * the due times, the last speaker and who has been greeted. Ask only changes that memory, and the
 * next KeepCompany acts on it.
 */
#include "server/account/Company.h"

#include <algorithm>

#include "engine/base/Strings.h"
#include "server/account/Leagues.h"
#include "server/account/Squads.h"
#include "server/core/Days.h"
#include "server/operations/Presence.h"

namespace server {
namespace {

// Times are in milliseconds, like call.now.
constexpr int64_t kSecond = 1000, kMinute = 60 * kSecond;
constexpr char kMark = '0';  // begins the codes of made-up people: it is in no other code

bool IsMadeUp(const std::string& code) {
  return code.starts_with(kMark);
}

// Gives either the made-up members or the real ones, in the order in which the squad names them.
std::vector<std::string> Members(const Squad& squad, bool areMadeUp) {
  std::vector<std::string> codes = squad.Document().Object("members").Names();
  std::erase_if(codes, [areMadeUp](const std::string& code) { return IsMadeUp(code) != areMadeUp; });
  return codes;
}

void SetOnline(Call& call, const std::string& code, bool isOnline) {
  // Whoever is offline was last seen between five minutes and a day ago. The limit of 0 below
  // keeps a clock near its beginning from giving a negative time.
  const int64_t last = call.now - (isOnline ? 0 : call.random.Between(5 * kMinute, kDay));
  JSONObject status{{"isActive", isOnline}, {"lastOnline", std::max<int64_t>(0, last)}};
  call.changes.push_back(StorePresence(call.documents, code, "", status));
}

// The first ones of a squad have played longest. Names of women end in a star.
void AddPerson(Call& call, Squad& squad, std::string name, const JSONObject& squadKind) {
  // Counted before joining, so the first person has place 0. Code, avatar, role and all figures
  // follow from it.
  const auto place = static_cast<int>(squad.CountMembers());
  // The id loses its first character: "g2" and place 5 give "025".
  const std::string code = fmt::format("{}{}{}", kMark, squad.Id().substr(1), place);
  const bool isWoman = name.ends_with('*');
  if (isWoman) name.pop_back();
  const std::string avatar = fmt::format("{}_{}", isWoman ? "female" : "male", place % 8 + 1);
  // One level less for every three places, but not below 0: from level 5, places 0 to 2 have 5 and
  // places 3 to 5 have 4.
  const int level = std::max(0, squadKind.Get<int>("houseLvl") - place / 3);
  // Multiplied before dividing, as these are whole numbers: 600 gives 600, 450 and 360 for the
  // first three places.
  const int64_t clout = squadKind.Get<int64_t>("clout") * 3 / (place + 3);
  const char* role = place == 0 ? "owner" : place < 3 ? "inviter" : "member";
  squad.SetMember(code, {{"playerCode", code},
                         {"username", name},
                         {"role", role},
                         {"avatarName", avatar},
                         {"houseLvl", level},
                         {"reputationPoints", clout},
                         {"groupId", ""},
                         {"gameTextLanguage", ""},
                         {"pushRegistrationToken", ""}});
  // The same figures are kept outside the squad too, under the person's code. The capital is a
  // share by place: of 60,000 the first has 15,000 and the second 12,000.
  call.documents.Put("figures", code,
                     {{"username", name},
                      {"avatarName", avatar},
                      {"houseLvl", level},
                      {"voteDataTotalReputationPoints", clout},
                      {"reputationPoints", clout},
                      {"investedCapital", squadKind.Get<int64_t>("capital") / (place + 4)}});
  SetOnline(call, code, false);
}

void FoundSquad(Call& call, const JSONObject& kind, size_t number) {
  JSONObject season = FirstSeason(call);
  // Both seasons get the division, so the previous one doesn't differ from the current one in a
  // new squad.
  for (const char* one : {"currentSeason", "previousSeason"})
    season.Object(one).Set("divisionId", kind.Text("division"));
  JSONObject settings{{"recruitmentType", "open"},
                      {"guildId", fmt::format("g{}", number)},
                      {"guildCode", fmt::format("SAMPLE{}", number)},
                      {"guildName", kind.Text("name")},
                      {"guildInsigniaName", kind.Text("insignia")},
                      {"guildDescription", kind.Text("description")},
                      {"region", kind.Text("region")},
                      {"level", 1},
                      {"capital", 0},
                      {"totalReputationPoints", 0},
                      {"houseLvlMinimum", 0},
                      {"tasteMakerRankMinimum", 0},
                      {"isDisbanded", false},
                      {"membersCount", 0}};
  Squad squad = Squad::Found(call, {{"settings", settings}, {"seasonInfo", season}});
  squad.SetCapital(kind.Get<int64_t>("capital"));
  // The order of the names matters: the first becomes the owner, the next two inviters.
  for (const std::string& name : kind.Get<std::vector<std::string>>("people"))
    AddPerson(call, squad, name, kind);
}

// ---- What they do in a squad with somebody real

// Nobody plans further ahead, unless the clock was wrong.
bool IsDue(const Call& call, int64_t time) {
  // The longest wait planned here is just these 15 minutes. A longer one would count as a wrong
  // clock and fall due at once, so this has to grow with it.
  constexpr int64_t kFarthest = 15 * kMinute;
  return call.now >= time || call.now + kFarthest < time;
}

// A language without lines of its own gets the English ones.
std::string Line(const Call& call, const std::string& language, const char* kind) {
  JSONObject talk = call.content.sampleSquads.Object("talk");
  return call.random.Pick(
      talk.Object(talk.Has(language) ? language : "english").Get<std::vector<std::string>>(kind));
}

// Whoever has been talking goes, and the next one is there.
void Talk(Call& call, const Squad& squad, JSONObject memory, const std::string& text) {
  // The last speaker is left out, so nobody talks twice in a row. If nobody else is there, nothing
  // is said and the memory stays as it is.
  std::vector<std::string> people = Members(squad, true);
  std::erase(people, memory.Text("speaker"));
  if (people.empty()) return;
  if (!memory.Text("speaker").empty()) SetOnline(call, memory.Text("speaker"), false);
  const std::string speaker = call.random.Pick(people);
  SetOnline(call, speaker, true);
  memory.Set("speaker", speaker);
  squad.Say({{"type", "chat"}, {"message", text}, {"sender", speaker}});
}

// A greeting for who is new, an answer now and then, and else something every few minutes.
void TalkWhenDue(Call& call, const Squad& squad, JSONObject memory, const JSONObject& player) {
  // A new squad has no time in its memory and is due at once. The first call for a new player only
  // plans the welcome, 5 to 12 seconds ahead; a later call says it. After that come answers or
  // ordinary lines.
  if (!IsDue(call, memory.Get<int64_t>("talkTime"))) return;
  const std::string language = player.Text("gameTextLanguage"), code = player.Text("playerCode");
  if (AddOnce(memory, "greeted", code)) {
    memory.Set("talkTime", call.now + call.random.Between(5 * kSecond, 12 * kSecond));
    memory.Set("greets", code);
  } else if (!memory.Text("greets").empty()) {
    Talk(call, squad, memory,
         engine::Replace(Line(call, language, "welcome"), "{0}", player.Text("username")));
    memory.Set("greets", "");
    memory.Set("talkTime", call.now + call.random.Between(2 * kMinute, 5 * kMinute));
  } else {
    Talk(call, squad, memory, Line(call, language, memory.Get<bool>("isAsked") ? "answers" : "lines"));
    // One answer settles what was asked; the next line is an ordinary one until Ask is called
    // again.
    memory.Set("isAsked", false);
    memory.Set("talkTime", call.now + call.random.Between(4 * kMinute, 15 * kMinute));
  }
}

// After ten seconds somebody has time for whoever waits for a partner.
void PairWhenDue(Call& call, Squad& squad, JSONObject memory) {
  constexpr int64_t kPatience = 10 * kSecond;
  std::string waiting = squad.FindWaitingGroup();
  // A group begun by a made-up person is left alone; only somebody real is helped to a partner.
  if (waiting.empty() || IsMadeUp(squad.Group(waiting)->Get<std::vector<std::string>>("groupMembers")[0]))
    return;
  // Another group that waits starts the ten seconds anew, so it doesn't inherit the patience spent
  // on the one before.
  if (memory.Text("waiting") != waiting) {
    memory.Set("waiting", waiting);
    memory.Set("waitingSince", call.now);
  }
  std::vector<std::string> people = Members(squad, true);
  // Whoever already belongs to a group can't be the partner.
  std::erase_if(people, [&squad](const std::string& code) { return squad.GroupOf(code).has_value(); });
  if (people.empty() || !IsDue(call, memory.Get<int64_t>("waitingSince") + kPatience)) return;
  squad.Pair(waiting, call.random.Pick(people));
}

// A squad that the player has founded finds its first members in the neighbourhood.
void GrowWhenDue(Call& call, Squad& squad, JSONObject memory) {
  auto neighbours = call.content.sampleSquads.Get<std::vector<std::string>>("neighbours");
  // Counts the neighbours who have come and is the index of the next. It is not the number of
  // members, so one who leaves isn't invited again.
  const size_t count = memory.Get<size_t>("neighbours");
  // The first look at a squad only starts the clock: the first neighbour comes a minute later.
  if (!memory.Has("growTime")) memory.Set("growTime", call.now + kMinute);
  bool isOpen =
      squad.Settings().Text("recruitmentType") == "open" && squad.CountMembers() < squad.MostMembers();
  if (!IsDue(call, memory.Get<int64_t>("growTime")) || !isOpen || count >= neighbours.size()) return;
  // KeepCompany gets here only with a real member in the squad, so the place is at least 1 and a
  // neighbour doesn't become the owner.
  AddPerson(call, squad, neighbours[count], {{"houseLvl", 2}, {"clout", 200}, {"capital", 60'000}});
  memory.Set("neighbours", count + 1);
  memory.Set("growTime", call.now + call.random.Between(3 * kMinute, 12 * kMinute));
  // Counts on the person just added being the last of the names.
  squad.Announce("join", squad.Document().Object("members").Names().back());
}

// Goes by the code that FoundSquad gives; these squads have their people from the start and don't
// grow.
bool IsSample(const Squad& squad) {
  return squad.Settings().Text("guildCode").starts_with("SAMPLE");
}

}  // namespace

void FoundSampleSquads(Call& call) {
  // Remembers how many have been founded, not which: with 3 founded and 5 in the content, numbers
  // 3 and 4 follow. New squads therefore belong at the end of the list. A shorter list doesn't
  // lower the count.
  JSONObject memory = call.documents.FindOrAdd("meta", "company");
  std::vector<JSONObject> kinds = call.content.sampleSquads.Objects("squads");
  for (auto count = memory.Get<size_t>("founded"); count < kinds.size(); ++count)
    FoundSquad(call, kinds[count], count);
  memory.Set("founded", std::max(memory.Get<size_t>("founded"), kinds.size()));
}

// Members whom nobody has seen for a day have come by meanwhile.
void Attend(Call& call, const Squad& squad) {
  // Creating this document is what makes KeepCompany look after the squad.
  call.documents.FindOrAdd("company", squad.Id()).Set("isOn", true);
  for (const std::string& code : Members(squad, true)) {
    const JSONObject status = call.documents.FindOrAdd("presence", code).Object("onlineStatus");
    if (status.Get<int64_t>("lastOnline") < call.now - kDay) SetOnline(call, code, false);
  }
}

void Ask(const Call& call, const Squad& squad) {
  JSONObject memory = call.documents.FindOrAdd("company", squad.Id());
  memory.Set("isAsked", true);
  const int64_t soon = call.now + call.random.Between(6 * kSecond, 25 * kSecond);
  // Only brings the next talk forward: one due in 3 seconds stays there, one due in 10 minutes
  // comes within 25 seconds. A welcome still pending goes before the answer.
  memory.Set("talkTime", std::min(memory.Get<int64_t>("talkTime"), soon));
}

void KeepCompany(Call& call) {
  for (const std::string& id : call.documents.Ids("company")) {
    std::optional<Squad> squad = Squad::Find(call, id);
    std::vector<std::string> players = squad ? Members(*squad, false) : std::vector<std::string>();
    // Without real members, or without the squad, the memory goes too. If somebody joins later,
    // greetings and times begin anew.
    if (players.empty()) {
      call.documents.Remove("company", id);
      continue;
    }
    JSONObject memory = call.documents.FindOrAdd("company", id);
    PairWhenDue(call, *squad, memory);
    if (!IsSample(*squad)) GrowWhenDue(call, *squad, memory);
    TalkWhenDue(call, *squad, memory, squad->Member(players.back()).value());
  }
}

}  // namespace server
