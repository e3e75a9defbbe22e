namespace Velmor;

/// <summary>The middle of the upper edge, where one notice at a time is shown. Each asks for its turn until it gets it.</summary>
public static class NoticePlace
{
    static Component? holder;

    static NoticePlace() => App.Resetting += () => holder = null;

    /// <returns>whether the place is the notice's now</returns>
    public static bool Take(Component notice)
    {
        if (holder.Alive() != null && holder != notice) return false;
        holder = notice;
        return true;
    }

    /// <summary>For what nothing may lie over: a notice shown there gives way.</summary>
    public static void Seize(Component owner) => holder = owner;

    public static bool BelongsTo(Component notice) => holder == notice;

    public static void Leave(Component notice)
    {
        if (holder == notice) holder = null;
    }
}
