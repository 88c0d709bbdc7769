namespace Mobbi.UnderTheSea;

/// <summary>Smooth movement of the bossy fish towards an invisible target. All smoothing times are in seconds.</summary>
sealed class FishMotion
{
    public const float DefaultSwimSmoothing = .15f;
    public const float DefaultTurnSmoothing = .1f;

    /// <summary>Maximum distance from the swim target for the fish to count as having arrived, in units.</summary>
    const float MaxPositionError = .1f;

    /// <summary>Maximum angle to the target for the fish to count as facing it, in degrees.</summary>
    const float MaxTurnError = 10;

    readonly Transform fish;
    readonly Transform swimTarget;
    Vector3 velocity;
    float turnVelocity;

    public FishMotion(Transform fish, Transform swimTarget)
    {
        this.fish = fish;
        this.swimTarget = swimTarget;
        TurnTarget = swimTarget;
        TargetRotation = fish.Rotation;
    }

    /// <summary>Object that the fish turns towards. By default, this is the swim target.</summary>
    public Transform TurnTarget { get; set; }

    public Quaternion TargetRotation { get; set; }

    public float SwimSmoothing { get; set; } = DefaultSwimSmoothing;

    public float TurnSmoothing { get; set; } = DefaultTurnSmoothing;

    /// <summary>Speed of the fish, in units per second.</summary>
    public float Speed => velocity.Length();

    public bool HasToTurn => Angle.Between(fish.Forward, TurnTarget.Position - fish.Position) > MaxTurnError;

    public bool IsAwayFromTarget => Vector3.Distance(fish.Position, swimTarget.Position) > MaxPositionError;

    /// <summary>Moves and turns the fish for this frame.</summary>
    /// <param name="facesTarget">Whether the fish turns towards <see cref="TurnTarget"/>. Otherwise, it keeps its target rotation.</param>
    public void Update(bool facesTarget)
    {
        fish.Position = Smooth.Damp(fish.Position, swimTarget.Position, ref velocity, SwimSmoothing);
        if (!TurnTarget.IsAlive) TurnTarget = swimTarget;
        var offset = TurnTarget.Position - fish.Position;
        if (facesTarget && offset.LengthSquared() > .001f) TargetRotation = Angle.LookRotation(offset);
        fish.TurnTowards(TargetRotation, ref turnVelocity, TurnSmoothing);
    }
}
