// Shows every widget and popup in each of its states, page by page, or saves a picture of each page.

#include "base/injection/Scope.h"
#include "base/log/Log.h"
#include "ui/art/ArtProvider.h"
#include "ui/core/QmlHost.h"
#include "ui/core/RegisterTypes.h"

#include <QCommandLineParser>
#include <QDir>
#include <QGuiApplication>
#include <QQuickWindow>
#include <QTimer>

#include <cstdio>

using namespace Norvane;

int main(int argc, char** argv)
{
    if (!qEnvironmentVariableIsSet("DISPLAY") && !qEnvironmentVariableIsSet("QT_QPA_PLATFORM"))
        qputenv("QT_QPA_PLATFORM", "offscreen");
    const QGuiApplication application(argc, argv);
    QCommandLineParser options;
    options.addHelpOption();
    const QCommandLineOption pictures(QStringLiteral("pictures"), QStringLiteral("save them there and end"), QStringLiteral("dir"));
    const QCommandLineOption size(QStringLiteral("size"), QStringLiteral("of the window"), QStringLiteral("WxH"),
                                  QStringLiteral("540x960"));
    const QCommandLineOption page(QStringLiteral("page"), QStringLiteral("only this one"), QStringLiteral("name"));
    options.addOptions({pictures, size, page});
    options.process(application);
    QQuickWindow::setGraphicsApi(QSGRendererInterface::Software);

    UI::RegisterTypes();
    Base::Scope scope;
    UI::QmlHost host;
    QQuickWindow window;
    const QStringList form = options.value(size).split(QLatin1Char('x'));
    window.resize(form.value(0).toInt(), form.value(1).toInt());
    host.Root().ShowIn(window);
    window.show();

    const QStringList pages = QDir(QStringLiteral(":/qml/tools/gallery")).entryList({QStringLiteral("*.qml")});
    for (const QString& file : pages) {
        const QString name = file.chopped(4);
        if (options.isSet(page) && options.value(page) != name)
            continue;
        QQuickItem* shown = host.Create(name, scope, host.Root().LayerItem(UI::Layer::Screens));
        shown->setSize(host.Root().size());
        if (options.isSet(pictures)) {
            QDir().mkpath(options.value(pictures));
            for (int i = 0; i < 5; ++i)
                QCoreApplication::processEvents(QEventLoop::AllEvents, 50);
            window.grabWindow().save(options.value(pictures) + QLatin1Char('/') + name + QStringLiteral(".png"));
            std::printf("%s\n", qPrintable(name));
            delete shown;
        }
    }
    return options.isSet(pictures) ? 0 : QGuiApplication::exec();
}
