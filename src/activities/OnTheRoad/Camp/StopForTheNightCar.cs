namespace Mobbi.OnTheRoad;

/// <summary>Brings the campers and their caravan, along a soft line through a few points.</summary>
public sealed class StopForTheNightCar : AbstractTappable
{
    const float RideTime = 8, Beyond = 15, Drag = 1.25f;

    // Straight pieces from one point to the next, to measure the line by.
    const int Pieces = 10;

    public StopForTheNIghtTrailerRotation trailerRotation = null!;

    /// <summary>It stands where it will stay for the night.</summary>
    public bool HasEnteredScene { get; private set; }

    static StopForTheNightSceneController Camp => StopForTheNightSceneController.Instance;

    public void Ride(IReadOnlyList<Vector3> pathPoints)
    {
        HasEnteredScene = false;
        var first = pathPoints[0];
        Vector3[] way = [Camera.Of(this).LeftEdge(first, Beyond), .. pathPoints];
        var (line, ends) = Smoothly(way);
        Transform.SetPose(line[0], Heading(line, 0));
        Object.IsActive = true;
        Glides.Kill(Transform);
        int passed = 0;
        Glides.OverTime(Transform, RideTime, share =>
        {
            float at = Ease.OutQuad.At(share) * (line.Count - 1);
            int piece = Math.Min((int)at, line.Count - 2);
            Transform.SetPose(Vector3.Lerp(line[piece], line[piece + 1], at - piece),
                Quaternion.Slerp(Transform.Rotation, Heading(line, piece), Math.Clamp(6 * Time.Delta, 0, 1)));
            trailerRotation.UpdateRotation(Drag);
            while (passed < ends.Count && at >= ends[passed]) PlayBreakAudio(++passed);
        }, () =>
        {
            HasEnteredScene = true;
            Camp.ResetTimeout();
        });
    }

    /// <summary>Away for the next night.</summary>
    public void Leave()
    {
        Glides.Kill(Transform);
        HasEnteredScene = false;
        Object.IsActive = false;
    }

    protected override void HandleTap()
    {
        Camp.ResetTimeout();
        Camp.PlaySoundOnTransform(SFX.or_car_horn_01, Transform);
    }

    void PlayBreakAudio(int point)
    {
        if (point == 1)
        {
            Camp.PlaySoundOnTransform(SFX.or_car_horn_02, Transform);
            Camp.PlaySoundOnTransform(SFX.or_car_engine_rev_01, Transform);
        }
        else if (point == 4) Camp.PlaySoundOnTransform(SFX.or_mobbi_tyre_skid, Transform);
    }

    static Quaternion Heading(List<Vector3> line, int piece)
    {
        var way = line[Math.Min(piece + 1, line.Count - 1)] - line[Math.Min(piece, line.Count - 2)];
        return Angle.Turn(0, float.RadiansToDegrees(MathF.Atan2(-way.Z, way.X)), 0);
    }

    /// <summary>A line through all points, in pieces of one length, and the pieces at which it comes to each point after the
    /// first.</summary>
    static (List<Vector3> Line, List<float> Ends) Smoothly(Vector3[] points)
    {
        List<Vector3> curve = [points[0]];
        List<float> lengths = [0];
        List<int> joints = [];
        for (int i = 0; i < points.Length - 1; i++)
        {
            Vector3 before = points[Math.Max(i - 1, 0)], from = points[i], to = points[i + 1],
                after = points[Math.Min(i + 2, points.Length - 1)];
            for (int step = 1; step <= Pieces; step++)
            {
                float t = (float)step / Pieces;
                var point = .5f * (2 * from + (to - before) * t + (2 * before - 5 * from + 4 * to - after) * t * t + (3 * from - before - 3 * to + after) * t * t * t);
                lengths.Add(lengths[^1] + Vector3.Distance(curve[^1], point));
                curve.Add(point);
            }
            joints.Add(curve.Count - 1);
        }
        int count = Pieces * points.Length;
        float each = lengths[^1] / count;
        var line = Enumerable.Range(0, count + 1).Select(i => AtLength(i * each)).ToList();
        return (line, [.. joints.Select(joint => lengths[joint] / each - .01f)]);

        Vector3 AtLength(float length)
        {
            int next = Math.Max(lengths.FindIndex(it => it >= length - 1e-4f), 1);
            float piece = lengths[next] - lengths[next - 1];
            return Vector3.Lerp(curve[next - 1], curve[next], piece > 0 ? Math.Clamp((length - lengths[next - 1]) / piece, 0, 1) : 1);
        }
    }
}
