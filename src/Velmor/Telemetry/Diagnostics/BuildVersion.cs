/// <summary>Shows which build runs and with which servers it talks.</summary>
public sealed class BuildVersion : Component
{
    /// <summary>Left out, the text of its own object.</summary>
    public Label? buildVersion;

    protected override void OnFirstRun()
    {
        if ((buildVersion ??= Object.Get<Label>()) is { } text) text.Text = BuildVersionUtility.GetBuildVersionWithEndpoint();
    }
}

public static class BuildVersionUtility
{
    public static string GetBuildVersion() => Device.ProgramVersion;

    /// <summary>The servers this build talks to.</summary>
    public static string GetEndpoint() => "Production";

    public static string GetBuildVersionWithEndpoint() => $"{GetBuildVersion()} ({GetEndpoint()})";
}
