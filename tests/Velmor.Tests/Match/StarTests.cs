/*
 * Checks that a new star is announced and that the announcement goes away again. Stars are given
 * to the players directly, then the display is told to catch up, and the tests compare the labels
 * of the notices after some time has run. The constructor has already loaded a match and let it
 * settle for a second.
 */
namespace Velmor.Tests.Match;

/// <summary>How new stars are shown.</summary>
public sealed class StarTests : IDisposable
{
    readonly TestApp app = new();

    public StarTests()
    {
        app.Load("main_mobile");
        app.Run(1);
    }

    public void Dispose() => app.Dispose();

    static GameController Hub => GameController.Instance;
    static Player Person => GameController.GameManager.PlayerCurrent!;
    static Player Other => GameController.GameManager.players.First(player => !player.IsHuman);

    /// <summary>
    /// Gathers the texts of all notices with this name directly below the interface, so an empty
    /// result means that none is left.
    /// </summary>
    static string[] Deeds(string notice) => [.. Hub.ui!.Object.Transform.Children.Where(child => child.Object.Name == notice)
        .SelectMany(child => child.Object.GetAllInChildren<Label>()).Select(label => label.Text)];

    [Fact]
    public void Two_at_once_shine_side_by_side_and_land_on_the_plate()
    {
        Person.GainStar(StarType.Mechs);
        Person.GainStar(StarType.Power);
        GameSpeed.Hold(this, 3);   // others are shown fast, the own stars are not
        Hub.UpdateStats(true, true);
        app.Run(1);
        Assert.Equal([Texts.Get("GameScene/MechsStar"), Texts.Get("GameScene/PowerStar")], Deeds("StarEarned"));
        Image[] places = Hub.playerStats.header.stars[..2];
        // While the stars still shine, their places on the plate are scaled to 0; only after
        // landing do they reach full size.
        Assert.All(places, place => Assert.Equal(0, place.Transform.LocalScale.X));
        app.Run(3);
        Assert.Empty(Deeds("StarEarned"));
        Assert.All(places, place => Assert.Equal(1, place.Transform.LocalScale.X));
        Assert.False(MapDarkness.Instance.pools.IsActive);
    }

    [Fact]
    public void Those_of_others_are_told_once_and_not_after_loading()
    {
        Other.GainStar(StarType.Workers);
        Hub.playersFactions.ShowNewStars();
        Hub.playersFactions.ShowNewStars();
        Assert.Equal([Texts.Get("GameScene/WorkersStar")], Deeds("StarOfOther"));
        app.Run(4);
        Assert.Empty(Deeds("StarOfOther"));

        Other.GainStar(StarType.Power);
        // Marks the star as known without showing it, as is wanted after loading, so the next call
        // finds nothing new.
        Hub.playersFactions.KnowAllStars();
        Hub.playersFactions.ShowNewStars();
        Assert.Empty(Deeds("StarOfOther"));
    }
}
