// Objects of the game in the making: a tree with shapes, which is written as a template with its meshes.
#pragma once
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "contentbuilder/Files.h"
#include "contentbuilder/Lists.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/shapes/Shape.h"

namespace content {

struct Prefab {
  std::string name;
  std::string tag, layer;
  Vector3 at;
  float turn = 0;
  float tilt = 0;  // downwards
  Vector3 scale = Vector3::One();
  bool active = true;
  std::vector<Json> components;

  Shape shape;                         // drawn by the object itself
  std::string mesh;                    // or a mesh that has a file already
  std::vector<std::string> materials;  // of the shape's parts in order; by default those that it names
  std::string closeUp;                 // a finer mesh that takes its place near the camera
  bool castsShadow = true;

  std::vector<Prefab> children;

  // The reference stays good until the next child is added.
  Prefab& Add(std::string childName);
  Prefab& Add(Prefab child);

  void AddBox(const Bounds& bounds, bool trigger = false);
  void AddAnchor(std::string anchorName,
                 const Bounds& bounds);  // a trigger that the camera looks for, not the finger
};

std::vector<std::string> MaterialsOf(const Shape& shape);  // in the order of its parts

// One of the things that are drawn once and then set up many times; its mesh is "art/<name>".
Prefab Thing(const std::string& name, const Vector3& at, float turn = 0, float scale = 1);

// People have a finer mesh, "art/near_person_3", for whoever comes near.
inline constexpr std::string_view kCloseUp = "near_";
bool HasCloseUp(std::string_view name);

// At work with his hammer. The game shows him while a job lasts.
Prefab Contractor(const Vector3& at, float turn);

// Splits a shape into children: "PAM01_Surface" for what players colour, "Fixed" for all else. The looks name
// the first material of each.
void AddSurfaces(Prefab& parent, const Shape& shape,
                 const std::map<std::string, std::string, std::less<>>& looks,
                 const std::map<std::string, std::string, std::less<>>& names = {});

// Template and meshes; the meshes lie in a bundle of their own when one is given.
MadeFiles WritePrefab(const Prefab& prefab, std::string_view bundle, std::string_view meshBundle = {});
std::pair<std::string, std::string> WriteMesh(const Shape& shape, std::string_view bundle,
                                              const std::string& name);

// The component that tells the game which renovation an object belongs to.
Json Renovation(const Lists& lists, std::string_view object);  // "exwall"

Json ToJson(const Vector3& v);

}  // namespace content
