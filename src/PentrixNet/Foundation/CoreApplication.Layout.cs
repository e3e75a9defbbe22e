/*
 * Builds the kit's root object and returns the CoreApplication on it. The build function adds that
 * component, fills in its parameters and languages, and puts the managers beside it on the same
 * object. CoreApplication._Initialize depends on this: it throws without NetworkParameters and
 * logs an error for a manager it looks for and does not find. A new manager that it looks up as a
 * sibling has to be added here too.
 */
using PentrixNet.Analytics;
using PentrixNet.Foundation.Localization;
using PentrixNet.Network;
using PentrixNet.UserInterface;
using PentrixNet.Utils;

namespace PentrixNet.Foundation;

public sealed partial class CoreApplication
{
    /// <summary>Starts the kit for the rest of the run.</summary>
    /// <param name="networkParameters">read at each request, so that they may be filled in later</param>
    /// <param name="defaultAvatar">for users without a picture of their own</param>
    public static CoreApplication Launch(IKitHost host, NetworkParameters networkParameters, Sprite? defaultAvatar = null)
    {
        // Set before the build, so components that ask for the host while they are being made
        // already find it.
        Host = host;
        return new Template<CoreApplication>(_ =>
        {
            var root = new SceneObject("PentrixNet");
            var application = root.Add<CoreApplication>();
            application.NetworkParameters = networkParameters;
            // Replaces the property's default, which is en_US alone. _Initialize hands this list
            // to the LocalizationManager.
            application.supportedLanguages =
            [
                LocalizationManager.Language.en_US, LocalizationManager.Language.fr_FR, LocalizationManager.Language.it_IT, LocalizationManager.Language.de_DE,
                LocalizationManager.Language.es_ES, LocalizationManager.Language.ru_RU, LocalizationManager.Language.ja_JP, LocalizationManager.Language.zh_CHS,
                LocalizationManager.Language.zh_CHT, LocalizationManager.Language.pt_PT, LocalizationManager.Language.nl_NL,
            ];
            root.Add<SceneTransitionManager>();
            root.Add<EventManager>();
            root.Add<AnalyticsManager>();
            root.Add<AvatarManager>().defaultAvatar = defaultAvatar ?? KitLook.Picture("DefaultAvatar");
            // _Initialize would add this component if it were absent, but would not give it an
            // input.
            root.Add<UINavigationManager>().navigationInput = new DefaultUINavigationInput();
            root.Add<CommunityHubLauncher>();
            return application;
        }).Make();
    }
}
