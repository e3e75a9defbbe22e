namespace Velmor.Multiplayer;

/// <summary>The turn of this seat in the choice of factions and mats.</summary>
public sealed partial class PlayerSlot
{
    MatAndFactionChoose? matAndFactionChoose;

    /// <summary>Whoever sits at this device looks through what is left.</summary>
    public bool IsChoosing => matAndFactionChoose != null;

    /// <summary>The own choice is made and wants to be sent.</summary>
    public event Action? ChoosingMatsSuccess;

    /// <summary>Everybody sees whose turn it is and for how long.</summary>
    public void StartClock(Action passed)
    {
        Timer.Deactivate();
        Timer.OnTimePassed += passed;
        Timer.Activate();
        rim.Object.SetActive(true);
        removePlayerButton.Object.SetActive(false);
    }

    void StopClock()
    {
        Timer.Deactivate();
        rim.Object.SetActive(false);
    }

    public void StartChoosing(MatAndFactionChoose choice)
    {
        matAndFactionChoose = choice;
        SetArrows(true);
        ShowChoice();
    }

    public void NextFaction() => Browse(static choice => choice.MoveToNextFaction(), gameRoom.TellOfFaction);
    public void PreviousFaction() => Browse(static choice => choice.MoveToPreviousFaction(), gameRoom.TellOfFaction);
    public void NextPlayerMat() => Browse(static choice => choice.MoveToNextMat(), gameRoom.TellOfMat);
    public void PreviousPlayerMat() => Browse(static choice => choice.MoveToPreviousMat(), gameRoom.TellOfMat);

    void Browse(Action<MatAndFactionChoose> step, Action<MatAndFactionChoose> explain)
    {
        if (matAndFactionChoose == null) return;
        PlayClick();
        step(matAndFactionChoose);
        ShowChoice();
        explain(matAndFactionChoose);
    }

    void ShowChoice() => ShowPair(matAndFactionChoose!.GetCurrentFaction(), matAndFactionChoose.GetCurrentPlayerMat());

    /// <summary>Takes what is shown; what is still random is drawn.</summary>
    public void EndSetting()
    {
        if (matAndFactionChoose == null) return;
        SetArrows(false);
        StopClock();
        matAndFactionChoose.ResolveRandom();
        ShowChoice();
        gameRoom.HideGuide();
        matAndFactionChoose = null;
        ChoosingMatsSuccess?.Invoke();
    }

    /// <summary>The server has told everybody what this seat gets.</summary>
    public void SetPick(int faction, int mat)
    {
        if (IsChoosing) gameRoom.HideGuide();
        (matAndFactionChoose, Faction, PlayerMat) = (null, faction, mat);
        SetArrows(false);
        StopClock();
        ShowPair(faction, mat);
        SetReady(true);
    }

    void ShowPair(int shownFaction, int shownMat)
    {
        faction.Show(shownFaction);
        mat.Show(shownMat);
        UpdateSpecialAbilityAvailability(shownFaction);
    }

    public void UpdateSpecialAbilityAvailability() => UpdateSpecialAbilityAvailability(matAndFactionChoose?.GetCurrentFaction() ?? Faction);

    /// <summary>Two factions play by another text when more than five take part.</summary>
    void UpdateSpecialAbilityAvailability(int shownFaction)
    {
        if (gameRoom.NumberOfPlayersChoosing > MatAndFactionSelection.MAXIMUM_NUMBER_OF_PLAYERS && shownFaction is not (None or Random))
            faction.AbilityChange.Activate((Faction)shownFaction);
        else faction.AbilityChange.Deactivate();
    }

    /// <summary>A click between the arrows does the same as the right one.</summary>
    void SetArrows(bool on)
    {
        faction.Stepper.HasArrows = mat.Stepper.HasArrows = on;
        faction.Stepper.Field.Sprites = mat.Stepper.Field.Sprites = on ? fieldSprites : null;
    }
}
