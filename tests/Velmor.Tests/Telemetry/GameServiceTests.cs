/*
 * Checks that gained achievements outlive a restart and the loss of one of their stores, that the
 * last one follows from all others, and that a platform with accounts overrules local state. The
 * achievement state is static, so each test begins with StartAgain, which drops it and connects a
 * new controller. Awards and Store stand in for the award service and the platform: the first
 * records what it is told, the second answers its callbacks at once, so results can be asserted on
 * the next line.
 */
using PentrixNet.Network.RestApi;

namespace Velmor.Tests.Telemetry;

/// <summary>Where achievements are kept and told.</summary>
public sealed class GameServiceTests : IDisposable
{
    /// <summary>
    /// xUnit builds the class anew for each test case, so each gets its own TestApp and disposes it
    /// afterwards.
    /// </summary>
    readonly TestApp app = new();
    public void Dispose() => app.Dispose();

    /// <summary>The program starts: what was gained in this run is forgotten, what lies on the disk is read.</summary>
    static GameServiceController StartAgain()
    {
        // The old controller must go and the static map be cleared before connecting, or awards in
        // memory would hide what the disk really held.
        GameServiceController.Instance?.Object.Destroy();
        AchievementManager.mappedAwards = null;
        var service = new SceneObject("GameService", ui: false).Add<GameServiceController>();
        service.ConnectWithGameServiceAccount(static () => { }, static _ => { }, static _ => { });
        return service;
    }

    sealed class Awards : IAwardService
    {
        /// <summary>
        /// One entry per call, with the tags joined in the order given, so the list shows both the
        /// batching and any repeated telling.
        /// </summary>
        public readonly List<string> Told = [];
        public void AddAward(Award[] awards) => Told.Add("+" + string.Join(" ", awards.Select(award => award.Tag)));
        public void RemoveAwards(Award[] awards) => Told.Add("-" + string.Join(" ", awards.Select(award => award.Tag)));
    }

    /// <summary>
    /// Each case damages one store between two starts; the award must still be known and must not
    /// be told a second time.
    /// </summary>
    [Theory]
    [InlineData("nothing")]
    [InlineData("preferences")]
    [InlineData("file")]
    [InlineData("half of the file")]
    public void An_award_is_gained_once_whatever_of_its_two_files_is_lost(string lost)
    {
        var awards = new Awards();
        AchievementManager.AwardService = awards;
        StartAgain();
        AchievementManager.UpdateAchievements([Achievements.WinGame, Achievements.MechStar, Achievements.WinGame]);
        app.Frame();
        AchievementManager.UpdateAchievement(Achievements.PowerStar);
        app.Frame();
        string path = Path.Combine(Folders.Persistent, "awards.txt");
        if (lost == "preferences") Prefs.DeleteAll();
        if (lost == "file") File.Delete(path);
        // Keeps the first 10 characters and adds two NULs, like a write that broke off; the text
        // must be at least 10 long or the slice throws.
        if (lost == "half of the file") File.WriteAllText(path, File.ReadAllText(path)[..10] + "\0\0");
        StartAgain();
        Assert.True(AchievementManager.FactoryCardUnlocked(17));
        AchievementManager.UpdateAchievement(Achievements.MechStar);
        AchievementManager.UpdateAchievement(Achievements.WinGame);
        AchievementManager.UpdateAchievement(Achievements.PowerStar);
        // WinGame was passed twice in the first batch but is told once, and the three repeats
        // after the restart add nothing.
        Assert.Equal(["+WinGame MechStar", "+PowerStar"], awards.Told);
        AchievementManager.RemoveGainedAchievements();
        Assert.Equal("-WinGame MechStar PowerStar", awards.Told[^1]);
        // Removing the awards leaves card 17 unlocked, except where the preferences were deleted;
        // there only the awards had kept it open.
        Assert.Equal(lost != "preferences", AchievementManager.FactoryCardUnlocked(17));
    }

