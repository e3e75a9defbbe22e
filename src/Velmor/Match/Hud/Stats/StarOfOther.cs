/*
 * Builds a short-lived canvas for each star: a ribbon with the deed, the faction's emblem and a
 * star with turning rays. Show places it by platform, plays a sound and hands the rest to one
 * tween sequence, which destroys the canvas at its end. No list of open ribbons is kept; they are
 * found by the name of their canvas.
 */
namespace Velmor.UI;

/// <summary>Tells of a star that somebody else has earned: a ribbon in that player's colour, under the players in turn order.</summary>
static class StarOfOther
{
    const float Width = 206, Height = 38, Distance = 44, StarSize = 42, RaysSize = 100, Appear = 0.35f, Held = 2.2f, Leave = 0.3f;
    const string Name = "StarOfOther";

    public static void Show(Player player, StarType goal)
    {
        GameController hub = GameController.Instance;
        // Counted before the new canvas is made, or it would count itself. With two ribbons still
        // open the new one is shifted by 2 * 44 = 88.
        int above = hub.ui!.Transform.Children.Count(child => child.Object.Name == Name);
        SceneObject canvas = Skin.Canvas(Name, CanvasOrder.Popup, hub.ui.Object);
        Label deed = Skin.Ribbon(canvas, "Deed", $"GameScene/{goal}Star");
        SceneObject ribbon = deed.Object.Parent!;
        // On phones the players stand in the lower right corner, elsewhere in the upper left one.
        if (PlatformManager.IsMobile) ribbon.Place(new(1, 0), new(Width, Height), new(-Width / 2 - 16, 136 + above * Distance));
        else
        {
            int players = GameController.GameManager.PlayerCount;
            // The lower end of the list of players, which grows with their number. The ribbon's
            // middle goes 26 below it, so its upper edge keeps 26 - 38 / 2 = 7 free.
            float foot = 8 + players * (PlayerOrderLogo.HeightFor(players) + PlayerOrderLogo.Gap);
            ribbon.Place(new(0, 1), new(Width, Height), new(28 + Width / 2, -foot - 26 - above * Distance));
        }
        FactionLooks.Wear(deed, player.matFaction.faction);
        deed.Fill(50, 4, 24, 4);
        (deed.Wrap, deed.AutoSize) = (false, (9, 15));
        Skin.Picture(ribbon, "Emblem").Place(new(0, 0.5f), new(24), new(36, 0)).Sprite = GameController.factionInfo[player.matFaction.faction].logo;

        Image rays = Skin.Picture(ribbon, "Rays", "Rays").Place(new(0, 0.5f), new(RaysSize), new(4, 2));
        Image star = Skin.Picture(ribbon, "Star", "StarUnlocked").Place(new(0, 0.5f), new(StarSize), new(4, 2));
        (rays.Color, rays.TakesPointerHits, star.TakesPointerHits) = (Color.Hex("#FFE08A"), false, false);
        rays.Object.Add<SimpleUIRotator>().Speed = 20;
        // Only the width starts at zero, so the ribbon unrolls sideways. Star and rays are its
        // children and fold up with it at the end.
        ribbon.Transform.LocalScale = new(0, 1, 1);
        rays.Transform.LocalScale = default;
        star.Transform.LocalScale = default;
        WorldSFXManager.PlaySound(SoundEnum.YouGainInfoV1, AudioSourceType.WorldSfx);
        Tweens.Sequence(canvas)
            .Append(ribbon.Transform.TweenScaleX(1, Appear).Ease(EaseKind.BackOut))
            .Join(star.Transform.TweenScale(1, Appear * 1.5f).Ease(EaseKind.BackOut))
            .Append(rays.Transform.TweenScale(1, Appear))
            .Pause(Held)
            .Append(ribbon.Transform.TweenScaleX(0, Leave))
            .Done(canvas.Destroy);
    }
}
