/*
 * Builds the phones' page of extras, with its back button, four sign buttons and the privacy
 * toggle, and hands it back switched off. Make binds the buttons to handlers in the other half of
 * the class. Those handlers open pages that Make is not given, so LeadTo has to pass them in
 * before the first click.
 */
namespace Velmor.UI;

public sealed partial class ExtrasPanelMobile
{
    /// <summary>On it the player also takes the consent to the privacy policy back.</summary>
    public Toggle PrivacyToggle { get; private set; } = null!;

    public static ExtrasPanelMobile Make(SceneObject canvas, Action leave)
    {
        Page page = Skin.Page(canvas, "Extras", "MainMenu/Extras");
        page.BackButton.Click.Bind(leave);
        page.CanBeLow = true;
        var extras = page.Object.Add<ExtrasPanelMobile>();
        (string Name, string Icon, Action Click)[] entries =
        [
            ("Learn", "Book", extras.OnTutorialButtonClicked), ("Album", "Cards", extras.OnAlbumButtonClicked),
            ("Figures", "Figure", extras.OnShowroomButtonClicked), ("Statistics", "Chart", extras.OnStatsButtonClicked),
        ];
        const float width = 380, height = 120, gap = 16;
        for (int i = 0; i < entries.Length; i++)
        {
            // Two columns filled row by row around the centre: i % 2 picks the column, the
            // whole-number division i / 2 the row. Steps are 396 across and 136 down, so entry 0
            // lies at (-198, 68) and entry 3 at (198, -68).
            var place = new Vector2((i % 2 - 0.5f) * (width + gap), (0.5f - i / 2) * (height + gap));
            Button button = Skin.SignButton(page.Sheet, entries[i].Name, "MainMenu/" + entries[i].Name, entries[i].Icon, 44);
            button.Place(new(0.5f), new(width, height), place);
            button.Label.AutoSize = (14, 24);
            button.Click.Bind(entries[i].Click);
        }
        extras.PrivacyToggle = Skin.Toggle(page.Sheet, "Privacy", "Account/AgreeToPolicy").AtFoot(94, 470, 380, 36);
        page.Object.SetActive(false);
        return extras;
    }

    /// <summary>The pages that stand on the menu's canvas too, and what lies behind them.</summary>
    public void LeadTo(SceneObject lessons, SceneObject cards, SceneObject statistics, SceneObject start) =>
        (campaignMenu, album, stats, soundAndOptions) = (lessons, cards, statistics, start);
}
