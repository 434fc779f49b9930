#include "engine/render/gl/Session.h"

namespace engine::gl {
namespace {

int sessions = 0;
bool open = false;
int calls = 0;
bool hurried = false;

}  // namespace

int Session() {
  return open ? sessions : 0;
}

void BeginSession(bool isHurried) {
  hurried = isHurried;
  ++sessions;
  open = true;
}

bool IsHurried() {
  return hurried;
}

void EndSession() {
  open = false;
}

int& Calls() {
  return calls;
}

}  // namespace engine::gl
