namespace Toybox;

/// <summary>
/// Extension methods for querying the current state and transition of an animator. Layer 0 animates the whole body. If a layer does not
/// exist, they return null, false or 0.
/// </summary>
public static class AnimatorStateExtensions
{
    /// <summary>Returns the weight of a layer, from 0 to 1.</summary>
    public static float GetLayerWeight(this Animator animator, int layer) => animator.FindPlayer(layer)?.Weight ?? 0;

    /// <summary>Returns the current state of a layer, or null if none is playing.</summary>
    public static AnimatorState? CurrentState(this Animator animator, int layer = 0) => animator.FindPlayer(layer)?.State;

    public static int GetStateHash(this Animator animator, int layer = 0) => animator.FindPlayer(layer)?.StateHash ?? 0;

    /// <summary>Returns whether the current state of a layer has the given name or alias.</summary>
    public static bool IsInState(this Animator animator, string state, int layer = 0) =>
        animator.IsInState(NameHash.Compute(state), layer);

    /// <inheritdoc cref="IsInState(Animator, string, int)"/>
    public static bool IsInState(this Animator animator, int state, int layer = 0)
    {
        int current = animator.GetStateHash(layer);
        return current == state || current == animator.Controller.Compiled.ResolveStateAlias(state);
    }

    /// <summary>
    /// Returns the progress of a layer's current state: 1 at the end of the clip. Keeps increasing after that, for example while the clip
    /// loops.
    /// </summary>
    public static float GetProgress(this Animator animator, int layer = 0) => animator.FindPlayer(layer)?.Progress ?? 0;

    /// <summary>Returns whether a layer is still cross-fading from its previous state to the current one.</summary>
    public static bool IsInTransition(this Animator animator, int layer = 0) => animator.FindPlayer(layer) is { IsInTransition: true };

    /// <summary>Returns whether a layer is currently in the transition with the given name.</summary>
    public static bool IsTakingTransition(this Animator animator, string transition, int layer = 0) =>
        animator.FindPlayer(layer)?.Transition?.Source.Name == transition;

    /// <inheritdoc cref="IsTakingTransition(Animator, string, int)"/>
    public static bool IsTakingTransition(this Animator animator, int transition, int layer = 0) =>
        animator.FindPlayer(layer)?.Transition?.Hash == transition;

    /// <summary>
    /// Returns the properties of a state, such as its length and speed, even if it is not playing. All values are 0 if the state does not
    /// exist.
    /// </summary>
    public static AnimatorStateInfo GetStateInfo(this Animator animator, string state, int layer = 0) =>
        animator.GetStateInfo(Animator.Hash(state), layer);

    /// <inheritdoc cref="GetStateInfo(Animator, string, int)"/>
    public static AnimatorStateInfo GetStateInfo(this Animator animator, int state, int layer = 0)
    {
        var controller = animator.Controller.Compiled;
        int hash = controller.ResolveStateAlias(state);
        foreach (var info in controller.States)
            if (info.Hash == hash && info.Layer == layer) return info;
        return default;
    }
}
