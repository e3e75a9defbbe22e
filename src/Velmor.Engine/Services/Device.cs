using System.Globalization;
using System.Net.NetworkInformation;
using System.Reflection;

namespace Velmor.Engine;

public enum DeviceKind { Desktop, Handheld }

/// <summary>The machine and the program that runs on it. Tests set what they need.</summary>
public static class Device
{
    static string? id;
    static bool? networkReachable;
    static (bool Reachable, double At) lastLook = (false, double.NegativeInfinity);

    static Device()
    {
        App.Resetting += Reset;
        Reset();
    }

    public static string Model { get; set; } = "";
    public static string Name { get; set; } = "";
    public static DeviceKind Kind { get; set; }
    /// <summary>In megabytes.</summary>
    public static int Memory { get; set; }
    public static string OperatingSystem { get; set; } = "";
    /// <summary>The system's language as a code such as "en" or "pt-BR".</summary>
    public static string Language { get; set; } = "";
    public static string ProgramName { get; set; } = "";
    public static string ProgramVersion { get; set; } = "";

    /// <summary>Stays the same for this profile. It says nothing about the machine.</summary>
    public static string Id
    {
        get => id ??= ReadId();
        set => id = value;
    }

    public static bool NetworkReachable
    {
        get => networkReachable ?? LookForNetwork();
        set => networkReachable = value;
    }

    /// <summary>Screens ask in every frame, and asking the system takes a while.</summary>
    static bool LookForNetwork()
    {
        double now = Clock.RealTime;
        if (now - lastLook.At is < 0 or > 1) lastLook = (NetworkInterface.GetIsNetworkAvailable(), now);
        return lastLook.Reachable;
    }

    static string ReadId()
    {
        string fresh = Guid.NewGuid().ToString("N");
        if (App.BackEnd == null) return fresh;
        string file = Path.Combine(Folders.Persistent, "device.txt");
        try
        {
            if (File.Exists(file) && Guid.TryParse(File.ReadAllText(file).Trim(), out Guid known)) return known.ToString("N");
            SafeFile.Write(file, System.Text.Encoding.ASCII.GetBytes(fresh));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The device's id cannot be kept: {error.Message}");
        }
        return fresh;
    }

    static void Reset()
    {
        (id, networkReachable, Kind) = (null, null, DeviceKind.Desktop);
        Model = System.Runtime.InteropServices.RuntimeInformation.ProcessArchitecture.ToString();
        Name = Environment.MachineName;
        Memory = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);
        OperatingSystem = System.Runtime.InteropServices.RuntimeInformation.OSDescription;
        Language = CultureInfo.CurrentUICulture.Name;   // on Windows the installed one is that of dates and numbers
        ProgramName = "Velmor";
        ProgramVersion = Assembly.GetExecutingAssembly().GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion ?? "";
    }
}
