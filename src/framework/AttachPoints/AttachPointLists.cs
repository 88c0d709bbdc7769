namespace Mobbi.AttachPoints;

/// <summary>Extension methods for lists of attach points.</summary>
static class AttachPointLists
{
    static int lastMark;

    /// <summary>
    /// Adds attach points to the list, without duplicates. Runs in linear time, because the lists can be long and change often.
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
