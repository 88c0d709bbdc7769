namespace Mobbi.SchoolDays;

/// <summary>She walks out without a word.</summary>
public sealed class Teacher_BELL : Tottle_BELL
{
    public Teacher_BELL() => IsKid = false;

    protected override void Rejoice() { }
}
