/*
 * Shows one seat of the room and carries out what is clicked on it. Five panels lie on the same
 * plate and SetCurrentSlotState shows one of them; the room fills PlayerData or BotData and sets
 * the state. Adding, kicking or changing a bot and kicking a player follow one pattern: change the
 * view, lock the seat, send the request, then finish or undo through Answered or Refused. The lock
 * also marks an open request, so an answer that finds the seat unlocked is dropped. Results leave
 * through the events.
 */
using static Velmor.Multiplayer.GameRoomSlotState;
using Bot = Velmor.Multiplayer.Data.Bot;

namespace Velmor.Multiplayer;

/// <summary>
/// A seat of the room on phones. It asks the server itself, shows the change at once and takes it back if it is refused; the
/// room hears of it.
/// </summary>
public sealed class GameRoomSlot : Component
{
    UiGroup interaction = null!;
    /// <summary>
    /// Indexed by the number of the GameRoomSlotStateType, in SetCurrentSlotState as in the typed
    /// properties below.
    /// </summary>
    GameRoomSlotState[] panels = [];
    /// <summary>
    /// The levels before and after a change that is on its way to the server; -1 means that none is
    /// open.
    /// </summary>
    int botUpdateLevelPrevValue = -1, botUpdateLevelNewValue = -1;
    PlayerInfo? playerData;
    Bot? botData;

    public event Action? OnInvitePlayerButtonClick, OnKickPlayerButtonClick, OnAddBotFailure;
    public event Action<GameRoomSlot>? OnAddBotButtonClick, OnKickBotButtonClick, OnBotLevelButtonClick;
    public event Action<PlayerInfo?>? OnKickPlayerSuccess, OnKickPlayerFailure;
    public event Action<Bot>? OnAddBotSuccess, OnKickBotSuccess, OnKickBotFailure, OnUpdateBotSuccess, OnUpdateBotFailure;

    public PlayerGameRoomSlotState PlayerPanel => (PlayerGameRoomSlotState)panels[(int)GameRoomSlotStateType.PLAYER];
    BotGameRoomSlotState BotPanel => (BotGameRoomSlotState)panels[(int)GameRoomSlotStateType.BOT];
    public InvitationGameRoomSlotState InvitationPanel => (InvitationGameRoomSlotState)panels[(int)GameRoomSlotStateType.INVITATION];
    public SelectFactionAndMatGameRoomSlotState ChoicePanel => (SelectFactionAndMatGameRoomSlotState)panels[(int)GameRoomSlotStateType.SELECTING];

    public GameRoomSlotStateType CurrentGameRoomSlotStateType { get; private set; }
    /// <summary>
    /// The position among the siblings, so it follows PlaceSlot when the order changes.
    /// </summary>
    public int SlotID => Transform.SiblingIndex;
    /// <summary>
    /// Without a player null != false is true, so the seat of a bot or a free one counts as ready.
    /// </summary>
    public bool IsReady => playerData?.IsReady != false;
    /// <summary>
    /// Compares with PlayerInfo.me, so the own seat has to hold that object and not another one
    /// with the same id.
    /// </summary>
    public bool IsMine => playerData == PlayerInfo.me;

    public static GameRoomSlot Make(SceneObject seats, HotseatAbilityChangeInfoMaximized abilityNote)
    {
        SceneObject place = Skin.Group(seats, "Seat"), plate = Skin.DarkPlate(place, "Card").Fill(3, 3, 3, 3);
        var slot = place.Add<GameRoomSlot>();
        slot.interaction = place.Add<UiGroup>();
        // The order must follow the numbers of GameRoomSlotStateType. A swapped pair would show
        // the wrong panel and make the casts in the typed properties fail.
        slot.panels =
        [
            EmptyGameRoomSlotState.Make(plate),
            PlayerGameRoomSlotState.Make(plate),
            BotGameRoomSlotState.Make(plate),
            InvitationGameRoomSlotState.Make(plate),
            SelectFactionAndMatGameRoomSlotState.Make(plate, abilityNote),
        ];
        // Bound once for the life of the seat. Reset clears the seat's own events, not these.
        slot.InvitationPanel.OnAddBotButtonClick += slot.AddBot;
        slot.InvitationPanel.OnInvitePlayerButtonClick += slot.Invite;
        slot.BotPanel.OnKickBotButtonClick += slot.KickBot;
        slot.BotPanel.OnBotLevelButtonClick += slot.ChangeBotLevel;
        slot.PlayerPanel.OnKickPlayerButtonClick += slot.KickPlayer;
        slot.SetCurrentSlotState(GameRoomSlotStateType.EMPTY);
        return slot;
    }

