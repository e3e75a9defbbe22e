/*
 * Checks saving, listing and loading with real files in a temporary folder. The constructor points
 * the static GameServices at that folder, at a log that collects errors and at a game with the id
 * "running"; Dispose puts the former services back and deletes the folder. Because this state
 * belongs to the whole process, tests that use it must not run at the same time as these.
 */
using Common.GameSaves;
using Velmor.GameLogic.Services;
using Velmor.Utilities;

namespace Velmor.GameLogic.Tests.Saves;

public sealed class SaveSlotTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("velmor-saves").FullName;
    /// <summary>
    /// Field initializers run before the constructor's body, so this still catches the services it
    /// is about to replace.
    /// </summary>
    readonly (IFolders Folders, ILog Log, Game? Game) before = (GameServices.Folders, GameServices.Log, GameServices.CurrentGame);
    readonly Errors errors = new();
    readonly Game game = new();

    /// <summary>
    /// Information and warnings are dropped, so the length of the list is the number of errors.
    /// </summary>
    sealed class Errors : List<string>, ILog
    {
        public void Info(string message) { }
        public void Warning(string message) { }
        public void Error(string message) => Add(message);
    }

    sealed class Folder(string path) : IFolders
    {
        public string Persistent => path;
    }

    public SaveSlotTests()
    {
        GameServices.Folders = new Folder(folder);
        GameServices.Log = errors;
        GameServices.CurrentGame = game;
        game.LoadFromString(GameSerializer.Serialize(Matches.Local(Faction.Varuza, Faction.Rovuzu)));
        game.SetGameId("running");
    }

    public void Dispose()
    {
        (GameServices.Folders, GameServices.Log, GameServices.CurrentGame) = before;
        // The preferences are not exchanged for the test, so the key one test sets is removed by
        // hand.
        GameServices.Preferences.DeleteKey("OfflineGameId");
        WholeFile.Wait = Thread.Sleep;
        Directory.Delete(folder, recursive: true);
    }

    string FileOf(int slot) => Path.Combine(folder, "Saves", GameSavesManager.GetSaveSlotName(slot));

    /// <summary>
    /// Files are numbered one above their slot, slots 5 and 6 share the temporary file, and numbers
    /// outside 0 to 6 give an empty name.
    /// </summary>
    [Theory]
    [InlineData(-1, "")]
    [InlineData(0, "VelmorSave1.xml")]
    [InlineData(4, "VelmorSave5.xml")]
    [InlineData(5, "VelmorSaveTmp.xml")]
    [InlineData(6, "VelmorSaveTmp.xml")]
    [InlineData(7, "")]
    public void Slots_have_fixed_file_names(int slot, string name) => Assert.Equal(name, GameSavesManager.GetSaveSlotName(slot));

    [Fact]
    public void A_saved_game_is_listed_and_brings_back_match_and_id()
    {
        game.GameManager!.PlayerCurrent!.Coins = 42;
        GameSavesManager.SaveGame(1, "Before the battle", "running");
        GameSavesManager.SaveGame(5, "Automatic", "running");
        var hash = GameSavesManager.GetSaves()[0].SaveHash;
        // A new match and another id take the place of the saved ones, so both must come from the
        // file, which is that of slot 1.
        game.CreateNewGameManager();
        game.SetGameId("other");

        GameSavesManager.LoadGame("VelmorSave2.xml");

        Assert.Equal((42, "running"), (game.GameManager!.PlayerCurrent!.Coins, game.GetGameId()));
        var saves = GameSavesManager.GetSaves();
        Assert.Equal([(1, "Before the battle", "running"), (5, "Automatic", "running")], saves.Select(save => (save.SaveSlotId, save.SaveName!, save.GameId!)));
        Assert.InRange(saves[0].LastWriteDate, DateTime.Now.AddMinutes(-1), DateTime.Now.AddMinutes(1));
        // The automatic save is given by its position in the list, 1, not by its slot, 5.
        Assert.Equal((hash, true, 1), (saves[0].SaveHash, GameSavesManager.IsSaveSlotValid(1), GameSavesManager.GetAutomaticSaveIndex()));
        // No leftover of writing may lie beside the two saves.
        Assert.Equal(["VelmorSave2.xml", "VelmorSaveTmp.xml"], Directory.GetFiles(Path.Combine(folder, "Saves")).Select(Path.GetFileName).Order());
    }

    /// <summary>The preferences are read in the same way.</summary>
    [Fact]
    public void A_save_that_a_backup_holds_for_a_moment_can_be_loaded()
    {
        GameSavesManager.SaveGame(1, "Held", "running");
        game.SetGameId("other");
        // FileShare.None makes other attempts to open the file fail until the stream is disposed.
        var backup = new FileStream(FileOf(1), FileMode.Open, FileAccess.Read, FileShare.None);
        var waited = TimeSpan.Zero;
        // Nothing really sleeps here: the waiting times asked for are added up, and once they pass
        // 0.4 seconds the file is let go. Loading must keep trying at least that long.
        WholeFile.Wait = time =>
        {
            if ((waited += time) > TimeSpan.FromSeconds(0.4))
                backup.Dispose();
        };
        GameSavesManager.LoadGame("VelmorSave2.xml");
        Assert.Equal("running", game.GetGameId());
    }

    [Fact]
    public void A_damaged_save_leaves_the_running_game_under_its_own_id()
    {
        GameSavesManager.SaveGame(0, "Whole", "saved");
        var running = game.GameManager;
        var whole = File.ReadAllText(FileOf(0));

        // An attribute under a wrong name, a missing end, an empty file and a save without content
        // fail at different points of reading.
        foreach (var damaged in new[] { whole.Replace("StrucBonus=", "Bonus="), whole[..^200], "", "<GameSave />" })
        {
            GameSavesManager.UpdateSave("VelmorSave1.xml", damaged);
            // Cleared in each round, so that loading and the validity check together must log
            // exactly one error.
            errors.Clear();

            Assert.ThrowsAny<Exception>(() => GameSavesManager.LoadGame("VelmorSave1.xml"));
            Assert.False(GameSavesManager.IsSaveSlotValid(0));
            Assert.Single(errors);
        }

        Assert.False(GameServices.MatchSession.SaveTestLoading);
        // The file names "saved" as its id, so the id must not be taken over before the match has
        // been read whole.
        Assert.Equal((running, "running"), (game.GameManager, game.GetGameId()));
        Assert.Empty(GameSavesManager.GetWorkingManualSaves());
    }

    [Fact]
    public void A_save_that_fails_leaves_the_older_one()
    {
        GameSavesManager.SaveGame(0, "First", "running");
        // A folder in the way of the new file.
        Directory.CreateDirectory(FileOf(0) + ".new");

        // A save is first written to a file ending in ".new"; as that fails here, the older one
        // has not been touched yet.
        Assert.ThrowsAny<Exception>(() => GameSavesManager.SaveGame(0, "Second", "running"));

        Assert.Equal("First", Assert.Single(GameSavesManager.GetSaves()).SaveName);
    }

    sealed class Tomorrow : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => base.GetUtcNow().AddDays(1);
    }

    [Fact]
    public void A_slot_written_before_the_clock_was_set_back_or_damaged_since_does_not_hold_what_was_played()
    {
        // Slot 0 is stamped a day ahead, so by time alone it would look newer than the automatic
        // save that follows.
        GameServices.Clock = new Tomorrow();
        GameSavesManager.SaveGame(0, "Round 1", "running");
        GameServices.Clock = TimeProvider.System;
        game.GameManager!.TurnCount = 16;
        GameSavesManager.SaveGame(5, "Automatic", "running");
        // Rounds count from 1 and turns from 0, so turn 16 is round 17. The manual save holds
        // round 1, which leaves round 17 to the automatic one.
        Assert.Equal(17, GameSavesManager.GetRoundSavedOnlyAutomatically());

        GameSavesManager.SaveGame(0, "Round 17", "running");
        Assert.Null(GameSavesManager.GetRoundSavedOnlyAutomatically());
        GameSavesManager.UpdateSave("VelmorSave1.xml", File.ReadAllText(FileOf(0)).Replace("StrucBonus=", "Bonus="));
        // A manual save of the same round gave null above; once damaged it no longer counts.
        Assert.Equal(17, GameSavesManager.GetRoundSavedOnlyAutomatically());
    }

    [Fact]
    public void Only_the_files_of_slots_can_be_named()
    {
        GameSavesManager.LoadGame("VelmorSave3.xml");
        // A missing file is logged and loading returns without an exception, unlike a damaged one.
        Assert.Equal(["Load game error - There is no such a file: " + FileOf(2)], errors);

        var outside = Path.Combine(folder, "precious.txt");
        File.WriteAllText(outside, "precious");
        // Seen from the folder of the saves, this name leads to the file just written, so its text
        // would change or vanish if the name were followed.
        Assert.ThrowsAny<ArgumentException>(() => GameSavesManager.DeleteGame("../precious.txt"));
        Assert.ThrowsAny<ArgumentException>(() => GameSavesManager.UpdateSave("../precious.txt", "gone"));
        Assert.Equal("precious", File.ReadAllText(outside));
    }

    [Fact]
    public void The_earliest_saves_carry_their_details_at_the_match()
    {
        // Here name and hash are attributes of the match itself, with no element around it and no
        // id. Loading such a save therefore keeps the id of the running game.
        var match = game.SaveToString().Replace("<GameManager ", "<GameManager SaveName=\"Old\" SaveHash=\"hash\" ");
        GameSavesManager.UpdateSave("VelmorSave3.xml", match);

        var save = Assert.Single(GameSavesManager.GetSaves());
        GameSavesManager.LoadGame("VelmorSave3.xml");

        Assert.Equal((2, "Old", "hash", null), (save.SaveSlotId, save.SaveName, save.SaveHash, save.GameId));
        Assert.Equal("running", game.GetGameId());
    }

    [Fact]
    public void The_saves_of_the_interrupted_game_come_newest_first()
    {
        GameServices.Preferences.SetText("OfflineGameId", "running");
        GameSavesManager.SaveGame(1, "Older", "running");
        GameSavesManager.SaveGame(2, "Other game", "other");
        // Keeps the times of the two saves apart, as the order depends on them.
        Thread.Sleep(5);
        GameSavesManager.SaveGame(3, "Newer", "running");
        GameSavesManager.SaveGame(5, "Automatic", "running");

        // Slot 2 belongs to another game and slot 5 is automatic, so neither is listed.
        Assert.Equal(["Newer", "Older"], GameSavesManager.GetManualSavesByAutomaticGameId().Select(save => save.SaveName));
        Assert.True(GameSavesManager.ManualWorkingSaveExist());
    }
}
