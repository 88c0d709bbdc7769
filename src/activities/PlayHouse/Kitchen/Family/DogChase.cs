namespace Mobbi.PlayHouse;

/// <summary>
/// Chase in which the dog runs after somebody who moves, such as a child with food. It stops nearby, and only runs on when the distance has
/// become too large.
/// </summary>
/// <param name="isThere">Whether the dog counts as already beside its target when the chase begins.</param>
sealed class DogChase(Walker walker, bool isThere)
{
    /// <summary>Distance that the target has to move before the dog changes its way, in units.</summary>
    const float MinMovement = .1f;

    public bool IsThere { get; private set; } = isThere;

    /// <summary>Makes the dog run towards the current position of the target. Returns true in the frame in which the dog arrives.</summary>
    /// <param name="arrivalDistance">Distance at which the dog stops, in units.</param>
    /// <param name="tolerance">Distance up to which the dog stays after it has arrived, in units.</param>
    public bool Follow(Vector3 target, float arrivalDistance, float tolerance)
    {
        bool wasThere = IsThere;
        var destination = WalkArea.FindFor(walker.Object.Scene)?.FindNearestFree(target) ?? target;
        IsThere = Vector3.Distance(walker.Transform.Position, destination) <= (wasThere ? tolerance : arrivalDistance);
        if (IsThere) walker.Reset();
        else if (walker.IsEnabled) RunTo(destination);
        return IsThere && !wasThere;
    }

    void RunTo(Vector3 destination)
    {
        bool hasPath = walker.HasPath || walker.IsPathPending;
        if (hasPath && Vector3.Distance(walker.Destination, destination) <= MinMovement) return;
        walker.StoppingDistance = 0;
        walker.Destination = destination;
    }
}
