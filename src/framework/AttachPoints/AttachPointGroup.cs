namespace Mobbi.AttachPoints;

/// <summary>
/// Group of attach points that are too close together to be used at the same time. While one of them is occupied or reserved, all others
/// are reserved for the same item.
/// </summary>
public class AttachPointGroup : Component
{
    /// <summary>Initial attach points of the group. To change them later, call <c>Add</c> or <c>Remove</c>.</summary>
    public List<AttachPoint> attachPoints = [];

    readonly List<AttachPoint> attachPointsInternal = [];

    protected override void OnCreated() => Add(attachPoints);

    public IReadOnlyList<AttachPoint> GetAllAttachpoints() => attachPointsInternal;

    public void Add(AttachPoint point)
    {
        if (!attachPointsInternal.Contains(point))
        {
            point.Group = this;
            attachPointsInternal.Add(point);
        }
        if (!attachPoints.Contains(point)) attachPoints.Add(point);
    }

    public void Add<T>(IEnumerable<T> points) where T : AttachPoint
    {
        foreach (var point in points) Add(point);
    }

    public void Remove(AttachPoint point)
    {
        if (attachPointsInternal.Remove(point)) point.Group = null;
        attachPoints.Remove(point);
    }

    public void Remove<T>(IEnumerable<T> points) where T : AttachPoint
    {
        foreach (var point in points) Remove(point);
    }

    public void Clear()
    {
        foreach (var point in attachPointsInternal) point.Group = null;
        attachPointsInternal.Clear();
        attachPoints.Clear();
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
