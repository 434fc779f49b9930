/*
 * Pairs a text with its id and lists both under fixed column names.
 */
#pragma once
#include <string>

#include "core/Engine.h"

namespace casmora {

struct GameTextRow {
  std::string id;
  std::string text;

  template <typename Members>
  void List(Members& members) {
    members("ID", id);
    members("Text", text);
  }
};

}  // namespace casmora
