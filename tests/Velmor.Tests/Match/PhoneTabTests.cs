/*
 * Checks the panels that a phone lays over the board: the named objective, the top menu with its
 * tabs, the player list, the preview of an opponent and the help. The tests load the scene, often
 * change fields of the players directly, and then click parts by their path and read texts and
 * positions back. Each test has its own app, which is disposed after it. Unless BotMatch.SetUp is
 * called, the match has three players, people and bots. Where fields were set past the usual
 * moves, a frame, an update or a freshly opened panel comes before the check.
 */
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
        // The fields were set directly, so the display has to be told.
        GameController.Instance.UpdateStats(true, true);
        Assert.True(card.CheckCondition());
        app.Frame();
        Assert.Equal(GameController.GetObjectiveTitle(6), app.TextOf("ObjectivesPreview/Title/Text"));
        Match.players.First(player => !player.IsHuman).IsHuman = true;   // a friend, who may have the device
        // With a second person in the match, the objective may be named only while its owner has
        // the device.
        GameController.Instance.device.TakeAway();
        Assert.Null(Scenes.FindObject("Dismiss"));
        GameController.Instance.device.GiveTo(person);
        app.Click("ObjectivesPreview/Title/Dismiss");
        Assert.Null(Scenes.FindObject("Dismiss"));
        // Waving away only hides the notice; the card can still be claimed from the list.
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
    public void The_points_of_seven_players_fit_on_a_nearly_square_phone_also_when_the_match_is_over()
    {
        Display.Size = new(2048, 1536);
        BotMatch.SetUp(7, AIDifficulty.Easy, seed: 1);
        app.Load("main_mobile");
        app.Run(2);
        Match.GameFinishedState(true);
        TopMenuPanelsManager.Instance.ShowPanel(TopMenuTab.Score);
        app.Frame();
        RectTransform page = TopMenuPanelsManager.Instance.PageOf(TopMenuTab.Score).Rect;
        float edge = page.GetWorldCorners()[2].X;
        Label[] totals = [.. page.Object.GetAllInChildren<Label>().Where(label => label.Object.Name == "Total")];
        // Makes sure that there is something to check, as the next assertion would pass on an
        // empty list.
        Assert.Equal(7, totals.Length);
        Assert.All(totals, total => Assert.InRange(total.Rect.GetWorldCorners()[2].X, 0, edge));
    }

    [Fact]
    public void The_widest_name_ends_before_the_numbers_and_stars()
    {
        app.Load("main_mobile");
        app.Run(2);
        // Everybody gets the same name, so that SeenNames finds the labels of all players by
        // comparing with the first one's.
        foreach (Player player in Match.players) player.Name = new('W', PlayerNames.MaxLength);
        GameController.Instance.playerStats.ExpandDown();
        app.Frame();
        HashSet<Label> names = [.. SeenNames()];
        Assert.Equal(3, names.Count);
        app.Click("OpenTopMenu");
        app.Frame();
        // Three labels of the list and three of the menu make six; the set counts a label once
        // even if it is still seen.
        names.UnionWith(SeenNames());
        Assert.Equal(6, names.Count);
        Assert.All(names, name =>
        {
            LabelGlyph[] letters = name.Glyphs.ToArray();
            // The width really taken by the glyphs, from the leftmost A to the rightmost C; 0.5 is
            // left for rounding.
            Assert.InRange(letters.Max(letter => letter.C.X) - letters.Min(letter => letter.A.X), 1, name.Rect.Width + 0.5f);
        });
    }

    static IEnumerable<Label> SeenNames() =>
        Scenes.FindAll<Label>().Where(label => label.Object.ActiveInHierarchy && label.Text.Trim() == Match.players[0].Name);

    [Fact]
    public void Seven_tabs_tell_how_the_match_stands_and_follow_it()
    {
        app.Load("main_mobile");
        app.Run(2);
        Player person = Match.players.First(player => player.IsHuman);
        Faction faction = person.matFaction.faction;
        // The numbers set here are looked for below: power at Slot16, popularity at Slot18 and the
        // coins as the text 12.
        person.stars[StarType.Combat] = 2;
        (person.Power, person.Popularity, person.Coins) = (16, 18, 12);

        app.Click("OpenTopMenu");
        const string Page = "TopMenuScreen/Page";
        Assert.Equal(ColorFactionMarks.colorFactionMarks[faction].starsMarks[0], app.Get<Image>($"{Page}/Stars/Table/Rows/{faction}/Combat/Star").Sprite);
        app.Click($"{Page}/Tabs/TabTracks");
        // The marker stands on its slot when their centres have the same X, give or take 1.
        Assert.Equal(TestApp.CentreOf(app.Find($"{Page}/Tracks/Power/Slot16")).X, TestApp.CentreOf(app.Find($"{Page}/Tracks/Power/{faction}")).X, 1f);
        Assert.Equal(TestApp.CentreOf(app.Find($"{Page}/Tracks/Popularity/Slot18")).X, TestApp.CentreOf(app.Find($"{Page}/Tracks/Popularity/{faction}")).X, 1f);

        app.Click($"{Page}/Tabs/TabStats");
        Assert.EndsWith(" 1", app.TextOf($"{Page}/Title"));
        string row = $"{Page}/Stats/Table/Rows/{faction}";
        Assert.Equal("12", app.TextOf($"{row}/Coin"));
        // The table is shown in halves: workers come with the right one, and the coins are hidden
        // then.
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
        // The click on the locked tab must leave the page as it is.
        app.Click($"{Page}/Tabs/TabObjectives");
        Assert.True(app.Find($"{Page}/Structures").ActiveInHierarchy);
    }

    [Fact]
    public void Holding_an_emblem_shows_that_player_and_sliding_on_the_next()
    {
        app.Load("main_mobile");
        app.Run(2);
        Player person = Match.PlayerCurrent!;
        // Logos are counted from the current player on and wrap round: if that one is at index 2
        // of 3, place 2 is index (2 + 2) % 3 = 1.
        string NameAt(int place) =>
            GameController.GetFactionName(Match.players[(Match.players.IndexOf(person) + place) % Match.players.Count].matFaction.faction);
        Vector2 At(int place) => TestApp.CentreOf(app.Find($"PlayerOrder/Logo{place}"));

        app.MoveTo(At(1));
        // Stays pressed until the pointer has left the emblems: holding opens the preview, and
        // sliding changes the player without a new press.
        Input.Feed(InputEvent.Button(0, true));
        app.Run(0.5f);
        Assert.Equal(NameAt(1), app.TextOf("OpponentInfo/Panel/Head/Faction"));
        app.MoveTo(At(2));
        app.Frame();
        Assert.Equal(NameAt(2), app.TextOf("OpponentInfo/Panel/Head/Faction"));
        Assert.Equal(Match.players[(Match.players.IndexOf(person) + 2) % 3].matFaction.faction,
            GameController.Instance.playerStats.header.player!.matFaction.faction);

        app.MoveTo(Display.Size / 2);   // off the emblems
        app.Run(0.5f);
        // The preview closes when the pointer leaves, while the button is still down.
        Assert.Null(Scenes.FindObject("Lens"));
        Assert.False(EnemyInfoPreview.Instance.IsEnemyInfoVisible());
        Input.Feed(InputEvent.Button(0, false));
        app.Frame();
        Assert.Equal(person, GameController.Instance.playerStats.header.player);
        Assert.Null(Scenes.FindObject("GainNotice"));   // nobody has gained anything

        // Letting go of the emblem itself is no tap on it.
        app.MoveTo(At(1));
        Input.Feed(InputEvent.Button(0, true));
        app.Run(0.5f);
        Input.Feed(InputEvent.Button(0, false));
        app.Run(0.5f);
        Assert.False(EnemyInfoPreview.Instance.IsEnemyInfoVisible());
        Assert.False(GameController.Instance.playersFactions.passCoinsPresenter!.Object.ActiveInHierarchy);
        Assert.True(TestApp.CanBeClicked(app.Find("OpenTopMenu")));

        GameController.Instance.playerStats.ExpandDown();
        app.Frames(2);
        app.Click(GameController.Instance.playerStats.lines[1].emblem!.Object);
        Assert.False(TopMenuPanelsManager.Instance.IsOpen);
    }

    [Fact]
    public void The_help_leaves_with_its_cross_or_with_a_tap_beside_it()
    {
        app.Load("main_mobile");
        app.Run(2);
        foreach (bool byCross in (bool[])[true, false])
        {
            app.Click("OpenHelp");
            app.Run(0.3f);
            Assert.Equal(BottomBar.BottomBarState.HiddenForHelp, BottomBar.Instance.State);
            // A tap on the sheet itself is not one beside it and must not close it.
            app.Click("HelpScreen/Sheet");
            Assert.NotNull(Scenes.FindObject("HelpScreen"));
            // The other way is a tap at X 4, close to the left edge, where the sheet does not
            // reach.
            if (byCross) app.Click("HelpScreen/Sheet/Close");
            else app.Click(new Vector2(4, Display.Height / 2));
            Assert.Null(Scenes.FindObject("HelpScreen"));
            // The bar that was hidden for the help has to come back either way.
            Assert.Equal(BottomBar.BottomBarState.Visible, BottomBar.Instance.State);
        }
    }
}
