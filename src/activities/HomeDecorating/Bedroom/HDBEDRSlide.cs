using Mobbi.Interactions;

namespace Mobbi.HomeDecorating;

/// <summary>Slide in the bedroom. Figures bounce towards the camera at the end.</summary>
public sealed class HDBEDRSlide : ClimbingSlide
{
    const float BounceDistance = 2;

    protected override Vector3 GetLandingPosition(Vector3 end) => end.Add(z: -BounceDistance);

    protected override void HandleSlideStarted(MobbiTottle figure) => Sound.PlayIfIdle(SFX.hd_slide_down, figure.Transform);

    protected override void HandleLanding(MobbiTottle figure) => Sound.PlayIfIdle(SFX.default_spring_02, figure.Transform);
}
