using Mobbi.AttachPoints;
using Mobbi.Tottle.States;

namespace Mobbi.Tottle;

// Jobs of several steps, and jumps that no finger can spoil.
public partial class MobbiTottle
{
    public const float JumpSeconds = .5f;

    Errand? errand;

    /// <summary>It is on an errand, also while it stands idle between two steps of that.</summary>
    public bool IsBusy => errand is { IsRunning: true };

    /// <summary>
    /// Sends it on an errand, in place of the one that it had. The first step begins within this call if the figure is idle.
    /// </summary>
    public Errand Do(Func<Errand, IEnumerator<Wait>> job)
    {
        // The clean-up of one may ask for yet another; this one is the last word.
        while (IsBusy) StopErrand();
        var next = errand = new(this);
        next.Start(job);
        return next;
    }

    public void StopErrand() => errand?.Stop();

    /// <summary>Ends whatever it does and was about to do, and frees its seat.</summary>
    public void Rest()
    {
        StopErrand();
        ClearWhenIdleActions();
        Detach();
        if (CurrentState is not null) TrySetState(new IdleState());
    }

    /// <summary>
    /// Jumps to a place as <see cref="JumpTo"/> does, and nobody can touch it until it is there. It can be touched again and the rest
    /// follows also if it does not jump at all.
    /// </summary>
    public bool JumpUntouched(Transform target, float duration = JumpSeconds, Action? doOnComplete = null, Action? doAlways = null) =>
        Untouched(end => JumpTo(target, duration, Utils.JumpCurve, 1, doOnComplete, end), doAlways);

    /// <summary>The same onto a seat or another place, which is kept for it meanwhile.</summary>
    public bool JumpOntoUntouched(AttachPoint point, float duration = JumpSeconds, Action? doOnComplete = null, Action? doAlways = null) =>
        Untouched(end => JumpToAttachPoint(point, duration, Utils.JumpCurve, 1, doOnComplete, end), doAlways);

    bool Untouched(Func<Action, bool> jump, Action? doAlways)
    {
        IsTouchable = false;
        if (jump(End)) return true;
        End();
        return false;

        void End()
        {
            IsTouchable = true;
            doAlways?.Invoke();
        }
    }

    void DropErrand(ITouchable figure, PointerEvent finger) => StopErrand();
}
