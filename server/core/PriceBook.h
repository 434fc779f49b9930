#pragma once
#include <array>
#include <filesystem>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/json/JSONObject.h"

namespace server {

std::string_view SizeName(int size);  // as the tables spell it

// A look that a job can give to a part of a house.
struct Look {
  std::string skill;  // "PAM01"
  int level = 0;      // of the skill, that it takes
  std::string capability, material;
  int size = 0;                     // of its room, or of a part outside: 0 small to 3 extra large
  std::optional<double> furniture;  // of a staging set: what its pieces cost together
  int pieces = 0;                   // that it has
};

// Houses and looks, from the very tables that the game has. Where the content has not been built it knows
// nothing.
class PriceBook {
 public:
  // How many pieces a level of staging allows stands among the title data.
  PriceBook(const std::filesystem::path& packed, const engine::JSONObject& title);

  bool IsEmpty() const { return houses_.empty(); }
  // What a job of the game makes of its part of the house; nothing for what this content does not have.
  std::optional<Look> FindLook(const std::string& house, const engine::JSONObject& job) const;
  bool HasHouse(const std::string& house) const;             // is there such a plan?
  std::string StyleOf(const std::string& house) const;       // "Craftsman"; empty without a plan
  bool HasStyle(const std::string& style) const;             // is any house built so?
  std::string SkillOfPiece(const std::string& piece) const;  // whose owner has this furniture: "SCL01"
  int CountPlaces(const std::string& house) const;           // where something can be renovated
  int CountRooms(const std::string& house) const;            // without those that look like another one
  std::vector<int> RoomsLike(const std::string& house, int room) const;  // that always look like this one
  double Price(const Look& look, int size) const;  // capital, before the neighbourhood's factor
  // A trade works in all these rooms at once, which divides its time.
  int RoomsOfTrade(const std::string& house, const std::string& skill) const;

  double BestReturn() const { return bestReturn_; }  // of the keenest buyer, for each capital of a price

 private:
  using Rows = std::map<std::string, engine::JSONObject, std::less<>>;

  // Some kinds are always changed together: they count once.
  struct Furniture {
    std::string name;
    int index = 0;  // among those of its name
  };

  void ReadStagingSets(const std::filesystem::path& bundle);
  void AddFurniture(Look& look, const std::string& set, const engine::JSONObject& job) const;
  double PriceOfPiece(std::string_view name) const;
  void ReadBuyers(const std::vector<engine::JSONObject>& budgets,
                  const std::vector<engine::JSONObject>& families);
  const engine::JSONObject* FindPart(std::string_view piece) const;
  const engine::JSONObject* FindKind(const engine::JSONObject& part, int structure) const;
  int SizeOfRoom(const std::string& room) const;
  const float* FindMultiplier(const Look& look, int size) const;

  Rows houses_;  // by template
  Rows parts_, kinds_, prices_, trades_, roomSizes_;
  std::vector<float> bySize_, byArea_, byDesign_;
  std::map<std::string, std::vector<Furniture>, std::less<>> stagingSets_;  // in order of appearance
  std::map<std::string, std::string, std::less<>> pieceIds_, piecesById_, pieceSkills_;
  std::vector<int> pieceLimits_;  // by level of staging
  double bestReturn_ = 1;
};

}  // namespace server
