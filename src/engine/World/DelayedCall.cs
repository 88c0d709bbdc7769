namespace Toybox;

/// <summary>Timer that calls an action after a delay, once or at regular intervals. Use <see cref="Cancel"/> to stop it.</summary>
public sealed class DelayedCall
{
    readonly CoroutineRunner owner;
    readonly Action action;
    readonly float? repeat;
    double due;

    internal DelayedCall(CoroutineRunner owner, Action action, float seconds, float? repeat)
    {
        this.owner = owner;
        this.action = action;
        this.repeat = repeat;
        due = Time.Now + seconds;
    }

    public bool IsWaiting { get; private set; } = true;

    public void Cancel() => IsWaiting = false;

    internal void RunIfDue()
    {
        if (!owner.IsAlive) Cancel();
        if (!IsWaiting || Time.Now < due - Time.Tolerance) return;
        // The action is called at most once per frame. Missed calls are skipped.
        if (repeat is { } period) due = Math.Max(due + period, Time.Now);
        else Cancel();
        using var scope = Scenes.Within(owner.Object.Scene);
        try { action(); }
        catch (Exception error) { Log.Exception(error, owner); }
    }
}
