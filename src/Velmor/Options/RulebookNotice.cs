/// <summary>Says where the rulebook lies when no program on this device opens it. The path can be marked and copied.</summary>
public static class RulebookNotice
{
    public static void Show(string file)
    {
        SceneObject canvas = PlatformCanvasScaler.FitToPhone(Skin.Canvas("RulebookNotice", CanvasOrder.Top));
        Form notice = Skin.Form(canvas, "Notice", "Options/Rulebook");
        notice.AddText("Text", "Options/RulebookNotOpened");
        InputField path = notice.AddField("Path", "", file.Length);
        (path.Text, path.ReadOnly) = (file, true);
        notice.AddFoot("Common/Ok", canvas.Destroy);
    }
}
