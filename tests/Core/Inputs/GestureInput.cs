using Quillmark.Inputs.Services;

namespace Toybox.Core.Tests;

/// <summary>Test fixture that simulates touches and records the recognised gestures. A drag begins after 54 pixels.</summary>
sealed class GestureInput
{
    public readonly List<string> events = [];

    public GestureInput()
    {
        World.Start();
        Screen.Resize(width: 1080, height: 2340);
        Service = new();
        Gestures = new(Service, new InputGestureSettings());
        Gestures.Pressed.AddListener(_ => events.Add("press"));
        Gestures.Released.AddListener(_ => events.Add("release"));
        Gestures.Tapped.AddListener(_ => events.Add("tap"));
        Gestures.LongPressed.AddListener(_ => events.Add("long press"));
        Gestures.DragBegan.AddListener(_ => events.Add("drag"));
        Gestures.PinchBegan.AddListener(touches => events.Add($"pinch {touches.Length}"));
        Gestures.OnPinchEnded.AddListener(() => events.Add("pinch ended"));
    }

    public InputService Service { get; }

    public InputGestureService Gestures { get; }

    public void Simulate(float seconds)
    {
        for (int i = (int)MathF.Round(seconds / Time.FrameSeconds); i > 0; i--) SimulateFrame();
    }

    /// <summary>
    /// Simulates a touch: presses at the first position, moves to the other positions at one per frame, and lifts the finger after a delay.
    /// </summary>
    /// <param name="seconds">Delay before the finger is lifted, in seconds.</param>
    public void Touch(float seconds, params ReadOnlySpan<Vector2> positions)
    {
        Pointers.Press(1, positions[0]);
        SimulateFrame();
        foreach (var position in positions[1..])
        {
            Pointers.Move(1, position);
            SimulateFrame();
        }
        Simulate(seconds);
        Pointers.Release(1);
        Simulate(.05f);
    }

    void SimulateFrame()
    {
        World.Step();
        Service.Update();
        Gestures.Update();
    }
}
