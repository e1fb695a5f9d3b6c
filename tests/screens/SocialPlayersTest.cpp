/*
 * Tests how the list of players is loaded, with a registry that records each request as text and
 * leaves it open. A test asks through the view model, compares the text of the latest request, and
 * then answers or fails it by hand. That makes it possible to ask again while a request is still
 * open, or to answer one that is out of date.
 */
#include "screens/social/SocialPlayersViewModel.h"

#include <gtest/gtest.h>

namespace Norvane::UI::Social {
namespace {

using Domain::Users::ProfileModelWithStatus;

/// Answers when and how the test wants.
struct Registry : Domain::Users::IUsersRepository {
    struct Request {
        QString what;
        Base::TaskCompletionSource<Users> answer;
    };

    Base::Task<int> GetUsersOnlineTotal() override { return Base::CompletedTask(1234); }
    // An absent page throws here, so the view model has to name one each time.
    Base::Task<Users> GetUsersOnlineList(std::optional<int>, std::optional<int> page) override
    {
        return Ask(QStringLiteral("online page %1").arg(page.value()));
    }
    Base::Task<Users> GetUsersFilteredSearchWithStatus(Domain::Users::FilteredSearch search,
                                                       Domain::Users::SearchOptions options) override
    {
        // Gives texts like "' flint' online from 0". The skip count is required, while a missing
        // name shows as an empty one.
        return Ask(QStringLiteral("'%1'%2 from %3")
                       .arg(search.username ? search.username->value : QString(),
                            search.online ? QStringLiteral(" online") : QString())
                       .arg(options.skip.value()));
    }
    Base::Task<Users> Ask(const QString& what)
    {
        requests.push_back({what, {}});
        return requests.back().answer.GetTask();
    }
    // Answers the latest request with players whose ids run from first to first + count - 1;
    // overlapping ranges thus produce the same player twice.
    void Answer(int first, int count)
    {
        Users users;
        for (int i = first; i < first + count; ++i) {
            ProfileModelWithStatus user;
            user.profile.id = QString::number(i);
            users.push_back(user);
        }
        // Copied out of the vector first, because whoever awaits the answer may ask again, and the
        // new request can move the elements.
        const auto answer = requests.back().answer;
        answer.TrySetResult(users);
    }
    void Fail() const
    {
        const auto answer = requests.back().answer;
        answer.TrySetException(Base::ApplicationException(QStringLiteral("no connection")));
    }

    std::vector<Request> requests;
};

// The order of the members matters: the view model needs the registry, and the subscription needs
// the view model and the counter. They are destroyed in reverse, so the listening ends first.
struct Hall {
    std::shared_ptr<Registry> registry = std::make_shared<Registry>();
    SocialPlayersViewModel vm{registry};
    int failures = 0;
    Base::Disposable listening = vm.Data.requestFailed.SafeSubscribe([this] { ++failures; });

    QString LastRequest() const { return registry->requests.back().what; }
    int Requests() const { return static_cast<int>(registry->requests.size()); }
    void More() { vm.RequestMoreUsers().Forget(); }
};

TEST(SocialPlayers, AreListedOncePageByPage)
{
    Hall hall;
    hall.vm.RequestUsers();
    EXPECT_EQ(hall.LastRequest(), u"online page 1");
    hall.More();
    EXPECT_EQ(hall.Requests(), 1) << "one page at a time";
    hall.registry->Answer(0, 20);
    hall.More();
    EXPECT_EQ(hall.LastRequest(), u"online page 2") << "a short page of the online list is not the last";
    // Ids 15 to 34 arrive after 0 to 19. The five that repeat are dropped, which leaves 20 + 20 -
    // 5 = 35.
    hall.registry->Answer(15, 20);  // five of them have moved down meanwhile
    EXPECT_EQ(hall.vm.Data.users.Count(), 35);
    hall.More();
    // Only an empty page ends the online list, so the next call sends no fourth request.
    hall.registry->Answer(0, 0);
    hall.More();
    EXPECT_EQ(hall.Requests(), 3);

    hall.vm.RequestUsers();
    EXPECT_EQ(hall.Requests(), 3) << "nothing else is looked for";
    // Without the online filter it becomes a search, which starts from an empty list and counts by
    // players skipped instead of pages.
    hall.vm.CheckboxClicked();
    hall.vm.RequestUsers();
    EXPECT_EQ(hall.vm.Data.users.Count(), 0);
    hall.registry->Answer(0, 50);
    hall.More();
    EXPECT_EQ(hall.LastRequest(), u"'' from 50");
    hall.registry->Answer(50, 49);
    hall.More();
    EXPECT_EQ(hall.Requests(), 5) << "a short page of a search is its last";
}

TEST(SocialPlayers, SurviveFailuresAndLateAnswers)
{
    Hall hall;
    hall.vm.RequestUsers();
    hall.registry->Answer(0, 50);
    // A failed page is not skipped: each new attempt asks for page 2 again.
    for (int i = 0; i < 3; ++i) {
        hall.More();
        EXPECT_EQ(hall.LastRequest(), u"online page 2");
        hall.registry->Fail();
    }
    EXPECT_EQ(hall.failures, 1) << "the player is told once";

    hall.More();
    // Kept aside, because Answer() only reaches the latest request and a newer one is about to
    // follow.
    const auto outdated = hall.registry->requests.back().answer;
    hall.vm.SearchInputChanged(QStringLiteral(" flint"));
    hall.vm.RequestUsers();
    EXPECT_EQ(hall.LastRequest(), u"' flint' online from 0");
    // Seven players for the old request must neither enter the list nor end the search that is now
    // running.
    outdated.TrySetResult(Registry::Users(7));
    EXPECT_EQ(hall.vm.Data.users.Count(), 0);
    EXPECT_TRUE(hall.vm.Data.isSearching.Value());
    hall.registry->Answer(0, 0);
    EXPECT_TRUE(hall.vm.Data.isNobodyFound.Value());
    hall.vm.SearchInputChanged(QStringLiteral("  "));
    hall.vm.RequestUsers();
    EXPECT_EQ(hall.LastRequest(), u"online page 1") << "blanks are no name";
}

}  // namespace
}  // namespace Norvane::UI::Social
