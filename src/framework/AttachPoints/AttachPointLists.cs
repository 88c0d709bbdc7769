namespace Mobbi.AttachPoints;

/// <summary>Extension methods for the lists of points that an item can be dropped on.</summary>
static class AttachPointLists
{
    static int lastMark;

    /// <summary>Returns the point on which a released item belongs, or null. Also null if the pointer has hardly moved.</summary>
    /// <param name="held">Dragged position of the item. The item itself may lag behind it.</param>
    /// <param name="origin">The point that the item was taken from. It is only returned if the item was released close to it.</param>
    /// <param name="falls">Whether the item falls if no point is found. If false, only points within snapping distance are
    /// considered.</param>
    /// <param name="takesIt">Returns whether a point accepts the item.</param>
    public static AttachPoint? FindBelow(this List<AttachPoint> list, Component item, Vector3 held, PointerEvent pointer,
        AttachPoint? origin, bool falls, Func<AttachPoint, bool> takesIt)
    {
        if (list.Count == 0 || Camera.Main is not { } camera || !ScreenBounds.IsDrag(pointer)) return null;
        // An occupied point behind a free one may appear closer on the screen.
        var available = list.FindAll(point => takesIt(point));
        var nearest = DistanceUtils.GetNearestAttachPointByScreenDistance(held, available, camera, checkSnapDistance: true);
        if (nearest is not null || !falls) return nearest;
        return new ScreenBounds(item.Object, camera, pointer, held)
            .FindDropTarget(list, point => point != origin && point.SnapDistance > 0 && takesIt(point));
    }

    /// <summary>Adds all points that are not in the list yet. Runs in linear time, because lists can be long and change often.</summary>
    public static void AddNew<T>(this List<AttachPoint> list, IEnumerable<T> points) where T : AttachPoint
    {
        lastMark++;
        int mark = lastMark;
        foreach (var point in list) point.ListMark = mark;
        foreach (var point in points)
        {
            if (point.ListMark == mark) continue;
            point.ListMark = mark;
            list.Add(point);
        }
    }
}
