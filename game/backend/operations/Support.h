// Letters to the people who help players.
#pragma once
#include "backend/operations/Operation.h"
#include "core/ErrorCode.h"

namespace casmora::CloudStorageDataManager {

inline constexpr Operation CM_WriteToSupport{
    {"support/write", Code::E133, Panel::Error}, Text("message"), LowerText("language")};

}  // namespace casmora::CloudStorageDataManager
