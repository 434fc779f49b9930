/*
 * Carries out recipes and caches each result under a hash of what the recipe names as its input,
 * so that unchanged work is unpacked instead of done again. There are two rounds: recipes that use
 * made files wait for the second, because their keys take in the hashes of those files. Within a
 * round several threads work, and the results are added to Made only after they have ended. A
 * recipe that fails goes into the report and the others go on. Finish then saves the source hashes
 * and clears old results out of the cache.
 */
#include "contentbuilder/Workshop.h"

#include <sys/resource.h>

#include <algorithm>
#include <atomic>
#include <chrono>
#include <map>
#include <mutex>
#include <set>
#include <thread>
#include <unordered_map>

#include "contentbuilder/Files.h"
#include "engine/assets/Bundles.h"
#include "engine/base/Strings.h"
#include "engine/storage/PackedFiles.h"

namespace content {

namespace fs = std::filesystem;
using engine::Hash128;

namespace {

// Unused results wait for their branch to come back, or for a change to be taken back.
constexpr std::chrono::hours kKept(7 * 24), kTouchedEach(24);

// Raised when files of a kind are written in another way, whatever makes them.
constexpr std::string_view kForm = "2\n";

// Hashes of source files. A file of the same size and time as before is not read again.
class Sources {
 public:
  explicit Sources(fs::path file) : file_(std::move(file)) {
    if (fs::exists(file_)) known_ = ReadJson(file_);
  }

  std::string HashOf(const fs::path& source) {
    std::error_code missing;
    const auto size = fs::file_size(source, missing);
    if (missing) throw std::runtime_error("there is no file " + source.string());
    const auto time = fs::last_write_time(source).time_since_epoch().count();
    const Json stamp = {size, time};

    std::lock_guard lock(mutex_);
    Json& entry = known_[source.string()];
    // A new path gives a null entry, as does one whose reading threw before; the first test sends
    // both on to be hashed.
    if (!entry.is_object() || entry["stamp"] != stamp)
      entry = {{"stamp", stamp}, {"hash", Hash128::Of(ReadFile(source)).ToText()}};
    return entry["hash"];
  }

  void Save() const { WriteFile(file_, known_.dump()); }

 private:
  fs::path file_;
  Json known_ = Json::object();
  std::mutex mutex_;
};

// Who names whom: a template its meshes and materials, a material its textures, a sprite its picture.
class References {
 public:
  // Holds pointers to the names inside made, so made must not change while this is in use. Collect
  // looks things up in lower case, so the keys have to be in lower case too.
  explicit References(const Made& made) : made_(made) {
    for (const auto& [name, bytes] : made.All())
      for (const std::string& reference : ReferencesTo(name)) byReference_.emplace(reference, &name);
  }

  // The files and all that they lead to.
  std::set<std::string> From(const std::vector<std::string>& names) const {
    std::set<std::string> all;
    std::vector<std::string> open = names;
    while (!open.empty()) {
      std::string name = std::move(open.back());
      open.pop_back();
      const std::string* bytes = made_.Find(name);
      if (!bytes) throw std::runtime_error("needs " + name + ", which nothing makes");
      // Files may name each other in a circle; one already seen is not followed again. The sorted
      // set also gives KeyOf the same order each time.
      if (!all.insert(engine::ToLower(name)).second) continue;
      const std::string_view extension = std::string_view(name).substr(name.rfind('.') + 1);
      if (extension == "tpl" || extension == "mat" || extension == "sprite")
        Collect(Json::parse(*bytes, nullptr, false), open);
    }
    return all;
  }

 private:
  void Collect(const Json& value, std::vector<std::string>& found) const {
    if (value.is_structured())
      for (const Json& member : value) Collect(member, found);
    if (!value.is_string()) return;
    auto [first, last] = byReference_.equal_range(engine::ToLower(value.get_ref<const std::string&>()));
    for (; first != last; ++first) found.push_back(*first->second);
  }

  const Made& made_;
  std::unordered_multimap<std::string, const std::string*> byReference_;
};

class Workshop {
 public:
  Workshop(const Rows& rows, const Code& code, Made& made, fs::path cache)
      : rows_(rows), code_(code), made_(made), cache_(std::move(cache)), sources_(cache_ / "sources.json") {}

  void CarryOut(const std::vector<const Recipe*>& recipes) {
    std::vector<MadeFiles> results(recipes.size());
    // Built anew in each round, as files have been added since the last.
    const References references(made_);
    std::atomic<size_t> next = 0;
    auto work = [&] {
      for (size_t i; (i = next++) < recipes.size();)
        if (!recipes[i]->onMainThread) results[i] = ResultOf(*recipes[i], references);
    };
    // They leave the cores to the main thread, whose pictures take longest and are drawn on many of them.
    auto workBehind = [&] {
      constexpr int kPolite = 10;
      setpriority(PRIO_PROCESS, 0, getpriority(PRIO_PROCESS, 0) + kPolite);  // of this thread
      work();
    };
    {
      std::vector<std::jthread> others;
      // Starts at 1 because this thread works too: a count of 8 gives 7 helpers, and 1, or 0 for
      // unknown, gives none. They are joined at the closing brace, before the results are kept.
      for (unsigned n = 1; n < std::thread::hardware_concurrency(); ++n) others.emplace_back(workBehind);
      for (size_t i = 0; i < recipes.size(); ++i)
        if (recipes[i]->onMainThread) results[i] = ResultOf(*recipes[i], references);
      work();
    }
    // In the order of the recipes, so which thread was quicker makes no difference.
    for (size_t i = 0; i < recipes.size(); ++i) Keep(*recipes[i], std::move(results[i]));
  }

