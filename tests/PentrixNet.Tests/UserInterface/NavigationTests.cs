/*
 * Checks how keyboard, controller and pointer move the focus between controls, in plain rows, in
 * forms with a fixed order and under dialogs. Add and Control place small controls on the canvas
 * or in a dialog, and keys and pad buttons are then fed in frame by frame. The manager under test
 * comes from the kit's root, and the tests compare its current focusable with the control they
 * expect. A few frames must pass after controls are made or changed before input is sent, so that
 * the manager can take them in.
 */
using System.Numerics;
using PentrixNet.UserInterface;
using Direction = PentrixNet.UserInterface.UINavigationManager.Direction;

namespace PentrixNet.Tests.UserInterface;

public sealed class NavigationTests : IDisposable
{
    readonly TestKit kit = new();
    readonly TestApp app;
    readonly UINavigationManager manager;

    public NavigationTests()
    {
        app = kit.App;
        manager = kit.Root.UINavigationManager!;
    }

    [Fact]
    public void The_focus_goes_to_the_nearest_control_in_a_direction()
    {
        Focusable left = Add<Button>("Left", 0, 0), right = Add<Button>("Right", 120, 0);
        Focusable below = Add<Button>("Below", 0, -200), off = Add<Button>("Off", 0, -100);
        // It lies exactly halfway between Left and Below, so moving down would stop here if
        // controls that are off were not passed over.
        off.Selectable!.Interactable = false;
        kit.Frames(2);
        Assert.False(manager.HasFocus);
        app.KeyPress(Key.Tab);
        Assert.Equal(left, manager.CurrentFocusable);
        app.KeyPress(Key.Right);
        Assert.Equal(right, manager.CurrentFocusable);
        app.KeyPress(Key.Right);
        // At the end of a row the focus stays put, and the control swells a little to show that
        // the key was noticed.
        Assert.True(right.Transform.LocalScale.X > 1.02f);   // there is nothing further on
        app.KeyPress(Key.Left);
        Press(PadButton.Down);
        Assert.Equal(below, manager.CurrentFocusable);
        // The focus and the interface's own selection must agree, or a confirming key would go to
        // another control.
        Assert.Equal(below.Selectable, Ui.Selected);
        app.KeyPress(Key.Escape);
        Assert.False(manager.HasFocus);
    }

    [Fact]
    public void Tab_follows_the_order_of_a_form_and_passes_over_what_is_off()
    {
        Focusable name = Add<InputField>("Name", 0, 0), middle = Add<Button>("Middle", 0, 200), last = Add<Button>("Last", 300, 100);
        (name.next, middle.next, last.next) = (middle, last, name);
        kit.Frames(2);
        int pressed = 0;
        ((Button)last.Selectable!).Click.Add(() => pressed++);
        middle.Selectable!.Interactable = false;

        app.Click(name.Object);
        app.Type("Ann");
        app.KeyPress(Key.Left);   // only the cursor moves
        app.KeyPress(Key.Tab);
        Assert.Equal(("Ann", last), (name.InputField!.Text, manager.CurrentFocusable));
        app.KeyPress(Key.Return);
        Assert.Equal(1, pressed);
        app.KeyPress(Key.Tab);
        Assert.False(manager.IsEditing);
        // Key down and text arrive separately, as from a real keyboard. The key wakes the field,
        // which is focused but not being edited, and the letter must be added exactly once: "Ann"
        // becomes "Anne".
        Input.Feed(InputEvent.Key(Key.E, true));
        app.Type("e");
        Assert.Equal("Anne", name.InputField.Text);
    }

    [Fact]
    public void A_focused_field_waits_until_somebody_writes()
    {
        Focusable name = Add<InputField>("Name", 0, 0);
        kit.Frames(2);
        app.KeyPress(Key.Tab);
        // Having the focus and being edited are two states: Tab gives the first without the
        // second.
        Assert.Equal((name, false), (manager.CurrentFocusable, name.InputField!.IsFocused));
        Press(PadButton.Confirm);
        app.Type("Ben");
        app.KeyPress(Key.Return);
        // Return ends the writing but leaves the focus on the field, so the pad can open it again.
        Assert.Equal(("Ben", false, name), (name.InputField.Text, name.InputField.IsFocused, manager.CurrentFocusable));
        Press(PadButton.Edit);
        Assert.True(name.InputField.IsFocused);
        Press(PadButton.Cancel);
        // Cancel takes back one step: the writing ends and the focus remains.
        Assert.Equal((false, true), (name.InputField.IsFocused, manager.HasFocus));
        Input.Feed(InputEvent.Composing("べ", 1));
        kit.Frames(2);
        Assert.True(name.InputField.IsFocused);   // one sees at once what an input method works on
    }

