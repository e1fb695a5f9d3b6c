// Shows every widget and popup in each of its states, page by page, or saves a picture of each page.

#include "base/time/EventLoopClock.h"
#include "game/view/RegisterTypes.h"
#include "screens/bonuses/RegisterTypes.h"
#include "screens/home/RegisterTypes.h"
#include "screens/lobby/RegisterTypes.h"
#include "screens/notifications/RegisterTypes.h"
#include "screens/settings/RegisterTypes.h"
#include "support/GameTexts.h"
#include "support/HomeServices.h"
#include "support/PopupServices.h"
#include "support/ScreenServices.h"
#include "support/TableServices.h"
#include "tools/gallery/FillLobby.h"
#include "tools/gallery/FillProfiles.h"
#include "tools/gallery/FillTables.h"
#include "tools/gallery/PopupPages.h"
#include "tools/gallery/SmallThings.h"
#include "ui/core/RegisterTypes.h"
#include "ui/widgets/dropdown/DropdownMenu.h"
#include "ui/widgets/reportuser/ReportUserPopup.h"
#include "ui/widgets/textinput/TextInput.h"
#include "ui/widgets/tooltip/TooltipService.h"

#include <QCommandLineParser>
#include <QDir>
#include <QGuiApplication>
#include <QQmlContext>
#include <QQuickWindow>
#include <QTimer>

#include <cstdio>

using namespace Norvane;

namespace {

/// Says to a page's widgets what their screens would say.
void Fill(const QQuickItem& page, UI::Widgets::TooltipService& tooltips, bool inArabic)
{
    const auto text = [](const char* words) { return QString::fromUtf8(words); };
    // Chooses between the two languages of one text; both literals are UTF-8.
    const auto in = [inArabic](const char* english, const char* arabic) {
        return QString::fromUtf8(inArabic ? arabic : english);
    };
    // The keys stay English in both languages and only the shown words change. That is why an
    // option can be selected further down by "Rude words" on an Arabic page too.
    UI::Widgets::DropdownMenu::Options options;
    // The first entry spells out std::pair because the list's element type is deduced from it; the
    // plain braces after it are then converted to that type.
    for (const auto& [english, arabic] : {std::pair{"Cheating", "الغش"},
                                          {"Rude words", "كلام بذيء"},
                                          {"Leaves games", "يترك المباريات"},
                                          {"A bad picture", "صورة غير لائقة"},
                                          {"A bad name", "اسم غير لائق"},
                                          {"Advertising", "إعلانات"},
                                          {"Begging for coins", "يتسول العملات"},
                                          {"Threats", "تهديدات"},
                                          {"Something else", "شيء آخر"}})
        options[text(english)] = in(english, arabic);
    for (auto* menu : page.findChildren<UI::Widgets::DropdownMenu*>())
        menu->Init(in("Choose a reason", "اختر سبباً"), options);
    for (auto* popup : page.findChildren<UI::Widgets::ReportUserPopup*>())
        popup->Show();
    // The object name in the QML chooses the message: "bad" gets an error, "good" a success, and a
    // field with another name stays as it is.
    for (auto* field : page.findChildren<UI::Widgets::TextInput*>()) {
        if (field->objectName() == u"bad")
            field->ShowErrorMessage(in("This name is taken. Try another one, with a number at its end perhaps.",
                                       "هذا الاسم مستخدم. جرّب اسماً آخر، ربما مع رقم في نهايته."));
        if (field->objectName() == u"good")
            field->ShowSuccessMessage(in("This name is free", "هذا الاسم متاح"));
    }
    // Only the menus named "open" are unfolded. This comes after the loop with Init, which gives
    // them the options to select from.
    for (auto* menu : page.findChildren<UI::Widgets::DropdownMenu*>(text("open"))) {
        menu->SetSelectedOption(text("Rude words"));
        menu->ShowDropdown();
    }
    // Only the first item named "tooltip" counts, and a page without one shows none. Its position
    // is the one within its parent item.
    if (const auto* point = page.findChild<QQuickItem*>(text("tooltip")))
        tooltips.Show(
            point->position(),
            in("Whoever counts fives scores them while the round is still on.", "من يجمع الخمسات يسجلها أثناء الجولة."),
            in("All fives", "الخمسات"));
}

}  // namespace

