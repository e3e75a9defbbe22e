/// <summary>Shows the text of another label, whatever changes it.</summary>
public sealed class DuplicateTextOnDirty : Component
{
    public Label sourceText = null!, targetText = null!;

    public void DuplicateText() => targetText.Text = sourceText.Text;

    protected override void OnEnabled()
    {
        DuplicateText();
        sourceText.LayoutDirty += DuplicateText;
    }

    protected override void OnDisabled() => sourceText.LayoutDirty -= DuplicateText;
}
