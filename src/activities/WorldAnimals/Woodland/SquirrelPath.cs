namespace Mobbi.WorldAnimals;

/// <summary>Path of a squirrel or rabbit, which hops from one waypoint to the next.</summary>
public sealed class SquirrelPath : Component
{
    public Transform[] wayPoints = [];
}
