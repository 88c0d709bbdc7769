namespace Toybox;

/// <summary>Queue of touch and mouse input that is processed once per frame.</summary>
static class PointerQueue
{
    static readonly List<PointerInput> pending = [];
    static readonly List<PointerInput> current = [];
    static readonly List<PointerInput> deferred = [];

    /// <summary>Raised when touch or mouse input is queued, for example to record it.</summary>
    public static event Action<PointerInput>? InputReceived;

    public static bool IsEmpty => pending.Count == 0;

    public static void Add(PointerInput input)
    {
        InputReceived?.Invoke(input);
        pending.Add(input);
    }

    /// <summary>Queues a generated tap. It is not recorded, because replaying the recorded input generates it again.</summary>
    public static void AddTap(int id, Vector2 position)
    {
        pending.Add(new(PointerInput.Kind.Press, id, position));
        pending.Add(new(PointerInput.Kind.Release, id));
    }

    /// <summary>Processes all queued input. Input that arrives during processing waits for the next frame.</summary>
    public static void ProcessAll()
    {
        current.AddRange(pending);
        pending.Clear();
        for (int i = 0; i < current.Count; i++)
            if (MustWait(current[i])) deferred.Add(current[i]);
            else PressedPointers.Process(current[i]);
        pending.InsertRange(0, deferred);
        current.Clear();
        deferred.Clear();
    }

    /// <summary>Discards all queued input. Can also be called while input is being processed.</summary>
    public static void Clear()
    {
        pending.Clear();
        current.Clear();
        deferred.Clear();
    }

    public static void Reset()
    {
        Clear();
        InputReceived = null;
    }

    // Whether to postpone an input to the next frame. A touch lasts at least one frame, so that components notice even the shortest tap.
    static bool MustWait(PointerInput input)
    {
        foreach (var earlier in deferred)
            if (earlier.Id == input.Id) return true;
        return input.Type is PointerInput.Kind.Release or PointerInput.Kind.Cancel && PressedPointers.Find(input.Id) is { IsNew: true };
    }
}
