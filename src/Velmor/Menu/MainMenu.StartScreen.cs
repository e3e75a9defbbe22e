/*
 * Builds the first screen: the title, a column of three large entries at the lower left, a dock of
 * small buttons below them and the play panel beside them. The order of creation matters, because
 * later siblings lie in front and AddPlayLocal uses objects made before it. Entry makes a large
 * button and returns its face, to which callers add a badge, progress or a lit plate. ShowTurns
 * later changes what AddTurns has laid out.
 */
namespace Velmor.UI;

public sealed partial class MainMenu
{
    /// <summary>
    /// AddPlayLocal reckons with these too, so a change moves the panel along. The height holds the
    /// entries down to 180, the dock from 206 to 244 and its names from 246 to 262.
    /// </summary>
    const float ColumnWidth = 244, ColumnHeight = 264, Left = 40;

    /// <summary>
    /// The version line reaches from 2 to 18, so the column clears it even at 20.
    /// </summary>
    static float Foot => PlatformManager.IsMobile ? 20 : 36;

    void AddStartScreen(SceneObject canvas)
    {
        SceneObject screen = defaultMenu = Skin.Group(canvas, "DefaultMenu");
        AddTitle(screen);
        // Made before the column and the panel so that it lies behind them and gets only the
        // presses that miss both. The clear image gives it something to be hit without being seen.
        Button outside = besidePlayLocal = Skin.Group(screen, "Outside").Add<Button>();
        outside.Object.Add<Image>().Color = Color.Clear;
        outside.Click.Bind(OnBackToMenuFromPlayLocalClicked);
        outside.Object.Add<InvokeButtonOnAndroidBack>();

        SceneObject column = Skin.Group(screen, "Entries").Place(default, new(ColumnWidth, ColumnHeight), new(Left + ColumnWidth / 2, Foot + ColumnHeight / 2));
        SceneObject play = Entry(column, "Play", "MainMenu/PlayInfo", "Play", 0, 62, ButtonKind.Main, OnPlayLocalClicked);
        playIsOpen = Skin.LitPlate(play, "IsOpen").Fill(1, 3, 1, 0);
        // Puts the plate behind the icon and the texts, which Entry has already added to the face.
        playIsOpen.Transform.SiblingIndex = 0;
        SceneObject learn = Entry(column, "Learn", "MainMenu/LearnInfo", "Book", 72, 50, ButtonKind.Plain, TutorialButtonClicked, LearnPage.BesideProgress);
        LearnPage.AddProgress(learn);
        AddTurns(Entry(column, "Online", "MainMenu/OnlineInfo", "Globe", 130, 50, ButtonKind.Plain, MultiplayerMenu));
        AddDock(column);
        AddPlayLocal(screen);

        Label version = Skin.Text(canvas, "Version", size: 10).Place(default, new(120, 16), new(Left + 61, 10));
        version.Color = Palette.Faded;
        version.Object.Add<BuildVersion>();
    }

    void AddTurns(SceneObject online)
    {
        (waitingTurns, numberOfTurns) = Skin.Badge(online, "YourTurns", 22);
        waitingTurns.Place(new Vector2(1, 0.5f), new(22), new(-23, 1));
        // Relies on Entry naming its second line "Info" and on being given the face, not the
        // button.
        onlineInfo = online.Find("Info")!.Get<Label>()!;
    }

    /// <summary>In how many games over days the player has to do something.</summary>
    public void ShowTurns(int waiting)
    {
        // At zero the badge is hidden and the line below the name goes back to its usual words and
        // colour.
        waitingTurns.SetActive(waiting > 0);
        numberOfTurns.Text = $"{waiting}";
        onlineInfo.Term = waiting > 0 ? "Lobby/YourGameWaits" : "MainMenu/OnlineInfo";
        onlineInfo.Color = waiting > 0 ? Palette.Brass : Palette.Faded;
    }

