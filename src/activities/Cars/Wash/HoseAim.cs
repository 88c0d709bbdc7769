namespace Mobbi.Cars;

/// <summary>Aims the car wash attendant's hose at a car by raising or lowering his arm.</summary>
sealed class HoseAim(CarWashAttendant attendant)
{
    /// <summary>Arm position while the attendant is not spraying, from 0 (down) to 1 (steeply raised).</summary>
    public const float RestingArmLift = .5f;

    static readonly int armLiftId = Animator.Hash("armLift");

    Animator Animator => attendant.animator;

    /// <summary>Snaps the arm to its resting position.</summary>
    public void Rest() => Animator.SetFloat(armLiftId, RestingArmLift);

    /// <summary>Returns the upright rotation that makes the attendant face a car.</summary>
    public Quaternion GetRotationTo(CarWashCar car) => Angle.LookRotation(GetOffsetTo(car) with { Y = 0 });

    /// <summary>Raises or lowers the arm so that the hose points at a car.</summary>
    public void PointAt(CarWashCar car) => Animator.SetFloat(armLiftId, GetArmLift(car));

    /// <summary>Smoothly raises or lowers the arm over a duration in seconds.</summary>
    /// <param name="value">Target position of the arm, from 0 (down) to 1 (steeply raised).</param>
    public Coroutine SetArmHeight(float value, float seconds)
    {
        float startValue = Animator.GetFloat(armLiftId);
        return attendant.Over(seconds,
            progress => Animator.SetFloat(armLiftId, float.Lerp(startValue, value, Easing.Quadratic.InOut(progress))));
    }

    float GetArmLift(CarWashCar car)
    {
        // Pitch from the attendant to the car, in degrees, and how far the arm is raised for it.
        const float MinPitch = 10, MaxPitch = 75;
        const float HighLift = .6f, LowLift = .2f;
        var offset = GetOffsetTo(car);
        float pitch = float.RadiansToDegrees(MathF.Atan2(-offset.Y, MathF.Abs(offset.Z)));
        return Utils.RemapValue(pitch, MinPitch, MaxPitch, HighLift, LowLift);
    }

    Vector3 GetOffsetTo(CarWashCar car) => car.Transform.Position - attendant.Transform.Position;
}
