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

    public static void Leave(Component notice)
    {
        if (holder == notice) holder = null;
    }
}
