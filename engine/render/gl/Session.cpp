#include "engine/render/gl/Session.h"

namespace engine::gl {
namespace {

int sessions = 0;
bool open = false;
int calls = 0;

}  // namespace

int Session() {
  return open ? sessions : 0;
}

void BeginSession() {
  ++sessions;
  open = true;
}

void EndSession() {
  open = false;
}

int& Calls() {
  return calls;
}

}  // namespace engine::gl
