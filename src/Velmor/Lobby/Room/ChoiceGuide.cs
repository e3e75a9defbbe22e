/*
 * Describes one faction or one player mat in a scrolling panel beside the choice. Make builds both
 * parts once, in the given scale, and leaves the panel hidden. ShowFaction and ShowMat first call
 * Open, which shows the part asked for, hides the other and turns away values that stand for no
 * definite choice; then they fill the labels. The numbers come from the game's own mat classes, so
 * the guide follows their rules.
 */
using Velmor.GameLogic.Actions;

namespace Velmor.Multiplayer;

/// <summary>What somebody would get with the faction or the player mat that he looks at while choosing.</summary>
public sealed class ChoiceGuide : Component
{
    /// <summary>
    /// Random doubles as the upper bound of the real choices: Open accepts values from 0 up to just
    /// below it.
    /// </summary>
    const int Random = FactionAndMatPools.Random, Sections = MatPlayer.FactorySection, Rules = 3;

    /// <summary>
    /// Filled once by AddMat. The place in the list is the number of the mat section that the row
    /// shows.
    /// </summary>
    readonly List<SectionRow> sections = [];
    ScrollView page = null!;
    SceneObject factionPart = null!, matPart = null!;
    Image emblem = null!;
    Label factionName = null!, factionStart = null!, matName = null!, matStart = null!, order = null!, strength = null!;
    FactionAbilities abilities = null!;

    /// <param name="scale">of the letters; 1 beside the seats of the desktop</param>
    public static ChoiceGuide Make(SceneObject parent, float scale)
    {
        SceneObject panel = Skin.Panel(parent, "ChoiceGuide");
        var guide = panel.Add<ChoiceGuide>();
        guide.page = Skin.List(panel, "Page").Fill(14, 11, 6, 10);
        SceneObject column = guide.page.Content;
        guide.AddFaction(Skin.Column(column, "Faction", 4 * scale), scale);
        guide.AddMat(Skin.Column(column, "PlayerMat", 7 * scale), scale);
        panel.SetActive(false);
        return guide;
    }

    void AddFaction(SceneObject column, float scale)
    {
        factionPart = column;
        SceneObject head = Skin.Row(column, "Head", 8 * scale);
        emblem = Skin.Picture(head, "Emblem");
        emblem.Object.KeepWidth(26 * scale, 26 * scale);
        (factionName, factionStart) = NameAndStart(head, scale);
        // The abilities get the faction part as their parent, so they vanish with it when a mat is
        // shown.
        abilities = FactionAbilities.Make(column, 0.88f * scale, ownSign: 26 * scale);
    }

    void AddMat(SceneObject column, float scale)
    {
        matPart = column;
        (matName, matStart) = NameAndStart(Skin.Row(column, "Head", 8 * scale), scale);
        order = Skin.Text(column, "Order", size: 11.5f * scale);
        strength = Skin.Text(column, "Strength", size: 13 * scale);
        (strength.Font, strength.Color) = ("BodyBold", Palette.Brass);
        // The headings are made as a row like the sections, so that they stand exactly above the
        // numbers. Their first label stays empty.
        SectionRow heads = AddRow(column, "Heads", 10.5f, scale);
        (heads.Cost.Term, heads.Coins.Term) = ("PlayerMat/Pay", "PlayerMat/Gain");
        heads.Cost.Color = heads.Coins.Color = Palette.Faded;
        for (int i = 0; i < Sections; i++) sections.Add(AddRow(column, $"Section{i + 1}", 12, scale));
        for (int i = 1; i <= Rules; i++) Skin.Text(column, $"Rule{i}", $"MainMenu/TurnRule{i}", 11 * scale).Color = Palette.Faded;
    }

    /// <summary>
    /// The actions take what width is left, and the two number columns have a fixed one. That keeps
    /// the columns in line from row to row.
    /// </summary>
    static SectionRow AddRow(SceneObject column, string name, float size, float scale)
    {
        SceneObject row = Skin.Row(column, name, 4 * scale);
        Label actions = Skin.Text(row, "Actions", size: size * scale);
        actions.Object.KeepWidth(0, takesRest: true);
        return new(actions, Narrow("Cost"), Narrow("Coins"));

        Label Narrow(string part)
        {
            Label label = Skin.Text(row, part, size: size * scale);
            (label.Wrap, label.AutoSize) = (false, (size * scale * 0.6f, size * scale));
            label.Object.KeepWidth(44 * scale);
            return label;
        }
    }

