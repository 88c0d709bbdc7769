namespace Mobbi.OnTheRoad;

/// <summary>Rides in the car. A tap hands it to whoever has time to play.</summary>
public sealed class StopForTheNightGuitar : StopForTheNightProp
{
    protected override void HandleTap()
    {
        Camp.ResetTimeout();
        Camp.PlaySoundOnTransform(SFX.or_uke_on_touch, Transform);
        if (AttachPoint != GroundAttachPoint || Camp.GetGuitarist() is not { } guitarist || !guitarist.CanHoldProp(this)) return;
        Detach();
        AttachToPoint(guitarist.GetHoldPoint(this));
    }
}
