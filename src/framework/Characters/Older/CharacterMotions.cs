namespace Mobbi;

/// <summary>
/// What an older figure does on its own feet, one thing at a time: the newest wins, and a finger ends any. Each says whether the figure
/// does it, which it does not while it is carried, falls or hops. <c>callback</c> follows when it has succeeded, <c>doAlways</c> in any
/// case.
/// </summary>
public sealed class CharacterMotions(AbstractCharacter figure)
{
    Coroutine? routine;

    public bool IsUnderWay { get; private set; }

    public bool IsHopping { get; private set; }

    /// <summary>The peg that it hops onto, which stays kept for it until it is down.</summary>
    internal BaseSnapPeg? TargetPeg { get; private set; }

    Transform Transform => figure.Transform;

    /// <summary>
    /// Gets up, and walks until it is there: around obstacles if a <see cref="Walker"/> is beside it, otherwise straight.
    /// </summary>
    /// <param name="speed">Units a second, if not its usual ones.</param>
    public bool GoTo(Vector3 destination, Action? callback = null, Action? doAlways = null, float? speed = null) =>
        Begin(onComplete => Walk(destination, speed, onComplete), callback, doAlways);

    /// <summary>The three-quarter turn. One who faces that way already has succeeded at once.</summary>
    public bool TurnTo(Vector3 target, Action? callback = null, Action? doAlways = null, TurnStyle? style = null)
    {
        style ??= figure.turnStyle;
        return Begin(onComplete => figure.IsTurnedAwayFrom(target, style)
            ? figure.FaceTarget(target, style, onComplete) : InvokeImmediately(onComplete),
            callback, doAlways);
    }

    /// <summary>In a bow to a place, which may move meanwhile, and turned as that is.</summary>
    public bool HopTo(Transform target, Action? callback = null, Action? doAlways = null, HopStyle? style = null) =>
        Begin(onComplete => Hop(target, null, style ?? HopStyle.Default, onComplete), callback, doAlways);

    /// <summary>The same onto a peg, which is kept for it meanwhile. It does not hop if the peg is taken or shut.</summary>
    public bool HopOnto(BaseSnapPeg peg, Action? callback = null, Action? doAlways = null, HopStyle? style = null)
    {
        style ??= peg.IsSitPegForHuman && figure.animator?.HasParameter(HopStyle.ToSit.Trigger!) == true
            ? HopStyle.ToSit : HopStyle.Default;
        return Begin(onComplete => Hop(peg.Transform, peg, style, onComplete), callback, doAlways, figure.CanSitOn(peg));
    }

    /// <summary>Plays the movement of a trigger to its end; one that loops, once through.</summary>
    public bool PlayAnimation(string trigger, Action? callback = null, Action? doAlways = null) =>
        Begin(onComplete => Play(trigger, onComplete), callback, doAlways);

    /// <summary>It stays where it is.</summary>
    public void Stop()
    {
        // What follows one may begin yet another.
        while (routine is { IsRunning: true } running) running.Stop();
    }

    bool Begin(Func<Action, IEnumerator<Wait>> motion, Action? callback, Action? doAlways, bool isPossible = true)
    {
        if (!isPossible || IsHopping || !figure.CanWalk() || !figure.IsActiveAndEnabled)
        {
            doAlways?.Invoke();
            return false;
        }
        Stop();
        var begun = figure.Run(Follow(motion, callback, doAlways));
        // One that is over already may have been followed by the next.
        if (begun.IsRunning) routine = begun;
        return true;
    }

    IEnumerator<Wait> Follow(Func<Action, IEnumerator<Wait>> motion, Action? callback, Action? doAlways)
    {
        bool hasSucceeded = false;
        IsUnderWay = true;
        try
        {
            using var steps = motion(() => hasSucceeded = true);
            while (steps.MoveNext()) yield return steps.Current;
        }
        finally
        {
            IsUnderWay = false;
            routine = null;
            if (hasSucceeded) callback?.Invoke();
            doAlways?.Invoke();
        }
    }

    static IEnumerator<Wait> InvokeImmediately(Action onComplete)
    {
        onComplete();
        yield break;
    }

    IEnumerator<Wait> Walk(Vector3 destination, float? speed, Action onComplete)
    {
        figure.LeaveSeat();
        if (Transform.Position.Y > figure.floorLevel + figure.walkToHangHeight) figure.Drop();
        // Nobody slides off on the seat of his trousers.
        while (figure.IsInAir || figure.animator?.IsInState("Land") == true) yield return Wait.Frame;
        Transform.Position = Transform.Position with { Y = figure.floorLevel };
        var walker = figure.Get<Walker>();
        float usual = walker?.Speed ?? figure.walkMaxSpeed;
        try
        {
            if (walker is null)
            {
                destination.Y = figure.floorLevel;
                while (!StepTowards(destination, speed ?? usual)) yield return Wait.Frame;
            }
            else
            {
                walker.IsEnabled = true;
                walker.Speed = speed ?? usual;
                walker.Destination = destination;
                while (!walker.HasArrived)
                {
                    walker.IsStopped = false;
                    figure.SetWalkSpeed(walker.Velocity.Length());
                    yield return Wait.Frame;
                }
            }
            onComplete();
        }
        finally
        {
            walker?.Reset();
            walker?.Speed = usual;
            figure.CurrentWalkSpeed = 0;
        }
    }

    // True when it is there.
    bool StepTowards(Vector3 destination, float speed)
    {
        const float Acceleration = 5, Turning = 12;
        var offset = destination - Transform.Position;
        figure.SetWalkSpeed(MathF.Min(figure.CurrentWalkSpeed + Acceleration * Time.Delta, speed));
        float step = figure.CurrentWalkSpeed * Time.Delta;
        if (offset.Length() <= step)
        {
            Transform.Position = destination;
            return true;
        }
        Transform.SetPose(Transform.Position + offset.Normalized() * step,
            Blend.Lerp(Transform.Rotation, Angle.LookRotation(offset), MathF.Min(Turning * Time.Delta, 1)));
        return false;
    }

    IEnumerator<Wait> Hop(Transform target, BaseSnapPeg? peg, HopStyle style, Action onComplete)
    {
        figure.LeaveSeat();
        peg?.ReserveFor(figure);
        IsHopping = true;
        TargetPeg = peg;
        try
        {
            if (style.Trigger is { } trigger) figure.animator?.SetTrigger(trigger);
            var from = Transform.Position;
            var rotation = Transform.Rotation;
            yield return figure.Over(style.Duration, progress =>
            {
                Transform.SetPose(Curves.Throw(from, target.Position, style.Height * Transform.Scale.Y, progress),
                    Blend.Lerp(rotation, target.Rotation, progress));
                figure.ResetNeckRotations();
            }, asLongAs: () => target.IsAlive);
            IsHopping = false;
            if (peg.IsAlive()) figure.SitOn(peg);
            if (target.IsAlive() && (peg is null || figure.Seat == peg)) onComplete();
            else figure.Drop();
        }
        finally
        {
            // Put away on its way, it comes down when it is there again.
            if (IsHopping && !figure.IsActiveAndEnabled) figure.isFalling = true;
            IsHopping = false;
            TargetPeg = null;
            if (peg is not null) figure.Unreserve(peg);
        }
    }

    IEnumerator<Wait> Play(string trigger, Action onComplete)
    {
        if (figure.animator is { } animator)
        {
            animator.SetTrigger(trigger);
            yield return Wait.Frame;
            var state = animator.State();
            while (animator.State() == state && !animator.LeavesHeadFree && animator.Progress() < 1) yield return Wait.Frame;
        }
        onComplete();
    }
}
