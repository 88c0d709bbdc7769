namespace Mobbi.AttachPoints;

/// <summary>Lists of the places where something may be dropped. In a large building they are long, and change often.</summary>
static class AttachPointLists
{
    static int count;

    /// <summary>Adds those that are not there yet, each once, without searching the list for each of them.</summary>
    public static void AddNew<T>(this List<AttachPoint> list, IEnumerable<T> points) where T : AttachPoint
    {
        int now = ++count;
        foreach (var known in list) known.Counted = now;
        foreach (var point in points)
        {
            if (point.Counted == now) continue;
            point.Counted = now;
            list.Add(point);
        }
    }
}