int main(int argc, char** argv)
{
    // Without a display and without a chosen platform, Qt is told to draw offscreen. This has to
    // come before the application object, which picks its platform plugin while it is constructed.
    if (!qEnvironmentVariableIsSet("DISPLAY") && !qEnvironmentVariableIsSet("QT_QPA_PLATFORM"))
        qputenv("QT_QPA_PLATFORM", "offscreen");
    const QGuiApplication application(argc, argv);
    QGuiApplication::setApplicationVersion(QStringLiteral("2.14.3"));
    QCommandLineParser options;
    options.addHelpOption();
    const QCommandLineOption pictures(QStringLiteral("pictures"), QStringLiteral("save them there and end"),
                                      QStringLiteral("dir"));
    const QCommandLineOption size(QStringLiteral("size"), QStringLiteral("of the window"), QStringLiteral("WxH"),
                                  QStringLiteral("540x960"));
    const QCommandLineOption page(QStringLiteral("page"), QStringLiteral("only this one"), QStringLiteral("name"));
    const QCommandLineOption language(QStringLiteral("language"), QStringLiteral("of the texts"),
                                      QStringLiteral("en|ar"), QStringLiteral("en"));
    options.addOptions({pictures, size, page, language});
    options.process(application);
    // The graphics API can only be chosen before the first Quick window exists. The software
    // renderer needs no GPU, so the pictures can also be made on a machine without one.
    QQuickWindow::setGraphicsApi(QSGRendererInterface::Software);

    // The QML types are registered before any page is created, because the engine looks them up
    // when it loads a page that uses them.
    UI::RegisterTypes();
    UI::Settings::RegisterTypes();
    Games::Tessellar::RegisterTypes();
    UI::Home::RegisterTypes();
    UI::Lobby::RegisterTypes();
    UI::Notifications::RegisterTypes();
    UI::Bonuses::RegisterTypes();
    Base::Scope scope;
    UI::BindScreenServices(scope, std::make_shared<Base::EventLoopClock>(), std::make_shared<UI::SilentDevice>(),
                           options.value(language));
    UI::BindPopupServices(scope);
    Tests::BindTableServices(scope);
    // Comes after the bindings, since it resolves the user's repository from the scope, and before
    // the pages, whose balances read the wallet.
    SignIn(scope);
    UI::BindGameTexts(scope, options.value(language));
    // A scope inside the outer one, for what only the home page needs. It is declared later and so
    // destroyed earlier, while its parent still stands.
    Base::Scope home(&scope);
    UI::Home::BindHomeServices(home);
    UI::Lobby::BindLobbyCorners(home);
    home.Resolve<UI::Home::HomePlayer>()->ReachLevel(11);
    UI::QmlHost& host = *scope.Resolve<UI::QmlHost>();
    const bool inArabic = options.value(language) == u"ar";
    // Set before the first page is created, so that the bindings in the pages find it from the
    // start.
    host.Engine().rootContext()->setContextProperty(QStringLiteral("inArabic"), inArabic);
    UI::Widgets::TooltipService tooltips(scope, scope.Resolve<UI::QmlHost>());
    QQuickWindow window;
    // "540x960" gives a width of 540 and a height of 960. A part that is missing or no number
    // counts as 0.
    const QStringList form = options.value(size).split(QLatin1Char('x'));
    window.resize(form.value(0).toInt(), form.value(1).toInt());
    host.Root().ShowIn(window);
    window.show();

    // Without the page option everything is wanted; with it, only the page or popup of exactly
    // that name.
    const auto isWanted = [&](const QString& name) { return !options.isSet(page) || options.value(page) == name; };
    const auto save = [&](const QString& name) {
        QDir().mkpath(options.value(pictures));
        // The event loop runs for one second before the picture is taken, so that loading, layout
        // and animations can go on. A plain sleep would stop them, as they run on this same
        // thread.
        QEventLoop untilAllStands;
        QTimer::singleShot(1000, &untilAllStands, &QEventLoop::quit);
        untilAllStands.exec();
        window.grabWindow().save(options.value(pictures) + QLatin1Char('/') + name + QStringLiteral(".png"));
        std::printf("%s\n", qPrintable(name));
    };
    for (const QString& file : QDir(QStringLiteral(":/qml/tools/gallery")).entryList({QStringLiteral("*.qml")})) {
        // Cuts off ".qml", four characters: "GalleryHome.qml" becomes "GalleryHome", which is the
        // name for the page option, for the component and for the picture's file.
        const QString name = file.chopped(4);
        if (!isWanted(name))
            continue;
        // Only GalleryHome gets the inner scope, where the lobby's corners and the home services
        // are bound.
        Base::Scope& services = name == u"GalleryHome" ? home : scope;
        QQuickItem* shown = host.Create(name, services, host.Root().LayerItem(UI::Layer::Screens));
        // The page has its full size before it is filled, because the tooltip takes its place from
        // an item on it.
        shown->setSize(host.Root().size());
        Fill(*shown, tooltips, inArabic);
        FillProfiles(*shown, scope);
        SendRewards(*shown, scope);
        StartTimers(*shown, scope);
        FillTables(*shown);
        UI::FillSmallThings(*shown, scope);
        UI::FillLobby(*shown, services);
        // After its picture the page is deleted and the tooltip hidden, or both would still be
        // seen in the next picture. In a window the page stays where it is.
        if (options.isSet(pictures)) {
            save(name);
            delete shown;
            tooltips.Hide();
        }
    }
    // The backdrop behind the popups, made when the first wanted popup comes up and then kept for
    // the others. With no popup wanted it is never made.
    QQuickItem* room = nullptr;
    for (const UI::PopupPage& popup : UI::PopupPages()) {
        if (!isWanted(popup.name))
            continue;
        if (!room)
            room = host.Create(QStringLiteral("GalleryRooms"), scope, host.Root().LayerItem(UI::Layer::Screens));
        room->setSize(host.Root().size());
        // Each popup gets a notification service of its own, so nothing left over from the one
        // before can reach it.
        const auto service = scope.Instantiate<UI::Popups::NotificationService>();
        popup.show(*service, scope);
        // In a window the first wanted popup is the last: the event loop runs right here, inside
        // the loop's body, so that `service` lives as long as the popup is on show.
        if (!options.isSet(pictures))
            return QGuiApplication::exec();
        save(popup.name);
        // childItems returns a list of its own, so deleting the items does not disturb the walk
        // through it.
        for (QQuickItem* item : host.Root().LayerItem(UI::Layer::Popups)->childItems())
            delete item;
    }
    // With pictures everything is saved by now and the program ends; otherwise the window stays
    // open with the pages in it.
    return options.isSet(pictures) ? 0 : QGuiApplication::exec();
}
