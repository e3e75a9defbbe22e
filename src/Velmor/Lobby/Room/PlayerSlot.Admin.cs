/*
 * Carries out the admin's wishes about a seat: adding a bot, changing its level, removing a bot or
 * a person. For a bot the seat changes first, WaitingForResponse is set, LobbyRestAPI is called,
 * and the answer clears the flag. A failure puts the old state back only while the seat still
 * holds the same bot, or is still empty after a removal, since the room can change in the
 * meantime. Answers do nothing to a seat that is no longer alive, apart from the warning in the
 * log.
 */
using Bot = Velmor.Multiplayer.Data.Bot;

namespace Velmor.Multiplayer;

/// <summary>What whoever opened the game can do with a seat. It is shown at once and taken back if the server refuses.</summary>
public sealed partial class PlayerSlot
{
    /// <summary>Tell the room how its wishes about this seat ended.</summary>
    public event Action<Bot>? AddBotSuccess, RemoveBotSuccess;
    public event Action? AddBotError;

    public void SetRemovePlayerButtonState(bool on)
    {
        removePlayerButton.Object.SetActive(on && !Empty);
        ShowLevelArrows(on && TakenByBot);
    }

    /// <summary>
    /// The check of "on" comes first, so BotData is not touched for a seat without a bot. Level 1
    /// shows only the right arrow, level 3 only the left one, level 2 both.
    /// </summary>
    void ShowLevelArrows(bool on)
    {
        changeBotDifficultyLeft.Object.SetActive(on && BotData!.Difficulty > EasiestBot);
        changeBotDifficultyRight.Object.SetActive(on && BotData!.Difficulty < HardestBot);
    }

    void OnRemoveClick()
    {
        if (TakenByBot) OnRemoveBotClick();
        else if (!Empty) RemovePlayer();
    }

    public void OnAddBotClick(int difficulty)
    {
        PlayClick();
        var bot = new Bot(Slot, difficulty) { Name = PlayerNames.Bot(Slot, difficulty) };
        SetBot(bot);
        WaitingForResponse = true;
        LobbyRestAPI.AddBot(bot, IfStillHere(() =>
        {
            WaitingForResponse = false;
            AddBotSuccess?.Invoke(bot);
            // SetBot has hidden the button and the arrows; they come back only now that the server
            // knows the bot.
            if (BotData == bot) SetRemovePlayerButtonState(PlayerInfo.me.IsAdmin && !gameRoom.ChoosingMats);
        }), error =>
        {
            Log.Warning($"The bot could not be added: {error}");
            if (this.Alive() == null) return;
            WaitingForResponse = false;
            if (BotData == bot) SetEmpty();
            AddBotError?.Invoke();
        });
    }

    public void OnChangeBotDifficulty(int change)
    {
        PlayClick();
        Bot bot = BotData!;
        int before = bot.Difficulty;
        SetLevel(bot, before + change);
        // With both arrows hidden no second change can be clicked before the answer, so "before"
        // stays the right level to go back to.
        ShowLevelArrows(false);
        WaitingForResponse = true;
        LobbyRestAPI.UpdateBot(bot, IfStillHere(Done), error =>
        {
            Log.Warning($"The bot's level could not be changed: {error}");
            if (this.Alive() == null) return;
            SetLevel(bot, before);
            Done();
        });

        void Done()
        {
            WaitingForResponse = false;
            if (BotData == bot) ShowLevelArrows(PlayerInfo.me.IsAdmin && !gameRoom.ChoosingMats);
        }
    }

    void SetLevel(Bot bot, int level)
    {
        (bot.Difficulty, bot.Name) = (level, PlayerNames.Bot(bot.Slot, level));
        // The bot gets its level and name in any case; the display is left alone when the seat has
        // passed to someone else.
        if (BotData != bot) return;
        type.Show(level);
        playerName.Text = bot.Name;
    }

    public void OnRemoveBotClick()
    {
        PlayClick();
        // Kept here because SetEmpty clears BotData, while the call and the way back after a
        // refusal still need the bot.
        Bot bot = BotData!;
        SetEmpty();
        WaitingForResponse = true;
        LobbyRestAPI.RemoveBot(bot, IfStillHere(() =>
        {
            WaitingForResponse = false;
            RemoveBotSuccess?.Invoke(bot);
        }), error =>
        {
            Log.Warning($"The bot could not be removed: {error}");
            if (this.Alive() == null) return;
            WaitingForResponse = false;
            if (!Empty) return;
            SetBot(bot);
            SetRemovePlayerButtonState(PlayerInfo.me.IsAdmin && !gameRoom.ChoosingMats);
        });
    }

    /// <summary>The seat becomes free when the server tells everybody.</summary>
    public void RemovePlayer()
    {
        PlayClick();
        WaitingForResponse = true;
        removePlayerButton.Object.SetActive(false);
        LobbyRestAPI.RemovePlayer(GetPlayerId(), IfStillHere(() => WaitingForResponse = false), error =>
        {
            Log.Warning($"The player could not be removed: {error}");
            if (this.Alive() == null) return;
            WaitingForResponse = false;
            if (HoldsPerson) SetRemovePlayerButtonState(PlayerInfo.me.IsAdmin && !IsMine && !gameRoom.ChoosingMats);
        });
    }
}
