#pragma once
#include <stdexcept>
#include <string>
#include <type_traits>
#include <typeinfo>
#include <utility>

namespace engine {

// Base of what a Ref can hold: objects and components.
class Referable {
 public:
  Referable() : life_(new Life) {}
  Referable(const Referable&) = delete;
  Referable& operator=(const Referable&) = delete;
  virtual ~Referable() {
    Expire();
    life_->freed = true;
    if (life_->holders == 0) delete life_;
  }

  // False from the moment of its destruction on, also for code that still runs inside it.
  bool IsAlive() const { return life_->alive; }

 protected:
  void Expire() { life_->alive = false; }

 private:
  template <typename T>
  friend class Ref;
  struct Life {
    int holders = 0;
    bool alive = true;
    bool freed = false;
  };
  Life* life_;
};

// The only way to keep an object or component: it reads as null once its target is destroyed.
template <typename T>
class Ref {
 public:
  Ref() = default;
  Ref(std::nullptr_t) {}
  Ref(T* target) { Hold(target, target ? LifeOf(target) : nullptr); }
  Ref(const Ref& other) { Hold(other.target_, other.life_); }
  Ref(Ref&& other) noexcept
      : target_(std::exchange(other.target_, nullptr)), life_(std::exchange(other.life_, nullptr)) {}
  template <typename U>
  requires std::is_convertible_v<U*, T*> Ref(const Ref<U>& other) : Ref(static_cast<T*>(other.Get())) {}
  ~Ref() { Release(); }

  Ref& operator=(Ref other) noexcept {
    std::swap(target_, other.target_);
    std::swap(life_, other.life_);
    return *this;
  }

  T* Get() const { return life_ && life_->alive ? target_ : nullptr; }
  explicit operator bool() const { return Get() != nullptr; }

  // Using a reference to nothing ends the running callback with an error in the log, not the game.
  T* operator->() const {
    if (T* target = Get()) return target;
    throw std::logic_error(std::string("use of an empty reference to ") + typeid(T).name());
  }
  T& operator*() const { return *operator->(); }

  friend bool operator==(const Ref& a, const Ref& b) { return a.Get() == b.Get(); }
  friend bool operator==(const Ref& a, const T* b) { return a.Get() == b; }
  friend bool operator==(const Ref& a, std::nullptr_t) { return a.Get() == nullptr; }

 private:
  using Life = Referable::Life;

  static Life* LifeOf(T* target) { return static_cast<const Referable*>(target)->life_; }
  void Hold(T* target, Life* life) {
    target_ = target;
    life_ = life;
    if (life_) ++life_->holders;
  }
  void Release() {
    if (life_ && --life_->holders == 0 && life_->freed) delete life_;
    life_ = nullptr;
  }

  T* target_ = nullptr;
  Life* life_ = nullptr;
};

}  // namespace engine
