namespace Velmor.UI;

/// <summary>A list of games that begin from a fixed position, with a tick at those that have been finished.</summary>
public abstract class MissionPanel : Component
{
    internal Toggle[] missionToggles = [];
    internal SceneObject[] missionCheckmarks = [];
    internal Label[] missionTitles = [];
    internal Label progressText = null!;
    internal Progress progress = null!;

    /// <summary>An entry was chosen, or clicked again.</summary>
    internal readonly UiEvent<MissionPanel> Chosen = new();

    public int SelectedMission { get; private set; }

    public abstract MissionInfo Selected { get; }

    /// <summary>Sets a new match up and opens it.</summary>
    public abstract void OnStartSelectedMission();

    public abstract bool IsCompleted(int id);

    /// <summary>"5/11", for the number of the chosen entry.</summary>
    protected string Place => $"{SelectedMission + 1}/{missionToggles.Length}";

    internal void Add(Toggle toggle, Label title, Image tick, ToggleGroup group)
    {
        int id = missionToggles.Length;
        tick.TakesPointerHits = false;
        (missionToggles, missionTitles, missionCheckmarks) = ([.. missionToggles, toggle], [.. missionTitles, title], [.. missionCheckmarks, tick.Object]);
        toggle.Changed.Bind(on => OnToggled(id, on));
        toggle.Group = group;
    }

    public void ChangeMission(int missionId)
    {
        SelectedMission = missionId;
        missionToggles[missionId].IsOn = true;
    }

    /// <summary>A click of the player.</summary>
    internal void OnToggled(int id, bool on)
    {
        missionTitles[id].Font = on ? "BodyBold" : "Body";
        missionTitles[id].Color = on || !IsCompleted(id) ? Palette.Light : Palette.Faded;
        if (!on) return;
        if (Object.ActiveInHierarchy && SelectedMission != id) ButtonsSFXManager.Instance.PlaySound(SoundEnum.GuiShowHideMapMarkers);
        SelectedMission = id;
        Chosen.Raise(this);
    }

    public void ShowProgress()
    {
        int done = 0;
        for (int id = 0; id < missionToggles.Length; id++)
        {
            bool completed = IsCompleted(id);
            if (completed) done++;
            missionCheckmarks[id].SetActive(completed);
            if (!missionToggles[id].IsOn) missionTitles[id].Color = completed ? Palette.Faded : Palette.Light;
        }
        progressText.Text = $"{done} / {missionToggles.Length}";
        progress.Share = (float)done / missionToggles.Length;
    }

    /// <summary>A game of its own: nothing of the one before goes on in it.</summary>
    internal static GameManager NewMatch()
    {
        Game game = GameController.Game;
        game.CreateNewGameId();
        game.CreateNewGameManager();
        GameController.gameFromSave = false;
        return game.GameManager!;
    }

    protected static void Open()
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonBgGreenButton);
        MainMenu.StartNewGame();
    }
}
