namespace Mobbi.OnTheRoad;

/// <summary>Guitar of the campers. When the player taps it on the ground, an available camper picks it up and plays.</summary>
public sealed class StopForTheNightGuitar : StopForTheNightProp
{
    protected override void HandleTap()
    {
        Camp.ResetTimeout();
        Camp.PlaySoundOnTransform(SFX.or_uke_on_touch, Transform);
        if (AttachPoint != GroundAttachPoint) return;
        if (Camp.GetGuitarist() is not { } guitarist || !guitarist.CanHoldProp(this)) return;
        Detach();
        AttachToPoint(guitarist.GetHoldPoint(this));
    }
}
