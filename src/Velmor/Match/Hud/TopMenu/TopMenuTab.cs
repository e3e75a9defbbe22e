namespace Velmor.UI;

/// <summary>The tabs of the phones' top menu, from the top.</summary>
public enum TopMenuTab { Stars, Tracks, Stats, Score, Structures, Objectives, Faction }
