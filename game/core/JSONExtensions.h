#pragma once
#include <string_view>

#include "core/Engine.h"

namespace casmora::JSONExtensions {

// Leaves a zero vector in the object when it had none.
inline Vector3 ToVector3(JSONObject& value, std::string_view fieldName) {
  if (!value.Has(fieldName)) value.Set(fieldName, Vector3());
  return value.Get<Vector3>(fieldName);
}

}  // namespace casmora::JSONExtensions
