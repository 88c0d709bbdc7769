namespace Toybox.Engine.Tests;

/// <summary>Boxes before a flat camera: a unit is 100 pixels wide, and zero is in the middle of the screen.</summary>
public sealed class PointerTests
{
    readonly List<string> errors = [];

    public PointerTests()
    {
        World.Start();
        Screen.Resize(1280, 720);
        Screen.Dpi = 160;
        PointerEventRecorder.events.Clear();
        Log.LineWritten += AddError;
        AddCamera(0);
    }

    void AddError(Log.Line line)
    {
        if (line.Level >= Log.Level.Error) errors.Add(line.Text);
    }

    static Camera AddCamera(int depth, uint sees = uint.MaxValue)
    {
        var eye = new SceneObject("Camera");
        eye.Transform.Position = new(0, 0, -10);
        eye.Transform.Rotation = Quaternion.Identity;
        return eye.Add<Camera>(camera => (camera.OrthographicSize, camera.LayerMask, camera.Depth) = (3.6f, sees, depth));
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

    static Vector2 PixelAt(float x, float y = 0) => new(640 + 100 * x, 360 + 100 * y);

    /// <summary>A frame after each: down, moves, up.</summary>
    static void Touch(int id, params float[] way)
    {
        Pointers.Press(id, PixelAt(way[0]));
        World.Step();
        foreach (float x in way[1..])
        {
            Pointers.Move(id, PixelAt(x));
            World.Step();
        }
        Pointers.Release(id);
        World.Step();
    }

    static string[] Events
    {
        get
        {
            var told = PointerEventRecorder.events.ToArray();
            PointerEventRecorder.events.Clear();
            return told;
        }
    }

    [Fact]
    public void A_touch_is_told_in_order_and_is_still_a_drag_when_the_finger_is_lifted()
    {
        AddToy("a");
        Touch(1, 0, .09f);
        Assert.Equal(["a down", "a up", "a click"], Events);

        Touch(1, 0, .1f, .2f);
        Assert.Equal(["a down", "a begin*", "a drag*", "a drag*", "a up*", "a click*", "a end*"], Events);

        Touch(1, 0, 2);
        Assert.Equal(["a down", "a begin*", "a drag*", "a up*", "a end*"], Events);
        Assert.Empty(Pointers.Fingers);
    }

    class Tapped : PointerEventRecorder, IDragListener
    {
        bool IDragListener.CanBeDragged => false;
    }

    sealed class Backdrop : Tapped, IBackdrop;

    static void AddGround()
    {
        var ground = AddBox("ground", 0, 5);
        ground.Get<BoxCollider>()!.Size = new(30, 20, 1);
        ground.Add<Backdrop>();
    }

    [Theory]
    // A toy is a unit wide, and a fingertip reaches .63 units.
    [InlineData(0, .9f, "a")]
    [InlineData(0, 1.2f, "ground")]
    [InlineData(0, 1.5f, "b")]
    // Beside the bell, which can only be tapped, and on it a drag is for the toy that is near enough.
    [InlineData(4.3f, 4.9f, "a")]
    [InlineData(4.3f, 5.2f, "a")]
    [InlineData(4, 5.2f, "bell")]
    public void A_finger_that_comes_down_beside_a_toy_drags_it(float a, float finger, string taken)
    {
        AddGround();
        AddToy("a", a);
        AddToy("b", 2.5f);
        AddBox("bell", 5.5f).Add<Tapped>();
        Touch(1, finger, finger + .3f, finger);
        Assert.Equal($"{taken} end*", Events[^1]);
        Assert.Empty(errors);
    }

    sealed class Large : PointerEventRecorder, IGivesWay
    {
        bool IGivesWay.GivesWayTo(SceneObject near) => near.Name == "a";
    }

    [Theory]
    [InlineData(0, .9f, "a")]
    [InlineData(0, 1.5f, "large")]
    [InlineData(4, 1.8f, "large")]
    public void A_large_thing_gives_way_to_what_it_names_right_beside_the_finger(float a, float finger, string taken)
    {
        var large = AddBox("large", 0, 5);
        large.Get<BoxCollider>()!.Size = new(30, 20, 1);
        large.Add<Large>();
        AddToy("a", a);
        AddToy("b", 2.5f);
        Touch(1, finger, finger + .3f);
        Assert.Equal($"{taken} end*", Events[^1]);
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData(.1f, "a")]
    [InlineData(.5f, "ground")]
    public void What_has_jumped_away_from_a_finger_a_moment_ago_is_taken_all_the_same(float ago, string taken)
    {
        AddGround();
        var a = AddToy("a");
        World.Simulate(.1f);
        a.Transform.Position = new(4, 1, 0);
        World.Simulate(ago);
        Touch(1, .8f, 1.2f);
        Assert.Equal($"{taken} end*", Events[^1]);
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(.9f)]
    public void A_tap_beside_a_button_presses_it_and_a_drag_from_there_is_for_the_backdrop(float rest)
    {
        AddGround();
        AddBox("button").Add<Button>();
        Pointers.Press(1, PixelAt(.8f));
        World.Simulate(rest);
        Pointers.Release(1);
        World.Simulate(.1f);
        Assert.Equal(["ground down", "ground up", "ground click", "button down", "button up", "button click"], Events);
        Touch(1, .8f, 1.5f);
        World.Simulate(.1f);
        Assert.DoesNotContain("button click", Events);
    }

    [Fact]
    public void A_tap_beside_a_swaying_button_is_for_that_one_though_another_is_nearer_in_the_end()
    {
        AddGround();
        var first = AddBox("first").Add<Tapped>();
        AddBox("second", 1.8f).Add<Tapped>();
        Pointers.Press(1, PixelAt(.8f));
        World.Step();
        first.Transform.Position = new(-.25f, 0, 0);
        Pointers.Release(1);
        World.Simulate(.1f);
        Assert.Equal("first click", Events[^1]);
    }

    [Fact]
    public void What_sways_away_from_a_finger_that_keeps_still_is_tapped_all_the_same()
    {
        var swaying = AddToy("a");
        AddToy("behind it", z: 3);
        Pointers.Press(1, PixelAt(0));
        World.Step();
        swaying.Transform.Position = new(2, 0, 0);
        World.Step();
        Pointers.Release(1);
        World.Step();
        Assert.Equal(["a down", "a up", "a click"], Events);
    }

    [Fact]
    public void What_is_hidden_or_under_a_button_is_not_taken_by_a_finger_beside_it()
    {
        AddGround();
        AddToy("a");
        var wall = AddBox("wall", 0, -2);
        wall.Get<BoxCollider>()!.Size = new(1.05f, 3, .1f);
        wall.Add<ModelRenderer>().Model = Model.Create(mesh => mesh.AddBox(new(1.05f, 3, .1f), .02f));
        World.Simulate(.1f);
        Touch(1, .6f, 1.5f);
        Assert.Equal("ground end*", Events[^1]);
    }

    [Fact]
    public void Even_the_shortest_touch_can_be_seen_by_an_update()
    {
        AddToy("a");
        for (int i = 0; i < 2; i++)
        {
            Pointers.Press(1, PixelAt(0));
            Pointers.Release(1);
        }
        World.Step();
        Assert.Equal(["a down"], Events);
        Assert.True(Pointers.Fingers[0].IsNew);
        World.Step();
        Assert.Equal(["a up", "a click", "a down"], Events);
        World.Step();
        Assert.Equal(["a up", "a click"], Events);
        World.Step();
        Assert.Empty(Pointers.Fingers);
    }

    [Fact]
    public void Several_fingers_drag_several_toys()
    {
        PointerEventRecorder a = AddToy("a", -2);
        PointerEventRecorder b = AddToy("b", 2);
        Pointers.Press(1, PixelAt(-2));
        Pointers.Press(2, PixelAt(2));
        World.Step();
        Pointers.Move(2, PixelAt(3));
        Pointers.Move(1, PixelAt(-3));
        Pointers.Move(1, PixelAt(-4));
        World.Step();
        Assert.Equal(["a down", "b down", "a begin*", "a drag*", "b begin*", "b drag*"], Events);
        Assert.Equal(new Vector2(-200, 0), a.finger!.Delta);
        Assert.Equal(new Vector2(100, 0), b.finger!.Delta);
        Pointers.Release(1);
        World.Step();
        Assert.Equal(Vector2.Zero, b.finger.Delta);
        Assert.False(a.finger.IsDown);
        Assert.True(b.finger.IsDown);
        Assert.Equal(["a up*", "a end*"], Events);
    }

    [Fact]
    public void A_gesture_goes_on_on_the_toy_that_was_made_from_what_it_began_on()
    {
        PointerEventRecorder strip = AddToy("strip");
        PointerEventRecorder other = AddToy("other", 4);
        PointerEventRecorder? brick = null;
        strip.drag = pointer =>
        {
            brick = AddToy("brick", 0, -3);
            Pointers.Transfer(pointer, brick.Object);
            strip.OnDragEnd(pointer);
        };
        Pointers.Press(2, PixelAt(4));
        Touch(1, 0, .5f, .6f, .4f);
        Assert.Equal([
            "other down", "strip down", "strip begin*", "strip drag*", "brick down*", "brick begin*", "strip end*",
            "brick drag*", "brick drag*", "brick up*", "brick click*", "brick end*",
        ], Events);
        Assert.Same(strip.finger, brick!.finger);
        Assert.True(other.finger!.IsDown);
    }

    [Fact]
    public void What_a_handler_writes_into_the_event_holds_at_once()
    {
        PointerEventRecorder dispenser = AddToy("dispenser");
        PointerEventRecorder item = AddToy("item", 3);
        dispenser.down = pointer =>
        {
            (pointer.Pressed, pointer.Dragged) = (item.Object, item.Object);
            item.OnPointerDown(pointer);
        };
        Touch(1, 0, .5f);
        Assert.Equal(["dispenser down", "item down", "item begin*", "item drag*", "item up*", "item end*"], Events);
    }

    sealed class Button : Component, IPointerDown, IPointerUp, IPointerClick
    {
        public void OnPointerDown(PointerEvent pointer) => PointerEventRecorder.events.Add("button down");

        public void OnPointerUp(PointerEvent pointer) => PointerEventRecorder.events.Add("button up");

        public void OnPointerClick(PointerEvent pointer) => PointerEventRecorder.events.Add("button click");
    }

    [Fact]
    public void A_button_on_something_that_is_dragged_away_is_not_clicked()
    {
        var list = AddToy("list", 0, 1);
        AddBox("button", 0, 0, list.Transform).Add<Button>();
        Touch(1, 0);
        Assert.Equal(["button down", "button up", "button click"], Events);
        Touch(1, 0, .2f);
        Assert.Equal(["button down", "list begin of another*", "button up", "list drag of another*", "list end of another*"], Events);
    }

    sealed class Bell : Component, IPointerClick
    {
        public void OnPointerClick(PointerEvent pointer) => PointerEventRecorder.events.Add("ring");
    }

    [Fact]
    public void A_click_and_a_press_may_go_to_different_objects()
    {
        var list = AddToy("list", 0, 1);
        AddBox("bell", 0, 0, list.Transform).Add<Bell>();
        Touch(1, 0);
        Assert.Equal(["list down", "list up", "ring"], Events);
        Touch(1, 0, .2f);
        Assert.DoesNotContain("ring", Events);
    }

    [Fact]
    public void All_listeners_of_the_nearest_object_hear_it_and_a_fault_ends_only_one_call()
    {
        var toy = AddToy("toy", 0, 1);
        toy.Add<PointerEventRecorder>().down = _ => throw new InvalidOperationException("Ouch");
        toy.Add<PointerEventRecorder>();
        toy.Add<PointerEventRecorder>().IsEnabled = false;
        AddBox("skin", 0, 0, toy.Transform);
        Touch(1, 0);
        Assert.Equal(["toy down", "toy down", "toy down", "toy up", "toy up", "toy up", "toy click", "toy click", "toy click"], Events);
        Assert.Contains("Ouch", Assert.Single(errors));
    }

    [Fact]
    public void The_finger_finds_what_is_seen_on_top()
    {
        AddToy("far", 0, 5);
        Touch(1, 0);
        AddToy("near");
        Touch(1, 0);
        // Nobody listens there.
        AddBox("glass", 0, -2);
        Touch(1, 0);
        var upper = AddToy("upper", 0, 9);
        upper.Object.Layer = 3;
        AddCamera(1, sees: 1 << 3);
        Touch(1, 0);
        var picture = new Picture { thing = new SceneObject("picture").Add<PointerEventRecorder>() };
        Pointers.HitTesters.Add(picture);
        Touch(1, 0);
        Assert.Equal(["picture", "upper", "glass", "near", "far", "upper"], Pointers.FindHits(PixelAt(0)).Select(hit => hit.Object.Name));
        Pointers.HitTesters.Remove(picture);
        Assert.Equal(["far down", "near down", "near down", "upper down", "picture down"], Events.Where(line => line.EndsWith("down")));
    }

    [Fact]
    public void A_touch_passes_an_invisible_part_only_to_a_visible_one_behind_it_also_if_that_belongs_to_a_child()
    {
        AddToy("pole").Add<ModelRenderer>().Model = Model.Create(mesh => mesh.AddBox(new(.2f, 1, .2f), .02f));
        var item = AddToy("item", 0, 5).Object;
        item.AddChild("Look", new(.25f, 0, 0)).Add<ModelRenderer>().Model = Model.Create(mesh => mesh.AddBox(new(.5f, 1, .5f), .02f));

        foreach (float x in (float[])[.35f, 0, -.35f]) Touch(1, x);

        Assert.Equal(["item down", "pole down", "pole down"], Events.Where(line => line.EndsWith("down")));
    }

    sealed class Picture : IHitTester
    {
        public required Component thing;

        public void FindHits(Vector2 position, List<PointerHit> into) => into.Add(new(thing, default, Pointers.TopLayer, 0, IsSolid: true));
    }

    [Fact]
    public void Switching_a_toy_off_ends_its_touches()
    {
        var toy = AddToy("toy");
        Pointers.Press(1, PixelAt(0));
        World.Step();
        Pointers.Move(1, PixelAt(1));
        World.Step();
        PointerEventRecorder.events.Clear();
        toy.Object.IsActive = false;
        World.Step();
        Assert.Equal(["toy up*", "toy end*"], Events);
        Assert.True(toy.finger!.IsDown);

        toy.Object.IsActive = true;
        Pointers.Move(1, PixelAt(0));
        Pointers.Release(1);
        World.Step();
        Assert.Empty(Events);
    }

    [Fact]
    public void A_toy_that_cannot_be_touched_any_more_is_let_go_but_a_drag_goes_on()
    {
        var toy = AddToy("toy");
        var shape = toy.Get<BoxCollider>()!;
        Pointers.Press(1, PixelAt(0));
        World.Step();
        shape.IsEnabled = false;
        World.Step();
        Pointers.Release(1);
        World.Step();
        Assert.Equal(["toy down", "toy up"], Events);

        shape.IsEnabled = true;
        Pointers.Press(1, PixelAt(0));
        World.Step();
        Pointers.Move(1, PixelAt(.5f));
        World.Step();
        shape.IsEnabled = false;
        World.Step();
        Pointers.Move(1, PixelAt(.6f));
        World.Step();
        Assert.Equal(["toy down", "toy begin*", "toy drag*", "toy drag*"], Events);

        toy.Object.Destroy();
        World.Step();
        Pointers.Move(1, PixelAt(.7f));
        Pointers.Release(1);
        World.Step();
        Assert.Empty(Events);
        Assert.Empty(errors);
    }

    [Fact]
    public void Losing_the_focus_ends_all_touches_without_a_click()
    {
        AddToy("a", -2);
        AddToy("b", 2);
        Pointers.Press(1, PixelAt(-2));
        Pointers.Press(2, PixelAt(2));
        World.Step();
        Pointers.Move(1, PixelAt(-1.8f));
        World.Step();
        PointerEventRecorder.events.Clear();
        Keyboard.Press(Key.Space);
        World.SetFocus(false);
        Assert.Equal(["b up", "a up*", "a end*"], Events);
        Pointers.Release(1);
        World.Step();
        Assert.Empty(Events);
        Assert.False(Keyboard.IsAnyDown);
    }

    sealed class Basket : Component, IDrop, IPointerEnter, IPointerExit
    {
        public void OnDrop(PointerEvent pointer) => PointerEventRecorder.events.Add($"{pointer.Dragged!.Name} dropped");

        public void OnPointerEnter(PointerEvent pointer) => PointerEventRecorder.events.Add("enter");

        public void OnPointerExit(PointerEvent pointer) => PointerEventRecorder.events.Add("exit");
    }

    [Fact]
    public void What_is_dropped_is_told_to_what_lies_below_it()
    {
        var basket = AddBox("basket", 2, 5);
        basket.Add<Basket>();
        AddBox("bottom", 2, 4, basket.Transform);
        var egg = AddToy("egg");
        egg.drag = pointer => egg.Transform.Position = new((pointer.Position.X - 640) / 100, 0, 0);
        Touch(1, 0, 1, 2);
        Assert.Equal(["egg up*", "egg click*", "egg dropped", "egg end*"], Events[^4..]);
        egg.Object.IsActive = false;
        Touch(1, 0, 2, 1.9f, 0);
        Assert.Equal(["enter", "exit"], Events);
    }

    [Fact]
    public void Dragging_allocates_nothing()
    {
        AddToy("toy").Object.Get<PointerEventRecorder>()!.Remove();
        var still = AddBox("still", 0, -1);
        still.Add<Quiet>();
        Pointers.Press(1, PixelAt(0));
        for (int i = 0; i < 200; i++) Drag(i);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 200; i++) Drag(i);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.True(still.Get<Quiet>()!.drags > 300);

        static void Drag(int i)
        {
            Pointers.Move(1, PixelAt(i % 10 * .3f));
            Pointers.Step();
        }
    }

    sealed class Quiet : Component, IDrag
    {
        public int drags;

        public void OnDrag(PointerEvent pointer) => drags++;
    }

    [Fact]
    public void Keys_show_for_a_frame_at_least()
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
    public void Quick_clicks_on_one_toy_are_counted()
    {
        PointerEventRecorder ball = AddToy("Ball");
        PointerEventRecorder cup = AddToy("Cup", 3);
        int Click(PointerEventRecorder toy, float after)
        {
            World.Simulate(after);
            Touch(0, toy.Transform.Position.X);
            return toy.finger!.ClickCount;
        }
        int[] counts = [Click(ball, .1f), Click(ball, .2f), Click(ball, .2f), Click(cup, .1f), Click(ball, .1f), Click(ball, 1)];
        Assert.Equal([1, 2, 3, 1, 1, 1], counts);
    }
}
