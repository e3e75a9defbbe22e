/*
 * Drives the friend calls of PentrixLogic against canned replies set in Publisher.Answer and
 * gathers what its three events report in one list. Each step sets the next reply, makes the call,
 * lets a few frames pass so that the reply can arrive, and then looks at the newest entry.
 */
using Velmor.Multiplayer;
using Velmor.Tests.Menu.Account;

namespace Velmor.Tests.Account;

public sealed class PublisherTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void Friends_are_found_by_name_and_every_end_is_told()
    {
        Publisher.SignIn(app, "Tom", 7);
        List<string> told = [];
        PentrixLogic pentrix = PentrixLogic.Instance;
        pentrix.AddFriendErrorEvent += text => told.Add("not added: " + text);
        pentrix.AddFriendSuccessEvent += id => told.Add($"added {id}");
        pentrix.GetBuddyEvent += buddies => told.Add("friends " + string.Join(' ', buddies.Select(buddy => buddy.Id)));

        pentrix.AddBuddy("Ann");
        Assert.Contains("4", Assert.Single(told), StringComparison.Ordinal);   // too short a name, nothing was sent

        Publisher.Answer = """{"data":{"total":0,"users":[]}}""";
        pentrix.AddBuddy("Anna");
        app.Frames(3);
        Assert.StartsWith("not added: ", told[^1], StringComparison.Ordinal);

        Publisher.Answer = """{"data":{"total":1,"users":[{"user_id":9,"login_name":"Anna"}]}}""";
        pentrix.AddBuddy("Anna");
        app.Frames(5);
        Assert.Equal("added 9", told[^1]);

        // Anna comes twice in this reply, yet the event must name 9 once and keep the order of
        // first appearance, 9 before 8.
        Publisher.Answer = """{"data":{"total":3,"buddies":[{"id":9,"name":"Anna"},{"id":8,"name":"Ben"},{"id":9,"name":"Anna"}]}}""";
        pentrix.GetBuddies();
        app.Frames(3);
        Assert.Equal("friends 9 8", told[^1]);
    }
}
