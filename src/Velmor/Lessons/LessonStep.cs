using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>Where an arrow points at the controls of a step. In a table the frames have to do, because an arrow would lie on other numbers.</summary>
public enum LessonArrow { Above, Below, None }

/// <summary>What one step of a lesson shows, and all that it leaves the player to do.</summary>
public sealed record LessonStep(StepIDs Id)
{
    /// <summary>Framed and pointed at. Asked for again and again, because controls come and go.</summary>
    public Func<SceneObject?>[] Controls { get; init; } = [];
    public LessonArrow Arrow { get; init; }
    /// <summary>Usable without being pointed at.</summary>
    public Func<SceneObject?>[] AlsoUsable { get; init; } = [];
    /// <summary>Bright, with an arrow over each.</summary>
    public GameHex[] Places { get; init; } = [];
    public Unit[] Pieces { get; init; } = [];
    /// <summary>Ways that the player is about to take, drawn on the board.</summary>
    public (GameHex From, GameHex To)[] Plan { get; init; } = [];
    /// <summary>Clickable without an arrow.</summary>
    public Func<GameHex, bool>? AlsoClickable { get; init; }
    /// <summary>Whoever can still move may do so.</summary>
    public bool LetsMove { get; init; }
    /// <summary>Where the sheet stands if nothing that is pointed at lies there.</summary>
    public LessonSheetPlace Sheet { get; init; }
    /// <summary>What was asked for has been done. Without it the step only explains and offers to go on.</summary>
    public Func<bool>? Until { get; init; }
    /// <summary>What is lit can be used already, but one may also read on first.</summary>
    public bool CanBePassed { get; init; }

    /// <summary>The last step: it offers to leave.</summary>
    public bool EndsLesson { get; init; }

    public bool OnlyExplains => Until == null && !EndsLesson;
    public bool OffersNext => OnlyExplains || CanBePassed;
    public bool IsOnBoard => Places.Length + Pieces.Length + Plan.Length > 0;

    public bool Lets(GameHex hex) => !OnlyExplains && (LetsMove || Places.Contains(hex) || AlsoClickable?.Invoke(hex) == true);

    /// <summary>Who cannot go anywhere stands for the hex that it covers.</summary>
    public bool Lets(Unit unit) => !OnlyExplains && (LetsMove || Pieces.Contains(unit) || unit.position is { } hex && Lets(hex) && !CanMove(unit));

    internal static bool CanMove(Unit unit) =>
        GameController.GameManager is var match && unit.Owner == match.PlayerCurrent && unit.MovesLeft > 0 && match.moveManager.CanUnitMove(unit);
}
