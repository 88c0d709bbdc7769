namespace Mobbi.SchoolDays;

/// <summary>Somebody of the school, who can also ride a scooter and walk on the spot.</summary>
public class Tottle_SD : PracticeFigure
{
    const float EdgeWidth = .4f;

    /// <summary>Both hands at the handles.</summary>
    public void RideScooker() => LiftArms(.5f);

    public void RideScookerWave()
    {
        LiftArms(0);
        WaveAt(null);
    }

    public void WalkInPlace() => animator.WalkingSpeed = .5f;

    public void StopWalkInPlace() => animator.WalkingSpeed = 0;

    /// <summary>No finger puts them down where none can take them up again.</summary>
    public override (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation) =>
        (Camera.Of(this).Inside(position, EdgeWidth), rotation);

    void LiftArms(float amount)
    {
        animator.SetRightArmLiftAmount(amount);
        animator.SetLeftArmLiftAmount(amount);
    }
}
