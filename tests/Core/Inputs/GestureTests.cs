using Quillmark.Inputs;
using Quillmark.Inputs.Services;

namespace Toybox.Core.Tests;

public sealed class GestureTests : IDisposable
{
    readonly InputService input;
    readonly InputGestureService gestures;
    readonly List<string> events = [];

    public GestureTests()
    {
        World.Start();
        // With this screen size, a drag begins after 54 pixels.
        Screen.Resize(width: 1080, height: 2340);
        input = new();
        gestures = new(input, new InputGestureSettings());
        gestures.Pressed.AddListener(_ => events.Add("press"));
        gestures.Released.AddListener(_ => events.Add("release"));
        gestures.Tapped.AddListener(_ => events.Add("tap"));
        gestures.LongPressed.AddListener(_ => events.Add("long press"));
        gestures.DragBegan.AddListener(_ => events.Add("drag"));
        gestures.PinchBegan.AddListener(touches => events.Add($"pinch {touches.Length}"));
        gestures.OnPinchEnded.AddListener(() => events.Add("pinch ended"));
    }

    public void Dispose() => Screen.Resize(width: 1280, height: 720);

    void Simulate(float seconds)
    {
        for (int i = (int)MathF.Round(seconds / Time.FrameSeconds); i > 0; i--) SimulateFrame();
    }

    void SimulateFrame()
    {
        World.Step();
        input.Update();
        gestures.Update();
    }

    /// <summary>
    /// Simulates a touch: presses the first position, moves to the other positions in one frame each, and lifts the finger after a delay.
    /// </summary>
    /// <param name="seconds">Delay before the finger is lifted, in seconds.</param>
    void Touch(float seconds, params ReadOnlySpan<Vector2> positions)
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

    [Fact]
    public void Short_touch_is_a_tap_and_a_long_one_is_a_long_press()
    {
        Touch(.15f, new Vector2(100));
        Assert.Equal(["press", "release", "tap"], events);

        events.Clear();
        Touch(1.5f, new Vector2(100));
        Assert.Equal(["press", "long press", "release"], events);
        Assert.Equal(TouchPhase.Ended, input.GetTouch(1).phase);
        Assert.Empty(input.ActiveTouches);
    }

    [Fact]
    public void Movement_starts_a_drag_even_if_the_finger_returns()
    {
        Touch(0, new(100), new(130, 100), new(160, 100), new(190, 100));
        Assert.Equal(["press", "drag", "release"], events);
        Assert.Equal([new(100), new(130, 100), new(160, 100), new(190, 100)], input.GetTouch(1).pathPositions);

        events.Clear();
        Touch(1, new(100), new(140, 100), new(100, 100));
        Assert.Equal(["press", "drag", "long press", "release"], events);
    }

    [Fact]
    public void Two_fingers_start_a_pinch()
    {
        Pointers.Press(1, new(300, 500));
        Pointers.Press(2, new(600, 500));
        Simulate(.1f);
        Pointers.Move(2, new(660, 500));
        Simulate(.1f);
        Assert.Equal(1, gestures.GetPinchValue());

        Pointers.Move(2, new(800, 500));
        Simulate(.1f);
        Assert.Equal(1 + 140f / Screen.Height, gestures.GetPinchValue(), 1e-5f);

        Pointers.Release(1);
        Simulate(.1f);
        Assert.Equal(["press", "press", "drag", "pinch 2", "release", "pinch ended"], events);
    }

    [Fact]
    public void New_service_ignores_fingers_that_are_already_down()
    {
        Pointers.Press(1, new(100));
        World.Step();
        var service = new InputService();
        World.Step();
        service.Update();
        Assert.Empty(service.ActiveTouches);

        Pointers.Release(1);
        World.Simulate(.1f);
        service.Update();
        Pointers.Press(1, new(200));
        World.Step();
        service.Update();
        Assert.Equal(new Vector2(200), Assert.Single(service.ActiveTouches).currentPosition);
        Assert.Throws<KeyNotFoundException>(() => service.GetTouch(2));
    }

    [Fact]
    public void Gestures_report_the_object_under_the_finger()
    {
        var camera = new SceneObject(name: "Eye").Add<Camera>();
        camera.Transform.Position = new(0, 0, -10);
        var ball = new SceneObject(name: "Ball");
        ball.Add<SphereCollider>();
        var rayCasts = new InputRaycastService(gestures);
        rayCasts.RaycastPressed.AddListener(hit => events.Add($"{hit}+"));
        rayCasts.RaycastReleased.AddListener(hit => events.Add($"{hit}-"));
        rayCasts.RaycastTapped.AddListener(hit => events.Add($"{hit}!"));
        rayCasts.RaycastLongPressed.AddListener(hit => events.Add($"{hit?.Name ?? "nothing"}..."));

        Touch(.1f, new Vector2(540, 1170));
        Assert.Equal(["press", "Ball+", "release", "Ball-", "tap", "Ball!"], events);

        events.Clear();
        Touch(1, new Vector2(10));
        Assert.Equal(["press", "long press", "nothing...", "release"], events);
    }
}
