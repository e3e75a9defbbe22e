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
        app.Click("TopMenuScreen/Page/Objectives/Objective0/Claim");
        app.Frame();
        Assert.Equal(1, person.GetNumberOfStars(StarType.Objective));
        Assert.Null(Scenes.FindObject("TopMenuScreen"));

        app.Click("PlayerStats/Own/Emblem");
        Assert.Equal(GameController.GetFactionName(person.matFaction.faction), app.TextOf("TopMenuScreen/Page/Title"));
        app.Click("TopMenuScreen/Page/Close");
        Assert.Null(Scenes.FindObject("TopMenuScreen"));

        app.Click(TestApp.CentreOf(app.Find("PlayerStats/Own/Power")));
        app.Click("AllPlayers");
        Assert.Equal(person.Name, app.TextOf($"TopMenuScreen/Page/Score/Score/Entries/{person.matFaction.faction}/Names/Player"));
    }

    [Fact]
    public void Seven_tabs_tell_how_the_match_stands_and_follow_it()
    {
        app.Load("main_mobile");
        app.Run(2);
        Player person = Match.players.First(player => player.IsHuman);
        Faction faction = person.matFaction.faction;
        person.stars[StarType.Combat] = 2;
        (person.Power, person.Popularity, person.Coins) = (16, 18, 12);

        app.Click("OpenTopMenu");
        const string Page = "TopMenuScreen/Page";
        Assert.Equal(ColorFactionMarks.colorFactionMarks[faction].starsMarks[0], app.Get<Image>($"{Page}/Stars/Table/Rows/{faction}/Combat/Star").Sprite);
        app.Click($"{Page}/Tabs/TabTracks");
        Assert.Equal(TestApp.CentreOf(app.Find($"{Page}/Tracks/Power/Slot16")).X, TestApp.CentreOf(app.Find($"{Page}/Tracks/Power/{faction}")).X, 1f);
        Assert.Equal(TestApp.CentreOf(app.Find($"{Page}/Tracks/Popularity/Slot18")).X, TestApp.CentreOf(app.Find($"{Page}/Tracks/Popularity/{faction}")).X, 1f);

        app.Click($"{Page}/Tabs/TabStats");
        Assert.EndsWith(" 1", app.TextOf($"{Page}/Title"));
        string row = $"{Page}/Stats/Table/Rows/{faction}";
        Assert.Equal("12", app.TextOf($"{row}/Coin"));
        Assert.Null(Scenes.FindObject("Worker"));
        app.Click($"{Page}/Stats/Halves/Right");
        Assert.Equal($"{person.matPlayer.workers.Count}", app.TextOf($"{row}/Worker"));
        Assert.False(app.Find(row).Find("Coin")!.ActiveSelf);

        app.Click($"{Page}/Tabs/TabStructures");
        app.Frame();
        Assert.Equal(GameController.GetStructureBonusName(Match.StructureBonus!.CardId), app.TextOf($"{Page}/Structures/Card/Row/Texts/Title"));

        // It opens where it was closed, and a spectator must not see anybody's objectives.
        app.Click($"{Page}/Close");
        app.Click("OpenTopMenu");
        Assert.True(app.Find($"{Page}/Structures").ActiveInHierarchy);
        TopMenuPanelsManager.Instance.DisableObjectiveCardsTabInteraction();
        app.Click($"{Page}/Tabs/TabObjectives");
        Assert.True(app.Find($"{Page}/Structures").ActiveInHierarchy);
    }
}
