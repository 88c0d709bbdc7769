namespace Toybox;

/// <summary>
/// A tween that moves a transform along a path. It can also turn the transform in the direction of movement and report each point.
/// </summary>
public sealed class PathTweener : Tweener
{
    readonly Transform thing;
    readonly IReadOnlyList<Vector3> points;
    readonly bool isStraight;
    Spline? route;
    Quaternion side = Quaternion.Identity;
    float ahead;
    Action<int>? reached;
    int next;
    int pass;

    internal PathTweener(Transform target, IReadOnlyList<Vector3> points, float seconds, bool isStraight) : base(target, seconds) =>
        (this.thing, this.points, this.isStraight) = (target, points, isStraight);

    /// <summary>Turns the transform in the direction of movement.</summary>
    /// <param name="ahead">How far ahead on the path to look, as a share of its length.</param>
    /// <param name="front">The local direction that faces forward. Null means the z axis.</param>
    public PathTweener LookAhead(float ahead = .01f, Vector3? front = null)
    {
        this.ahead = ahead;
        side = Quaternion.Inverse(Angle.LookRotation(front ?? Vector3.UnitZ));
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

    internal override void Begin() => route = new([thing.Position, .. points], isStraight);

    internal override void Show(int pass, float progress)
    {
        if (pass != this.pass && !GoesBack(pass)) next = 0;
        this.pass = pass;
        base.Show(pass, progress);
    }

    internal override void Show(float progress)
    {
        thing.Position = route!.Evaluate(progress);
        if (ahead > 0)
        {
            var offset = route.Evaluate(progress + ahead) - thing.Position;
            if (offset.Length() > Numbers.Epsilon) thing.Rotation = Quaternion.Concatenate(side, Angle.LookRotation(offset));
        }
        while (next < route.Points && progress >= route.ProgressAt(next)) Report(next++);
    }

    void Report(int point)
    {
        if (reached is { } call) Raise(() => call(point));
    }
}
