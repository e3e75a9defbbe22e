namespace Velmor.UI;

/// <summary>
/// The wide button on a row of the mat, while one chooses what stands in that row's round field: it stays bright on a section
/// that has stepped back, and so does the heading that it belongs to.
/// </summary>
sealed class RowButton : Component
{
    UiGroup? heading;

    protected override void OnEnabled()
    {
        Object.GetOrAdd<UiGroup>().IgnoresEnclosingGroups = true;
        PlayerActionPresenter row = Object.GetInParents<PlayerActionPresenter>()!;
        if (row.actionLabel is { } label) (heading ??= label.GetOrAdd<UiGroup>()).IgnoresEnclosingGroups = true;
    }

    protected override void OnDisabled()
    {
        if (heading.Alive() is { } label) label.IgnoresEnclosingGroups = false;
    }
}
