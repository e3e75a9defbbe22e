namespace Velmor;

/// <summary>The middle of the upper edge, where one notice at a time is shown. Each asks for its turn until it gets it.</summary>
public static class NoticePlace
{
    static Component? holder;

    /// <summary>Something is chosen under it: notices wait, or they would lie over it.</summary>
    public static bool IsInUse { get; set; }

    static NoticePlace() => App.Resetting += () => (holder, IsInUse) = (null, false);

    /// <returns>whether the place is the notice's now</returns>
    public static bool Take(Component notice)
    {
        if (IsInUse || holder.Alive() != null && holder != notice) return false;
        holder = notice;
        return true;
    }

    /// <summary>For what nothing may lie over: a notice shown there gives way.</summary>
    public static void Seize(Component owner) => holder = owner;

    /// <summary>Otherwise a notice that is shown has to give way.</summary>
    public static bool BelongsTo(Component notice) => holder == notice && !IsInUse;

    public static void Leave(Component notice)
    {
        if (holder == notice) holder = null;
    }
}
