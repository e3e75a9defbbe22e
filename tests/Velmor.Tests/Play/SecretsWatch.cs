namespace Velmor.Tests.Play;

/// <summary>
/// Several people share one device: while one of them has it, nothing that belongs to another lies open, and nobody plays for another. Who has
/// it follows from what is seen and pressed alone, whatever the match believes.
/// </summary>
sealed class SecretsWatch : Component
{
    PlayDiary diary = null!;
    GameController? scene;
    GameManager? match;
    /// <summary>None while the device lies between two people.</summary>
    Faction? holder;
    /// <summary>Whom the cover names, and where he confirms.</summary>
    Player? asked;
    Vector3[] button = [];
    (int Round, Player? Player, int? Section) turn;

    /// <summary>What went wrong first.</summary>
    public string? Fault { get; private set; }

    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;
    static (int, Player?, int?) Turn => (Match.TurnCount, Match.PlayerCurrent, Match.PlayerCurrent?.currentMatSection);

    public static SecretsWatch Begin(PlayDiary diary)
    {
        var watch = new SceneObject("SecretsWatch").Add<SecretsWatch>();
        watch.diary = diary;
        watch.Object.SurviveSceneChanges();
        watch.StartRoutine(watch.LookAfterEachFrame());
        return watch;
    }

    IEnumerator LookAfterEachFrame()
    {
        while (Fault == null)
        {
            yield return Wait.EndOfFrame;
            if (GameController.Instance != null && HumanInputHandler.Instance != null) Look();
        }
    }

    void Look()
    {
        if (scene != Hub || match != Match)
        {
            bool isTakenBack = scene == Hub && Hub.isUndoLoad;
            if (!isTakenBack) (holder, asked) = (null, null);
            (scene, match, turn) = (Hub, Match, Turn);
        }
        Faction? before = holder;
        FollowCover();
        FollowTurn(before);
        bool isCovered = PlatformManager.IsMobile && asked != null;
        if (!isCovered && !Match.GameFinished) LookForSecrets();
    }

    /// <summary>Whoever confirms is the one whom the cover names.</summary>
    void FollowCover()
    {
        TurnInfoPanel? cover = Array.Find([Hub.turnInfoPanel, Hub.Combat.turnInfoPanelCombat], static banner => banner.IsHandingOver);
        if (cover != null) holder = null;
        else if (asked != null) holder = IsConfirmed ? asked.matFaction.faction : null;
        asked = cover == null ? null : Match.players.Find(player => RichText.Plain(player.Name) == cover.turnInfo.Text);
        if (cover != null) button = cover.mobileConfirmButton.Rect.GetWorldCorners();
    }

    bool IsConfirmed => Input.KeyDown(Key.Space) || Input.ButtonUp(0) && Input.Pointer.X > button[0].X
        && Input.Pointer.X < button[2].X && Input.Pointer.Y > button[0].Y && Input.Pointer.Y < button[2].Y;

    /// <param name="before">who had the device until this frame; a turn that ends covers the screen at once</param>
    void FollowTurn(Faction? before)
    {
        if (Turn == turn) return;
        if (turn.Player is { IsHuman: true } person)
        {
            bool isOver = person != Match.PlayerCurrent || turn.Round != Match.TurnCount;
            if (!Has(person) && before != person.matFaction.faction) Report($"the turn of {NameOf(person)} {(isOver ? "was ended" : "went on")}");
            if (isOver) holder = null;
        }
        turn = Turn;
    }

    void LookForSecrets()
    {
        ILookup<bool, (string What, Player Owner)> secrets = OpenSecrets.All.ToLookup(secret => Has(secret.Owner));
        foreach ((string what, _) in secrets[true]) diary.Note($"own {what} seen");
        if (secrets[false].Any())
            Report($"there is seen: {string.Join(", ", secrets[false].Select(static secret => $"{secret.What} of {NameOf(secret.Owner)}").Distinct())}");
    }

    bool Has(Player player) => holder == player.matFaction.faction;

    static string NameOf(Player? player) => player == null ? "nobody" : $"{player.Name} ({player.matFaction.faction})";

    void Report(string what) => Fault ??= $"Round {Match.TurnCount + 1} in the turn of {NameOf(Match.PlayerCurrent)}: "
        + $"{NameOf(Match.players.Find(Has))} has the device{(asked == null ? "" : $", {NameOf(asked)} is asked to take it")}, and {what}";
}
