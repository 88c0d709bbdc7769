namespace Mobbi.SchoolDays;

/// <summary>Somebody of the school, who can also ride a scooter and walk on the spot.</summary>
public class Tottle_SD : PracticeFigure
{
    /// <summary>Both hands at the handles.</summary>
    public void RideScooker() => animator.LiftArms(.5f);

    public void WalkInPlace() => animator.WalkingSpeed = .5f;

    public void StopWalkInPlace() => animator.WalkingSpeed = 0;
}
