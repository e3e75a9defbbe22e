/*
 * Saves and restores the changeable state of a faction mat: mechs, unlocked skills, taken bonuses,
 * tokens and the riverwalk flag. The perk and abilities are written only when they differ from
 * FactionTable, so ReadXml builds on what the constructor has filled in. Children are handled in
 * document order, and reading Skills relies on Lent having come before it.
 */
using System.Xml;
using System.Xml.Schema;

namespace Velmor.GameLogic;

public partial class MatFaction
{
    public XmlSchema? GetSchema() => null;

    /// <summary>Reads into the new mat of a faction that already has its owner.</summary>
    public void ReadXml(XmlReader reader)
    {
        reader.MoveToContent();
        riverwalkMoveUsed = reader.Has("RiverwalkMoveUsed");
        foreach (var child in reader.ReadChildren())
        {
            switch (child.Name)
            {
                case "Mech":
                    var mech = new Mech(gameManager, matOwner, 1);
                    mech.ReadXml(child);
                    mechs.Add(mech);
                    break;
                case "Lent":
                    // The first number is the faction perk and the rest are the mech skills in
                    // order, so five numbers give one perk and four abilities.
                    var lent = child.ReadNumbers().ConvertAll(ability => (AbilityPerk)ability);
                    factionPerk = lent[0];
                    abilities = lent[1..];
                    break;
                case "Skills":
                    foreach (var skill in child.ReadNumbers())
                        UnlockReadSkill(skill);
                    break;
                case "Bonuses":
                    // Only taken bonuses are listed; the others keep the false they got at
                    // construction.
                    foreach (var bonus in child.ReadNumbers())
                        OneTimeBonuses[(GainType)bonus] = true;
                    break;
                case "TokenSupply":
                    FactionTokens?.ReadXml(child);
                    FactionTokens?.SetOwner(matOwner);
                    break;
            }
        }
    }

    public void WriteXml(XmlWriter writer)
    {
        writer.WriteFlag("RiverwalkMoveUsed", riverwalkMoveUsed);
        foreach (var mech in mechs)
            writer.WriteElement("Mech", mech);
        // Lessons and challenges lend factions the abilities of others.
        if (FactionTable.Get(faction) is var own && (factionPerk != own.FactionPerk || !abilities.SequenceEqual(own.Abilities)))
            writer.WriteNumbers("Lent", abilities.Prepend(factionPerk).Select(ability => (int)ability));
        // Has to follow Lent, because UnlockReadSkill looks the index up in abilities. Indices are
        // stored, not abilities: flags true, false, false, true give 0 and 3.
        writer.WriteStartElement("Skills");
        for (var skill = 0; skill < SkillUnlocked.Length; skill++)
        {
            if (SkillUnlocked[skill])
                writer.WriteNumberInText(skill);
        }
        writer.WriteEndElement();
        // Sorted by number, so the output does not depend on the order of the dictionary.
        writer.WriteNumbers("Bonuses", OneTimeBonuses.Where(bonus => bonus.Value).Select(bonus => (int)bonus.Key).Order());
        FactionTokens?.WriteXml(writer);
    }

    /// <summary>The mechs are read without the speed that one of them unlocked.</summary>
    void UnlockReadSkill(int skill)
    {
        // For Dezevez index 3 is Speed, so reading skill 3 also raises the owner's move count;
        // Raruda has no Speed, so there only the flag changes.
        SkillUnlocked[skill] = true;
        if (abilities[skill] == AbilityPerk.Speed)
            matOwner.UpgradeMaxMoveCount();
    }
}
