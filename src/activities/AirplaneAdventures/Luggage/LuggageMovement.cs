namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Moves a piece of luggage in a loop: out of the entry hatch, down the slide, along the belt, and back to the entry hatch.
/// </summary>
public sealed class LuggageMovement : Component
{
    /// <summary>Y coordinate at which luggage waits off-screen, high above the conveyor belt.</summary>
    public const float WaitingHeight = 25;

    const float pegClose = 1.15f;
    const float nudgeAmount = .1f;
    const float nudegeDistance = 1.1f;
    const float slideDelay = .4f;

    public Luggage luggage = null!;

    /// <summary>Wobble animation that prompts the player to touch the luggage. Null for animals.</summary>
    public LuggageWobble? wobble;

    Coroutine? currentRide;
    BaseSnapPeg? targetPeg;

    public bool IsRiding { get; private set; }

    ConveyorBelt Belt => luggage.game.conveyorBelt;

    /// <summary>Closest snap peg on the slide or conveyor belt. Null while the luggage is not moving.</summary>
    public BaseSnapPeg? NearestPeg => currentRide is { IsRunning: true }
        ? Belt.conveyorBeltSnapPegs.MinBy(peg => Vector3.Distance(peg.Transform.Position, Transform.Position)) : null;

    Transform FirstBeltPeg => Belt.conveyorBeltSnapPegs[1].Transform;

    // Whether the luggage has to wait before it can use the slide. The helper needs a gap on the belt while she holds a piece of luggage.
    bool IsSlideBlocked =>
        !Belt.SlideStartSnapPeg.IsAvailable || Belt.ActiveSlideLuggage is not null || luggage.game.secondaryAdult.IsHoldingLuggage;

    /// <summary>
    /// Whether the luggage can wobble as an idle prompt, because it is on the conveyor belt and has not passed the last snap peg.
    /// </summary>
    public bool IsTimeoutEnabled => IsRiding && Transform.Position.X <= Belt.conveyorBeltSnapPegs[^1].Transform.Position.X;

    /// <summary>Whether the luggage occupies a snap peg, because it is close to the peg or flying towards it.</summary>
    public bool IsOccupying(BaseSnapPeg peg) =>
        currentRide is { IsRunning: true }
        && (peg == targetPeg || Vector3.Distance(Transform.Position, peg.Transform.Position) <= pegClose);

    public void Begin() => StartRide(Circulate());

    /// <summary>Stops the luggage and frees its space on the slide or belt.</summary>
    public void Stop()
    {
        currentRide?.Stop();
        FreePlace();
    }

    void FreePlace()
    {
        wobble?.Stop();
        targetPeg = null;
        IsRiding = false;
        if (Belt.ActiveSlideLuggage == luggage) Belt.ActiveSlideLuggage = null;
    }

    public void DropOnConveyor(BaseSnapPeg peg)
    {
        var target = peg.Transform.Position;
        if (peg != Belt.SlideStartSnapPeg) target.X = Transform.Position.X;
        StartRide(DropAndCirculate(peg, target));
    }

    public void ThrowOnConveyorBelt(BaseSnapPeg peg)
    {
        Transform.Parent = null;
        luggage.SetInteractable(true);
        StartRide(FlyAndCirculate(peg));
    }

    /// <summary>
    /// Makes the luggage wobble, to prompt the player to touch it. Has no effect unless the luggage is on the conveyor belt.
    /// </summary>
    public void Wobble()
    {
        if (IsTimeoutEnabled) wobble?.Play();
    }

    void StartRide(IEnumerator<Wait> steps)
    {
        Stop();
        currentRide = RunCoroutine(steps);
    }

    /// <summary>Coroutine that moves the luggage from the entry hatch down the slide and along the belt, in an endless loop.</summary>
    IEnumerator<Wait> Circulate()
    {
        while (true)
        {
            yield return Wait.For(RevealLuggage());
            yield return Wait.For(SendDownSlide(0));
            yield return Wait.For(MoveAlongConveyorBelt());
        }
    }

    IEnumerator<Wait> DropAndCirculate(BaseSnapPeg peg, Vector3 target)
    {
        yield return Wait.For(DropLuggage(target));
        bool isSlideFree = Belt.ActiveSlideLuggage is null;
        if (peg == Belt.SlideStartSnapPeg) yield return Wait.For(SendDownSlide(isSlideFree ? 0 : slideDelay));
        yield return Wait.For(MoveAlongConveyorBelt());
        yield return Wait.For(Circulate());
    }

    IEnumerator<Wait> FlyAndCirculate(BaseSnapPeg peg)
    {
        yield return Wait.For(FlyToPeg(peg));
        yield return Wait.For(DropAndCirculate(peg, peg.Transform.Position));
    }

