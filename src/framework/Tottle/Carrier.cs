using Mobbi.AttachPoints;

namespace Mobbi.Tottle;

/// <summary>Somebody who carries whatever both hands hold over the head.</summary>
public abstract class Carrier : MobbiTottle
{
    const float Edge = .6f;

    /// <summary>Others carry it before the belly.</summary>
    protected virtual bool LiftsHigh => true;

    public override void HandlePropHeld(IAttachable prop, PropHoldPoint point)
    {
        base.HandlePropHeld(prop, point);
        LiftArms(1);
    }

    public override void HandlePropReleased(IAttachable prop, PropHoldPoint point)
    {
        base.HandlePropReleased(prop, point);
        LiftArms(0);
    }

    /// <summary>No finger puts it down where none can take it up again.</summary>
    public override (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation) =>
        (Camera.Of(this).Inside(position, Edge), rotation);

    void LiftArms(float amount)
    {
        if (!LiftsHigh) return;
        animator.SetLeftArmLiftAmount(amount);
        animator.SetRightArmLiftAmount(amount);
    }
}
