namespace Velmor.UI;

/// <summary>
/// The older chat of phones, without limit and without what was said before. No scene brings it along; phones use
/// <see cref="ChatUIMobile"/>.
/// </summary>
public sealed class MobileChat : ChatPanel
{
    public static MobileChat Instance => Scenes.FindFirst<MobileChat>()!;
    public static bool IsSupported => Scenes.FindFirst<MobileChat>() != null;

    public static MobileChat Make(SceneObject parent, bool isGlobal) => InLobby<MobileChat>(parent, isGlobal);
}
