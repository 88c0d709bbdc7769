namespace Mobbi.PlayHouse;

/// <summary>Where a kid lands who is bumped off the foot of the slide.</summary>
sealed class PlayroomBoopPoint : Component
{
    public PlayroomKid? AttachedAnimal { get; set; }

    public bool IsAvailable => AttachedAnimal is null;
}
