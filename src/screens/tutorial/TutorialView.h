#pragma once

#include "ui/navigation/View.h"

namespace Norvane::Games::Match {
class DominoNavigator;
class TableStage;
}  // namespace Norvane::Games::Match
namespace Norvane::UI::Navigation {
class NavigationService;
}

namespace Norvane::UI::Tutorial {

class GuideView;
class TutorialGameplay;
class TutorialViewModel;

/// The guided match, over the table that lies below: from the titles to the way on to its reward.
class TutorialView : public Navigation::View {
    Q_OBJECT

public:
    explicit TutorialView(QQuickItem* parent = nullptr);
    ~TutorialView() override;

    void Construct(Base::Scope& scope) override;
    void OnPayload(const std::any& payload) override;
    void Start() override;
    void Leave() override;

    GuideView& Guide() const { return *guide_; }

private:
    Base::Task<> Run();
    /// False when the server has not taken it.
    Base::Task<bool> CompleteTutorial();

    Base::Scope* scope_ = nullptr;
    std::shared_ptr<Navigation::NavigationService> navigation_;
    std::shared_ptr<Games::Match::DominoNavigator> navigator_;
    std::shared_ptr<Games::Match::TableStage> stage_;
    std::shared_ptr<Base::Clock> clock_;
    std::shared_ptr<TutorialViewModel> vm_;
    std::unique_ptr<TutorialGameplay> gameplay_;
    GuideView* guide_ = nullptr;
    QString gameMode_ = QStringLiteral("block");
};

}  // namespace Norvane::UI::Tutorial
