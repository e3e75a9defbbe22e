/*
 * Shows the clocks of an online match as one column: the own clock on top, the others in a clipped
 * view below it. Make builds the hidden clocks once, and SetupClocks hands each its seat when the
 * game is loaded or a player reconnects; from then on the clocks refresh themselves. A click on
 * the own clock slides the others out or back, and the active state of their column is the record
 * of which it is. Height and Covered read that state to tell how much of the screen is taken.
 */
using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>Online: the own time, and below it that of the others, which a click on the own clock pushes away.</summary>
public sealed class MultiplayerClocksController : Component
{
    const int MostPlayers = 7;
    const float Gap = 2, SlideTime = 0.5f;

    SingleClockPresenter ownerClock = null!;
    SingleClockPresenter[] enemyClocks = [];
    SceneObject clocks = null!, enemyPlayersClocks = null!;
    /// <summary>All clocks but the own one.</summary>
    internal SceneObject Others { get; private set; } = null!;
    Tween? currentAnimation;

    static GameManager Match => GameController.GameManager;

    public static MultiplayerClocksController Make(SceneObject parent)
    {
        var controller = Skin.Group(parent, "PlayerClocks").Add<MultiplayerClocksController>();
        controller.Object.Add<Canvas>().Order = CanvasOrder.Pages - 1;   // open pages lie over them
        // Six clocks of 28 with gaps of 2 make 180 for the others, so the whole group is 28 + 2 +
        // 180 = 210 high, however many people play.
        float width = SingleClockPresenter.Width, height = SingleClockPresenter.Height, others = (MostPlayers - 1) * (height + Gap);
        SceneObject clocks = controller.clocks = Skin.Group(controller.Object, "Clocks");
        (clocks.Rect.AnchorMin, clocks.Rect.AnchorMax, clocks.Rect.Pivot) = (new(1), new(1), new(0.5f, 1));
        (clocks.Rect.SizeDelta, clocks.Rect.AnchoredPosition) = (new(width, height + Gap + others), new(-171, -44));   // below the round
        controller.ownerClock = SingleClockPresenter.Make(clocks, 0).Place(new(0.5f, 1), new(width, height), new(0, -height / 2));
        controller.ownerClock.Object.Add<Button>().Click.Bind(controller.OnOwnerClockClicked);
        SceneObject view = controller.Others = Skin.Group(clocks, "Others").Fill(0, 0, 0, height + Gap);
        view.Add<ClipRect>();
        controller.enemyPlayersClocks = Skin.Column(view, "Column", Gap);
        // Ids run from 1 to 6, because the own clock has id 0; an id is also the offset of the
        // seat from the own one.
        controller.enemyClocks = [.. Enumerable.Range(1, MostPlayers - 1).Select(id => SingleClockPresenter.Make(controller.enemyPlayersClocks, id))];
        clocks.SetActive(false);
        return controller;
    }

    /// <summary>Of those that are seen; 0 in local matches.</summary>
    public float Height
    {
        get
        {
            if (!Match.IsMultiplayer) return 0;
            // The own seat is counted too: three people give 3 * 30 = 90 with the column there,
            // and 30 once it has been pushed away. During the slide the column is still active, so
            // the full height holds until it ends.
            int people = MultiplayerController.Instance.playersInGame.Count(static seat => !seat.IsBot());
            return (SingleClockPresenter.Height + Gap) * (enemyPlayersClocks.ActiveSelf ? people : 1);
        }
    }

    /// <summary>The shares of the picture from its upper right corner to theirs at the lower left; nothing in local matches.</summary>
    public Vector2 Covered
    {
        get
        {
            if (Height == 0) return default;
            Vector3[] corners = clocks.Rect.GetWorldCorners();
            // The group is laid out for seven, so its lower corner would claim too much; the lower
            // edge comes from Height instead. A clock 244 pixels wide gives 2 pixels per unit, and
            // a height of 90 then reaches 180 pixels down from the top.
            float pixelsPerUnit = (corners[2].X - corners[0].X) / SingleClockPresenter.Width;
            return new(1 - corners[0].X / Display.Width, 1 - (corners[2].Y - pixelsPerUnit * Height) / Display.Height);
        }
    }

    /// <summary>They come when the match stands on the board, after the opening flight.</summary>
    void SetupClocks()
    {
        clocks.SetActive(Match.IsMultiplayer);
        if (!Match.IsMultiplayer) return;
        MultiplayerController online = MultiplayerController.Instance;
        ownerClock.SetPlayerData(online.GetPlayerAtOffsetFromOwner(0));
        // Offsets past the last seat get null, which hides the clock and drops the player it may
        // have shown before.
        for (int i = 0, offset = 1; i < enemyClocks.Length; i++, offset++)
            enemyClocks[i].SetPlayerData(offset < online.playersInGame.Count ? online.GetPlayerAtOffsetFromOwner(offset) : null);
    }

    void OnOwnerClockClicked()
    {
        bool areOutOfView = Others.Get<UiGroup>() != null;   // in a battle
        // A click during the slide is dropped, since the column is active in both directions then
        // and would not tell which way to go.
        if (areOutOfView || currentAnimation is { IsRunning: true }) return;
        RectTransform column = enemyPlayersClocks.Rect;
        // Read before the column is activated, or it would be true each time. Sliding back needs
        // the column active from the start; sliding out switches it off at the end.
        bool hides = enemyPlayersClocks.ActiveSelf;
        enemyPlayersClocks.SetActive(true);
        currentAnimation = column.TweenAnchoredX(hides ? SingleClockPresenter.Width : 0, SlideTime).Unscaled().Done(() => enemyPlayersClocks.SetActive(!hides));
    }

    protected override void OnCreated()
    {
        GameController.OnGameLoaded += SetupClocks;
        MultiplayerController.OnPlayerReconnected += SetupClocks;
    }

    protected override void OnDestroyed()
    {
        // The events are static and would keep calling a destroyed component, so each subscription
        // from OnCreated is undone here.
        GameController.OnGameLoaded -= SetupClocks;
        MultiplayerController.OnPlayerReconnected -= SetupClocks;
    }
}
