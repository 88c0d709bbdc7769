namespace Mobbi.DoctorDoctor;

/// <summary>A plaything that stays where it is, and that a kid goes to.</summary>
abstract class WR_NonDraggableProp : Component
{
    public abstract bool IsAvailable { get; }

    /// <summary>Where a kid is put to play with it.</summary>
    public abstract AttachPoint AttachPoint { get; }

    public abstract void Play(WR_Tottle kid);
}
