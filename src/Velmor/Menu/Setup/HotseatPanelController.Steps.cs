/// <summary>On phones the rules of the table come first and the seats after them, each on a leaf that is large enough for fingers.</summary>
public sealed partial class HotseatPanelController
{
    Label title = null!;
    SceneObject gameOptions = null!, playersPanel = null!;

    /// <summary>
    /// Moves the finished seats and rules below two groups, of which Turn shows one at a time. It
    /// expects startButton and startButtonInfo to be set already.
    /// </summary>
    void SplitForFingers(Page page, SceneObject seats, SceneObject rules)
    {
        const float larger = 1.35f, top = 50, foot = 472;
        title = page.Title;
        gameOptions = Skin.Group(page.Sheet, "GameOptions");
        rules.Transform.SetParent(gameOptions.Transform);
        // Centres the rules between top and foot. Their middle lies at (50 + 472) / 2 = 261 from
        // the top, which is (Page.Height - 522) / 2 above the middle of the page.
        Enlarge(rules.Place(new(0.5f), new(541, 212), new(0, (Page.Height - top - foot) / 2)), 1.5f);
        // What they do is seen on the seats.
        foreach (string name in (string[])["Deal", "Reset"]) rules.Find(name)!.Get<Button>()!.Click.Add(() => Turn(toPlayers: true));
        Button next = Skin.Button(gameOptions, "ToPlayers", "OpenGame/Next", ButtonKind.Main).AtFoot(684, 472, 268, 60);
        next.Label.AutoSize = (12, 26);
        next.Click.Bind(NextPanel);

        playersPanel = Skin.Group(page.Sheet, "PlayersPanel");
        ScrollView list = Skin.List(playersPanel, "List").Growing(20, top, 920, foot - top);
        // Scaling the seats doesn't change their own measured size, so this holder takes the
        // enlarged one, about 904 by 629. The list is 422 high and can then scroll over all of it.
        SceneObject place = Skin.Group(list.Content, "Place").Sized(SeatsWidth * larger, SeatsHeight * larger);
        seats.Transform.SetParent(place.Transform);
        Enlarge(seats.Place(new(0.5f), new(SeatsWidth, SeatsHeight)));

        Label hint = Skin.Text(playersPanel, "Hint", "MainMenu/HoldForMore", 13).At(300, 10, 628, 30);
        hint.Color = Palette.Faded;
        hint.Align = Alignment.MiddleRight;
        hint.Wrap = false;
        hint.AutoSize = (8, 13);

        Button back = Skin.SignButton(playersPanel, "ToRules", "MainMenu/TableRules", "Settings", 24).AtFoot(20, 477, 290, 52);
        back.Label.AutoSize = (10, 17);
        back.Click.Bind(BackToOptions);
        back.Object.Add<InvokeButtonOnAndroidBack>();
        // Placed on the second leaf, so a match is started from the seats. Without keepWorld they
        // keep their local placing below the new parent.
        foreach (SceneObject start in (SceneObject[])[startButton.Object, startButtonInfo]) start.Transform.SetParent(playersPanel.Transform, keepWorld: false);
        Turn(toPlayers: false);

        static void Enlarge(SceneObject target, float scale = larger) => target.Transform.LocalScale = new(scale, scale, 1);
    }

    public void NextPanel()
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonBgGreenButton);
        Turn(toPlayers: true);
    }

    void BackToOptions()
    {
        Turn(toPlayers: false);
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.GuiChatButton);
    }

    /// <summary>
    /// Shows one leaf and hides the other. The title gets a function that reads the text when
    /// called, ending in "1/2" for the rules and "2/2" for the seats.
    /// </summary>
    void Turn(bool toPlayers)
    {
        gameOptions.SetActive(!toPlayers);
        playersPanel.SetActive(toPlayers);
        title.Write(() => $"{Texts.Get("MainMenu/NewGame")} {(toPlayers ? 2 : 1)}/2");
    }
}
