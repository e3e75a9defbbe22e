/*
 * Holds a figure for each type of one faction; Make builds them all, and ShowUnit merely switches
 * them on and off. Types sets the order that scales, variants and units share, and callers pass an
 * index into it. Meshes follow the skins stored in PieceSkins whenever UpdateSkinSetting is
 * called.
 */
namespace Velmor.UI;

/// <summary>The three figures of a faction, one of which is shown.</summary>
public sealed class ShowroomUnitPresenter : Component
{
    public static readonly UnitType[] Types = [UnitType.Character, UnitType.Mech, UnitType.Worker];
    /// <summary>
    /// Runs parallel to Types: a type without a scale here would make Make fail.
    /// </summary>
    static readonly float[] scales = [1.9f, 1.5f, 2.7f];

    MeshView[] units = [];
    Mesh[][] variants = [];

    public Faction Faction { get; private set; }

    public static ShowroomUnitPresenter Make(SceneObject platform, Faction faction)
    {
        var presenter = new SceneObject($"{faction}UnitPresenter", platform).Add<ShowroomUnitPresenter>();
        presenter.Faction = faction;
        presenter.variants = [.. Types.Select(type => PieceSkins.VariantsOf(faction, type))];
        presenter.units = [.. Types.Select((_, i) => Figure(presenter.Object, $"{Types[i]}", scales[i]))];
        presenter.UpdateSkinSetting();
        presenter.ShowUnit(-1);
        return presenter;
    }

    static MeshView Figure(SceneObject parent, string name, float scale)
    {
        var figure = new SceneObject(name, parent);
        figure.Transform.LocalScale = new(scale);
        return figure.Add<MeshView>();
    }

    /// <param name="type">by its place in <see cref="Types"/>; −1 hides all</param>
    public void ShowUnit(int type)
    {
        for (int i = 0; i < units.Length; i++) units[i].Object.SetActive(i == type);
    }

    public int SkinOf(int type) => PieceSkins.Get(Faction, Types[type]);

    /// <summary>Shows all figures as they are stored.</summary>
    public void UpdateSkinSetting()
    {
        // The stored number is clamped before it picks a mesh. Hidden figures are dressed too, so
        // ShowUnit need not do it.
        for (int i = 0; i < units.Length; i++) units[i].Mesh = variants[i][Math.Clamp(SkinOf(i), PieceSkins.Plain, PieceSkins.Painted)];
    }
}
