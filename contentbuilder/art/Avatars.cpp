/*
 * Builds cartoon portraits as strings of SVG elements, from tables of colours and path data and a
 * few helpers that each format one element. The functions for the parts use a number to pick from
 * these tables, and Portrait joins their results. SVG paints later elements over earlier ones, so
 * the order of joining decides what covers what. Document then wraps the elements into a complete
 * picture. No state is kept between calls, so the same numbers give the same text. All coordinates
 * share one grid: whoever moves an eye or a mouth must also look at the lenses, beards and hair
 * fitted around it.
 */
#include "contentbuilder/art/Avatars.h"

#include <fmt/format.h>

#include <array>

namespace content {
namespace {

// The shade colours what lies behind or stands out from the face: neck, inner ears and nose. The
// blush is laid on the cheeks half transparent.
struct Skin {
  const char *face, *shade, *blush;
};
constexpr std::array<Skin, kHeads> kSkins = {{{"#F7D3B5", "#E9B995", "#F2A08E"},
                                              {"#F0C39C", "#DDA77C", "#E88F78"},
                                              {"#D9A077", "#C1875E", "#CF7A60"},
                                              {"#B87F58", "#9E6843", "#A85C45"},
                                              {"#8A5A3C", "#71462C", "#7E4330"},
                                              {"#FBE3CF", "#EFC9AC", "#F7ADA0"}}};
// In the same order as kSkins but each tone a little darker, so that a head number means a similar
// complexion in both tables.
constexpr std::array<Skin, kHeads> kSkinsOfMen = {{{"#F3CBA8", "#E3B088", "#ED9883"},
                                                   {"#E4B189", "#CF976D", "#DB846C"},
                                                   {"#C89067", "#AF7550", "#BB6B52"},
                                                   {"#A16C4A", "#875437", "#935038"},
                                                   {"#6F4630", "#583420", "#663426"},
                                                   {"#F9DBC2", "#ECC1A0", "#F4A697"}}};
constexpr std::array<const char*, 6> kHairColors = {"#4A3326", "#2B2320", "#B9793F",
                                                    "#E3B95A", "#8C3F2A", "#B8B0A8"};
constexpr std::array<const char*, kBodies> kClothes = {"#2BA59A", "#F2786B", "#559FCB", "#F5B83D",
                                                       "#9C7BB5", "#7FA650", "#3D5A73", "#E59AA8"};

// Takes "#RRGGBB" and scales each channel to 82 percent in whole numbers, rounding down. "#2BA59A"
// is 43, 165, 154, which becomes 35, 135, 126 and so "#23877E". The leading sign is cut off
// because std::stoi would throw on it.
std::string Darker(std::string_view color) {
  int value = std::stoi(std::string(color.substr(1)), nullptr, 16);
  return fmt::format("#{:02X}{:02X}{:02X}", (value >> 16 & 255) * 82 / 100, (value >> 8 & 255) * 82 / 100,
                     (value & 255) * 82 / 100);
}

// What is passed as more goes into the tag as it is, so it has to be complete attributes, such as
// fill-rule="evenodd".
std::string Shape(std::string_view path, std::string_view fill, std::string_view more = "") {
  return fmt::format(R"(<path d="{}" fill="{}" {}/>)", path, fill, more);
}

// The text must go on beginning with "<path " and its six characters: Hair and Accessory insert
// another attribute at position 6.
std::string Line(std::string_view path, std::string_view color, float width, std::string_view fill = "none") {
  return fmt::format(
      R"(<path d="{}" fill="{}" stroke="{}" stroke-width="{}" stroke-linecap="round" stroke-linejoin="round"/>)",
      path, fill, color, width);
}

// Width and height are radii, counted from the centre: a width of 7 gives an ellipse 14 across.
std::string Disc(float x, float y, float width, float height, std::string_view fill,
                 std::string_view more = "") {
  return fmt::format(R"(<ellipse cx="{}" cy="{}" rx="{}" ry="{}" fill="{}" {}/>)", x, y, width, height, fill,
                     more);
}

// Hair is a cap around the face, with what hangs or stands around it.
constexpr const char* kMenHair[] = {
    "M70 118 C62 52 96 32 128 32 C160 32 194 52 186 118 C182 96 176 86 166 78 C148 86 108 86 90 78 C80 86 74 "
    "96 70 118 Z",
    "M70 118 C58 60 92 26 140 30 C176 32 196 64 187 116 C183 98 178 88 170 80 C146 88 116 78 104 62 C98 80 "
    "82 86 76 96 C73 102 71 110 70 118 Z",
    "M71 112 C66 80 76 64 90 58 C84 34 116 16 154 24 C182 30 192 60 186 112 C181 92 176 84 166 76 C140 86 "
    "112 82 92 74 C80 84 75 94 71 112 Z",
    "M70 120 C60 112 60 92 70 86 C62 66 78 48 94 52 C98 32 126 26 136 40 C152 26 176 36 174 54 C192 54 200 "
    "78 188 90 C196 102 194 114 186 120 C184 100 178 90 168 84 C150 92 108 92 88 84 C78 92 72 102 70 120 Z",
    "M70 116 C66 66 92 46 128 46 C164 46 190 66 186 116 C183 96 176 86 164 80 C146 76 110 76 92 80 C80 86 73 "
    "96 70 116 Z",
    "M70 118 L66 74 L82 78 L82 46 L102 58 L112 28 L130 50 L150 26 L158 54 L180 44 L174 74 L192 74 L186 118 "
    "C182 96 176 88 166 80 C148 88 108 88 90 80 C80 88 74 98 70 118 Z",
};
// Chosen by the same remainder as the men's. Hair is painted after the head, so each outline has
// to run around the face and leave it open. The third and fourth share one cap and add a second
// closed outline, a bun on top or a tail at the side.
constexpr const char* kWomenHair[] = {
    "M128 28 C76 28 54 68 56 120 L50 204 C64 214 84 212 92 202 L84 150 C74 128 76 104 90 84 C112 88 140 80 "
    "156 66 C168 82 182 106 172 150 L164 202 C172 212 192 214 206 204 L200 120 C202 68 180 28 128 28 Z",
    "M128 28 C78 28 54 64 56 112 C56 140 58 160 66 170 C76 176 88 172 90 164 C78 140 76 106 92 84 C110 90 "
    "142 82 158 68 C170 84 180 124 166 164 C168 172 180 176 190 170 C198 160 200 140 200 112 C202 64 178 28 "
    "128 28 Z",
    "M70 120 C58 56 94 32 128 32 C162 32 198 56 186 120 C183 98 176 86 160 72 C140 88 108 90 92 82 C80 92 74 "
    "102 70 120 Z M104 34 C96 6 160 6 152 34 C148 46 108 46 104 34 Z",
    "M70 120 C58 56 94 32 128 32 C162 32 198 56 186 120 C183 98 176 86 160 72 C140 88 108 90 92 82 C80 92 74 "
    "102 70 120 Z M178 60 C216 62 226 108 206 176 C200 192 188 188 190 174 C200 130 196 96 176 84 Z",
    "M128 18 C64 18 34 66 46 116 C34 138 48 172 76 172 C92 172 94 160 88 146 C76 122 80 98 94 84 C112 90 144 "
    "90 162 84 C176 98 180 122 168 146 C162 160 164 172 180 172 C208 172 222 138 210 116 C222 66 192 18 128 "
    "18 Z",
    "M128 28 C80 26 52 64 58 108 C44 124 46 148 58 158 C46 178 52 206 74 208 C92 208 96 192 86 180 C94 166 "
    "90 152 82 142 C76 118 80 98 92 84 C112 92 144 84 158 68 C172 86 180 118 174 142 C166 152 162 166 170 "
    "180 C160 192 164 208 182 208 C204 206 210 178 198 158 C210 148 212 124 198 108 C204 64 176 26 128 28 Z",
};

// One expression. An open mouth is a closed path that gets filled and shows teeth; otherwise the
// mouth is only a stroke, so its path can stay open.
struct Look {
  const char *brows, *eyes, *mouth;
  bool openMouth = false;
};
// Eyes: "dots" or a path of their own.
constexpr Look kLooks[] = {
    {"M92 98 Q102 92 112 97 M144 97 Q154 92 164 98", "dots", "M108 146 Q128 162 148 146"},
    {"M92 94 Q102 88 112 93 M144 93 Q154 88 164 94", "M94 116 Q102 106 110 116 M146 116 Q154 106 162 116",
     "M106 142 Q128 172 150 142 Z", true},
    {"M92 96 Q102 90 112 95 M144 95 Q154 90 164 96", "dots", "M106 142 Q128 170 150 142 Z", true},
    {"M92 96 Q102 88 112 95 M144 98 Q154 96 164 98", "M94 114 Q102 108 110 114 M154 114 m-1 0 a1 1 0 1 0 2 0",
     "M110 148 Q130 160 148 144"},
    {"M92 99 H112 M144 99 H164", "dots", "M112 150 Q128 156 144 150"},
    {"M92 94 Q102 90 112 95 M144 95 Q154 90 164 94", "dots", "M104 146 Q116 158 128 150 Q140 158 152 146"},
};

// Returns brows, eyes and mouth together, so an expression is replaced as a whole. Women get
// thinner brows, lashes on dotted eyes and a redder closed mouth.
std::string Face(const Look& look, bool woman) {
  std::string face = Line(look.brows, "#4A3326", woman ? 4 : 6);
  if (std::string_view(look.eyes) == "dots") {
    for (float x : {102.f, 154.f}) {
      // The white glint is painted after the dark eye and sits up and to the right in both eyes,
      // as if lit from one side.
      face += Disc(x, 115, 7, 8.5f, "#3A2A22") + Disc(x + 2.5f, 111.5f, 2.4f, 2.8f, "#FFFFFF");
      // Lashes point outwards, so each eye has its own path; x below the middle of the grid, 128,
      // means the left one.
      if (woman)
        face += Line(x < 128 ? "M95 109 L89 105 M94 114 L87 113" : "M161 109 L167 105 M162 114 L169 113",
                     "#3A2A22", 3);
    }
  } else {
    // Eyes with a path are strokes, without glint or lashes.
    face += Line(look.eyes, "#3A2A22", 6);
  }
  // The open mouth is filled in the colour of its outline, then the teeth are laid over it. They
  // have one fixed place, from 112 to 144 across, whatever the path of the mouth.
  face += look.openMouth ? Line(look.mouth, "#8C3B34", 4, "#8C3B34") +
                               Shape("M112 145 Q128 150 144 145 L142 149 Q128 154 114 149 Z", "#FFFFFF")
                         : Line(look.mouth, woman ? "#C4524A" : "#8C4A3C", 5.5f);
  return face;
}

// Indexed by the value of Mood, so the entries must stay in the order of that enum: the first is
// Happy, the last Wow. Happy and Congratulatory borrow looks that people can also have as their
// own.
constexpr Look kMoods[] = {
    kLooks[2],
    {"M90 100 L112 106 M144 106 L166 100", "dots", "M110 150 Q128 158 146 148"},
    {"M90 98 L112 106 M144 106 L166 98", "M94 116 H110 M146 116 H162", "M110 154 Q128 144 146 154"},
    kLooks[1],
    {"M90 88 Q102 80 112 88 M144 88 Q154 80 166 88", "dots", "M104 140 Q128 180 152 140 Z", true},
    {"M92 92 Q102 86 112 93 M144 98 Q154 95 164 99", "dots", "M112 142 Q128 162 146 142 Z", true},
    {"M92 98 Q100 90 112 92 M144 92 Q156 90 164 98", "dots",
     "M106 150 Q112 144 118 150 Q124 156 130 150 Q136 144 142 150 Q146 154 150 150"},
    {"M92 101 L112 101 M144 101 L164 101", "dots", "M112 151 H144"},
    {"M90 86 Q102 76 112 86 M144 86 Q154 76 166 86", "dots",
     "M118 150 A10 12 0 1 0 138 150 A10 12 0 1 0 118 150 Z", true},
    {"M90 92 L112 99 M144 99 L166 92", "M94 118 Q102 106 110 118 M146 118 Q154 106 162 118",
     "M102 140 Q128 180 154 140 Z", true},
    {"M92 100 Q102 90 112 90 M144 90 Q154 90 164 100", "dots", "M110 156 Q128 142 146 156"},
    {"M88 84 Q102 72 114 84 M142 84 Q154 72 168 84", "dots", "M112 144 Q128 190 144 144 Z", true},
};

}  // namespace

// Painted from back to front: the neck, then the ears, then the face, which covers the top of the
// neck and the inner side of the ears. Cheeks and nose come last. Numbers from kHeads on start
// again from the first skin.
std::string Head(bool woman, int number) {
  const Skin& skin = (woman ? kSkins : kSkinsOfMen)[size_t(number) % kHeads];
  std::string head = Shape("M108 158 H148 V204 Q128 222 108 204 Z", skin.shade);
  for (float x : {73.f, 183.f}) head += Disc(x, 118, 10, 14, skin.face) + Disc(x, 119, 5, 8, skin.shade);
  head += Shape(woman ? "M128 46 C164 46 184 74 182 112 C180 152 156 178 128 178 C100 178 76 152 74 112 C72 "
                        "74 92 46 128 46 Z"
                      : "M128 46 C166 46 184 72 183 110 C182 150 164 180 128 180 C92 180 74 150 73 110 C72 "
                        "72 90 46 128 46 Z",
                skin.face);
  for (float x : {90.f, 166.f}) head += Disc(x, 138, 11, 7, skin.blush, R"(fill-opacity="0.45")");
  return head + Line("M124 128 Q129 134 134 128", skin.shade, 5);
}

// The number picks both colour and cut. There are eight colours and four cuts, so each colour has
// one fixed cut and the bodies repeat after eight: number 5 is "#7FA650" with cut 1, the open
// collar.
std::string Body(bool woman, int number) {
  const char* color = kClothes[size_t(number) % kClothes.size()];
  std::string body =
      Shape(woman ? "M46 256 C48 216 76 202 104 196 Q128 214 152 196 C180 202 208 216 210 256 Z"
                  : "M34 256 C36 214 70 202 104 194 Q128 212 152 194 C186 202 220 214 222 256 Z",
            color);
  // Collar, seams and straps use a darker tone of the cloth, so a new colour in kClothes needs no
  // second entry.
  std::string dark = Darker(color);
  switch (number % 4) {
    case 0:
      return body + Line("M104 197 Q128 216 152 197", dark, 7);
    case 1:
      return body + Shape("M104 196 L128 226 L94 226 Z M152 196 L128 226 L162 226 Z", "#FFFDF6") +
             Line("M128 228 V256", dark, 4);
    case 2:
      return body + Shape("M92 200 L112 194 L116 256 H96 Z M164 200 L144 194 L140 256 H160 Z", dark);
    default:
      return body + Line("M60 232 H196 M50 248 H206", "#FFFDF6", 6) +
             Line("M104 197 Q128 216 152 197", dark, 6);
  }
}

std::string Hair(bool woman, int number) {
  // Shapes repeat after six numbers, and number / 6 * 3 then moves the colour on by three, so that
  // the second round differs from the first. Man 1 has shape 1 in colour 5; man 7 has shape 1
  // again, but 35 + 3 = 38 leaves colour 2. Without that term only six kinds of hair would remain.
  const char* color = kHairColors[size_t(number * 5 + number / 6 * 3 + (woman ? 2 : 0)) % kHairColors.size()];
  const char* path = woman ? kWomenHair[size_t(number) % std::size(kWomenHair)]
                           : kMenHair[size_t(number) % std::size(kMenHair)];
  // The second path is a faint white sheen on top of the head. Its opacity is inserted right after
  // "<path ".
  return Shape(path, color) +
         Line("M100 52 Q126 38 152 48", "#FFFFFF", 6).insert(6, R"(stroke-opacity="0.16" )");
}

std::string Eyes(bool woman, int number) {
  return Face(kLooks[size_t(number) % std::size(kLooks)], woman);
}

// The mood is used as an index without a remainder, so a new Mood needs its entry in kMoods.
std::string MoodFace(bool woman, Mood mood) {
  return Face(kMoods[size_t(mood)], woman);
}

// The same number means different things for women and men: 0 is earrings or a full beard. The
// last kind is the default of each switch, so raising kAccessories needs new cases too.
std::string Accessory(bool woman, int number) {
  if (woman) {
    switch (number % kAccessories) {
      case 0:
        return Disc(72, 140, 5, 5, "#F5B83D") + Disc(184, 140, 5, 5, "#F5B83D");
      case 1:
        // Four petals first, then the yellow centre over the place where they meet.
        return Disc(172, 66, 9, 9, "#F2786B") + Disc(184, 56, 9, 9, "#F2786B") +
               Disc(190, 70, 9, 9, "#F2786B") + Disc(178, 78, 9, 9, "#F2786B") +
               Disc(181, 67, 7, 7, "#FFE08A");
      case 2:
        return Line("M74 84 Q128 40 182 84", "#2BA59A", 12);
      case 3:
        return Shape("M150 46 L178 30 L178 62 Z M150 46 L122 30 L122 62 Z", "#F5B83D") +
               Disc(150, 46, 7, 7, "#D9962A");
      case 4:
        return Line("M100 200 Q128 232 156 200", "#FFFDF6", 6).insert(6, R"(stroke-dasharray="1 9" )");
      default:
        return Shape("M60 74 C66 20 190 20 196 74 C160 62 96 62 60 74 Z", "#E7C37C") +
               Line("M46 80 Q128 46 210 80", "#E7C37C", 14) + Line("M66 68 Q128 46 190 68", "#F2786B", 8);
    }
  }
  switch (number % kAccessories) {
    case 0:
      // The second outline is a hole through which the mouth, painted earlier, stays visible. Both
      // outlines run the same way round, so without the even-odd rule the hole would be filled.
      return Shape(
          "M78 130 C80 190 106 192 128 192 C150 192 176 190 178 130 C170 148 158 140 148 138 Q128 132 108 "
          "138 C98 140 86 148 78 130 Z M112 150 Q128 162 144 150 Q128 144 112 150 Z",
          "#5B4030", R"(fill-rule="evenodd")");
    case 1:
      return Shape(
          "M128 138 C112 130 100 140 94 146 C106 152 120 150 128 145 C136 150 150 152 162 146 C156 140 144 "
          "130 128 138 Z",
          "#5B4030");
    case 2:
      return Shape("M66 78 C68 26 188 26 190 78 C150 66 106 66 66 78 Z", "#3D5A73") +
             Shape("M66 78 C106 64 150 64 190 78 L214 88 Q170 78 66 84 Z", "#2E465A");
    case 3:
      return Shape("M62 76 C66 22 190 22 194 76 Q128 60 62 76 Z", "#F5B83D") +
             Line("M56 78 Q128 56 200 78", "#D9962A", 11);
    case 4:
      return Shape("M88 196 Q128 230 168 196 L172 214 Q128 250 84 214 Z", "#F2786B");
    default:
      return Shape("M104 170 Q128 192 152 170 Q146 186 128 188 Q110 186 104 170 Z", "#5B4030");
  }
}

// The colour starts again after kGlasses, but the frame goes by the number itself: 1 is square, 2
// is dark lenses, others are round. The round lenses have a radius of 18 around 102 and 154, the
// centres of the dotted eyes in Face.
std::string Glasses(bool woman, int number) {
  constexpr std::array<std::array<const char*, kGlasses>, 2> colors = {
      {{"#3A2A22", "#2F4858", "#26262C", "#8E959C"}, {"#8A4FA0", "#B8324A", "#7A4A2B", "#C98A1C"}}};
  const char* color = colors[size_t(woman)][size_t(number) % kGlasses];
  std::string bridge = Line("M120 114 Q128 108 136 114 M84 112 L72 108 M172 112 L184 108", color, 5);
  if (number == 2)
    return Shape(
               "M82 104 H122 Q122 134 102 134 Q84 134 82 104 Z M134 104 H174 Q172 134 154 134 Q134 134 134 "
               "104 Z",
               color) +
           bridge;
  if (number == 1) return Line("M84 102 H120 V128 H84 Z M136 102 H172 V128 H136 Z", color, 5) + bridge;
  return Line(
             "M84 115 A18 18 0 1 0 120 115 A18 18 0 1 0 84 115 M136 115 A18 18 0 1 0 172 115 A18 18 0 1 0 "
             "136 115",
             color, 5) +
         bridge;
}

// An empty face means the person's own eyes, and a negative accessory or pair of glasses means
// none. Glasses come last, so that they lie over hair, hats and beards.
std::string Portrait(const Person& p, const std::string& face) {
  std::string all = Head(p.woman, p.head) + Body(p.woman, p.body) + Hair(p.woman, p.hair) +
                    (face.empty() ? Eyes(p.woman, p.eyes) : face);
  if (p.accessory >= 0) all += Accessory(p.woman, p.accessory);
  if (p.glasses >= 0) all += Glasses(p.woman, p.glasses);
  return all;
}

// The view is left, top, width and height on the grid; a smaller one cuts out and enlarges a part,
// such as the head alone.
std::string Document(const std::string& elements, const std::string& view) {
  return fmt::format(R"(<svg xmlns="http://www.w3.org/2000/svg" viewBox="{}">{}</svg>)", view, elements);
}

}  // namespace content
