// The documents that the game reads as texts: houses, cities, neighbourhoods, buyers, and all tables.
#pragma once
#include <map>
#include <string>

#include "contentbuilder/Files.h"
#include "contentbuilder/Lists.h"

namespace content {

// By file name in their bundle, each with its one top member of the same name: "templates/House01.json".
using Documents = std::map<std::string, Json>;

void AddTemplates(const Lists& lists, Documents& documents);
void AddCities(const Lists& lists, Documents& documents);  // with neighbourhoods and buyers
void AddTables(const Lists& lists, Documents& documents);
void AddLessonHouses(const Lists& lists, Documents& documents);
void AddSkillTree(const Lists& lists, Documents& documents);

Documents MakeDocuments(const Lists& lists);

}  // namespace content
