namespace Mobbi.PlayHouse;

/// <summary>
/// Makes the dog follow a moving target, such as a kid with food. The dog stops near the target and sets off again when the target moves
/// away.
/// </summary>
/// <param name="hasArrived">Whether the dog is already next to the target when the chase starts.</param>
sealed class DogChase(Walker walker, bool hasArrived)
{
    /// <summary>Minimum distance that the target has to move before the dog's path is recalculated, in units.</summary>
    const float MinMovement = .1f;

    /// <summary>Whether the dog is next to the target.</summary>
    public bool HasArrived { get; private set; } = hasArrived;

    /// <summary>Whether the dog has reached the target in this frame.</summary>
    public bool HasJustArrived { get; private set; }

    /// <summary>Makes the dog run towards the target's current position. Call this every frame.</summary>
    /// <param name="arrivalDistance">Distance from the target at which the dog stops, in units.</param>
    /// <param name="tolerance">Distance from the target beyond which a dog that has arrived sets off again, in units.</param>
    public void Follow(Vector3 target, float arrivalDistance, float tolerance)
    {
        bool hadArrived = HasArrived;
        var destination = WalkArea.FindFor(walker.Object.Scene)?.FindNearestFree(target) ?? target;
        HasArrived = Vector3.Distance(walker.Transform.Position, destination) <= (hadArrived ? tolerance : arrivalDistance);
        if (HasArrived) walker.Reset();
        else if (walker.IsEnabled) RunTo(destination);
        HasJustArrived = HasArrived && !hadArrived;
    }

    void RunTo(Vector3 destination)
    {
        bool hasPath = walker.HasPath || walker.IsPathPending;
        if (hasPath && Vector3.Distance(walker.Destination, destination) <= MinMovement) return;
        walker.StoppingDistance = 0;
        walker.Destination = destination;
    }
}
