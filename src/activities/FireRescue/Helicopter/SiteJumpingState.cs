namespace Mobbi.FireRescue;

/// <summary>Jumping state for figures on a mission site. Compensates for the site's scrolling during the jump.</summary>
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
