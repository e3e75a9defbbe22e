/*
 * Shows one player of the turn order in one of two layouts: Make builds a plate with name and
 * numbers, MakeSmall an emblem over its stars for phones. PlayerOrder creates the entries, binds
 * their Pointer events and, at each update, calls SetupEmblemImage and Show. Show serves both
 * layouts and tells them apart by the labels that are null: starCount on the desktop, playerName
 * and numbers on phones. The player is kept in shown so that ShowName can renew the name alone.
 */
namespace Velmor.UI;

/// <summary>One player in the turn-order strip.</summary>
public sealed class PlayerOrderLogo : Component
{
    /// <summary>
    /// PlayerOrder sizes its column from these, so a change here alters the whole strip.
    /// </summary>
    public const float Width = 186, Height = 46, Gap = 2;
    /// <summary>With six or more players the rows stand closer.</summary>
    const int ManyPlayers = 6;
    const float LowHeight = 40, RowDistance = 14, LowRowDistance = 13;
    /// <summary>On phones: for the emblems of all players, and how many players leave room for single stars.</summary>
    const float RoomOnPhones = 143;
    /// <summary>
    /// Up to three players each star has its own picture; from four on, one star and a number stand
    /// for all.
    /// </summary>
    const int PlayersWithStars = 3;

    public Image[] stars = [];
    public Image factioEmblem = null!;
    /// <summary>Shown round the player whose turn it is.</summary>
    SceneObject acting = null!;
    /// <summary>Only on the desktop.</summary>
    Label? playerName, numbers;
    /// <summary>On phones: beside a single star.</summary>
    Label? starCount;

    /// <summary>
    /// Null until the first Show; ShowName does nothing before that.
    /// </summary>
    Player? shown;

    /// <summary>
    /// Five players give 46, six give 40.
    /// </summary>
    public static float HeightFor(int players) => players >= ManyPlayers ? LowHeight : Height;

    public PointerTrigger Pointer { get; private set; } = null!;

    public static PlayerOrderLogo Make(SceneObject parent, int position)
    {
        SceneObject plate = Skin.Panel(parent, $"Logo{position}").Sized(Width, Height);
        var logo = plate.Add<PlayerOrderLogo>();
        logo.Pointer = plate.Add<PointerTrigger>();
        // Leaves a bar at the left edge: 186 - 3 - 179 = 4 wide.
        logo.acting = Skin.Group(plate, "Acting").Fill(3, 5, Width - 7, 5);
        logo.acting.Add<Image>().Color = Palette.Brass;
        logo.factioEmblem = Skin.Picture(plate, "Emblem").Place(new(0, 0.5f), new(32, 32), new(27, 0));
        // Rich text is turned off below, so that markup typed into a player's name appears as
        // plain characters.
        logo.playerName = Skin.Text(plate, "Name").Place(new(0, 1), new(78, 18), new(88, -14));
        logo.playerName.Font = "BodyBold";
        (logo.playerName.Rich, logo.playerName.Wrap, logo.playerName.Shortens, logo.playerName.AutoSize) = (false, false, true, (7, 12));
        // Rich text is left as it is here, because Show writes sprite tags into this label.
        logo.numbers = Skin.Text(plate, "Numbers", size: 11).Place(new(0, 0), new(132, 18), new(115, 14));
        (logo.numbers.Wrap, logo.numbers.AutoSize) = (false, (8, 11));
        SceneObject row = Skin.Row(plate, "Stars", 0, Alignment.MiddleRight).Place(new(1, 1), new(54, 10), new(-35, -14));
        logo.stars = [.. Enumerable.Range(0, GameManager.StarsToEndTheGame).Select(_ => Skin.Picture(row, "Star", "StarUnlocked").Sized(9, 9))];
        return logo;
    }

