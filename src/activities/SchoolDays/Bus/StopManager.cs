namespace Mobbi.SchoolDays;

/// <summary>
/// Component that manages the bus route. The stops move across the screen from right to left, one after another. The last stop is the
/// school.
/// </summary>
public sealed class StopManager : Component
{
    /// <summary>All stops of the bus route except the school, in any order.</summary>
    public List<Stop> stops = [];

    /// <summary>Destination of the bus route: the stop at the school.</summary>
    public Stop destination = null!;

    /// <summary>X coordinates in world space at which a bus stop appears (right) and can disappear (left).</summary>
    public (float Left, float Right) bounds;

    // Whether no stop has been shown yet since the scene was opened. Later trips may begin at the zebra crossing.
    bool isFirstStop = true;

    /// <summary>Raised when a bus stop has appeared and starts to approach.</summary>
    public event Action<Stop>? OnStopSetup;

    /// <summary>Raised when a bus stop has disappeared.</summary>
    public event Action<Stop>? OnStopReset;

    /// <summary>Speed at which the current bus stop moves to the left, in units per second.</summary>
    public float Velocity { get; set; }

    /// <summary>Stop that is approaching, or at which the bus is parked. Null between two stops.</summary>
    public Stop? ActiveStop { get; private set; }

    public bool IsFinalStop => ActiveStop == destination;

    /// <summary>
    /// Shows the next stop of the bus route and returns it: a random stop that has not been served yet, or the school.
    /// </summary>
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

    /// <summary>Resets all bus stops for a new trip.</summary>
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
