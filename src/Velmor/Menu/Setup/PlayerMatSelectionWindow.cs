/*
 * Builds the picker for player mats on top of SelectionWindow, which handles opening, stepping,
 * marking and closing. Make creates the name, preview, rules and start numbers and then calls
 * AddFrame, which adds the strip and hides the window. On opening and after each change the base
 * class calls ShowValue, which shows either the preview of a mat or the random view. Choosing runs
 * the accepted callback, which gets no arguments, so the seat and the mat are to be read from the
 * window.
 */
using Velmor.Analytics;

/// <summary>Shows the player mats with their actions.</summary>
public sealed class PlayerMatSelectionWindow : SelectionWindow
{
    /// <summary>One for each type, made when it is first looked at.</summary>
    readonly MatPlayer?[] playerMats = new MatPlayer?[TakenValues.Random];

    Label playerMatName = null!, popularityBonus = null!, coinBonus = null!;
    SceneObject randomPlayerMat = null!, details = null!, startsWith = null!;
    MatPlayerPresenter playerMatPresenter = null!;
    Action accepted = null!;

    /// <summary>
    /// Seven real mats, 0 to 6; the predicate tells TakenValues which of them need the expansion.
    /// </summary>
    public PlayerMatSelectionWindow() =>
        Taken = new(TakenValues.Random, static mat => MatAndFactionSelection.IsDLCPlayerMatType((PlayerMatType)mat));

    protected override Screens Screen => Screens.player_mat_selection_window;
    protected override string HeadTerm => "MainMenu/MatOf";
    protected override string HolderOf(int value) => panel.HolderOfMat(value);
    public int GetCurrentPlayerMat() => Current;

    public static PlayerMatSelectionWindow Make(SceneObject parent, ISeats panel, Action accepted)
    {
        Page page = Skin.Page(parent, "PlayerMatSelection", "");
        var window = page.Object.Add<PlayerMatSelectionWindow>();
        window.accepted = accepted;
        SceneObject sheet = page.Sheet;
        float top = PlatformManager.IsMobile ? 42 : 68;
        window.playerMatName = Skin.Title(sheet, "Name").At(25, top, 500, 48);
        (window.playerMatName.Size, window.playerMatName.Align, window.playerMatName.Color) = (38, Alignment.MiddleLeft, Palette.Light);
        window.details = Skin.Group(sheet, "Details");
        window.playerMatPresenter = Preview(window.details, top + 60);
        for (int i = 0; i < 3; i++)
        {
            // The rules start just below the preview, which ends at top + 60 + 106 * 1.45, about
            // top + 214; each row is 32 further down.
            SceneObject number = Skin.Pill(window.details, $"Rule{i + 1}Number").At(25, top + 218 + i * 32, 26, 26);
            Label digit = Skin.Text(number, "Text", size: 13);
            digit.Text = $"{i + 1}";
            digit.Font = "BodyBold";
            digit.Color = Palette.Brass;
            digit.Align = Alignment.MiddleCenter;
            Skin.Text(window.details, $"Rule{i + 1}", $"MainMenu/TurnRule{i + 1}", 13.5f).At(62, top + 218 + i * 32, 600, 26);
        }
        window.randomPlayerMat = RandomView.Make(sheet, "MainMenu/RandomMatInfo");
        (window.startsWith, window.popularityBonus, window.coinBonus) = StartsWith(sheet, "Popularity", "Coin");
        window.AddFrame(page, panel, static (picture, text, mat) =>
        {
            // Random has a logo of its own and no number; the others share one disc and differ by
            // the starting order written on it.
            picture.Sprite = SkinPictures.Get(mat == Random ? "RandomLogo" : "OrderDisc");
            text.Text = mat == Random ? "" : GetMatPriority((PlayerMatType)mat);
        });
        return window;
    }

    /// <summary>The mat of the match, larger.</summary>
    static MatPlayerPresenter Preview(SceneObject details, float y)
    {
        const float scale = 1.45f, width = 628, height = 106;
        MatPlayerPresenter mat = MatPlayerPresenter.PreviewTemplate.Make(details);
        // The offsets make up for scaling about the centre: growing by 0.45 adds 282.6 to the
        // width, so the mat is moved 141.3 to the right and its left edge stays at 25.
        mat.At(25 + width * (scale - 1) / 2, y + height * (scale - 1) / 2, width, height);
        mat.Transform.LocalScale = new(scale, scale, 1);
        return mat;
    }

    protected override void Accept() => accepted();

    protected override void ShowValue()
    {
        bool isKnown = Current != Random;
        details.SetActive(isKnown);
        startsWith.SetActive(isKnown);
        randomPlayerMat.SetActive(!isKnown);
        playerMatName.Text = isKnown ? Texts.Get("PlayerMat/" + (PlayerMatType)Current) : "";
        // Must come before the array access: Random is 7 and playerMats ends at index 6.
        if (!isKnown) return;
        MatPlayer mat = playerMats[Current] ??= new(null, (PlayerMatType)Current);
        playerMatPresenter.UpdateMat(mat);
        (popularityBonus.Text, coinBonus.Text) = ($"{mat.StartingPopularity}", $"{mat.StartingCoins}");
    }

    /// <summary>Who begins: the lowest number. Those of the expansion come right behind their namesakes.</summary>
    public static string GetMatPriority(PlayerMatType playerMatType) => playerMatType switch
    {
        PlayerMatType.Industrial => "1",
        PlayerMatType.Engineering => "2",
        PlayerMatType.Patriotic => "3",
        PlayerMatType.Mechanical => "4",
        PlayerMatType.Agricultural => "5",
        PlayerMatType.Militant => "2A",
        PlayerMatType.Innovative => "3A",
        _ => "0",
    };
}
