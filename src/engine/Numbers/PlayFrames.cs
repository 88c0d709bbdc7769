using R3;

namespace Toybox;

/// <summary>The frames of play for reactive streams.</summary>
sealed class PlayFrames : FrameProvider
{
    readonly List<IFrameRunnerWorkItem> items = [];

    public override long GetFrameCount() => Time.Frame;

    public override void Register(IFrameRunnerWorkItem callback) => items.Add(callback);

    public void Step()
    {
        // Those that are added meanwhile have their turn in the next frame.
        int count = items.Count, kept = 0;
        for (int i = 0; i < count; i++)
            if (GoesOn(items[i])) items[kept++] = items[i];
        items.RemoveRange(kept, count - kept);
    }

    public void Reset() => items.Clear();

    static bool GoesOn(IFrameRunnerWorkItem item)
    {
        try { return item.MoveNext(Time.Frame); }
        catch (Exception error)
        {
            Log.Exception(error);
            return false;
        }
    }
}
