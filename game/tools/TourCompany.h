#pragma once
#include <map>
#include <memory>
#include <optional>
#include <string>

#include "engine/app/Tour.h"
#include "engine/platform/Process.h"

namespace casmora {

// The further players of a tour. Each is a game of his own on a server that they share, and does his steps
// when the tour comes to them.
class TourCompany {
 public:
  // By name: "new" or "test", as for the tour's own player.
  TourCompany(std::string tourFile, std::string pictureFolder, std::map<std::string, std::string> players);
  ~TourCompany();

  const std::string& Server() const { return server_; }  // its address
  void StartServer();                                    // where it was, with all that it has stored
  void StopServer();                                     // as a power cut would: nobody is answered any more
  void Do(const std::string& player, const engine::Json& step, engine::Tour::Done done);

 private:
  struct Player {
    std::string kind;
    std::unique_ptr<engine::Process> game;  // null before his first step, and after he was killed
    engine::Tour::Done done;                // of the step that he is doing
  };

  void Start(const std::string& name, Player& player) const;
  void TakeAnswers();
  friend struct TourCompanyHook;

  std::string tourFile_, pictureFolder_, folder_, server_;
  std::unique_ptr<engine::Process> serverProgram_;
  std::map<std::string, Player> players_;
};

TourCompany& Company();  // throws in a tour of one player

// On a shared server time is the same for all: no game's frames may run ahead of it.
void KeepRealTime();

// For one of them: whatever comes from the tour is done, until it ends.
void FollowTour(engine::Tour& tour);

}  // namespace casmora
