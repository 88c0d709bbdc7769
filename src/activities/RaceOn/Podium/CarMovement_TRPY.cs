namespace Mobbi.RacingCars;

/// <summary>Makes a car drive into view and brake. The car then wobbles to attract the player's attention.</summary>
public sealed class CarMovement_TRPY : Component
{
    const float WheelSpeed = 30;

    /// <summary>Delay between the car's arrival and its wobble, in seconds.</summary>
    const float WobbleDelay = 1;

    public Transform targetPosition = null!;

    /// <summary>Time the car takes to drive into view, in seconds.</summary>
    public float moveDuration = .5f;

    public Car_TRPY carProp = null!;
    public CarComponentBuilder carComponentBuilder = null!;

    /// <summary>Attach point on the ground, where the car waits for the player to take it.</summary>
    public AttachPoint groundPoint = null!;

    Coroutine? movement;

    public bool IsMoving { get; private set; }

    /// <summary>Whether the car has been on the podium at least once.</summary>
    public bool IsOnThePodium { get; set; }

    public BrickHeadFace DriverFace => carComponentBuilder.Character.Face;

    public void StartMovement()
    {
        if (!IsMoving) Restart(ref movement, Move());
    }

    public void StopMovement() => movement?.Stop();

    public void Wobble()
    {
        PlaySoundOnTransform(SFX.rem_mobbi_prompt_01, Transform);
        carComponentBuilder.Transform.PunchRotation(new(0, 0, 5), seconds: 1);
    }

    IEnumerator<Wait> Move()
    {
        PlaySoundOnTransform(SFX.rcrs_car_drive_in, Transform);
        groundPoint.SetReservedItem(carProp);
        carProp.IsTouchable = false;
        IsMoving = true;
        try
        {
            carComponentBuilder.SetWheelsSpeed(WheelSpeed);
            yield return DriveToTarget();
            Brake();
            groundPoint.Attach(carProp);
            yield return Wait.Seconds(WobbleDelay);
            Wobble();
        }
        finally
        {
            IsMoving = false;
            carProp.IsTouchable = true;
            groundPoint.CancelReservationFor(carProp);
        }
    }

    void Brake()
    {
        StopSoundOnTransform(SFX.rcrs_car_drive_in, Transform);
        PlaySoundOnTransform(SFX.rcrs_car_skid, Transform);
        carComponentBuilder.SetWheelsSpeed(0);
        IsMoving = false;
    }

    Wait DriveToTarget()
    {
        var startPosition = Transform.Position;
        var startRotation = Transform.Rotation;
        return Over(moveDuration, progress =>
        {
            float smoothProgress = Blend.SmoothStep(progress);
            Transform.SetPose(Vector3.Lerp(startPosition, targetPosition.Position, smoothProgress),
                Quaternion.Slerp(startRotation, targetPosition.Rotation, smoothProgress));
        });
    }
}
