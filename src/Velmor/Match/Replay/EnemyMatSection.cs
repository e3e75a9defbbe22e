/*
 * Draws a top action and a down action as two rows of small pictures on a sheet of parchment, and
 * hands out the places of single signs so that a change can be pointed out there. Make builds the
 * sheet switched off; Show fills both rows from a mat section and switches it on. Show destroys
 * the signs of the time before, so GainPlace, CostPlace and RecruitPlace must be read after it and
 * not be kept beyond the next one.
 */
namespace Velmor.UI;

/// <summary>One column of an opponent's mat, as it is shown for a moment when it changes.</summary>
public class EnemyMatSection : Component
{
    const float SignSize = 20;
    public static readonly Vector2 Size = new(168, 92);

    /// <summary>
    /// Refilled by each ShowTop. A gain with an amount of 0 draws nothing and has no entry.
    /// </summary>
    readonly Dictionary<GainType, SceneObject> lastOfGain = [];
    Label topName = null!, downName = null!;
    SceneObject topSigns = null!, downSigns = null!;

    /// <summary>The last sign of the cost, or the place that it left.</summary>
    public SceneObject? CostPlace { get; private set; }
    /// <summary>
    /// The sign is drawn whether or not the recruit is enlisted, only fainter without one, so there
    /// is a place to point at either way.
    /// </summary>
    public SceneObject? RecruitPlace { get; private set; }

    public static EnemyMatSection Make(SceneObject parent, int number)
    {
        SceneObject sheet = Skin.Parchment(parent, $"Section{number}").Sized(Size.X, Size.Y);
        var section = sheet.Add<EnemyMatSection>();
        (section.topName, section.topSigns) = MakeHalf(sheet, "Top", 48);
        (section.downName, section.downSigns) = MakeHalf(sheet, "Down", 8);
        sheet.SetActive(false);
        return section;
    }

    static (Label, SceneObject) MakeHalf(SceneObject sheet, string name, float bottom)
    {
        // The last margin leaves each half 38 high within the 92 of the sheet: 6 for Top (92 - 48
        // - 38) and 46 for Down (92 - 8 - 38).
        SceneObject half = Skin.Group(sheet, name).Fill(12, bottom, 8, Size.Y - bottom - 38);
        Label title = Skin.Title(half, "Name").Fill(0, 22, 0, 0);
        title.Color = Palette.Ink;
        title.Size = 13;
        title.Align = Alignment.MiddleLeft;
        title.TakesPointerHits = false;
        return (title, Skin.Row(half, "Signs", 2).Fill(0, 0, 0, 17));
    }

    /// <param name="missing">a gain that is shown one lower than it is</param>
    /// <param name="costBefore">shows the cost one higher than it is</param>
    public void Show(MatPlayerSection section, GainType? missing, bool costBefore)
    {
        // MoveGain is the one type whose text key differs from its name.
        topName.Text = Texts.Get(section.ActionTop.Type == TopActionType.MoveGain ? "PlayerMat/Move" : $"PlayerMat/{section.ActionTop.Type}");
        downName.Text = Texts.Get($"PlayerMat/{section.ActionDown.Type}");
        ShowTop(section.ActionTop, missing);
        ShowDown(section.ActionDown, costBefore);
        Object.SetActive(true);
    }

    /// <summary>The sign of what grew.</summary>
    public SceneObject? GainPlace(GainType gain) => lastOfGain.GetValueOrDefault(gain);

    void ShowTop(TopAction action, GainType? missing)
    {
        topSigns.DestroyChildren();
        lastOfGain.Clear();
        for (int i = 0; i < action.GetNumberOfPayActions(); i++) Add(topSigns, $"{action.GetPayAction(i).GetPayType()}", action.GetPayAction(i).Amount);
        // The arrow separates cost from gain, so a top action that costs nothing goes without.
        if (action.GetNumberOfPayActions() > 0) Add(topSigns, "ArrowRight", 1, SignSize * 0.6f);
        for (int i = 0; i < action.GetNumberOfGainActions(); i++)
        {
            GainAction gain = action.GetGainAction(i);
            GainType type = gain.GetGainType();
            if (i > 0) Gap(topSigns, 5);
            // Null means that the amount was 0: there is no sign to remember or to fade.
            if (Add(topSigns, $"{type}", gain.Amount) is not { } last) continue;
            lastOfGain[type] = last;
            // Only the last sign fades. A gain of 3 then reads as 2, with the room for the third
            // already there.
            if (type == missing) Hide(last);
        }
    }

    void ShowDown(DownAction action, bool costBefore)
    {
        downSigns.DestroyChildren();
        if (action.GetNumberOfPayActions() > 0 && action.GetPayAction(0) is PayResource cost)
        {
            string sign = $"{cost.ResourceToPay}";
            Add(downSigns, sign, cost.Amount);
            // One sign more than the cost is drawn. At a cost of 2 there are three: costBefore
            // leaves the third clear, which reads as 3; otherwise it fades and marks the place of
            // the one saved.
            CostPlace = Add(downSigns, sign, 1);
            if (!costBefore) Hide(CostPlace!);
        }
        Add(downSigns, "ArrowRight", 1, SignSize * 0.6f);
        string gain = action.Type switch
        {
            DownActionType.Deploy => "Mech",
            DownActionType.Build => "Building",
            DownActionType.Enlist => "Recruit",
            _ => "Upgrade",
        };
        Add(downSigns, gain, 1);
        Gap(downSigns, 8);
        RecruitPlace = Add(downSigns, "Recruit", 1);
        if (!action.IsRecruitEnlisted) Hide(RecruitPlace!);
    }

    /// <summary>It keeps its room.</summary>
    static void Hide(SceneObject sign) => sign.Get<Image>()!.Color = Color.White with { A = 0.12f };

    /// <summary>
    /// Returns the last picture drawn, or null if times is 0. The calls with a count of 1 rely on
    /// getting one.
    /// </summary>
    static SceneObject? Add(SceneObject row, string picture, int times, float size = SignSize)
    {
        SceneObject? last = null;
        for (int i = 0; i < times; i++) last = Skin.Picture(row, picture, picture).Object.Sized(size, size);
        return last;
    }

    static void Gap(SceneObject row, float width) => Skin.Group(row, "Gap").Add<LayoutElement>().PreferredWidth = width;
}
