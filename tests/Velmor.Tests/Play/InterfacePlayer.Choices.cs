namespace Velmor.Tests.Play;

/// <summary>What can be seen, and how much it attracts.</summary>
sealed partial class InterfacePlayer
{
    /// <summary>How much more fighters and places where something happens attract than others.</summary>
    const double Adventurous = 5;

    /// <summary>Looking round and settings lead nowhere; they are tried, but rarely.</summary>
    static readonly string[] beside =
    [
        "OpenMenu", "FastForward", "Undo", "Tabs", "TabLog", "ActionLog", "AllPlayers", "PlayerStats", "ObjectiveTitles", "YourMat",
        "EndTurnHint", "Chat", "PlayerClocks", "WatchedFaction", "OptionsPanel", "TopMenu", "OpenHelp", "HelpScreen",
    ];
    /// <summary>These take the match back or end it for a while.</summary>
    static readonly string[] rash = ["Buttons/Exit", "Buttons/Load", "Content/Answers/Leave"];
    /// <summary>Loads, tokens and objectives are offered only for a moment.</summary>
    static readonly string[] gladly = ["/Claim", "/Loads/", "Plate/Buttons/", "/Signs/", "PageRecruits/Accept", "PassCoins/Window/Give"];
    /// <summary>Whoever ends everything at once sees little.</summary>
    static readonly string[] hasty = ["EndTurnCorner/EndTurn", "Slips/Move/", "Slips/Produce/", "Slips/Trade/", "Close"];

    sealed record Choice(string Name, Vector2 At, double Weight)
    {
        public bool IsControl { get; init; }
        public bool CanBeDragged { get; init; }
    }

    List<Choice> Choices => [.. Controls(), .. Pieces(), .. Hexes()];

    IEnumerable<Choice> Controls()
    {
        foreach (Component control in Scenes.FindAll<Selectable>().Union(Scenes.FindAll<IPointerClick>().Cast<Component>()))
        {
            if (control is Selectable { IsUsable: false } or InputField or Scrollbar or PointerTrigger { Click.HasHandlers: false }
                || !TestApp.CanBeClicked(control.Object))
                continue;
            string path = PathOf(control.Object);
            diary.Saw(path);
            yield return new(path, control is Slider ? AnywhereOn(control.Object) : TestApp.CentreOf(control.Object),
                AttractionOnMat(control) ?? AttractionOfObjective(control) ?? WeightOf(path)) { IsControl = true };
        }
    }

    double WeightOf(string path) =>
        path.EndsWith("LoadSaveMenu/Window/Delete") ? 0   // without the automatic save nobody can resume the match
        : path.EndsWith("HandOver/QuietPane") ? 0   // it goes as soon as nobody presses on
        : path.Contains("PlayerOrder/") ? 0.03   // whoever gives coins begins there
        : path.EndsWith("Close") ? 0.5
        : gladly.Any(path.Contains) ? Adventurous
        : path.Contains("PageRecruits/") || path.Contains("PageMechs/") ? 2
        : path.Contains("Objective") ? 0.1
        : rash.Any(path.Contains) ? Curiosity / 10
        : path.EndsWith("/Skip") || beside.Any(path.Contains) ? Curiosity
        : hasty.Any(path.Contains) ? 0.3
        : path.Contains("Slips/") && path.EndsWith("/Button") ? Adventurous
        : path.Contains("Option") ? 0.6 : 1;

    /// <summary>Options of the mat that are open attract more than what only explains itself; most of all those whose price is there, and moving.</summary>
    static double? AttractionOnMat(Component control)
    {
        if (control.Object.GetInParents<PlayerActionPresenter>() is not { } row || Array.IndexOf(row.gainActionButton, control) is not (>= 0 and var option))
            return null;
        return !row.actionEnabled[option]
            ? 0.5
            : row is PlayerDownActionPresenter down && down.GetAction()?.CanPlayerPayActions() == true
                ? 2 * Adventurous
                : row is PlayerTopActionPresenter { actionType: TopActionType.MoveGain } && option == 0 ? Adventurous : 1;
    }

    /// <summary>It glows when it can be claimed, also in the midst of something else.</summary>
    static double? AttractionOfObjective(Component control) =>
        control.Object.GetInParents<ObjectivePreview>() is { IsHighlighted: true } ? Adventurous : null;

    Vector2 AnywhereOn(SceneObject control)
    {
        Vector3[] corners = control.Rect.GetWorldCorners();
        Vector2 at = new(float.Lerp(corners[0].X, corners[2].X, chance.NextSingle()), float.Lerp(corners[0].Y, corners[2].Y, chance.NextSingle()));
        return TestApp.IsInFront(control, at) ? at : TestApp.CentreOf(control);
    }

    /// <summary>Pieces with a light round them.</summary>
    static IEnumerable<Choice> Pieces()
    {
        foreach (UnitPresenter piece in Scenes.FindAll<UnitPresenter>())
        {
            if (piece.outline is not { Enabled: true } || !piece.Object.ActiveInHierarchy) continue;
            Vector2 at = TestApp.PixelOf(piece.Transform.Position + new Vector3(0, 0.3f, 0));
            if (!IsBoard(at)) continue;
            yield return new($"{piece.UnitLogic!.Owner.matFaction.faction} {piece.UnitLogic.UnitType}", at,
                piece.UnitLogic.UnitType == UnitType.Worker ? 1 : Adventurous) { CanBeDragged = GameController.Instance.DragAndDrop };
        }
    }

    /// <summary>Hexes with a marker that says that they can be chosen.</summary>
    IEnumerable<Choice> Hexes()
    {
        if (GameController.Instance == null) yield break;
        Sprite? border = FlatHexMarkers.Instance?.markers[(int)HexMarkers.MarkerType.HexBorder];
        foreach (GameHex logic in GameController.GameManager.gameBoard.hexMap)
        {
            if (logic.hexType == HexType.forbidden || GameController.Instance.GetGameHexPresenter(logic) is not FlatGameHexPresenter hex) continue;
            Sprite? Shown(string layer) => hex.layerGroup.Find(layer)?.Get<SpriteView>()?.Sprite;
            if ((Shown("Action") is null || Shown("Action") == border) && Shown("Conflict") == null) continue;
            // Pieces may stand in the middle, and a click on one is none on the hex.
            Vector2 place = hex.GetWorldPosition(), beside = new Vector2(chance.NextSingle() - 0.5f, chance.NextSingle() - 0.5f) * HexPlaces.Radius * 1.2f;
            Vector2 at = TestApp.PixelOf(new(place.X + beside.X, 0, place.Y + beside.Y));
            if (IsBoard(at))
                yield return new($"hex {hex.position}", at, IsTempting(logic) ? 4 * Adventurous : 2 + Adventurous / (1 + place.Length() / HexPlaces.Radius));
        }
    }

    /// <summary>An encounter sign, the factory or others' pieces are seen there.</summary>
    static bool IsTempting(GameHex hex) => hex is { hasEncounter: true, encounterTaken: false } or { hexType: HexType.factory }
        || Scenes.FindAll<UnitPresenter>().Exists(piece => piece.UnitLogic is { } unit && unit.position == hex
        && unit.Owner != GameController.GameManager.PlayerCurrent);

    static bool IsBoard(Vector2 at) => TestApp.IsOnScreen(at) && TestApp.IsFree(at);

    static string PathOf(SceneObject at) => at.Parent is { } parent ? PathOf(parent) + "/" + at.Name : at.Name;
}
