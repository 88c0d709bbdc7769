namespace Mobbi.RacingCars;

/// <summary>Lets a car drive in, brake hard and ask to be taken.</summary>
public sealed class CarMovement_TRPY : Component
{
    const float WheelSpeed = 30;
    const float Pause = 1;

    public Transform targetPosition = null!;

    /// <summary>Seconds.</summary>
    public float moveDuration = .5f;

    public Car_TRPY carProp = null!;
    public CarComponentBuilder carComponentBuilder = null!;

    /// <summary>Where it stands until somebody takes it.</summary>
    public AttachPoint groundPoint = null!;

    Coroutine? movement;

    public bool IsMoving { get; private set; }

    /// <summary>It has been there at least once.</summary>
    public bool IsOnThePodium { get; set; }

    public void StartMovement()
    {
        if (!IsMoving) Restart(ref movement, Move());
    }

    public void StopMovement() => movement?.Stop();

    public void Wobble()
    {
        PlaySoundOnTransform(SFX.rem_mobbi_prompt_01, Transform);
        carComponentBuilder.Transform.PunchRotation(new(0, 0, 5), 1);
    }

    IEnumerator<Wait> Move()
    {
        PlaySoundOnTransform(SFX.rcrs_car_drive_in, Transform);
        groundPoint.SetReservedItem(carProp);
        carProp.IsTouchable = false;
        IsMoving = true;
        try
        {
            var from = Transform.Position;
            var rotation = Transform.Rotation;
            carComponentBuilder.SetWheelsSpeed(WheelSpeed);
            yield return Over(moveDuration, progress =>
            {
                float way = progress * progress * (3 - 2 * progress);
                Transform.SetPose(Vector3.Lerp(from, targetPosition.Position, way),
                    Quaternion.Slerp(rotation, targetPosition.Rotation, way));
            });
            StopSoundOnTransform(SFX.rcrs_car_drive_in, Transform);
            PlaySoundOnTransform(SFX.rcrs_car_skid, Transform);
            carComponentBuilder.SetWheelsSpeed(0);
            IsMoving = false;
            groundPoint.Attach(carProp);
            yield return Wait.Seconds(Pause);
            Wobble();
        }
        finally
        {
            IsMoving = false;
            carProp.IsTouchable = true;
            groundPoint.CancelReservationFor(carProp);
        }
    }
}
