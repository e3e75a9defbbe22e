namespace PentrixNet.Foundation;

/// <summary>A message for whoever registered for its name. Derived classes carry more.</summary>
public class Notification(string name, object? subject = null)
{
    public string Name { get; protected set; } = name;
    /// <summary>Whom or what it is about.</summary>
    public object? Subject { get; protected set; } = subject;
}

public delegate void NotificationHandler(Notification notification);

/// <summary>Hands notifications to their observers. It keeps observers and subjects alive until they are removed.</summary>
public sealed class NotificationCenter
{
    sealed record NotificationInvoker(NotificationEntry Entry, object? Subject, object Observer, NotificationHandler? Action);

    /// <summary>The registrations for one name, in their order.</summary>
    sealed class NotificationEntry(string notificationName)
    {
        readonly Dictionary<object, List<NotificationInvoker>> _subjectToInvokers = [];
        readonly List<NotificationInvoker> _globalInvokers = [];

        internal string NotificationName => notificationName;
        internal bool IsEmpty => _globalInvokers.Count == 0 && _subjectToInvokers.Count == 0;

        internal void AddInvoker(NotificationInvoker invoker)
        {
            if (invoker.Subject == null) _globalInvokers.Add(invoker);
            else if (_subjectToInvokers.TryGetValue(invoker.Subject, out List<NotificationInvoker>? known)) known.Add(invoker);
            else _subjectToInvokers[invoker.Subject] = [invoker];
        }

        internal void RemoveInvoker(NotificationInvoker invoker)
        {
            List<NotificationInvoker> list = invoker.Subject == null ? _globalInvokers : _subjectToInvokers[invoker.Subject];
            list.RemoveAt(list.FindIndex(other => ReferenceEquals(other, invoker)));
            if (invoker.Subject != null && list.Count == 0) _subjectToInvokers.Remove(invoker.Subject);
        }

        /// <summary>Handlers may register and remove meanwhile, so each list is copied just before its own pass.</summary>
        internal void PostNotification(Notification notification)
        {
            if (notification.Subject != null && _subjectToInvokers.TryGetValue(notification.Subject, out List<NotificationInvoker>? concerned))
                foreach (NotificationInvoker invoker in concerned.ToArray()) invoker.Action?.Invoke(notification);
            foreach (NotificationInvoker invoker in _globalInvokers.ToArray()) invoker.Action?.Invoke(notification);
        }
    }

    readonly Dictionary<string, NotificationEntry> _notificationNameToEntry = [];
    readonly Dictionary<object, List<NotificationInvoker>> _observerToInvokers = [];

    /// <param name="subject">left out: hears about every subject</param>
    public void AddObserver(object observer, string notificationName, NotificationHandler? handler, object? subject = null)
    {
        if (!_notificationNameToEntry.TryGetValue(notificationName, out NotificationEntry? entry))
            entry = _notificationNameToEntry[notificationName] = new(notificationName);
        var invoker = new NotificationInvoker(entry, subject, observer, handler);
        entry.AddInvoker(invoker);
        if (_observerToInvokers.TryGetValue(observer, out List<NotificationInvoker>? known)) known.Add(invoker);
        else _observerToInvokers[observer] = [invoker];
    }

    public void RemoveObserver(object observer) => Remove(observer, static _ => true);

    /// <param name="subject">left out: all registrations for the name, whatever their subjects</param>
    public void RemoveObserver(object observer, string notificationName, object? subject = null) =>
        Remove(observer, invoker => Matches(invoker, notificationName, subject));

    public void RemoveAllObservers()
    {
        _notificationNameToEntry.Clear();
        _observerToInvokers.Clear();
    }

    public bool HasObserver(object observer, string notificationName, object? subject = null) =>
        _observerToInvokers.TryGetValue(observer, out List<NotificationInvoker>? invokers)
            && invokers.Exists(invoker => Matches(invoker, notificationName, subject));

    public void PostNotification(string notificationName, object? subject = null) => PostNotification(new Notification(notificationName, subject));

    public void PostNotification(Notification notification)
    {
        if (_notificationNameToEntry.TryGetValue(notification.Name, out NotificationEntry? entry)) entry.PostNotification(notification);
    }

    static bool Matches(NotificationInvoker invoker, string name, object? subject) =>
        invoker.Entry.NotificationName == name && (subject == null || ReferenceEquals(invoker.Subject, subject));

    void Remove(object observer, Predicate<NotificationInvoker> isMeant)
    {
        if (!_observerToInvokers.TryGetValue(observer, out List<NotificationInvoker>? invokers)) return;
        foreach (NotificationInvoker invoker in invokers.FindAll(isMeant))
        {
            invoker.Entry.RemoveInvoker(invoker);
            if (invoker.Entry.IsEmpty) _notificationNameToEntry.Remove(invoker.Entry.NotificationName);
        }
        invokers.RemoveAll(isMeant);
        if (invokers.Count == 0) _observerToInvokers.Remove(observer);
    }
}
