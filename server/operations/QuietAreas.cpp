// The partner shop is closed: these answers tell the game so. All its other calls need no more than a
// success.
#include "server/operations/Operations.h"

namespace server {
namespace {

template <const char* refusal>
JSONObject Closed(Call&) {
  throw Refused(refusal);
}

constexpr char kNoPartnerShop[] = "the partner shop is closed";

constexpr Operation kRows[] = {
    {"ravurer/getProducts", Panel::None, Closed<kNoPartnerShop>},
    {"ravurer/prepareOrder", Panel::Error, Closed<kNoPartnerShop>},
    {"ravurer/placeOrder", Panel::Error, Closed<kNoPartnerShop>},
    {"ravurer/unlinkAccount", Panel::Error, Closed<kNoPartnerShop>},
};

}  // namespace

const Area kQuietAreas(kRows);

}  // namespace server
