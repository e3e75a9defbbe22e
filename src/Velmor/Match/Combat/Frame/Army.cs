namespace Velmor.UI;

/// <summary>One side's fighters, standing on the ledge of the battle frame.</summary>
public sealed class Army : Component
{
    const float Proportion = 0.8f, SunkIn = 22 / 168f, FirstFrom = 6;
    /// <summary>Each piece covers a part of the one before, more where there are many.</summary>
    const float Step = 0.76f, StepOfMany = 0.5f;
    const int Many = 4;
    static readonly Color beaten = new(0.42f, 0.4f, 0.4f);

    readonly List<Image> pieces = [];

    float mechHeight;
    bool isLeft;

    public static Army Make(SceneObject parent, string name, bool isLeft, float mechHeight)
    {
        var army = Skin.Group(parent, name).Add<Army>();
        (army.isLeft, army.mechHeight) = (isLeft, mechHeight);
        return army;
    }

    public void Show(Player player, GameHex battlefield)
    {
        Object.DestroyChildren();
        pieces.Clear();
        List<UnitType> fighters = [.. FightersOf(player, battlefield)];
        float edge = FirstFrom, step = fighters.Count < Many ? Step : StepOfMany;
        foreach (UnitType fighter in fighters)
        {
            float height = mechHeight * ShareOf(fighter), width = height * Proportion;
            Stand(Skin.Picture(Object, "Shadow", "Footprint"), edge + width / 2, 2, new(mechHeight * 0.57f, mechHeight * 0.14f));
            pieces.Add(Portraits.Add(Object, $"{fighter}", player.matFaction.faction, fighter));
            Stand(pieces[^1], edge + width / 2, height / 2 - mechHeight * SunkIn, new(width, height));
            edge += width * step;
        }
    }

    /// <summary>They have lost.</summary>
    public Tween Darken(float seconds)
    {
        Color color = Color.White;
        return Tweens.To(() => color, Paint, beaten, seconds, this);

        void Paint(Color next)
        {
            color = next;
            foreach (Image piece in pieces) piece.Color = next;
        }
    }

    void Stand(Image picture, float fromEdge, float height, Vector2 size)
    {
        picture.TakesPointerHits = false;
        picture.Place(isLeft ? new(0, 1) : Vector2.One, size, new(isLeft ? fromEdge : -fromEdge, height));
    }

    static IEnumerable<UnitType> FightersOf(Player player, GameHex battlefield)
    {
        if (player.character.position == battlefield) yield return UnitType.Character;
        foreach (Mech mech in player.matFaction.mechs)
            if (mech.position == battlefield) yield return UnitType.Mech;
        if (player.matFaction.HasUnlocked(AbilityPerk.PeoplesArmy) && player.matPlayer.workers.Exists(worker => worker.position == battlefield)) yield return UnitType.Worker;
    }

    static float ShareOf(UnitType fighter) => fighter switch
    {
        UnitType.Mech => 1,
        UnitType.Character => 0.893f,
        _ => 0.62f,
    };
}
