namespace Mobbi.AttachPoints;

/// <summary>
/// Group of attach points that are so close together that only one can be used at a time. While one of the points is occupied or reserved,
/// all others are reserved for the same item.
/// </summary>
public class AttachPointGroup : Component
{
    /// <summary>Attach points of the group. Those that are set before the group is created are added to it then.</summary>
    public List<AttachPoint> attachPoints = [];

    readonly List<AttachPoint> attachPointsInternal = [];

    protected override void OnCreated()
    {
        var initialPoints = attachPoints;
        // From now on, both fields refer to the same list.
        attachPoints = attachPointsInternal;
        Add(initialPoints);
    }

    public IReadOnlyList<AttachPoint> GetAllAttachpoints() => attachPointsInternal;

    public void Add(AttachPoint point)
    {
        if (attachPointsInternal.Contains(point)) return;
        point.Group = this;
        attachPointsInternal.Add(point);
    }

    public void Add<T>(IEnumerable<T> points) where T : AttachPoint
    {
        foreach (var point in points) Add(point);
    }

    public void Remove(AttachPoint point)
    {
        if (attachPointsInternal.Remove(point)) point.Group = null;
    }

    public void Remove<T>(IEnumerable<T> points) where T : AttachPoint
    {
        foreach (var point in points) Remove(point);
    }

    public void Clear()
    {
        foreach (var point in attachPointsInternal) point.Group = null;
        attachPointsInternal.Clear();
    }

    public void SetReservedFor(IAttachable item)
    {
        foreach (var point in attachPointsInternal) point.SetReservedItem(item);
    }

    public void CancelReservationFor(IAttachable item)
    {
        foreach (var point in attachPointsInternal)
            if (point.IsReservedFor(item)) point.SetReservedItem(null);
    }
}
