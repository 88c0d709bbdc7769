namespace Mobbi.SchoolDays;

/// <summary>Component for a teacher in the school yard. Unlike the children, the teacher makes no sound on the way out.</summary>
public sealed class Teacher_BELL : Tottle_BELL
{
    public Teacher_BELL() => IsKid = false;

    internal override void PlayCelebrationSound() { }
}
