namespace Mobbi.FoodFun;

/// <summary>
/// Moves the cake van on the screen. The van surges ahead and drops back, follows the pointer during a drag, and drives up to customers.
/// </summary>
sealed class VanMovement(CakeAwayVan van)
{
    /// <summary>Duration of the van's surge ahead, in seconds.</summary>
    public const float SurgeDuration = .75f;

    /// <summary>Maximum wheel speed during a surge, as a value of the animator's "speed" parameter.</summary>
    const float MaxWheelSpeed = 1.4f;

    readonly Vector3 homePosition = van.Transform.Position;
    Coroutine? surge;
    Coroutine? returning;

    Transform Transform => van.Transform;

    /// <summary>Makes the van surge ahead to a position, hold it for a time in seconds, and return to its normal position.</summary>
    public void Surge(Vector3 target, float holdSeconds) => van.Restart(ref surge, DrivingCurve(holdSeconds, target));

    public void ReturnToNormalPosition() => van.Restart(ref returning, ReturnToCenter());

    /// <summary>Cancels a surge or a return to the normal position.</summary>
    public void Cancel()
    {
        van.IsDrivingOverride = false;
        returning?.Stop();
        surge?.Stop();
    }

    public void DriveToDeliveryPoint()
    {
        const float ApproachSeconds = 1.75f;
        returning?.Stop();
        var start = Transform.Position;
        van.Over(ApproachSeconds, progress => Transform.Position = Vector3.Lerp(start, van.deliveryPoint.Position, progress));
    }

    /// <summary>Moves the van smoothly towards the pointer. Call every frame during a drag.</summary>
    public void FollowPointer(PointerEvent pointer)
    {
        // Maximum distance by which the player can drag the van to either side, in units.
        const float DragRange = 2;
        // Smoothing rate at which the van follows the pointer, per second.
        const float DragFollowRate = 7.5f;
        if (DragPlane.CreateThrough(homePosition).GetPointUnder(pointer, Camera.Main) is not { } point) return;
        var target = homePosition.With(x: Math.Clamp(point.X, homePosition.X - DragRange, homePosition.X + DragRange));
        Transform.Position = Blend.Lerp(Transform.Position, target, DragFollowRate * Time.Delta);
    }

    IEnumerator<Wait> DrivingCurve(float centerPointDelay, Vector3 targetPosition)
    {
        // Amount by which a surge can raise the speed of the van above the normal speed, in units per second.
        const float SurgeSpeedGain = 20;
        var start = Transform.Position;
        van.IsDrivingOverride = true;
        yield return van.Over(SurgeDuration, progress =>
        {
            Transform.Position = Vector3.Lerp(start, targetPosition, progress).Add(x: .5f * van.takeOffSpeedCurve.Evaluate(progress));
            van.VanSpeed = float.Lerp(van.VanSpeed, van.maxSpeed + SurgeSpeedGain, Time.Delta);
            van.WheelSpeed = float.Lerp(van.WheelSpeed, MaxWheelSpeed, Time.Delta);
        }, asLongAs: () => van.IsDriving);
        yield return Wait.Seconds(centerPointDelay);
        ReturnToNormalPosition();
    }

    IEnumerator<Wait> ReturnToCenter()
    {
        const float ReturnSeconds = 1.25f;
        var start = Transform.Position;
        van.IsDrivingOverride = true;
        try
        {
            yield return van.Over(ReturnSeconds, progress =>
            {
                Transform.Position = Vector3.Lerp(start, van.centerPoint.Position, progress);
                van.VanSpeed = float.Lerp(van.VanSpeed, van.maxSpeed, progress);
                van.WheelSpeed = float.Lerp(MaxWheelSpeed, CakeAwayVan.CruisingWheelSpeed, progress);
            }, asLongAs: () => van.IsDriving);
        }
        finally { van.IsDrivingOverride = false; }
    }
}
