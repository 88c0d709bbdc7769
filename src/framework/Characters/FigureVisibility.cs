namespace Mobbi;

/// <summary>Measures how much of a character is visible to the player by sampling a grid of points.</summary>
/// <param name="others">Screen areas covered by all other characters.</param>
/// <param name="ignoresDraggables">Whether to ignore draggable objects in front of the character.</param>
sealed class FigureVisibility(Camera camera, List<ScreenOcclusion> others, bool ignoresDraggables)
{
    /// <summary>Returns the visible fraction of a character with the given bounds, from 0 to 1.</summary>
    public float GetVisibleFraction(Bounds bounds)
    {
        var probes = GetProbePoints(bounds);
        return probes.Count(IsVisible) / (float)probes.Length;
    }

    // Returns a grid of test points on a figure, in screen coordinates.
    Vector3[] GetProbePoints(Bounds bounds)
    {
        const int PointsPerAxis = 3;
        var points = new Vector3[PointsPerAxis * PointsPerAxis];
        for (int i = 0; i < points.Length; i++)
        {
            var cell = new Vector3(i % PointsPerAxis + .5f, i / PointsPerAxis + .5f, PointsPerAxis / 2f);
            points[i] = camera.ToScreen(bounds.Min + cell / PointsPerAxis * (bounds.Max - bounds.Min));
        }
        return points;
    }

    // Whether a test point on the figure is visible: not covered by another figure or by an object in front of it. Objects in the
    // background are ignored.
    bool IsVisible(Vector3 probe)
    {
        bool isAboveLowerScreenEdge = probe.Y > 0;
        if (!isAboveLowerScreenEdge || others.Exists(other => other.Covers(probe))) return false;
        return !Pointers.FindHits(probe.AsVector2()).Any(IsCover);

        bool IsCover(PointerHit hit)
        {
            if (hit.IsSolid) return true;
            bool isInFront = hit.Layer >= camera.Depth && camera.ToScreen(hit.Point).Z < probe.Z;
            if (!isInFront || hit.Object.GetInParents<IRepositionable>() is not null) return false;
            if (Pointers.FindListener<IPointerListener>(hit.Object) is not { } cover) return false;
            bool isIgnored = ignoresDraggables && Pointers.CanBeDragged(cover);
            return !isIgnored;
        }
    }
}
