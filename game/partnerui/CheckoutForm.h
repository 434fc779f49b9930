#pragma once
#include <initializer_list>
#include <string>
#include <utility>
#include <vector>

#include "partnerui/FormInputTextController.h"

namespace casmora {

// All fields below its object. Return and Tab lead from one to the next.
class CheckoutForm : public Component {
 public:
  std::string Text(std::string_view inputName) const;
  bool IsAllInputFilled() const;
  std::vector<std::string> ValidateInputs();  // marks those that are wrong, and returns their names
  void MarkWrong(std::string_view inputName);
  void ClearInputs();
  // What is still empty, by input name
  void Fill(std::initializer_list<std::pair<const char*, const char*>> texts);

  Event<> changed;

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  FormInputTextController* Find(std::string_view inputName) const;
  void GoOn();

  std::vector<Ref<FormInputTextController>> fields_;
};

}  // namespace casmora
