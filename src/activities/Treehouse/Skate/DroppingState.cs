namespace Mobbi.Treehouse;

/// <summary>State of a skater who is falling onto a deck or into the half-pipe, to land on a skateboard.</summary>
/// <param name="onLanded">Called when the skater has landed and is idle again, or null.</param>
public sealed class DroppingState(Action? onLanded = null) : FallingState(MobbiTottle.FacingCamera)
{
    protected override void HandleEnter()
    {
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
