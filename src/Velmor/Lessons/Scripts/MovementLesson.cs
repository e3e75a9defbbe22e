using static Velmor.Analytics.StepIDs;

namespace Velmor.UI;

/// <summary>Territories and the ways between them; then a mech carries workers, and the character food.</summary>
class MovementLesson : Lesson
{
    public override IEnumerable<LessonStep> Steps()
    {
        GameHex farm = Hex(0, 4), metal = Hex(2, 3);
        Unit mech = Person.matFaction.mechs[0], character = Person.character;
        yield return Explain(tut2_00_introduction);
        yield return Explain(tut2_01_territories);
        // On phones the sheet leaves the board as much room as it can.
        LessonSheetPlace besideBoard = PlatformManager.IsMobile ? LessonSheetPlace.Foot : LessonSheetPlace.Middle;
        yield return Explain(tut2_02_tunnels, [.. Match.gameBoard.tunnels]) with { Sheet = besideBoard };
        yield return Explain(tut2_03_territory_control, mech.position!, character.position!);
        yield return Explain(tut2_04_home_base, Match.gameBoard.bases[Faction.Dezevez]);
        yield return Explain(tut2_05_resources, metal, character.position!);
        yield return Explain(tut2_06_move_goal) with { Plan = [(mech.position!, farm), (character.position!, metal)] };
        yield return Choose(tut2_07_move_select, TopActionType.MoveGain);
        foreach (LessonStep step in WhereTheMatWent()) yield return step;
        yield return TakeUp(tut2_08_move_select_mech, mech);
        yield return Press(tut2_09_move_load_workers, Load("WorkersWithMove"), () => PieceOf(mech).loadedUnits.Count == 4) with { AlsoUsable = [Load("All")] };
        yield return MoveTo(tut2_10_move_mech_to_farm, mech, farm);
        yield return TakeUp(tut2_11_move_select_character, character);
        yield return Press(tut2_12_move_character_load_resources, Load("food"), () => Moves.GetExchangePanel().ValueOf(ResourceType.food) == 2) with
        {
            AlsoUsable = [Load("All")],
        };
        yield return MoveTo(tut2_13_move_character_to_metal, character, metal);
        yield return End(tut2_14_ending);
    }

    /// <summary>Phones have enough room for one larger plate that takes everything.</summary>
    static Func<SceneObject?> Load(string kind) => OnSlip($"More/Loads/{(PlatformManager.IsMobile ? "All" : kind)}");

    /// <summary>It leaves on phones only.</summary>
    protected virtual IEnumerable<LessonStep> WhereTheMatWent() => [];
}
