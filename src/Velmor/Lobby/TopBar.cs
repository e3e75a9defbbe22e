namespace Velmor.Multiplayer;

/// <summary>The name of who is signed in, and one leaf for each level of good conduct.</summary>
public sealed class TopBar : Component
{
    const int KARMA_PER_SIGN = 20;
    const int Signs = 5;

    Label playerName = null!;
    Data.PlayerStats? shown;
    readonly Image[] karmaSigns = new Image[Signs];

    /// <summary>At the upper right of a page's sheet.</summary>
    public static TopBar Make(SceneObject sheet)
    {
        const float size = 17, step = 15, width = 252;
        var bar = Skin.Group(sheet, "Me").At(700, 8, width, 34).Add<TopBar>();
        for (int i = 0; i < Signs; i++)
        {
            Image place = Skin.Picture(bar.Object, $"Place{i}", "Karma0").At(width - 2 - size - (Signs - 1 - i) * step, 17 - size / 2, size, size);
            bar.karmaSigns[i] = Skin.Picture(place.Object, "Sign");
            place.TakesPointerHits = bar.karmaSigns[i].TakesPointerHits = false;
        }
        bar.playerName = Skin.Text(bar.Object, "Name", size: 15).At(0, 0, width - Signs * step - 14, 34);
        bar.playerName.Font = "BodyBold";
        bar.playerName.Rich = false;
        bar.playerName.Wrap = false;
        bar.playerName.AutoSize = (9, 15);
        (bar.playerName.Color, bar.playerName.Align) = (OwnName, Alignment.MiddleRight);
        return bar;
    }

    /// <summary>The own name has this colour in every list.</summary>
    public static readonly Color OwnName = Color.Hex("#D5B143");

    protected override void OnEnabled()
    {
        shown = null;
        UpdateKarma(0);
    }

    /// <summary>The statistics come anew with each visit, as a match may have changed them.</summary>
    protected override void OnFrame()
    {
        if (PlayerInfo.me.IsLoaded && PlayerInfo.me.PlayerStats != shown) Init();
    }

    public void Init()
    {
        shown = PlayerInfo.me.PlayerStats;
        playerName.Text = PlayerInfo.me.PlayerStats.Name ?? "";
        UpdateKarma();
    }

    public void UpdateKarma() => UpdateKarma(LevelOf(PlayerInfo.me.PlayerStats.Karma));

    void UpdateKarma(int level)
    {
        for (int i = 0; i < Signs; i++)
        {
            karmaSigns[i].Sprite = SkinPictures.Get($"Karma{level}");
            karmaSigns[i].Object.SetActive(i < level);
        }
    }

    /// <summary>From 0 to 5.</summary>
    public static int LevelOf(int karma) => karma < 1 - KARMA_PER_SIGN ? 0 : Math.Clamp(karma / KARMA_PER_SIGN + 1, 0, Signs);
}
