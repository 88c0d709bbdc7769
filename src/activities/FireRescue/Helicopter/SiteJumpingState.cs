using Mobbi.Tottle.States;

namespace Mobbi.FireRescue;

/// <summary>Jumping state of a figure at a site that scrolls with the landscape. The jump follows the movement of the site.</summary>
sealed class SiteJumpingState(Transform site, Transform target, float duration, KeyCurve curve, float curveMultiplier,
    Action? doOnComplete, Action? doAlways) : JumpingState(target, duration, curve, curveMultiplier, doOnComplete, doAlways)
{
    readonly Vector3 startPosition = site.Position;

    // The base class jumps to a fixed position in world space. Its update runs as if the site had not moved since the start.
    protected override void HandleUpdate(float deltaTime)
    {
        var siteMovement = site.Position - startPosition;
        tottle.Transform.Position -= siteMovement;
        base.HandleUpdate(deltaTime);
        tottle.Transform.Position += siteMovement;
    }
}
