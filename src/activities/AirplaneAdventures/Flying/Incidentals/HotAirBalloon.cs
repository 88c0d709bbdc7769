namespace Mobbi.AirplaneAdventures;

/// <summary>Hot-air balloon that bobs up and down while it drifts through the sky.</summary>
public sealed class HotAirBalloon : AbstractIncidental
{
    // Distance beyond the edge of the screen at which the balloon is completely hidden, in units. Sufficient for the widest screen.
    const float HiddenDistance = 5;

    public FloatRange bobSpeedRange = (.4f, .9f);
    public FloatRange bobAmountRange = (.6f, 1.6f);
    public FloatRange driftSpeedRange = (.15f, .28f);

    /// <summary>Renderers of the balloon's colour variants. One is activated at random.</summary>
    public Renderer[] textures = [];

    float bobAmount;
    float bobSpeed;
    float driftSpeed;
    float bobPhase;
    float originalY;

    protected override float EntryMargin => 3;

    public override void Init(Camera camera, ParalaxingTarget target)
    {
        base.Init(camera, target);
        bobAmount = bobAmountRange.Lerp(GameRandom.NextValue);
        bobSpeed = bobSpeedRange.Lerp(GameRandom.NextValue);
        driftSpeed = driftSpeedRange.Lerp(GameRandom.NextValue);
        originalY = Transform.Position.Y;
        // The balloon starts completely off the screen, so that it is removed after MaxLifetime if the plane does not fly towards it.
        Transform.Position = Transform.Position.Add(x: HiddenDistance * target.Direction);
        var variant = GameRandom.Pick(textures);
        variant.Object.IsActive = true;
        variant.BecameInvisible += DidLeaveScreen;
        CallAfter(MaxLifetime, () =>
        {
            if (!variant.IsVisible) DidLeaveScreen();
        });
    }

    protected override void HandleTap()
    {
        Object.TriggerAnimation("Wobble");
        Sound.Play("sfx_boing_small", Transform);
    }

    protected override void OnUpdate()
    {
        Transform.Position = Transform.Position with { Y = originalY + MathF.Sin(bobPhase) * bobAmount };
        Drift(driftSpeed * target.Velocity);
        bobPhase += Time.Delta * bobSpeed;
    }
}
