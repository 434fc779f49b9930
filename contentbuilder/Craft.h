#pragma once

namespace content {

// How a style builds its furniture, so that one knows it by more than its colours.
struct Craft {
  enum class Legs { Post, Turned, Splayed, Steel, Base, Curved, Logs, Pegs, Spools };
  enum class Front {
    Plain,
    Framed,
    Planks,
    Louvres,
    Grid,
    Cane,
    Crossed,
    Arched,
    Colours,
    Moons,
    Iron,
    Panes
  };
  enum class Seat { Soft, Rolled, Boxy, Wooden, Platform, Logs, Cane, Carved, Skirted };
  enum class Crest {  // see Crests.h
    Flat,
    Camel,
    Wings,
    Swan,
    Shell,
    Pipes,
    Logs,
    Gable,
    Slats,
    Fan,
    Arches,
    Round,
    Torii,
    Wave
  };
  enum class Rug { Diamonds, Stripes, Checks, Mats, Plain, Rings, Flower };
  enum class Lamp {
    Shade,
    Tripod,
    Lantern,
    Dome,
    Globe,
    Bell,
    Lighthouse,
    Storm,
    Jug,
    Mica,
    Woven,
    Urn,
    Mushroom,
    Stones
  };
  enum class Plant {
    Leafy,
    Spears,
    Monstera,
    Topiary,
    Palm,
    Cactus,
    Fir,
    Sunflowers,
    Fern,
    Banana,
    Olive,
    Coins,
    Bonsai,
    Orchid
  };

  bool modern = false;  // slim, low and round where the others are broad and square
  Legs legs = Legs::Post;
  Front front = Front::Plain;
  Seat seat = Seat::Soft;
  Crest crest = Crest::Flat;
  Rug rug = Rug::Diamonds;
  Lamp lamp = Lamp::Shade;
  Plant plant = Plant::Leafy;
};

}  // namespace content
