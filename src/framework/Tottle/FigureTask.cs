using Mobbi.AttachPoints;

namespace Mobbi.Tottle;

/// <summary>
/// A job of several steps for one figure, written as one routine. Each step begins when the figure is idle. The errand ends early when a
/// finger takes the figure, when it is given another one, and when a walk, a turn or a jump is refused or cut short; the routine's
/// <c>finally</c> blocks run however it ends.
/// </summary>
/// <example>
/// <code>
/// waiter.Do(errand => Serve(errand, cake));
///
/// IEnumerator&lt;Wait&gt; Serve(Errand errand, BaseProp cake)
/// {
///     try
///     {
///         yield return errand.Seek(table, stoppingDistance: .5f);
///         yield return errand.TurnTo(guest);
///         yield return errand.Gesture(waiter.Celebrate);
///     }
///     finally { cake.Release(); }
/// }
/// </code>
/// </example>
/// <example when="Meets people and animals" seen="TrainSetGo/TrainWash">
/// `figure.Do(errand => …)`, with a `finally`; `errand.JumpOnto(seat)`
/// </example>
public sealed class FigureTask : AbstractTask
{
    internal FigureTask(MobbiTottle figure) => Figure = figure;

    public MobbiTottle Figure { get; }

    protected override bool IsReadyForNextStep => Figure.IsIdle;

    /// <inheritdoc cref="MobbiTottle.Seek"/>
    public Wait Seek(Transform target, float stoppingDistance = 1, bool doRun = false, Func<bool>? cancelCondition = null) =>
        Step(onComplete => Figure.Seek(target, stoppingDistance, doRun, onComplete, null, CancelWhen(cancelCondition)));

    /// <inheritdoc cref="MobbiTottle.SeekAttachPoint"/>
    public Wait SeekAttachPoint(AttachPoint point, float stoppingDistance = 1, bool doRun = false, Func<bool>? cancelCondition = null) =>
        Step(onComplete => Figure.SeekAttachPoint(point, stoppingDistance, doRun, onComplete, null, CancelWhen(cancelCondition)));

    public Wait TurnTo(Transform target) => Step(onComplete => Figure.TurnTo(target, onComplete));

    /// <inheritdoc cref="UninterruptibleJumps.JumpUntouched"/>
    public Wait JumpTo(Transform target, float duration = MobbiTottle.JumpSeconds) =>
        Step(onComplete => Figure.JumpUntouched(target, duration, onComplete));

    /// <inheritdoc cref="UninterruptibleJumps.JumpOntoUntouched"/>
    public Wait JumpOnto(AttachPoint point, float duration = MobbiTottle.JumpSeconds) =>
        Step(onComplete => Figure.JumpOntoUntouched(point, duration, onComplete));

    /// <summary>Jumps, and a finger may catch it on its way.</summary>
    /// <param name="place">Asked as soon as it has time.</param>
    public Wait HopTo(Func<Transform> place, float duration = MobbiTottle.JumpSeconds, float height = 1) =>
        Step(onComplete => Figure.JumpTo(place(), duration, Utils.JumpCurve, height, onComplete));

    /// <summary>A wave, a laugh or the like, to its end. The errand goes on also if the figure refuses it.</summary>
    public Wait Gesture(Func<bool> begin) => Step(onComplete =>
    {
        begin();
        onComplete();
        return true;
    });

    internal void Start(Func<FigureTask, IEnumerator<Wait>> job) => Start(Figure, job(this));

    Func<bool> CancelWhen(Func<bool>? cancelCondition) => () => !IsRunning || cancelCondition?.Invoke() == true;
}
