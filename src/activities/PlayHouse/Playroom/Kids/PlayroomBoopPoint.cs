namespace Mobbi.PlayHouse;

/// <summary>Landing point for a kid bumped off the end of the slide.</summary>
sealed class PlayroomBoopPoint : Component
{
    public PlayroomKid? AttachedAnimal { get; set; }

    public bool IsAvailable => AttachedAnimal is null;
}
