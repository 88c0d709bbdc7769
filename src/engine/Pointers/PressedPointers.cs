namespace Toybox;

/// <summary>Tracks all fingers on the screen and the pressed mouse, and passes their input to the <see cref="Gesture"/>s.</summary>
static class PressedPointers
{
    static readonly List<PointerEvent> pointers = [];

    public static IReadOnlyList<PointerEvent> All => pointers;

    /// <summary>Returns the pointer with the given ID, or null if it is not pressed.</summary>
    public static PointerEvent? Find(int id)
    {
        foreach (var pointer in pointers)
            if (pointer.Id == id) return pointer;
        return null;
    }

    /// <summary>Resets the movement of all pointers, and ends presses and drags of objects that have been deactivated.</summary>
    public static void BeginFrame()
    {
        foreach (var pointer in pointers) pointer.Delta = default;
        // Event handlers may remove pointers from the list.
        for (int i = 0; i < pointers.Count; i++) Gesture.ReleaseInactive(pointers[i]);
    }

    /// <summary>Processes an input event: begins, moves or ends a touch.</summary>
    public static void Process(PointerInput input)
    {
        var pointer = Find(input.Id);
        if (input.Type == PointerInput.Kind.Press)
        {
            if (pointer is not null) Cancel(pointer);
            Press(new(input.Id, input.Position!.Value));
            return;
        }
        if (pointer is null) return;
        if (input.Position is { } position) pointer.NextPosition = position + pointer.SnapOffset;
        if (input.Type == PointerInput.Kind.Release) Release(pointer);
        if (input.Type == PointerInput.Kind.Cancel) Cancel(pointer);
    }

    /// <summary>Moves all pointers and sends their drag events. Called after their input has been processed.</summary>
    public static void MoveAll()
    {
        for (int i = 0; i < pointers.Count; i++) Gesture.Move(pointers[i]);
    }

    /// <inheritdoc cref="Pointers.CancelAll"/>
    public static void CancelAll()
    {
        while (pointers.Count > 0)
        {
            var pointer = pointers[^1];
            // A touch that is already being released sends its remaining events itself.
            if (pointer.IsDown) Gesture.Cancel(pointer);
            pointers.Remove(pointer);
        }
    }

    public static void Reset() => pointers.Clear();

    static void Press(PointerEvent pointer)
    {
        pointers.Add(pointer);
        Sound.NotifyTouch();
        Gesture.Press(pointer);
    }

    // The pointer stays in the list until its last event has been sent.
    static void Release(PointerEvent pointer)
    {
        Sound.NotifyTouch();
        Gesture.Release(pointer);
        pointers.Remove(pointer);
    }

    static void Cancel(PointerEvent pointer)
    {
        Sound.NotifyTouch();
        Gesture.Cancel(pointer);
        pointers.Remove(pointer);
    }
}
