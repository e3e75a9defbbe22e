namespace Velmor.Multiplayer.Data;

public class AdminMessage
{
    /// <summary>The JSON of a <see cref="ServerUpdate"/>.</summary>
    public string Message { get; set; } = "";
    /// <summary>Notices are shown in this order.</summary>
    public long Counter { get; set; }
}

/// <summary>A notice in each language that the servers write.</summary>
public class ServerUpdate
{
    public string English { get; set; } = "";
    public string French { get; set; } = "";
    public string Italian { get; set; } = "";
    public string German { get; set; } = "";
    public string Spanish { get; set; } = "";
    public string Polish { get; set; } = "";
    public string Russian { get; set; } = "";
    public string Brazilian { get; set; } = "";
    public string Japanese { get; set; } = "";
    public string SimplifiedChinese { get; set; } = "";
    public string TraditionalChinese { get; set; } = "";
}

public class ServerMaintenance
{
    public bool InMaintenance { get; set; }
}

public class ServerMaintenancePlan
{
    public bool IsPlanned { get; set; }
    public DateTime StartDateTime { get; set; }
    public DateTime EndDateTime { get; set; }
}
