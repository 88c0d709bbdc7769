namespace Toybox;

/// <summary>Scheduler for delayed and repeating calls, which run even while their object is inactive.</summary>
static class DelayedCalls
{
    static readonly List<DelayedCall> waiting = [];

    public static DelayedCall Add(CoroutineRunner owner, Action action, float seconds, float? repeat)
    {
        var call = new DelayedCall(owner, action, seconds, repeat);
        waiting.Add(call);
        return call;
    }

    public static void Step()
    {
        int count = waiting.Count;
        for (int i = 0; i < count; i++) waiting[i].RunIfDue();
        waiting.RemoveAll(static call => !call.IsWaiting);
    }

    public static void Reset() => waiting.Clear();
}
