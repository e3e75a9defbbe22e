/*
 * Drives the loaded match scene through a TestApp to check the player tabs, the pages they open
 * and the plate with the own numbers. A test brings the match to a state, partly by writing to the
 * players directly, then clicks scene objects by name, runs some time so that pages can settle,
 * and reads texts, colours and corners back. Match and presenters are reached through static
 * properties, so what a test changes there is seen by the scene as well. Tests with a person start
 * with Open; those with seven bots set up the match before they load the scene.
 */
using System.Text.RegularExpressions;

namespace Velmor.Tests.Match;

public sealed class TabTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance of the class for each test case, so each case, also each row of
    /// a theory, has its own app.
    /// </summary>
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;
    /// <summary>
    /// Looked up anew at each use, so it follows the match that is current; First throws when no
    /// human plays.
    /// </summary>
    static Player Person => Match.players.First(player => player.IsHuman);

    void Open()
    {
        app.Load("main_mobile");
        app.Run(1);
        // Space puts away the banner that opens a person's turn; until then it is in the way of
        // the rest.
        app.KeyPress(Key.Space);
    }

    [Fact]
    public void An_objective_glows_when_it_can_be_claimed_and_brings_its_star()
    {
        Open();
        Person.objectiveCards = [Card(6), Card(1)];   // after the first one the turn goes on
        Hub.UpdateStats(true, true);
        app.Click("ObjectiveTitle0");
        app.Run(0.5f);
        Assert.Equal(GameController.GetObjectiveTitle(6), app.TextOf("PageObjectives/Objective0/Title"));
        // The card cannot be claimed before a section of the mat is chosen, which ChooseSection
        // does below.
        Assert.False(app.Get<Button>("PageObjectives/Objective0/Claim").Interactable);
        Assert.EndsWith(Texts.Get("GameScene/EndTurn"), app.TextOf("PageObjectives/Objective1/Claim"));

        Match.ChooseSection(0);
        Hub.Tabs.FocusObjectiveCard(0, true);
        Assert.EndsWith("(!)", app.TextOf("ObjectiveTitle0/Title"));
        app.Click("PageObjectives/Objective0/Claim");
        Assert.Equal(1, Person.GetNumberOfStars(StarType.Objective));
        Assert.Equal(Texts.Get("GameScene/Completed"), app.TextOf("PageObjectives/Objective0/Stamp"));
        Assert.Null(Scenes.FindObject("ObjectiveTitle0"));

        static ObjectiveCard Card(int id)
        {
            var card = new ObjectiveCard(Match, id);
            card.SetPlayer(Person);
            return card;
        }
    }

    [Fact]
    public void One_tab_is_open_at_a_time_and_the_score_tells_how_it_comes_about()
    {
        Open();
        // At popularity 7 a star pays 4 coins, so the two power stars give 4 x 2 = 8, first shown
        // as the sum and after Details as its factors.
        Person.Popularity = 7;
        Person.stars[StarType.Power] = 2;
        app.Click("TabMechs");
        app.Click("TabScore");
        app.Run(0.5f);
        Assert.Null(Scenes.FindObject("PageMechs"));
        string row = $"PageScore/Score/Entries/{Person.matFaction.faction}";
        Assert.Equal("8", app.TextOf(row + "/Stars"));
        app.Click("PageScore/Score/Details");
        Assert.Equal("<color=#FEBE37FF>4</color> x 2", app.TextOf(row + "/Stars"));
        app.Click("TabScore");
        Assert.Null(Scenes.FindObject("PageScore"));
    }

    [Fact]
    public void The_tab_of_the_mechs_also_tells_who_crosses_rivers_onto_which_lands()
    {
        BotMatch.SetUp(7, AIDifficulty.Easy, seed: 1);
        app.Load("main_mobile");
        app.Run(2);
        app.Click("TabMechs");
        app.Run(0.5f);
        app.KeyPress(Key.D1);
        Assert.Equal(["Farm", "Tundra"], LandsOf(Faction.Varuza));
        Assert.Equal(["Mountain", "Forest", "Farm", "Tundra", "Village"], LandsOf(Faction.Dovida));
        // Written straight to the player, with no click or call that tells the page. One frame has
        // to be enough for the preview to notice it and draw the farm with full alpha.
        Match.GetPlayerByFaction(Faction.Varuza)!.matFaction.SkillUnlocked[0] = true;   // while nothing is new on the page itself
        app.Frame();
        Assert.Equal(1, app.Get<Image>("Riverwalk/Lines/Varuza/Lands/Farm").Color.A);
        app.Click("PageMechs/Faction/Rivers");
        Assert.False(Hub.riverwalkPreview!.ActiveSelf);
        // Brings the preview back after the click before has hidden it; otherwise the last check
        // would hold even if the tab left the preview alone.
        app.Click("PageMechs/Faction/Rivers");
        app.Click("TabMechs");
        Assert.False(Hub.riverwalkPreview.ActiveSelf);   // the page opens without it

        // Names come in the order of the children. A sign with alpha 0 counts as a land that is
        // not reached, any other alpha as one that is.
        IEnumerable<string> LandsOf(Faction faction) =>
            app.Find($"Riverwalk/Lines/{faction}/Lands").GetAllInChildren<Image>().Where(sign => sign.Color.A > 0).Select(sign => sign.Object.Name);
    }

    [Theory]
    [InlineData("Score")]
    [InlineData("Objectives")]
    public void The_points_of_seven_players_fit_on_their_pages_also_when_the_match_is_over(string page)
    {
        BotMatch.SetUp(7, AIDifficulty.Easy, seed: 1);
        app.Load("main_mobile");
        app.Run(2);
        // Both passes use the same scene: the first measures the running match, the second the
        // finished one. Each pass ends with a click that closes the page, so that the next click
        // opens it again.
        foreach (bool isOver in (bool[])[false, true])
        {
            if (isOver) Match.GameFinishedState(true);
            app.Click($"Tab{page}");
            app.Run(0.5f);
            // Corner 2 gives the right edge, of the page here and of each total below; a total may
            // end at the page's edge but not beyond it.
            float edge = app.Find($"Page{page}").Rect.GetWorldCorners()[2].X;
            Label[] totals = [.. app.Find($"Page{page}").GetAllInChildren<Label>().Where(label => label.Object.Name == "Total")];
            Assert.Equal(7, totals.Length);
            Assert.All(totals, total => Assert.InRange(total.Rect.GetWorldCorners()[2].X, 0, edge));
            app.Click($"Tab{page}");
            app.Run(0.5f);
        }
    }

    [Fact]
    public void Over_a_factory_card_every_open_page_makes_room_for_the_end_of_the_turn()
    {
        Open();
        Match.AddFactoryCard(0);
        Hub.AddFactoryCard();
        // The enum's names are part of the objects' names, so a new value is tested by itself and
        // needs an object "Tab" plus its name. The pages are opened one after the other without
        // closing any by hand.
        foreach (PlayerTab tab in Enum.GetValues<PlayerTab>())
        {
            app.Click($"Tab{tab}");
            app.Run(0.5f);
            Assert.True(TestApp.CanBeClicked(Hub.endTurnHintButton), $"{tab}");
        }
    }

    /// <summary>
    /// Both tests of the structure bonuses go through this list, so a new kind of card is covered
    /// only once it is added here. Each access creates new cards.
    /// </summary>
    static StructureBonusCard[] StructureBonuses =>
    [
        new TunnelNeighbourCard(), new LakeNeighbourCard(), new EncounterNeighbourCard(),
        new OccupationTunnelCard(), new InlineStructuresCard(), new OccupationResourceCard(),
    ];

    [Fact]
    public void Each_structure_bonus_has_a_sign_of_its_own()
    {
        Open();
        app.Click("TabStructureBonus");
        Image sign = app.Get<Image>("PageStructureBonus/Card/Picture");
        // The cards share one picture object, so its sprite has to be read right after Init,
        // before the next card replaces it. IsType also fails when there is no sprite.
        Assert.Distinct(StructureBonuses.Select(card =>
        {
            Hub.Tabs.Init(card);
            return Assert.IsType<Sprite>(sign.Sprite);
        }));
    }

    [Fact]
    public void Structures_are_worth_what_their_tab_says()
    {
        foreach (StructureBonusCard card in StructureBonuses)
        {
            const string Tier = @"(\d+): <color=[^>]+>(\d+) <sprite name=Coin>";
            List<int> told = [];
            // Turns tiers into one value per number of structures. For "2: 4 coins" and "5: 6
            // coins" the first adds 2 values of 4, the second 5 - 2 = 3 values of 6, so told is 4,
            // 4, 6, 6, 6. Tiers must rise, as Repeat throws on a negative count. The full type
            // name is needed because Match means the property here.
            foreach (System.Text.RegularExpressions.Match tier in Regex.Matches(StructureBonusPage.ValuesOf(card), Tier))
                told.AddRange(Enumerable.Repeat(int.Parse(tier.Groups[2].Value), int.Parse(tier.Groups[1].Value) - told.Count));
            Assert.Equal(card.structureBonus.bonusList, told);
        }
    }

    [Fact]
    public void The_own_plate_opens_what_was_reached_then_all_players_then_closes()
    {
        Open();
        Person.stars[StarType.Power] = 1;
        Hub.UpdateStatsPresenter();
        Assert.True(app.Find("PlayerStats/Own/Power/Star").ActiveInHierarchy);
        app.Click("PlayerStats/Own");
        Assert.NotNull(Scenes.FindObject("Progress"));
        Assert.Null(Scenes.FindObject("AllPlayers"));
        app.Click("PlayerStats/Own");
        // Lines count from 0, so Line2 is the third player, and the missing Line3 shows that no
        // line is left over.
        Assert.Equal(Match.players[2].Name, app.TextOf("AllPlayers/Line2/Name"));
        Assert.Null(Scenes.FindObject("Line3"));
        app.Click("PlayerStats/Own");
        Assert.Null(Scenes.FindObject("AllPlayers"));
        app.Click("PlayerStats/Own/CombatCard");
        Assert.True(Hub.matFaction.combatCardsPresenter.Object.ActiveInHierarchy);
        app.Click("PlayerStats/Own/CombatCard");
        Assert.False(Hub.matFaction.combatCardsPresenter.Object.ActiveInHierarchy);
    }
}
