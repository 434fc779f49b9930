#pragma once
#include <type_traits>
#include <utility>

#include "engine/scene/Ref.h"

namespace casmora {

// A callback for whoever answers later: it does nothing once its owner is destroyed. It may leave out the
// parameters. What must happen in any case stays outside of it.
//
//   CM_CollectDailyTickets(WhileAlive(this, [this] { Refresh(); }));
template <typename Owner, typename Call>
auto WhileAlive(Owner* owner, Call call) {
  return [ owner = engine::Ref<Owner>(owner), call = std::move(call) ](auto&&... given) requires(
      std::is_invocable_v<const Call&, decltype(given)...> || std::is_invocable_v<const Call&>) {
    if (!owner) return;
    if constexpr (std::is_invocable_v<const Call&, decltype(given)...>) {
      call(std::forward<decltype(given)>(given)...);
    } else {
      call();
    }
  };
}

}  // namespace casmora
