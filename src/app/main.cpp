#include "app/LocalPlayer.h"
#include "app/PackagedTexts.h"
#include "app/SelfPlay.h"
#include "app/TrainingMatch.h"
#include "application/localization/LocalizationService.h"
#include "application/utils/SaveSystem.h"
#include "base/injection/Scope.h"
#include "base/log/Log.h"
#include "base/time/EventLoopClock.h"
#include "domain/persistentdata/LanguagePersistentRepository.h"
#include "game/view/RegisterTypes.h"
#include "infrastructure/audio/SoundDevice.h"
#include "infrastructure/device/KeepScreenOn.h"
#include "ui/core/QmlHost.h"
#include "ui/core/RegisterTypes.h"
#include "ui/core/Theme.h"

#include <QCommandLineParser>
#include <QDir>
#include <QGuiApplication>
#include <QQuickWindow>
#include <QStandardPaths>

#include <cstdio>

using namespace Norvane;

namespace {

/// Nobody counts what happens at home.
class NoAnalytics : public Domain::Analytics::IAnalyticsService {
public:
    Base::Task<> SendEvent(QString, QVariantMap) override { return Base::CompletedTask(); }
};

void Install(Base::Scope& scope, const std::shared_ptr<Base::Clock>& clock, const QString& language)
{
    scope.BindInstance(clock);
    scope.Bind<Base::Random>([](Base::Scope&) { return std::make_shared<Base::Random>(); });
    scope.Bind<Base::Tweens>();
    scope.Bind<UI::QmlHost>();
    scope.BindInstance<Domain::Audio::ISoundDevice>(std::make_shared<Infrastructure::Audio::SoundDevice>(
        QCoreApplication::applicationDirPath() + QStringLiteral("/../assets/sounds")));
    scope.Bind<UI::Audio::AudioService>();
    scope.BindInstance<Domain::PersistentData::ISaveSystem>(std::make_shared<Application::Utils::SaveSystem>(
        QStandardPaths::writableLocation(QStandardPaths::AppDataLocation)));
    scope.Bind<Domain::PersistentData::SinglePlayerGamePersistentRepository>();
    scope.Bind<Domain::PersistentData::LanguagePersistentRepository>();
    const auto player = std::make_shared<App::LocalPlayer>(qEnvironmentVariable("USER", QStringLiteral("Captain")));
    scope.BindInstance(player);
    scope.BindInstance<Domain::Users::ICurrentUserDataRepository>(player);
    scope.BindTo<Domain::Analytics::IAnalyticsService, NoAnalytics>();
    scope.Bind<Domain::Utils::TimeService>();
    scope.Bind<Domain::Utils::VipUtil>();
    const auto texts = std::make_shared<Application::Localization::LocalizationService>(
        std::make_shared<App::PackagedTexts>(), [](const QString&) {});
    texts->SetLanguage(language.isEmpty() ? texts->GetCurrentLanguageIso2() : language).Forget();
    scope.BindInstance<Domain::Localization::ILocalizationService>(texts);
}

}  // namespace

int main(int argc, char** argv)
{
    // The table's pictures are made and dropped on the main thread, like everything else.
    qputenv("QSG_RENDER_LOOP", "basic");
    const QGuiApplication application(argc, argv);
    QGuiApplication::setApplicationName(QStringLiteral("dominoes"));
    QCommandLineParser options;
    options.setApplicationDescription(QStringLiteral("A training match of dominoes against bots."));
    options.addHelpOption();
    const QCommandLineOption mode(QStringLiteral("mode"), QStringLiteral("draw, block or all_fives"), QStringLiteral("mode"),
                                  QStringLiteral("draw"));
    const QCommandLineOption players(QStringLiteral("players"), QStringLiteral("2 or 4"), QStringLiteral("count"),
                                     QStringLiteral("4"));
    const QCommandLineOption points(QStringLiteral("points"), QStringLiteral("that win"), QStringLiteral("count"),
                                    QStringLiteral("100"));
    const QCommandLineOption anew(QStringLiteral("new"), QStringLiteral("a new match, even if one was left open"));
    const QCommandLineOption language(QStringLiteral("language"), QStringLiteral("en, es, fr, pt or ar"),
                                      QStringLiteral("code"));
    const QCommandLineOption size(QStringLiteral("size"), QStringLiteral("of the window"), QStringLiteral("WxH"),
                                  QStringLiteral("540x960"));
    const QCommandLineOption pictures(QStringLiteral("pictures"),
                                      QStringLiteral("play one match alone and save pictures there"), QStringLiteral("folder"));
    options.addOptions({mode, players, points, anew, language, size, pictures});
    options.process(application);
    Base::Log::SetTerminalLevel(Base::LogLevel::Warning);

    const bool playsAlone = options.isSet(pictures);
    if (playsAlone)
        QStandardPaths::setTestModeEnabled(true);
    UI::RegisterTypes();
    Games::Tessellar::RegisterTypes();
    const auto manual = playsAlone ? std::make_shared<Base::ManualClock>() : nullptr;
    const std::shared_ptr<Base::Clock> clock = playsAlone ? std::shared_ptr<Base::Clock>(manual) : std::make_shared<Base::EventLoopClock>();
    Base::Scope scope;
    Install(scope, clock, options.value(language));

    QQuickWindow window;
    const QStringList form = options.value(size).split(QLatin1Char('x'));
    window.resize(form.value(0).toInt(), form.value(1).toInt());
    window.setColor(UI::Theme::darkWood());
    window.setTitle(QStringLiteral("Dominoes"));
    UI::QmlHost& host = *scope.Resolve<UI::QmlHost>();
    host.Root().ShowIn(window);
    window.show();
    auto* view = host.Create<Games::Tessellar::TableView>(QStringLiteral("Table"), scope,
                                                          host.Root().LayerItem(UI::Layer::Screens));
    view->setSize(host.Root().size());
    const auto follow = [view, &host] { view->setSize(host.Root().size()); };
    QObject::connect(&host.Root(), &QQuickItem::widthChanged, view, follow);
    QObject::connect(&host.Root(), &QQuickItem::heightChanged, view, follow);

    try {
        App::TrainingMatch match(scope, *view, {options.value(mode), options.value(players).toInt(), options.value(points).toInt()});
        match.Start(!options.isSet(anew) && !playsAlone);
        if (!playsAlone) {
            Infrastructure::Device::KeepScreenOn();
            return QGuiApplication::exec();
        }
        const QString folder = QDir(options.value(pictures)).absolutePath();
        const bool ended = App::SelfPlay(window, view->Table(), *manual, folder).Play();
        std::printf("%s; pictures are in %s\n", ended ? "played a match" : "the match did not end", qPrintable(folder));
        return ended ? 0 : 1;
    } catch (const Base::Exception& error) {
        std::fprintf(stderr, "%s\n", qPrintable(error.Message()));
        return 2;
    }
}
