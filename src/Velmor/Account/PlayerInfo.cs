/*
 * Keeps the signed-in player in one shared object, which App.Resetting replaces, so don't hold on
 * to it.
 */
using Velmor.Multiplayer.Data;

namespace Velmor.Multiplayer;

/// <summary>The person who is signed in.</summary>
public class PlayerInfo
{
    public static PlayerInfo me = new();

    static PlayerInfo() => App.Resetting += () => me = new();

    public int Faction = -1;
    public bool MapLoaded;
    public PlayerStats PlayerStats = new();
}
