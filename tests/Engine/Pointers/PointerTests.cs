namespace Toybox.Engine.Tests;

/// <summary>
/// Tests of touches on boxes in front of an orthographic camera. One unit is 100 pixels wide, and the origin is in the centre of the
/// screen.
/// </summary>
public sealed class PointerTests
{
    readonly List<string> errors = [];

    /// <summary>Test object that can be tapped, but not dragged.</summary>
    class TapListener : PointerEventRecorder, IDragListener
    {
        bool IDragListener.CanBeDragged => false;
    }

    sealed class Backdrop : TapListener, IBackdrop;

    /// <summary>Test object that covers the screen, and leaves touches to the test object "a" if that is near the finger.</summary>
    sealed class LargeToy : PointerEventRecorder, IGivesWay
    {
        bool IGivesWay.GivesWayTo(SceneObject nearby) => nearby.Name == "a";
    }

    sealed class Button : Component, IPointerDown, IPointerUp, IPointerClick
    {
        public void OnPointerDown(PointerEvent pointer) => PointerEventRecorder.events.Add("button down");

        public void OnPointerUp(PointerEvent pointer) => PointerEventRecorder.events.Add("button up");

        public void OnPointerClick(PointerEvent pointer) => PointerEventRecorder.events.Add("button click");
    }

    /// <summary>Test object that only handles clicks.</summary>
    sealed class Bell : Component, IPointerClick
    {
        public void OnPointerClick(PointerEvent pointer) => PointerEventRecorder.events.Add("ring");
    }

    sealed class Basket : Component, IDrop, IPointerEnter, IPointerExit
    {
        public void OnDrop(PointerEvent pointer) => PointerEventRecorder.events.Add($"{pointer.Dragged!.Name} dropped");

        public void OnPointerEnter(PointerEvent pointer) => PointerEventRecorder.events.Add("enter");

        public void OnPointerExit(PointerEvent pointer) => PointerEventRecorder.events.Add("exit");
    }

    sealed class DragCounter : Component, IDrag
    {
        public int drags;

        public void OnDrag(PointerEvent pointer) => drags++;
    }

    /// <summary>Test double of a hit tester, which reports its target at every position of the screen.</summary>
    sealed class FullScreenHitTester : IHitTester
    {
        public required Component target;

        public void FindHits(Vector2 position, List<PointerHit> hits) =>
            hits.Add(new(target, default, Pointers.TopLayer, 0, IsSolid: true));
    }

    public PointerTests()
    {
        World.Start();
        Screen.Resize(width: 1280, height: 720);
        Screen.Dpi = 160;
        PointerEventRecorder.events.Clear();
        Log.LineWritten += AddError;
        AddCamera(0);
    }

    void AddError(Log.Line line)
    {
        if (line.Level >= Log.Level.Error) errors.Add(line.Text);
    }

    static Camera AddCamera(int depth, uint layerMask = uint.MaxValue)
    {
        var sceneObject = new SceneObject(name: "Camera");
        sceneObject.Transform.Position = new(0, 0, -10);
        sceneObject.Transform.Rotation = Quaternion.Identity;
        return sceneObject.Add<Camera>(camera =>
        {
            camera.OrthographicSize = 3.6f;
            camera.LayerMask = layerMask;
            camera.Depth = depth;
        });
    }

    static SceneObject AddBox(string name, float x = 0, float z = 0, Transform? parent = null)
    {
        var box = new SceneObject(name, parent);
        box.Transform.Position = new(x, 0, z);
        box.Add<BoxCollider>();
        return box;
    }

    static PointerEventRecorder AddToy(string name, float x = 0, float z = 0, Transform? parent = null) =>
        AddBox(name, x, z, parent).Add<PointerEventRecorder>();

    /// <summary>Adds a test object that fills the screen behind all other objects.</summary>
    static void AddGround<T>() where T : Component, new()
    {
        var ground = AddBox("ground", z: 5);
        ground.Get<BoxCollider>()!.Size = new(30, 20, 1);
        ground.Add<T>();
    }

    static Vector2 PixelAt(float x, float y = 0) => new(640 + 100 * x, 360 + 100 * y);

    static void PressAt(float x)
    {
        Pointers.Press(1, PixelAt(x));
        World.Step();
    }

