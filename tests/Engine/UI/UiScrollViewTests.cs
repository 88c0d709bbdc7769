namespace Toybox.Engine.Tests;

public sealed class UiScrollViewTests
{
    readonly UiScrollView scroll;
    readonly UiButton button;
    int clicks;

    /// <summary>Notes the drags that it is told of, as deriving views do.</summary>
    sealed class Listening : UiScrollView
    {
        public List<string> events = [];

        public override void OnDragBegin(PointerEvent pointer)
        {
            events.Add("begin");
            base.OnDragBegin(pointer);
        }

        public override void OnDragEnd(PointerEvent pointer)
        {
            events.Add("end");
            base.OnDragEnd(pointer);
        }
    }

    public UiScrollViewTests()
    {
        World.Start();
        Screen.Resize(1280, 720);
        var screen = new SceneObject("Root").Add<UiRoot>().Rect;
        var view = screen.AddChild("View", new(400, 300), default, Vector2.Zero);
        view.Add<UiImage>();
        var content = view.AddChild("Content", new(400, 900), anchor: new(.5f, 1));
        var cell = content.AddChild("Button", new(400, 100), new(0, -200), new(.5f, 1));
        cell.Add<UiImage>();
        button = cell.Add<UiButton>();
        button.Clicked += () => clicks++;
        scroll = view.Add<Listening>(scroll => scroll.Content = content);
    }

    static void Drag(float from, float to, int frames, float hold = 0)
    {
        Pointers.Press(1, new(200, from));
        World.Step();
        for (int i = 1; i <= frames; i++)
        {
            Pointers.Move(1, new(200, from + (to - from) * i / frames));
            World.Step();
        }
        World.Simulate(hold);
    }

    [Fact]
    public void A_drag_moves_the_content_with_the_finger_and_is_no_click()
    {
        Time.Scale = 0;
        Assert.Equal(1, scroll.ScrollFraction.Y);
        Drag(50, 110, 6, hold: 1);
        Assert.True(scroll.IsDragged);
        Assert.InRange(scroll.Content!.AnchoredPosition.Y, 49, 61);
        Pointers.Release(1);
        World.Simulate(1);
        Assert.Equal(0, clicks);
        Assert.Equal(["begin", "end"], ((Listening)scroll).events);
        Assert.InRange(scroll.ScrollFraction.Y, .85f, .95f);

        Pointers.Press(1, new(200, 80));
        World.Step();
        Pointers.Release(1);
        World.Step();
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Of_several_fingers_the_one_leads_that_moves()
    {
        Drag(50, 110, 6);
        Pointers.Press(2, new(100, 50));
        Move(2, 50, 80);
        Move(1, 110, 170);
        // The first ten pixels of each only make it a drag.
        Assert.Equal(130, scroll.Content!.AnchoredPosition.Y, 1f);
        Pointers.Release(2);
        Move(1, 170, 200);
        Assert.Equal(160, scroll.Content.AnchoredPosition.Y, 1f);

        // Two that go together do not make it twice as fast.
        Pointers.Press(2, new(100, 50));
        Move(2, 50, 60);
        for (int i = 1; i <= 6; i++)
        {
            Pointers.Move(1, new(200, 200 - i * 10));
            Pointers.Move(2, new(100, 60 - i * 10));
            World.Step();
        }
        Assert.Equal(100, scroll.Content.AnchoredPosition.Y, 1f);
        Pointers.Release(2);
        Pointers.Release(1);
        World.Step();
        Assert.False(scroll.IsDragged);

        static void Move(int pointerId, float from, float to)
        {
            for (int i = 1; i <= 6; i++)
            {
                Pointers.Move(pointerId, new(pointerId == 1 ? 200 : 100, from + (to - from) * i / 6));
                World.Step();
            }
        }
    }

    [Fact]
    public void A_flick_glides_on_and_comes_to_rest()
    {
        Drag(50, 150, 5);
        Pointers.Release(1);
        World.Step();
        float speed = scroll.Velocity.Y;
        float position = scroll.ScrollFraction.Y;
        Assert.True(speed > 200, $"{speed}");
        World.Simulate(.3f);
        Assert.InRange(scroll.Velocity.Y, 1, speed * .7f);
        Assert.True(scroll.ScrollFraction.Y < position);
        World.Simulate(6);
        Assert.Equal(Vector2.Zero, scroll.Velocity);

        // A finger stops it, also on a button.
        scroll.Velocity = new(0, -100);
        World.Simulate(.2f);
        Assert.NotEqual(0, scroll.Velocity.Y);
        Pointers.Press(1, new(200, 150));
        World.Simulate(.1f);
        Assert.Equal(Vector2.Zero, scroll.Velocity);
    }

    [Fact]
    public void Beyond_its_edge_the_content_resists_and_springs_back()
    {
        Drag(280, 20, 10);
        float beyond = scroll.ScrollFraction.Y;
        Assert.InRange(beyond, 1.05f, 1 + 250 / 600f);
        Pointers.Release(1);
        World.Simulate(1.5f);
        Assert.Equal(1, scroll.ScrollFraction.Y, .001f);

        scroll.ScrollMode = UiScrollMode.Clamped;
        Drag(280, 20, 10);
        Assert.Equal(1, scroll.ScrollFraction.Y, .001f);
    }

    [Fact]
    public void Code_sets_the_position_and_hears_of_every_move()
    {
        var heard = new List<float>();
        scroll.Scrolled += position => heard.Add(MathF.Round(position.Y, 2));
        World.Step();
        scroll.ScrollFraction = new(0, .25f);
        Assert.Equal(450, scroll.Content!.AnchoredPosition.Y, .01f);
        World.Simulate(.1f);
        scroll.ScrollMode = UiScrollMode.Unrestricted;
        scroll.ScrollFraction = new(0, -.5f);
        World.Simulate(.1f);
        Assert.Equal([1, .25f, -.5f], heard);

        // What is smaller than the view stays where it begins.
        scroll.ScrollMode = UiScrollMode.Elastic;
        scroll.Content.Height = 100;
        World.Simulate(2);
        Assert.Equal(0, scroll.Content.AnchoredPosition.Y, .1f);
    }
}
