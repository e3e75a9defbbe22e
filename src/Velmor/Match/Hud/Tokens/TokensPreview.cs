namespace Velmor.UI;

/// <summary>Phones: the button that shows which flags or traps are left, with their number.</summary>
public sealed class TokensPreview : Component
{
    Button previewButton = null!;

    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;

    public static TokensPreview Make(SceneObject parent)
    {
        var preview = Skin.Group(parent, "TokensPreview").Add<TokensPreview>();
        preview.Object.Add<Canvas>().Order = CanvasOrder.Pages - 1;   // the table of all players lies over it
        SceneObject place = Skin.Group(preview.Object, "Place").Place(default, new(36), new(26, 235));
        preview.previewButton = Skin.IconButton(place, "OpenTokens", "FlagFront").Fill();
        Label count = TokensCounterPresenter.WriteCount(Skin.Pill(place, "Left").Place(new(1, 0), new(18, 16), new(-2, 4)), 11);
        TokensCounterPresenter.Make(preview.Object, place, preview.previewButton.Object.Find("Icon")!.Get<Image>()!, count);
        preview.previewButton.Click.Bind(TokenPanelActivation);
        return preview;
    }

    static void TokenPanelActivation()
    {
        if (Panel is not { } panel || !Hub.device.IsWith(Match.PlayerMaster!)) return;
        if (panel.IsOpen) panel.Close();
        else panel.OpenPreview();
    }

    /// <summary>None while the acting player has no tokens, so that nobody looks at those of others.</summary>
    static TokensPanelMobile? Panel => Match.PlayerMaster switch
    {
        { IsHuman: true, matFaction.faction: Faction.Dovida } => Hub.tokensController.trapsPanel.panelOnPhones,
        { IsHuman: true, matFaction.faction: Faction.Raruda } => Hub.tokensController.flagsPanel.panelOnPhones,
        _ => null,
    };

    /// <summary>Another player is at it, or another match: what was looked at is somebody else's now.</summary>
    void UpdateButton()
    {
        previewButton.Interactable = Panel != null && !Match.SpectatorMode;
        TokensPanelMobile?[] panels = [Hub.tokensController.trapsPanel.panelOnPhones, Hub.tokensController.flagsPanel.panelOnPhones];
        foreach (TokensPanelMobile? panel in panels)
            if (panel is { isPreview: true }) panel.Close();
    }

    protected override void OnFirstRun()
    {
        GameController.AfterEndTurnAIAndPlayer += UpdateButton;
        GameController.OnGameLoaded += UpdateButton;
        UpdateButton();
    }

    protected override void OnDestroyed()
    {
        GameController.AfterEndTurnAIAndPlayer -= UpdateButton;
        GameController.OnGameLoaded -= UpdateButton;
    }
}
