using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;
using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

public delegate void EnableInputForPayAction(PayAction action);
public delegate void EnableInputForGainAction(GainAction action);
public delegate void OnBreakSectionAction();
public delegate void ReportEndOfAction();
public delegate void DisableActionInputAction();

public partial class ActionManager(GameManager gameManager) : IXmlSerializable
{
#pragma warning disable CS0067
    public static event EnableInputForPayAction? InputForPayAction;
    public static event EnableInputForGainAction? InputForGainAction;
    public static event OnBreakSectionAction? BreakActionInput;
    public event ReportEndOfAction? SectionActionFinished;
    public static event DisableActionInputAction? DisableActionInput;
#pragma warning restore CS0067

    private readonly GameManager gameManager = gameManager;

    public void SetSectionAction(SectionAction section, IActionProxy? actionProxy, int gainActionId) => throw new NotImplementedException();
    public void PrepareNextAction() => throw new NotImplementedException();
    public void BreakSectionAction(bool onLoad) => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();
    public void SetActionProxy(IActionProxy? proxy) => throw new NotImplementedException();
    public bool SectionActionSelected() => throw new NotImplementedException();
    public void PrepareNextPayAction() => throw new NotImplementedException();
    public void PrepareNextGainAction() => throw new NotImplementedException();
    public void RunGainActions() => throw new NotImplementedException();
    public void PrepareInputForGainAction(GainAction action) => throw new NotImplementedException();
    public void HandleAutomaticGain(GainAction action) => throw new NotImplementedException();
    public void GainRecruitBonus(Player player) => throw new NotImplementedException();
    public bool SetPayAction(PayAction action) => throw new NotImplementedException();
    public bool SetGainAction(GainAction action) => throw new NotImplementedException();
    public bool SetBonusAction(GainAction action) => throw new NotImplementedException();
    public void PreparePreviousAction() => throw new NotImplementedException();
    public PayAction? GetLastPayAction() => throw new NotImplementedException();
    public GainAction? GetLastBonusAction() => throw new NotImplementedException();
    public GainAction? GetLastSelectedGainAction() => throw new NotImplementedException();
    public int GetGainActionId() => throw new NotImplementedException();
    public bool MoreHumanPlayersToGetBonus() => throw new NotImplementedException();
    public XmlSchema? GetSchema() => null;
    public void ReadXml(XmlReader reader) => throw new NotImplementedException();
    public void WriteXml(XmlWriter writer) => throw new NotImplementedException();
    protected void CreateActionInfo(string[] infoList) => throw new NotImplementedException();
}
