namespace Toybox.Toys.Tests;

/// <summary>Kind of character that is tested.</summary>
public enum CharacterKind
{
    Person,
    Animal,

    /// <summary>Person whom the player can only drag.</summary>
    DraggedPerson,
}
