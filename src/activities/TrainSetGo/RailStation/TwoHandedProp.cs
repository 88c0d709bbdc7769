using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Mobbi.TrainSetGo;

/// <summary>Base class for props that figures carry in both arms.</summary>
public abstract class TwoHandedProp : BaseProp
{
    /// <summary>Offset of the prop from the figure's hands, which keeps it clear of the figure's belly and chin.</summary>
    public Vector3 armOffset;

    /// <summary>Visible part of the prop. Only this part wobbles when tapped, so that items on top keep their position and scale.</summary>
    public SceneObject visual = null!;

    protected TwoHandedProp() => holdPosition = HoldPosition.BothHands;

    /// <summary>Figure that is holding the prop, or null.</summary>
    public TSG_Tottle? Holder => this.FindHolder();

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        base.HandleAttachedToPoint(point);
        Holder?.animator.IsHoldingItem = true;
        FitIntoArms();
    }

    public override void HandleDetachedFromPoint(AttachPoint point)
    {
        Holder?.animator.IsHoldingItem = false;
        // Resets the scale, because figures are squashed and stretched as they move.
        Transform.LocalScale = Vector3.One;
        base.HandleDetachedFromPoint(point);
    }

    protected override void HandleTap() => visual.TriggerAnimation("Wobble");

    protected override void OnUpdate()
    {
        base.OnUpdate();
        FitIntoArms();
    }

    void FitIntoArms()
    {
        if (Holder is not null && !IsDragging) Transform.SetLocalTransform(armOffset, Quaternion.Identity, Transform.LocalScale);
    }
}
