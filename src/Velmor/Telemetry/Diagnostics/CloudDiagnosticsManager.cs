/*
 * Keeps a register of providers that add facts to crash reports, and tells each one when it joins
 * or leaves. The manager itself never asks for data: the default provider writes its build tag
 * when OnRegister is called and blanks it when OnUnregister is. That provider registers and
 * unregisters itself as its component is switched on and off.
 */
namespace Velmor.CloudDiagnostics;

/// <summary>Adds facts to crash reports while it is registered.</summary>
public interface ICloudDiagnosticsDataProvider
{
    void UpdateDiagnosticData();
    void OnRegister();
    void OnUnregister();
}

/// <summary>Knows who adds facts to crash reports. Lives as long as the program.</summary>
public sealed class CloudDiagnosticsManager : SingletonMono<CloudDiagnosticsManager>
{
    /// <summary>
    /// Keeps the order of registration for the debug listing, while the set below finds duplicates.
    /// Both have to change together.
    /// </summary>
    readonly List<ICloudDiagnosticsDataProvider> dataProvidersList = [];
    readonly HashSet<ICloudDiagnosticsDataProvider> dataProvidersHashSet = [];

    public void RegisterDataProvider(ICloudDiagnosticsDataProvider provider)
    {
        // Add returns false for a provider already known, so OnRegister is not called a second
        // time.
        if (!dataProvidersHashSet.Add(provider))
        {
            Log.Error($"{provider.GetType().Name} is already registered!");
            return;
        }
        dataProvidersList.Add(provider);
        provider.OnRegister();
    }

    public void UnregisterDataProvider(ICloudDiagnosticsDataProvider provider)
    {
        if (!dataProvidersHashSet.Remove(provider))
        {
            Log.Error($"Failed to remove data provider: {provider.GetType().Name}. Was it added?");
            return;
        }
        dataProvidersList.Remove(provider);
        provider.OnUnregister();
    }

    public void DebugListRegisteredDataProviders()
    {
        IEnumerable<string> names = dataProvidersList.Select((provider, index) => $"[{index}] {provider.GetType().Name}");
        Log.Info(string.Join('\n', names.Prepend($"There are {dataProvidersList.Count} data providers:")));
    }

    /// <summary>Makes a report on purpose: one error that is logged and one that nobody handles.</summary>
    public void DebugTestCloudDiagnostics()
    {
        // Two ways into the crash reports are tried: an exception handed to the log, and below one
        // that is thrown to the caller.
        Log.Exception(new InvalidOperationException("Cloud Diagnostics exception 3 test!"));
        Log.Info("Testing manually caused exception.");
        throw new ArgumentOutOfRangeException(nameof(DebugTestCloudDiagnostics), "This error is a test.");
    }

    protected override void OnCreated() => Object.SurviveSceneChanges();
}

/// <summary>Names the build in crash reports.</summary>
public sealed class CloudDiagnosticsDefaultDataProvider : Component, ICloudDiagnosticsDataProvider
{
    /// <summary>
    /// Read only when the data is written, so a later change shows after the next
    /// UpdateDiagnosticData.
    /// </summary>
    public string buildTag = "Default";
    /// <summary>
    /// Changed only by the manager's callbacks. If there was no manager on enabling it stays false,
    /// and the next enabling tries again.
    /// </summary>
    bool isRegistered;

    public void UpdateDiagnosticData() => CrashReporter.SetUserMetadata("buildTag", isRegistered ? buildTag : "");

    public void OnRegister()
    {
        isRegistered = true;
        UpdateDiagnosticData();
    }

    public void OnUnregister()
    {
        isRegistered = false;
        UpdateDiagnosticData();
    }

    protected override void OnEnabled()
    {
        if (!isRegistered) CloudDiagnosticsManager.Instance?.RegisterDataProvider(this);
    }

    protected override void OnDisabled()
    {
        // The manager may already be gone, for instance while the program ends; then nothing is
        // unregistered and the tag stays.
        if (isRegistered) CloudDiagnosticsManager.Instance?.UnregisterDataProvider(this);
    }
}
