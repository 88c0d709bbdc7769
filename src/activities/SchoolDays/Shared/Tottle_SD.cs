namespace Mobbi.SchoolDays;

/// <summary>Figure in the SchoolDays play set, which can ride a scooter and walk on the spot.</summary>
public class Tottle_SD : PracticeFigure
{
    /// <summary>Raises both of the figure's arms to the handlebars of a scooter.</summary>
    public void RideScooker() => animator.LiftArms(.5f);

    /// <summary>Plays the walk animation without moving the figure, while another component controls its position.</summary>
    public void WalkInPlace() => animator.WalkingSpeed = .5f;

    public void StopWalkInPlace() => animator.WalkingSpeed = 0;
}
