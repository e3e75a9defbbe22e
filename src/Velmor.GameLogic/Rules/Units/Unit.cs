using System.Globalization;
using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;

namespace Velmor.GameLogic;

/// <summary>One piece on the board: a character, a mech or a worker.</summary>
public abstract class Unit : IXmlSerializable
{
    public Player Owner { get; set; }
    public UnitType UnitType { get; set; }
    /// <summary>The slot of the piece among those drawn on its hex; -1 until the board has given it one.</summary>
    public int IndexOnHex { get; set; } = -1;
    public short MovesLeft { get; set; }
    public short MaxMoveCount { get; set; }
    /// <summary>None while the unit is not on the board.</summary>
    public GameHex? position;
    /// <summary>What the unit carries.</summary>
    public OrderedDictionary<ResourceType, int> resources;
    public int moveAnimationLeft;
    public bool spawnAnimation;
    public bool enemySpawnAnimation;
    /// <summary>Where the unit stood before its current move; -1 for nowhere.</summary>
    public int lastX = -1;
    public int lastY = -1;
    /// <summary>What the unit carried into a battle.</summary>
    public OrderedDictionary<ResourceType, int> savedResources;
    public float rotation;
    /// <summary>The number of the unit among its owner's units of its kind.</summary>
    public int Id { get; set; }

    protected readonly GameManager gameManager;

    protected Unit(GameManager? gameManager, Player? owner, short maxMoveCount)
    {
        this.gameManager = gameManager!;
        Owner = owner!;
        MaxMoveCount = maxMoveCount;
        MovesLeft = maxMoveCount;
        resources = EmptyBackpack();
        savedResources = EmptyBackpack();
    }

    public void AddToBackpack(int oil, int metal, int food, int wood)
    {
        resources[ResourceType.oil] += oil;
        resources[ResourceType.metal] += metal;
        resources[ResourceType.food] += food;
        resources[ResourceType.wood] += wood;
    }

    public virtual void MoveTo(GameHex hex) => position = hex;

    public bool IsOnMap() => position != null;

    /// <summary>Whether the unit stands on the hex, by the place on the grid.</summary>
    public bool StandsOn(GameHex hex) => StandsOn(hex.posX, hex.posY);

    public bool StandsOn(int x, int y) => position != null && position.posX == x && position.posY == y;

    public bool NotMoved() => MovesLeft == MaxMoveCount;

    public void SavePosition()
    {
        lastX = position!.posX;
        lastY = position.posY;
    }

    public void SaveResources() => savedResources = new OrderedDictionary<ResourceType, int>(resources);

    public bool IsMoving() => moveAnimationLeft != 0;

    public void IncreaseMoveAnimationAmount() => moveAnimationLeft++;

    public void DecreaseMoveAnimationAmount()
    {
        if (moveAnimationLeft > 0)
            moveAnimationLeft--;
    }

    public void SetRotation(float angle) => rotation = angle;

    public float GetRotation() => rotation;

    /// <summary>The fourth mech skill of most factions lets their characters and mechs go one hex further.</summary>
    public void UpgradeMaxMoveCount()
    {
        MaxMoveCount++;
        // A loaded match tells how many moves the unit has left.
        if (gameManager is not { GameLoading: true })
            MovesLeft = MaxMoveCount;
    }

    public XmlSchema? GetSchema() => null;

    public virtual void ReadXml(XmlReader reader)
    {
        reader.MoveToContent();
        position = reader.ReadHex(gameManager) ?? position;
        if (reader.Has("LastX"))
        {
            lastX = reader.GetNumber("LastX");
            lastY = reader.GetNumber("LastY");
        }
        if (!gameManager.IsMultiplayer && reader.GetAttribute("UnitRotation") is { } angle)
            rotation = float.Parse(angle, NumberStyles.Any, CultureInfo.InvariantCulture);
        MovesLeft = reader.GetShort("Moves");
        reader.AddResources(resources);
    }

    public virtual void WriteXml(XmlWriter writer)
    {
        writer.WriteHex(position);
        if (lastX != -1)
        {
            writer.WriteNumber("LastX", lastX);
            writer.WriteNumber("LastY", lastY);
        }
        writer.WriteAttributeString("UnitRotation", rotation.ToString(CultureInfo.InvariantCulture));
        writer.WriteNumber("Moves", MovesLeft);
        writer.WriteResources(resources);
    }

    /// <summary>Documents write it in this order, which is not that of a hex (<see cref="ResourceCounts.Zero"/>).</summary>
    static OrderedDictionary<ResourceType, int> EmptyBackpack() => new(4)
    {
        [ResourceType.oil] = 0,
        [ResourceType.metal] = 0,
        [ResourceType.food] = 0,
        [ResourceType.wood] = 0,
    };
}
