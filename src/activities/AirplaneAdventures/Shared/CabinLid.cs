namespace Mobbi.AirplaneAdventures;

/// <summary>The glass roof over the seats of a plane. It counts as open or shut from half-way, and the newest swing wins.</summary>
public sealed class CabinLid : Component
{
    /// <summary>How deep it is for fingers. Shut, it covers those in the seats.</summary>
    public const float Deep = 2.6f;

    const float OpeningSecondsADegree = .02f, ClosingSecondsADegree = .01f;

    /// <summary>The same while it is open: it leans over the tail, and whoever sits there comes before it.</summary>
    const float Thin = .4f;

    public Vector3 fullyOpenLidAngles;

    readonly RunToken moves = new();

    public bool IsOpen
    {
        get;
        private set
        {
            field = value;
            var shape = this.Require<BoxCollider>();
            shape.Size = shape.Size with { Z = value ? Thin : Deep };
        }
    }

    /// <summary>Stays the newest until the lid is moved again.</summary>
    public RunToken.RunOf LastSwing => moves.Now;

    /// <returns>The degrees that it has to go.</returns>
    public float Open() => Begin(true, null);

    /// <param name="closed">Not called if it is moved again before it is shut.</param>
    /// <inheritdoc cref="Open"/>
    public float Close(Action? closed = null) => Begin(false, closed);

    float Begin(bool opens, Action? done)
    {
        var target = opens ? Angle.Euler(fullyOpenLidAngles) : Quaternion.Identity;
        float way = Angle.Between(Transform.LocalRotation, target);
        Run(Swing(opens, target, way * (opens ? OpeningSecondsADegree : ClosingSecondsADegree), done));
        return way;
    }

    IEnumerator<Wait> Swing(bool opens, Quaternion target, float seconds, Action? done)
    {
        var run = moves.Next();
        yield return Wait.For(Hinge.Swing(Transform, target, seconds, Eased, run));
        if (!run.IsNewest) yield break;
        IsOpen = opens;
        done?.Invoke();

        float Eased(float share)
        {
            if (share > .5f) IsOpen = opens;
            return opens ? Easing.Back.Out(share) : share;
        }
    }
}
