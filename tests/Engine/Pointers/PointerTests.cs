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
        Toucher.told.Clear();
        Log.Written += Note;
        Eye(0);
    }

    void Note(Log.Line line)
    {
        if (line.Level >= Log.Level.Error) errors.Add(line.Text);
    }

    static Camera Eye(int depth, uint sees = uint.MaxValue)
    {
        var eye = new SceneObject("Camera");
        eye.Transform.Position = new(0, 0, -10);
        eye.Transform.Rotation = Quaternion.Identity;
        return eye.Add<Camera>(camera => (camera.OrthographicSize, camera.LayerMask, camera.Depth) = (3.6f, sees, depth));
    }

    static SceneObject Box(string name, float x = 0, float z = 0, Transform? on = null)
    {
        var box = new SceneObject(name, on);
        box.Transform.Position = new(x, 0, z);
        box.Add<BoxCollider>();
        return box;
    }

    static Toucher Toy(string name, float x = 0, float z = 0, Transform? on = null) => Box(name, x, z, on).Add<Toucher>();

    static Vector2 At(float x, float y = 0) => new(640 + 100 * x, 360 + 100 * y);

    /// <summary>A frame after each: down, moves, up.</summary>
    static void Touch(int id, params float[] way)
    {
        Pointers.Press(id, At(way[0]));
        World.Step();
        foreach (float x in way[1..])
        {
            Pointers.Move(id, At(x));
            World.Step();
        }
        Pointers.Release(id);
        World.Step();
    }

    static string[] Told
    {
        get
        {
            var told = Toucher.told.ToArray();
            Toucher.told.Clear();
            return told;
        }
    }

    [Fact]
    public void A_touch_is_told_in_order_and_is_still_a_drag_when_the_finger_is_lifted()
    {
        Toy("a");
        Touch(1, 0, .09f);
        Assert.Equal(["a down", "a up", "a click"], Told);

        Touch(1, 0, .1f, .2f);
        Assert.Equal(["a down", "a begin*", "a drag*", "a drag*", "a up*", "a click*", "a end*"], Told);

        Touch(1, 0, 2);
        Assert.Equal(["a down", "a begin*", "a drag*", "a up*", "a end*"], Told);
        Assert.Empty(Pointers.Fingers);
    }

    class Tapped : Toucher, IDragListener
    {
        bool IDragListener.CanBeDragged => false;
    }

    sealed class Backdrop : Tapped, IBackdrop;

    static void Ground()
    {
        var ground = Box("ground", 0, 5);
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
        Ground();
        Toy("a", a);
        Toy("b", 2.5f);
        Box("bell", 5.5f).Add<Tapped>();
        Touch(1, finger, finger + .3f, finger);
        Assert.Equal($"{taken} end*", Told[^1]);
        Assert.Empty(errors);
    }

    sealed class Large : Toucher, IGivesWay
    {
        bool IGivesWay.GivesWayTo(SceneObject near) => near.Name == "a";
    }

    [Theory]
    [InlineData(0, .9f, "a")]
    [InlineData(0, 1.5f, "large")]
    [InlineData(4, 1.8f, "large")]
    public void A_large_thing_gives_way_to_what_it_names_right_beside_the_finger(float a, float finger, string taken)
    {
        var large = Box("large", 0, 5);
        large.Get<BoxCollider>()!.Size = new(30, 20, 1);
        large.Add<Large>();
        Toy("a", a);
        Toy("b", 2.5f);
        Touch(1, finger, finger + .3f);
        Assert.Equal($"{taken} end*", Told[^1]);
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData(.1f, "a")]
    [InlineData(.5f, "ground")]
    public void What_has_jumped_away_from_a_finger_a_moment_ago_is_taken_all_the_same(float ago, string taken)
    {
        Ground();
        var a = Toy("a");
        World.Run(.1f);
        a.Transform.Position = new(4, 1, 0);
        World.Run(ago);
        Touch(1, .8f, 1.2f);
        Assert.Equal($"{taken} end*", Told[^1]);
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(.9f)]
    public void A_tap_beside_a_button_presses_it_and_a_drag_from_there_is_for_the_backdrop(float rest)
    {
        Ground();
        Box("button").Add<Button>();
        Pointers.Press(1, At(.8f));
        World.Run(rest);
        Pointers.Release(1);
        World.Run(.1f);
        Assert.Equal(["ground down", "ground up", "ground click", "button down", "button up", "button click"], Told);
        Touch(1, .8f, 1.5f);
        World.Run(.1f);
        Assert.DoesNotContain("button click", Told);
    }

    [Fact]
    public void A_tap_beside_a_swaying_button_is_for_that_one_though_another_is_nearer_in_the_end()
    {
        Ground();
        var first = Box("first").Add<Tapped>();
        Box("second", 1.8f).Add<Tapped>();
        Pointers.Press(1, At(.8f));
        World.Step();
        first.Transform.Position = new(-.25f, 0, 0);
        Pointers.Release(1);
        World.Run(.1f);
        Assert.Equal("first click", Told[^1]);
    }

    [Fact]
    public void What_sways_away_from_a_finger_that_keeps_still_is_tapped_all_the_same()
    {
        var swaying = Toy("a");
        Toy("behind it", z: 3);
        Pointers.Press(1, At(0));
        World.Step();
        swaying.Transform.Position = new(2, 0, 0);
        World.Step();
        Pointers.Release(1);
        World.Step();
        Assert.Equal(["a down", "a up", "a click"], Told);
    }

    [Fact]
    public void What_is_hidden_or_under_a_button_is_not_taken_by_a_finger_beside_it()
    {
        Ground();
        Toy("a");
        var wall = Box("wall", 0, -2);
        wall.Get<BoxCollider>()!.Size = new(1.05f, 3, .1f);
        wall.Add<ModelRenderer>().Model = Model.Of(b => b.Box(new(1.05f, 3, .1f), .02f));
        World.Run(.1f);
        Touch(1, .6f, 1.5f);
        Assert.Equal("ground end*", Told[^1]);
    }

    [Fact]
    public void Even_the_shortest_touch_can_be_seen_by_an_update()
    {
        Toy("a");
        for (int i = 0; i < 2; i++)
        {
            Pointers.Press(1, At(0));
            Pointers.Release(1);
        }
        World.Step();
        Assert.Equal(["a down"], Told);
        Assert.True(Pointers.Fingers[0].IsNew);
        World.Step();
        Assert.Equal(["a up", "a click", "a down"], Told);
        World.Step();
        Assert.Equal(["a up", "a click"], Told);
        World.Step();
        Assert.Empty(Pointers.Fingers);
    }

    [Fact]
    public void Several_fingers_drag_several_toys()
    {
        Toucher a = Toy("a", -2), b = Toy("b", 2);
        Pointers.Press(1, At(-2));
        Pointers.Press(2, At(2));
        World.Step();
        Pointers.Move(2, At(3));
        Pointers.Move(1, At(-3));
        Pointers.Move(1, At(-4));
        World.Step();
        Assert.Equal(["a down", "b down", "a begin*", "a drag*", "b begin*", "b drag*"], Told);
        Assert.Equal((new Vector2(-200, 0), new Vector2(100, 0)), (a.finger!.Delta, b.finger!.Delta));
        Pointers.Release(1);
        World.Step();
        Assert.Equal(Vector2.Zero, b.finger.Delta);
        Assert.Equal((false, true), (a.finger.IsDown, b.finger.IsDown));
        Assert.Equal(["a up*", "a end*"], Told);
    }

    [Fact]
    public void A_gesture_goes_on_on_the_toy_that_was_made_from_what_it_began_on()
    {
        Toucher strip = Toy("strip"), other = Toy("other", 4);
        Toucher? brick = null;
        strip.drag = finger =>
        {
            brick = Toy("brick", 0, -3);
            Pointers.Transfer(finger, brick.Object);
            strip.OnDragEnd(finger);
        };
        Pointers.Press(2, At(4));
        Touch(1, 0, .5f, .6f, .4f);
        Assert.Equal([
            "other down", "strip down", "strip begin*", "strip drag*", "brick down*", "brick begin*", "strip end*",
            "brick drag*", "brick drag*", "brick up*", "brick click*", "brick end*",
        ], Told);
        Assert.Same(strip.finger, brick!.finger);
        Assert.True(other.finger!.IsDown);
    }

    [Fact]
    public void What_a_handler_writes_into_the_event_holds_at_once()
    {
        Toucher dispenser = Toy("dispenser"), item = Toy("item", 3);
        dispenser.down = finger =>
        {
            (finger.Pressed, finger.Dragged) = (item.Object, item.Object);
            item.OnPointerDown(finger);
        };
        Touch(1, 0, .5f);
        Assert.Equal(["dispenser down", "item down", "item begin*", "item drag*", "item up*", "item end*"], Told);
    }

    sealed class Button : Component, IPointerDown, IPointerUp, IPointerClick
    {
        public void OnPointerDown(PointerEvent finger) => Toucher.told.Add("button down");

        public void OnPointerUp(PointerEvent finger) => Toucher.told.Add("button up");

        public void OnPointerClick(PointerEvent finger) => Toucher.told.Add("button click");
    }

    [Fact]
    public void A_button_on_something_that_is_dragged_away_is_not_clicked()
    {
        var list = Toy("list", 0, 1);
        Box("button", 0, 0, list.Transform).Add<Button>();
        Touch(1, 0);
        Assert.Equal(["button down", "button up", "button click"], Told);
        Touch(1, 0, .2f);
        Assert.Equal(["button down", "list begin of another*", "button up", "list drag of another*", "list end of another*"], Told);
    }

    sealed class Bell : Component, IPointerClick
    {
        public void OnPointerClick(PointerEvent finger) => Toucher.told.Add("ring");
    }

    [Fact]
    public void A_click_and_a_press_may_go_to_different_objects()
    {
        var list = Toy("list", 0, 1);
        Box("bell", 0, 0, list.Transform).Add<Bell>();
        Touch(1, 0);
        Assert.Equal(["list down", "list up", "ring"], Told);
        Touch(1, 0, .2f);
        Assert.DoesNotContain("ring", Told);
    }

    [Fact]
    public void All_listeners_of_the_nearest_object_hear_it_and_a_fault_ends_only_one_call()
    {
        var toy = Toy("toy", 0, 1);
        toy.Add<Toucher>().down = _ => throw new InvalidOperationException("Ouch");
        toy.Add<Toucher>();
        toy.Add<Toucher>().IsEnabled = false;
        Box("skin", 0, 0, toy.Transform);
        Touch(1, 0);
        Assert.Equal(["toy down", "toy down", "toy down", "toy up", "toy up", "toy up", "toy click", "toy click", "toy click"], Told);
        Assert.Contains("Ouch", Assert.Single(errors));
    }

    [Fact]
    public void The_finger_finds_what_is_seen_on_top()
    {
        Toy("far", 0, 5);
        Touch(1, 0);
        Toy("near");
        Touch(1, 0);
        // Nobody listens there.
        Box("glass", 0, -2);
        Touch(1, 0);
        var upper = Toy("upper", 0, 9);
        upper.Object.Layer = 3;
        Eye(1, sees: 1 << 3);
        Touch(1, 0);
        var picture = new Picture { thing = new SceneObject("picture").Add<Toucher>() };
        Pointers.HitTesters.Add(picture);
        Touch(1, 0);
        Assert.Equal(["picture", "upper", "glass", "near", "far", "upper"], Pointers.HitsAt(At(0)).Select(hit => hit.Object.Name));
        Pointers.HitTesters.Remove(picture);
        Assert.Equal(["far down", "near down", "near down", "upper down", "picture down"], Told.Where(line => line.EndsWith("down")));
    }

    [Fact]
    public void A_touch_passes_an_invisible_part_only_to_a_visible_one_behind_it_also_if_that_belongs_to_a_child()
    {
        Toy("pole").Add<ModelRenderer>().Model = Model.Of(b => b.Box(new(.2f, 1, .2f), .02f));
        var item = Toy("item", 0, 5).Object;
        item.AddChild("Look", new(.25f, 0, 0)).Add<ModelRenderer>().Model = Model.Of(b => b.Box(new(.5f, 1, .5f), .02f));

        foreach (float x in (float[])[.35f, 0, -.35f]) Touch(1, x);

        Assert.Equal(["item down", "pole down", "pole down"], Told.Where(line => line.EndsWith("down")));
    }

    sealed class Picture : IHitTester
    {
        public required Component thing;

        public void FindHits(Vector2 position, List<PointerHit> into) => into.Add(new(thing, default, Pointers.OnTop, 0, IsSolid: true));
    }

    [Fact]
    public void Switching_a_toy_off_ends_its_touches()
    {
        var toy = Toy("toy");
        Pointers.Press(1, At(0));
        World.Step();
        Pointers.Move(1, At(1));
        World.Step();
        Toucher.told.Clear();
        toy.Object.IsActive = false;
        World.Step();
        Assert.Equal(["toy up*", "toy end*"], Told);
        Assert.True(toy.finger!.IsDown);

        toy.Object.IsActive = true;
        Pointers.Move(1, At(0));
        Pointers.Release(1);
        World.Step();
        Assert.Empty(Told);
    }

    [Fact]
    public void A_toy_that_cannot_be_touched_any_more_is_let_go_but_a_drag_goes_on()
    {
        var toy = Toy("toy");
        var shape = toy.Get<BoxCollider>()!;
        Pointers.Press(1, At(0));
        World.Step();
        shape.IsEnabled = false;
        World.Step();
        Pointers.Release(1);
        World.Step();
        Assert.Equal(["toy down", "toy up"], Told);

        shape.IsEnabled = true;
        Pointers.Press(1, At(0));
        World.Step();
        Pointers.Move(1, At(.5f));
        World.Step();
        shape.IsEnabled = false;
        World.Step();
        Pointers.Move(1, At(.6f));
        World.Step();
        Assert.Equal(["toy down", "toy begin*", "toy drag*", "toy drag*"], Told);

        toy.Object.Destroy();
        World.Step();
        Pointers.Move(1, At(.7f));
        Pointers.Release(1);
        World.Step();
        Assert.Empty(Told);
        Assert.Empty(errors);
    }

    [Fact]
    public void Losing_the_focus_ends_all_touches_without_a_click()
    {
        Toy("a", -2);
        Toy("b", 2);
        Pointers.Press(1, At(-2));
        Pointers.Press(2, At(2));
        World.Step();
        Pointers.Move(1, At(-1.8f));
        World.Step();
        Toucher.told.Clear();
        Keyboard.Press(Key.Space);
        World.Focus(false);
        Assert.Equal(["b up", "a up*", "a end*"], Told);
        Pointers.Release(1);
        World.Step();
        Assert.Empty(Told);
        Assert.False(Keyboard.IsAnyDown);
    }

    sealed class Basket : Component, IDrop, IPointerEnter, IPointerExit
    {
        public void OnDrop(PointerEvent finger) => Toucher.told.Add($"{finger.Dragged!.Name} dropped");

        public void OnPointerEnter(PointerEvent finger) => Toucher.told.Add("enter");

        public void OnPointerExit(PointerEvent finger) => Toucher.told.Add("exit");
    }

    [Fact]
    public void What_is_dropped_is_told_to_what_lies_below_it()
    {
        var basket = Box("basket", 2, 5);
        basket.Add<Basket>();
        Box("bottom", 2, 4, basket.Transform);
        var egg = Toy("egg");
        egg.drag = finger => egg.Transform.Position = new((finger.Position.X - 640) / 100, 0, 0);
        Touch(1, 0, 1, 2);
        Assert.Equal(["egg up*", "egg click*", "egg dropped", "egg end*"], Told[^4..]);
        egg.Object.IsActive = false;
        Touch(1, 0, 2, 1.9f, 0);
        Assert.Equal(["enter", "exit"], Told);
    }

    [Fact]
    public void Dragging_allocates_nothing()
    {
        Toy("toy").Object.Get<Toucher>()!.Remove();
        var still = Box("still", 0, -1);
        still.Add<Quiet>();
        Pointers.Press(1, At(0));
        for (int i = 0; i < 200; i++) Drag(i);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 200; i++) Drag(i);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.True(still.Get<Quiet>()!.drags > 300);

        static void Drag(int i)
        {
            Pointers.Move(1, At(i % 10 * .3f));
            Pointers.Step();
        }
    }

    sealed class Quiet : Component, IDrag
    {
        public int drags;

        public void OnDrag(PointerEvent finger) => drags++;
    }

    [Fact]
    public void Keys_show_for_a_frame_at_least()
    {
        Keyboard.Press(Key.Back);
        Keyboard.Release(Key.Back);
        Keyboard.Type("é");
        World.Step();
        Assert.Equal((true, true, "é"), (Keyboard.WasPressed(Key.Back), Keyboard.IsDown(Key.Back), Keyboard.Typed));
        World.Step();
        Assert.Equal((false, false, ""), (Keyboard.WasAnyPressed, Keyboard.IsAnyDown, Keyboard.Typed));
    }

    [Fact]
    public void Quick_clicks_on_one_toy_are_counted()
    {
        Toucher ball = Toy("Ball"), cup = Toy("Cup", 3);
        int Click(Toucher toy, float after)
        {
            World.Run(after);
            Touch(0, toy.Transform.Position.X);
            return toy.finger!.ClickCount;
        }
        int[] counts = [Click(ball, .1f), Click(ball, .2f), Click(ball, .2f), Click(cup, .1f), Click(ball, .1f), Click(ball, 1)];
        Assert.Equal([1, 2, 3, 1, 1, 1], counts);
    }
}
