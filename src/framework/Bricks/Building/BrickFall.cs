namespace Mobbi;

/// <summary>Fall of a brick, which connects to the building if it lands on free pegs.</summary>
sealed class BrickFall(KiroBrick brick)
{
    /// <summary>Maximum increase in the brick's speed per physics step, in units per second.</summary>
    const float MaxSpeedIncrease = 4;

    readonly SpeedLimiter speedLimiter = new(MaxSpeedIncrease);
    Coroutine? fallCoroutine;

    /// <summary>Position on free pegs towards which the brick is falling, or null.</summary>
    public Vector3? Target { get; private set; }

    static BrickBuilding Building => BrickBuilding.Instance;

    /// <summary>Makes the brick fall.</summary>
    /// <param name="dragVelocity">Velocity of the brick during the drag, in units per second. The brick keeps a fraction of it,
    /// <see cref="KiroBrick.RetainedVelocityFraction"/>.</param>
    public void Begin(Vector3 dragVelocity)
    {
        brick.Rigidbody?.IsDynamic = true;
        brick.Rigidbody?.Velocity = KiroBrick.RetainedVelocityFraction * dragVelocity;
        speedLimiter.Reset(KiroBrick.RetainedVelocityFraction * dragVelocity.Length());
    }

    /// <summary>
    /// Limits the brick's acceleration, so that it is not thrown out of view when it overlaps a newly connected brick. Must be called once
    /// per physics step.
    /// </summary>
    public void LimitSpeed(PhysicsBody body) => speedLimiter.Apply(body);

    /// <summary>
    /// Drops the brick onto free pegs below the point where a ray hits the building. Returns false if there are none, or if the building
    /// does not catch bricks.
    /// </summary>
    /// <param name="ray">Ray from the camera through the pointer.</param>
    public bool TryDropOntoBuilding(Ray ray)
    {
        if (!Building.catchesBricks) return false;
        if (GeometryClasses.FindIntersection(Building.Plane, ray) is not { } dropPosition) return false;
        if (new LandingSearch(brick, dropPosition).FindPosition() is not { } landingPosition) return false;
        brick.Transform.Position = dropPosition with { X = landingPosition.X };
        brick.Restart(ref fallCoroutine, FallOnto(landingPosition));
        return true;
    }

    // Coroutine that moves the brick straight down through other bricks, so that repeated taps on a menu build a tower instead of a heap.
    IEnumerator<Wait> FallOnto(Vector3 position)
    {
        const float ConnectTimeout = .3f;
        Target = position;
        brick.SetSolid(false);
        try
        {
            yield return Wait.While(() => brick.IsFree && brick.Transform.Position.Y > position.Y);
            if (!brick.IsFree) yield break;
            brick.Rigidbody?.IsDynamic = false;
            brick.Transform.Position = position;
            // The brick below may still be falling.
            yield return Wait.Until(() => !brick.IsFree || TryConnect(), ConnectTimeout);
        }
        finally
        {
            Target = null;
            brick.SetSolid(true);
        }
        if (!brick.IsFree) yield break;
        // The position is now blocked, for example by a brick that the player has placed there.
        brick.Transform.Position = position with { Z = Building.LooseBrickDepth };
        brick.Rigidbody?.IsDynamic = true;
    }

    /// <summary>Connects the brick to the building once it has come to rest, if it lies on free pegs.</summary>
    public void ConnectAtRest()
    {
        brick.Restart(ref fallCoroutine, WaitAndConnect());

        IEnumerator<Wait> WaitAndConnect()
        {
            const float CheckInterval = .2f;
            const float MaxMovementAtRest = .01f;
            Vector3 previous;
            do
            {
                previous = brick.Transform.Position;
                yield return Wait.Seconds(CheckInterval);
            }
            while (Vector3.Distance(previous, brick.Transform.Position) > MaxMovementAtRest);
            TryConnect();
        }
    }

    bool TryConnect()
    {
        const float MaxOffset = .45f;
        const float MinUprightness = .99f;
        var transform = brick.Transform;
        if (!brick.IsFree || transform.Up.Y < MinUprightness || !Building.IsAlive()) return false;
        if (brick.GetSnappingPegAndHolePair(transform.Position) is not { } pair) return false;
        if (Vector3.Distance(pair.SnapPosition, transform.Position) > MaxOffset) return false;
        brick.Rigidbody?.IsDynamic = false;
        brick.DropInPlace();
        // Some bricks already play this sound in OnPointerUp.
        if (Building.aSource is not { IsPlaying: true }) Building.PlayClickedAudio(transform);
        return true;
    }

    public void Stop() => fallCoroutine?.Stop();
}
