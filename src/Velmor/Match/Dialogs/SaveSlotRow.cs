namespace Velmor.UI;

/// <summary>One slot in the save and load window.</summary>
sealed class SaveSlotRow : Component
{
    const string EmptyDate = "--/--/-- --:--:--";
    const int LongestName = 60;

    public Toggle Switch = null!;
    public InputField Name = null!;
    Label date = null!;
    UiGroup nameGroup = null!;
    string storedName = "";

    public bool IsOccupied { get; private set; }

    public static SaveSlotRow Make(SceneObject parent, ToggleGroup group)
    {
        Toggle line = Skin.ListRow(parent, "Slot", group);
        var row = line.Object.Add<SaveSlotRow>();
        row.Switch = line;
        row.date = Skin.Text(line.Object, "Date").Place(new(1, 0.5f), new(130, 20), new(-78, 0));
        row.date.Color = Palette.Faded;
        row.Name = Skin.Input(line.Object, "Name", "").Fill(10, 5, 156, 5);
        row.Name.MaxLength = LongestName;
        row.nameGroup = row.Name.Object.Add<UiGroup>();
        return row;
    }

    public void ShowFree()
    {
        (IsOccupied, storedName, date.Text) = (false, "", EmptyDate);
        Name.Placeholder.Text = LoadSaveMenu.DefaultSaveName;
        ShowStoredName();
    }

    public void ShowSave(string name, string written)
    {
        (IsOccupied, storedName, date.Text) = (true, name, written);
        ShowStoredName();
    }

    public void ShowStoredName() => Name.SetWithoutNotify(storedName);

    /// <summary>Where the name cannot be changed, a click on it chooses the row.</summary>
    public void AllowEditing(bool allow) => nameGroup.TakesPointerHits = allow;
}
