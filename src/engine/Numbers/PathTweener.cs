namespace Toybox;

/// <summary>
/// A tween that moves a transform along a path. It can also turn the transform in the direction of movement and report each point.
/// </summary>
public sealed class PathTweener : Tweener
{
    readonly Transform transform;
    readonly IReadOnlyList<Vector3> points;
    readonly bool isStraight;
    Spline? path;

    // Rotation from the direction that faces forward to the z axis.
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

    /// <summary>Turns the transform in the direction of movement.</summary>
    /// <param name="ahead">How far ahead on the path to look, as a fraction of its length.</param>
    /// <param name="front">The local direction that faces forward. Null means the z axis.</param>
    public PathTweener LookAhead(float ahead = .01f, Vector3? front = null)
    {
        this.ahead = ahead;
        toFront = Quaternion.Inverse(Angle.LookRotation(front ?? Vector3.UnitZ));
        return this;
    }

    /// <summary>Sets a callback for each point that is reached. It gets the index of the point, with 0 for the start.</summary>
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

    internal override void Begin() => path = new([transform.Position, .. points], isStraight);

    internal override void Show(int pass, float progress)
    {
        if (pass != this.pass && !GoesBack(pass)) next = 0;
        this.pass = pass;
        base.Show(pass, progress);
    }

    internal override void Show(float progress)
    {
        transform.Position = path!.Evaluate(progress);
        if (ahead > 0)
        {
            var direction = path.Evaluate(progress + ahead) - transform.Position;
            if (direction.Length() > Numbers.Epsilon)
                transform.Rotation = Quaternion.Concatenate(toFront, Angle.LookRotation(direction));
        }
        while (next < path.Points && progress >= path.ProgressAt(next))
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
