/*
 * Creates the canvas for the turn and hands its pieces to the GameController, which must already
 * be in the scene. Build makes the round counter and the four notices, and AddCorner places a
 * corner at the bottom that AddHint and AddButton then fill. Hint, glow and notices start
 * inactive; nothing here decides when they appear, so they are switched on through the references
 * stored on the controller.
 */
namespace Velmor;

/// <summary>The end-turn button with its hint, the round, and the notices that somebody else is awaited.</summary>
static class TurnScene
{
    public static void Build(Scene scene)
    {
        var hub = scene.First<GameController>()!;
        SceneObject turn = Skin.Canvas("Turn", CanvasOrder.Hud, scene.Find("Ui"));

        SceneObject round = Skin.Panel(turn, "TurnCounter");
        // The anchor is the upper right corner, so the negative offsets lead inward from there.
        if (PlatformManager.IsMobile) round.Place(new(1, 1), new(76, 32), new(-177, -24));
        else round.Place(new(1, 1), new(92, 30), new(-166, -26));
        hub.TurnCounter = Skin.Title(round, "Text").Fill(7, 0, 7, 0);
        (hub.TurnCounter.AutoSize, hub.TurnCounter.Wrap) = ((8, 15), false);

        AddCorner(hub, Skin.Group(turn, "EndTurnCorner"));

        hub.waitInfoEncounter = Notice(turn, "WaitForEncounter", "GameScene/WaitForOpponent");
        hub.waitInfoFactory = Notice(turn, "WaitForFactory", "GameScene/WaitForOpponent");
        hub.waitInfoRecruit = Notice(turn, "WaitForRecruit", "GameScene/WaitForOpponent");
        hub.NoMoreBattleAmmoInfo = Notice(turn, "NoMoreCombatCards", "GameScene/NoMoreCombatCards");
    }

    static void AddCorner(GameController hub, SceneObject corner)
    {
        hub.endTurnCorner = corner;
        corner.Add<Canvas>().Order = CanvasOrder.Hud;
        corner.Rect.AnchorMin = corner.Rect.AnchorMax = new(0.5f, 0);
        (corner.Rect.Pivot, corner.Rect.SizeDelta) = (default, new(MatMeasures.SectionWidth, 44));
        // The anchor is the middle of the bottom edge and the pivot the corner's own lower left,
        // so half the row width is taken off: a LeftOf of 0 would start RowWidth / 2 left of the
        // middle.
        corner.Rect.AnchoredPosition = new(MatMeasures.LeftOf(MatPlayer.FactorySection) - MatMeasures.RowWidth / 2, MatMeasures.Edge);
        if (PlatformManager.IsMobile)
        {
            // Replaces the anchors, pivot, size and position set above: the corner now hangs in
            // the lower right, and the negative x keeps it Edge away from the side.
            corner.Rect.AnchorMin = corner.Rect.AnchorMax = corner.Rect.Pivot = new(1, 0);
            (corner.Rect.SizeDelta, corner.Rect.AnchoredPosition) = (new(MatMeasures.SectionWidth, 57), new(-MatMeasures.Edge, MatMeasures.Edge));
        }

        AddHint(hub, corner);
        AddButton(hub, corner);
    }

    /// <summary>Tells why the turn cannot end yet.</summary>
    static void AddHint(GameController hub, SceneObject corner)
    {
        // Above the objectives that stand over the button; on phones beside it, because the slip that it may speak of is above.
        hub.endTurnShade = Skin.Panel(corner, "EndTurnHint").Place(new(0.5f, 0), new(MatMeasures.SectionWidth, 44), new(0, 130));
        // This second Place overrides the first. With a centred pivot, half the width plus 5
        // leaves a gap of 5 to the corner's left edge.
        if (PlatformManager.IsMobile) hub.endTurnShade.Place(new(0, 0.5f), new(MatMeasures.SectionWidth, 44), new(-MatMeasures.SectionWidth / 2 - 5, 0));
        hub.endTurnShade.Add<Canvas>().Order = CanvasOrder.Hud + 1;   // over the mat and the latest actions
        hub.endTurnHint = Skin.Text(hub.endTurnShade, "Text", size: 11.5f).Fill(8, 5, 8, 4);
        // What lies below it can be clicked all the same.
        hub.endTurnShade.Get<Image>()!.TakesPointerHits = hub.endTurnHint.TakesPointerHits = false;
        (hub.endTurnHint.Align, hub.endTurnHint.AutoSize) = (Alignment.MiddleCenter, (8, 11.5f));
        // Panel and text are switched off separately, so showing the hint takes both; the panel
        // alone would be empty.
        hub.endTurnShade.SetActive(false);
        hub.endTurnHint.Object.SetActive(false);
    }

    static void AddButton(GameController hub, SceneObject corner)
    {
        hub.endTurn = hub.Object.Add<EndTurnControl>();
        hub.endTurnButton = Skin.Button(corner, "EndTurn", "GameScene/EndTurn", ButtonKind.Main).Fill();
        hub.endTurnButtonText = hub.endTurnButton.Label!;
        hub.endTurnButton.Click.Bind(hub.PopupWindowsBeforeNextTurn);
        if (!PlatformManager.IsMobile) hub.endTurnButton.Object.Add<PointerEventsController>().buttonHoover += () =>
        {
            // Asked at each hover, not once at the start, so a button that cannot be pressed stays
            // silent.
            if (hub.endTurnButton.Interactable) WorldSFXManager.PlaySound(SoundEnum.EndOfTurnHover, AudioSourceType.Buttons);
        };
        hub.endTurnGlow = Skin.Rim(hub.endTurnButton.Object, Color.Hex("#FFD36A"));
        hub.endTurnGlow.Object.Add<BreathingRim>().Strongest = 1;   // the one thing that is left to do
        hub.endTurnGlow.Object.SetActive(false);
        // Lies over the button while it cannot be pressed.
        var hint = Skin.Group(corner, "EndTurnHintButton").Add<Button>();
        // Invisible, yet needed: pointer hits land on an image, and without one the clicks meant
        // for the hint would pass through.
        hint.Object.Add<Image>().Color = Color.Clear;
        hint.Click.Bind(hub.EndTurnHint);
        hub.endTurnHintButton = hint.Object;
    }

    /// <summary>
    /// Every notice gets the same place under the top edge, so two shown at once would cover each
    /// other.
    /// </summary>
    static SceneObject Notice(SceneObject parent, string name, string term)
    {
        SceneObject notice = Skin.Panel(parent, name).Place(new(0.5f, 1), new(220, 30), new(0, -70));
        Skin.Text(notice, "Label", term).Align = Alignment.MiddleCenter;
        notice.SetActive(false);
        return notice;
    }
}
