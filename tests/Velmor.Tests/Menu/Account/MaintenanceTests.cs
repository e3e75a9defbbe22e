/*
 * Checks how the menu asks the servers about planned maintenance and shows the plan. A test
 * connects the service, sets its answer and loads the endpoints before the first OpenMenu. A plan
 * that was shown ends the asking, while no plan or an unreadable answer leaves it to the next
 * menu.
 */
using Velmor.Multiplayer;

namespace Velmor.Tests.Menu.Account;

public sealed class MaintenanceTests : IDisposable
{
    readonly TestApp app = new();
    readonly MadeUpAccounts servers = new();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Counts the questions of this one load by skipping the requests recorded before it.
    /// </summary>
    int OpenMenu()
    {
        int before = servers.Requests.Count;
        app.Load(SceneController.SCENE_MENU_NAME);
        app.Frames(5);
        return servers.Requests.Skip(before).Count(request => request == "MaintenancePlanned");
    }

    /// <summary>
    /// The second plan is JSON inside a JSON string. Its times end in Z and the first ones do not,
    /// yet both have to read 14:30 GMT.
    /// </summary>
    [Theory]
    [InlineData("""{"IsPlanned":true,"StartDateTime":"2025-03-05T14:30:00","EndDateTime":"2025-03-05T16:00:00"}""")]
    [InlineData(""" "{\"IsPlanned\":true,\"StartDateTime\":\"2025-03-05T14:30:00Z\",\"EndDateTime\":\"2025-03-05T16:00:00Z\"}" """)]
    public void A_plan_is_told_once_in_a_run(string plan)
    {
        servers.Connect();
        servers.Answers["MaintenancePlanned"] = plan;
        ServerEndpoints.Load("http://127.0.0.1:1");
        Assert.Equal(1, OpenMenu());
        Assert.EndsWith(Environment.NewLine + "05.03.2025 14:30 - 16:00 GMT", app.TextOf("Maintenance/Window/Text"), StringComparison.Ordinal);
        app.Click("Maintenance/Window/Answers/Main");
        Assert.Null(Scenes.FindObject("Maintenance"));
        Assert.Equal(0, OpenMenu());
        Assert.Null(Scenes.FindObject("Maintenance"));
    }

    [Fact]
    public void Without_a_plan_or_an_answer_the_next_menu_asks_again()
    {
        servers.Connect();
        servers.Answers["MaintenancePlanned"] = """{"IsPlanned":false}""";
        ServerEndpoints.Load("http://127.0.0.1:1");
        Assert.Equal(1, OpenMenu());
        servers.Answers["MaintenancePlanned"] = "<html>";
        Assert.Equal(1, OpenMenu());
        app.TakeError("cannot be read");
        Assert.Null(Scenes.FindObject("Maintenance"));
    }
}
