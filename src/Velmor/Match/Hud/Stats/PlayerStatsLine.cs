namespace Velmor.UI;

/// <summary>The numbers of one player in one line or on one plate.</summary>
public sealed class PlayerStatsLine : Component
{
    public Image? emblem;
    /// <summary>The faction on the own plate, the player in the table.</summary>
    public Label? nameText;
    public Image[] stars = [];
    public StatNumber[] numbers = [];
    /// <summary>Shown while the bar is wide.</summary>
    public SceneObject? extension;
    public ContextAreaGainNotification? contextAreaGainNotification;
    public ResourcesGainAnimation? resourceAnimation;
    public Player? player;
    readonly StarMemory starMemory = new();

    /// <param name="tellStars">new ones shine; with several people at one device also those won while another person was shown</param>
    public void UpdateLine(Player player, Sprite? logo, Color starInactive, bool skipAnimation, bool tellStars = false)
    {
        this.player = player;
        if (emblem != null) emblem.Sprite = logo;
        int reached = player.GetNumberOfStars();
        for (int i = 0; i < stars.Length; i++) stars[i].Color = i < reached ? Color.White : starInactive;
        ShowNewStars(player, reached, tellStars);
        foreach (StatNumber number in numbers)
        {
            int before = number.Value;
            number.Show(player, pops: !skipAnimation);
            if (number.Number.Gain is { } gain && number.Value != before) AddAmountToStats(number, number.Value - before, gain, skipAnimation);
        }
    }

    /// <summary>The sixth has its own great moment at the end of the match, and that of an objective flies over from its card.</summary>
    void ShowNewStars(Player player, int reached, bool tell)
    {
        List<StarType> deeds = starMemory.TakeNew(player);
        if (!tell || deeds.Count == 0 || !player.IsHuman || reached >= stars.Length) return;
        for (int i = 0; i < deeds.Count; i++)
        {
            Image place = stars[reached - deeds.Count + i];
            if (deeds[i] == StarType.Objective) StarEarned.Land(place);
            else StarEarned.Show(deeds[i], place);
        }
    }

    void AddAmountToStats(StatNumber number, int amount, GainType gain, bool skip)
    {
        if (gain == GainType.Coin && GameController.GameManager is { } match
            && (match.IsMultiplayer ? match.IsMyTurn() : match.PlayerCurrent is { IsHuman: true }))
            GameController.Instance.playersFactions.HidePassCoinPresenter();
        if (skip || player is not { IsHuman: true }) return;
        if (number.icon is { } icon) resourceAnimation?.SetupResourcesToAnimation(amount, icon.Sprite, icon.Transform.Position);
        if (amount > 0) contextAreaGainNotification?.ShowAnimation(gain, amount);
    }

    /// <summary>For as long as the emblem is held, the mat of this player is shown.</summary>
    public void LogoPressed(bool down) => Object.GetInParents<PlayerStatsPresenter>()?.matPreview?.Visibility(down, player);

    public void StopStatsAnimation() => resourceAnimation?.StopAnimation();
}
