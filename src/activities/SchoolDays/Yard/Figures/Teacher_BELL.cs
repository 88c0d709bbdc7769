namespace Mobbi.SchoolDays;

/// <summary>Teacher in the schoolyard, who does not cheer on the way out as the kids do.</summary>
public sealed class Teacher_BELL : Tottle_BELL
{
    public Teacher_BELL() => IsKid = false;

    internal override void PlayCelebrationSound() { }
}
