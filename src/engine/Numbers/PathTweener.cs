namespace Toybox;

/// <summary>A glide along a route, which can look where it goes and tell what it has reached.</summary>
public sealed class PathTweener : Tweener
{
    readonly Transform thing;
    readonly IReadOnlyList<Vector3> points;
    readonly bool isStraight;
    Spline? route;
    Quaternion side = Quaternion.Identity;
    float ahead;
    Action<int>? reached;
    int next, pass;

    internal PathTweener(Transform thing, IReadOnlyList<Vector3> points, float seconds, bool isStraight) : base(thing, seconds) =>
        (this.thing, this.points, this.isStraight) = (thing, points, isStraight);

    /// <summary>Turns it toward where it will be.</summary>
    /// <param name="ahead">How far ahead it looks, as a share of the whole way.</param>
    /// <param name="front">Which of its sides looks there; z if none is given.</param>
    public PathTweener LookAhead(float ahead = .01f, Vector3? front = null)
    {
        (this.ahead, side) = (ahead, Quaternion.Inverse(Angle.LookRotation(front ?? Vector3.UnitZ)));
        return this;
    }

    /// <summary>Called at each point with its number. The start is number 0.</summary>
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

    internal override void Show(int pass, float share)
    {
        if (pass != this.pass && !GoesBack(pass)) next = 0;
        this.pass = pass;
        base.Show(pass, share);
    }

    internal override void Show(float share)
    {
        thing.Position = route!.At(share);
        if (ahead > 0)
        {
            var way = route.At(share + ahead) - thing.Position;
            if (way.Length() > Numbers.Epsilon) thing.Rotation = Quaternion.Concatenate(side, Angle.LookRotation(way));
        }
        while (next < route.Points && share >= route.ShareOf(next)) Tell(next++);
    }

    void Tell(int point)
    {
        if (reached is { } call) Raise(() => call(point));
    }
}
