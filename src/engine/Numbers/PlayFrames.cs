using R3;

namespace Toybox;

/// <summary>The frames of play for reactive streams.</summary>
sealed class PlayFrames : FrameProvider
{
    readonly List<(IFrameRunnerWorkItem Work, Scene? Maker)> items = [];

    public override long GetFrameCount() => Time.Frame;

    public override void Register(IFrameRunnerWorkItem callback) => items.Add((callback, Scenes.Running));

    public void Step()
    {
        // Those that are added meanwhile have their turn in the next frame.
        int count = items.Count, kept = 0;
        for (int i = 0; i < count; i++)
            if (GoesOn(items[i].Work, items[i].Maker)) items[kept++] = items[i];
        items.RemoveRange(kept, count - kept);
    }

    public void Reset() => items.Clear();

    static bool GoesOn(IFrameRunnerWorkItem item, Scene? maker)
    {
        using var scope = Scenes.Within(maker);
        try { return item.MoveNext(Time.Frame); }
        catch (Exception error)
        {
            Log.Exception(error);
            return false;
        }
    }
}
