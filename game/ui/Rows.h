#pragma once
#include <functional>
#include <iterator>
#include <memory>
#include <vector>

#include "core/Engine.h"
#include "engine/ui/Button.h"
#include "engine/ui/RecyclingList.h"

namespace casmora {

// What a tap does, in place of all that code has added before.
inline void SetTap(Button& button, std::function<void()> action) {
  button.onClick.RemoveAll();
  if (action) button.onClick.Add(std::move(action));
}

// What Rows does with the objects.
class RowObjects {
 public:
  using ShowRow = std::function<void(Object& row, size_t index)>;

  explicit RowObjects(Object* sample = nullptr) : sample_(sample) {}

  void Fill(size_t count, const ShowRow& show);
  bool IsLong() const { return LongList() != nullptr; }
  size_t Count() const { return count_; }
  Object* Row(size_t index) const;

 private:
  RecyclingList* LongList() const;  // null for a list that has all its rows
  void FillLong(RecyclingList& list, const ShowRow& show);

  Ref<Object> sample_;
  std::vector<Ref<Object>> rows_;
  size_t count_ = 0;
};

// The rows of a list, one for each thing that it shows. The template has one as a sample; the others are
// copies of it, with the same component or plain objects. It is a field with the sample's name:
//
//   Rows<GiftRow> gifts;                   // in the class
//   Field("gift", &GiftMenu::gifts);       // in DESCRIBE
//   gifts.Fill(all, [](GiftRow& row, const Gift& gift) { row.amount->SetText(gift.amount); });
//
// Fill it again whenever anything has changed. Rows are used again, so what their buttons do is
// said with SetTap. In a LongList only what is in sight has a row, and the things are copied: the others are
// shown later, by a `show` that refers to nothing which ends with this call.
template <typename Row>
class Rows {
 public:
  Rows() = default;
  explicit Rows(Ref<Row> sample) : sample_(std::move(sample)), objects_(ObjectOf(sample_.Get())) {}

  template <typename Things, typename Show>
  requires requires(const Things& things) { std::begin(things); }
  void Fill(const Things& things, Show show) {
    using Thing = std::remove_cvref_t<decltype(*std::begin(things))>;
    if (objects_.IsLong()) {
      auto kept = std::make_shared<std::vector<Thing>>(std::begin(things), std::end(things));
      Fill(kept->size(), [kept, show](Row& row, size_t index) { show(row, (*kept)[index]); });
    } else {
      auto next = std::begin(things);
      Fill(static_cast<size_t>(std::distance(next, std::end(things))),
           [&](Row& row, size_t) { show(row, *next++); });
    }
  }
  // By number, for what isn't in a list of its own.
  template <typename Show>
  void Fill(size_t count, Show show) {
    objects_.Fill(count, [show](Object& object, size_t index) { show(Of(object), index); });
  }

  size_t size() const { return objects_.Count(); }
  bool empty() const { return size() == 0; }
  // Null for a row that a long list doesn't show now.
  Row* operator[](size_t index) const {
    Object* object = objects_.Row(index);
    return object ? &Of(*object) : nullptr;
  }

  const Ref<Row>& Sample() const { return sample_; }
  explicit operator bool() const { return static_cast<bool>(sample_); }

 private:
  static Object* ObjectOf(Row* row) {
    if constexpr (std::is_same_v<Row, Object>)
      return row;
    else
      return row ? row->Owner() : nullptr;
  }
  static Row& Of(Object& object) {
    if constexpr (std::is_same_v<Row, Object>)
      return object;
    else
      return *object.Get<Row>();
  }

  Ref<Row> sample_;
  RowObjects objects_;
};

}  // namespace casmora

namespace engine {

// In files it is the reference to its sample.
template <typename Row>
inline constexpr bool detail::isReference<casmora::Rows<Row>> = true;

template <typename Row>
struct FieldKind<casmora::Rows<Row>> {
  using Rows = casmora::Rows<Row>;
  using Sample = FieldKind<Ref<Row>>;
  static Rows Read(const Json& value, const ReadContext& context) {
    return Rows(Sample::Read(value, context));
  }
  static Rows Named(std::string_view name, const ReadContext& context) {
    return Rows(Sample::Named(name, context));
  }
  static Rows Copied(const Rows& value, const CopyContext& context) {
    return Rows(Sample::Copied(value.Sample(), context));
  }
};

}  // namespace engine
