namespace Toybox.Framework.Tests;

static class EventListExtensions
{
    /// <summary>All that has been told since the last time.</summary>
    public static string Take(this List<string> told)
    {
        string all = string.Join(", ", told);
        told.Clear();
        return all;
    }
}
