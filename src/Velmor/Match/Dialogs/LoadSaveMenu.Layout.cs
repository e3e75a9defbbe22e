/*
 * Builds the window of saves and, apart from it, the line that reports how saving went. Template
 * creates the rows and buttons, stores them in the menu's fields and binds their events to its
 * methods, so the rest of the class can rely on them. The window ends hidden, and
 * ActivateSaveLoadWindow opens it for saving or loading.
 */
namespace Velmor.UI;

public sealed partial class LoadSaveMenu
{
    /// <summary>
    /// Slots are numbered 0 to 5, and ReadSavedSlots passes over saves with a number outside that
    /// range.
    /// </summary>
    const int NumberOfSlots = 6;

    /// <summary>Covers its parent; hidden until it is opened.</summary>
    public static readonly Template<LoadSaveMenu> Template = new(parent =>
    {
        SceneObject screen = Skin.Shade(parent, "LoadSaveMenu");
        var menu = screen.Add<LoadSaveMenu>();
        SceneObject window = Skin.Window(screen, "Window", 540, 400);
        window.Add<FittedWindow>();
        menu.WindowTitleLoad = Skin.Title(window, "TitleLoad", "GameScene/LoadGame").Place(new(0.5f, 1), new(400, 30), new(0, -36)).Object;
        menu.WindowTitleSave = Skin.Title(window, "TitleSave", "GameScene/SaveGame").Place(new(0.5f, 1), new(400, 30), new(0, -36)).Object;

        SceneObject slots = Skin.Column(window, "Slots", 5).Fill(32, 90, 32, 64);
        menu.slotGroup = slots.Add<ToggleGroup>();
        menu.saveSlots = new SaveSlotRow[NumberOfSlots];
        for (int i = 0; i < NumberOfSlots; i++)
        {
            // The handler needs its own copy: the loop variable is shared, and after the loop
            // every row would report slot 6.
            int slot = i;
            SaveSlotRow row = menu.saveSlots[i] = SaveSlotRow.Make(slots, menu.slotGroup);
            row.Switch.Changed.Bind(on => menu.OnSlotClicked(slot, on));
            row.Name.EndEdit.Bind(_ => menu.DisableSlotInput(row.Name));
        }

        menu.DeleteButton = Skin.Button(window, "Delete", "GameScene/DeleteSave").Place(new(0, 0), new(120, 32), new(96, 46));
        Skin.Button(window, "Back", "Common/Back").Place(new(1, 0), new(120, 32), new(-252, 46)).Click.Bind(menu.OnBackButtonClicked);
        // Save and load share one place, as the two titles do; the mode decides which is visible.
        menu.SaveButton = Skin.Button(window, "Save", "GameScene/SaveGame", ButtonKind.Main).Place(new(1, 0), new(148, 40), new(-108, 46));
        menu.LoadButton = Skin.Button(window, "Load", "GameScene/LoadGame", ButtonKind.Main).Place(new(1, 0), new(148, 40), new(-108, 46));
        menu.DeleteButton.Click.Bind(menu.OnDeleteButtonClicked);
        menu.SaveButton.Click.Bind(menu.OnSaveButtonClicked);
        menu.LoadButton.Click.Bind(menu.OnLoadButtonClicked);
        // Hangs on the parent and not on the screen, so hiding the screen does not hide the
        // question.
        menu.lossQuestion = YesNoDialog.Make(parent!, "LossQuestion");
        menu.lossQuestion.Object.Add<InvokeButtonOnAndroidBack>();
        screen.SetActive(false);
        return menu;
    });

    /// <summary>The line that tells how saving or loading went. It stands beside the window, which closes.</summary>
    public static Label MakeInfo(SceneObject parent)
    {
        SceneObject plate = Skin.Panel(parent, "SaveInfo").Place(new(0.5f, 1), new(460, 40), new(0, -88));
        plate.Get<Image>()!.TakesPointerHits = false;
        // ShowInfoMessage fades this group and finds it through the label's parent, so the text
        // must stay a direct child of the plate.
        plate.Add<UiGroup>();
        Label info = Skin.Message(plate, "Text").Fill(16, 6, 16, 6);
        info.AutoSize = (9, 14);
        plate.SetActive(false);
        return info;
    }
}
