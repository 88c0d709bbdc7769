namespace Toybox;

/// <summary>
/// Tween that moves a transform along a path. It can also turn the transform to face the direction of movement, and report each point that
/// is reached.
/// </summary>
public sealed class PathTweener : Tweener
{
    readonly Transform transform;
    readonly IReadOnlyList<Vector3> points;
    readonly bool isStraight;
    Spline? path;

    // Rotation from the front of the object to the z axis.
    Quaternion forwardCorrection = Quaternion.Identity;

    float lookAheadFraction;
    Action<int>? onReached;
    int nextPointIndex;
    int currentPass;

    internal PathTweener(Transform target, IReadOnlyList<Vector3> points, float seconds, bool isStraight) : base(target, seconds)
    {
        transform = target;
        this.points = points;
        this.isStraight = isStraight;
    }

    Spline Path => path ?? throw new InvalidOperationException("The tween has not started.");

    /// <summary>Makes the object face its direction of movement.</summary>
    /// <param name="ahead">Look-ahead distance of the point on the path that the object faces, as a fraction of the path length.</param>
    /// <param name="forward">Forward direction of the object in local space. Null means the z axis.</param>
    public PathTweener FacePath(float ahead = .01f, Vector3? forward = null)
    {
        lookAheadFraction = ahead;
        forwardCorrection = Quaternion.Inverse(Angle.LookRotation(forward ?? Vector3.UnitZ));
        return this;
    }

    /// <summary>Sets a callback for each point that is reached. It receives the index of the point, where 0 is the start.</summary>
    public PathTweener WhenPointReached(Action<int>? callback)
    {
        onReached = callback;
        return this;
    }

    internal override void Rewind()
    {
        base.Rewind();
        nextPointIndex = 0;
    }

    internal override void CaptureStart() => path = new([transform.Position, .. points], isStraight);

    internal override void ApplyPass(int pass, float fraction)
    {
        if (pass != currentPass && !Timing.RunsBackwards(pass)) nextPointIndex = 0;
        currentPass = pass;
        base.ApplyPass(pass, fraction);
    }

    internal override void ApplyProgress(float progress)
    {
        PlaceAt(progress);
        ReportReachedPoints(progress);
    }

    // No point counts as reached while the transform returns to the start.
    private protected override void RestoreStart()
    {
        currentPass = 0;
        PlaceAt(Timing.GetProgress(pass: 0, fraction: 0));
    }

    void PlaceAt(float progress)
    {
        transform.Position = Path.Evaluate(progress);
        if (lookAheadFraction > 0) FacePoint(Path.Evaluate(progress + lookAheadFraction));
    }

    void FacePoint(Vector3 point)
    {
        var direction = point - transform.Position;
        if (direction.Length() > Numbers.Epsilon)
            transform.Rotation = Quaternion.Concatenate(forwardCorrection, Angle.LookRotation(direction));
    }

    void ReportReachedPoints(float progress)
    {
        while (nextPointIndex < Path.PointCount && progress >= Path.ProgressAt(nextPointIndex))
        {
            int point = nextPointIndex;
            nextPointIndex++;
            RaiseReached(point);
        }
    }

    void RaiseReached(int point)
    {
        if (onReached is { } callback) Raise(() => callback(point));
    }
}
