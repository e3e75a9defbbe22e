/*
 * Builds a sign for one battlefield, which BattlefieldsLayer creates, moves and tells whether the
 * pointer is on its hex. After the template, either ShowOpponent or Write fills it; Write hides
 * the emblem for good, so the two don't mix. Clicks pass through to the board until Use is called.
 */
namespace Velmor.UI;

/// <summary>A medal with crossed swords over a battlefield, with the opponent's strength beside it.</summary>
public sealed class BattlefieldMarker : Component
{
    const float PointedAtScale = 1.12f, GrowSeconds = 0.12f;

    /// <summary>
    /// BattlefieldsLayer also reckons with this size to keep signs within the screen.
    /// </summary>
    internal static readonly Vector2 Size = new(150, 62);

    Button button = null!;
    Image emblem = null!;
    Label text = null!;
    bool isPointedAt;

    public static readonly Template<BattlefieldMarker> Template = new(parent =>
    {
        SceneObject sign = Skin.Group(parent, "Battlefield").Place(new(0.5f), Size);
        var marker = sign.Add<BattlefieldMarker>();
        SceneObject plate = Skin.Panel(sign, "Plate").Place(new(0, 1), new(122, 34), new(87, -25));
        marker.emblem = Skin.Picture(plate, "Emblem").Place(new(0, 0.5f), new(22), new(35, 1));
        marker.text = Skin.Text(plate, "Text", size: 13).Fill(50, 4, 6, 2);
        (marker.text.Wrap, marker.text.AutoSize) = (false, (8, 13));
        Skin.Picture(sign, "Point", "PinPoint").Place(new(0, 0), new(20, 14), new(87, 11));
        Image medal = Skin.Picture(sign, "Medal", "Medallion").Place(new(0, 1), new(50), new(25, -25));
        Skin.Picture(medal.Object, "Swords", "CombatVictory").Place(new(0.5f), new(27));
        // Runs before Use can turn hits on again, so a sign that is only for show never blocks its
        // hex.
        foreach (Graphic picture in sign.GetAllInChildren<Graphic>()) picture.TakesPointerHits = false;
        marker.button = sign.Add<Button>();
        marker.button.Target = medal;
        return marker;
    });

    /// <summary>
    /// Power and card count are read once; later changes show only after another call.
    /// </summary>
    public void ShowOpponent(Player opponent)
    {
        emblem.Sprite = GameController.factionInfo[opponent.matFaction.faction].logo;
        text.Text = $"<sprite name=Power> {opponent.Power}  <sprite name=CombatCard> {opponent.combatCards.Count}";
    }

    public void Write(string term)
    {
        emblem.Object.SetActive(false);
        // Without the emblem the text may begin at 26 instead of 50.
        text.Fill(26, 4, 6, 2);
        (text.Term, text.Align, text.AutoSize) = (term, Alignment.MiddleCenter, (8, 13));
    }

    /// <summary>Takes the click in place of the hex.</summary>
    public void Use(Action clicked)
    {
        // Only images take the hits, not the labels.
        foreach (Graphic picture in Object.GetAllInChildren<Image>()) picture.TakesPointerHits = true;
        button.Click.Add(clicked);
    }

    public bool IsPointedAt
    {
        set
        {
            // The layer sets this every frame; without the check each frame would start a new
            // tween.
            if (value == isPointedAt) return;
            isPointedAt = value;
            Transform.TweenScale(value ? PointedAtScale : 1, GrowSeconds);
        }
    }
}
