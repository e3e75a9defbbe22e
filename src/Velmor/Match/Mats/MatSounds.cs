/*
 * Maps each action to a pair of sounds, one for the click on an option and one for the start, and
 * plays a sound through the source for buttons. The two lookups are pure and keep no state; a type
 * without a case of its own falls through to the factory pair.
 */
namespace Velmor.UI;

/// <summary>What is heard when an option is clicked, and when its action begins.</summary>
static class MatSounds
{
    public static void Play(SoundEnum sound) => WorldSFXManager.PlaySound(sound, AudioSourceType.Buttons);

    /// <summary>
    /// Only option 0 counts as the first; other numbers share the second case. Trade with option 1
    /// becomes (Trade, false) and gives the popularity pair, while Produce sounds the same for each
    /// option.
    /// </summary>
    public static (SoundEnum Click, SoundEnum Start) Of(TopActionType action, int option) => (action, option == 0) switch
    {
        (TopActionType.Bolster, true) => (SoundEnum.PlayersBoardBolsterPowerClick, SoundEnum.PlayersBoardBolsterPowerConfrm),
        (TopActionType.Bolster, false) => (SoundEnum.PlayersBoardBolsterAmmoClick, SoundEnum.PlayersBoardBolsterAmmoConfrm),
        (TopActionType.Trade, true) => (SoundEnum.PlayersBoardTradeClick, SoundEnum.PlayersBoardTradeConfrm),
        (TopActionType.Trade, false) => (SoundEnum.PlayersBoardGainPopularityClick, SoundEnum.PlayersBoardGainPopularityConfrm),
        (TopActionType.Produce, _) => (SoundEnum.PlayersBoardProduceClick, SoundEnum.PlayersBoardProduceConfirm),
        (TopActionType.MoveGain, true) => (SoundEnum.PlayersBoardMoveClick, SoundEnum.PlayersBoardMoveConfirm),
        (TopActionType.MoveGain, false) => (SoundEnum.PlayersBoardEarnCashClic, SoundEnum.PlayersBoardEarnCashConfrm),
        _ => (SoundEnum.FactoryActonClick, SoundEnum.FactoryActonChoose),
    };

    public static (SoundEnum Click, SoundEnum Start) Of(DownActionType action) => action switch
    {
        DownActionType.Upgrade => (SoundEnum.PlayersBoardUpgradeClick, SoundEnum.PlayersBoardUpgradeConfrm),
        DownActionType.Deploy => (SoundEnum.PlayersBoardDeplyClick, SoundEnum.PlayersBoardDeplyConfrm),
        DownActionType.Build => (SoundEnum.PlayersBoardBuildClick, SoundEnum.PlayersBoardBuildConfrm),
        DownActionType.Enlist => (SoundEnum.PlayersBoardEnlistClick, SoundEnum.PlayersBoardEnlistConfrm),
        _ => (SoundEnum.FactoryActonClick, SoundEnum.FactoryActonChoose),
    };
}
