#include "contentbuilder/Recipe.h"

#include <algorithm>
#include <cctype>
#include <stdexcept>

#include "engine/base/Strings.h"

namespace content {

namespace {

class MadeSet final : public engine::AssetSet {
 public:
  MadeSet(const Made& made, std::string start) : made_(made), start_(std::move(start)) {}

  std::vector<std::string> Files() const override {
    std::vector<std::string> files;
    for (const std::string& name : made_.Names(start_))
      files.push_back(engine::ToLower(std::string_view(name).substr(start_.size())));
    return files;
  }

  std::optional<std::string> Read(std::string_view file) const override {
    const std::string* bytes = made_.Find(start_ + std::string(file));
    return bytes ? std::optional(*bytes) : std::nullopt;
  }

 private:
  const Made& made_;
  std::string start_;
};

std::vector<std::function<void(const Lists&, Recipes&)>>& Books() {
  static std::vector<std::function<void(const Lists&, Recipes&)>> books;
  return books;
}

}  // namespace

bool Made::IgnoringCase::operator()(std::string_view a, std::string_view b) const {
  return std::ranges::lexicographical_compare(
      a, b, {}, [](unsigned char c) { return std::tolower(c); },
      [](unsigned char c) { return std::tolower(c); });
}

const std::string* Made::Find(std::string_view name) const {
  auto found = files_.find(name);
  return found == files_.end() ? nullptr : &found->second;
}

std::vector<std::string> Made::Names(std::string_view start) const {
  std::vector<std::string> names;
  for (auto at = files_.lower_bound(start); at != files_.end(); ++at) {
    if (!engine::EqualIgnoringCase(std::string_view(at->first).substr(0, start.size()), start)) break;
    names.push_back(at->first);
  }
  return names;
}

std::shared_ptr<engine::AssetSet> Made::Bundle(std::string_view bundle) const {
  return std::make_shared<MadeSet>(*this, std::string(bundle) + "/");
}

void Made::Add(std::string name, std::string bytes) {
  auto [at, isNew] = files_.try_emplace(std::move(name), std::move(bytes));
  if (!isNew) throw std::runtime_error(at->first + " is made twice");
}

std::vector<std::string> ReferencesTo(const std::string& file) {
  std::string path = engine::ToLower(std::string_view(file).substr(file.find('/') + 1));
  path.resize(std::min(path.size(), path.rfind('.')));
  const size_t slash = path.rfind('/');
  if (slash == std::string::npos) return {path};
  return {path, path.substr(slash + 1)};
}

RecipeBook::RecipeBook(void (*add)(const Lists& lists, Recipes& recipes)) {
  Books().push_back(add);
}

RecipeBook::RecipeBook(void (*add)(Recipes& recipes)) {
  Books().push_back([add](const Lists&, Recipes& recipes) {
    const size_t before = recipes.size();
    add(recipes);
    for (size_t i = before; i < recipes.size(); ++i) recipes[i].rows.clear();
  });
}

void RecipeBook::AddAll(const Lists& lists, Recipes& recipes) {
  for (const auto& add : Books()) add(lists, recipes);
}

}  // namespace content
