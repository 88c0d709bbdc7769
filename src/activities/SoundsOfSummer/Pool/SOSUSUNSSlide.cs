using Mobbi.Interactions;

namespace Mobbi.SoundsOfSummer;

/// <summary>The slide into the pool. Each ride ends in another place.</summary>
public sealed class SOSUSUNSSlide : ClimbingSlide
{
    // Units toward the viewer and to the left, in turn.
    static readonly (float Forward, float Aside)[] landings = [(3.5f, .5f), (4.5f, -.2f), (5, .2f), (2.5f, -.5f), (2.5f, .8f)];

    int bounceIndex;

    // The roof is just above their heads.
    protected override float HopHeight => .1f;

    protected override Vector3 LandingFrom(Vector3 end)
    {
        var (forward, sideOffset) = landings[bounceIndex];
        bounceIndex = (bounceIndex + 1) % landings.Length;
        return end - new Vector3(sideOffset, 0, forward);
    }

    protected override void HandleSliding(MobbiTottle figure) => Sound.PlayIfIdle(SFX.sosu_mobbi_playground_slide, figure.Transform);

    /// <summary>The water has it now.</summary>
    protected override bool HandleDone(MobbiTottle figure) => true;
}
