/*
 * Builds the few notices the game carries in its own code, picking the text by language code. Each
 * function tests the code against four languages in turn and falls through to English, so it
 * returns a usable notice for whatever code it is given. The functions share no state and may be
 * called in any order. A new language needs a branch in all three, or its players will see a mix
 * of languages.
 */
#include "ui/popups/SystemTexts.h"

namespace Norvane::UI::Popups::SystemTexts {

Notice Fatal(const QString& language)
{
    // The comparison is exact and minds the case: "es" matches, while "es-MX" or "ES" falls
    // through to English. A caller with a full locale name has to cut it down first.
    if (language == u"es")
        return {QStringLiteral("Algo salió mal"), QString(), QString(), QStringLiteral("reiniciar")};
    if (language == u"fr")
        return {QStringLiteral("Quelque chose a mal tourné"), QString(), QString(), QStringLiteral("redémarrer")};
    if (language == u"pt")
        return {QStringLiteral("Algo deu errado"), QString(), QString(), QStringLiteral("reiniciar")};
    // Arabic strings are stored in reading order, though an editor may display them and the commas
    // around them reversed. Go by the order of the fields when changing them, not by how the line
    // looks.
    if (language == u"ar")
        return {QStringLiteral("حدث خطأ ما"), QString(), QString(), QStringLiteral("إعادة تشغيل")};
    // The values fill Notice by position: title, message, subMessage, button. As all four are
    // QString, a swap or a field added in the middle would still compile and put texts in the
    // wrong place. The two empty ones keep the button's label fourth.
    return {QStringLiteral("Something went wrong"), QString(), QString(), QStringLiteral("restart")};
}

Notice ForceUpdate(const QString& language)
{
    if (language == u"es")
        return {
            QStringLiteral("Actualizar"), QStringLiteral("Estás jugando a una versión antigua del juego."),
            QStringLiteral("¡Por favor actualiza, de forma que no te pierdas todas las novedades geniales añadidas!"),
            QStringLiteral("Actualizar")};
    if (language == u"fr")
        return {QStringLiteral("Mise à jour"), QStringLiteral("Vous jouez à une ancienne version du jeu."),
                QStringLiteral("Veuillez mettre à jour pour ne pas manquer toutes les fonctionnalités sympas que nous "
                               "avons ajoutées!"),
                QStringLiteral("Mise à jour")};
    if (language == u"pt")
        return {QStringLiteral("Atualizar"), QStringLiteral("Você está jogando uma versão antiga do jogo."),
                QStringLiteral("Atualize, assim você fica por dentro de todos os recursos legais que adicionamos!"),
                QStringLiteral("Atualizar")};
    if (language == u"ar")
        return {QStringLiteral("تحديث"),
                QStringLiteral(
                    "أنت تلعب نسخة قديمة من اللعبة. يرجى التحديث، حتى لا تفوت جميع الميزات الرائعة التي أضفناها!"),
                QStringLiteral("يرجى التحديث، حتى لا تفوت جميع الميزات الرائعة التي أضفناها!"),
                QStringLiteral("تحديث")};
    // Here all four fields have text, with the reason in message and the request in subMessage.
    return {QStringLiteral("Update"), QStringLiteral("You are playing an older version of the game."),
            QStringLiteral("Please update, so you don't miss out on all the cool features we added!"),
            QStringLiteral("Update")};
}

Notice NoInternet(const QString& language)
{
    if (language == u"es")
        return {QStringLiteral("Problema de conexión"),
                QStringLiteral("Parece que hay un problema con tu conexión a Internet. Por favor, compruebe su "
                               "conexión a Internet y vuelva a intentarlo."),
                QString(), QStringLiteral("Reiniciar")};
    if (language == u"fr")
        return {QStringLiteral("Problème de connection"),
                QStringLiteral("Il semble qu'il y ait un problème avec votre connexion Internet. S'il vous plaît, "
                               "vérifiez votre connexion à internet et réessayez!"),
                QString(), QStringLiteral("Redémarrer")};
    if (language == u"pt")
        return {QStringLiteral("Problema de conexão"),
                QStringLiteral("Parece que há um problema com sua conexão com a Internet. Por favor verifique sua "
                               "conexão com a internet e tente novamente!"),
                QString(), QStringLiteral("Reiniciar")};
    if (language == u"ar")
        return {
            QStringLiteral("مشكلة في الإتصال"),
            QStringLiteral("نلاحظ بأن لديك مشكلة في الإتصال بالإنترنت. يرجى التأكد من اتصالك بالإنترنت وحاول مرة أخرى"),
            QString(), QStringLiteral("إعادة تشغيل")};
    // The pieces of a split literal are joined with nothing between them, so the space that ends
    // the first piece is what separates "internet" from "connection". The subMessage stays empty,
    // since message already holds both the problem and the advice.
    return {QStringLiteral("Connection Problem"),
            QStringLiteral("Looks like there is a problem with your internet connection. Please check your internet "
                           "connection and try again!"),
            QString(), QStringLiteral("Restart")};
}

}  // namespace Norvane::UI::Popups::SystemTexts
