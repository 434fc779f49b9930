// What the makers have to tell.
#pragma once
#include "backend/operations/Operation.h"
#include "core/ErrorCode.h"

namespace casmora::CloudStorageDataManager {

// Offset and limit cut a page out of the posts: with a limit of 10, an offset of 20 asks for the
// third page.
inline constexpr Operation CM_GetNewsFeedPosts{{"newsFeed/getNewsFeedPosts", Code::E169, Panel::Error},
                                               LowerText("language"),
                                               Number("offset"),
                                               Number("limit")};

}  // namespace casmora::CloudStorageDataManager
