// What people wear below the neck and on their heads: hosts, players, and everybody in town.
#pragma once
#include "contentbuilder/art/people/Bust.h"

namespace content::people {

using Clothes = void (*)(Bust&, const char* color);

Solid Neckband(float thick);

// For pictures from near: rows of chunky stitches, and soft folds below the arms.
Solid Knitted(Solid cloth);
Solid Folded(Solid cloth);

void Jumper(Bust&, const char* color);
void Shirt(Bust&, const char* color);
void Stripes(Bust&, const char* color);
void Dungarees(Bust&, const char* color);  // the colour is that of the jumper below them
void Jacket(Bust&, const char* color);
void Hoodie(Bust&, const char* color);
void RollNeck(Bust&, const char* color);
void Dots(Bust&, const char* color);
void Apron(Bust&, const char* color);  // over a linen shirt

void AddSleeve(Bust&, const char* cloth, const char* cuff, const Vector3& shoulder, const Vector3& elbow,
               const Vector3& wrist);

// ---- Worn with them

// A hat takes the place of the hair above its brim.
void CutHair(Bust&);

void PeakedCap(Bust&);
void WoollyHat(Bust&, const char* color);
void WoollyHat(Bust&);
void SunHat(Bust&);
void HardHat(Bust&, const char* color, const char* ridge);
void HardHat(Bust&);  // a builder's
void PaintersCap(Bust&);
void Scarf(Bust&, const char* color);
void Scarf(Bust&);
void Headphones(Bust&);
void Flower(Bust&);  // in the hair
void Pearls(Bust&);

}  // namespace content::people