  WorkReport Finish() {
    sources_.Save();
    const auto now = fs::file_time_type::clock::now();
    for (const auto& entry : fs::directory_iterator(cache_)) {
      const fs::path extension = entry.path().extension();
      if (extension != ".made" && extension != ".new") continue;
      std::error_code isGone;  // another build may just have renamed it
      const auto written = entry.last_write_time(isGone);
      if (isGone) continue;
      // The time of a file stands for its last use, to within a day: one in use is touched when
      // older than 24 hours, one not in use goes when older than 168.
      if (used_.contains(entry.path().stem().string())) {
        if (now - written > kTouchedEach) fs::last_write_time(entry.path(), now);
      } else if (now - written > kKept) {
        fs::remove(entry.path());
      }
    }
    std::ranges::sort(report_.failures);
    return std::move(report_);
  }

 private:
  MadeFiles ResultOf(const Recipe& recipe, const References& references) {
    // An exception that left a helper thread would end the whole program, so it becomes a line in
    // the report.
    try {
      const std::string key = KeyOf(recipe, references);
      const fs::path file = cache_ / (key + ".made");
      const bool isKept = fs::exists(file);
      {
        std::lock_guard lock(mutex_);
        used_.insert(key);
        ++(isKept ? report_.kept : report_.made);
      }
      if (isKept) return Unpack(file);
      MadeFiles files = recipe.make(made_);
      for (auto& [name, bytes] : files) name = engine::ToLower(name);  // as they come back from the cache
      WriteFile(file, engine::PackedFiles::Pack({files.begin(), files.end()}));
      return files;
    } catch (const std::exception& error) {
      Fail(recipe, error.what());
      return {};
    }
  }

  // The rows are sorted, so those with one beginning lie together from lower_bound on. Names go in
  // as well as contents, so renaming a row changes the key.
  static std::string Chosen(const Rows& rows, const std::vector<std::string>& starts) {
    std::string all;
    for (const std::string& start : starts)
      for (auto row = rows.lower_bound(start); row != rows.end() && row->first.starts_with(start); ++row)
        all += row->first + row->second;
    return all;
  }

  std::string HashOfCode(const std::vector<std::string>& starts) {
    std::lock_guard lock(mutex_);
    std::string& hash = codeHashes_[starts];
    if (hash.empty()) hash = Hash128::Of(Chosen(code_, starts)).ToText();
    return hash;
  }

  std::string KeyOf(const Recipe& recipe, const References& references) {
    // The line breaks keep name and settings apart: without them "ab" and "c" would give the same
    // key as "a" and "bc".
    std::string all = std::string(kForm) + recipe.name + '\n' + recipe.settings + '\n';
    all += Chosen(rows_, recipe.rows) + HashOfCode(recipe.code);
    for (const fs::path& source : recipe.sources) all += sources_.HashOf(source);
    // Follows references as well: a changed texture changes the key of a recipe that names only a
    // template leading to it.
    if (!recipe.uses.empty())
      for (const std::string& name : references.From(recipe.uses))
        all += Hash128::Of(*made_.Find(name)).ToText();
    return Hash128::Of(all).ToText();
  }

  static MadeFiles Unpack(const fs::path& file) {
    const engine::PackedFiles archive(file);
    MadeFiles files;
    for (const std::string& name : archive.Files()) files.emplace_back(name, *archive.Read(name));
    return files;
  }

  void Keep(const Recipe& recipe, MadeFiles files) {
    try {
      for (auto& [name, bytes] : files) made_.Add(std::move(name), std::move(bytes));
    } catch (const std::exception& error) {
      Fail(recipe, error.what());
    }
  }

  // Takes the lock itself, so it must not be called while mutex_ is held.
  void Fail(const Recipe& recipe, const std::string& reason) {
    std::lock_guard lock(mutex_);
    report_.failures.push_back(recipe.name + ": " + reason);
  }

  const Rows& rows_;
  const Code& code_;
  Made& made_;
  fs::path cache_;
  // Has to stay below cache_: members are set up in the order they are declared, and the path of
  // this one is built from cache_.
  Sources sources_;
  std::mutex mutex_;
  std::map<std::vector<std::string>, std::string> codeHashes_;
  std::set<std::string> used_;
  WorkReport report_;
};

}  // namespace

Code ReadCode() {
  return ReadJson(fs::read_symlink("/proc/self/exe").concat(".code"));  // by scripts/code.py
}

WorkReport CarryOut(const Recipes& recipes, const Rows& rows, const Code& code, Made& made,
                    const fs::path& cache) {
  fs::create_directories(cache);
  Workshop workshop(rows, code, made, cache);
  // A recipe sees only what was in made before its round, so one of the second round cannot use
  // the files of another in it.
  for (bool isLater : {false, true}) {
    std::vector<const Recipe*> turn;
    for (const Recipe& recipe : recipes)
      if ((recipe.standsAlone || !recipe.uses.empty()) == isLater) turn.push_back(&recipe);
    workshop.CarryOut(turn);
  }
  return workshop.Finish();
}

}  // namespace content
