namespace Mobbi.SummerAdventure;

/// <summary>Exit of a conga dancer that has left the line, the vine or the slide: it runs off-screen.</summary>
sealed class CongaExit(CongaAnimal dancer)
{
    /// <summary>Distance below which dancers on the ground startle each other, in units.</summary>
    const float FrightDistance = .6f;

    /// <summary>Distance at which a startled dancer stops fleeing, in units.</summary>
    const float SafeDistance = 1.5f;

    /// <summary>Maximum time that a startled dancer flees, in seconds.</summary>
    const float FrightTime = 1.2f;

    /// <summary>Maximum height above the ground for a dancer to count as grounded, in units.</summary>
    const float MaxGroundHeight = .1f;

    static readonly Quaternion facingLeft = Angle.Euler(0, -90, 0);

    bool wasFrightened;

    static CongaVineSceneController Game => CongaVineSceneController.Instance;

    /// <summary>Lets other dancers startle this one again on its next way off-screen. Each dancer flees only once per exit.</summary>
    public void Reset() => wasFrightened = false;

    /// <summary>Makes the dancer leap down to the ground and run off-screen.</summary>
    public IEnumerator<Wait> JumpOff()
    {
        const float LeapTime = .8f;
        yield return Wait.For(dancer.Enter(new LettingGoState()));
        var start = dancer.Transform.Position;
        var end = start with { Z = CongaAnimal.FrontDepth };
        yield return dancer.Over(LeapTime, progress =>
            dancer.Transform.Position = Vector3.Lerp(start, end, progress).Add(y: MathF.Sin(MathF.PI * progress)));
        yield return Wait.For(dancer.Enter(new FallingState(facingLeft)));
        yield return Wait.For(WalkOff());
    }

    /// <summary>Makes the dancer run off-screen to the left, where it waits for its next turn. It cannot be touched on the way.</summary>
    public IEnumerator<Wait> WalkOff()
    {
        while (!dancer.IsIdle) yield return Wait.NextFrame;
        // After a quick drag, the dancer may have snapped to a point only now.
        if (dancer.IsAttached)
        {
            dancer.SettleAtPoint();
            yield break;
        }
        dancer.IsTouchable = false;
        // If the player dragged the dancer with two fingers, it may still be on the stump or the slide.
        bool isOnPerch = dancer.Transform.Position.Y > MaxGroundHeight;
        if (isOnPerch)
        {
            yield return Wait.For(JumpOff());
            yield break;
        }
        yield return Wait.For(RunOffScreen());
        Game.congaLine.AddAnimalToWaitQueue(dancer);
    }

    IEnumerator<Wait> RunOffScreen()
    {
        bool hasLeftScreen = false;
        while (!hasLeftScreen)
        {
            if (dancer.IsIdle && TryFleeFromOthers())
            {
                yield return Wait.Seconds(FrightTime);
                CalmDown();
            }
            else if (dancer.IsIdle) dancer.Seek(Game.offScreenPosition, stoppingDistance: .5f, doRun: true, () => hasLeftScreen = true);
            yield return Wait.NextFrame;
        }
    }

    void CalmDown()
    {
        // A dancer at exactly the same position as another dancer has no direction in which to flee, and would stay in the fleeing state.
        if (dancer.CurrentState is FleeState) dancer.TrySetState(new IdleState());
    }

    // Makes the dancer flee from other dancers nearby. A dancer flees only once on the way off the screen. Otherwise, two dancers could
    // frighten each other forever.
    bool TryFleeFromOthers()
    {
        if (wasFrightened) return false;
        var threat = Game.congaLine.animals.Find(IsFrighteninglyClose);
        if (threat is null) return false;
        wasFrightened = dancer.Flee(threat.Transform, SafeDistance, doRun: true);
        return wasFrightened;
    }

    bool IsFrighteninglyClose(CongaAnimal other) =>
        other != dancer && other is { CurrentPlace: CongaAnimal.CongaPlace.Loose, IsDragging: false }
            && Vector3.Distance(other.Transform.Position, dancer.Transform.Position) < FrightDistance;
}
