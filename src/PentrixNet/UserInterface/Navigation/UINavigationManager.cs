using PentrixNet.Utils;

namespace PentrixNet.UserInterface;

/// <summary>Leads through the kit's screens without a pointer: one control has the focus, and keys or a controller move it.</summary>
public sealed partial class UINavigationManager : Component
{
    public enum Direction { Left, Up, Right, Down, Next, Previous }

    public delegate bool ForceToGiveFocus();
    public delegate void HighlightFocusable(Focusable focusable);

    const string ModuleName = "UINavigationManager";

    readonly List<FocusableLayer> _focusableLayers = [];
    /// <summary>What can be reached now, the controls of the top-most layer first.</summary>
    readonly List<Focusable> _focusables = [];
    FocusableLayer? _rootFocusableLayer;
    Focusable? _currentFocusable;
    bool _isEditingInputField;
    /// <summary>The pointer was used last: then nobody has to be shown where the focus is.</summary>
    bool isLedByPointer = true;

    /// <summary>The key for "back" was pressed while nothing had the focus.</summary>
    public event Action? OnBackAction;
    public ForceToGiveFocus forceToGiveFocus { get; set; } = static () => Input.Controllers > 0;
    public HighlightFocusable highlightFocusable { get; set; } = static focusable => focusable.Bounce();
    public UINavigationInput? navigationInput { get; set; }
    /// <summary>How much worse a control becomes by lying beside the direction of the move.</summary>
    public float directionalWeight { get; set; } = 2;

    public Focusable? CurrentFocusable => _currentFocusable.Alive();
    public bool HasFocus => CurrentFocusable != null;
    public bool IsEditing => _isEditingInputField;
    /// <summary>The key for "back" belongs to a dialog of the kit, not to the game behind it.</summary>
    public bool IsDialogOpen => _focusableLayers.Exists(layer => layer.modal && layer.Object != Object);

    public FocusableLayer? RootFocusableLayer
    {
        get
        {
            if (_rootFocusableLayer.Alive() != null) return _rootFocusableLayer;
            if (_focusableLayers.Count == 0) QuorLogger.Error(ModuleName, "Missing RootFocusableLayer");
            return _rootFocusableLayer = _focusableLayers.FirstOrDefault();
        }
    }

    public void RegisterFocusableLayer(FocusableLayer layer)
    {
        QuorLogger.Trace(ModuleName, "RegisterFocusableLayer " + layer.Object.Name);
        _focusableLayers.Add(layer);
    }

    public void UnRegisterFocusableLayer(FocusableLayer layer)
    {
        QuorLogger.Trace(ModuleName, "UnRegisterFocusableLayer " + layer.Object.Name);
        _focusableLayers.Remove(layer);
    }

    protected override void OnFirstRun()
    {
        if (navigationInput == null)
            QuorLogger.Error(ModuleName,
                "\"navigationInput\" is null. #define UINAVIGATION, provide your own version or deactivate UINavigationManager in CoreApplication");
    }

    protected override void OnFrame()
    {
        if (!Ui.Enabled) return;
        isLedByPointer |= Input.ButtonDown(0);
        CollectFocusables();
        // Where the focus was is gone. A screen that has just opened may have chosen a control already.
        if (HasFocus && !_focusables.Contains(_currentFocusable!) && (SelectedFocusable == null || !_focusables.Contains(SelectedFocusable)))
        {
            LoseFocus();
            FindAndTake(Direction.Next);
        }
        // The game's own screens choose their controls themselves.
        if (_focusables.Count == 0) return;
        if (IsTypingElsewhere)
        {
            Take(null);
            return;
        }
        FollowSelection();
        bool hasStoppedEditing = _isEditingInputField && CurrentFocusable?.InputField is { IsFocused: false };
        Focusable? before = CurrentFocusable;
        navigationInput?.ProcessInput(this);
        if (hasStoppedEditing && before == CurrentFocusable) _isEditingInputField = false;
        if (!HasFocus && forceToGiveFocus()) MoveFocus(Direction.Next);
        ShowSelection();
    }

