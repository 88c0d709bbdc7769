using Mobbi.AttachPoints;

namespace Mobbi.Tottle;

/// <summary>Jumps that no finger can spoil: nobody can touch the figure until it is there.</summary>
public static class UninterruptibleJumps
{
    /// <summary>
    /// Jumps to a place as <see cref="MobbiTottle.JumpTo"/> does. The figure can be touched again and the rest follows also if it does not
    /// jump at all.
    /// </summary>
    public static bool JumpUntouched(this MobbiTottle figure, Transform target, float duration = MobbiTottle.JumpSeconds,
        Action? doOnComplete = null, Action? doAlways = null) =>
        WhileUntouchable(figure, end => figure.JumpTo(target, duration, Utils.JumpCurve, 1, doOnComplete, end), doAlways);

    /// <summary>The same onto a seat or another place, which is kept for the figure meanwhile.</summary>
    public static bool JumpOntoUntouched(this MobbiTottle figure, AttachPoint point, float duration = MobbiTottle.JumpSeconds,
        Action? doOnComplete = null, Action? doAlways = null) =>
        WhileUntouchable(figure, end => figure.JumpToAttachPoint(point, duration, Utils.JumpCurve, 1, doOnComplete, end), doAlways);

    static bool WhileUntouchable(MobbiTottle figure, Func<Action, bool> jump, Action? doAlways)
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
