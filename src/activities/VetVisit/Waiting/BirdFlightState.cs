namespace Mobbi.AtTheVet;

/// <summary>State of a bird flying to a target position.</summary>
/// <param name="seconds">Flight duration, in seconds.</param>
/// <param name="doOnComplete">Callback for the end of the flight. Not invoked if the flight is interrupted.</param>
/// <param name="end">Target position.</param>
sealed class BirdFlightState(Vector3 end, float seconds, Action doOnComplete) : AbstractTottleState
{
    const string FlappingSound = "sfx_avet_wings_flapping_loop";

    static readonly int flyingHash = Animator.Hash("Flying");
    static readonly int bounceHash = Animator.Hash("Bounce");

    Vector3 start;
    float time;

    protected override bool IsAirborne => true;

    protected override void HandleEnter()
    {
        tottle.Detach();
        start = tottle.Transform.Position;
        animator.SetBool(flyingHash, true);
        animator.SetTrigger(bounceHash);
        Sound.PlayIfIdle(FlappingSound, tottle.Transform);
    }

    protected override void HandleUpdate(float deltaTime)
    {
        time += deltaTime;
        float progress = MathF.Min(time / seconds, 1);
        float bobbing = .25f * MathF.Sin(time * 5) * (1 - progress);
        tottle.Transform.Position = Blend.Lerp(start, end, Easing.Sinusoidal.InOut(progress)).Add(y: bobbing);
        TurnToDestination(deltaTime);
        if (progress >= 1) returnState = new IdleState();
    }

    protected override void HandleExit()
    {
        animator.SetBool(flyingHash, false);
        Sound.Stop(FlappingSound, tottle.Transform);
        if (time >= seconds) doOnComplete();
    }

    protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(new DraggingState());

    void TurnToDestination(float deltaTime)
    {
        const float TurnRate = 6;
        var direction = (end - start).With(y: 0);
        if (direction.Length() <= .1f) return;
        var target = Angle.LookRotation(direction);
        tottle.Transform.Rotation = Quaternion.Slerp(tottle.Transform.Rotation, target, MathF.Min(1, TurnRate * deltaTime));
    }
}
