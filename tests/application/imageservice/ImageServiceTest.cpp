/*
 * Drives the image service through HTTP with a canned server and looks at what the viewers of a
 * picture get to see. A test queues an answer, asks for a picture and waits until the subscription
 * has delivered a picture or an error. The fixture keeps its own pointer to the cache, so that
 * loans can be counted beside what is visible. Pictures that come from the service itself, or that
 * are refused at once, are checked without waiting, which is part of what is tested.
 */
#include "application/imageservice/ImageService.h"

#include "application/FixedConfig.h"
#include "application/TestSession.h"
#include "application/besthttp/BestHttpRepository.h"
#include "application/besthttp/CannedServer.h"
#include "application/exceptions/ExceptionFactories.h"
#include "base/time/ManualClock.h"
#include "domain/services/image/ImageEffects.h"
#include "domain/utils/TimeService.h"
#include "support/Await.h"

#include <gtest/gtest.h>

#include <QBuffer>

namespace Norvane::Application::ImageService {
namespace {

using namespace Domain::Services::Image;
using Tests::Await;

QString Q(const char* text) { return QString::fromLatin1(text); }

// Encodes in memory. The buffer is not opened here, because saving an image opens a closed device
// for writing by itself.
QByteArray Png(const QImage& image)
{
    QByteArray bytes;
    QBuffer buffer(&bytes);
    image.save(&buffer, "PNG");
    return bytes;
}

QByteArray Png(Qt::GlobalColor color)
{
    QImage image(8, 8, QImage::Format_RGB32);
    image.fill(color);
    return Png(image);
}

/// Shows a picture like a widget does.
struct Frame {
    // The loan is moved into the member first, since the subscription is made through that member.
    // Both callbacks keep `this`, so a Frame must stay where it was built; Show therefore hands it
    // out by pointer.
    explicit Frame(TexturePtr loan) : texture(std::move(loan))
    {
        showing = texture->Texture().SafeSubscribe([this](const QImage& image) { shown = image; },
                                                   [this](const std::exception_ptr&) { hasFailed = true; });
    }
    // Takes the middle pixel, because a round effect clears the corners. Without a picture the
    // colour is invalid and so equals none of the expected ones.
    QColor Colour() const
    {
        return shown.isNull() ? QColor() : shown.pixelColor(shown.width() / 2, shown.height() / 2);
    }

    // Members go in reverse order: the subscription ends first, while the picture it writes to and
    // the loan are still there.
    TexturePtr texture;
    QImage shown;
    bool hasFailed = false;
    Base::Disposable showing;
};

struct ImageServiceTest : testing::Test {
    // Runs after `images` has been built with the same config object. The request path checked
    // below shows that the service still sees what is filled in here.
    ImageServiceTest()
    {
        config->response.core.cdn.url = server.Address();
        config->response.core.cdn.path.avatars = Q("/avatars/");
    }
    std::unique_ptr<Frame> Show(const char* url, const EffectPtr& effect = {})
    {
        return std::make_unique<Frame>(images.GetImage(ImageCategory::Avatar, effect, Q(url)));
    }

