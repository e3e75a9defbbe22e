/*
 * Builds the column that stands for one player during the counting. Its parts hang from a square
 * of Size around the centre and are created from back to front, so the popularity gate lies behind
 * the disc and the character until it is slid down from GateHidden to GateShown. The counters
 * start inactive and share one place at the foot. AddStar is called afterwards, once for each
 * star, and lays the stars out as a fan above the character.
 */
namespace Velmor.UI;

public sealed partial class EndPointsCountingElement
{
    public const float Size = 100;
    const float StarSize = 25, StarDistance = 84, StarsSpreadAngle = 82;
    /// <summary>Of the popularity: hidden behind the character, and in its place.</summary>
    public const float GateHidden = 22, GateShown = -128;
    static readonly Color gold = Color.Hex("#FFD06A"), unlit = Color.Hex("#160C07") with { A = 0.6f };
    /// <summary>
    /// Lowest level first. The number of colours sets how many lamps MakeGate builds in its row of
    /// 78 units.
    /// </summary>
    static readonly Color[] lamps = [Color.Hex("#E0563F"), Color.Hex("#F0B63C"), Color.Hex("#7CC455")];

    public static EndPointsCountingElement Make(SceneObject row, Faction faction, string playerName) => new Template<EndPointsCountingElement>(_ =>
    {
        SceneObject column = Skin.Group(row, $"{faction}").Place(new(0.5f), new(Size));
        var element = column.Add<EndPointsCountingElement>();
        column.Add<UiGroup>();
        element.faction = faction;
        // Has to stay the first child: AddStar puts stars at index 1, just in front of the gate
        // and behind the disc.
        element.MakeGate(column);
        element.logo = Skin.Picture(column, "Logo", "ScoreDisc").Place(new(0.5f), new(92)).Object;
        Portraits.Add(column, "Character", faction, UnitType.Character).Place(new(0.5f), new(96, 120), new(0, 14));

        SceneObject field = Field(column, "Score", 66, 34, -54);
        element.scoreText = Skin.Title(field, "Text").Fill(2, 2, 2, 0);
        (element.scoreText.Text, element.scoreText.Size, element.scoreText.Color) = ("0", 26, gold);
        Label name = element.playerName = Skin.Text(column, "Name", size: 11).Place(new(0.5f), new(118, 16), new(0, -81));
        (name.Text, name.Align) = (playerName, Alignment.MiddleCenter);
        (name.Rich, name.Wrap, name.Shortens, name.AutoSize) = (false, false, true, (7, 11));

        element.hexCounter = Counter(column, "Territories", "FlagFront");
        element.resourcesCounter = Counter(column, "Resources", "AnyResource");
        element.structureCounter = Counter(column, "Structures", "Building");
        element.coinCounter = Counter(column, "Coins", "Coin");
        return element;
    }).Make(row);

    static SceneObject Field(SceneObject column, string name, float width, float height, float y) =>
        Skin.Stretched(column, name, "Field").Place(new(0.5f), new(width, height), new(0, y)).Object;

    static SceneObject Counter(SceneObject column, string name, string sign)
    {
        // Centre -183 with height 28 reaches from -197 to -169, just below the shown gate, which
        // ends at -164. All four counters lie here, so two active at once would cover each other.
        SceneObject counter = Field(column, name, 78, 28, -183);
        Skin.Picture(counter, "Sign", sign).Place(new(0, 0.5f), new(20), new(20, 0));
        Label number = Skin.Text(counter, "Text", size: 17).Fill(34, 0, 8, 0);
        (number.Font, number.Align) = ("BodyBold", Alignment.MiddleCenter);
        counter.SetActive(false);
        return counter;
    }

    void MakeGate(SceneObject column)
    {
        popularityGate = Skin.Stretched(column, "Popularity", "PopularityGate").Place(new(0.5f), new(Size, 72), new(0, GateHidden)).Object;
        popularityGate.Add<UiGroup>();
        Image heart = Skin.Picture(popularityGate, "Heart", "Popularity").At(10, 9, 32, 32);
        popularityText = Skin.Text(heart.Object, "Text", size: 13).Fill(0, 1, 0, 0);
        (popularityText.Font, popularityText.Align, popularityText.Wrap) = ("BodyBold", Alignment.MiddleCenter, false);
        // Twice as large as written: its small x would else be too small.
        multiplierText = Skin.Title(popularityGate, "Multiplier").At(44 + 12, 9 + 8, 24, 16);
        multiplierText.Size = 14;
        multiplierText.Color = Palette.Light;
        multiplierText.Wrap = false;
        // Scaling runs about the centre, so 24 by 16 at (56, 17) covers 48 by 32 at (44, 9); that
        // is what the added 12 and 8 make up for.
        multiplierText.Transform.LocalScale = new(2);

        popularityIcon = Skin.Group(popularityGate, "Tier").At(11, 44, 78, 14);
        SceneObject dark = Skin.Group(popularityGate, "TierOff").At(11, 44, 78, 14);
        // Puts the unlit lamps beneath the lit ones. They have a group of their own because
        // LitPopularityIconLevel switches the children of popularityIcon by index.
        dark.Transform.SiblingIndex = popularityIcon.Transform.SiblingIndex;
        for (int tier = 0; tier < lamps.Length; tier++)
        {
            Lamp(dark, tier, unlit, Palette.Faded with { A = 0.6f });
            Lamp(popularityIcon, tier, lamps[tier], Color.Hex("#160C07")).SetActive(false);
        }
        popularityGate.SetActive(false);
    }

    static SceneObject Lamp(SceneObject row, int tier, Color color, Color ink)
    {
        SceneObject lamp = Skin.Group(row, $"{tier + 1}").At(tier * 26.5f, 0, 25, 14);
        lamp.Add<Image>().Color = color;
        Label text = Skin.Text(lamp, "Text", size: 10);
        text.Text = new('I', tier + 1);
        text.Font = "BodyBold";
        text.Color = ink;
        text.Align = Alignment.MiddleCenter;
        return lamp;
    }

    /// <summary>One star of the fan over the character.</summary>
    /// <param name="count">for so many there is room</param>
    public SceneObject AddStar(int index, int count)
    {
        Image star = Skin.Picture(Object, "Star", "StarUnlocked");
        star.TakesPointerHits = false;
        star.Transform.SiblingIndex = 1;   // behind the character, whose flag may reach so high
        // Each star takes the middle of its share of 82 degrees. With six stars the first stands
        // at 82 * (0.5 / 6 - 0.5), about -34 degrees, and the last at +34; a single star stands at
        // 0. The count must be above zero.
        float angle = StarsSpreadAngle * ((index + 0.5f) / count - 0.5f);
        (float sin, float cos) = MathF.SinCos(angle * MathF.PI / 180);
        star.Place(new(0.5f), new(StarSize), new Vector2(sin, cos) * StarDistance);
        star.Transform.LocalEulerAngles = new(0, 0, -angle);
        Stars.Add(star.Object);
        return star.Object;
    }
}
