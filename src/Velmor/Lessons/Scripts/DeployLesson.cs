/*
 * Lets the player deploy a mech, then try out in a second turn what it has made possible. The
 * class serves desktop and phone alike and asks PlatformManager where they differ, in the place of
 * the sheet and in the set of mech buttons. The deployed mech is recognised by the number of
 * mechs, so the lesson needs a start with exactly one.
 */
using static Velmor.Analytics.StepIDs;

namespace Velmor.UI;

/// <summary>A new mech, and what all others learn from it.</summary>
class DeployLesson : Lesson
{
    /// <summary>
    /// Index into the mech buttons, the same for both sets.
    /// </summary>
    const int Riverwalk = 0;

    public override IEnumerable<LessonStep> Steps()
    {
        GameHex mountain = Hex(0, 6), village = Hex(1, 6), acrossTheRiver = Hex(0, 5);
        Unit character = Person.character;
        // On the desktop the abilities stand at the right.
        LessonSheetPlace besideAbilities = PlatformManager.IsMobile ? LessonSheetPlace.Middle : LessonSheetPlace.Left;
        yield return Explain(tut7_00_introduction, village, mountain);
        yield return PointOut(tut7_00_b_deploy_info, () => SectionWith(DownActionType.Deploy).downActionPresenter.Object);
        yield return Choose(tut7_01_deploy_select, DownActionType.Deploy);
        yield return Click(tut7_02_deploy_pay_resources, () => Asking is DeployPresenter, village, mountain);
        Plate[] mechs = PlatformManager.IsMobile ? Hub.matFaction.mechButtonMobileShort : Hub.matFaction.mechButton;
        yield return Press(tut7_03_deploy_select_mech, () => mechs[Riverwalk].Object, () => Asking?.OfferedHexes != null) with { Sheet = besideAbilities };
        // One mech stands on the board before, so a count of 2 means that the new one is placed.
        yield return Click(tut7_04_deploy_select_hex, () => Person.matFaction.mechs.Count > 1, mountain) with { Sheet = besideAbilities };
        yield return LookAtIt();
        foreach (LessonStep step in EndTurn(tut7_05_end_turn)) yield return step;

        yield return Choose(tut7_06_move_select, TopActionType.MoveGain);
        // The list is built after the deployment and therefore holds the new mech as well. Picking
        // up any of them is enough.
        yield return new(tut7_07_ability_testing) { Pieces = [.. Person.matFaction.mechs], Until = () => Match.moveManager.selectedUnit is Mech };
        // Asks for some mech on the hex, not a certain one, as the player was free to choose.
        yield return Click(tut7_08_move_mech, () => Person.matFaction.mechs.Exists(mech => mech.position == acrossTheRiver), acrossTheRiver);
        yield return Explain(tut7_09_ability_info_mechs, acrossTheRiver);
        yield return TakeUp(tut7_10_ability_info_character, character);
        yield return new(tut7_11_wait_step) { AlsoUsable = [OnSlip("Button"), OnSlip("More")], LetsMove = true, Until = () => Asking == null };
        // Ends on the same condition as the step before, so it is fulfilled at once if the move
        // was already finished there.
        yield return Press(tut7_11_b_end_turn, OnSlip("Button"), () => Asking == null);
        yield return Explain(tut7_12_ability_info_workers);
        yield return End(tut7_13_ending);
    }
}
