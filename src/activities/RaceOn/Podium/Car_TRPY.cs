namespace Mobbi.RacingCars;

/// <summary>A car that can be carried to the podium.</summary>
public sealed class Car_TRPY : BaseProp
{
    /// <summary>Under it while it is in the air.</summary>
    public SceneObject shadow = null!;

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        base.HandleAttachedToPoint(point);
        shadow.IsActive = false;
    }

    public override void HandleDetachedFromPoint(AttachPoint point)
    {
        base.HandleDetachedFromPoint(point);
        shadow.IsActive = true;
    }
}
