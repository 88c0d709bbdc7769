namespace Toybox.Framework.Tests;

static class EventListExtensions
{
    /// <summary>Returns all recorded events since the last call, separated by commas, and clears the list.</summary>
    public static string JoinAndClear(this List<string> events)
    {
        string text = string.Join(", ", events);
        events.Clear();
        return text;
    }
}
