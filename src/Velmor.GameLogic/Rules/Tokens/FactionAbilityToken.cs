using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;

namespace Velmor.GameLogic;

/// <summary>A token of a faction. It lies in the faction's supply until it is placed, and then stays on its hex.</summary>
public class FactionAbilityToken : IXmlSerializable
{
    public Player? Owner { get; set; }
    /// <summary>None while the token is in the supply.</summary>
    public GameHex? Position { get; set; }
    /// <summary>None for a mat that is only shown.</summary>
    protected readonly GameManager? gameManager;

    public FactionAbilityToken(GameManager? gameManager) => this.gameManager = gameManager;

    public override string ToString()
    {
        var owner = Owner == null ? "null" : Owner.matFaction.faction.ToString();
        var position = Position == null ? "null" : $"{Position.hexType}(X:{Position.posX}, Y:{Position.posY})";
        return $"Owner: {owner}. Position on: {position}.";
    }

    public virtual void OnTokenPlaced() { }

    public virtual TokenActionLogInfo CreateLogInfo(TokenActionType actionType, Unit? unit) => new(gameManager!)
    {
        Type = LogInfoType.TokenAction,
        ActionPlacement = ActionPositionType.Other,
        PlayerAssigned = (Owner ?? unit?.Owner)?.matFaction.faction ?? default,
        token = this,
        action = actionType,
        unit = unit,
    };

    public void SetOwner(Player? owner) => Owner = owner;
    public bool CanTokenBePlaced(GameHex gameHex) => gameHex.Token == null;
    public bool IsTokenPlaced() => Position != null;

    /// <summary>Lays the token on a free hex; a placement read from a saved game happens silently.</summary>
    public void PlaceToken(GameHex gameHex, bool placedOnSave)
    {
        if (!CanTokenBePlaced(gameHex))
            return;
        Position = gameHex;
        gameHex.Token = this;
        if (!placedOnSave)
            OnTokenPlaced();
    }

    /// <summary>This device made the move, so it tells the others.</summary>
    protected bool ReportsPlacement => gameManager is { GameLoading: false } && gameManager.IsMyTurn();

    public virtual XmlSchema? GetSchema() => null;

    public virtual void ReadXml(XmlReader reader)
    {
        Position = null;
        if (reader.Has("X"))
            PlaceToken(gameManager!.ReadHex(reader), placedOnSave: true);
    }

    /// <summary>Writes the token's whole element.</summary>
    public virtual void WriteXml(XmlWriter writer)
    {
        writer.WriteStartElement(GetType().Name);
        if (Position != null)
            writer.WriteHex(Position);
        WriteAttributes(writer);
        writer.WriteEndElement();
    }

    protected virtual void WriteAttributes(XmlWriter writer) { }
}
