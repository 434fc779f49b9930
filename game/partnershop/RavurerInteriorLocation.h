#pragma once

namespace casmora {

// Where one can stand in the partner's shop: at the counter, before the featured piece, and before each of
// the three rows: the player's own pieces, those on offer, and those that come with a real purchase.
enum class RavurerInteriorLocation { NONE, LOBBY, DECOR, OWNED_PROPS, FUTURE_PROPS, PHYGITAL_PROPS };

}  // namespace casmora
