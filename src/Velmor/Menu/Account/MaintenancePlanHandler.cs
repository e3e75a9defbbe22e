/*
 * Asks the maintenance endpoint for the next planned downtime and shows it in a popup. The first
 * run of the handler sends the request, OnAnswer parses the JSON, and a plan marked as planned
 * fills the text and opens the popup. The flag in ServerInfoPlanDisplayed is shared by all
 * handlers of a run, so a later handler does not ask again once a plan has been shown.
 */
using System.Globalization;
using Newtonsoft.Json;
using Velmor;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Data;

namespace Assets.Scripts.Multiplayer;

/// <summary>What this run of the program has told already.</summary>
public sealed class ServerInfoPlanDisplayed
{
    static ServerInfoPlanDisplayed? instance;

    /// <summary>
    /// A reset of the app drops the instance, so the next GetInstance makes a new one whose flag is
    /// false again.
    /// </summary>
    static ServerInfoPlanDisplayed() => App.Resetting += () => instance = null;

    public static ServerInfoPlanDisplayed GetInstance() => instance ??= new();

    public bool InfoPlanDisplayed { get; set; }
}

/// <summary>Tells once in a run when the servers will be looked after next.</summary>
public sealed class MaintenancePlanHandler : Component
{
    SceneObject serverInfoPopup = null!;
    Label serverInfoPopupText = null!;

    public static readonly Template<MaintenancePlanHandler> Template = new(canvas =>
    {
        SceneObject place = Skin.Group(canvas, "ServerInfo");
        // The handler sits on the outer group and not on the form, so hiding the popup leaves the
        // handler itself active.
        var handler = place.Add<MaintenancePlanHandler>();
        Form form = Skin.Form(place, "Maintenance", "Account/MaintenanceTitle");
        form.AddSign("Wrench");
        handler.serverInfoPopupText = form.AddText("Text");
        form.AddFoot("Common/Ok", handler.ClosePopup);
        form.ErrorLine.Object.SetActive(false);
        handler.serverInfoPopup = form.Object;
        handler.serverInfoPopup.SetActive(false);
        return handler;
    });

    protected override void OnFirstRun()
    {
        if (!ServerInfoPlanDisplayed.GetInstance().InfoPlanDisplayed && ServerEndpoints.AzureFunctionsEndpoint != "") CheckIfMaintenancePlanned();
    }

    public void CheckIfMaintenancePlanned() => RequestController.RequestGetCallForAzureFunction("MaintenancePlanned?", OnAnswer,
        error => Log.Error($"Nobody knows when the servers will be looked after: {error.Message}"));

    void OnAnswer(string text)
    {
        // The answer comes later, when the menu with its label and popup may already be gone.
        if (IsDestroyed) return;
        ServerMaintenancePlan? plan;
        try
        {
            plan = GameSerializer.JsonMessageDeserializerWithStringDeserialization<ServerMaintenancePlan>(text);
        }
        catch (JsonException error)
        {
            Log.Error($"The plan to look after the servers cannot be read: {error.Message}");
            return;
        }
        // A JSON null gives a null plan and counts as not planned. The flag then stays false, so a
        // handler made later asks again.
        bool isPlanned = ServerInfoPlanDisplayed.GetInstance().InfoPlanDisplayed = plan is { IsPlanned: true };
        if (isPlanned) FormatAndChangeServerInfoPopupText(plan!.StartDateTime, plan.EndDateTime);
        serverInfoPopup.SetActive(isPlanned);
    }

    /// <summary>
    /// The times are printed as they come, with GMT as fixed text and no conversion: "08:00 - 10:30
    /// GMT" after the day of the start.
    /// </summary>
    public void FormatAndChangeServerInfoPopupText(DateTime start, DateTime end) => serverInfoPopupText.Text = string.Format(CultureInfo.InvariantCulture,
        "{0}{1}{2:dd.MM.yyyy HH:mm} - {3:HH:mm} GMT", Texts.Get("MainMenu/ServerMaintenancePlan"), Environment.NewLine, start, end);

    public void ClosePopup() => serverInfoPopup.SetActive(false);
}
