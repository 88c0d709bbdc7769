namespace Mobbi;

// Methods for 2D outlines, which are paths of points.
public static partial class GeometryClasses
{
    // Squared distance below which two points of an outline count as equal.
    const float SquaredSamePointTolerance = 1e-10f;

    /// <summary>
    /// Returns the bounding box of an outline. For an empty outline, the minimum is positive infinity and the maximum negative infinity.
    /// </summary>
    public static MyBounds GetOutlineBounds(IReadOnlyList<Vector2> outline)
    {
        var box = OutlineBox.Around(outline);
        return new(box.Min, box.Max);
    }

    /// <summary>Whether the second bounding box contains the first. Their edges may touch.</summary>
    public static bool IsBoundAInsideBoundB(MyBounds boundA, MyBounds boundB) => new OutlineBox(boundB).Contains(new(boundA));

    /// <summary>Whether two bounding boxes overlap or touch.</summary>
    public static bool DoBoundsIntersect(MyBounds boundA, MyBounds boundB) => new OutlineBox(boundA).Touches(new(boundB));

    /// <summary>Whether two closed outlines intersect or one contains the other.</summary>
    public static bool DoOutlinesCollide(IReadOnlyList<Vector2> outlineA, IReadOnlyList<Vector2> outlineB)
    {
        // This method is called for hundreds of bricks per frame, so it must not allocate memory.
        var boxA = OutlineBox.Around(outlineA);
        var boxB = OutlineBox.Around(outlineB);
        if (!boxA.Touches(boxB)) return false;
        if (DoOutlinesIntersect(outlineA, outlineB)) return true;
        bool isAInsideB = boxB.Contains(boxA) && IsPointInsideOutline(outlineA[0], outlineB);
        return isAInsideB || boxA.Contains(boxB) && IsPointInsideOutline(outlineB[0], outlineA);
    }

    /// <summary>Whether the edges of two outlines intersect. To be closed, an outline must repeat its first point at the end.</summary>
    public static bool DoOutlinesIntersect(IReadOnlyList<Vector2> outlineA, IReadOnlyList<Vector2> outlineB)
    {
        for (int a = 1; a < outlineA.Count; a++)
            for (int b = 1; b < outlineB.Count; b++)
                if (DoSegmentsIntersect(outlineA[a - 1], outlineA[a], outlineB[b - 1], outlineB[b])) return true;
        return false;
    }

    /// <summary>Whether two line segments intersect. Collinear segments and those that only share an end point do not count.</summary>
    public static bool DoSegmentsIntersect(Vector2 startA, Vector2 endA, Vector2 startB, Vector2 endB)
    {
        if (!OutlineBox.Between(startA, endA).Touches(OutlineBox.Between(startB, endB))) return false;
        return LineCrossesLineSegment(startA, endA, startB, endB) && LineCrossesLineSegment(startB, endB, startA, endA);
    }

    /// <summary>Whether the infinite line through A crosses or touches line segment B.</summary>
    public static bool LineCrossesLineSegment(Vector2 startA, Vector2 endA, Vector2 startB, Vector2 endB)
    {
        bool continuesLine = Vector2.DistanceSquared(endA, startB) < SquaredSamePointTolerance;
        if (continuesLine) return false;
        float sideOfStart = Cross(endA - startA, startB - startA);
        float sideOfEnd = Cross(endA - startA, endB - startA);
        return (sideOfStart != 0 || sideOfEnd != 0) && sideOfStart * sideOfEnd <= 0;
    }

    /// <summary>
    /// Point-in-polygon test for an outline, which is closed implicitly. Points on bottom edges count as inside, points on top edges do
    /// not.
    /// </summary>
    public static bool IsPointInsideOutline(Vector2 point, IReadOnlyList<Vector2> corners)
    {
        if (corners.Count < 3) return false;
        bool isInside = false;
        for (int i = 0; i < corners.Count; i++)
        {
            Vector2 start = corners[i];
            Vector2 end = corners[(i + 1) % corners.Count];
            bool isAboveOrBelow = point.Y >= MathF.Max(start.Y, end.Y) || point.Y < MathF.Min(start.Y, end.Y);
            if (isAboveOrBelow) continue;
            // Only edges to the right of the point are counted.
            bool isEdgeUpward = start.Y < end.Y;
            bool isPointOnRightSide = Cross(start - point, end - point) < 0;
            bool isEdgeRightOfPoint = isEdgeUpward != isPointOnRightSide;
            if (isEdgeRightOfPoint) isInside = !isInside;
        }
        return isInside;
    }

    /// <summary>Whether an outline has clockwise winding order, with the Y axis pointing up. The outline is closed implicitly.</summary>
    public static bool IsOrderClockWise(IReadOnlyList<Vector2> corners)
    {
        float sum = 0;
        for (int i = 0; i < corners.Count; i++)
        {
            Vector2 start = corners[i];
            Vector2 end = corners[(i + 1) % corners.Count];
            sum += (end.X - start.X) * (start.Y + end.Y);
        }
        return sum > 0;
    }

    /// <summary>
    /// Draws an outline with a colour gradient for debugging. Only visible while <see cref="DebugLines.AreShown"/> is true.
    /// </summary>
    public static void DebugLine(IReadOnlyList<Vector2> corners, RgbaColour startColor, RgbaColour endColor)
    {
        for (int i = 0; i + 1 < corners.Count; i++)
        {
            var colour = RgbaColour.Lerp(startColor, endColor, i / (corners.Count - 1f));
            DebugLines.Draw(new(corners[i], 0), new(corners[i + 1], 0), colour);
        }
    }

    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
