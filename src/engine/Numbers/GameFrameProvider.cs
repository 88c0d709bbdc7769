using R3;

namespace Toybox;

/// <summary>Frame provider for reactive streams, which runs frame-based operators once per frame.</summary>
sealed class GameFrameProvider : FrameProvider
{
    readonly List<(IFrameRunnerWorkItem Work, Scene? CreatorScene)> items = [];

    public override long GetFrameCount() => Time.FrameCount;

    public override void Register(IFrameRunnerWorkItem callback) => items.Add((callback, SceneScope.Current));

    public void Step()
    {
        // Items that are added during the loop are run from the next frame on.
        int count = items.Count;
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            if (!MoveNext(items[i].Work, items[i].CreatorScene)) continue;
            items[kept] = items[i];
            kept++;
        }
        items.RemoveRange(kept, count - kept);
    }

    public void Reset() => items.Clear();

    static bool MoveNext(IFrameRunnerWorkItem item, Scene? creatorScene)
    {
        using var scope = Scenes.Within(creatorScene);
        try { return item.MoveNext(Time.FrameCount); }
        catch (Exception error)
        {
            Log.Exception(error);
            return false;
        }
    }
}