    [Fact]
    public void Who_writes_in_the_game_s_own_fields_is_left_alone()
    {
        Focusable button = Add<Button>("Button", 0, 0);
        // Made with Control and not Add, so it has no Focusable and the manager does not know it
        // as a target.
        var chat = Control<InputField>("Chat", 300, 0);
        kit.Frames(2);
        app.KeyPress(Key.Tab);
        Assert.Equal(button, manager.CurrentFocusable);
        app.Click(chat.Object);
        app.Type("see you");
        app.KeyPress(Key.Right);
        // Neither the arrow nor Tab may pull the focus away; the text typed afterwards still has
        // to land in the chat.
        app.KeyPress(Key.Tab);
        app.Type(" later");
        Assert.Equal(("see you later", true, false), (chat.Text, chat.IsFocused, manager.HasFocus));
    }

    [Fact]
    public void A_dialog_covers_what_is_below_and_back_is_for_the_dialog()
    {
        Focusable below = Add<Button>("Below", 0, 0);
        kit.Frames(2);
        app.KeyPress(Key.Tab);
        int closed = 0, back = 0;
        manager.OnBackAction += () => back++;
        var dialog = new SceneObject("Dialog", app.Canvas);
        var layer = dialog.Add<FocusableLayer>();
        layer.OnBackAction = new();
        layer.OnBackAction.Add(() => closed++);
        Focusable yes = Add<Button>("Yes", 0, -100, dialog), no = Add<Button>("No", 100, -100, dialog);
        // Both answers are on the same height, and this mark makes No win over Yes, which was
        // added first.
        no.firstFocusable = true;
        kit.Frames(2);
        Assert.Equal(no, manager.CurrentFocusable);
        // Below lies up and to the left of No, yet the layer hides it from the search, so the
        // focus does not move.
        manager.MoveFocus(Direction.Up);
        Assert.Equal(no, manager.CurrentFocusable);
        // The focus came by itself or by keys, so the first Escape merely gives it up; the second
        // is the one that means "back".
        app.KeyPress(Key.Escape);
        Assert.Equal((0, false), (closed, manager.HasFocus));
        app.KeyPress(Key.Escape);
        Assert.Equal((1, 1), (closed, back));
        // Destroying the dialog takes its buttons and its layer along, and what was covered can be
        // reached again.
        dialog.Destroy();
        app.KeyPress(Key.Tab);
        Assert.Equal((below, true), (manager.CurrentFocusable, yes.IsDestroyed));
    }

    [Fact]
    public void Who_clicked_leaves_a_dialog_with_the_first_press()
    {
        var dialog = new SceneObject("Dialog", app.Canvas);
        var layer = dialog.Add<FocusableLayer>();
        layer.OnBackAction = new();
        int closed = 0;
        layer.OnBackAction.Add(() => closed++);
        Focusable yes = Add<Button>("Yes", 0, -100, dialog);
        kit.Frames(2);
        app.Click(yes.Object);
        Assert.Equal(yes, manager.CurrentFocusable);
        // After a click one press is enough, unlike above, where the focus had to be given up
        // first.
        app.KeyPress(Key.Escape);
        Assert.Equal(1, closed);
    }

    [Fact]
    public void With_a_controller_something_always_has_the_focus_unless_the_interface_is_off()
    {
        Focusable button = Add<Button>("Button", 0, 0);
        Input.Controllers = 1;
        // Switched off before the first frame, since a connected controller would otherwise bring
        // the focus at once.
        manager.BeginIgnoringInteractionEvents("test");
        kit.Frames(2);
        Assert.False(manager.HasFocus);
        manager.EndIgnoringInteractionEvents("test");
        kit.Frames(2);
        Assert.Equal(button, manager.CurrentFocusable);
    }

    Focusable Add<T>(string name, float x, float y, SceneObject? parent = null) where T : Selectable, new() =>
        Control<T>(name, x, y, parent).Object.Add<Focusable>();

    /// <summary>
    /// Without a parent the control goes on the canvas. Larger x is further right and larger y
    /// further up, which the tests above rely on when they press a direction.
    /// </summary>
    T Control<T>(string name, float x, float y, SceneObject? parent = null) where T : Selectable, new()
    {
        SceneObject target = new SceneObject(name, parent ?? app.Canvas).Place(new Vector2(0.5f), new(80, 40), new(x, y));
        target.Add<Image>();
        return target.Add<T>();
    }

    /// <summary>
    /// Press and release each get a frame of their own, so the manager sees the button go down and
    /// it is up again for the next press.
    /// </summary>
    void Press(PadButton button)
    {
        Input.Feed(InputEvent.Pad(button, true));
        kit.Frames();
        Input.Feed(InputEvent.Pad(button, false));
        kit.Frames();
    }

    public void Dispose() => kit.Dispose();
}
