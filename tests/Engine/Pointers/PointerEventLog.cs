namespace Toybox.Engine.Tests;

/// <summary>Log of the pointer events of all test objects in a <see cref="TouchScene"/>.</summary>
sealed class PointerEventLog : Component
{
    readonly List<string> events = [];

    /// <summary>Adds an event to the list of the current test scene.</summary>
    public static void Record(string text) => Scenes.FindFirst<PointerEventLog>()!.events.Add(text);

    /// <summary>Returns all recorded events, and clears the list.</summary>
    public string[] TakeEvents()
    {
        string[] taken = [.. events];
        events.Clear();
        return taken;
    }
}
