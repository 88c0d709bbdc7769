namespace Toybox.Engine.Tests;

/// <summary>Test component that records the animation events of its object.</summary>
sealed class ClipEventLog : Component, IClipEventListener
{
    public readonly List<string> events = [];

    void IClipEventListener.OnClipEvent(string name) => events.Add(name);
}
