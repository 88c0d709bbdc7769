namespace Mobbi.PlayHouse;

/// <summary>Component that marks a landing point for a kid who is pushed off the end of the slide.</summary>
sealed class PlayroomBoopPoint : Component
{
    public PlayroomKid? AttachedAnimal { get; set; }

    public bool IsAvailable => AttachedAnimal is null;
}
