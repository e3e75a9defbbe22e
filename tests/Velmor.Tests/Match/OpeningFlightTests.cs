/*
 * Starts a bot match and follows the introduction of its factions, either to its natural end or
 * cut short by a click or a key. Begin has to come first, as it subscribes the counter and checks
 * that the introduction runs; AssertOver then checks that camera, leaders and menu are back in
 * their normal state.
 */
using Velmor.Multiplayer;

namespace Velmor.Tests.Match;

public sealed class OpeningFlightTests : IDisposable
{
    readonly TestApp app = new();
    int ends;

    public void Dispose() => app.Dispose();

    static bool IsOn => MultiplayerController.Instance.IsFactionPresentationInProgress;

    void Begin()
    {
        BotMatch.SetUp(2, seed: 4);
        SceneController.Instance.LoadScene(SceneController.SCENE_MAIN_NAME);
        app.RunUntil(() => SceneController.Instance.GetSceneToLoad() == "");
        app.Run(0.4f);
        GameController.OnGameLoaded += () => ends++;
        app.KeyPress(Key.Space);
        Assert.True(IsOn);
    }

    void AssertOver()
    {
        // Exactly one: the end must be neither missed nor reported twice.
        Assert.Equal(1, ends);
        Assert.Equal(default, Camera.Main!.Transform.LocalPosition);
        Assert.True(CameraControler.Instance.Enabled);
        foreach (Character leader in GameController.GameManager.players.Select(player => player.character))
        {
            UnitPresenter piece = GameController.GetUnitPresenter(leader)!;
            // Positions are floats, so a leader within 0.01 of its place counts as home.
            Assert.True(Vector3.Distance(piece.Transform.Position, piece.hex!.GetUnitPosition(leader)) < 0.01f,
                $"{leader.Owner.matFaction.faction} did not go home");
        }
        app.Run(0.5f);
        Assert.True(TestApp.CanBeClicked(app.Find("OpenMenu")));
    }

    [Fact]
    public void It_introduces_each_faction_of_the_match_once()
    {
        Begin();
        Assert.False(TestApp.CanBeClicked(app.Find("OpenMenu")));
        List<string> names = [];
        // Counts a sixtieth of a second per frame, so the limit of 10 is about 600 frames.
        for (float passed = 0; IsOn; passed += 1 / 60f)
        {
            Assert.True(passed < 10);
            app.Frame();
            if (app.TextOf("Introduction/Faction/Name") is { Length: > 0 } name && !names.Contains(name)) names.Add(name);
        }
        // Both sides are sorted, so the order of appearance does not matter.
        Assert.Equal(GameController.GameManager.players.Select(player => GameController.GetFactionName(player.matFaction.faction)).Order(), names.Order());
        AssertOver();
    }

    [Theory]
    [InlineData(0.2f, false)]
    [InlineData(3, true)]
    public void After_a_click_or_a_key_it_comes_back_from_where_it_was_flying(float after, bool hasIntroduced)
    {
        // The way back takes between one and two of these: still flying after 2 seconds, over
        // after 4.
        const float Move = 2;
        Begin();
        app.Run(after);
        if (hasIntroduced) app.KeyPress(Key.Escape);
        else app.Click(Display.Size / 2);
        app.Run(Move);
        Assert.True(IsOn);
        // Stopped at 0.2 seconds, no name may turn up on the way back; stopped at 3, the name
        // stays.
        Assert.Equal(hasIntroduced, app.TextOf("Introduction/Faction/Name") != "");
        app.Run(Move);
        Assert.False(IsOn);
        // The Escape that ends the flight must not open the menu as well.
        Assert.False(GameController.Instance.menu.IsMenuElementVisible());
        AssertOver();
    }
}
