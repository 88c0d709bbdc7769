namespace Mobbi.AttachPoints;

/// <summary>Lists of the places where something may be dropped. In a large building they are long, and change often.</summary>
static class AttachPointLists
{
    static int count;

    /// <summary>The one that something belongs to where a finger lets it go; none if that has hardly moved it.</summary>
    /// <param name="held">Where the finger has it, though it may not have come so far.</param>
    /// <param name="origin">Where it was taken from: it shall come off that, unless it is nearly there again.</param>
    /// <param name="falls">False if it stands where it should be, unless a point has begun to pull it in.</param>
    public static AttachPoint? FindBelow(this List<AttachPoint> list, Component item, Vector3 held, PointerEvent pointer,
        AttachPoint? origin, bool falls, Func<AttachPoint, bool> takesIt)
    {
        if (list.Count == 0 || Camera.Main is not { } camera || !ScreenBounds.IsDrag(pointer)) return null;
        // One that is taken may seem nearer, though it is far behind the one that is meant.
        var free = list.FindAll(point => takesIt(point));
        var near = DistanceUtils.GetNearestAttachPointByScreenDistance(held, free, camera, checkSnapDistance: true);
        return near is not null || !falls ? near : new ScreenBounds(item.Object, camera, pointer, held)
            .FindDropTarget(list, point => point != origin && point.SnapDistance > 0 && takesIt(point));
    }

    /// <summary>Adds those that are not there yet, each once, without searching the list for each of them.</summary>
    public static void AddNew<T>(this List<AttachPoint> list, IEnumerable<T> points) where T : AttachPoint
    {
        int now = ++count;
        foreach (var known in list) known.ListMark = now;
        foreach (var point in points)
        {
            if (point.ListMark == now) continue;
            point.ListMark = now;
            list.Add(point);
        }
    }
}
