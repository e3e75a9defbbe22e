using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

public class TrapToken : FactionAbilityToken
{
    public bool Armed { get; set; }
    public PayType Penalty { get; set; }
    public int Amount { get; set; }

    public TrapToken(GameManager? gameManager) : base(gameManager) { }
    public TrapToken(GameManager? gameManager, PayType penalty, int amount) : base(gameManager) { }

    public void OnTokenTriggered(Unit initiator) => throw new NotImplementedException();
    public void OnTokenArmed() => throw new NotImplementedException();
    public void ExecutePenalty(Player player) => throw new NotImplementedException();
    public void RemoveCoins(Player player) => throw new NotImplementedException();
    public void RemovePopularity(Player player) => throw new NotImplementedException();
    public void RemovePower(Player player) => throw new NotImplementedException();
    public void RemoveCards(Player player) => throw new NotImplementedException();
}
