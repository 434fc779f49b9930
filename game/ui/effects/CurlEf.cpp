/*
 * Places and turns a page's front, mask and gradient after the frame's updates, all from the
 * front's local position.
 */
#include "ui/effects/CurlEf.h"

#include <cmath>

namespace casmora {

DESCRIBE(CurlEf) {
  Field("_Front", &CurlEf::_Front);
  Field("_Mask", &CurlEf::_Mask);
  Field("_GradOutter", &CurlEf::_GradOutter);
}

void CurlEf::OnLateUpdate() {
  Transform* page = GetTransform();
  page->SetLocalEuler({});
  Vector3 corner = _Front->LocalPosition();
  // A front at (1, 1) lies at 45 degrees, which gives -90 here, -45 for the mask and 45 for the
  // gradient.
  float angle = (90 - Degrees(std::atan2(corner.y, corner.x))) * -2;
  _Front->SetEuler({0, 0, angle});
  _Mask->SetPosition((page->Position() + _Front->Position()) * 0.5f);
  _Mask->SetEuler({0, 0, angle / 2});
  _GradOutter->SetPosition(_Mask->Position());
  _GradOutter->SetEuler({0, 0, angle / 2 + 90});
  page->SetLocalEuler({});
}

}  // namespace casmora
