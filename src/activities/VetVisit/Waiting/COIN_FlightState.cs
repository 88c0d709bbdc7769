namespace Mobbi.AtTheVet;

/// <summary>Flaps its way to a place in the air, and looks where it flies.</summary>
sealed class COIN_FlightState(Vector3 end, float seconds, Action doOnComplete) : AbstractTottleState
{
    const string Flapping = "sfx_avet_wings_flapping_loop";

    static readonly int flying = Animator.Hash("Flying");
    static readonly int bounce = Animator.Hash("Bounce");

    Vector3 start;
    float time;

    protected override bool IsUnderWay => true;

    protected override void HandleEnter()
    {
        tottle.Detach();
        start = tottle.Transform.Position;
        animator.SetBool(flying, true);
        animator.SetTrigger(bounce);
        Sound.PlayIfIdle(Flapping, tottle.Transform);
    }

    protected override void HandleUpdate(float deltaTime)
    {
        time += deltaTime;
        float progress = MathF.Min(time / seconds, 1);
        tottle.Transform.Position = Blend.Lerp(start, end, Easing.Sinusoidal.InOut(progress))
            .Add(y: .25f * MathF.Sin(time * 5) * (1 - progress));
        var ahead = (end - start).With(y: 0);
        if (ahead.Length() > .1f)
            tottle.Transform.Rotation = Quaternion.Slerp(tottle.Transform.Rotation, Angle.LookRotation(ahead), MathF.Min(1, 6 * deltaTime));
        if (progress >= 1) returnState = new IdleState();
    }

    protected override void HandleExit()
    {
        animator.SetBool(flying, false);
        Sound.Stop(Flapping, tottle.Transform);
        if (time >= seconds) doOnComplete();
    }

    protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(new DraggingState());
}