    public PlayerInfo? PlayerData
    {
        get => playerData;
        // Null only empties the field; the panel shown stays, so the caller sets the state as
        // well. A new player also resets the choice panel, and his name is written after that.
        set
        {
            playerData = value;
            if (value == null) return;
            string name = value.PlayerStats.Name ?? "";
            PlayerPanel.SetPlayerName(name);
            PlayerPanel.SetPlayerELO(value.PlayerStats.ELO);
            PlayerPanel.ShowSigns(value.IsReady, value.IsAdmin);
            PlayerPanel.SetActiveKickPlayerButton(PlayerInfo.me.IsAdmin && !IsMine);
            PlayerPanel.SetInteractableKickPlayerButton(PlayerInfo.me.IsAdmin);
            ChoicePanel.Reset();
            ChoicePanel.SetPlayerName(name);
        }
    }

    public Bot? BotData
    {
        get => botData;
        // Treats null as PlayerData does. ShowBot writes the name on the choice panel too, but
        // Reset follows, so it is written once more.
        set
        {
            botData = value;
            if (value == null) return;
            ShowBot(value);
            ChoicePanel.Reset();
            ChoicePanel.SetPlayerName(value.Name);
        }
    }

    /// <summary>
    /// Separate from the setter, so that a change of level can redraw the bot without resetting the
    /// choice panel.
    /// </summary>
    void ShowBot(Bot bot)
    {
        BotPanel.SetBotName(bot.Name);
        BotPanel.SetBotLevel(bot.Difficulty);
        ChoicePanel.SetPlayerName(bot.Name);
    }

    public void SetCurrentSlotState(GameRoomSlotStateType type)
    {
        CurrentGameRoomSlotStateType = type;
        for (int i = 0; i < panels.Length; i++) panels[i].Object.SetActive(i == (int)type);
    }

    /// <summary>Nobody hears of the seat any more, until a room takes it again.</summary>
    public void Reset()
    {
        SetCurrentSlotState(GameRoomSlotStateType.EMPTY);
        (OnInvitePlayerButtonClick, OnKickPlayerButtonClick, OnAddBotFailure) = (null, null, null);
        (OnAddBotButtonClick, OnKickBotButtonClick, OnBotLevelButtonClick) = (null, null, null);
        (OnKickPlayerSuccess, OnKickPlayerFailure) = (null, null);
        OnAddBotSuccess = null;
        OnKickBotSuccess = null;
        OnKickBotFailure = null;
        OnUpdateBotSuccess = null;
        OnUpdateBotFailure = null;
        playerData = null;
        botData = null;
        botUpdateLevelPrevValue = -1;
        botUpdateLevelNewValue = -1;
        // An answer still on its way then finds no lock and is dropped in Answered.
        UnlockSlot();
    }

    /// <summary>
    /// More than a bar to clicks: Answered takes the lock as the sign of an open request, so a
    /// request must lock the seat before it is sent.
    /// </summary>
    public void LockSlot() => interaction.Interactable = false;
    public void UnlockSlot() => interaction.Interactable = true;

    static void PlayClick() => LobbyClick.Play(SoundEnum.GuiUpperBeltClick);

    void Invite()
    {
        PlayClick();
        OnInvitePlayerButtonClick?.Invoke();
    }

    void AddBot()
    {
        PlayClick();
        var bot = new Bot(SlotID, PlayerSlot.EasiestBot) { Name = PlayerNames.Bot(SlotID, PlayerSlot.EasiestBot) };
        BotData = bot;
        SetCurrentSlotState(GameRoomSlotStateType.BOT);
        LockSlot();
        LobbyRestAPI.AddBot(bot, _ => Answered(() =>
        {
            AllowBotChanges(PlayerInfo.me.IsAdmin);
            OnAddBotSuccess?.Invoke(bot);
        }), error => Refused(error, () =>
        {
            // Only the bot is undone. If a player has been seated in the meantime, his panel comes
            // up instead of the empty one.
            botData = null;
            SetCurrentSlotState(playerData != null ? GameRoomSlotStateType.PLAYER : GameRoomSlotStateType.EMPTY);
            OnAddBotFailure?.Invoke();
        }));
        OnAddBotButtonClick?.Invoke(this);
    }

