#pragma once
#include "core/DebugMode.h"
#include "core/Engine.h"

namespace casmora {

// What developers change while the game runs, on the panel that only their builds have. Nothing is stored:
// each start of the program begins with these values.
class GetProfileCurrency : public Component {
 public:
  static GetProfileCurrency* S() { return instance_.Get(); }

  static inline bool selectAllHouses = false;  // the card of every house opens
  static inline bool showHouseLotNumbers = false;
  static inline bool panningCamera = false;
  static inline bool showSeasonTimer = false;
  static inline bool showAllColorsAndProps = false;
  static inline bool showPaintPercentages = false;
  static inline bool superCarpentry = false;
  static inline bool fastNotifications = false;     // all of them after two minutes
  static inline bool dilapidateEverything = false;  // every skill finds a problem
  static inline bool silenceTutorials = false;
  static inline bool ravurerSandbox = false;
  static inline bool IsImportedVotingHouseDataUIShowing = false;
  static inline int miniGameStartingLevel = 1;

 protected:
  void OnCreate() override;

 private:
  static inline Ref<GetProfileCurrency> instance_;
};

}  // namespace casmora
