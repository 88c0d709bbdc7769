namespace Mobbi.AirplaneAdventures;

/// <summary>Bobs up and down as it drifts.</summary>
public sealed class HotAirBalloon : AbstractIncidental
{
    public FloatRange bobSpeedRange = (.4f, .9f), bobAmountRange = (.6f, 1.6f), driftSpeedRange = (.15f, .28f);

    /// <summary>Its looks, all switched off: one of them shows.</summary>
    public Renderer[] textures = [];

    // Units beyond the edge of the picture where nothing of its bounding box is in view, also on the widest screen.
    const float Girth = 5;

    float bobAmount, bobSpeed, driftSpeed, time, originalY;

    protected override float EntryMargin => 3;

    public override void Init(Camera camera, ParalaxingTarget target)
    {
        base.Init(camera, target);
        bobAmount = bobAmountRange.Lerp(Chance.Value);
        bobSpeed = bobSpeedRange.Lerp(Chance.Value);
        driftSpeed = driftSpeedRange.Lerp(Chance.Value);
        originalY = Transform.Position.Y;
        // While the plane stands, one that peeped in would hang at the edge for ever, and count as one of the few that may be there.
        Transform.Position = Transform.Position.Add(x: Girth * target.Direction);
        var look = Chance.Pick(textures);
        look.Object.IsActive = true;
        look.BecameInvisible += DidLeaveScreen;
        CallAfter(Stay, () =>
        {
            if (!look.IsVisible) DidLeaveScreen();
        });
    }

    protected override void HandleTap()
    {
        Object.Act("Wobble");
        Sound.Play("sfx_boing_small", Transform);
    }

    protected override void OnUpdate()
    {
        Transform.Position = Transform.Position with { Y = originalY + MathF.Sin(time) * bobAmount };
        Drift(driftSpeed * target.Velocity);
        time += Time.Delta * bobSpeed;
    }
}
