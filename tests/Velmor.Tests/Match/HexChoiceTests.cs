/*
 * Checks HexChoice, which offers a set of hexes and reports the chosen one through a callback. One
 * choice is open at a time, held in HexChoice.Open, and it ends by being disposed, by a newer
 * choice or by a loaded match. The tests use the hexes of the current player's workers as places
 * to click.
 */
using Common.GameSaves;

namespace Velmor.Tests.Match;

public sealed class HexChoiceTests : IDisposable
{
    readonly TestApp app = new();

    public HexChoiceTests()
    {
        app.Load("main_mobile");
        app.Run(3);
        app.KeyPress(Key.Space);   // the banner
        app.Run(2);
    }

    public void Dispose() => app.Dispose();

    static GameHex Home => GameController.GameManager.PlayerCurrent!.matPlayer.workers[0].position!;
    static GameHexPresenter HexOf(GameHex hex) => GameController.Instance.GetGameHexPresenter(hex);
    static UnitPresenter Worker => GameController.GetUnitPresenter(GameController.GameManager.PlayerCurrent!.matPlayer.workers[0])!;

    /// <summary>
    /// Offers a single hex, the one under the first worker, and collects what is chosen in the
    /// caller's list.
    /// </summary>
    HexChoice Choose(List<GameHexPresenter> chosen) =>
        new(GameController.SelectionMode.Deploy, HexMarkers.MarkerType.DeployTrade, [HexOf(Home)], chosen.Add);

    [Fact]
    public void Only_offered_hexes_are_chosen_and_pieces_are_not_in_the_way()
    {
        List<GameHexPresenter> chosen = [];
        HexChoice choice = Choose(chosen);
        GameHex other = GameController.GameManager.PlayerCurrent!.matPlayer.workers[1].position!;
        // The worker stands on the offered hex, so a click on the piece must count for the hex
        // below. The next click goes to a hex that was not offered and must add nothing.
        app.Click(TestApp.PixelOf(Worker.Transform.Position));
        app.Click(TestApp.PixelOf(((FlatGameHexPresenter)HexOf(other)).worldPosition));
        Assert.Equal([HexOf(Home)], chosen);

        choice.Dispose();
        app.Click(TestApp.PixelOf(Worker.Transform.Position));
        Assert.Single(chosen);
        Assert.Equal(GameController.SelectionMode.Normal, GameController.HexSelectionMode);
        Assert.Null(HexChoice.Open);
    }

    [Fact]
    public void A_new_choice_and_a_loaded_match_end_the_one_before()
    {
        List<GameHexPresenter> first = [], second = [];
        Choose(first);
        Choose(second);
        GameController.SetFocusHex(HexOf(Home));
        Assert.Equal((0, 1), (first.Count, second.Count));
        GameController.Instance.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE);
        app.Run(0.5f);
        Assert.Null(HexChoice.Open);
        // The mode is set by hand so that clicks are reported again. The count of second staying
        // at one then proves that the old choice no longer listens, and not merely that clicks
        // were silent.
        GameController.HexSelectionMode = GameController.SelectionMode.Deploy;
        GameController.SetFocusHex(HexOf(Home));
        Assert.Single(second);
    }
}
