#pragma once

namespace content {

// How a style builds its furniture, so that one knows it by more than its colours.
struct Craft {
  enum class Legs { Post, Turned, Splayed, Steel, Base };
  enum class Front { Plain, Framed, Planks, Louvres, Grid, Cane };
  enum class Seat { Soft, Rolled, Boxy, Wooden, Platform };
  enum class Head { Posts, Panel, Arch, Bars, Low };  // of beds
  enum class Rug { Diamonds, Stripes, Checks, Mats, Plain, Rings, Flower };
  enum class Lamp { Shade, Tripod, Lantern, Dome };

  bool modern = false;  // slim, low and round where the others are broad and square
  Legs legs = Legs::Post;
  Front front = Front::Plain;
  Seat seat = Seat::Soft;
  Head head = Head::Posts;
  Rug rug = Rug::Diamonds;
  Lamp lamp = Lamp::Shade;
};

}  // namespace content