    // Releases the luggage's snap peg, and resets its scale. Called at the start of each stage of the ride.
    void BeginStage()
    {
        FreePlace();
        Transform.LocalScale = new(Luggage.conveyorBeltScale);
    }

    IEnumerator<Wait> RevealLuggage()
    {
        BeginStage();
        var start = Belt.conveyorBeltRevealStart;
        luggage.shadow.ToggleShadow(false);
        Transform.Position = start.Position with { Y = WaitingHeight };
        while (IsSlideBlocked) yield return Wait.NextFrame;
        Belt.ActiveSlideLuggage = luggage;
        Transform.SetPose(start.Position, start.Rotation);
        yield return Wait.For(AnimateTo(Belt.conveyorBeltSlidePoints[0], seconds: .8f));
    }

    IEnumerator<Wait> SendDownSlide(float delay)
    {
        BeginStage();
        luggage.shadow.ToggleShadow(false);
        if (delay > 0) yield return Wait.Seconds(delay);
        Belt.ActiveSlideLuggage = luggage;
        for (int i = 1; i < Belt.conveyorBeltSlidePoints.Length; i++)
            yield return Wait.For(AnimateTo(Belt.conveyorBeltSlidePoints[i], Belt.SlideSectionSeconds));
    }

    IEnumerator<Wait> MoveAlongConveyorBelt()
    {
        BeginStage();
        float speed = Belt.GetConveyorBeltSpeed();
        float height = FirstBeltPeg.Position.Y;
        luggage.shadow.yPosition = height;
        luggage.shadow.ToggleShadow(true);
        Transform.Rotation = FirstBeltPeg.Rotation;
        IsRiding = true;
        while (Transform.Position.X < Belt.conveyorBeltEnd.Position.X)
        {
            if (Transform.Position.X >= Belt.conveyorBeltScalePoint.Position.X)
                Transform.LocalScale = Transform.LocalScale.Add(z: -Time.Delta);
            float hopHeight = wobble?.Height ?? 0;
            Transform.Position = (Transform.Position + FirstBeltPeg.Forward * (speed * Time.Delta)) with { Y = height + hopHeight };
            NudgeOverlappingLuggage();
            yield return Wait.NextFrame;
        }
    }

    IEnumerator<Wait> DropLuggage(Vector3 target)
    {
        const float SecondsPerUnit = .2f;
        const float MaxDistance = 2;
        const float MinDuration = .05f;
        BeginStage();
        float duration = MathF.Min(Vector3.Distance(Transform.Position, target), MaxDistance) * SecondsPerUnit;
        if (duration > MinDuration) yield return Wait.For(FallTo(target, duration));
        Transform.Position = target;
    }

    // Moves the luggage down to a target position, slightly faster in each frame.
    IEnumerator<Wait> FallTo(Vector3 target, float duration)
    {
        // Part of each frame's duration by which all following time steps become longer.
        const float StepGrowth = .01f;
        var start = Transform.Position;
        float extraStep = 0;
        for (float time = 0; time <= duration; time += Time.Delta + extraStep)
        {
            var position = Vector3.Lerp(start, target, time / duration);
            Transform.Position = position with { Y = MathF.Max(position.Y, FirstBeltPeg.Position.Y) };
            NudgeOverlappingLuggage();
            extraStep += Time.Delta * StepGrowth;
            yield return Wait.NextFrame;
        }
    }

    IEnumerator<Wait> FlyToPeg(BaseSnapPeg peg)
    {
        BeginStage();
        targetPeg = peg;
        yield return Wait.For(AnimateTo(peg.Transform, seconds: 1, height: 3));
    }

    IEnumerator<Wait> AnimateTo(Transform target, float seconds, float height = 0)
    {
        var start = Transform.Position;
        var startRotation = Transform.Rotation;
        yield return Over(seconds, t =>
        {
            Transform.SetPose(Vector3.Lerp(start, target.Position, t).Add(y: height * TransformMath.GetHalfSine(t)),
                Blend.Lerp(startRotation, target.Rotation, t));
        });
        Transform.SetPose(target.Position, target.Rotation);
    }

    // Pushes other luggage forwards if it is too close in front of this piece.
    void NudgeOverlappingLuggage()
    {
        foreach (var other in Belt.ActiveLuggage)
        {
            var offset = other.Transform.Position - Transform.Position;
            if (other.movement.IsRiding && offset.X > 0 && offset.Length() <= nudegeDistance)
                other.Transform.Position += new Vector3(nudgeAmount, 0, 0);
        }
    }
}