    /// <summary>A text field of the game keeps the selection as long as somebody writes in it.</summary>
    static bool IsTypingElsewhere => Ui.Selected is InputField { IsFocused: true } typing && typing.Object.Get<Focusable>() == null;

    void CollectFocusables()
    {
        _focusables.Clear();
        for (int i = _focusableLayers.Count - 1; i >= 0; i--)
        {
            _focusables.AddRange(_focusableLayers[i].Focusables);
            if (_focusableLayers[i].modal) break;
        }
    }

    static Focusable? SelectedFocusable => Ui.Selected?.Object.Get<Focusable>();

    /// <summary>A control that was chosen with the pointer takes over the focus.</summary>
    void FollowSelection()
    {
        if (SelectedFocusable is not { } selected) return;
        if (selected != CurrentFocusable) Take(selected);
        if (selected.IsInputField) _isEditingInputField = true;
    }

    void ShowSelection()
    {
        Focusable? current = CurrentFocusable;
        if (current is not { IsInputField: true }) _isEditingInputField = false;
        // A selected field takes what is typed, so one that is not being edited is only marked.
        Ui.AwaitedField = _isEditingInputField ? null : current?.InputField;
        Ui.Selected = Ui.AwaitedField != null ? null : current?.Selectable;
    }

    void Take(Focusable? focusable)
    {
        CurrentFocusable?.mark?.SetActive(false);
        _currentFocusable = focusable;
        focusable?.mark?.SetActive(!isLedByPointer);
        if (!isLedByPointer) focusable?.ComeIntoView();
    }

    public void LoseFocus()
    {
        QuorLogger.Trace(ModuleName, "LoseFocus");
        _isEditingInputField = false;
        Take(null);
        if (!IsTypingElsewhere) Ui.Selected = null;
    }

    /// <summary>What the key for "do it" means here.</summary>
    public void ValidateFocusable()
    {
        if (CurrentFocusable is not { } current) FindFocusableInputFieldAndEnterEditMode();
        else if (!current.IsInputField) current.Selectable?.Submit();
        else if (_isEditingInputField) _DeactivateInputField();
        else _ActivateInputField();
    }

    /// <summary>What the key for "back" means here.</summary>
    public void CancelCurrentContext()
    {
        if (HasFocus && _isEditingInputField)
        {
            _DeactivateInputField();
            return;
        }
        if (HasFocus)
        {
            LoseFocus();
            // After a click nobody sees that something had it: then the key is meant for the screen.
            if (!isLedByPointer) return;
        }
        for (int i = _focusableLayers.Count - 1; i >= 0; i--)
        {
            FocusableLayer layer = _focusableLayers[i];
            layer.OnBackAction?.Raise();
            if (layer.OnBackAction != null || layer.modal) break;
        }
        OnBackAction?.Invoke();
    }

    public void FindFocusableInputFieldAndEnterEditMode()
    {
        if (CurrentFocusable is not { IsInputField: true })
        {
            if (_focusables.Find(focusable => focusable.IsInputField && focusable.CanHaveFocus) is not { } field) return;
            Take(field);
            _isEditingInputField = true;
        }
        else if (!_isEditingInputField) _ActivateInputField();
    }

    /// <summary>Somebody began to type: the first letters belong to the text.</summary>
    public void HandleInputString(string inputString)
    {
        if (_isEditingInputField || CurrentFocusable?.InputField is not { } field) return;
        if (!field.ReadOnly && (field.MaxLength == 0 || field.Text.Length + inputString.Length <= field.MaxLength)) field.Text += inputString;
        _ActivateInputField();
    }

    void _ActivateInputField()
    {
        _isEditingInputField = true;
        if (CurrentFocusable?.InputField is { IsFocused: false } field) field.Activate();
    }

    void _DeactivateInputField()
    {
        _isEditingInputField = false;
        CurrentFocusable?.InputField?.Deactivate();
    }
}
