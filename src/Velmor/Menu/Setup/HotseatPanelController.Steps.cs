/// <summary>On phones the seats and the rules of the table stand on two leaves, each large enough for fingers.</summary>
public sealed partial class HotseatPanelController
{
    SceneObject gameOptions = null!, playersPanel = null!;

    void SplitForFingers(SceneObject sheet, SceneObject seats, SceneObject rules)
    {
        const float larger = 1.35f, top = 50, foot = 472;
        playersPanel = Skin.Group(sheet, "PlayersPanel");
        ScrollView list = Skin.List(playersPanel, "List").Growing(20, top, 920, foot - top);
        SceneObject place = Skin.Group(list.Content, "Place").Sized(SeatsWidth * larger, SeatsHeight * larger);
        seats.Transform.SetParent(place.Transform);
        Enlarge(seats.Place(new(0.5f), new(SeatsWidth, SeatsHeight)));

        Label hint = Skin.Text(playersPanel, "Hint", "MainMenu/HoldForMore", 13).At(300, 10, 628, 30);
        hint.Color = Palette.Faded;
        hint.Align = Alignment.MiddleRight;
        hint.Wrap = false;
        hint.AutoSize = (8, 13);

        gameOptions = Skin.Group(sheet, "GameOptions");
        rules.Transform.SetParent(gameOptions.Transform);
        Enlarge(rules.Place(new(0.5f), new(541, 212), new(0, (Page.Height - top - foot) / 2)), 1.5f);
        // What they do is seen on the seats.
        foreach (string name in (string[])["Deal", "Reset"]) rules.Find(name)!.Get<Button>()!.Click.Add(() => Turn(toPlayers: true));

        Leaf(playersPanel, "Rules", "MainMenu/TableRules", "Settings", BackToOptions);
        Leaf(gameOptions, "Players", "MainMenu/Players", "People", NextPanel).Object.Add<InvokeButtonOnAndroidBack>();
        gameOptions.SetActive(false);

        static void Enlarge(SceneObject target, float scale = larger) => target.Transform.LocalScale = new(scale, scale, 1);
    }

    /// <summary>The button that turns to the other leaf.</summary>
    static Button Leaf(SceneObject leaf, string name, string term, string icon, Action turn)
    {
        Button button = Skin.SignButton(leaf, "To" + name, term, icon, 24).AtFoot(20, 477, 290, 52);
        button.Label.AutoSize = (10, 17);
        button.Click.Bind(turn);
        return button;
    }

    void NextPanel()
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonBgGreenButton);
        Turn(toPlayers: true);
    }

    void BackToOptions()
    {
        Turn(toPlayers: false);
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.GuiChatButton);
    }

    void Turn(bool toPlayers)
    {
        gameOptions.SetActive(!toPlayers);
        playersPanel.SetActive(toPlayers);
    }
}
