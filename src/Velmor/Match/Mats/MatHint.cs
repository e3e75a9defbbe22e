namespace Velmor.UI;

/// <summary>Explains a round field of the mat while the pointer is on it, above its section.</summary>
static class MatHint
{
    public const float Width = 176, High = 60;
    const float SlipHigh = 44;

    static SceneObject? hint;
    static Label title = null!, text = null!;

    static MatHint() => App.Resetting += () => hint = null;

    /// <summary>Shows this while the pointer is on the thing. Phones have no pointer that only points.</summary>
    public static void ExplainOn(SceneObject field, Func<MatPlayerSectionPresenter?> sectionOf, Func<(string Title, string Text)> explanation)
    {
        if (PlatformManager.IsMobile) return;
        if (field.Get<Graphic>() is { } ground) ground.TakesPointerHits = true;
        var pointer = field.Add<PointerTrigger>();
        pointer.Enter.Bind(_ =>
        {
            if (CameraControler.Instance?.TooltipsEnabled == false) return;   // the menu has none
            (string heading, string line) = explanation();
            if (sectionOf() is { } section) Show(section, heading, line);
        });
        pointer.Exit.Bind(_ => Hide());
    }

    public static void Show(MatPlayerSectionPresenter section, string heading, string line)
    {
        if (hint.Alive() == null) hint = Make(section.Object);
        (title.Text, text.Text) = (heading, line);
        hint!.Transform.SetParent(section.Transform, false);
        // The slip of a running step stands above all sections but the last.
        bool overSlip = HumanInputHandler.Instance?.GetSelectedPresenter() != null && section.sectionID < MatPlayer.FactorySection - 1;
        hint.Place(new(0.5f, 1), new(Width, High), new(0, 6 + High / 2 + (overSlip ? SlipHigh : 0)));
        hint.SetActive(true);
    }

    public static void Hide() => hint.Alive()?.SetActive(false);

    static SceneObject Make(SceneObject parent)
    {
        SceneObject made = Skin.Panel(parent, "MatHint");
        made.Get<Image>()!.TakesPointerHits = false;
        title = Skin.Text(made, "Title", size: 14.5f).Fill(9, 36, 9, 6);
        (title.Font, title.Color) = ("Headline", Palette.Brass);
        text = Skin.Text(made, "Text", size: 11).Fill(9, 7, 9, 23);
        (text.Align, text.AutoSize) = (Alignment.UpperLeft, (7, 11));
        return made;
    }
}
