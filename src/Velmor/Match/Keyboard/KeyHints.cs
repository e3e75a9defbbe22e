/*
 * Labels the controls of a match with their keys while Alt is held and the shortcuts can be used.
 * OnFrame compares that wish with the list shown and calls Show or Hide when the two differ. Show
 * goes through the buttons, tabs, choices and mat sections, and Name hangs a pill on each target
 * and records it for Hide to destroy.
 */
using static KeyboardShortcut;

namespace Velmor.UI;

/// <summary>While Alt is held, each button says which key presses it.</summary>
sealed class KeyHints : Component
{
    readonly List<SceneObject> shown = [];

    protected override void OnFrame()
    {
        bool wanted = (Input.Key(Key.LeftAlt) || Input.Key(Key.RightAlt)) && KeyboardShortcuts.Instance is { CanBeUsed: true };
        // The list doubles as the state. Once pills are up they are not renewed, so a control that
        // becomes usable meanwhile gets its pill only at the next press of Alt.
        if (wanted && shown.Count == 0) Show();
        else if (!wanted && shown.Count > 0) Hide();
    }

    /// <summary>
    /// OnFrame no longer runs on a disabled component, so the pills would stay on the buttons.
    /// </summary>
    protected override void OnDisabled() => Hide();

    void Show()
    {
        GameController hub = GameController.Instance;
        Name(hub.undoController.undoButton, ActionsEnum.Undo);
        // Comes before the return below because NextThing can be the very offer to take over the
        // shared device.
        Name(KeyboardShortcuts.NextThing, ActionsEnum.ActionAccept);
        if (SharedDevice.ChangesHands) return;   // the other keys press nothing until somebody has taken it
        Name(hub.endTurnButton, ActionsEnum.EndTurn);
        Name(ShowEnemyMoves.Instance.fastForwardButton, ActionsEnum.FastForward);
        if (hub.matFaction.combatCardsPresenter.ammoCover is { ActiveInHierarchy: true } cover) Name(cover, ActionsEnum.RevealCombatCards);
        ActionsEnum[] tabs =
        [
            ActionsEnum.ShowHideRecruitmentTab, ActionsEnum.ShowHideMechTab, ActionsEnum.ShowHideStructureTab,
            ActionsEnum.ShowHideObjectiveTab, ActionsEnum.ShowHideScoreTab,
        ];
        for (int i = 0; i < tabs.Length; i++) Name(hub.tabToggles[i], tabs[i]);
        for (int i = 0; i < KeyboardShortcuts.MostChoices; i++) Name(KeyboardShortcuts.Instance!.ChoiceAt(i), ActionsEnum.Choice1 + i);
        // Each section owns three actions in a row, so section 2 begins at Section1Top1 + 6. The
        // factory section has a range of its own.
        for (int i = 0; i < hub.matPlayer.matSection.Count; i++)
            NameSection(hub.matPlayer.matSection[i], i == MatPlayer.FactorySection ? ActionsEnum.FactoryTop1 : ActionsEnum.Section1Top1 + i * 3);
    }

    void NameSection(MatPlayerSectionPresenter section, ActionsEnum first)
    {
        Plate[] top = section.topActionPresenter.gainActionButton;
        for (int i = 0; i < top.Length; i++) Name(top[i], first + i);
        Name(section.downActionPresenter.gainActionButton[0], first + 2);
    }

    void Name(Selectable? control, ActionsEnum action)
    {
        // Missing, destroyed, hidden and disabled controls get no pill, since their key would
        // press nothing.
        if (control.Alive() is { IsActive: true, Interactable: true } target) Name(target.Object, action);
    }

    void Name(SceneObject target, ActionsEnum action)
    {
        SceneObject pill = Skin.Pill(target, "KeyHint");
        pill.Add<LayoutElement>().Ignore = true;
        Label key = Skin.Text(pill, "Text", size: 11).Fill(4, 1, 4, 1);
        key.Text = KeyBindings.NamesFor(action);
        key.Font = "BodyBold";
        key.Color = Palette.Brass;
        key.Align = Alignment.MiddleCenter;
        key.Wrap = false;
        // Measured only after text and font are set, as the width depends on them. A preferred
        // width of 30 gives 42, one of 5 gives the least width of 20.
        pill.Place(new Vector2(0, 1), new(Math.Max(20, key.PreferredWidth + 12), 18), new(6, -2));
        shown.Add(pill);
    }

    void Hide()
    {
        // A pill may have gone together with its button in the meantime.
        foreach (SceneObject pill in shown) pill.Alive()?.Destroy();
        shown.Clear();
    }
}
