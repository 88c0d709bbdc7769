using Mobbi.AttachPoints;

namespace Mobbi.Tottle;

/// <summary>
/// Task for a figure with several steps, written as a single coroutine. Each step starts when the figure is idle. The task ends early if
/// the figure is dragged, is given another task, or cannot start or complete a walk, turn or jump. The coroutine's <c>finally</c> blocks
/// always run.
/// </summary>
/// <example>
/// <code>
/// waiter.StartTask(task => Serve(task, cake));
///
/// IEnumerator&lt;Wait&gt; Serve(FigureTask task, BaseProp cake)
/// {
///     try
///     {
///         yield return task.Seek(table, stoppingDistance: .5f);
///         yield return task.TurnTo(guest);
///         yield return task.PlayGesture(waiter.Celebrate);
///     }
///     finally { cake.Release(); }
/// }
/// </code>
/// </example>
/// <example section="Characters" seen="TrainSetGo/TrainWash">
/// `figure.StartTask(task => …)`. See [Small figures](figures.md#run-several-steps-as-a-task)
/// </example>
public sealed class FigureTask : AbstractTask
{
    internal FigureTask(MobbiTottle figure) => Figure = figure;

    public MobbiTottle Figure { get; }

    protected override bool IsReadyForNextStep => Figure.IsIdle;

    /// <inheritdoc cref="MobbiTottle.Seek"/>
    public Wait Seek(Transform target, float stoppingDistance = 1, bool doRun = false, Func<bool>? cancelCondition = null) =>
        Step(onComplete => Figure.Seek(target, stoppingDistance, doRun, onComplete, doAlways: null, CancelWhen(cancelCondition)));

    /// <inheritdoc cref="MobbiTottle.SeekAttachPoint"/>
    public Wait SeekAttachPoint(AttachPoint point, float stoppingDistance = 1, bool doRun = false, Func<bool>? cancelCondition = null) =>
        Step(onComplete => Figure.SeekAttachPoint(point, stoppingDistance, doRun, onComplete, doAlways: null, CancelWhen(cancelCondition)));

    public Wait TurnTo(Transform target) => Step(onComplete => Figure.TurnTo(target, onComplete));

    /// <inheritdoc cref="UninterruptibleJumps.JumpUninterrupted"/>
    public Wait JumpTo(Transform target, float duration = MobbiTottle.JumpSeconds) =>
        Step(onComplete => Figure.JumpUninterrupted(target, duration, onComplete));

    /// <inheritdoc cref="UninterruptibleJumps.JumpOntoUninterrupted"/>
    public Wait JumpOnto(AttachPoint point, float duration = MobbiTottle.JumpSeconds, float height = 1) =>
        Step(onComplete => Figure.JumpOntoUninterrupted(point, duration, onComplete, curveMultiplier: height));

    /// <summary>Makes the figure jump to a position. Unlike with <see cref="JumpTo"/>, the player can catch it in mid-air.</summary>
    /// <param name="getTarget">Returns the target. Called when the jump starts.</param>
    public Wait HopTo(Func<Transform> getTarget, float duration = MobbiTottle.JumpSeconds, float height = 1) =>
        Step(onComplete => Figure.JumpTo(getTarget(), duration, Utils.JumpCurve, height, onComplete));

    /// <summary>
    /// Makes the figure play a gesture, such as waving or laughing, and waits until it ends. If the figure cannot play the gesture, the
    /// task continues immediately.
    /// </summary>
    /// <param name="startGesture">Method that starts the gesture, such as <see cref="MobbiTottle.Laugh"/>. Returns false if the figure
    /// cannot play it.</param>
    public Wait PlayGesture(Func<bool> startGesture) => Step(onComplete =>
    {
        startGesture();
        onComplete();
        return true;
    });

    internal void Start(Func<FigureTask, IEnumerator<Wait>> job) => Start(Figure, job(this));

    Func<bool> CancelWhen(Func<bool>? cancelCondition) => () => !IsRunning || cancelCondition?.Invoke() == true;
}
