/*
 * Checks events, buttons, toggles, sliders, drop-down lists and scrolling lists by working them as
 * a user would, with simulated clicks, drags and wheel turns, and also from code. Control builds a
 * control of a given type on the test canvas, and MakeDropdown and MakeList add the children that
 * the larger ones need. The tests then count or list what the change and click events report. Much
 * of what they guard is silence: a report that comes twice, or without a real change, fails them.
 */
namespace Velmor.Engine.Tests;

public sealed class ControlTests : IDisposable
{
    readonly TestApp app = new();
    public void Dispose() => app.Dispose();

    /// <summary>
    /// Controls land in the middle of their parent at the same size, so a test with two of them
    /// under one parent has to move one before it can click it.
    /// </summary>
    T Control<T>(string name = "Control", SceneObject? parent = null) where T : Component, new()
    {
        SceneObject target = new SceneObject(name, parent ?? app.Canvas).Place(new(0.5f), new(100, 40));
        target.Add<Image>();
        return target.Add<T>();
    }

    /// <summary>
    /// The bound handler runs first although it is attached last. A listener added twice is called
    /// twice, and one added during a raise waits for the next. A handler that throws does not keep
    /// the later ones from running; its error goes to the app, where TakeError picks it up.
    /// </summary>
    [Fact]
    public void Bound_handlers_run_first_and_a_raise_keeps_its_list()
    {
        var called = new List<string>();
        var click = new UiEvent();
        void Listener() => called.Add("listener");
        click.Add(Listener);
        click.Add(Listener);
        click.Add(() => click.Add(() => called.Add("late")));
        click.Add(() => throw new InvalidOperationException("broken handler"));
        click.Add(() => called.Add("after"));
        click.Bind(() => called.Add("bound"));
        click.Raise();
        Assert.Equal(["bound", "listener", "listener", "after"], called);
        app.TakeError("broken handler");

        click.Remove(Listener);
        // RemoveAll clears the listeners, the late one included, but leaves the bound handler in
        // place.
        click.RemoveAll();
        called.Clear();
        click.Raise();
        Assert.Equal(["bound"], called);
    }

    [Fact]
    public void A_button_is_pressed_only_while_it_may_be_used()
    {
        int clicks = 0;
        SceneObject panel = new SceneObject("Panel", app.Canvas).Fill();
        var group = panel.Add<UiGroup>();
        var button = Control<Button>(parent: panel);
        button.Click.Bind(() => clicks++);
        app.Click(button.Object);
        button.Press();
        Assert.Equal(2, clicks);

        // Neither a click nor Press may count while the group or the button itself is not
        // interactable, or while the panel is inactive. Each hindrance is lifted before the next
        // is set, so they are tested one at a time.
        group.Interactable = false;
        app.Click(button.Object);
        button.Press();
        group.Interactable = true;
        button.Interactable = false;
        button.Press();
        button.Interactable = true;
        panel.SetActive(false);
        button.Press();
        Assert.Equal(2, clicks);
        // Raising the event directly goes past these checks, so it counts even though the panel is
        // still inactive.
        button.Click.Raise();
        Assert.Equal(3, clicks);
    }

