using Mobbi.Interactions;

namespace Mobbi.SoundsOfSummer;

/// <summary>Slide into the pool. Figures land in different spots, so that they do not pile up.</summary>
public sealed class SOSUSUNSSlide : ClimbingSlide
{
    /// <summary>
    /// Landing spots for successive figures, as offsets from the end of the slide towards the viewer and to the left, in units.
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

    /// <summary>Lets a figure leave the bottom of the slide. Always succeeds, because the figure starts swimming.</summary>
    protected override bool TryLeave(MobbiTottle figure) => true;
}
