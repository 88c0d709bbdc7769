namespace Mobbi;

/// <summary>
/// What a character looks at: something that interests it, else any place before it, a new one every few seconds, and now and then the
/// camera.
/// </summary>
public sealed class Attention(Component owner)
{
    /// <summary>The cosine of the angle between the way ahead and the viewer: below it, the character is seen from the side.</summary>
    const float SidewaysThreshold = .7f;

    Transform? target;

    // To the next place that it looks at, and until something interests it no longer.
    Coroutine? wandering;
    Coroutine? passing;
    bool isTemporary;

    /// <summary>What interests it, until somebody sets another or none.</summary>
    public Transform? ObjectOfInterest
    {
        get => target;
        set
        {
            target = value;
            isTemporary = false;
        }
    }

    /// <summary>The place that it has picked for itself.</summary>
    public Vector3 Place { get; private set; }

    /// <summary>Corners of the box of such places: to the character's right, above it and ahead of it, in units.</summary>
    public Vector3 RangeMin { get; set; } = new(-10, 0, 1.5f);

    /// <inheritdoc cref="RangeMin"/>
    public Vector3 RangeMax { get; set; } = new(10, 3, 6);

    /// <summary>Seconds for which it looks at a place.</summary>
    public float IntervalMin { get; set; } = 2.5f;

    /// <inheritdoc cref="IntervalMin"/>
    public float IntervalMax { get; set; } = 4.5f;

    /// <summary>Nothing interests it any longer; it picks a new place at once.</summary>
    public void LookAround()
    {
        ObjectOfInterest = null;
        owner.Restart(ref wandering, Wander());
    }

    /// <summary>The character has been switched on. What should have interested it only for a while does so no longer.</summary>
    public void Begin()
    {
        if (isTemporary) ObjectOfInterest = null;
        owner.Restart(ref wandering, Wander());
    }

    public void End() => wandering?.Stop();

    /// <summary>Looks at something for a while, then around again. A newer one of these takes over.</summary>
    /// <param name="overrideCurrent">Otherwise what interests it already goes first.</param>
    public void LookAtFor(Transform target, float seconds, bool overrideCurrent)
    {
        if (this.target.IsAlive() && !overrideCurrent) return;
        this.target = target;
        isTemporary = true;
        owner.After(ref passing, seconds, LookAround);
    }

    IEnumerator<Wait> Wander()
    {
        for (bool wasCamera = false; ;)
        {
            var camera = Chance.Range(0, 5) == 0 && !wasCamera ? Camera.Main : null;
            wasCamera = camera is not null;
            Place = camera?.Transform.Position ?? PickPlace();
            yield return Wait.Seconds(Chance.Range(IntervalMin, IntervalMax));
        }
    }

    Vector3 PickPlace()
    {
        float ahead = Chance.Range(RangeMin.Z, RangeMax.Z);
        float sideOffset = Chance.Range(RangeMin.X, RangeMax.X);
        float up = Chance.Range(RangeMin.Y, RangeMax.Y);
        var body = owner.Transform;
        // Seen from the side, it glances toward the viewer. From wherever it is seen, it does not show the back of its head.
        if (Camera.Main is { } camera && (camera.Transform.Position - body.Position).Normalized() is var viewer
            && (Vector3.Dot(body.Forward, viewer) < SidewaysThreshold
            || Vector3.Dot(body.Forward * ahead + body.Right * sideOffset, viewer) < 0))
            sideOffset = Math.Clamp(MathF.CopySign(sideOffset, Vector3.Dot(body.Right, viewer)),
                MathF.Min(RangeMin.X, RangeMax.X), MathF.Max(RangeMin.X, RangeMax.X));
        return body.Position + body.Forward * ahead + body.Right * sideOffset + Vector3.UnitY * up;
    }
}
