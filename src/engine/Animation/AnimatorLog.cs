namespace Toybox;

/// <summary>Logs requests for animator parameters, states and layers that do not exist. Each missing name is logged only once.</summary>
static class AnimatorLog
{
    static readonly HashSet<(string Controller, string Kind, string Name)> reported = [];

    /// <summary>Logs a warning that an animator's controller lacks a parameter, state or layer.</summary>
    /// <param name="kind">What is missing: "parameter", "state" or "layer".</param>
    public static void ReportMissing(Animator animator, string kind, string name)
    {
        string controller = animator.Controller.Name;
        if (reported.Add((controller, kind, name)))
            Log.Warning($"[Animator] {controller} has no {kind} {name}; {animator.Name} does without.");
    }

    /// <summary>Logs that a state with a similar name is played in place of a missing one.</summary>
    public static void ReportSubstitute(Animator animator, string name, string substitute)
    {
        string controller = animator.Controller.Name;
        if (reported.Add((controller, "substitute", name)))
            Log.Info($"[Animator] {controller} has no {name}; {animator.Name} plays {substitute}.");
    }

    /// <summary>Clears the list of logged names, so that they are logged again after the world has been reset.</summary>
    public static void Reset() => reported.Clear();
}