    static void MoveTo(float x)
    {
        Pointers.Move(1, PixelAt(x));
        World.Step();
    }

    static void Release()
    {
        Pointers.Release(1);
        World.Step();
    }

    /// <summary>
    /// Simulates a touch: presses the first x coordinate, moves to the others, and lifts the finger. Each step takes a frame.
    /// </summary>
    static void Touch(params float[] positions)
    {
        PressAt(positions[0]);
        foreach (float x in positions[1..]) MoveTo(x);
        Release();
    }

    /// <summary>Returns all recorded events, and clears the list.</summary>
    static string[] TakeEvents()
    {
        var events = PointerEventRecorder.events.ToArray();
        PointerEventRecorder.events.Clear();
        return events;
    }

    /// <summary>Returns the recorded presses, and clears the list of all recorded events.</summary>
    static IEnumerable<string> TakePresses() => TakeEvents().Where(static line => line.EndsWith("down"));

    [Fact]
    public void Touch_raises_its_events_in_order_and_is_a_drag_until_the_end()
    {
        AddToy("a");

        Touch(0, .09f);
        Assert.Equal(["a down", "a up", "a click"], TakeEvents());

        Touch(0, .1f, .2f);
        string[] shortDrag =
            ["a down", "a begin (drag)", "a drag (drag)", "a drag (drag)", "a up (drag)", "a click (drag)", "a end (drag)"];
        Assert.Equal(shortDrag, TakeEvents());

        Touch(0, 2);
        Assert.Equal(["a down", "a begin (drag)", "a drag (drag)", "a up (drag)", "a end (drag)"], TakeEvents());
        Assert.Empty(Pointers.Fingers);
    }

    [Theory]
    // Each test object is one unit wide. A touch reaches objects within .63 units.
    [InlineData(0, .9f, "a")]
    [InlineData(0, 1.2f, "ground")]
    [InlineData(0, 1.5f, "b")]
    [InlineData(4.3f, 4.9f, "a")]
    [InlineData(4.3f, 5.2f, "a")]
    [InlineData(4, 5.2f, "bell")]
    public void Drag_goes_to_the_nearest_toy_within_reach_or_else_to_the_object_under_the_finger(float toyX, float touchX, string expected)
    {
        AddGround<Backdrop>();
        AddToy("a", toyX);
        AddToy("b", 2.5f);
        AddBox("bell", 5.5f).Add<TapListener>();

        Touch(touchX, touchX + .3f, touchX);

        Assert.Equal($"{expected} end (drag)", TakeEvents()[^1]);
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData(0, .9f, "a")]
    [InlineData(0, 1.5f, "ground")]
    [InlineData(4, 1.8f, "ground")]
    public void Large_object_can_leave_touches_to_a_toy_nearby(float toyX, float touchX, string expected)
    {
        AddGround<LargeToy>();
        AddToy("a", toyX);
        AddToy("b", 2.5f);

        Touch(touchX, touchX + .3f);

        Assert.Equal($"{expected} end (drag)", TakeEvents()[^1]);
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData(.1f, "a")]
    [InlineData(.5f, "ground")]
    public void Drag_finds_a_toy_that_has_just_moved_away(float secondsAgo, string expected)
    {
        AddGround<Backdrop>();
        var toy = AddToy("a");

        World.Simulate(.1f);
        toy.Transform.Position = new(4, 1, 0);
        World.Simulate(secondsAgo);
        Touch(.8f, 1.2f);

        Assert.Equal($"{expected} end (drag)", TakeEvents()[^1]);
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(.9f)]
    public void Tap_beside_a_button_presses_it_but_a_drag_goes_to_the_backdrop(float seconds)
    {
        AddGround<Backdrop>();
        AddBox("button").Add<Button>();

        Pointers.Press(1, PixelAt(.8f));
        World.Simulate(seconds);
        Pointers.Release(1);
        World.Simulate(.1f);
        Assert.Equal(["ground down", "ground up", "ground click", "button down", "button up", "button click"], TakeEvents());

        Touch(.8f, 1.5f);
        World.Simulate(.1f);
        Assert.DoesNotContain("button click", TakeEvents());
    }

