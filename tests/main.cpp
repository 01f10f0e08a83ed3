// Runs all tests of its program, or only those whose source file lies below the folder, or is the file, that
// the first argument names: game_tests restaurant, game_tests ui/FormsTest.
#include <gtest/gtest.h>
#include <iostream>
#include <string>
#include <string_view>

int main(int argc, char** argv) {
  testing::InitGoogleTest(&argc, argv);
  if (argc > 1) {
    const std::string place = std::string("/tests/") + argv[1];
    std::string chosen;
    const auto& all = *testing::UnitTest::GetInstance();
    for (int i = 0; i < all.total_test_suite_count(); ++i) {
      const auto& suite = *all.GetTestSuite(i);
      for (int k = 0; k < suite.total_test_count(); ++k) {
        const auto& test = *suite.GetTestInfo(k);
        if (std::string_view(test.file()).find(place) != std::string_view::npos)
          chosen += std::string(suite.name()) + "." + test.name() + ":";
      }
    }
    if (chosen.empty()) return std::cerr << "No test in " << argv[1] << "\n", 1;
    GTEST_FLAG_SET(filter, chosen);
  }
  return RUN_ALL_TESTS();
}
