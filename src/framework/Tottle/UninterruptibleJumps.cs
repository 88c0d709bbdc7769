using Mobbi.AttachPoints;

namespace Mobbi.Tottle;

/// <summary>Extension methods for jumps that touches cannot interrupt.</summary>
public static class UninterruptibleJumps
{
    /// <summary>
    /// Makes the figure jump to a target, like <see cref="MobbiTottle.JumpTo"/>, and ignore touches until the jump has ended. Returns false
    /// if the figure cannot jump now.
    /// </summary>
    public static bool JumpUninterrupted(this MobbiTottle figure, Transform target, float duration = MobbiTottle.JumpSeconds,
        Action? doOnComplete = null, Action? doAlways = null) =>
        RunUntouchable(figure, end => figure.JumpTo(target, duration, Utils.JumpCurve, curveMultiplier: 1, doOnComplete, end), doAlways);

    /// <summary>
    /// Makes the figure jump onto an attach point, and ignore touches until the jump has ended. The attach point is reserved for the figure
    /// during the jump. Returns false if the figure cannot jump now.
    /// </summary>
    /// <param name="curve">Height above the straight line to the attach point, over normalised time (0 to 1). Null for the default
    /// curve.</param>
    public static bool JumpOntoUninterrupted(this MobbiTottle figure, AttachPoint point,
        float duration = MobbiTottle.JumpSeconds, Action? doOnComplete = null, Action? doAlways = null,
        KeyframeCurve? curve = null, float curveMultiplier = 1) => RunUntouchable(figure,
            end => figure.JumpToAttachPoint(point, duration, curve ?? Utils.JumpCurve, curveMultiplier, doOnComplete, end), doAlways);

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