    public void AllowBotChanges(bool on)
    {
        BotPanel.SetActiveKickBotButton(on);
        BotPanel.SetInteractableBotLevelButton(on);
    }

    void KickPlayer()
    {
        PlayClick();
        // Held apart from playerData, which news may change before the answer. The field itself
        // stays set for now, so a refusal can show the player again.
        PlayerInfo kicked = playerData!;
        SetCurrentSlotState(GameRoomSlotStateType.EMPTY);
        LockSlot();
        LobbyRestAPI.RemovePlayer(kicked.PlayerStats.Id, _ => Answered(() =>
        {
            // The news that he has left may have come first, and somebody else may sit here now.
            PlayerInfo? former = playerData == kicked ? kicked : null;
            if (former != null) playerData = null;
            // Null tells listeners that the seat no longer held the kicked player when the answer
            // came.
            OnKickPlayerSuccess?.Invoke(former);
        }), error => Refused(error, () =>
        {
            // He may have left in the meantime; then the seat stays as it is and listeners get
            // null.
            if (playerData != null) SetCurrentSlotState(GameRoomSlotStateType.PLAYER);
            OnKickPlayerFailure?.Invoke(playerData);
        }));
        OnKickPlayerButtonClick?.Invoke();
    }

    void KickBot()
    {
        PlayClick();
        Bot bot = botData!;
        SetCurrentSlotState(GameRoomSlotStateType.EMPTY);
        LockSlot();
        LobbyRestAPI.RemoveBot(bot, _ => Answered(() =>
        {
            botData = null;
            // botData stays set during the request, so SetGameRoomState may have brought the bot's
            // panel back in between. A player seated since then keeps his.
            if (CurrentGameRoomSlotStateType == GameRoomSlotStateType.BOT) SetCurrentSlotState(GameRoomSlotStateType.EMPTY);
            OnKickBotSuccess?.Invoke(bot);
        }), error => Refused(error, () =>
        {
            SetCurrentSlotState(GameRoomSlotStateType.BOT);
            OnKickBotFailure?.Invoke(bot);
        }));
        OnKickBotButtonClick?.Invoke(this);
    }

    /// <summary>
    /// Changes the Bot object itself before the request, because UpdateBot is given that object.
    /// Going from level 0 to 1 stores 0 and 1; a refusal sets the bot back to 0 and its name with
    /// it.
    /// </summary>
    void ChangeBotLevel(int previous, int next)
    {
        PlayClick();
        Bot bot = botData!;
        (botUpdateLevelPrevValue, botUpdateLevelNewValue) = (previous, next);
        SetLevel(botUpdateLevelNewValue);
        LockSlot();
        LobbyRestAPI.UpdateBot(bot, _ => Answered(() =>
        {
            (botUpdateLevelPrevValue, botUpdateLevelNewValue) = (-1, -1);
            OnUpdateBotSuccess?.Invoke(bot);
        }), error => Refused(error, () =>
        {
            // The previous level has to be read before the pair goes back to -1.
            SetLevel(botUpdateLevelPrevValue);
            (botUpdateLevelPrevValue, botUpdateLevelNewValue) = (-1, -1);
            OnUpdateBotFailure?.Invoke(bot);
        }));
        OnBotLevelButtonClick?.Invoke(this);

        // The name is made from the level, so both change together.
        void SetLevel(int level)
        {
            (bot.Difficulty, bot.Name) = (level, PlayerNames.Bot(SlotID, level));
            ShowBot(bot);
        }
    }

    /// <summary>Answers can come when the room is long left.</summary>
    void Answered(Action then)
    {
        // Drops the answer if the seat was destroyed or has been unlocked since, as Reset does.
        if (this.Alive() == null || interaction.Interactable) return;
        // Unlocked first, so that listeners called from then find the seat usable again.
        UnlockSlot();
        then();
    }

    /// <summary>
    /// Undoing goes through Answered and so passes the same test as finishing; the warning is
    /// logged even if the answer is then dropped.
    /// </summary>
    void Refused(GameServerError error, Action then)
    {
        Log.Warning($"The seat stays as it is: {error.Message}");
        Answered(then);
    }
}