    /// <summary>
    /// Homebase is never passed in: it must stay locked while others[0] is missing and come by
    /// itself once that is gained.
    /// </summary>
    [Fact]
    public void Whoever_has_all_others_gets_the_last_one()
    {
        StartAgain();
        Achievements[] others = [.. Enum.GetValues<Achievements>().Except([Achievements.Homebase])];
        AchievementManager.UpdateAchievements(others[1..]);
        Assert.False(AchievementManager.IsAchievementUnlocked(Achievements.Homebase, true));
        Assert.Equal((4, 8, 6),
            (AchievementManager.NumberOfUnlockedObjectiveCards(), AchievementManager.NumberOfUnlockedEncounterCards(),
                AchievementManager.NumberOfUnlockedFactoryCards()));
        AchievementManager.UpdateAchievement(others[0]);
        Assert.True(AchievementManager.IsAchievementUnlocked(Achievements.Homebase, false));
        // The 56 include Homebase.
        Assert.Equal(56, AchievementManager.mappedAwards!.Count);
    }

    sealed class Store : IGamePlatform
    {
        readonly HashSet<string> completed = ["PowerStar"];
        public bool IsAvailable { get; set; } = true;
        public PlatformPlayer? Player { get; set; }
        public event Action<AuthenticationStatus, string?>? StatusChanged;
        public void Authenticate() { }
        public void FetchIdentitySignature(Action<object> done) => done("signed");
        public bool KeepsAchievements => Player != null;
        public void ReportAchievement(string id, double progress, Action<string?> done) 
        {
            // WinGame always fails with an error and is not stored, which gives the test a refused
            // achievement.
            if (id != "WinGame") completed.Add(id);
            done(id == "WinGame" ? "out of reach" : null);
        }
        public void LoadAchievements(Action<IReadOnlyList<AchievementState>?, string?> done) =>
            done([.. completed.Select(id => new AchievementState(id, true))], null);
        public void ShowAchievements(Action closed) => closed();
        public void Tell(AuthenticationStatus status, string? error = null) => StatusChanged?.Invoke(status, error);
    }

    [Fact]
    public void A_platform_with_accounts_decides_what_is_gained()
    {
        var store = new Store();
        GameServiceController service = StartAgain();
        // StartAgain has already connected with the default service, so the platform is put in
        // afterwards and connected a second time.
        service.gameService = new MobileGameServiceController(store);
        List<string> told = [];
        service.ConnectWithGameServiceAccount(() => told.Add("in"), told.Add, told.Add);
        // Connecting alone signs nobody in: until the platform reports a status, the id and the
        // proof are empty, although Store would sign.
        Assert.Equal(("", "Please login to GameCenter or Google Play."), (service.PlayerId(), service.GetCurrentConnectionError()));
        service.GetIdentityVerificationSignature(proof => Assert.Equal("", proof));
        service.SetAchievement(Achievements.MechStar);

        store.Tell(AuthenticationStatus.NotAuthenticated, "wrong password");
        app.TakeError("wrong password");
        // Player is set before the status is told, because KeepsAchievements depends on it.
        store.Player = new("7", "ann", "Ann", "");
        store.Tell(AuthenticationStatus.Authenticated);
        Assert.Equal(["wrong password", "in"], told);
        // Only the platform's PowerStar counts; MechStar, set before the sign-in, is not carried
        // over.
        Assert.Equal([Achievements.PowerStar], AchievementManager.mappedAwards!.Keys);
        Assert.Equal(("7", "Ann", ""), (service.PlayerId(), service.DisplayName(), service.GetCurrentConnectionError()));

        AchievementManager.UpdateAchievement(Achievements.WinGame);
        app.TakeError("Failed to unlock out of reach");
        AchievementManager.UpdateAchievement(Achievements.MechStar);
        Assert.True(service.IsAchievementUnlocked(Achievements.MechStar));
        Assert.False(service.IsAchievementUnlocked(Achievements.WinGame));

        store.IsAvailable = false;
        // With the callbacks cleared, the next status must not add another "in".
        service.ClearCallbacks();
        store.Tell(AuthenticationStatus.Authenticated);
        service.ConnectWithGameServiceAccount(() => told.Add("in"), told.Add, told.Add);
        Assert.Equal("[MobileGameServiceController] Error: Game Services are not available. Player will not be signed in.", told[^1]);
        // Three entries: "wrong password", "in" and the message that services are unavailable.
        Assert.Equal(3, told.Count);
    }
}
