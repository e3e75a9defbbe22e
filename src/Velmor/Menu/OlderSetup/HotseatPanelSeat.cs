/// <summary>A row of the older set-up: who sits there, and with what.</summary>
public sealed class HotseatPanelSeat : Component
{
    const int Random = TakenValues.Random;
    /// <summary>The first seats always take part.</summary>
    const int AlwaysTaken = 2;

    HotseatPanel panel = null!;
    int id;
    /// <summary>
    /// The only record of who sits here: Type and IsTaken are worked out from the toggle that is
    /// on.
    /// </summary>
    Choice types = null!;
    Stepper factionChooser = null!, matChooser = null!;
    Image factionIcon = null!;
    Label matText = null!;
    SceneObject add = null!, remove = null!;

    public InputField Name { get; private set; } = null!;
    public int Faction { get; private set; } = Random;
    public int Mat { get; private set; } = Random;
    /// <summary>0 for a person, 1 to 3 for a bot's level, -1 while nobody sits there.</summary>
    public int Type => types.Chosen;
    public bool IsTaken => Type >= 0;

    /// <summary>
    /// Builds the row and ties its controls to the panel. The panel and id are set before AddTypes,
    /// which needs the id to choose defaults and limits.
    /// </summary>
    public static HotseatPanelSeat Make(SceneObject parent, HotseatPanel panel, int id, float y)
    {
        SceneObject row = Skin.DarkPlate(parent, $"Seat{id + 1}").At(8, y, 670, 60);
        var seat = row.Add<HotseatPanelSeat>();
        (seat.panel, seat.id) = (panel, id);
        seat.Name = Skin.Input(row, "Name", "").At(10, 14, 130, 32);
        seat.Name.MaxLength = PlayerNames.MaxLength;
        seat.Name.EndEdit.Bind(_ => seat.CheckPlayerName());
        seat.AddTypes(row);
        seat.factionChooser = Skin.Stepper(row, "Faction").At(348, 10, 120, 40);
        seat.factionIcon = Skin.Picture(seat.factionChooser.Object, "Emblem").Place(new(0.5f), new(30, 30));
        // The emblem lies over the stepper's field and would otherwise catch the clicks that open
        // the details.
        seat.factionIcon.TakesPointerHits = false;
        seat.matChooser = Skin.Stepper(row, "PlayerMat").At(474, 10, 158, 40);
        seat.matText = Skin.Text(seat.matChooser.Object, "Text").Fill(27, 4, 27, 4);
        seat.matText.Font = "BodyBold";
        seat.matText.Align = Alignment.MiddleCenter;
        seat.matText.Wrap = false;
        // The text cannot wrap, so a long name shrinks from 12.5 down to 9 instead.
        seat.matText.AutoSize = (9, 12.5f);
        Lead(seat.factionChooser, () => panel.StepFaction(id, next: false), () => panel.OnFactionDetailsClicked(id), () => panel.StepFaction(id, next: true));
        Lead(seat.matChooser, () => panel.StepMat(id, next: false), () => panel.OnPlayerMatDetailsClicked(id), () => panel.StepMat(id, next: true));
        if (id >= AlwaysTaken) seat.AddAddRemove(row);
        return seat;
    }

    /// <summary>
    /// The panel does the work of all three buttons, because it knows what the other seats have
    /// taken.
    /// </summary>
    static void Lead(Stepper chooser, Action previous, Action details, Action next)
    {
        chooser.Previous.Click.Bind(previous);
        chooser.Field.Click.Bind(details);
        chooser.Next.Click.Bind(next);
    }

