/*
 * Holds the drawing code's shared state in plain variables, without any locking.
 */
#include "engine/render/gl/Session.h"

namespace engine::gl {
namespace {

int sessions = 0;
bool open = false;
int calls = 0;
bool software = false, hurried = false;

}  // namespace

int Session() {
  return open ? sessions : 0;
}

void BeginSession(bool isSoftware, bool isHurried) {
  software = isSoftware;
  hurried = isHurried;
  // The first session is 1, and numbers aren't reused, so names kept from an earlier one don't
  // match.
  ++sessions;
  open = true;
}

bool IsSoftware() {
  return software;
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
