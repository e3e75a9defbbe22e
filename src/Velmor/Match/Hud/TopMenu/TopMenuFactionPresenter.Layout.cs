/*
 * Builds the faction page of the top menu: the ability's title and text, two rows of two mechs,
 * then a row with the recruit bonuses and the token strip. Make adds it all to content, whose
 * vertical layout stacks the children, so the order of creation is the order on the page. What has
 * to be filled in later is kept in fields for the rest of the class.
 */
namespace Velmor.UI;

public sealed partial class TopMenuFactionPresenter
{
    /// <summary>
    /// One bonus is made for each sign in this order, so bonuses[0] is the coin and bonuses[3] the
    /// combat card. The names also select the pictures.
    /// </summary>
    static readonly string[] bonusSigns = ["Coin", "Popularity", "Power", "CombatCard"];

    sealed record Bonus(Image Sign, Label Amount, SceneObject Tick);

    Label factionAbilityTitle = null!, factionAbilityDescription = null!;
    MechRow[] mechs = [];
    Bonus[] bonuses = [];
    TokenStrip tokens = null!;

    public static TopMenuFactionPresenter Make(SceneObject content)
    {
        var faction = content.Add<TopMenuFactionPresenter>();
        var column = content.Add<VerticalLayoutGroup>();
        column.Spacing = 6;
        column.ControlWidth = true;
        column.ControlHeight = true;
        column.ExpandWidth = true;
        faction.factionAbilityTitle = Skin.Title(content, "Ability");
        (faction.factionAbilityTitle.Align, faction.factionAbilityTitle.Size) = (Alignment.MiddleLeft, 17);
        faction.factionAbilityDescription = Skin.Text(content, "Description", size: 13);
        List<MechRow> mechs = [];
        for (int line = 0; line < 2; line++)
        {
            SceneObject row = Skin.Row(content, $"Mechs{line}", 8);
            (row.Get<HorizontalLayoutGroup>()!.ExpandWidth, row.Get<HorizontalLayoutGroup>()!.ExpandHeight) = (true, true);
            for (int i = 0; i < 2; i++)
            {
                // The number runs 0, 1 in the first row and 2, 3 in the second, so it equals the
                // mech's index in the mechs array.
                MechRow mech = MechRow.Make(row, line * 2 + i);
                mech.Plate.State = PlateState.Off;
                mech.Object.KeepWidth(200, takesRest: true);
                mech.Description.Size = 13;
                mechs.Add(mech);
            }
        }
        faction.mechs = [.. mechs];
        SceneObject gains = Skin.Row(content, "Bonuses", 8);
        Skin.Text(gains, "Label", "GameScene/RecruitBonuses").Object.KeepWidth(110, takesRest: true);
        faction.bonuses = [.. bonusSigns.Select(sign => MakeBonus(gains, sign))];
        faction.tokens = TokenStrip.Make(gains);
        // TokenStrip.Make takes the strip out of its parent's layout and places it by hand. Here
        // it has to line up with the bonuses, so it joins the row again and gets a size for the
        // layout to use.
        faction.tokens.Object.Get<LayoutElement>()!.Ignore = false;
        faction.tokens.Object.KeepWidth(114, 38);
        return faction;
    }

    static Bonus MakeBonus(SceneObject row, string sign)
    {
        SceneObject plate = Skin.Plate(row, sign, "", 74, 38).Object;
        plate.Get<Plate>()!.State = PlateState.Off;
        Label amount = Skin.Text(plate, "Amount", size: 17).Place(new(0, 0.5f), new(18, 22), new(22, 1));
        (amount.Text, amount.Font) = ("2", "BodyBold");
        // The amount, 18 wide around 22, ends at 31, just where this picture, 22 wide around 42,
        // begins. Widening either makes them overlap.
        Image picture = Skin.Picture(plate, "Sign", sign).Place(new(0, 0.5f), new(22), new(42, 1));
        Image tick = Skin.Picture(plate, "Tick", "Check").Place(new(1), new(12), new(-11, -10));
        // The tick is handed over as an object rather than an image, since it only needs to be
        // switched on or off.
        return new(picture, amount, tick.Object);
    }
}
