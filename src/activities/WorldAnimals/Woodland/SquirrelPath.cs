namespace Mobbi.WorldAnimals;

/// <summary>Component for a path along which a squirrel or rabbit hops from one point to the next.</summary>
public sealed class SquirrelPath : Component
{
    public Transform[] wayPoints = [];
}
