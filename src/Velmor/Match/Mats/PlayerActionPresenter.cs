namespace Velmor.UI;

/// <summary>The buttons of one action on a player mat, one for each option.</summary>
public abstract partial class PlayerActionPresenter : Component
{
    public Plate[] gainActionButton = [];
    /// <summary>The light around each option.</summary>
    public Image[] gainActionFrame = [];
    /// <summary>In the order in which they are paid. None on phones, where a number stands for them.</summary>
    public Slot[] actionCost = [];
    /// <summary>What a click on each option means while one chooses an action.</summary>
    public UiEvent[] actionListeners = [];
    /// <summary>What a click on each option means while an upgrade is chosen.</summary>
    public UiEvent[] upgradeListeners = [];
    /// <summary>By option. A click on a closed one only tells why it is closed.</summary>
    public bool[] actionEnabled = new bool[2];
    /// <summary>On an option that would bring nothing: everything is reached, or no place suits.</summary>
    internal Image[] badges = [];
    /// <summary>All of it lies under locks: the challenge does not allow it.</summary>
    public bool IsShut { get; set; }
    public YesNoDialog? notEnoughResourcesDialog;

    /// <summary>The heading. Phones have one for the whole section.</summary>
    public SceneObject? actionLabel;

    public Player? player;

    /// <summary>What each option brings; none on a factory card.</summary>
    internal GainSigns[] gains = [];
    static readonly Color chosenUpgrade = new(0.5f, 1, 0);
    readonly OptionLook[] looks = new OptionLook[2];
    readonly UpgradeMark[] marks = new UpgradeMark[2];
    readonly Color[] frameColors = [Color.White, Color.White];

    /// <summary>Open: waits for a choice. Closed: cannot be chosen now. Chosen: was clicked, or runs.</summary>
    protected enum OptionLook { Closed, Open, Chosen, Done }

    internal MatPlayerSectionPresenter? Section => Object.GetInParents<MatPlayerSectionPresenter>();
    protected MatPlayerPresenter? Mat => Object.GetInParents<MatPlayerPresenter>();

    /// <summary>Everything as at the start of a turn.</summary>
    public virtual void Reset()
    {
        Array.Clear(marks);
        foreach (GainSigns gain in gains) gain.Restore();
        foreach (Slot cost in actionCost) cost.IsDone = false;
        EnableAllButtons();
    }

    public void EnableButton(int index)
    {
        gainActionButton[index].Interactable = actionEnabled[index] = true;
        SetLook(index, OptionLook.Open);
    }

    public void EnableAllButtons()
    {
        for (int i = 0; i < gainActionButton.Length; i++) EnableButton(i);
    }

    public void DisableButton(int index)
    {
        gainActionButton[index].Interactable = false;
        SetLook(index, OptionLook.Closed);
    }

    /// <param name="interactable">a click still tells why the action is closed</param>
    public void DisableAllButtons(bool interactable)
    {
        for (int i = 0; i < gainActionButton.Length; i++)
        {
            (gainActionButton[i].Interactable, actionEnabled[i]) = (interactable, false);
            if (looks[i] == OptionLook.Open) SetLook(i, OptionLook.Closed);
        }
    }

    /// <summary>Clicked options go back to what they were.</summary>
    internal void ResetBackgrounds()
    {
        for (int i = 0; i < gainActionButton.Length; i++)
            if (looks[i] == OptionLook.Chosen) SetLook(i, actionEnabled[i] ? OptionLook.Open : OptionLook.Closed);
    }

    /// <summary>Takes the golden light from every option of the match's mat.</summary>
    public static void ResetButtonsBackgrounds() => GameController.Instance.matPlayer.ResetActionSectionButtonsBackgrounds();

    /// <summary>An upgrade is being chosen: the option waits for a click on <see cref="upgradeListeners"/>.</summary>
    public virtual void ChangeModeToUpgrade(int index)
    {
        if (marks[index] == UpgradeMark.None) marks[index] = UpgradeMark.Free;
        gainActionButton[index].Interactable = true;
        ShowOption(index);
    }

    public virtual void ChangeModeToNormal()
    {
        Array.Clear(marks);
        for (int i = 0; i < gainActionButton.Length; i++) ShowOption(i);
    }

    internal void OnOptionClicked(int index) => (marks[index] == UpgradeMark.None ? actionListeners : upgradeListeners)[index].Raise();

    protected void SetLook(int index, OptionLook look)
    {
        looks[index] = look;
        ShowOption(index);
    }

    protected void Mark(int index, UpgradeMark mark)
    {
        marks[index] = mark;
        ShowOption(index);
    }

    /// <summary>What the rules say about the option while it is open.</summary>
    internal void SetFrameColor(int index, Color color)
    {
        frameColors[index] = color;
        ShowOption(index);
    }

    /// <summary>Another upgrade was chosen; this one can still take its place.</summary>
    protected UpgradeMark Unlit(int index) => marks[index] == UpgradeMark.None ? UpgradeMark.None : UpgradeMark.Unlit;

    void ShowOption(int index)
    {
        Plate plate = gainActionButton[index];
        (UpgradeMark mark, OptionLook look) = (marks[index], looks[index]);
        bool isOpen = mark == UpgradeMark.None && look == OptionLook.Open, isDear = frameColors[index] == MatPlayerSectionPresenter.TooExpensive;
        plate.State = mark switch
        {
            UpgradeMark.Chosen => PlateState.Chosen,
            UpgradeMark.Free or UpgradeMark.Unlit => PlateState.Plain,
            _ when look == OptionLook.Chosen => PlateState.Chosen,
            _ => !isOpen ? PlateState.Off : isDear ? PlateState.Dear : PlateState.Plain,
        };
        Image frame = gainActionFrame[index];
        frame.Object.SetActive(isOpen || mark is UpgradeMark.Free or UpgradeMark.Chosen);
        frame.Object.Get<BreathingRim>()!.Enabled = isOpen && !isDear;
        // What cannot be had must not call louder than what can.
        frame.Color = isOpen ? frameColors[index] with { A = isDear ? 0.2f : 1 } : mark == UpgradeMark.Chosen ? chosenUpgrade : Color.White;
        ShowContent(index, plate.State, look == OptionLook.Done && mark == UpgradeMark.None, mark);
    }

    /// <param name="picture">none hides it</param>
    internal void ShowBadge(int index, string picture)
    {
        badges[index].Sprite = SkinPictures.Get(picture);
        badges[index].Object.SetActive(picture != "");
    }

    protected virtual void ShowContent(int index, PlateState state, bool isDone, UpgradeMark mark)
    {
        if (index >= gains.Length) return;
        gains[index].Shade(state, isDone);
        gains[index].Mark(mark);
    }
}
