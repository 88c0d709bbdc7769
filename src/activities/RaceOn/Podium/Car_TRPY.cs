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

    protected override void OnCreated()
    {
        base.OnCreated();
        OnReturnedToOriginalPosition += _ => HopOn();
    }

    // While two fingers carry two cars, one may have taken the step of the other.
    void HopOn()
    {
        if (IsAttached || attachPoints.Find(static step => step.IsAvailable) is not { } free) return;
        SetOriginPoint(free);
        ReturnToOriginalPosition();
    }
}
