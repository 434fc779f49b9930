#pragma once
#include <functional>
#include <string>

#include "engine/scene/Component.h"

// The back key belongs to the screen that was opened last. Each screen has its action under a name, and
// queues itself when it opens.
namespace casmora::BackKey {

// In place of an earlier one. It ends with its owner.
void Add(const std::string& name, std::function<void()> action, engine::Component* owner = nullptr);
void Queue(const std::string& name);
void Dequeue(const std::string& name);  // only when it is on top
void Remove(const std::string& name);   // wherever it is
void Clear();
void Enable(bool enabled);

}  // namespace casmora::BackKey
