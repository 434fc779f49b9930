#pragma once
#include <string>

namespace engine {

// The live objects with their components and places, a line each; inactive ones are marked.
std::string DescribeTree();

}  // namespace engine
