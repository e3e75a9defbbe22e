using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>One column of a player mat: a top action above a bottom action.</summary>
public class MatPlayerSection : Card
{
    /// <summary>None on a section that no mat has.</summary>
    public TopAction ActionTop { get; protected set; } = null!;

    /// <summary>None on a section that no mat has.</summary>
    public DownAction ActionDown { get; protected set; } = null!;

    public MatPlayerSection() { }

    public MatPlayerSection(TopAction topAction, DownAction downAction)
    {
        ActionTop = topAction;
        ActionDown = downAction;
    }

    public MatPlayerSection(PlayerMatType type, int sectionId, GameManager? gameManager)
    {
        if (PlayerMatTable.GetSection(type, sectionId) is not { } section)
            return;
        ActionTop = new TopAction(gameManager, section.Top);
        ActionDown = new DownAction(gameManager, (DownActionType)sectionId, section.Cost, section.CostUpgrades, section.Coins);
        AddSpecialties(type, sectionId, gameManager);
    }

    public void SetPlayer(Player player)
    {
        ActionTop?.SetPlayer(player);
        ActionDown?.SetPlayer(player);
    }

    /// <summary>Some lessons and missions start with upgrades made or with costs on the production.</summary>
    void AddSpecialties(PlayerMatType type, int sectionId, GameManager? gameManager)
    {
        switch (type, sectionId)
        {
            case (PlayerMatType.Campaign01, 0):
                ActionTop.GetGainAction(1).Upgrade();
                break;
            case (PlayerMatType.Campaign01, 1 or 3):
                ActionTop.GetGainAction(0).Upgrade();
                ActionTop.GetGainAction(1).Upgrade();
                break;
            case (PlayerMatType.Tutorial02Dezevez, 2):
                ActionTop.AddPayAction(new PayPopularity(gameManager, 1, 0, false, false));
                ActionTop.AddPayAction(new PayPower(gameManager, 1, 0, false));
                break;
            case (PlayerMatType.Tutorial05Player, 2):
                ActionTop.AddPayAction(new PayPower(gameManager, 1, 0, false));
                ActionTop.AddPayAction(new PayPopularity(gameManager, 1, 0, false, false));
                break;
        }
    }
}
