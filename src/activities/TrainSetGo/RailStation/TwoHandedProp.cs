using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Base class for props that figures carry in both arms. The arms close around the prop and open again in any state of the figure.
/// </summary>
public abstract class TwoHandedProp : BaseProp
{
    /// <summary>Position of the prop relative to the hands. It must be clear of the figure's belly and chin.</summary>
    public Vector3 armOffset;

    /// <summary>
    /// Visible part of the prop. It wobbles on its own, so that everything on top of the prop keeps its position and scale.
    /// </summary>
    public SceneObject look = null!;

    protected TwoHandedProp() => holdPosition = HoldPosition.BothHands;

    /// <summary>Figure that holds the prop, or null.</summary>
    public TSG_Tottle? Holder => (AttachPoint.OrNull() as PropHoldPoint)?.GetAbove<TSG_Tottle>();

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        base.HandleAttachedToPoint(point);
        Holder?.animator.IsHoldingItem = true;
    }

    public override void HandleDetachedFromPoint(AttachPoint point)
    {
        Holder?.animator.IsHoldingItem = false;
        // Figures squash and stretch as they move. The prop must not keep that scale.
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
