namespace Mobbi.SchoolDays;

/// <summary>The route: one stop after the other comes in from the right and leaves on the left, and the school comes last.</summary>
public sealed class StopManager : Component
{
    /// <summary>The crossing among them.</summary>
    public List<Stop> stops = [];

    /// <summary>The school.</summary>
    public Stop destination = null!;

    /// <summary>The x from which on a stop goes as soon as nothing of it is seen, and the one where it enters.</summary>
    public (float Left, float Right) bounds;

    bool isFirstStop = true;

    /// <summary>A stop has set out, or has left again.</summary>
    public event Action<Stop>? OnStopSetup, OnStopReset;

    /// <summary>Units a second at which a stop comes.</summary>
    public float Velocity { get; set; }

    /// <summary>The one that is on its way, or where the bus parks.</summary>
    public Stop? ActiveStop { get; private set; }

    public bool IsFinalStop => ActiveStop == destination;

    /// <summary>Sends the next one: any that is left, but never the crossing as the very first.</summary>
    public Stop Show()
    {
        var left = stops.FindAll(stop => stop.IsStopAvailable && !(isFirstStop && stop.Crossing is not null));
        var next = left.Count > 0 ? Chance.Pick(left) : destination;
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

    /// <summary>A new trip: everybody waits again.</summary>
    public void Reset()
    {
        Hide();
        foreach (var stop in stops)
        {
            // Who has been at school sleeps with it.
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
        // The school is wide, and so are some phones.
        if (stop.Transform.Position.X < bounds.Left && !stop.IsVisible) Hide();
    }
}