    [Fact]
    public void Tap_beside_a_moving_button_goes_to_the_button_that_was_nearest_at_first()
    {
        AddGround<Backdrop>();
        var first = AddBox("first").Add<TapListener>();
        AddBox("second", 1.8f).Add<TapListener>();

        PressAt(.8f);
        first.Transform.Position = new(-.25f, 0, 0);
        Pointers.Release(1);
        World.Simulate(.1f);

        Assert.Equal("first click", TakeEvents()[^1]);
    }

    [Fact]
    public void Tap_counts_even_if_the_object_moves_away_from_the_finger()
    {
        var swaying = AddToy("a");
        AddToy("behind", z: 3);

        PressAt(0);
        swaying.Transform.Position = new(2, 0, 0);
        World.Step();
        Release();

        Assert.Equal(["a down", "a up", "a click"], TakeEvents());
    }

    [Fact]
    public void Drag_beside_a_hidden_toy_does_not_move_it()
    {
        AddGround<Backdrop>();
        AddToy("a");
        var wallSize = new Vector3(1.05f, 3, .1f);
        var wall = AddBox("wall", z: -2);
        wall.Get<BoxCollider>()!.Size = wallSize;
        wall.Add<ModelRenderer>().Model = Model.Create(mesh => mesh.AddBox(wallSize, edgeRadius: .02f));

        World.Simulate(.1f);
        Touch(.6f, 1.5f);

        Assert.Equal("ground end (drag)", TakeEvents()[^1]);
    }

    [Fact]
    public void Every_touch_lasts_at_least_one_frame()
    {
        AddToy("a");
        Pointers.Press(1, PixelAt(0));
        Pointers.Release(1);
        Pointers.Press(1, PixelAt(0));
        Pointers.Release(1);

        World.Step();
        Assert.Equal(["a down"], TakeEvents());
        Assert.True(Pointers.Fingers[0].IsNew);

        World.Step();
        Assert.Equal(["a up", "a click", "a down"], TakeEvents());

        World.Step();
        Assert.Equal(["a up", "a click"], TakeEvents());

        World.Step();
        Assert.Empty(Pointers.Fingers);
    }

    [Fact]
    public void Several_fingers_can_drag_several_toys()
    {
        var a = AddToy("a", -2);
        var b = AddToy("b", 2);

        Pointers.Press(1, PixelAt(-2));
        Pointers.Press(2, PixelAt(2));
        World.Step();
        Pointers.Move(2, PixelAt(3));
        Pointers.Move(1, PixelAt(-3));
        MoveTo(-4);
        Assert.Equal(["a down", "b down", "a begin (drag)", "a drag (drag)", "b begin (drag)", "b drag (drag)"], TakeEvents());
        Assert.Equal(new Vector2(-200, 0), a.pressedPointer!.Delta);
        Assert.Equal(new Vector2(100, 0), b.pressedPointer!.Delta);

        Release();
        Assert.Equal(Vector2.Zero, b.pressedPointer.Delta);
        Assert.False(a.pressedPointer.IsDown);
        Assert.True(b.pressedPointer.IsDown);
        Assert.Equal(["a up (drag)", "a end (drag)"], TakeEvents());
    }

    [Fact]
    public void Drag_can_be_transferred_to_a_new_object()
    {
        var strip = AddToy("strip");
        var other = AddToy("other", 4);
        PointerEventRecorder? brick = null;
        strip.onDragged = pointer =>
        {
            brick = AddToy("brick", 0, -3);
            Pointers.Transfer(pointer, brick.Object);
            strip.OnDragEnd(pointer);
        };

        Pointers.Press(2, PixelAt(4));
        Touch(0, .5f, .6f, .4f);

        string[] expected =
        [
            "other down", "strip down", "strip begin (drag)", "strip drag (drag)",
            "brick down (drag)", "brick begin (drag)", "strip end (drag)",
            "brick drag (drag)", "brick drag (drag)", "brick up (drag)", "brick click (drag)", "brick end (drag)",
        ];
        Assert.Equal(expected, TakeEvents());
        Assert.Same(strip.pressedPointer, brick!.pressedPointer);
        Assert.True(other.pressedPointer!.IsDown);
    }

    [Fact]
    public void Handler_can_redirect_a_touch()
    {
        var dispenser = AddToy("dispenser");
        var item = AddToy("item", 3);
        dispenser.onPressed = pointer =>
        {
            pointer.Pressed = item.Object;
            pointer.Dragged = item.Object;
            item.OnPointerDown(pointer);
        };

        Touch(0, .5f);

        string[] expected = ["dispenser down", "item down", "item begin (drag)", "item drag (drag)", "item up (drag)", "item end (drag)"];
        Assert.Equal(expected, TakeEvents());
    }

