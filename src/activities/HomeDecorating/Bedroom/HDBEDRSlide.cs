using Mobbi.Interactions;

namespace Mobbi.HomeDecorating;

/// <summary>The slide in the bedroom, which ends with a bounce towards the viewer.</summary>
public sealed class HDBEDRSlide : ClimbingSlide
{
    const float Bounce = 2;

    protected override Vector3 LandingFrom(Vector3 end) => end.Add(z: -Bounce);

    protected override void HandleSliding(MobbiTottle figure) => Sound.PlayIfIdle(SFX.hd_slide_down, figure.Transform);

    protected override void HandleBump(MobbiTottle figure) => Sound.PlayIfIdle(SFX.default_spring_02, figure.Transform);
}
