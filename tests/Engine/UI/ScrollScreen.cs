namespace Toybox.Engine.Tests;

/// <summary>Test screen with a scroll view of 400 x 300 pixels. Its content is three times as high, and has a button at the top.</summary>
sealed class ScrollScreen
{
    public const int FirstFinger = 1;

    public ScrollScreen()
    {
        var view = UiScreen.Open().AddChild("View", new(400, 300), default, Vector2.Zero);
        view.Add<UiImage>();
        var content = view.AddChild("Content", new(400, 900), anchor: new(.5f, 1));
        var cell = content.AddChild("Button", new(400, 100), new(0, -200), new(.5f, 1));
        cell.Add<UiImage>();
        cell.Add<UiButton>().Clicked += () => Clicks++;
        Scroll = view.Add<RecordingScrollView>(component => component.Content = content);
    }

    public RecordingScrollView Scroll { get; }

    /// <summary>Number of clicks on the button.</summary>
    public int Clicks { get; private set; }

    /// <summary>Touches the scroll view and moves the finger vertically, without lifting it.</summary>
    public void PressAndMove(float fromY, float toY, int frames)
    {
        Pointers.Press(FirstFinger, new(200, fromY));
        World.Step();
        for (int i = 1; i <= frames; i++)
        {
            Pointers.Move(FirstFinger, new(200, fromY + (toY - fromY) * i / frames));
            World.Step();
        }
    }
}
