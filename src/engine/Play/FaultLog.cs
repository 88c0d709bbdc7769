namespace Toybox;

/// <summary>
/// Thread-safe error log for automated play. Repeated errors are listed only once, with their count and the time of the first occurrence.
/// </summary>
sealed class FaultLog
{
    const int MaxFaults = 20;

    readonly record struct Occurrence(int Count, double FirstSeconds, string? Trace);

    readonly Dictionary<string, Occurrence> faults = [];

    /// <summary>Descriptions of the first 20 distinct errors, in order of occurrence.</summary>
    public IReadOnlyList<string> Descriptions
    {
        get
        {
            lock (faults)
            {
                var first = faults.OrderBy(static fault => fault.Value.FirstSeconds).Take(MaxFaults);
                return [.. first.Select(static fault => Describe(fault.Key, fault.Value))];
            }
        }
    }

    /// <summary>Logs an error of a specific object.</summary>
    /// <param name="problem">Description that continues a sentence after the path of the object, such as "has left the world".</param>
    public void Add(Transform transform, string problem) => Add($"{PathOf(transform)} {problem}");

    public void Add(string fault, string? trace = null)
    {
        lock (faults)
        {
            bool isKnown = faults.TryGetValue(fault, out var known);
            faults[fault] = isKnown ? known with { Count = known.Count + 1 } : new(1, Time.UnscaledNow, trace);
        }
    }

    // Returns the path of an object in the hierarchy, without indices. Equal errors of several copies are therefore counted as one.
    static string PathOf(Transform transform) =>
        transform.Parent is { } parent ? $"{PathOf(parent)}/{transform.Name}" : transform.Name;

    static string Describe(string fault, Occurrence occurrence)
    {
        string repetitions = occurrence.Count > 1 ? $", {occurrence.Count} times" : "";
        string trace = occurrence.Trace is null ? "" : $"\n{occurrence.Trace}";
        return $"After {occurrence.FirstSeconds:F2} s{repetitions}: {fault}{trace}";
    }
}