    [Fact]
    public void Button_on_a_dragged_object_is_not_clicked()
    {
        var list = AddToy("list", 0, 1);
        AddBox("button", 0, 0, list.Transform).Add<Button>();

        Touch(0);
        Assert.Equal(["button down", "button up", "button click"], TakeEvents());

        Touch(0, .2f);
        string[] expected =
        [
            "button down", "list begin of another (drag)", "button up", "list drag of another (drag)", "list end of another (drag)",
        ];
        Assert.Equal(expected, TakeEvents());
    }

    [Fact]
    public void Click_can_go_to_a_child_of_the_pressed_object()
    {
        var list = AddToy("list", 0, 1);
        AddBox("bell", 0, 0, list.Transform).Add<Bell>();

        Touch(0);
        Assert.Equal(["list down", "list up", "ring"], TakeEvents());

        Touch(0, .2f);
        Assert.DoesNotContain("ring", TakeEvents());
    }

    [Fact]
    public void All_listeners_of_an_object_are_called_even_if_one_throws()
    {
        var toy = AddToy("toy", 0, 1);
        toy.Add<PointerEventRecorder>().onPressed = _ => throw new InvalidOperationException("Ouch");
        toy.Add<PointerEventRecorder>();
        toy.Add<PointerEventRecorder>().IsEnabled = false;
        AddBox("skin", 0, 0, toy.Transform);
        Touch(0);

        string[] expected = ["toy down", "toy down", "toy down", "toy up", "toy up", "toy up", "toy click", "toy click", "toy click"];
        Assert.Equal(expected, TakeEvents());
        Assert.Contains("Ouch", Assert.Single(errors));
    }

    [Fact]
    public void Touch_reaches_the_topmost_object()
    {
        AddToy("far", z: 5);
        Touch(0);
        Assert.Equal(["far down"], TakePresses());

        AddToy("near");
        Touch(0);
        Assert.Equal(["near down"], TakePresses());

        // This object has no listener, so touches go through it.
        AddBox("glass", z: -2);
        Touch(0);
        Assert.Equal(["near down"], TakePresses());

        const int UpperLayer = 3;
        AddToy("upper", z: 9).Object.Layer = UpperLayer;
        AddCamera(1, layerMask: 1 << UpperLayer);
        Touch(0);
        Assert.Equal(["upper down"], TakePresses());

        var hitTester = new FullScreenHitTester { target = new SceneObject(name: "picture").Add<PointerEventRecorder>() };
        Pointers.HitTesters.Add(hitTester);
        Touch(0);
        Assert.Equal(["picture down"], TakePresses());
        Assert.Equal(["picture", "upper", "glass", "near", "far", "upper"], Pointers.FindHits(PixelAt(0)).Select(hit => hit.Object.Name));

        Pointers.HitTesters.Remove(hitTester);
    }

    [Fact]
    public void Invisible_part_of_a_collider_lets_touches_through_to_a_visible_object()
    {
        AddToy("pole").Add<ModelRenderer>().Model = Model.Create(mesh => mesh.AddBox(new(.2f, 1, .2f), edgeRadius: .02f));
        var item = AddToy("item", 0, 5).Object;
        item.AddChild("Look", new(.25f, 0, 0))
            .Add<ModelRenderer>().Model = Model.Create(mesh => mesh.AddBox(new(.5f, 1, .5f), edgeRadius: .02f));

        Touch(.35f);
        Touch(0);
        Touch(-.35f);

        Assert.Equal(["item down", "pole down", "pole down"], TakePresses());
    }

    [Fact]
    public void Disabling_an_object_ends_its_touches()
    {
        var toy = AddToy("toy");
        PressAt(0);
        MoveTo(1);
        PointerEventRecorder.events.Clear();
        toy.Object.IsActive = false;
        World.Step();
        Assert.Equal(["toy up (drag)", "toy end (drag)"], TakeEvents());
        Assert.True(toy.pressedPointer!.IsDown);

        toy.Object.IsActive = true;
        Pointers.Move(1, PixelAt(0));
        Release();
        Assert.Empty(TakeEvents());
    }

