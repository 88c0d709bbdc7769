namespace Mobbi;

/// <summary>
/// Controls the motions of an <see cref="AbstractCharacter"/>, one at a time: walking, turning, hopping and gestures. A new motion replaces
/// the current one, and a drag stops it. The methods return whether the motion has started, which is impossible while the character is
/// dragged, falling or hopping. <c>callback</c> is called if the motion succeeds, <c>doAlways</c> when it ends for any reason.
/// </summary>
public sealed class CharacterMotions(AbstractCharacter character)
{
    /// <summary>Coroutine of a motion. Calls <paramref name="onSuccess"/> if the character completes the motion.</summary>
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
    /// Makes the character walk to a position, and stand up first if necessary. It avoids obstacles if it has a <see cref="Walker"/>, and
    /// otherwise walks in a straight line. Returns whether the walk has started.
    /// </summary>
    /// <param name="speed">Walking speed in units per second. Null for the character's usual speed.</param>
    /// <param name="callback">Called when the character has arrived.</param>
    /// <param name="doAlways">Called when the walk ends for any reason.</param>
    public bool GoTo(Vector3 destination, Action? callback = null, Action? doAlways = null, float? speed = null) =>
        Begin(onSuccess => walk.GoTo(destination, speed, onSuccess), callback, doAlways);

    /// <summary>
    /// Turns the character towards a position in a three-quarter view. Succeeds immediately if it already faces that way.
    /// </summary>
    public bool TurnTo(Vector3 target, Action? callback = null, Action? doAlways = null, TurnStyle? style = null)
    {
        var turnStyle = style ?? character.turnStyle;
        return Begin(Turn, callback, doAlways);

        IEnumerator<Wait> Turn(Action onSuccess) => character.Turning.IsNeededFor(target, turnStyle)
            ? character.Turning.FaceTarget(target, turnStyle, onSuccess)
            : SucceedImmediately(onSuccess);
    }

    /// <summary>Makes the character hop in an arc to a target and adopt its rotation, even if the target moves.</summary>
    public bool HopTo(Transform target, Action? callback = null, Action? doAlways = null, HopStyle? style = null) =>
        Begin(onSuccess => hop.HopTo(target, peg: null, style ?? HopStyle.Default, onSuccess), callback, doAlways);

    /// <summary>
    /// Makes the character hop in an arc onto a peg, which is reserved until it lands. Returns false if the hop cannot start, for example
    /// because the peg is occupied.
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
    /// Plays an animation by setting an animator trigger, and waits until it has finished. A looping animation counts as finished after its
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

    /// <summary>Stops the character's current motion where it is.</summary>
    public void Stop()
    {
        // Callbacks of the stopped motion may start another one.
        while (routine is { IsRunning: true } running) running.Stop();
    }
}