    void AddTypes(SceneObject row)
    {
        // The order of the parts gives Type its meaning: 0 is the person, then 1, 2 and 3 for the
        // levels.
        types = Skin.Choice(row, "Type", "Common/Player", "Common/Easy", "Common/Medium", "Common/Hard").At(146, 14, 196, 32);
        // From the third seat on, all toggles may be off, which makes Type -1 and the seat empty.
        types.Object.Get<ToggleGroup>()!.AllowAllOff = id >= AlwaysTaken;
        // The defaults are set before the handlers are bound: a person in the first seat and a
        // medium bot in the second. Adding 1 to the difficulty skips the person's part.
        types.Parts[0].SetWithoutNotify(id == 0);
        if (id == 1) types.SetWithoutNotify((int)AIDifficulty.Medium + 1);
        foreach (Toggle part in types.Parts)
        {
            // The handler ignores the toggle's new state, since the panel reads Type afresh.
            part.Changed.Bind(_ => panel.OnTypeChanged(id));
            Label name = part.Object.Find("Label")!.Get<Label>()!.Fill(1, 1, 1, 1);
            (name.Size, name.AutoSize) = (11, (7, 11));
        }
        // The levels are locked in the first seat, so a person stays there.
        if (id == 0) types.Parts[1].Interactable = types.Parts[2].Interactable = types.Parts[3].Interactable = false;
    }

    void AddAddRemove(SceneObject row)
    {
        SceneObject addRemovePlayer = Skin.Group(row, "AddRemove").At(639, 17, 26, 26);
        add = Control("Add", "Plus");
        remove = Control("Remove", "Close");

        SceneObject Control(string name, string icon)
        {
            Button button = Skin.IconButton(addRemovePlayer, name, icon).Place(new(0.5f), new(26, 26));
            // Both buttons share this handler: the panel looks at IsTaken to decide whether to
            // fill or empty the seat, and ShowState leaves just one of them visible.
            button.Click.Bind(() => panel.HotseatPlayerAddRemovePlayer(id));
            return button.Object;
        }
    }

    /// <param name="type">-1 empties the seat</param>
    public void SetType(int type, bool notify = false)
    {
        // No index equals -1, so that type turns all parts off.
        for (int i = 0; i < types.Parts.Length; i++)
        {
            // Setting IsOn leads through Changed to OnTypeChanged, which updates the row. Without
            // notifying, the caller must call UpdateEntryState, as LoadHotseatPrefs does.
            if (notify) types.Parts[i].IsOn = i == type;
            else types.Parts[i].SetWithoutNotify(i == type);
        }
    }

    public void ShowState()
    {
        bool taken = IsTaken;
        Name.Interactable = taken;
        foreach (Stepper chooser in (Stepper[])[factionChooser, matChooser])
            chooser.Previous.Interactable = chooser.Field.Interactable = chooser.Next.Interactable = taken;
        // The first two rows never get these buttons, so add and remove are null there.
        if (id < AlwaysTaken) return;
        add.SetActive(!taken);
        remove.SetActive(taken);
    }

    /// <summary>
    /// Stores and shows the value but does not mark it as taken; Give and ResetSelection do that
    /// beside this call.
    /// </summary>
    public void ShowFaction(int faction)
    {
        Faction = faction;
        factionIcon.Sprite = HotseatPanelController.GetFactionSprite(faction);
    }

    public void ShowMat(int mat)
    {
        Mat = mat;
        // The text is looked up on each call, so UpdateTexts passes the unchanged mat again to
        // translate it.
        matText.Text = Texts.Get(mat == Random ? "GameScene/Random" : $"PlayerMat/{(PlayerMatType)mat}");
    }

    public void ShowBalance(bool isUnfair) => matText.Color = isUnfair ? HotseatPanel.unfairColor : HotseatPanel.matTextColor;

    /// <summary>The name that the game gives by itself.</summary>
    public string GeneratedName => Type == 0 ? HotseatPanel.GenerateHumanPlayerName(id) : HotseatPanel.GenerateAIPlayerName(id, Type);

    /// <summary>Nobody has typed it.</summary>
    public bool HasGeneratedName => Name.Text == "" || Name.Text == HotseatPanel.GenerateHumanPlayerName(id)
        || Enumerable.Range(1, 3).Any(level => Name.Text == HotseatPanel.GenerateAIPlayerName(id, level));

    /// <summary>Nobody sits without a name, and none can disturb the texts in which it stands.</summary>
    public void CheckPlayerName()
    {
        // A name made only of spaces ends up empty here and is then replaced, if the seat is
        // taken. In an empty seat it stays empty.
        Name.Text = PlayerNames.Clean(Name.Text).TrimEnd();
        if (IsTaken && Name.Text == "") Name.Text = GeneratedName;
    }
}
