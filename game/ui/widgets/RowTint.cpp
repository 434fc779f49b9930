#include "ui/widgets/RowTint.h"

#include <array>

#include "engine/ui/LayoutGroup.h"
#include "engine/ui/UIImage.h"

namespace casmora {

DESCRIBE(RowTint) {}

namespace {

// Five of them differ in lists with two, three and four columns.
constexpr std::array kTints = {"#F59A82", "#63B5E6", "#FFC04D", "#93CC6C", "#A88BE4"};

}  // namespace

void RowTint::OnEnable() {
  const Object* row = Owner();
  while (row->Parent() && !row->Parent()->Get<LayoutGroup>()) row = row->Parent();
  const Object* list = row->Parent();
  if (!list) return;
  int place = 0;
  while (place < list->ChildCount() && list->Child(place) != row) ++place;
  Get<UIImage>()->SetColor(*Color::Parse(kTints[static_cast<size_t>(place) % kTints.size()]));
}

}  // namespace casmora
