namespace Toybox.Engine.Tests;

/// <summary>Test component that records its lifecycle events in a list shared by all loggers.</summary>
sealed class EventLogger : Component
{
    public static readonly List<string> events = [];

    public string message = "";
    public int order;

    protected override int Order => order;

    protected override void OnCreated() => events.Add(message + " created");

    protected override void OnEnabled() => events.Add(message + " enabled");

    protected override void OnStarted() => events.Add(message + " started");

    protected override void OnUpdate() => events.Add(message + " updated");

    protected override void OnLateUpdate() => events.Add(message + " late");

    protected override void OnDisabled() => events.Add(message + " disabled");

    protected override void OnDestroyed() => events.Add(message + " destroyed");
}
