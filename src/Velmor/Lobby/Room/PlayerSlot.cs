using Bot = Velmor.Multiplayer.Data.Bot;

namespace Velmor.Multiplayer;

/// <summary>One seat of a room: free, or with a person or a bot, and what they have chosen.</summary>
public sealed partial class PlayerSlot : Component
{
    public const int None = -1, EasiestBot = 1, HardestBot = 3;
    const int Random = FactionAndMatPools.Random, Person = 0;

    GameRoom gameRoom = null!;

    /// <summary>The number of the seat.</summary>
    public int Slot { get; private set; } = None;
    public bool Empty { get; private set; } = true;
    public bool TakenByBot { get; private set; }
    public bool HoldsPerson => !Empty && !TakenByBot;
    public PlayerInfo? PlayerData { get; private set; }
    public Bot? BotData { get; private set; }
    /// <summary>What was chosen, or <see cref="None"/>.</summary>
    public int Faction { get; private set; } = None;
    public int PlayerMat { get; private set; } = None;
    /// <summary>The server has not yet answered a wish about this seat.</summary>
    public bool WaitingForResponse { get; private set; }

    public bool IsMine => HoldsPerson && PlayerData!.PlayerStats.Id == PlayerInfo.me.PlayerStats.Id;
    public bool HasChosen => Faction != None;

    public Guid GetPlayerId() => Empty ? Guid.Empty : TakenByBot ? Data.PlayerData.BotId : PlayerData!.PlayerStats.Id;

    public void SetEmpty()
    {
        Empty = true;
        TakenByBot = false;
        PlayerData = null;
        BotData = null;
        (Faction, PlayerMat) = (None, None);
        Timer.Deactivate();
        ShowEmpty();
    }

    public void SetPlayer(PlayerInfo player)
    {
        Empty = false;
        TakenByBot = false;
        PlayerData = player;
        BotData = null;
        ShowTaken(player.PlayerStats.Name ?? "", Person);
        elo.Text = Texts.Get("Room/Rating").Replace("{[RATING]}", $"{player.PlayerStats.ELO}");
        ShowMark(player is { IsReady: true, IsAdmin: false });
    }

    public void SetBot(Bot bot)
    {
        bot.Name = PlayerNames.Bot(bot.Slot, bot.Difficulty);   // whoever added it may speak another language
        Empty = false;
        TakenByBot = true;
        PlayerData = null;
        BotData = bot;
        ShowTaken(bot.Name, bot.Difficulty);
        elo.Text = "";
    }

    /// <summary>The seat has another place in the order.</summary>
    public void SetSlot(int slot)
    {
        Slot = slot;
        PlayerData?.Slot = slot;
        BotData?.Slot = slot;
    }

    public void SetReady(bool ready)
    {
        PlayerData?.IsReady = ready;
        ShowMark(ready);
    }

    /// <summary>Whoever opened the game has a crown in place of the tick.</summary>
    public void SetAdmin(bool isAdmin)
    {
        PlayerData?.IsAdmin = isAdmin;
        ShowMark(!isAdmin && PlayerData is { IsReady: true });
    }

    /// <summary>The choice is off: nobody has a faction any more.</summary>
    public void RevertMatsChoices()
    {
        (Faction, PlayerMat, matAndFactionChoose) = (None, None, null);
        StopClock();
        if (PlayerData != null) SetPlayer(PlayerData);
        else if (BotData != null) SetBot(BotData);
        ShowMark(false);
    }

    static void PlayClick() => LobbyClick.Play(SoundEnum.GuiUpperBeltClick);

    /// <summary>Answers can come when the room is long left.</summary>
    Action<string> IfStillHere(Action answered) => _ =>
    {
        if (this.Alive() != null) answered();
    };
}