    /// <summary>A top action with the bottom action below it, what that costs and the coins that it brings.</summary>
    sealed record SectionRow(Label Actions, Label Cost, Label Coins);

    /// <summary>What it is called, and at the right what one starts with.</summary>
    static (Label Name, Label Start) NameAndStart(SceneObject head, float scale)
    {
        Label name = Skin.Title(head, "Name"), start = Skin.Text(head, "Start", size: 14 * scale);
        (name.Size, name.Align, name.Wrap) = (17 * scale, Alignment.MiddleLeft, false);
        name.Object.KeepWidth(0, takesRest: true);
        (start.Font, start.Wrap) = ("BodyBold", false);
        start.Object.KeepWidth(80 * scale);
        return (name, start);
    }

    public void ShowFaction(int faction, bool moreThan5Players)
    {
        if (!Open(factionPart, faction)) return;
        // The cast comes after Open, which has let only known numbers through.
        var shown = (Faction)faction;
        emblem.Sprite = HotseatPanelController.GetFactionSprite(faction);
        factionName.Text = Texts.Get($"FactionMat/{shown}");
        factionStart.Text = $"{Sign("Power", MatFaction.GetStartingPower(shown))}  {Sign("CombatCard", MatFaction.GetStartingAmmo(shown))}";
        abilities.Show(shown, moreThan5Players);
    }

    public void ShowMat(int type)
    {
        if (!Open(matPart, type)) return;
        // A mat without a player, made to read its starting values and sections; it takes part in
        // no game.
        var mat = new MatPlayer(null, (PlayerMatType)type);
        matName.Text = Texts.Get($"PlayerMat/{(PlayerMatType)type}");
        matStart.Text = $"{Sign("Popularity", mat.StartingPopularity)}  {Sign("Coin", mat.StartingCoins)}";
        order.Text = string.Format(Texts.Get("Room/MatOrder"), PlayerMatSelectionWindow.GetMatPriority((PlayerMatType)type));
        (string Name, int LowestCost)[] bottomActions = [.. sections.Select((row, i) => ShowSection(row, mat.GetPlayerMatSection(i)!))];
        // The line above has also written the rows, since ShowSection both fills its row and
        // returns the figures compared here.
        int lowest = bottomActions.Min(static action => action.LowestCost);
        // Equal costs share the place: with lowest costs of 2, 1, 1 and 2, the second and the
        // third action are both named.
        IEnumerable<string> best = bottomActions.Where(action => action.LowestCost == lowest).Select(static action => action.Name);
        strength.Text = string.Format(Texts.Get("Room/MatStrength"), string.Join(", ", best));
    }

    /// <returns>the bottom action, and what it costs with all upgrades</returns>
    static (string Name, int LowestCost) ShowSection(SectionRow row, MatPlayerSection section)
    {
        DownAction action = section.ActionDown;
        var cost = (PayResource)action.GetPayAction(0);
        // Coins are the second gain of a bottom action. With a single gain there are none, and the
        // row shows 0.
        int coins = action.GetNumberOfGainActions() > 1 ? action.GetGainAction(1).Amount : 0;
        string name = Texts.Get(PlayerDownActionPresenter.NameOf(action.Type));
        row.Actions.Text = $"{Texts.Get(PlayerTopActionPresenter.NameOf(section.ActionTop.Type))} · {name}";
        (row.Cost.Text, row.Coins.Text) = (Sign($"{cost.ResourceToPay}", cost.Amount), Sign("Coin", coins));
        // The row shows the cost as it is at the start, while the comparison uses the fully
        // upgraded one: 4 with at most 2 upgrades counts as 2.
        return (name, cost.Amount - cost.GetMaxUpgradeLevel());
    }

    /// <summary>There is nothing to tell of what is left to chance.</summary>
    bool Open(SceneObject part, int value)
    {
        // Negative numbers count as unknown too. The panel is then hidden, and the caller returns
        // before it touches any text.
        bool isKnown = value is >= 0 and < Random;
        Object.SetActive(isKnown);
        factionPart.SetActive(part == factionPart);
        matPart.SetActive(part == matPart);
        // Resets the scrolling, so a new choice does not open where the last one was left.
        page.Position = Vector2.One;
        return isKnown;
    }

    public void Hide() => Object.SetActive(false);

    /// <summary>
    /// Yields a sprite tag and the number, so the label that gets it has to read rich text.
    /// </summary>
    static string Sign(string name, int number) => $"<sprite name={name}> {number}";
}
