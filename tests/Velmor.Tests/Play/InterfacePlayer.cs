namespace Velmor.Tests.Play;

/// <summary>
/// Somebody who knows no rules and sees only the screen: whatever is visible, enabled and in front may be clicked, and now and
/// then it is. Every click is a real one of the pointer.
/// </summary>
sealed class InterfacePlayer(TestApp app, Random chance)
{
    /// <summary>Looking round and settings lead nowhere; they are tried, but rarely.</summary>
    static readonly string[] beside = ["OpenMenu", "FastForward", "Undo", "Tabs", "TabLog", "ActionLog", "Players", "PlayerStats", "ObjectiveTitles", "YourMat", "EndTurnHint", "TopMenu", "OpenHelp", "HelpScreen"];
    /// <summary>These end the match or take it back.</summary>
    static readonly string[] never = ["Buttons/Exit", "Buttons/Load", "Buttons/Forfeit"];

    /// <summary>Whoever ends everything at once sees little.</summary>
    static readonly string[] hasty = ["EndTurnCorner/EndTurn", "Slips/Move/", "Slips/Produce/", "Slips/Trade/", "Skip", "Close"];

    /// <summary>How much more fighters and places where something happens attract than others.</summary>
    const double Adventurous = 5;

    readonly Queue<string> last = [];
    Vector2 lastPoint;

    public sealed record Choice(string Name, Vector2 At, double Weight);

    /// <summary>How often something beside the game itself is clicked.</summary>
    public double Curiosity { get; init; } = 0.02;
    public string LastClicks => $"{string.Join(", ", last)} (now: {string.Join(", ", Choices.Select(choice => choice.Name))})";

    List<Choice> Choices => [.. Controls(), .. Pieces(), .. Hexes()];

    /// <returns>false when there is nothing to do</returns>
    public bool Act()
    {
        List<Choice> choices = Choices;
        double total = choices.Sum(choice => choice.Weight);
        if (!choices.Exists(choice => choice.Weight > Curiosity)) return false;
        double drawn = chance.NextDouble() * total;
        Choice chosen = choices.First(choice => (drawn -= choice.Weight) <= 0);
        last.Enqueue(chosen.Name);
        if (last.Count > 12) last.Dequeue();
        lastPoint = chosen.At;
        app.Click(chosen.At);
        return true;
    }

    /// <summary>Clicks twice, or presses keys that mean something.</summary>
    public void Misbehave()
    {
        Key[] keys = [Key.Escape, Key.Space, Key.Return, Key.Escape, Key.D1, Key.D3, Key.Tab, Key.F];
        if (chance.Next(2) == 0 || lastPoint == default)
        {
            Key key = keys[chance.Next(keys.Length)];
            last.Enqueue($"key {key}");
            app.KeyPress(key);
        }
        else
        {
            last.Enqueue("again");
            app.Click(lastPoint);
        }
    }

    IEnumerable<Choice> Controls()
    {
        foreach (Selectable control in Scenes.FindAll<Selectable>())
        {
            if (!control.IsUsable || control is InputField or Scrollbar || !TestApp.CanBeClicked(control.Object)) continue;
            string path = PathOf(control.Object);
            if (never.Any(path.Contains)) continue;
            yield return new(path, TestApp.CentreOf(control.Object), IsMove(control.Object) ? Adventurous : WeightOf(path));
        }
    }

    double WeightOf(string path) => path.EndsWith("Close") ? 0.5 : beside.Any(path.Contains) ? Curiosity : hasty.Any(path.Contains) ? 0.3 : path.Contains("Move") ? 3 : path.Contains("Inside/Down/") ? 2 : path.Contains("Option") ? 0.6 : 1;

    /// <summary>An option of the mat that moves pieces.</summary>
    static bool IsMove(SceneObject control) => control.GetInParents<PlayerTopActionPresenter>()?.actionType == TopActionType.MoveGain;

    /// <summary>Pieces with a light round them.</summary>
    static IEnumerable<Choice> Pieces()
    {
        foreach (UnitPresenter piece in Scenes.FindAll<UnitPresenter>())
        {
            if (piece.outline is not { Enabled: true } || !piece.Object.ActiveInHierarchy) continue;
            Vector2 at = TestApp.PixelOf(piece.Transform.Position + new Vector3(0, 0.3f, 0));
            if (IsBoard(at)) yield return new($"{piece.UnitLogic!.Owner.matFaction.faction} {piece.UnitLogic.UnitType}", at, piece.UnitLogic.UnitType == UnitType.Worker ? 1 : Adventurous);
        }
    }

    /// <summary>Hexes with a marker that says that they can be chosen.</summary>
    IEnumerable<Choice> Hexes()
    {
        Sprite? border = FlatHexMarkers.Instance?.markers[(int)HexMarkers.MarkerType.HexBorder];
        foreach (GameHex logic in GameController.GameManager.gameBoard.hexMap)
        {
            if (logic.hexType == HexType.forbidden || GameController.Instance.GetGameHexPresenter(logic) is not FlatGameHexPresenter hex) continue;
            Sprite? Shown(string layer) => hex.layerGroup.Find(layer)?.Get<SpriteView>()?.Sprite;
            if ((Shown("Action") is null || Shown("Action") == border) && Shown("Conflict") == null) continue;
            // Pieces may stand in the middle, and a click on one is none on the hex.
            Vector2 place = hex.GetWorldPosition(), beside = new Vector2(chance.NextSingle() - 0.5f, chance.NextSingle() - 0.5f) * HexPlaces.Radius * 1.2f;
            Vector2 at = TestApp.PixelOf(new(place.X + beside.X, 0, place.Y + beside.Y));
            if (IsBoard(at)) yield return new($"hex {hex.position}", at, IsTempting(logic) ? 4 * Adventurous : 2 + Adventurous / (1 + place.Length() / HexPlaces.Radius));
        }
    }

    /// <summary>An encounter sign, the factory or others' pieces are seen there.</summary>
    static bool IsTempting(GameHex hex) => hex is { hasEncounter: true, encounterTaken: false } or { hexType: HexType.factory }
        || Scenes.FindAll<UnitPresenter>().Exists(piece => piece.UnitLogic is { } unit && unit.position == hex && unit.Owner != GameController.GameManager.PlayerCurrent);

    static bool IsBoard(Vector2 at) => TestApp.IsOnScreen(at) && TestApp.IsFree(at);

    static string PathOf(SceneObject at) => at.Parent is { } parent ? PathOf(parent) + "/" + at.Name : at.Name;
}
