using PentrixNet.UserInterface.SSO;

namespace PentrixNet.UserInterface;

/// <summary>The templates of the kit's pop-ups. A program may bring others.</summary>
public sealed class InterfaceSkin
{
    public Template<AlertController> AlertController { get; set; } = new(UserInterface.AlertController.Make);
    public Template<SSOManager> SignOn { get; set; } = new(SSOManager.Make);
    public Template<UpdateEmailPopUp> UpdateEmail { get; set; } = new(UpdateEmailPopUp.Make);
    public Template<BannerManager> Banner { get; set; } = new(BannerManager.Make);
    public Template<InterstitialPopup> Interstitial { get; set; } = new(InterstitialPopup.Make);
    public Template<MoreGamesPopup> MoreGames { get; set; } = new(MoreGamesPopup.Make);
    public Template<GameDetailsPopup> GameDetails { get; set; } = new(GameDetailsPopup.Make);

    /// <summary>Taken when the program brings none of its own.</summary>
    public static InterfaceSkin MakeDefault() => new();
}
