namespace Velmor.Tests.Match;

public sealed class PhoneTabTests : IDisposable
{
    readonly TestApp app = new(phone: true);

    public void Dispose() => app.Dispose();

    static GameManager Match => GameController.GameManager;

    [Fact]
    public void An_objective_that_can_be_claimed_is_named_until_it_is_waved_away_or_claimed()
    {
        app.Load("main_mobile");
        app.Run(2);
        Player person = Match.players.First(player => player.IsHuman);
        var card = new ObjectiveCard(Match, 6);   // the turn goes on after it
        card.SetPlayer(person);
        person.objectiveCards = [card];
        Assert.Null(Scenes.FindObject("Dismiss"));
        (person.wonBattle, person.Power) = (true, 7);
        GameController.Instance.UpdateStats(true, true);
        Assert.True(card.CheckCondition());
        app.Frame();
        Assert.Equal(GameController.GetObjectiveTitle(6), app.TextOf("ObjectivesPreview/Title/Text"));
        app.Click("ObjectivesPreview/Title/Dismiss");
        Assert.Null(Scenes.FindObject("Dismiss"));
        app.Click("OpenObjectives");
        app.Click("ObjectivesPage/Page/Content/Objective0/Claim");
        app.Frame();
        Assert.Equal(1, person.GetNumberOfStars(StarType.Objective));
        Assert.Null(Scenes.FindObject("ObjectivesPage"));

        app.Click("PlayerStats/Own/Emblem");
        Assert.Equal(GameController.GetFactionName(person.matFaction.faction), app.TextOf("FactionPage/Page/Title"));
        app.Click("FactionPage/Page/Close");
        Assert.Null(Scenes.FindObject("FactionPage"));

        app.Click(TestApp.CentreOf(app.Find("PlayerStats/Own/Power")));
        app.Click("AllPlayers");
        Assert.Equal(person.Name, app.TextOf($"ScorePage/Page/Content/Score/Entries/{person.matFaction.faction}/Names/Player"));
    }
}
