namespace Mobbi.DoctorDoctor;

/// <summary>Where a parent stands who has found no stool.</summary>
sealed class WR_ParentStandPosition : Component
{
    public bool IsAvailable { get; set; } = true;
}
