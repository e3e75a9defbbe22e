namespace Velmor.UI;

/// <summary>
/// The battle frame at the lower edge: both armies, and between them what is asked. All steps of a battle use it, so that the eye stays
/// where it is; only its inside changes.
/// </summary>
public sealed partial class CombatPanel : Component
{
    const float SlideSeconds = 0.35f;

    /// <summary>The button in the medal: shows the battlefield.</summary>
    public event Action? MapClicked;

    Action? done;

    public CombatControls Left => combatControls[(int)PanelSide.Left];
    public CombatControls Right => combatControls[(int)PanelSide.Right];
    public CombatControls SideOf(Player player) => Left.Player == player ? Left : Right;

    /// <summary>In front of the board, or on its way there.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>Slides in with these two, the left one being the one who is asked.</summary>
    public void Open(Player left, Player right, GameHex battlefield)
    {
        Left.SetUp(left, battlefield);
        Right.SetUp(right, battlefield);
        SlideIn();
    }

    public void SlideIn()
    {
        IsOpen = true;
        if (!Object.ActiveSelf) (frame.Rect.AnchoredPosition, shades.Alpha) = (new(0, -frame.Rect.Height), 0);
        Object.SetActive(true);
        Slide(bottom);
    }

    public void SlideOut()
    {
        if (!IsOpen) return;
        IsOpen = false;
        // The armies stand above the frame.
        Slide(-frame.Rect.Height * 2).Done(() => Object.SetActive(IsOpen));
    }

    Tween Slide(float to)
    {
        Tweens.Kill(frame.Transform);
        Tweens.Kill(shades);
        shades.TweenAlpha(IsOpen ? 1 : 0, SlideSeconds);
        return frame.Rect.TweenAnchoredY(to, SlideSeconds);
    }

    /// <summary>Gone at once, with everything that still moves on it.</summary>
    public void Close()
    {
        IsOpen = false;
        Tweens.Kill(frame.Transform);
        Object.SetActive(false);
    }

    /// <summary>Asks something in the middle of the frame.</summary>
    /// <param name="text">is called again when the language changes</param>
    public void Ask(Sprite? sign, Func<string> text, Action<bool> answered)
    {
        ShowMiddle(question: true);
        questionSign.Sprite = sign;
        (question, this.answered) = (text, answered);
        abilityDescription.Text = text();
    }

    protected override void OnCreated() => OptionsManager.OnLanguageChanged += UpdateTexts;
    protected override void OnDestroyed() => OptionsManager.OnLanguageChanged -= UpdateTexts;

    void UpdateTexts()
    {
        if (!IsOpen) return;
        Left.UpdateTexts();
        Right.UpdateTexts();
        if (question != null) abilityDescription.Text = question();
        if (verdict != null) winnerText.Text = verdict();
    }

    public void ShowTotals()
    {
        ShowMiddle(question: false);
        SetOverallPower(PanelSide.Left, 0);
        winnerText.Object.Parent!.SetActive(false);
        medal.Object.SetActive(true);
        foreach (CombatControls side in combatControls)
        {
            Tweens.Complete(side.overallPower.Transform);
            (side.overallPower.Color, side.overallPower.Transform.LocalScale) = (side == Left ? Palette.Light : Palette.Faded, Vector3.One);
        }
    }

    void ShowMiddle(bool question)
    {
        questionPart.SetActive(question);
        totalsPart.SetActive(!question);
        (this.question, answered) = (null, null);
    }

    public void SetOverallPower(PanelSide side, int power) => combatControls[(int)side].SetPower(power);

    /// <summary>All that the opponent can reach is known; what it will use is not.</summary>
    public void SetPossiblePower(int power)
    {
        Right.overallPower.Text = "?";
        possiblePowerRange.Text = $"0 - {power}";
        possiblePowerRange.Object.SetActive(true);
    }

    public void HidePossiblePower() => possiblePowerRange.Object.SetActive(false);

    /// <summary>Gives the button under the totals its next meaning; without an action it waits.</summary>
    public void UpdateDoneButton(Action? action, CombatPanelAction state)
    {
        done = action;
        doneButton.Interactable = action != null;
        doneButton.Object.SetActive(state != CombatPanelAction.wait);   // nothing stands on it
        doneButton.Label.Term = state switch
        {
            CombatPanelAction.fight => "GameScene/Fight",
            CombatPanelAction.wait_for_opponent => "GameScene/WaitForOpponent",
            CombatPanelAction.result => "GameScene/Result",
            CombatPanelAction.ok => "Common/Ok",
            _ => "",
        };
        tieHint?.Object.SetActive(state == CombatPanelAction.fight);
    }

    /// <summary>A ribbon in the winner's colour takes the place of the medal.</summary>
    /// <param name="verdict">who has won, and how; is called again when the language changes</param>
    public Tween ShowWinnerText(Faction winner, Func<string> verdict, float seconds)
    {
        SceneObject ribbon = winnerText.Object.Parent!;
        FactionLooks.Wear(winnerText, winner);
        winnerCheer.Color = winnerText.Color;
        this.verdict = verdict;
        winnerText.Text = verdict();
        winnerCheer.Term = $"GameScene/Victory{winner}";
        ribbon.SetActive(true);
        var group = ribbon.Get<UiGroup>()!;
        (group.Alpha, ribbon.Transform.LocalScale) = (0, Vector3.Zero);
        return Tweens.Sequence(this)
            .Call(() => medal.Object.SetActive(false))
            .Append(ribbon.Transform.TweenScale(1, seconds).Ease(EaseKind.ExpoOut))
            .Join(group.TweenAlpha(1, seconds).Ease(EaseKind.ExpoOut));
    }

    /// <summary>Says yes to a question, or presses the button under the totals.</summary>
    public bool KeyboardShortcut_Accept() => ScreenKeys.Press(questionPart.ActiveSelf ? questionPart.Find("Yes")!.Get<Button>() : doneButton);

    /// <returns>false when nothing is asked</returns>
    public bool KeyboardShortcut_Reject() => ScreenKeys.Press(questionPart.Find("No")!.Get<Button>());

    void OnDoneClicked() => done?.Invoke();
    void OnMapClicked() => MapClicked?.Invoke();
    void OnYesClicked() => answered?.Invoke(true);
    void OnNoClicked() => answered?.Invoke(false);
}
