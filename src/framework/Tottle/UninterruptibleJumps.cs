using Mobbi.AttachPoints;

namespace Mobbi.Tottle;

/// <summary>Extension methods for jumps during which the figure does not react to touches.</summary>
public static class UninterruptibleJumps
{
    /// <summary>
    /// Makes the figure jump to a target, like <see cref="MobbiTottle.JumpTo"/>. The figure reacts to touches again when the jump has ended
    /// or cannot start.
    /// </summary>
    public static bool JumpUninterrupted(this MobbiTottle figure, Transform target, float duration = MobbiTottle.JumpSeconds,
        Action? doOnComplete = null, Action? doAlways = null) =>
        RunUntouchable(figure, end => figure.JumpTo(target, duration, Utils.JumpCurve, curveMultiplier: 1, doOnComplete, end), doAlways);

    /// <summary>
    /// Makes the figure jump onto an attach point, which is reserved for it until it arrives. The figure does not react to touches until
    /// the jump has ended.
    /// </summary>
    public static bool JumpOntoUninterrupted(this MobbiTottle figure, AttachPoint point,
        float duration = MobbiTottle.JumpSeconds, Action? doOnComplete = null, Action? doAlways = null) => RunUntouchable(figure,
            end => figure.JumpToAttachPoint(point, duration, Utils.JumpCurve, curveMultiplier: 1, doOnComplete, end), doAlways);

    static bool RunUntouchable(MobbiTottle figure, Func<Action, bool> jump, Action? doAlways)
    {
        figure.IsTouchable = false;
        if (jump(End)) return true;
        End();
        return false;

        void End()
        {
            figure.IsTouchable = true;
            doAlways?.Invoke();
        }
    }
}
