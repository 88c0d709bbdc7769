namespace Mobbi.AttachPoints;

/// <summary>Extension methods for lists of attach points.</summary>
static class AttachPointLists
{
    static int lastVisitId;

    /// <summary>
    /// Adds attach points to a list and skips duplicates. Runs in linear time, because the lists can be long and change often.
    /// </summary>
    public static void AddNew<T>(this List<AttachPoint> list, IEnumerable<T> points) where T : AttachPoint
    {
        lastVisitId++;
        int visitId = lastVisitId;
        foreach (var point in list) point.LastVisitId = visitId;
        foreach (var point in points)
        {
            if (point.LastVisitId == visitId) continue;
            point.LastVisitId = visitId;
            list.Add(point);
        }
    }
}
