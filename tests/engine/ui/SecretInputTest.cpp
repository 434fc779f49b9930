/*
 * Types a card number into an input field, clears it and then searches the process's own memory
 * for what is left of it. The search reads the Linux memory map and counts matches in writable
 * regions, once while the text is still shown and once after it is gone.
 */
#include <fcntl.h>
#include <unistd.h>

#include <fstream>
#include <sstream>

#include "engine/crypto/Secret.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "tests/engine/ui/UITest.h"

namespace engine {
namespace {

constexpr std::string_view kCard = "4000 1234 5678 9010";

// How often it stands in the memory that this process can write to.
int Traces(std::string_view secret) {
  constexpr size_t kReserved = size_t{1} << 30;  // a sanitizer's own, mostly empty
  static std::array<char, 1 << 16> part;
  const int memory = open("/proc/self/mem", O_RDONLY);
  std::ifstream map("/proc/self/maps");
  int count = 0;
  for (std::string line; std::getline(map, line);) {
    size_t begin = 0, end = 0;
    char dash = 0;
    std::string access;
    std::istringstream(line) >> std::hex >> begin >> dash >> end >> access;
    // Just writable regions count: the literal behind kCard lies in read-only memory and would
    // otherwise be found every time.
    if (!access.starts_with("rw") || end - begin > kReserved) continue;
    // Pieces overlap by the length of the text, so that one lying across a border is still found
    // whole.
    for (size_t at = begin; at < end; at += part.size() - secret.size()) {
      const auto self = reinterpret_cast<size_t>(part.data());
      // The buffer holds copies of what was read before, so pieces that touch it are left out.
      if (at < self + part.size() && at + part.size() > self) continue;
      const ssize_t size =
          pread(memory, part.data(), std::min(part.size(), end - at), static_cast<off_t>(at));
      if (size <= 0) break;
      std::string_view rest(part.data(), static_cast<size_t>(size));
      for (size_t found = rest.find(secret); found != rest.npos; found = rest.find(secret, found + 1))
        ++count;
    }
  }
  part.fill(0);
  close(memory);
  return count;
}

struct SecretInput : UITest {};

TEST_F(SecretInput, LeavesNothingInMemory) {
  auto* field = Widget<InputField>("Card", canvas, {100, 100, 600, 80});
  auto* label = Box("Text", field, {0, 0, 600, 80})->Owner()->Add<Text>();
  field->textComponent = label;
  std::string heard;
  // Keeps one character, or the listener itself would hold a copy of the number.
  field->onChange.Add([&heard](const std::string& text) { heard = text.substr(0, 1); });
  Frames(2);
  {
    // Has to live from before the first character until the cleared text has been through its
    // frames, so that buffers freed on the way fall within its scope.
    const WipesFreedMemory wipes;
    field->Focus();
    for (const char digit : kCard) {
      TextInput::Type(std::string_view(&digit, 1));
      Frames(1);
    }
    ASSERT_EQ(field->GetText(), kCard);
    // Proves that the search can find the number; without this, the zero at the end would say
    // nothing.
    EXPECT_GT(Traces(kCard), 0);
    field->SetText({});
    Frames(2);
  }
  EXPECT_EQ(Traces(kCard), 0);
}

}  // namespace
}  // namespace engine