    void AddTitle(SceneObject screen)
    {
        logoContainer = Skin.Group(screen, "Logo");
        // Anchored at the top left, hence the negative height. Half the width of 500 is added to
        // Left, so the text starts flush with the column.
        Label title = Skin.Title(logoContainer, "Title").Place(new(0, 1), new(500, 90), new(Left + 250, PlatformManager.IsMobile ? -56 : -70));
        title.Text = Device.ProgramName;
        title.Size = PlatformManager.IsMobile ? 64 : 76;
        title.Align = Alignment.MiddleLeft;
        title.Glow = 0.6f;
    }

    /// <summary>A large button with a line that says what one gets.</summary>
    /// <param name="room">for the texts</param>
    SceneObject Entry(SceneObject column, string name, string infoTerm, string icon, float y, float height, ButtonKind kind, Action click, float room = 182)
    {
        bool isMain = kind == ButtonKind.Main;
        Button button = Skin.Button(column, name, "", kind).At(0, y, ColumnWidth, height);
        button.Click.Bind(click);
        if (PlatformManager.IsStandalone) menuButtons = [.. menuButtons, button.Object.Add<PointerEventsController>()];
        SceneObject face = Skin.Group(button.Object, "Face");
        face.Add<LayoutElement>().Ignore = true;
        float size = isMain ? 26 : 22;
        // Centred in the height less 4: the main entry gives (62 - 4 - 26) / 2 = 16, the others
        // (50 - 4 - 22) / 2 = 12. The icon lets presses through to the button.
        Skin.Picture(face, "Icon", icon).At(14, (height - 4 - size) / 2, size, size).TakesPointerHits = false;
        // The name is also the end of the text's term, so renaming an entry changes which text is
        // looked up.
        Label title = Skin.Text(face, "Name", "MainMenu/" + name).At(52, 6, room, isMain ? 30 : 20);
        (title.Font, title.Size, title.Wrap, title.AutoSize) = isMain ? ("Headline", 24, false, (12, 24)) : ("BodyBold", 14.5f, false, (9, 14.5f));
        Label info = Skin.Text(face, "Info", infoTerm).At(52, isMain ? 34 : 25, room, 16);
        (info.Color, info.Wrap, info.AutoSize) = (isMain ? Color.Hex("#FFD9C4") : Palette.Faded, false, (7.5f, 10.5f));
        return face;
    }

    /// <summary>What else there is, small. On phones the extras page takes most of it in.</summary>
    void AddDock(SceneObject column)
    {
        (string Icon, string Name, Action Click)[] entries = PlatformManager.IsMobile
            ? [("Cards", "Extras", OnExtrasClicked), ("Award", "Awards", OnShowAchievementsClicked), ("Settings", "Options", OptionsMenu)]
            : [("Cards", "Album", Album), ("Figure", "Figures", ShowroomEnter), ("Award", "Awards", OnShowAchievementsClicked),
                ("Settings", "Options", OptionsMenu), ("Exit", "Leave", EnableExitGamePopup)];
        const float size = 38;
        // Spreads the icons over the full width. Three entries give a step of 103 and names 62
        // wide; five give 51.5 and 49.5, which keeps neighbouring names 2 apart. There must be at
        // least two entries, or the step divides by zero.
        float step = (ColumnWidth - size) / (entries.Length - 1), nameWidth = Math.Min(step - 2, size + 24);
        for (int i = 0; i < entries.Length; i++)
        {
            float x = i * step;
            Button button = Skin.IconButton(column, entries[i].Name, entries[i].Icon).At(x, 206, size, size);
            button.Click.Bind(entries[i].Click);
            // Kept because OnFirstRun presses it when the player comes back to the extras from
            // another scene.
            if (entries[i].Name == "Extras") extrasButton = button;
            Label name = Skin.Text(column, entries[i].Name + "Name", "MainMenu/" + entries[i].Name, 11).At(x + (size - nameWidth) / 2, 246, nameWidth, 16);
            (name.Align, name.Wrap, name.AutoSize) = (Alignment.MiddleCenter, false, (8, 11));
        }
    }
}
