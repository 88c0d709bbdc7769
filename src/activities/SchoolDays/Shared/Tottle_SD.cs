namespace Mobbi.SchoolDays;

/// <summary>Small figure in the school scenes, which can ride a scooter and walk in place.</summary>
public class Tottle_SD : PracticeFigure
{
    /// <summary>Makes the figure raise both arms to the handlebars of a scooter.</summary>
    public void RideScooker() => animator.LiftArms(.5f);

    /// <summary>Plays the walk animation without moving the figure. Another component controls its position.</summary>
    public void WalkInPlace() => animator.WalkingSpeed = .5f;

    public void StopWalkInPlace() => animator.WalkingSpeed = 0;
}
