namespace Mobbi.Treehouse;

/// <summary>Falls onto the deck or into the pipe, and stands on its wheels.</summary>
public sealed class DroppingState_TRSK(Action landed) : FallingState(MobbiTottle.FacingCamera)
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
        tottle.WhenIdle(landed);
    }
}