    // Has to be declared before `images`, whose initialiser already asks for the address.
    Tests::CannedServer server;
    std::shared_ptr<Tests::FixedConfig> config = std::make_shared<Tests::FixedConfig>();
    std::shared_ptr<Domain::Cache::DownloadedImageCache> cache =
        std::make_shared<Domain::Cache::DownloadedImageCache>();
    ImageService images{config,
                        std::make_shared<BestHttp::BestHttpRepository>(
                            Tests::ConfigFor(server.Address()), std::make_shared<Tests::TestSession>(),
                            std::make_shared<Exceptions::ApplicationExceptionFactory>(),
                            std::make_shared<Exceptions::DomainExceptionFactory>(),
                            std::make_shared<Domain::Utils::TimeService>(std::make_shared<Base::ManualClock>())),
                        cache};
};

TEST_F(ImageServiceTest, OneDownloadForAllWhoShowThePicture)
{
    server.Answer("200 OK", Png(Qt::red));
    // Two separate effect objects on purpose: they must count as the same key, or there would be
    // two downloads.
    const auto first = Show("ann.png", std::make_shared<CircularImageEffect>());
    auto second = Show("ann.png", std::make_shared<CircularImageEffect>());
    ASSERT_TRUE(Await([&] { return !second->shown.isNull(); }));
    EXPECT_EQ(first->Colour(), QColor(Qt::red));
    // The corner of the 8 x 8 picture lies outside the circle, so the effect leaves it fully
    // transparent.
    EXPECT_EQ(first->shown.pixelColor(0, 0).alpha(), 0);
    ASSERT_EQ(server.requests.size(), 1);
    EXPECT_TRUE(server.requests[0].startsWith("GET /avatars/ann.png "));
    // The key holds the name as the caller gave it, not the full address with /avatars/ in front.
    const auto entry = cache->GetCacheEntry({std::make_shared<CircularImageEffect>(), Q("ann.png")});
    EXPECT_EQ(entry->referenceCounter, 2);
    // Destroying the Frame gives its loan back, so the count falls from 2 to 1 while the entry
    // stays.
    second.reset();
    EXPECT_EQ(entry->referenceCounter, 1);

    server.Answer("200 OK", Png(Qt::blue));
    // The remaining Frame is not asked for again: the new picture has to arrive through its old
    // subscription.
    images.RefreshImage(ImageCategory::Avatar, std::make_shared<CircularImageEffect>(), Q("ann.png"));
    EXPECT_TRUE(Await([&] { return first->Colour() == QColor(Qt::blue); }));
}

TEST_F(ImageServiceTest, AFailureEndsOnlyWhatHasNoPicture)
{
    const Base::LogCapture log;
    server.Answer("404 No");
    const auto failed = Show("ann.png");
    ASSERT_TRUE(Await([&] { return failed->hasFailed; }));
    server.Answer("200 OK", Png(Qt::red));
    // The failure must not stick to the key, so asking again starts a new download.
    const auto next = Show("ann.png");
    ASSERT_TRUE(Await([&] { return !next->shown.isNull(); }));
    // The failed loan belongs to an earlier entry under the same key. Giving it back late must not
    // lower the count of the new entry, which has one viewer.
    failed->texture->Dispose();
    EXPECT_EQ(cache->GetCacheEntry({{}, Q("ann.png")})->referenceCounter, 1);

    // The status is fine but the body cannot be decoded. A refresh that fails this way is logged,
    // and whoever has a picture keeps it, as does the cache for the next viewer.
    server.Answer("200 OK", "no picture at all");
    images.RefreshImage(ImageCategory::Avatar, {}, Q("ann.png"));
    ASSERT_TRUE(Await([&] { return log.Contains(Q("neither PNG nor JPEG")); }));
    EXPECT_FALSE(next->hasFailed);
    EXPECT_EQ(Show("ann.png")->Colour(), QColor(Qt::red));

    // 25 million pixels at one bit each make a small download, so it is the dimensions that have
    // to be refused.
    server.Answer("200 OK", Png(QImage(5000, 5000, QImage::Format_Mono)));
    const auto huge = Show("huge.png");
    ASSERT_TRUE(Await([&] { return huge->hasFailed; }));
    const Frame file(images.GetImage(ImageCategory::Banner, Q("file:///etc/hostname")));
    EXPECT_TRUE(file.hasFailed);
}

TEST_F(ImageServiceTest, TakesNoPictureThatWouldHoldUpTheGame)
{
    const Base::LogCapture log;
    // Long but just 60000 pixels, so it is accepted and scaled to a width of 1600. In proportion
    // the height would be 0.03, yet it must stay 1 for a picture to remain.
    server.Answer("200 OK", Png(QImage(60000, 1, QImage::Format_Mono)));
    const auto strip = Show("strip.png");
    ASSERT_TRUE(Await([&] { return !strip->shown.isNull(); }));
    EXPECT_EQ(strip->shown.size(), QSize(1600, 1));

    QByteArray jpeg;
    QBuffer buffer(&jpeg);
    QImage(8, 8, QImage::Format_RGB32).save(&buffer, "JPEG");
    server.Answer("200 OK", jpeg);
    const auto usual = Show("usual.jpg");
    EXPECT_TRUE(Await([&] { return !usual->shown.isNull(); }));
    // Cuts out the scan, from its start marker up to the two bytes of the end marker. With the
    // marker at 600 in 700 bytes, that is 98 bytes.
    const QByteArray scan = jpeg.sliced(jpeg.indexOf("\xff\xda"), jpeg.size() - jpeg.indexOf("\xff\xda") - 2);
    // Takes the end marker off, adds the scan 3000 more times and closes the file again. It stays
    // small in pixels but would have to be decoded over and over.
    server.Answer("200 OK", jpeg.chopped(2) + scan.repeated(3000) + jpeg.last(2));
    const auto endless = Show("endless.jpg");
    ASSERT_TRUE(Await([&] { return endless->hasFailed; }));
    EXPECT_TRUE(log.Contains(Q("the picture would take too long")));
}

TEST_F(ImageServiceTest, ANewAvatarIsThereBeforeTheServerHasIt)
{
    const auto mine = Show("me.png");
    const QString photo = Q("data:image/png;base64,") + QString::fromLatin1(Png(Qt::green).toBase64());
    images.RefreshImageWithBase64(ImageCategory::Avatar, {}, Q("me.png"), photo);
    // No waiting here: the new picture must reach the viewer within the call.
    EXPECT_EQ(mine->Colour(), QColor(Qt::green));
    server.Answer("200 OK", Png(Qt::red));  // the old one
    ASSERT_TRUE(Await([&] { return server.requests.size() == 1; }));
    server.Answer("200 OK", Png(Qt::blue));
    // The second picture gives the late red answer time to arrive, so green afterwards means that
    // the download did not replace the newer picture.
    const auto next = Show("next.png");
    ASSERT_TRUE(Await([&] { return !next->shown.isNull(); }));
    EXPECT_EQ(mine->Colour(), QColor(Qt::green));

    // A text that cannot be decoded must throw before anything is cached under the name.
    EXPECT_THROW(images.RefreshImageWithBase64(ImageCategory::Avatar, {}, Q("you.png"), Q("data:,*")),
                 Base::ArgumentException);
    EXPECT_FALSE(cache->GetCacheEntry({{}, Q("you.png")}));
}

TEST_F(ImageServiceTest, BringsTheDefaultAvatarsAlong)
{
    const QImage any = Show("")->shown;
    EXPECT_FALSE(any.isNull());
    // The bare name picks a picture of its own, while the same name behind a host gives the one
    // that an empty name gives. None of them may cause a request.
    EXPECT_EQ(Show("https://x.example/default-avatar-03.png")->shown, any);
    EXPECT_NE(Show("default-avatar-03.png")->shown, any);
    EXPECT_TRUE(server.requests.isEmpty());

    server.Answer("200 OK", Png(Qt::red));
    // Without caching, even a name like this one is downloaded, and no entry is left behind.
    const Frame photo(images.GetImageWithoutCaching(ImageCategory::Gallery, {}, Q("/default-avatar.png")));
    EXPECT_TRUE(Await([&] { return photo.Colour() == QColor(Qt::red); }));
    EXPECT_FALSE(cache->GetCacheEntry({{}, Q("/default-avatar.png")}));
}

}  // namespace
}  // namespace Norvane::Application::ImageService
