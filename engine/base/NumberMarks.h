#pragma once
#include <string>

namespace engine {

// How a language writes numbers. The defaults are English.
struct NumberMarks {
  std::string group = ",", decimal = ".", money = "${0}", percent = "{0}%";
};

// For all formats of FormatNumber but none, "D" and "X", which data use too.
void SetNumberMarks(NumberMarks marks);

}  // namespace engine
