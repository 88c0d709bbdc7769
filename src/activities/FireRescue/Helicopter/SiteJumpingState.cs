namespace Mobbi.FireRescue;

/// <summary>State in which a figure jumps relative to a mission site that scrolls with the landscape.</summary>
sealed class SiteJumpingState(Transform site, Transform target, float duration, KeyframeCurve curve, float curveMultiplier,
    Action? doOnComplete, Action? doAlways) : JumpingState(target, duration, curve, curveMultiplier, doOnComplete, doAlways)
{
    readonly Vector3 startPosition = site.Position;

    // Updates the jump as if the mission site had not moved since its start, because the base class uses a fixed target in world space.
    protected override void HandleUpdate(float deltaTime)
    {
        var siteMovement = site.Position - startPosition;
        tottle.Transform.Position -= siteMovement;
        base.HandleUpdate(deltaTime);
        tottle.Transform.Position += siteMovement;
    }
}
