#pragma once

#include "domain/performanceanalyzer/IRenderer.h"
#include "ui/core/QmlHost.h"

namespace Norvane::UI {

/// Draws the game's window. The clock's frames tell nothing of that: they come whether or not a picture is ready.
class WindowRenderer : public Domain::PerformanceAnalyzer::IRenderer {
public:
    explicit WindowRenderer(std::shared_ptr<QmlHost> host) : host_(std::move(host)) {}

    Base::Observable<double> OnFrame() override;

private:
    std::shared_ptr<QmlHost> host_;
};

}  // namespace Norvane::UI
