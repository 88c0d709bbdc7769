namespace Mobbi.SchoolDays;

/// <summary>Teacher, who walks out into the yard silently.</summary>
public sealed class Teacher_BELL : Tottle_BELL
{
    public Teacher_BELL() => IsKid = false;

    protected override void Rejoice() { }
}
