namespace Mobbi;

/// <summary>
/// Sucks something up into the sky: it is shaken, and then flies off to the upper right, spinning and faster the higher it is. In the end
/// it is gone.
/// </summary>
/// <example><code>Run(new SkyPull { GoneAbove = 20 }.Take(skater.Transform));</code></example>
/// <example when="Watches the scenery" seen="CreativeBuilding/Free">`Run(new SuckUpEffect().Take(thing.Transform))`</example>
public sealed record SuckUpEffect
{
    /// <summary>Degrees that it turns to and fro while it is shaken.</summary>
    const float ShakeAngle = 3;

    static readonly Vector3 acceleration = new(1, 20, 0);

    /// <summary>How it is shaken, over a time from 0 to 1; it need not be.</summary>
    public KeyCurve? Shake { get; init; } = BrickCurves.Swing;

    /// <summary>Seconds of that, by chance between the two.</summary>
    public (float Least, float Most) ShakeTime { get; init; } = (.2f, .3f);

    /// <summary>Units a second that it rises meanwhile.</summary>
    public float RiseSpeed { get; init; } = 2;

    /// <summary>It is gone from this height on, or as soon as nobody sees it.</summary>
    public float MaxHeight { get; init; } = 10;

    /// <summary>The steps of it, for a routine. Nobody else may move the thing from then on.</summary>
    public IEnumerator<Wait> Take(Transform target)
    {
        var renderer = target.IsAlive() ? target.Object.GetBelow<Renderer>() : null;
        bool IsSeen() => target.IsAlive() && renderer is null or { IsVisible: true };

        var velocity = new Vector3(0, RiseSpeed, 0);
        var standing = target.IsAlive() ? target.Rotation : default;
        yield return Wait.Over(Chance.Range(ShakeTime.Least, ShakeTime.Most), progress =>
        {
            target.Rotation = standing * RotationAboutZ((Shake?.Evaluate(progress) ?? 0) * ShakeAngle);
            target.Position += velocity * Time.Delta;
        }, asLongAs: IsSeen);
        float spin = 0;
        float spinning = Chance.Range(180, 720f) * (Chance.Happens(.5f) ? 1 : -1);
        while (IsSeen() && target.Position.Y < MaxHeight)
        {
            velocity += acceleration * ((MathF.Abs(target.Position.Y) + 1) * Time.Delta);
            target.Position += velocity * Time.Delta;
            spin += spinning * Time.Delta;
            target.Rotation *= RotationAboutZ(spin * Time.Delta);
            yield return Wait.Frame;
        }
        if (target.IsAlive()) target.Object.Destroy();
    }

    // The way the hands of a clock go, as the viewer sees it.
    static Quaternion RotationAboutZ(float degrees) => Quaternion.CreateFromAxisAngle(-Vector3.UnitZ, float.DegreesToRadians(degrees));
}
