/*
 * Builds the controls for giving coins in one of two forms: a window made by the template, or on
 * phones a slip made by MakeSlip. Both fill emblem, slider, less, more and all and end in
 * BindControls, so the amount is handled alike. The window alone sets window, heading, line and
 * give, the slip alone playerSelectionPanel; whether slip is null tells which form is in use.
 */
namespace Velmor.UI;

public sealed partial class PassCoinPresenter
{
    const float Width = 306, Height = 98, Bottom = 12;

    RectTransform window = null!;
    Image emblem = null!;
    Label heading = null!, line = null!;
    Slider slider = null!;
    Button less = null!, more = null!, all = null!, give = null!;

    /// <summary>Phones: the whole window is a slip, on which the receiver is chosen first.</summary>
    Slip? slip;
    PlayerSelectionPanel playerSelectionPanel = null!;

    public static readonly Template<PassCoinPresenter> Template = new(parent =>
    {
        var presenter = Skin.Group(parent, "PassCoins").Add<PassCoinPresenter>();
        if (!PlatformManager.IsMobile) presenter.MakeWindow();
        return presenter;
    });

    /// <summary>At the right end of the player's row.</summary>
    void MakeWindow()
    {
        SceneObject sheet = Skin.Parchment(Object, "Window");
        window = sheet.Place(new(0), new(Width, Height)).Rect;
        // The upper left corner is the one that PlaceBesideRow puts at the end of the row.
        window.Pivot = new(0, 1);
        emblem = Skin.Picture(sheet, "Emblem").Place(new(0, 1), new(30, 30), new(29, -26));
        heading = Write(sheet, "Heading", "Headline", 15.5f, -17);
        line = Write(sheet, "Line", "Text", 12, -35);
        less = Skin.Plate(sheet, "Less", "Minus", 30, 30).Place(new(0), new(30, 30), new(29, Bottom + 15));
        // Read as middles, the places leave gaps of 4: less ends at 44, the slider goes from 48 to
        // 132, more from 136 to 166, and all begins at 170.
        slider = Skin.Slider(sheet, "Amount", 0, 1, wholeNumbers: true).Place(new(0), new(84, 18), new(90, Bottom + 15));
        more = Skin.Plate(sheet, "More", "Plus", 30, 30).Place(new(0), new(30, 30), new(151, Bottom + 15));
        all = MakeAll(sheet, 34, 30).Place(new(0), new(34, 30), new(187, Bottom + 15));
        give = Skin.Button(sheet, "Give", "Inputs/Give", ButtonKind.Main).Place(new(1, 0), new(82, 36), new(-52, Bottom + 15));
        Button close = Skin.IconButton(sheet, "Close", "Close").Place(new(1, 1), new(27, 27), new(-20, -20));
        close.Click.Bind(Dismiss);
        give.Click.Bind(Accept);
        BindControls();
    }

    /// <summary>Made when it is first shown, because the slips of a match come after this.</summary>
    void MakeSlip()
    {
        slip = Slip.Make(GameController.Instance.slips, "PassCoins");
        // The slip's own sign serves as emblem, so ResetAmount can set the picture without asking
        // for the form.
        emblem = slip.Sign;
        playerSelectionPanel = PlayerSelectionPanel.Make(slip.More);
        playerSelectionPanel.PlayerSelected += OnPlayerSelected;
        less = Skin.Plate(slip.More, "Less", "Minus", 46, 42);
        slider = Skin.Slider(slip.More, "Amount", 0, 1, wholeNumbers: true);
        more = Skin.Plate(slip.More, "More", "Plus", 46, 42);
        all = MakeAll(slip.More, 46, 42);
        slip.CloseButton.Click.Bind(Dismiss);
        slip.CloseButton.Object.SetActive(true);
        BindControls();
    }

    void BindControls()
    {
        less.Click.Bind(RemoveCoin);
        more.Click.Bind(AddCoin);
        all.Click.Bind(AddAll);
        // The buttons only change the slider; texts and buttons follow through this binding, since
        // Amount does not call ShowAmount itself.
        slider.Changed.Bind(_ => ShowAmount());
    }

    static Button MakeAll(SceneObject parent, float width, float height)
    {
        Plate plate = Skin.Plate(parent, "All", width: width, height: height);
        Label label = Skin.Text(plate.Object, "Label", "Inputs/All").Fill(4, 3, 4, 3);
        label.Font = "BodyBold";
        label.Align = Alignment.MiddleCenter;
        label.Wrap = false;
        // Without line breaks a long translation has to shrink, down to 7.
        label.AutoSize = (7, label.Size);
        return plate;
    }

    static Label Write(SceneObject sheet, string name, string font, float size, float y)
    {
        // 210 wide around 157 reaches from 52 to 262, between the emblem, which ends at 44, and
        // the close button.
        Label label = Skin.Text(sheet, name, size: size).Place(new(0, 1), new(210, 18), new(157, y));
        label.Font = font;
        label.Color = Palette.Ink;
        label.Wrap = false;
        label.AutoSize = (6, size);
        return label;
    }
}
