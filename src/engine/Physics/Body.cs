namespace Toybox;

/// <summary>Makes an object and the colliders on it and below it move by physics.</summary>
public sealed class Body : Component
{
    internal override bool Ticks => false;
}
