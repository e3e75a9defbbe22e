/// <summary>What a faction and its mechs can do, one under the other.</summary>
public sealed class FactionAbilities : Component
{
    const int Mechs = 4, Wayfare = 1;

    AbilityText own = null!;
    AbilityText[] ofMechs = [];

    /// <summary>Adds the texts to a column.</summary>
    /// <param name="scale">of the letters; 1 where they have half a page</param>
    /// <param name="ownSign">the size of the faction's own sign; those of the mechs are smaller</param>
    public static FactionAbilities Make(SceneObject column, float scale = 1, float ownSign = 42)
    {
        var abilities = column.Add<FactionAbilities>();
        abilities.own = AbilityText.Make(column, "Ability", ownSign, ownSign, 15 * scale, 12 * scale);
        Label heading = Skin.Title(column, "Mechs", "MainMenu/MechsBring");
        (heading.Size, heading.Align) = (14 * scale, Alignment.MiddleLeft);
        abilities.ofMechs = [.. Enumerable.Range(1, Mechs).Select(i =>
            AbilityText.Make(column, $"MechAbility{i}", ownSign, ownSign * 0.76f, 13 * scale, 11.5f * scale))];
        return abilities;
    }

    /// <param name="moreThan5Players">two abilities have another text then</param>
    public void Show(Faction faction, bool moreThan5Players)
    {
        bool changedPerk = moreThan5Players && faction == Faction.Dezevez;
        Sprite? perk = SkinPictures.Get($"{new MatFaction(null, faction).factionPerk}");
        own.Show(perk, Text("FactionAbilityName"), Text(changedPerk ? "FactionAbilityDescriptionA" : "FactionAbilityDescription"));
        for (int i = 0; i < Mechs; i++)
        {
            bool isWayfare = faction == Faction.Varuza && i == Wayfare;
            Sprite? icon = isWayfare ? FactionLooks.Wayfare(moreThan5Players) : FactionLooks.All[(int)faction].mechAbilityIcons[i];
            string meaning = Text($"MechAbilityDescription{i + 1}{(isWayfare && moreThan5Players ? "A" : "")}");
            ofMechs[i].Show(icon, Text($"MechAbilityTitle{i + 1}"), meaning);
        }

        string Text(string term) => Texts.Get($"FactionMat/{faction}{term}").Replace('|', ' ');
    }

    /// <summary>A sign with a name and what it means, as high as its text.</summary>
    sealed class AbilityText : Component
    {
        Image sign = null!;
        Label title = null!, text = null!;

        public static AbilityText Make(SceneObject column, string name, float room, float signSize, float titleSize, float textSize)
        {
            SceneObject row = Skin.Row(column, name, room * 0.28f, Alignment.UpperLeft);
            var ability = row.Add<AbilityText>();
            SceneObject place = Skin.Group(row, "Place");
            place.KeepWidth(room, signSize);
            ability.sign = Skin.Picture(place, "Sign").Place(new(0, 0.5f), new(signSize), new(signSize / 2, 0));
            SceneObject words = Skin.Column(row, "Words", 0);
            words.KeepWidth(0, takesRest: true);
            ability.title = Skin.Text(words, "Title", size: titleSize);
            (ability.title.Font, ability.title.Color) = ("BodyBold", Palette.Brass);
            ability.text = Skin.Text(words, "Text", size: textSize);
            return ability;
        }

        public void Show(Sprite? picture, string name, string meaning) => (sign.Sprite, title.Text, text.Text) = (picture, name, meaning);
    }
}
