using Mobbi;

namespace Toybox.Examples;

/// <summary>Somebody so heavy that the picture shakes when he hops.</summary>
public sealed class Stamper : AbstractTappable
{
    bool isUp;

    protected override void OnDisabled() => isUp = false;

    protected override void HandleTap()
    {
        if (isUp) return;
        isUp = true;
        Sound.Play("elephant_trumpet", Transform);
        Transform.JumpTo(Transform.Position, 1.6f, .55f).WhenDone(() =>
        {
            isUp = false;
            Object.Act("Land");
            Sound.Play("heavy_thud", Transform);
            CameraEffects.Instance?.ShakeCamera(1.3f, 1);
        });
    }
}
