namespace Mobbi.PlayHouse;

/// <summary>
/// Makes the dog follow a moving target, such as a child with food. The dog stops near the target, and runs on when the target moves away.
/// </summary>
/// <param name="hasArrived">Whether the dog is already beside its target when the chase starts.</param>
sealed class DogChase(Walker walker, bool hasArrived)
{
    /// <summary>Minimum distance that the target has to move before the dog's path is updated, in units.</summary>
    const float MinMovement = .1f;

    /// <summary>Whether the dog is beside its target.</summary>
    public bool HasArrived { get; private set; } = hasArrived;

    /// <summary>Whether the dog has arrived beside its target in this frame.</summary>
    public bool HasJustArrived { get; private set; }

    /// <summary>Makes the dog run towards the current position of the target. Called in each frame.</summary>
    /// <param name="arrivalDistance">Distance at which the dog stops, in units.</param>
    /// <param name="tolerance">Distance from the target above which the dog runs on after it has arrived, in units.</param>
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
