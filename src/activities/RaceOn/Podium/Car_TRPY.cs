namespace Mobbi.RacingCars;

/// <summary>Component for a car that the player can put on the podium.</summary>
public sealed class Car_TRPY : BaseProp
{
    /// <summary>Shadow of the car, which is visible while the car is in the air.</summary>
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
    /// Moves the car to a free attach point if its original one is occupied. That can happen when the player moves two cars at once.
    /// </summary>
    void AttachToFreePoint()
    {
        if (IsAttached || attachPoints.Find(static point => point.IsAvailable) is not { } freePoint) return;
        SetOriginPoint(freePoint);
        ReturnToOriginalPosition();
    }
}
