namespace Toybox;

/// <summary>Records all touches and key presses as an <see cref="InputScript"/>, from its creation until <see cref="Stop"/>.</summary>
public sealed class InputRecorder
{
    readonly List<InputEvent> events = [];
    readonly double start = Time.UnscaledNow;

    public InputRecorder()
    {
        PointerQueue.InputReceived += RecordPointer;
        Keyboard.KeyPressed += RecordKey;
    }

    // Time since the start, measured in the middle of the current frame, so that rounding errors cannot move the input to another frame.
    double ElapsedSeconds => Time.UnscaledNow - start + Time.FrameSeconds / 2;

    /// <summary>Stops recording and returns the recorded input as a script.</summary>
    public InputScript Stop()
    {
        PointerQueue.InputReceived -= RecordPointer;
        Keyboard.KeyPressed -= RecordKey;
        return new(events);
    }

    void RecordPointer(PointerInput pointer) =>
        events.Add(new PointerInputEvent(ElapsedSeconds, pointer with { Position = pointer.Position / Screen.Size }));

    void RecordKey(Key key) => events.Add(new KeyInputEvent(ElapsedSeconds, key));
}
