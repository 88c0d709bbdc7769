using Mobbi.Tottle.States;

namespace Mobbi.FireRescue;

/// <summary>A jump on land that goes by: whoever jumps goes along with his site, and comes down at his goal there.</summary>
sealed class SiteJumpingState(Transform site, Transform target, float duration, KeyCurve curve, float curveMultiplier,
    Action? doOnComplete, Action? doAlways) : JumpingState(target, duration, curve, curveMultiplier, doOnComplete, doAlways)
{
    readonly Vector3 start = site.Position;

    // A jump leads to a fixed point of the world. It is reckoned as if the site had stayed where it was.
    protected override void HandleUpdate(float deltaTime)
    {
        var gone = site.Position - start;
        tottle.Transform.Position -= gone;
        base.HandleUpdate(deltaTime);
        tottle.Transform.Position += gone;
    }
}
