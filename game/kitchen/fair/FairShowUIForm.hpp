#pragma once
#include <cstddef>
#include <string>
#include <vector>

#include "engine/core/Geometry.hpp"

#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace View {

/// A form of the fair on which lines of news open, one below the other, over and over.
class FairShowUIForm : public UIFW::BaseUIForm {
 protected:
  /// How a form shows its lines.
  struct NewsBoard {
    Engine::Ref<Engine::Node> line, list;
    std::string textNode;
    Engine::Vec2 size;     // of an open line
    std::size_t most = 0;  // at this many, the oldest goes
  };

  /// With its board's nodes in place; ends with the form's being shown.
  Engine::Routine UpdateNewsInfo();
  void ClearNews();

  NewsBoard board;
  std::vector<std::string> news;

 private:
  Engine::Routine RollNews(Engine::Ref<Engine::Node> line);
  UIFW::RowList<> _lisChatItem{board.line, board.list};
};

}  // namespace View
