// Hairstyles, in the colour of the bust's hair, and what goes with them.
#pragma once
#include "contentbuilder/art/people/Bust.h"

namespace content::people {

using Hairstyle = void (*)(Bust&);

// Short
void Cropped(Bust&);
void Parted(Bust&);
void Quiff(Bust&);
void Pompadour(Bust&);
void Spikes(Bust&);
void Mop(Bust&);
void SlickedBack(Bust&);
void Fringe(Bust&);
void BaldOnTop(Bust&);
void Pixie(Bust&);

// Long
void Bob(Bust&);
void RoundBob(Bust&);  // keeps its form with few triangles
void Waves(Bust&);
void Straight(Bust&);
void Shaggy(Bust&);
void Locks(Bust&);

// Curled
void Curls(Bust&);
void SmallCurls(Bust&);
void Afro(Bust&);

// Tied
void Bun(Bust&);
void TopKnot(Bust&);
void TwoBuns(Bust&);
void Ponytail(Bust&);
void Pigtails(Bust&);

// Covered; the colour is that of the cloth
void Turban(Bust&);
void Headscarf(Bust&);

// ---- Worn with it

void Beard(Bust&);
void Moustache(Bust&);
void Goatee(Bust&);  // around the mouth and down over the chin
void Earrings(Bust&);
void Ribbon(Bust&);

struct Frame {  // round by default
  Vector2 half = {0.23f, 0.23f};
  float round = 0.23f, tilt = 0;
  const char* lens = nullptr;  // dark glass
};
void Spectacles(Bust&, const char* color, const Frame& frame = {});

}  // namespace content::people
