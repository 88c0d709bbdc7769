namespace Toybox.Toys.Tests;

/// <summary>Type of the tested character.</summary>
public enum CharacterKind
{
    Person,
    Animal,

    /// <summary>Person who can be dragged, but has no other player interaction.</summary>
    DraggedPerson,
}
