namespace Mobbi.SchoolDays;

/// <summary>
/// Manages the bus route. The stops scroll across the screen from right to left, one at a time, and the school comes last.
/// </summary>
public sealed class StopManager : Component
{
    /// <summary>All stops on the route except the school. They are served in random order.</summary>
    public List<Stop> stops = [];

    /// <summary>Last stop on the route, at the school.</summary>
    public Stop destination = null!;

    /// <summary>World X coordinates where a stop appears (right), and where it can disappear (left).</summary>
    public (float Left, float Right) bounds;

    // Whether no stop has been shown yet since the scene was opened. Later trips may begin at the zebra crossing.
    bool isFirstStop = true;

    /// <summary>Raised when a stop has appeared and starts to approach the bus.</summary>
    public event Action<Stop>? OnStopSetup;

    /// <summary>Raised when a stop has disappeared.</summary>
    public event Action<Stop>? OnStopReset;

    /// <summary>Speed of the current stop to the left, in units per second.</summary>
    public float Velocity { get; set; }

    /// <summary>Stop that is currently shown, or null between two stops.</summary>
    public Stop? ActiveStop { get; private set; }

    public bool IsFinalStop => ActiveStop == destination;

    /// <summary>Shows and returns the next stop: a random one that has not been served yet on this trip, or finally the school.</summary>
    public Stop Show()
    {
        var remainingStops = stops.FindAll(CanComeNext);
        var next = remainingStops.Count > 0 ? GameRandom.Pick(remainingStops) : destination;
        isFirstStop = false;
        next.Crossing?.SetNextPedestrian();
        next.Transform.Position = next.Transform.Position with { X = bounds.Right };
        next.Object.IsActive = true;
        ActiveStop = next;
        OnStopSetup?.Invoke(next);
        return next;
    }

    // The very first stop is never the zebra crossing.
    bool CanComeNext(Stop stop)
    {
        bool isCrossing = stop.Crossing is not null;
        return stop.IsStopAvailable && !(isFirstStop && isCrossing);
    }

    /// <summary>Hides the current stop. Has no effect between two stops.</summary>
    public void Hide()
    {
        if (ActiveStop is not { } stop) return;
        stop.Object.IsActive = false;
        ActiveStop = null;
        OnStopReset?.Invoke(stop);
    }

    /// <summary>Hides the current stop, and resets all stops for a new trip.</summary>
    public void Reset()
    {
        Hide();
        foreach (var stop in stops) ResetWhileActive(stop);
        destination.Object.IsActive = false;
    }

    // Activates the stop during its reset. Otherwise, a child who was brought to school would stay inactive.
    static void ResetWhileActive(Stop stop)
    {
        stop.Object.IsActive = true;
        stop.Reset();
        stop.Object.IsActive = false;
    }

    protected override void OnUpdate()
    {
        if (ActiveStop is not { } stop) return;
        stop.Transform.Position = stop.Transform.Position.Add(x: -Velocity * Time.Delta);
        // The school is wide, so it may still be visible to the left of the bounds.
        if (stop.Transform.Position.X < bounds.Left && !stop.IsVisible) Hide();
    }
}