    /// <summary>On phones: the emblem over its stars.</summary>
    public static PlayerOrderLogo MakeSmall(SceneObject parent, int position)
    {
        SceneObject place = Skin.Group(parent, $"Logo{position}");
        // Invisible, but gives the whole place a surface for the pointer, not just the emblem.
        place.Add<Image>().Color = Color.Clear;
        var logo = place.Add<PlayerOrderLogo>();
        logo.Pointer = place.Add<PointerTrigger>();
        // At 46 wide the glow reaches over the neighbours, which have about 20 each with seven
        // players. If it took pointer hits, it would catch presses meant for them.
        Image glow = Skin.Picture(place, "Acting", "Shine").Place(new(0.5f), new(46), new(0, 3));
        (glow.Color, glow.TakesPointerHits) = (Palette.Brass with { A = 0.6f }, false);
        logo.acting = glow.Object;
        // Position 0 is the acting player. Show sets the size anew to suit the number of players.
        logo.factioEmblem = Skin.Picture(place, "Emblem").Place(new(0.5f), new(position == 0 ? 28 : 23), new(0, 3));
        SceneObject row = Skin.Row(place, "Stars", -1, Alignment.MiddleCenter).Place(new(0.5f, 0), new(60, 8), new(0, 10.5f));
        logo.stars = [.. Enumerable.Range(0, GameManager.StarsToEndTheGame).Select(_ => Skin.Picture(row, "Star", "StarUnlocked").Sized(8, 8))];
        logo.starCount = Skin.Text(row, "Count", size: 9).Sized(7, 9);
        logo.starCount.Font = "BodyBold";
        logo.starCount.Wrap = false;
        logo.starCount.Align = Alignment.MiddleCenter;
        logo.starCount.AutoSize = (6, 9);
        return logo;
    }

    public void SetupStarsImage(Sprite? picture)
    {
        foreach (Image star in stars) star.Sprite = picture;
    }

    public void SetupEmblemImage(Sprite? picture) => factioEmblem.Sprite = picture;

    public void Show(Player player, bool isActing)
    {
        Object.SetActive(true);
        shown = player;
        acting.SetActive(isActing);
        int count = player.GetNumberOfStars(), players = GameController.GameManager.PlayerCount;
        // With 4 players, 3 stars become one star and the number 3; with 3 players they stay three
        // stars. Without any star neither star nor number appears.
        bool isCounted = starCount != null && players > PlayersWithStars && count > 0;
        for (int i = 0; i < stars.Length; i++) stars[i].Object.SetActive(i < (isCounted ? 1 : count));
        if (starCount != null)
        {
            starCount.Object.SetActive(isCounted);
            starCount.Text = $"{count}";
            // The 143 match the phone strip's width of 153 less its padding of 5 on both sides.
            // Seven players get 20.4 each: the acting emblem becomes 24.4 and the others 19.4.
            // With five, the upper limits of 28 and 23 apply.
            float room = RoomOnPhones / players;
            factioEmblem.Rect.SizeDelta = new(isActing ? Math.Min(28, room + 4) : Math.Min(23, room - 1));
        }
        // The phone layout is done here; the rest concerns the desktop plate.
        if (playerName == null || numbers == null) return;
        bool isLow = players >= ManyPlayers;
        Object.Sized(Width, HeightFor(players));
        float distance = isLow ? LowRowDistance : RowDistance;
        // The name hangs from the top edge and the numbers stand on the bottom edge, hence the
        // opposite signs. Their middles are 46 - 28 = 18 apart on a normal plate and 40 - 26 = 14
        // on a low one.
        playerName.Rect.AnchoredPosition = playerName.Rect.AnchoredPosition with { Y = -distance };
        numbers.Rect.AnchoredPosition = numbers.Rect.AnchoredPosition with { Y = distance };
        factioEmblem.Rect.SizeDelta = new(isLow ? 27 : 32);
        playerName.Color = isActing ? Palette.Brass : Palette.Light;
        // Relies on shown having been set above.
        ShowName();
        numbers.Text = $"<sprite name=Coin> {player.Coins}   <sprite name=Power> {player.Power}   <sprite name=Popularity> {player.Popularity}";
    }

    /// <summary>A bot that plays for somebody who has left says so.</summary>
    public void ShowName()
    {
        // Also reached on phones and for entries without a player, as PlayerOrder.ShowNames goes
        // through all entries.
        if (playerName == null || shown == null) return;
        playerName.Text = Multiplayer.MultiplayerController.Instance.NameInSeat(shown.Name, shown.matFaction.faction);
    }
}
