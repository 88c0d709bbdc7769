namespace Toybox;

/// <summary>Logs which parameters, states and layers an animator controller lacks. Each of them is reported only once.</summary>
static class AnimatorLog
{
    static readonly HashSet<(string Controller, string Kind, string Name)> reported = [];

    /// <summary>Logs a warning that the controller of an animator has nothing of this name.</summary>
    /// <param name="kind">What is missing: "parameter", "state" or "layer".</param>
    public static void ReportMissing(Animator animator, string kind, string name)
    {
        string controller = animator.Controller.Name;
        if (reported.Add((controller, kind, name)))
            Log.Warning($"[Animator] {controller} has no {kind} {name}; {animator.Name} does without.");
    }

    /// <summary>Reports that a state with a similar name is played instead of a missing one.</summary>
    public static void ReportSubstitute(Animator animator, string name, string substitute)
    {
        string controller = animator.Controller.Name;
        if (reported.Add((controller, "substitute", name)))
            Log.Info($"[Animator] {controller} has no {name}; {animator.Name} plays {substitute}.");
    }

    /// <summary>Reports everything again in the next world.</summary>
    public static void Reset() => reported.Clear();
}
