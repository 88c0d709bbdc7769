using Mobbi.UI;

namespace Toybox.Framework.Tests;

public sealed class GestureTests
{
    readonly UiRoot root;
    readonly PlaySession play;

    public GestureTests()
    {
        play = PlaySession.Open(new Empty());
        Screen.Resize(1280, 720);
        root = new SceneObject("Screen").Add<UiRoot>();
        root.ReferenceSize = new(1280, 720);
    }

    sealed class Empty : Scene
    {
        protected override void Build() => Add<Camera>();
    }

    /// <summary>Moves that many pixels in each frame.</summary>
    void Drag(params int[] steps)
    {
        var position = new Vector2(640, 360);
        int pointerId = play.Press(position);
        foreach (int step in steps) play.Move(pointerId, position += new Vector2(step, 0), 0);
        play.Release(pointerId).Wait(.05f);
    }

    [Theory]
    [InlineData("Left", -20, -20, -20, -20, -20, -20)]
    [InlineData("Right", 20, 20, 20, 20, 20, 20)]
    // Slow, but sideways it is.
    [InlineData("Right", 3, 3, 3, 3, 3, 3, 3, 3, 3, 3, 3)]
    [InlineData("none", 5)]
    // It stops before it is lifted.
    [InlineData("none", 60, 60, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0)]
    public void Swipes_are_told_from_other_touches(string told, params int[] steps)
    {
        var area = root.Rect.AddChild("Area").FillParent();
        area.Add<UiImage>();
        var heard = new List<string>();
        var swipe = area.Add<SwipeGesture>(gesture => gesture.minSwipeSpeed = 100);
        swipe.Swiped += way => heard.Add($"{way}");
        swipe.CancelledSwipe += () => heard.Add("none");
        play.Wait(.1f);
        Drag(steps);
        Assert.Equal([told], heard);
    }

    [Fact]
    public void Panels_are_flicked_tapped_and_dragged_past_the_end()
    {
        var area = root.Rect.AddChild("Area").FillParent();
        area.Add<UiImage>();
        var row = area.Add<FlickNavigation>(row => (row.wraperRect, row.defaultCanvasHeight) = (area, 720));
        for (int i = 0; i < 3; i++) row.panels.Add(area.AddChild($"Panel {i}", new(800, 400)));
        var settled = new List<int>();
        row.onPanelsSettle += settled.Add;
        play.Wait(.1f);
        float spacing = row.panels[1].AnchoredPosition.X;
        Drag(-30, -30, -30, -30, -30);
        play.Wait(1);
        Assert.Equal([0, 1], settled);
        Assert.Equal(-spacing, row.panels[0].AnchoredPosition.X, .01f);

        play.Tap(new Vector2(1270, 360)).Wait(1);
        Assert.Equal([0, 1, 2], settled);

        int pointerId = play.Press(new Vector2(640, 360));
        play.Move(pointerId, new Vector2(440, 360), .5f);
        Assert.Equal(-2 * spacing - 100, row.panels[0].AnchoredPosition.X, 1);
        play.Wait(.2f).Release(pointerId).Wait(1);
        row.BreadCrumbClicked(0);
        play.Wait(2);
        Assert.Equal([0, 1, 2, 2, 0], settled);
    }
}
