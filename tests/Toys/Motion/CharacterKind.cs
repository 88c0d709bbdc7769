namespace Toybox.Toys.Tests;

/// <summary>Kind of character that is tested.</summary>
public enum CharacterKind
{
    Person,
    Animal,

    /// <summary>Person with dragging as the only player interaction.</summary>
    DraggedPerson,
}
