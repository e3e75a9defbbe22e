namespace Velmor.GameLogic;

/// <summary>Crossing rivers, the first mech skill of every faction, each in its own way.</summary>
public partial class MatFaction
{
    /// <summary>The terrain is one of those that the faction reaches over a river.</summary>
    public bool CanRiverwalk(HexType to) => SkillUnlocked[RiverwalkSkill] && ((int)to & ~(int)abilities[RiverwalkSkill]) == 0;

    public bool CanRiverwalk(GameHex? from, GameHex? to, Unit unit)
    {
        if (from == null || to == null || !SkillUnlocked[RiverwalkSkill])
            return false;
        return faction switch
        {
            Faction.Dovida => CanRiverwalkDovida(),
            Faction.Raruda => CanRiverwalkRaruda(from, to, unit),
            _ => CanRiverwalk(to.hexType),
        };
    }

    public bool CanRiverwalkAgain() => faction != Faction.Dovida || !riverwalkMoveUsed;

    public void SetRiverwalkUsed(bool used) => riverwalkMoveUsed = used;

    public bool RiverwalkMoveUsed() => riverwalkMoveUsed;

    static bool CanRiverwalkRaruda(GameHex from, GameHex to, Unit unit) => from.HasTunnelAccess(unit) || to.HasTunnelAccess(unit);

    /// <summary>Any river, but once in a move action.</summary>
    bool CanRiverwalkDovida() => !riverwalkMoveUsed;
}
