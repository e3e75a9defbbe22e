/*
 * Shows one save slot as a row with an editable name, a date and a mark for damage. Make builds
 * the row, then ShowFree, ShowUnreadable or ShowSave fills it through the private Show. ShowChosen
 * and AllowEditing change the look and the clicks separately, so refilling a row resets neither.
 */
namespace Velmor.UI;

/// <summary>One slot in the save and load window.</summary>
sealed class SaveSlotRow : Component
{
    const string EmptyDate = "--/--/-- --:--:--";
    const int LongestName = 60;

    public Toggle Switch = null!;
    public InputField Name = null!;
    Label date = null!, damaged = null!;
    UiGroup nameGroup = null!;
    /// <summary>
    /// The name last given to Show, kept apart from the field so that ShowStoredName can throw away
    /// what was typed since.
    /// </summary>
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
        // Lies over the name field and lets clicks through, so the field below still gets them.
        row.damaged = Skin.Text(row.Name.Object, "Damaged", "GameScene/SaveDamaged", 11).Fill(right: 8);
        (row.damaged.Align, row.damaged.Color, row.damaged.TakesPointerHits) = (Alignment.MiddleRight, Palette.Red, false);
        return row;
    }

    public void ShowFree() => Show("", EmptyDate, isOccupied: false, isDamaged: false);
    /// <summary>There is a file, but it tells nothing of itself.</summary>
    public void ShowUnreadable(string name) => Show(name, EmptyDate, isOccupied: true, isDamaged: true);
    public void ShowSave(string name, string written, bool isDamaged) => Show(name, written, isOccupied: true, isDamaged);

    void Show(string name, string written, bool isOccupied, bool isDamaged)
    {
        (IsOccupied, storedName, date.Text) = (isOccupied, name, written);
        // The hint goes when the slot is damaged, because the red label stands in the same field.
        Name.Placeholder.Text = isDamaged ? "" : LoadSaveMenu.DefaultSaveName;
        damaged.Object.SetActive(isDamaged);
        ShowStoredName();
    }

    /// <summary>The bar of the chosen row is bright.</summary>
    public void ShowChosen(bool chosen) => date.Color = chosen ? Palette.Ink : Palette.Faded;

    /// <summary>
    /// Set without notice, so listeners for typed changes do not take this for input by the player.
    /// </summary>
    public void ShowStoredName() => Name.SetWithoutNotify(storedName);

    /// <summary>Where the name cannot be changed, a click on it chooses the row.</summary>
    public void AllowEditing(bool allow) => nameGroup.TakesPointerHits = allow;
}
