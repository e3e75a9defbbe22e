/*
 * Registers the panels that show the plain building blocks of the interface, with made-up content
 * and no running match. AddWidgets only stores builders under their names; a builder runs when
 * Gallery.Open calls it with a fresh canvas, and it then creates its whole panel through Skin. Two
 * builders need something to happen after building, so they leave an action with OnStart, which
 * runs it on the component's first run. ShowStates instead brings its controls into their states
 * at once, by calling their pointer handlers through Put.
 */
namespace Velmor;

public static partial class Gallery
{
    /// <summary>
    /// Run once, from the packages list, when the gallery is first asked for a panel or for its
    /// names. Names are keys, so a second Add under the same name would replace the first builder.
    /// </summary>
    static void AddWidgets()
    {
        Add("Widgets", ShowWidgets);
        Add("States", ShowStates);
        Add("Texts", ShowTexts);
        Add("Dropdown", canvas =>
        {
            SceneObject panel = Skin.Panel(canvas, "Panel").Place(new(0.5f), new(260, 260));
            Dropdown dropdown = Skin.Dropdown(panel, "Dropdown").Place(new(0.5f, 1), new(200, 26), new(0, -40));
            // Twelve options, with pictures taking turns: Power for odd numbers, Coin for even
            // ones, so that the open list shows both.
            for (int i = 1; i < 13; i++) dropdown.Options.Add(new($"Option number {i}", SkinPictures.Get(i % 2 == 0 ? "Coin" : "Power")));
            dropdown.Value = 4;
            // Opening waits for the first run, when the options and the value above are already
            // set.
            OnStart.Do(dropdown.Object, dropdown.Open);
        });
        Add("WorldLabels", canvas =>
        {
            // This panel stands in the world and not on the given canvas, so it has to bring its
            // own camera, raised by 4, set back by 8 and tilted down by 25 degrees.
            var camera = new SceneObject("Camera", ui: false).Add<Camera>();
            (camera.Transform.Position, camera.Transform.EulerAngles) = (new(0, 4, -8), new(25, 0, 0));
            // The five signs run from x -4, z -2 to x 4, z 6, so each is farther back than the one
            // before, and they turn from -24 to 24 degrees in steps of 12.
            for (int i = 0; i < 5; i++)
            {
                SceneObject sign = Skin.WorldCanvas("Sign", 0, null);
                sign.Transform.Position = new(i * 2 - 4, 0, i * 2 - 2);
                // Brings the size from canvas units to world units: 110 by 40 becomes 1.65 by 0.6.
                sign.Transform.LocalScale = new(0.015f);
                sign.Transform.LocalEulerAngles = new(20, i * 12 - 24, 0);
                sign.Rect.SizeDelta = new(110, 40);
                Label label = Skin.Text(Skin.Panel(sign, "Panel"), "Label").Fill(8, 4, 8, 4);
                (label.Text, label.Align) = ("<sprite name=Coin> 12 in the world", Alignment.MiddleCenter);
            }
        });
        Add("Focus", canvas =>
        {
            SceneObject column = Skin.Column(Skin.Panel(canvas, "Panel").Place(new(0.5f), new(260, 120)), "Column").Fill(20, 20, 20, 20);
            // A second field that is never activated, for comparison with the focused one below.
            Skin.Input(column, "Other", "Common/Yes").Text = "No focus here";
            InputField input = Skin.Input(column, "Input", "Common/Yes");
            input.Text = "A text that is longer than its field, so that it moves to the cursor";
            // The order matters: the field must be active before the keys are fed, and Shift must
            // go down before the six presses of Left, so that these count as Shift+Left.
            OnStart.Do(input.Object, () =>
            {
                input.Activate();
                Input.Feed(InputEvent.Key(Key.LeftShift, true));
                for (int i = 0; i < 6; i++) Input.Feed(InputEvent.Key(Key.Left, true));
            });
        });
    }

    /// <summary>For looks that a panel has only after somebody has done something.</summary>
    sealed class OnStart : Component
    {
        /// <summary>
        /// Empty until Do has set it. Do can set it only after Add has returned, so this relies on
        /// OnFirstRun coming later than Add.
        /// </summary>
        Action action = null!;

        public static void Do(SceneObject target, Action action) => target.Add<OnStart>().action = action;

        protected override void OnFirstRun() => action();
    }

