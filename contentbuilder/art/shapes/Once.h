// Values that several threads need: the first one to ask makes a value, the others wait for it.
#pragma once
#include <future>
#include <map>
#include <mutex>

namespace content {

template <typename Key, typename Value>
class Once {
 public:
  template <typename Make>
  const Value& Get(const Key& key, Make make) {
    std::promise<Value> promise;
    const std::shared_future<Value>* value = nullptr;
    bool isFirst = false;
    {
      std::lock_guard lock(mutex_);
      auto [place, isNew] = values_.try_emplace(key);
      if (isNew) place->second = promise.get_future().share();
      value = &place->second;
      isFirst = isNew;
    }
    if (isFirst) {
      try {
        promise.set_value(make());
      } catch (...) {
        promise.set_exception(std::current_exception());
      }
    }
    return value->get();
  }

 private:
  std::mutex mutex_;
  std::map<Key, std::shared_future<Value>> values_;
};

}  // namespace content
