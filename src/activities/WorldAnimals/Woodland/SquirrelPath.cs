namespace Mobbi.WorldAnimals;

/// <summary>A way from one place to another, for small animals that hop.</summary>
public sealed class SquirrelPath : Component
{
    public Transform[] wayPoints = [];
}
