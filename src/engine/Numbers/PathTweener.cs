namespace Toybox;

/// <summary>
/// Tween that moves a transform along a path. It can also rotate the transform in the direction of movement, and report each point that is
/// reached.
/// </summary>
public sealed class PathTweener : Tweener
{
    readonly Transform transform;
    readonly IReadOnlyList<Vector3> points;
    readonly bool isStraight;
    Spline? path;

    // Rotation from the front of the object to the z axis.
    Quaternion toFront = Quaternion.Identity;

    float ahead;
    Action<int>? reached;
    int next;
    int pass;

    internal PathTweener(Transform target, IReadOnlyList<Vector3> points, float seconds, bool isStraight) : base(target, seconds)
    {
        transform = target;
        this.points = points;
        this.isStraight = isStraight;
    }

    /// <summary>Rotates the transform in the direction of movement.</summary>
    /// <param name="ahead">Distance of the point on the path toward which the transform is rotated, as a fraction of the path
    /// length.</param>
    /// <param name="front">Front of the object in local space. Null means the z axis.</param>
    public PathTweener LookAhead(float ahead = .01f, Vector3? front = null)
    {
        this.ahead = ahead;
        toFront = Quaternion.Inverse(Angle.LookRotation(front ?? Vector3.UnitZ));
        return this;
    }

    /// <summary>Sets a callback that is called with the index of each point when it is reached. Index 0 is the start.</summary>
    public PathTweener WhenReached(Action<int>? call)
    {
        reached = call;
        return this;
    }

    internal override void Rewind()
    {
        next = int.MaxValue;
        base.Rewind();
        next = 0;
    }

    internal override void CaptureStart() => path = new([transform.Position, .. points], isStraight);

    internal override void ApplyProgress(int pass, float progress)
    {
        if (pass != this.pass && !RunsBackwards(pass)) next = 0;
        this.pass = pass;
        base.ApplyProgress(pass, progress);
    }

    internal override void ApplyProgress(float progress)
    {
        transform.Position = path!.Evaluate(progress);
        if (ahead > 0)
        {
            var direction = path.Evaluate(progress + ahead) - transform.Position;
            if (direction.Length() > Numbers.Epsilon)
                transform.Rotation = Quaternion.Concatenate(toFront, Angle.LookRotation(direction));
        }
        while (next < path.PointCount && progress >= path.ProgressAt(next))
        {
            int point = next;
            next++;
            Report(point);
        }
    }

    void Report(int point)
    {
        if (reached is { } call) Raise(() => call(point));
    }
}
