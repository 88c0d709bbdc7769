namespace Mobbi.AttachPoints;

/// <summary>Extension methods for lists of attach points on which an item can be dropped.</summary>
static class AttachPointLists
{
    static int lastMark;

    /// <summary>
    /// Returns the attach point onto which a released item drops, or null if there is none or the pointer has barely moved.
    /// </summary>
    /// <param name="draggedPosition">Position to which the item is dragged. The item itself may lag behind.</param>
    /// <param name="origin">The attach point from which the item was taken. It is only returned if the item was released close to
    /// it.</param>
    /// <param name="falls">Whether the item falls if no point is found. If false, only points within snapping distance are
    /// considered.</param>
    /// <param name="accepts">Returns whether a point accepts the item.</param>
    public static AttachPoint? FindDropPoint(this List<AttachPoint> list, Component item, Vector3 draggedPosition, PointerEvent pointer,
        AttachPoint? origin, bool falls, Func<AttachPoint, bool> accepts)
    {
        if (list.Count == 0 || Camera.Main is not { } camera || !DropArea.IsDrag(pointer)) return null;
        // On the screen, an occupied point behind a free one may appear closer.
        var available = list.FindAll(point => accepts(point));
        var nearest = DistanceUtils.GetNearestAttachPointByScreenDistance(draggedPosition, available, camera, checkSnapDistance: true);
        if (nearest is not null || !falls) return nearest;
        var coveredArea = new DropArea(item.Object, camera, pointer, draggedPosition);
        return coveredArea.FindDropTarget(list, point => point != origin && point.SnapDistance > 0 && accepts(point));
    }

    /// <summary>
    /// Adds all points that are not in the list yet. Runs in linear time, because the lists can be long and change often.
    /// </summary>
    public static void AddNew<T>(this List<AttachPoint> list, IEnumerable<T> points) where T : AttachPoint
    {
        lastMark++;
        int mark = lastMark;
        foreach (var point in list) point.LastVisitId = mark;
        foreach (var point in points)
        {
            if (point.LastVisitId == mark) continue;
            point.LastVisitId = mark;
            list.Add(point);
        }
    }
}