    /// <summary>
    /// Two halves hang from the upper corners of one window: controls in a column on the left;
    /// tabs, parchment and a list on the right. Places and sizes are fixed numbers, so a further
    /// control on the left has to fit into the 360 units of the column.
    /// </summary>
    static void ShowWidgets(SceneObject canvas)
    {
        SceneObject window = Skin.Window(canvas, "Window", 680, 430);
        Skin.Ribbon(window, "Ribbon").Text = "Every widget at once";
        SceneObject left = Skin.Column(window, "Left", 8).Place(new(0, 1), new(300, 360), new(178, -222));
        Skin.Button(left, "Main", "Common/Yes", ButtonKind.Main);
        Skin.Button(left, "Plain", "Common/No");
        Skin.Button(left, "Off", "Common/No").Interactable = false;
        SceneObject row = Skin.Row(left, "Buttons");
        Skin.Button(row, "Small", "Common/Yes", ButtonKind.Small);
        Skin.Button(row, "Other", "Common/No", ButtonKind.Small);
        foreach (string icon in (string[])["Close", "Undo", "Settings", "Chat", "Coin", "Mech"]) Skin.IconButton(row, icon, icon);
        Skin.Toggle(left, "On", "Common/Yes").IsOn = true;
        Skin.Toggle(left, "Off", "Common/No");
        Skin.Slider(left, "Slider", 0, 10, wholeNumbers: false).Value = 4;
        Dropdown dropdown = Skin.Dropdown(left, "Dropdown");
        dropdown.Options.AddRange([new("First"), new("Second"), new("Third")]);
        Skin.Input(left, "Input", "Common/Yes");
        Skin.Input(left, "Filled", "Common/Yes").Text = "Something typed";

        SceneObject tabs = Skin.Row(window, "Tabs", 2).Place(new(1, 1), new(310, 27), new(-175, -68));
        var group = tabs.Add<ToggleGroup>();
        // The tabs get an empty text from Skin.Tab and their label is filled in afterwards, so the
        // plain names appear. All three share one group, and only "Two" is switched on.
        foreach (string name in (string[])["One", "Two", "Three"])
        {
            Toggle tab = Skin.Tab(tabs, name, "", group);
            tab.Object.GetInChildren<Label>()!.Text = name;
            tab.IsOn = name == "Two";
        }
        SceneObject sheet = Skin.Parchment(window, "Sheet").Place(new(1, 1), new(310, 120), new(-175, -141));
        Label story = Skin.Text(sheet, "Story").Fill(12, 8, 12, 8);
        (story.Color, story.Font) = (Palette.Ink, "Text");
        story.Text = "Ink on parchment. Gain <sprite name=Coin> 3 and <sprite name=Food><sprite name=Food>, then pay <sprite name=Popularity> 1: "
            + "the village remembers <b>everything</b>.";
        // Rows belong into the Content of the list, not into the list itself. Twenty of them are
        // meant to need more than its height of 180.
        SceneObject list = Skin.List(window, "List").Place(new(1, 1), new(310, 180), new(-175, -304)).Content;
        for (int i = 1; i <= 20; i++) Skin.Text(list, $"Row{i}").Text = $"Row number {i} of a list";
    }

    static void ShowStates(SceneObject canvas)
    {
        SceneObject window = Skin.Window(canvas, "Window", 760, 440);
        // The position in this array is the state number that Put understands, so the order here
        // and the cases there must change together.
        string[] states = ["Normal", "Hovered", "Pressed", "Off"];
        for (int i = 0; i < states.Length; i++)
        {
            // Columns start at 105, 288, 471 and 654; a step of 183 for a width of 165 leaves 18
            // between neighbours.
            SceneObject column = Skin.Column(window, states[i], 8).Place(new(0, 1), new(165, 390), new(105 + 183 * i, -220));
            Skin.Title(column, "Title").Text = states[i];
            var group = column.Add<ToggleGroup>();
            Dropdown dropdown = Skin.Dropdown(column, "Dropdown");
            dropdown.Options.Add(new("Chosen"));
            Slider slider = Skin.Slider(column, "Slider", 0, 1, false);
            slider.Value = 0.6f;
            Toggle toggle = Skin.Toggle(column, "Toggle", "Common/Yes"), tab = Skin.Tab(column, "Tab", "Common/Yes");
            // Only this tab joins the group, so the tab before it stays out of the group and is
            // not affected when this one is switched on.
            Toggle chosen = Skin.Tab(column, "Chosen", "Common/Yes", group);
            toggle.IsOn = chosen.IsOn = true;
            InputField input = Skin.Input(column, "Input", "Common/Yes");
            input.Text = "Typed";
            // The buttons are created while the array is being built, so they stand in the column
            // below the controls made above. The array also decides who is put into a state: a
            // control missing here would look normal in all four columns.
            Selectable[] controls =
            [
                Skin.Button(column, "Main", "Common/Yes", ButtonKind.Main), Skin.Button(column, "Plain", "Common/Yes"),
                Skin.Button(column, "Small", "Common/Yes", ButtonKind.Small), Skin.IconButton(Skin.Row(column, "Row"), "Round", "Undo"),
                dropdown, slider, toggle, tab, chosen, input,
            ];
            foreach (Selectable control in controls) Put(control, i);
        }
    }

