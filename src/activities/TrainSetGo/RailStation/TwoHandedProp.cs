using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Mobbi.TrainSetGo;

/// <summary>Something that is carried in both arms. They close around it and open again whatever the figure is just doing.</summary>
public abstract class TwoHandedProp : BaseProp
{
    /// <summary>Where it lies, seen from the hands: clear of belly and chin.</summary>
    public Vector3 armOffset;

    /// <summary>What is seen of it. That wobbles by itself, so that what stands on the thing keeps its place and size.</summary>
    public SceneObject look = null!;

    protected TwoHandedProp() => holdPosition = HoldPosition.BothHands;

    /// <summary>Who has it in their arms, or none.</summary>
    public TSG_Tottle? Holder => (AttachPoint.OrNull() as PropHoldPoint)?.GetAbove<TSG_Tottle>();

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        base.HandleAttachedToPoint(point);
        Holder?.animator.IsHoldingItem = true;
    }

    public override void HandleDetachedFromPoint(AttachPoint point)
    {
        Holder?.animator.IsHoldingItem = false;
        // Figures squash and stretch, and it must not keep the shape that they had just then.
        Transform.LocalScale = Vector3.One;
        base.HandleDetachedFromPoint(point);
    }

    protected override void HandleTap() => look.Animate("Wobble");

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (Holder is not null && !IsDragging) Transform.SetLocal(armOffset, Quaternion.Identity, Transform.LocalScale);
    }
}
