namespace Mobbi.SchoolDays;

/// <summary>Route of the bus. The stops move across the screen from right to left, one after another. The school is the last one.</summary>
public sealed class StopManager : Component
{
    /// <summary>All stops except the school, in any order.</summary>
    public List<Stop> stops = [];

    /// <summary>School, where the route ends.</summary>
    public Stop destination = null!;

    /// <summary>World x at which a stop appears (right), and from which it disappears once it is off the screen (left).</summary>
    public (float Left, float Right) bounds;

    bool isFirstStop = true;

    /// <summary>Raised when a stop appears and starts to approach.</summary>
    public event Action<Stop>? OnStopSetup;

    /// <summary>Raised when a stop has disappeared.</summary>
    public event Action<Stop>? OnStopReset;

    /// <summary>Speed at which the current stop moves to the left, in units per second.</summary>
    public float Velocity { get; set; }

    /// <summary>Stop that approaches, or at which the bus is parked. Null between two stops.</summary>
    public Stop? ActiveStop { get; private set; }

    public bool IsFinalStop => ActiveStop == destination;

    /// <summary>
    /// Shows and returns the next stop: a random one that is still to be served, or the school. The first stop is never the crossing.
    /// </summary>
    public Stop Show()
    {
        var remainingStops = stops.FindAll(stop => stop.IsStopAvailable && !(isFirstStop && stop.Crossing is not null));
        var next = remainingStops.Count > 0 ? Chance.Pick(remainingStops) : destination;
        isFirstStop = false;
        next.Crossing?.SetNextPedestrian();
        next.Transform.Position = next.Transform.Position with { X = bounds.Right };
        next.Object.IsActive = true;
        ActiveStop = next;
        OnStopSetup?.Invoke(next);
        return next;
    }

    public void Hide()
    {
        if (ActiveStop is not { } stop) return;
        stop.Object.IsActive = false;
        ActiveStop = null;
        OnStopReset?.Invoke(stop);
    }

    /// <summary>Starts a new trip, on which all children wait at their stops again.</summary>
    public void Reset()
    {
        Hide();
        foreach (var stop in stops)
        {
            // A child who has been brought to school is inactive together with it, and active again after returning to an active stop.
            stop.Object.IsActive = true;
            stop.Reset();
            stop.Object.IsActive = false;
        }
        destination.Object.IsActive = false;
    }

    protected override void OnUpdate()
    {
        if (ActiveStop is not { } stop) return;
        stop.Transform.Position = stop.Transform.Position.Add(x: -Velocity * Time.Delta);
        // The school is wide, so it may still be visible beyond this position.
        if (stop.Transform.Position.X < bounds.Left && !stop.IsVisible) Hide();
    }
}
