using Mobbi.Interactions;

namespace Mobbi.HomeDecorating;

/// <summary>Slide in the bedroom. Figures bounce towards the camera at the end.</summary>
public sealed class HDBEDRSlide : ClimbingSlide
{
    const float BounceDistance = 2;

    protected override Vector3 GetLandingPosition(Vector3 end) => end.Add(z: -BounceDistance);

    protected override void HandleSlideStarted(MobbiTottle figure) => Sound.PlayIfIdle(SFX.hd_slide_down, figure.Transform);

    // The figure turns to the camera while it bounces, because it slides sideways and would celebrate with its back to the player.
    protected override void HandleLanding(MobbiTottle figure)
    {
        Sound.PlayIfIdle(SFX.default_spring_02, figure.Transform);
        figure.Transform.RotateTo(new Vector3(0, SubScene.FacingCamera, 0), seconds: .5f);
    }
}
