namespace Toybox.Engine.Tests;

/// <summary>Test component that records the events of the clips that its object plays.</summary>
sealed class ClipEventLog : Component, IClipEventListener
{
    public readonly List<string> events = [];

    void IClipEventListener.OnClipEvent(string name) => events.Add(name);
}
