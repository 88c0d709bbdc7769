namespace Toybox.Engine.Tests;

public sealed class UiScrollViewTests
{
    const int FirstFinger = 1;
    const int SecondFinger = 2;

    readonly RecordingScrollView scroll;
    int clicks;

    /// <summary>
    /// Test double of a scroll view, which records when a drag begins and ends. It overrides the handlers like a scroll view of the app.
    /// </summary>
    sealed class RecordingScrollView : UiScrollView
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
        Screen.Resize(width: 1280, height: 720);
        var screen = new SceneObject(name: "Root").Add<UiRoot>().Rect;
        var view = screen.AddChild("View", new(400, 300), default, Vector2.Zero);
        view.Add<UiImage>();
        var content = view.AddChild("Content", new(400, 900), anchor: new(.5f, 1));
        var cell = content.AddChild("Button", new(400, 100), new(0, -200), new(.5f, 1));
        cell.Add<UiImage>();
        cell.Add<UiButton>().Clicked += () => clicks++;
        scroll = view.Add<RecordingScrollView>(component => component.Content = content);
    }

    /// <summary>Touches the scroll view and moves the finger vertically, without lifting it.</summary>
    static void PressAndMove(float fromY, float toY, int frames)
    {
        Pointers.Press(FirstFinger, new(200, fromY));
        World.Step();
        for (int i = 1; i <= frames; i++)
        {
            Pointers.Move(FirstFinger, new(200, fromY + (toY - fromY) * i / frames));
            World.Step();
        }
    }

    [Fact]
    public void Drag_moves_the_content_and_does_not_click()
    {
        Time.Scale = 0;
        Assert.Equal(1, scroll.ScrollFraction.Y);

        PressAndMove(fromY: 50, toY: 110, frames: 6);
        World.Simulate(1);
        Assert.True(scroll.IsDragged);
        Assert.InRange(scroll.Content!.AnchoredPosition.Y, 49, 61);

        Pointers.Release(FirstFinger);
        World.Simulate(1);
        Assert.Equal(0, clicks);
        Assert.Equal(["begin", "end"], scroll.events);
        Assert.InRange(scroll.ScrollFraction.Y, .85f, .95f);
    }

    [Fact]
    public void Button_in_the_content_can_be_clicked()
    {
        Pointers.Press(FirstFinger, new(200, 50));
        World.Step();
        Pointers.Release(FirstFinger);
        World.Step();

        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Finger_that_moves_controls_the_scroll_view()
    {
        PressAndMove(fromY: 50, toY: 110, frames: 6);
        Pointers.Press(SecondFinger, new(100, 50));
        Move(SecondFinger, fromY: 50, toY: 80);
        Move(FirstFinger, fromY: 110, toY: 170);
        // The first ten pixels of each movement only start the drag, and do not scroll.
        Assert.Equal(130, scroll.Content!.AnchoredPosition.Y, 1f);

        Pointers.Release(SecondFinger);
        Move(FirstFinger, fromY: 170, toY: 200);
        Assert.Equal(160, scroll.Content.AnchoredPosition.Y, 1f);

        // Two fingers that move together scroll as fast as one finger.
        Pointers.Press(SecondFinger, new(100, 50));
        Move(SecondFinger, fromY: 50, toY: 60);
        for (int i = 1; i <= 6; i++)
        {
            Pointers.Move(FirstFinger, new(200, 200 - i * 10));
            Pointers.Move(SecondFinger, new(100, 60 - i * 10));
            World.Step();
        }
        Assert.Equal(100, scroll.Content.AnchoredPosition.Y, 1f);

        Pointers.Release(SecondFinger);
        Pointers.Release(FirstFinger);
        World.Step();
        Assert.False(scroll.IsDragged);

        static void Move(int pointerId, float fromY, float toY)
        {
            for (int i = 1; i <= 6; i++)
            {
                Pointers.Move(pointerId, new(pointerId == FirstFinger ? 200 : 100, fromY + (toY - fromY) * i / 6));
                World.Step();
            }
        }
    }

    [Fact]
    public void Flick_continues_and_slows_down()
    {
        PressAndMove(fromY: 50, toY: 150, frames: 5);
        Pointers.Release(FirstFinger);
        World.Step();
        float speed = scroll.Velocity.Y;
        float position = scroll.ScrollFraction.Y;
        Assert.True(speed > 200, $"{speed}");

        World.Simulate(.3f);
        Assert.InRange(scroll.Velocity.Y, 1, speed * .7f);
        Assert.True(scroll.ScrollFraction.Y < position);

        World.Simulate(6);
        Assert.Equal(Vector2.Zero, scroll.Velocity);
    }

    [Fact]
    public void Touch_stops_the_movement_even_on_a_button()
    {
        scroll.ScrollFraction = new(0, .83f);
        scroll.Velocity = new(0, -100);
        World.Simulate(.2f);
        Assert.NotEqual(0, scroll.Velocity.Y);

        Pointers.Press(FirstFinger, new(200, 150));
        World.Simulate(.1f);
        Assert.Equal(Vector2.Zero, scroll.Velocity);
    }

    [Fact]
    public void Content_resists_beyond_its_edge_and_springs_back()
    {
        PressAndMove(fromY: 280, toY: 20, frames: 10);
        Assert.InRange(scroll.ScrollFraction.Y, 1.05f, 1 + 250 / 600f);

        Pointers.Release(FirstFinger);
        World.Simulate(1.5f);
        Assert.Equal(1, scroll.ScrollFraction.Y, .001f);

        scroll.ScrollMode = UiScrollMode.Clamped;
        PressAndMove(fromY: 280, toY: 20, frames: 10);
        Assert.Equal(1, scroll.ScrollFraction.Y, .001f);
    }

    [Fact]
    public void Position_can_be_set_and_every_movement_is_reported()
    {
        var positions = new List<float>();
        scroll.Scrolled += position => positions.Add(MathF.Round(position.Y, 2));
        World.Step();

        scroll.ScrollFraction = new(0, .25f);
        Assert.Equal(450, scroll.Content!.AnchoredPosition.Y, .01f);

        World.Simulate(.1f);

        scroll.ScrollMode = UiScrollMode.Unrestricted;
        scroll.ScrollFraction = new(0, -.5f);
        World.Simulate(.1f);
        Assert.Equal([1, .25f, -.5f], positions);
    }

    [Fact]
    public void Content_that_is_smaller_than_the_view_stays_at_the_top()
    {
        scroll.ScrollMode = UiScrollMode.Unrestricted;
        scroll.ScrollFraction = new(0, -.5f);
        World.Simulate(.1f);

        scroll.ScrollMode = UiScrollMode.Elastic;
        scroll.Content!.Height = 100;
        World.Simulate(2);

        Assert.Equal(0, scroll.Content.AnchoredPosition.Y, .1f);
    }
}