    /// <summary>
    /// State 0 leaves the control alone, 1 hovers, 2 hovers and presses, 3 switches off. Pressing
    /// comes after entering, as with a real pointer. A slider gets no press, so in the third column
    /// it is only hovered.
    /// </summary>
    static void Put(Selectable control, int state)
    {
        var pointer = new PointerEvent();
        if (state is 1 or 2) control.OnPointerEnter(pointer);
        if (state == 2 && control is not Slider) control.OnPointerDown(pointer);
        control.Interactable = state != 3;
    }

    static void ShowTexts(SceneObject canvas)
    {
        SceneObject window = Skin.Window(canvas, "Window", 900, 500), left = Skin.Column(window, "Left", 5).Place(new(0, 1), new(420, 460), new(230, -250));
        foreach (string font in (string[])["Body", "BodyBold", "Text", "TextBold", "Headline"])
        {
            Label label = Skin.Text(left, font, size: font == "Headline" ? 20 : 12);
            (label.Font, label.Text) = (font, $"{font}: The quick brown fox jumps over 1234567890");
        }
        // The same line in growing sizes, with accented Latin and Cyrillic letters, to show
        // whether the font has them and how they read when small.
        foreach (float size in (float[])[8, 9, 10, 11, 14, 18])
            Skin.Text(left, "Size", size: size).Text = $"Size {size}: Größe, Ärger, Łódź, Привет, naïve façade";
        // Cases for the tag reader: values with and without quotes, tags left open to the end, an
        // unknown tag, tags closed in another order than they were opened, and Chinese and
        // Japanese characters.
        foreach (string text in (string[])
        [
            "<b>bold</b> <color=#EB5757>red</color> <color=\"white\">white</color> "
                + "<size=70%>small</size> <size=18>large</size> <cspace=3>wide</cspace> up<voffset=0.4em>raised</voffset>",
            "<align=\"center\">in the middle", "<align=right>on the right", "<font=\"Headline\">Another face</font> and <blink>unknown tags</blink>",
            "<voffset=0.1em><size=70%><sprite name=Power></voffset><size=100%>-3, 漢字 かな",
        ]) Skin.Text(left, "Tags").Text = text;
        Label glow = Skin.Title(left, "Glow");
        (glow.Text, glow.Glow) = ("Glowing title", 1);

        SceneObject right = Skin.Column(window, "Right", 6).Place(new(1, 1), new(420, 460), new(-230, -250));
        // Each entry is a size and a list of sprite names parted by single spaces. Where a list is
        // joined from two strings, the space at the end of the first is needed: without it
        // "StarLocked" and "FlagFront" would become one name. The faction lists come from the
        // enum, so a new faction appears here by itself and needs a Logo and a Riverwalk sprite.
        foreach ((float size, string names) in (ReadOnlySpan<(float, string)>)
        [
            (12, "Coin Popularity Power CombatCard Oil Metal Food Wood Worker Upgrade Mech Building Recruit Produce Move AnyResource Inequality"),
            (16, "UpgradeIncrease UpgradeDecrease Mine Monument Armory Mill Character CombatVictory FactoryCard StarUnlocked StarLocked "
                + "FlagFront TrapBack Objective 2Coins 4Coins 6Coins 9Coins"),
            (20, string.Join(' ', Enum.GetNames<GameLogic.Faction>().Select(faction => faction + "Logo"))),
            (20, string.Join(' ', Enum.GetNames<GameLogic.Faction>().Select(faction => faction + "Riverwalk"))),
            (16, "Meander Swim Relenteless Coercion Dominate Speed Submerge Camaraderie Seaworthy Artillery Township PeoplesArmy Wayfare "
                + "Scout Underpass Disarm Exalt Burrow Sword Shield Rally Maifuku Toka Suiton Ronin Shinobi"),
        ]) Skin.Text(right, "Symbols", size: size).Text = string.Join(" ", names.Split(' ').Select(name => $"<sprite name=\"{name}\">"));
    }
}
