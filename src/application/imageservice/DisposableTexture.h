/*
 * Ties a stream of pictures to an action that gives the picture up. That action runs at most once,
 * either through Dispose or, failing that, in the destructor.
 */
#pragma once

#include "domain/services/image/IImageService.h"

namespace Norvane::Application::ImageService {

class DisposableTexture : public Domain::Services::Image::IDisposableTexture {
public:
    DisposableTexture(Base::Observable<QImage> texture, std::function<void()> disposeAction)
        : texture_(std::move(texture)), disposeAction_(std::move(disposeAction))
    {
    }
    ~DisposableTexture() override
    {
        // After Dispose the function is empty, so an owner may dispose explicitly or just let go.
        if (disposeAction_)
            disposeAction_();
    }

    Base::Observable<QImage> Texture() const override { return texture_; }

    void Dispose() override
    {
        // The member is emptied before the action runs, so a nested call cannot run it twice.
        if (const auto dispose = std::exchange(disposeAction_, nullptr))
            dispose();
        else
            Base::Log::Error(QStringLiteral("Trying to dispose DisposableTexture that has already been disposed"));
    }

private:
    Base::Observable<QImage> texture_;
    std::function<void()> disposeAction_;
};

}  // namespace Norvane::Application::ImageService
