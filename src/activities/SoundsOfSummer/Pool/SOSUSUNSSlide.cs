using Mobbi.Interactions;

namespace Mobbi.SoundsOfSummer;

/// <summary>Component for a slide into the pool. Consecutive figures land in different places.</summary>
public sealed class SOSUSUNSSlide : ClimbingSlide
{
    /// <summary>
    /// Landing positions of the figures relative to the end of the slide, in units: towards the viewer and to the left. Used in turn.
    /// </summary>
    static readonly (float Forward, float Left)[] landings = [(3.5f, .5f), (4.5f, -.2f), (5, .2f), (2.5f, -.5f), (2.5f, .8f)];

    int bounceIndex;

    // Height of the hop with which figures get onto the slide, in units. Low, because the roof of the slide is just above the figures'
    // heads.
    protected override float HopHeight => .1f;

    protected override Vector3 GetLandingPosition(Vector3 end)
    {
        var (forward, left) = landings[bounceIndex];
        bounceIndex = (bounceIndex + 1) % landings.Length;
        return end - new Vector3(left, 0, forward);
    }

    protected override void HandleSlideStarted(MobbiTottle figure) => Sound.PlayIfIdle(SFX.sosu_mobbi_playground_slide, figure.Transform);

    /// <summary>Makes a figure leave the slide after it has slid down. Always true, because the figure then swims.</summary>
    protected override bool TryLeave(MobbiTottle figure) => true;
}