    [Fact]
    public void Disabling_a_collider_ends_a_press()
    {
        var toy = AddToy("toy");
        PressAt(0);

        toy.Get<BoxCollider>()!.IsEnabled = false;
        World.Step();
        Release();

        Assert.Equal(["toy down", "toy up"], TakeEvents());
    }

    [Fact]
    public void Disabling_a_collider_does_not_end_a_drag_but_destroying_the_object_does()
    {
        var toy = AddToy("toy");
        PressAt(0);
        MoveTo(.5f);

        toy.Get<BoxCollider>()!.IsEnabled = false;
        World.Step();
        MoveTo(.6f);
        Assert.Equal(["toy down", "toy begin (drag)", "toy drag (drag)", "toy drag (drag)"], TakeEvents());

        toy.Object.Destroy();
        World.Step();
        Pointers.Move(1, PixelAt(.7f));
        Release();
        Assert.Empty(TakeEvents());
        Assert.Empty(errors);
    }

    [Fact]
    public void Losing_focus_ends_all_touches_without_clicks()
    {
        AddToy("a", -2);
        AddToy("b", 2);

        Pointers.Press(1, PixelAt(-2));
        Pointers.Press(2, PixelAt(2));
        World.Step();
        MoveTo(-1.8f);
        PointerEventRecorder.events.Clear();
        Keyboard.Press(Key.Space);
        World.SetFocus(false);
        Assert.Equal(["b up", "a up (drag)", "a end (drag)"], TakeEvents());

        Release();
        Assert.Empty(TakeEvents());
        Assert.False(Keyboard.IsAnyDown);
    }

    [Fact]
    public void Drop_and_hover_events_go_to_the_object_below()
    {
        var basket = AddBox("basket", 2, 5);
        basket.Add<Basket>();
        AddBox("bottom", 2, 4, basket.Transform);
        var egg = AddToy("egg");
        egg.onDragged = pointer => egg.Transform.Position = new((pointer.Position.X - 640) / 100, 0, 0);

        Touch(0, 1, 2);
        Assert.Equal(["egg up (drag)", "egg click (drag)", "egg dropped", "egg end (drag)"], TakeEvents()[^4..]);

        egg.Object.IsActive = false;
        Touch(0, 2, 1.9f, 0);
        Assert.Equal(["enter", "exit"], TakeEvents());
    }

    [Fact]
    public void Dragging_does_not_allocate()
    {
        AddBox("toy");
        var counter = AddBox("still", z: -1).Add<DragCounter>();
        Pointers.Press(1, PixelAt(0));
        Drag(frames: 200);

        long allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        Drag(frames: 200);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - allocatedBefore);
        Assert.True(counter.drags > 300);

        static void Drag(int frames)
        {
            for (int i = 0; i < frames; i++)
            {
                Pointers.Move(1, PixelAt(i % 10 * .3f));
                Pointers.Step();
            }
        }
    }

    [Fact]
    public void Key_press_lasts_at_least_one_frame()
    {
        Keyboard.Press(Key.Back);
        Keyboard.Release(Key.Back);
        Keyboard.Type("é");
        World.Step();
        Assert.True(Keyboard.WasPressed(Key.Back));
        Assert.True(Keyboard.IsDown(Key.Back));
        Assert.Equal("é", Keyboard.TypedText);

        World.Step();
        Assert.False(Keyboard.WasAnyPressed);
        Assert.False(Keyboard.IsAnyDown);
        Assert.Equal("", Keyboard.TypedText);
    }

    [Fact]
    public void Quick_clicks_on_the_same_object_are_counted()
    {
        var ball = AddToy("Ball");
        var cup = AddToy("Cup", 3);

        Assert.Equal(1, ClickAfter(.1f, ball));
        Assert.Equal(2, ClickAfter(.2f, ball));
        Assert.Equal(3, ClickAfter(.2f, ball));
        Assert.Equal(1, ClickAfter(.1f, cup));
        Assert.Equal(1, ClickAfter(.1f, ball));
        Assert.Equal(1, ClickAfter(1, ball));

        static int ClickAfter(float seconds, PointerEventRecorder toy)
        {
            World.Simulate(seconds);
            Touch(toy.Transform.Position.X);
            return toy.pressedPointer!.ClickCount;
        }
    }
}
