// Lists that stand in a document of their own, under one fixed member name.
#pragma once
#include <string>
#include <vector>

#include "core/Engine.h"

namespace casmora {

template <typename T>
struct ListDocument {
  static const char* const memberName;
  std::vector<T> list;

  template <typename Members>
  void List(Members& members) {
    members(memberName, list);
  }
};

using ListInt = ListDocument<int>;
using ListVector2 = ListDocument<Vector2>;
using ListVector3 = ListDocument<Vector3>;
template <>
inline const char* const ListInt::memberName = "intList";
template <>
inline const char* const ListVector2::memberName = "vector2List";
template <>
inline const char* const ListVector3::memberName = "vector3List";

struct ListString {
  std::vector<std::string> list;

  template <typename Members>
  void List(Members& members) {
    members("stringList", list);
  }
};

// Each text is a JSON object of its own.
struct ListJson {
  std::vector<std::string> list;

  template <typename Members>
  void List(Members& members) {
    members("jsonList", list);
  }
};

}  // namespace casmora
