namespace Mobbi;

/// <summary>
/// Controls the motions of an <see cref="AbstractCharacter"/>, one at a time: walking, turning, hopping and gestures. A new motion replaces
/// the current one, and a drag stops it. The methods return whether the motion has started. It cannot start while the character is dragged,
/// falls or hops. <c>callback</c> is called when the motion has succeeded, <c>doAlways</c> when it has ended for any reason.
/// </summary>
public sealed class CharacterMotions(AbstractCharacter character)
{
    /// <summary>Coroutine of a motion, which calls <paramref name="onSuccess"/> if the character completes the motion.</summary>
    delegate IEnumerator<Wait> Motion(Action onSuccess);

    readonly CharacterWalk walk = new(character);
    readonly CharacterHop hop = new(character);
    Coroutine? routine;

    public bool IsMoving { get; private set; }

    public bool IsHopping => hop.IsInFlight;

    bool CanBegin => !IsHopping && character.CanWalk() && character.IsActiveAndEnabled;

    /// <inheritdoc cref="CharacterHop.TargetPeg"/>
    internal BaseSnapPeg? TargetPeg => hop.TargetPeg;

    /// <summary>
    /// Makes the character walk to a position, after standing up if necessary: around obstacles if it has a <see cref="Walker"/>, otherwise
    /// in a straight line. Returns whether the walk has started.
    /// </summary>
    /// <param name="speed">Speed in units per second. Null for the character's usual speed.</param>
    /// <param name="callback">Called when the character has arrived.</param>
    /// <param name="doAlways">Called when the walk ends for any reason.</param>
    public bool GoTo(Vector3 destination, Action? callback = null, Action? doAlways = null, float? speed = null) =>
        Begin(onSuccess => walk.GoTo(destination, speed, onSuccess), callback, doAlways);

    /// <summary>
    /// Makes the character turn towards a position in a three-quarter view. Succeeds immediately if the character already faces the
    /// position.
    /// </summary>
    public bool TurnTo(Vector3 target, Action? callback = null, Action? doAlways = null, TurnStyle? style = null)
    {
        var turnStyle = style ?? character.turnStyle;
        return Begin(Turn, callback, doAlways);

        IEnumerator<Wait> Turn(Action onSuccess) => character.Turning.IsNeededFor(target, turnStyle)
            ? character.Turning.FaceTarget(target, turnStyle, onSuccess)
            : SucceedImmediately(onSuccess);
    }

    /// <summary>
    /// Makes the character hop in an arc to a transform, and adopt its rotation. If the transform moves, the character follows it.
    /// </summary>
    public bool HopTo(Transform target, Action? callback = null, Action? doAlways = null, HopStyle? style = null) =>
        Begin(onSuccess => hop.HopTo(target, peg: null, style ?? HopStyle.Default, onSuccess), callback, doAlways);

    /// <summary>
    /// Makes the character hop in an arc onto a peg, which is reserved for it until it arrives. Returns false if the peg is occupied or
    /// unavailable.
    /// </summary>
    /// <param name="callback">Called when the character has landed on the peg.</param>
    /// <param name="doAlways">Called when the hop ends for any reason.</param>
    public bool HopOnto(BaseSnapPeg peg, Action? callback = null, Action? doAlways = null, HopStyle? style = null)
    {
        var hopStyle = style ?? hop.GetDefaultStyle(peg);
        return Begin(onSuccess => hop.HopTo(peg.Transform, peg, hopStyle, onSuccess), callback, doAlways,
            isPossible: character.CanSitOn(peg));
    }

    /// <summary>
    /// Sets a trigger of the character's animator, and waits for the end of the animation. If the animation loops, waits for the end of the
    /// first loop.
    /// </summary>
    public bool PlayAnimation(string trigger, Action? callback = null, Action? doAlways = null) =>
        Begin(onSuccess => Play(trigger, onSuccess), callback, doAlways);

    bool Begin(Motion motion, Action? onSuccess, Action? doAlways, bool isPossible = true)
    {
        if (!isPossible || !CanBegin)
        {
            doAlways?.Invoke();
            return false;
        }
        Stop();
        var newRoutine = character.RunCoroutine(RunMotion(motion, onSuccess, doAlways));
        // If the motion has already ended, its callbacks may have started the next one.
        if (newRoutine.IsRunning) routine = newRoutine;
        return true;
    }

    IEnumerator<Wait> RunMotion(Motion motion, Action? onSuccess, Action? doAlways)
    {
        bool hasSucceeded = false;
        IsMoving = true;
        try
        {
            using var steps = motion(() => hasSucceeded = true);
            while (steps.MoveNext()) yield return steps.Current;
        }
        finally
        {
            IsMoving = false;
            routine = null;
            if (hasSucceeded) onSuccess?.Invoke();
            doAlways?.Invoke();
        }
    }

    IEnumerator<Wait> Play(string trigger, Action onSuccess)
    {
        if (character.animator is { } animator)
        {
            animator.SetTrigger(trigger);
            yield return Wait.NextFrame;
            var state = animator.CurrentState();
            while (IsPlaying()) yield return Wait.NextFrame;

            bool IsPlaying() => animator.CurrentState() == state && !animator.LeavesHeadFree && animator.GetProgress() < 1;
        }
        onSuccess();
    }

    static IEnumerator<Wait> SucceedImmediately(Action onSuccess)
    {
        onSuccess();
        yield break;
    }

    /// <summary>Stops the current motion of the character at its current position.</summary>
    public void Stop()
    {
        // Callbacks of the stopped motion may start another one.
        while (routine is { IsRunning: true } running) running.Stop();
    }
}
