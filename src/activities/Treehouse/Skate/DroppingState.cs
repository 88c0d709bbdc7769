namespace Mobbi.Treehouse;

/// <summary>State of a skater who is falling onto a deck or into the half-pipe, to land on a skateboard.</summary>
/// <param name="onLanded">Called when the skater has landed and is idle again, or null.</param>
public sealed class DroppingState(Action? onLanded = null) : FallingState(MobbiTottle.FacingCamera)
{
    /// <summary>Smallest height above the ground from which a skater falls, in units.</summary>
    const float MinFallHeight = .01f;

    protected override void HandleEnter()
    {
        bool isOnGround = tottle.Transform.Position.Y < tottle.groundLevel + MinFallHeight;
        // The animation of a fall that ends in its first frame would never stop.
        if (isOnGround) return;
        base.HandleEnter();
        animator.IsInAir = true;
    }

    protected override void HandleGroundHit()
    {
        tottle.Transform.Rotation = MobbiTottle.FacingCamera;
        Sound.PlayIfIdle(SFX.th_skateboard_drop, tottle.Transform);
        returnState = new IdleState();
        if (onLanded is not null) tottle.WhenIdle(onLanded);
    }
}
