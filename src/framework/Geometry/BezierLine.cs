namespace Mobbi;

/// <summary>A soft line, made once and then walked by the share of its length.</summary>
public sealed class BezierLine
{
    // Length of the handles, as a share of the way to the next point.
    const float tangentToSegmentRatio = .4f;

    public BezierPoint[] BezierPoints;
    public Vector3[] LineVerts = [];
    public float TotalDistance;

    float[] distances = [];
    Quaternion[] rotations = [];

    /// <summary>Leaves each place the way that it faces, and comes to the next one from behind.</summary>
    public BezierLine(BezierPointSimplified[] bezierPointsSimplified, int quality) : this(Join(bezierPointsSimplified), quality) { }

    /// <param name="bezierPoints">Used as they are, not copied.</param>
    public BezierLine(BezierPoint[] bezierPoints, int quality)
    {
        BezierPoints = bezierPoints;
        CalculateVertsDistancesAndRotations(quality);
    }

    /// <summary>To be called again when the points have changed.</summary>
    public void CalculateVertsDistancesAndRotations(int quality)
    {
        Bezier.GenerateLinePoints(BezierPoints, quality, ref LineVerts);
        distances = new float[LineVerts.Length];
        rotations = new Quaternion[LineVerts.Length];
        TotalDistance = 0;
        for (int i = 1; i < LineVerts.Length; i++)
        {
            var offset = LineVerts[i] - LineVerts[i - 1];
            distances[i] = TotalDistance += offset.Length();
            rotations[i - 1] = Angle.LookRotation(offset);
        }
        rotations[^1] = rotations.Length > 1 ? rotations[^2] : Quaternion.Identity;
    }

    public Vector3 GetPoint(float t) =>
        FindSegment(t, out float progress) is >= 0 and var i ? Vector3.Lerp(LineVerts[i], LineVerts[i + 1], progress) : Vector3.Zero;

    /// <summary>The way that the line goes there.</summary>
    public Quaternion GetRotation(float t) =>
        FindSegment(t, out float progress) is >= 0 and var i ? Blend.Lerp(rotations[i], rotations[i + 1], progress) : Quaternion.Identity;

    // The vertex before that place, and how far it is from there to the next one; less than 0 if there is no way at all.
    int FindSegment(float t, out float progress)
    {
        float distance = Math.Clamp(t, 0, 1) * TotalDistance;
        for (int i = 0; i + 1 < distances.Length; i++)
        {
            if (distance < distances[i] || !(distance <= distances[i + 1])) continue;
            float length = distances[i + 1] - distances[i];
            progress = length > 0 ? (distance - distances[i]) / length : 0;
            return i;
        }
        progress = 0;
        return -1;
    }

    static BezierPoint[] Join(BezierPointSimplified[] places)
    {
        var points = new BezierPoint[places.Length];
        for (int i = 0; i < places.Length; i++)
        {
            var position = places[i].Position;
            var ahead = Vector3.Transform(Vector3.UnitZ, places[i].Rotation);
            // At the ends, where nothing comes before or after, the handles have length 1.
            float before = i == 0 ? 1 : tangentToSegmentRatio * Vector3.Distance(position, places[i - 1].Position);
            float after = i == places.Length - 1 ? 1 : tangentToSegmentRatio * Vector3.Distance(position, places[i + 1].Position);
            points[i] = new(position, position - ahead * before, position + ahead * after);
        }
        return points;
    }
}