    [Fact]
    public void In_a_group_the_old_toggle_reports_before_the_new_one()
    {
        var reports = new List<string>();
        var group = app.Canvas.Add<ToggleGroup>();
        Toggle[] toggles = [Control<Toggle>("A"), Control<Toggle>("B")];
        foreach (Toggle toggle in toggles)
        {
            toggle.Mark = new SceneObject("Mark", toggle.Object);
            toggle.Changed.Add(on => reports.Add(toggle.Object.Name + on));
        }
        // A is switched on silently before the toggles join the group, so the reports start empty
        // and the group already has an active member.
        toggles[0].SetWithoutNotify(true);
        foreach (Toggle toggle in toggles) toggle.Group = group;
        // Both toggles stand in the middle of the canvas. B moves aside so that the click reaches
        // it and not A.
        toggles[1].Object.Place(new(0.2f), new(50, 50));
        app.Click(toggles[1].Object);
        Assert.Equal(["AFalse", "BTrue"], reports);
        Assert.Same(toggles[1], group.Active);
        Assert.False(toggles[0].Mark!.ActiveSelf);

        reports.Clear();
        app.Click(toggles[1].Object);   // the last one stays on
        toggles[1].IsOn = true;
        // Switching A on silently also switches B off, and that too without a report.
        toggles[0].SetWithoutNotify(true);
        Assert.Empty(reports);
        Assert.False(toggles[1].IsOn);
        // Until now the group kept its last toggle on. With this set, A may go off and the group
        // is left with no active toggle.
        group.AllowAllOff = true;
        toggles[0].IsOn = false;
        Assert.Equal(["AFalse"], reports);
        Assert.Null(group.Active);
    }

    [Fact]
    public void A_slider_limits_before_it_compares()
    {
        var values = new List<float>();
        var slider = Control<Slider>();
        (slider.Min, slider.Max, slider.WholeNumbers) = (0, 7, true);
        slider.Changed.Add(values.Add);
        // 9 is cut to 7 and reported. 8 is cut to 7 and 6.6 rounded to 7, so neither is a change.
        // Lowering Max to 4 pulls the value along, which is one.
        slider.Value = 9;
        slider.Value = 8;
        slider.Value = 6.6f;
        slider.Max = 4;
        Assert.Equal([7, 4], values);
        slider.SetWithoutNotify(1);
        Vector2 middle = TestApp.CentreOf(slider.Object);
        // The press in the middle of 0 to 4 gives 2, and the way to the left passes 1 and stops at
        // 0. The drag is longer than the slider is wide, so it surely reaches the end.
        app.Drag(middle, middle - new Vector2(200, 0));
        Assert.Equal([7, 4, 2, 1, 0], values);
    }

    [Fact]
    public void A_drop_down_has_one_more_child_while_open()
    {
        var chosen = new List<int>();
        Dropdown dropdown = MakeDropdown(4);
        dropdown.Changed.Add(chosen.Add);
        app.Click(dropdown.Object);
        Assert.True(dropdown.IsOpen);
        // Three children are the label, icon and arrow from MakeDropdown; the fourth is the open
        // list. It has to be gone as soon as the drop-down is closed.
        Assert.Equal(4, dropdown.Transform.ChildCount);
        app.Click("List/Content/Row2");
        Assert.False(dropdown.IsOpen);
        Assert.Equal(3, dropdown.Transform.ChildCount);
        Assert.Equal([2], chosen);
        Assert.Equal("Option 2", dropdown.Caption!.Text);

        // The options are plain data, so Refresh is called to bring the new text into the caption.
        dropdown.Options[2].Text = "Other";
        dropdown.Refresh();
        Assert.Equal("Other", dropdown.Caption.Text);
        dropdown.Options[1].Usable = false;
        dropdown.Open();
        app.Frame();
        // An unusable row can be clicked, but the value stays at 2 and nothing is reported.
        app.Click("List/Content/Row1");
        Assert.Equal(2, dropdown.Value);
        dropdown.Close();
        // -1 stands for no choice: the caption becomes empty, and the change is reported like any
        // other.
        dropdown.Value = -1;
        Assert.Equal("", dropdown.Caption.Text);
        dropdown.Open();
        app.Frame();
        app.Click(new Vector2(5, 5));   // a press elsewhere closes the list and nothing else
        Assert.False(dropdown.IsOpen);
        Assert.Equal([2, -1], chosen);
    }

