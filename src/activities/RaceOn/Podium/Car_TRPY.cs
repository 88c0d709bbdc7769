namespace Mobbi.RacingCars;

/// <summary>Car that the player can put on the podium.</summary>
public sealed class Car_TRPY : BaseProp
{
    /// <summary>Shadow of the car, visible while the car is in mid-air.</summary>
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
        OnReturnedToOriginalPosition += _ => AttachToFreePoint();
    }

    /// <summary>
    /// Moves the car to a free attach point if its original one is occupied, which can happen if the player moves two cars at once.
    /// </summary>
    void AttachToFreePoint()
    {
        if (IsAttached || attachPoints.Find(static point => point.IsAvailable) is not { } freePoint) return;
        SetOriginPoint(freePoint);
        ReturnToOriginalPosition();
    }
}
