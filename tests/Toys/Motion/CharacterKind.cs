namespace Toybox.Toys.Tests;

/// <summary>Kind of the character in a test.</summary>
public enum CharacterKind
{
    Person,
    Animal,

    /// <summary>Person whom the player can only drag.</summary>
    DraggedPerson,
}
