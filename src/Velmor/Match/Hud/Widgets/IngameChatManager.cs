using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>Offers the chat in online games and tells by its button that something new was written.</summary>
public sealed class IngameChatManager : Component
{
    SceneObject chatObject = null!;
    Button openChatButton = null!;
    Image news = null!;
    ChatLogic chatLogic = null!;
    bool hasUnreadChatMessages;

    public SceneObject OpenButton => openChatButton.Object;

    static GameManager Match => GameController.GameManager;

    /// <param name="logic">the chat that is shown in the window</param>
    public static IngameChatManager Make(SceneObject parent, ChatLogic logic)
    {
        var manager = Skin.Group(parent, "Chat").Add<IngameChatManager>();
        manager.chatLogic = logic;
        manager.chatObject = Skin.Window(manager.Object, "Window", 320, 260);
        Skin.IconButton(manager.chatObject, "Close", "Close").Place(new(1), new(28), new(-22, -22)).Click.Bind(manager.HideChat_OnClick);
        manager.openChatButton = Skin.IconButton(manager.Object, "OpenChat", "Chat");
        if (PlatformManager.IsMobile) manager.openChatButton.Place(default, new(36), new(26, 287));
        else manager.openChatButton.Place(new(1), new(32), new(-25, -306));
        manager.openChatButton.Object.Add<Canvas>().Order = CanvasOrder.Pages - 1;   // the table of all players lies over it
        manager.openChatButton.Click.Bind(manager.ShowChat_OnClick);
        manager.news = Skin.Rim(manager.openChatButton.Object, Color.Hex("#FFD36A"));
        manager.chatObject.SetActive(false);
        manager.openChatButton.Object.SetActive(false);
        return manager;
    }

    public void ChangeChatState(bool chatState)
    {
        chatLogic.Enabled = chatState;
        if (!chatState) chatObject.SetActive(false);
        openChatButton.Object.SetActive(chatState);
        RefreshOpenChatButton();
    }

    /// <summary>Who plays online may write; who only watches may not.</summary>
    public void ChatVisibility()
    {
        hasUnreadChatMessages = false;
        ChangeChatState(Match is { IsMultiplayer: true, SpectatorMode: false });
    }

    public void RefreshOpenChatButton() => news.Object.SetActive(hasUnreadChatMessages);

    public void ShowChat_OnClick()
    {
        hasUnreadChatMessages = false;
        RefreshOpenChatButton();
        ShowWindow(true);
        if (MakesRoomForChat && Encounter.Object.ActiveInHierarchy) Encounter.MinimizeButton_OnClick();
    }

    public void HideChat_OnClick()
    {
        ShowWindow(false);
        if (MakesRoomForChat && Match.LastEncounterCard != null) Encounter.MaximizeButton_OnClick();
    }

    public void KeyboardShortcut_OpenClose()
    {
        if (chatObject.ActiveSelf) HideChat_OnClick();
        else if (openChatButton.IsActive) ShowChat_OnClick();
    }

    /// <summary>Lets one type without a click.</summary>
    public void KeyboardShortcut_Focus()
    {
        if (chatObject.ActiveInHierarchy) chatObject.GetInChildren<InputField>()?.Activate();
    }

    static EncounterCardPresenter Encounter => GameController.Instance.encounterCardPresenter;
    static bool MakesRoomForChat => PlatformManager.IsMobile && Match.IsMultiplayer && !Match.IsMyTurn();

    void ShowWindow(bool show)
    {
        chatObject.SetActive(show);
        openChatButton.Object.SetActive(!show);
        if (PlatformManager.IsMobile) ActionLogVisibilityMobile.Instance.OpenActionLogButtonActive(!show);
    }

    /// <summary>The chat comes when the match has been presented; whoever returns to a running game has seen that.</summary>
    protected override void OnCreated() => GameController.OnGameLoaded += ChatVisibility;

    protected override void OnFirstRun()
    {
        if (MultiplayerController.Instance.ReturningToStartedGame) ChatVisibility();
    }

    protected override void OnDestroyed() => GameController.OnGameLoaded -= ChatVisibility;

    protected override void OnFrame()
    {
        if (hasUnreadChatMessages || !openChatButton.Object.ActiveSelf || !chatLogic.HasUnreadMessages()) return;
        hasUnreadChatMessages = true;
        RefreshOpenChatButton();
    }
}
