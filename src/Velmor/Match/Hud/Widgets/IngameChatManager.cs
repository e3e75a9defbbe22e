using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>Offers the chat in online games and tells by its button that something new was written.</summary>
public sealed partial class IngameChatManager : Component
{
    SceneObject chatObject = null!;
    Button openChatButton = null!;
    SceneObject badge = null!;
    Label unseen = null!;
    /// <summary>On computers.</summary>
    Chat? chat;
    /// <summary>On phones.</summary>
    ChatLogic? chatLogic;
    bool isOffered, opensWhenOffered;

    public SceneObject OpenButton => openChatButton.Object;

    static GameManager Match => GameController.GameManager;

    public void ChangeChatState(bool chatState)
    {
        isOffered = chatState;
        if (chat != null) chat.Enabled = chatState;
        if (chatLogic != null) chatLogic.Enabled = chatState;
        if (!chatState) chatObject.SetActive(false);
        openChatButton.Object.SetActive(chatState && !chatObject.ActiveSelf);
        RefreshOpenChatButton();
        if (chatState && opensWhenOffered) ShowWindow(true);
    }

    /// <summary>Who plays online may write; who only watches may not.</summary>
    public void ChatVisibility() => ChangeChatState(Match is { IsMultiplayer: true, SpectatorMode: false });

    /// <summary>The number of new lines; phones only tell that there are some.</summary>
    public void RefreshOpenChatButton()
    {
        int lines = chat?.UnseenMessagesCount ?? 0;
        unseen.Text = lines > 0 ? ChatPanel.CountText(lines) : "";
        badge.SetActive(lines > 0 || chatLogic?.HasUnreadMessages(ChatLogic.ChatType.Room) == true);
    }

    public void ShowChat_OnClick()
    {
        PlayClick();
        ShowWindow(true);
        if (MakesRoomForChat && Encounter.Object.ActiveInHierarchy) Encounter.MinimizeButton_OnClick();
    }

    /// <summary>What one types next is for the others, not for the keys of the match. Phones keep their keyboard away until a tap.</summary>
    void OpenAndWrite()
    {
        ShowChat_OnClick();
        if (PlatformManager.IsMobile) return;
        foreach (Toggle page in GameController.Instance.tabToggles) page.IsOn = false;   // an open page would lie over the talk
        KeyboardShortcut_Focus();
    }

    public void HideChat_OnClick()
    {
        PlayClick();
        ShowWindow(false);
        if (MakesRoomForChat && Match.LastEncounterCard != null) Encounter.MaximizeButton_OnClick();
    }

    public void KeyboardShortcut_OpenClose()
    {
        if (chatObject.ActiveSelf) HideChat_OnClick();
        else if (openChatButton.IsActive) ShowChat_OnClick();
    }

    public bool KeyboardShortcut_Close()
    {
        if (!chatObject.ActiveInHierarchy) return false;
        HideChat_OnClick();
        return true;
    }

    static void PlayClick() => WorldSFXManager.PlaySound(SoundEnum.GuiChatButton, AudioSourceType.Buttons);

    /// <summary>Lets one type without a click.</summary>
    public void KeyboardShortcut_Focus()
    {
        if (chatObject.ActiveInHierarchy) chatObject.GetInChildren<InputField>()?.Activate();
    }

    static EncounterCardPresenter Encounter => GameController.Instance.encounterCardPresenter;
    static bool MakesRoomForChat => PlatformManager.IsMobile && Match.IsMultiplayer && !Match.IsMyTurn();

    /// <summary>Also by itself, after the opening flight and when the match has ended.</summary>
    public void ShowWindow(bool show)
    {
        opensWhenOffered = show && !isOffered;
        if (!isOffered) return;
        if (chat != null) chat.ShowMessages(show);
        else chatObject.SetActive(show);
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
        if (openChatButton.Object.ActiveSelf) RefreshOpenChatButton();
    }
}