    Dropdown MakeDropdown(int options)
    {
        var dropdown = Control<Dropdown>();
        dropdown.Caption = new SceneObject("Label", dropdown.Object).Add<Label>();
        _ = new SceneObject("Icon", dropdown.Object);
        _ = new SceneObject("Arrow", dropdown.Object);
        dropdown.Options.AddRange(Enumerable.Range(0, options).Select(i => new DropdownOption($"Option {i}")));
        // The first function builds the list and the second one row of it. The names Content and
        // Row0, Row1 and so on matter, since the tests click the rows by these paths.
        dropdown.Style = new(parent =>
        {
            var list = parent.Add<ScrollView>();
            list.Content = new SceneObject("Content", parent).Fill();
            return list;
        }, (content, option, _) =>
        {
            // Counted before the new row is made, because that row becomes a child of the content
            // itself. The first row is thus 0 with its centre 10 below the top, and row 2 lies at
            // 50.
            int row = content.Transform.ChildCount;
            SceneObject target = new SceneObject("Row" + row, content).Place(new(0.5f, 1), new(100, 20), new(0, -10 - 20 * row));
            target.Add<Image>();
            return target.Add<Button>();
        }, 20);
        return dropdown;
    }

    /// <summary>
    /// The view is 100 high and the offset is how far the content has moved up. A position of 1 is
    /// the top and 0 the bottom, so with 600 of content the bottom lies at 600 - 100 = 500.
    /// </summary>
    [Fact]
    public void A_list_scrolls_by_wheel_and_drag_and_keeps_its_place()
    {
        (ScrollView list, SceneObject row) = MakeList(contentHeight: 400);
        app.Frame();
        Assert.Equal(1, list.Position.Y);
        app.MoveTo(TestApp.CentreOf(list.Object));
        Input.Feed(InputEvent.Wheel(-1));
        app.Frame();
        float offset = list.Content.Rect.AnchoredPosition.Y;
        Assert.True(offset > 0);
        // Growing content must keep the offset in units. Keeping the relative position instead
        // would make the list jump.
        list.Content.Rect.SizeDelta = list.Content.Rect.SizeDelta with { Y = 600 };
        app.Frame();
        Assert.Equal(offset, list.Content.Rect.AnchoredPosition.Y, 0.01f);

        int clicks = 0;
        row.Get<Button>()!.Click.Bind(() => clicks++);
        Vector2 from = TestApp.CentreOf(list.Object);
        app.Drag(from, from + new Vector2(0, 60));   // begins on a button, which then gets no click
        Assert.True(list.Content.Rect.AnchoredPosition.Y > offset + 30);
        Assert.Equal(0, clicks);
        list.Position = new(0, 0);
        Assert.Equal(500, list.Content.Rect.AnchoredPosition.Y, 0.01f);
        // Content shorter than the view has nothing to scroll, so the offset falls back to 0.
        list.Content.Rect.SizeDelta = list.Content.Rect.SizeDelta with { Y = 50 };
        app.Frame();
        Assert.Equal(0, list.Content.Rect.AnchoredPosition.Y, 0.01f);
    }

    (ScrollView, SceneObject) MakeList(float contentHeight)
    {
        var list = Control<ScrollView>("List");
        list.Rect.SizeDelta = new(100, 100);
        list.Object.Add<ClipRect>();
        // Anchors and pivot at the top edge make AnchoredPosition.Y the distance scrolled and
        // SizeDelta.Y the full height. The width follows the list, as the anchors span it and
        // SizeDelta.X is 0.
        SceneObject content = new("Content", list.Object);
        (content.Rect.AnchorMin, content.Rect.AnchorMax, content.Rect.Pivot) = (new(0, 1), Vector2.One, new(0.5f, 1));
        (content.Rect.SizeDelta, content.Rect.AnchoredPosition) = (new(0, contentHeight), default);
        list.Content = content;
        // The row fills the content, so a drag that starts anywhere in the list starts on its
        // button.
        SceneObject row = new SceneObject("Row", content).Fill();
        row.Add<Image>();
        row.Add<Button>();
        return (list, row);
    }
}
