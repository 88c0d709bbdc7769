using Mobbi.UI;

namespace Toybox.Framework.Tests;

public sealed class GestureTests
{
    readonly UiRoot root;
    readonly PlaySession play;

    public GestureTests()
    {
        play = PlaySession.Open(new CameraScene());
        Screen.Resize(width: 1280, height: 720);
        root = new SceneObject(name: "Screen").Add<UiRoot>();
        root.ReferenceSize = new(1280, 720);
    }

    sealed class CameraScene : Scene
    {
        protected override void Build() => Add<Camera>();
    }

    UiRect AddTouchArea()
    {
        var area = root.Rect.AddChild("Area").FillParent();
        area.Add<UiImage>();
        return area;
    }

    /// <summary>Drags a pointer horizontally, by one step in each frame.</summary>
    /// <param name="steps">Distances in pixels.</param>
    void Drag(params int[] steps)
    {
        var position = new Vector2(640, 360);
        var finger = play.Touch(position);
        foreach (int step in steps)
        {
            position += new Vector2(step, 0);
            finger.MoveTo(position, seconds: 0);
        }
        finger.Lift().Wait(.05f);
    }

    [Theory]
    [InlineData("Left", -20, -20, -20, -20, -20, -20)]
    [InlineData("Right", 20, 20, 20, 20, 20, 20)]
    [InlineData("Right", 3, 3, 3, 3, 3, 3, 3, 3, 3, 3, 3)]
    // Too short.
    [InlineData("none", 5)]
    // The movement is too short for a swipe.
    [InlineData("none", 60, 60, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0)]
    public void Swipes_are_distinguished_from_other_touches(string expected, params int[] steps)
    {
        var area = AddTouchArea();
        var events = new List<string>();
        var swipe = area.Add<SwipeGesture>(gesture => gesture.minSwipeSpeed = 100);
        swipe.Swiped += direction => events.Add($"{direction}");
        swipe.CancelledSwipe += () => events.Add("none");

        play.Wait(.1f);
        Drag(steps);
        Assert.Equal([expected], events);
    }

    [Fact]
    public void Panels_can_be_changed_by_flicks_and_taps_and_dragged_beyond_the_end()
    {
        var area = AddTouchArea();
        var navigation = area.Add<FlickNavigation>(navigation =>
        {
            navigation.wraperRect = area;
            navigation.defaultCanvasHeight = 720;
        });
        for (int i = 0; i < 3; i++) navigation.panels.Add(area.AddChild($"Panel {i}", new(800, 400)));
        var settled = new List<int>();
        navigation.onPanelsSettle += settled.Add;
        play.Wait(.1f);
        float spacing = navigation.panels[1].AnchoredPosition.X;
        Drag(-30, -30, -30, -30, -30);
        play.Wait(1);
        Assert.Equal([0, 1], settled);
        Assert.Equal(-spacing, navigation.panels[0].AnchoredPosition.X, .01f);

        play.Tap(new Vector2(1270, 360)).Wait(1);
        Assert.Equal([0, 1, 2], settled);

        var finger = play.Touch(new Vector2(640, 360)).MoveTo(new Vector2(440, 360), seconds: .5f);
        Assert.Equal(-2 * spacing - 100, navigation.panels[0].AnchoredPosition.X, 1);

        finger.Wait(.2f).Lift().Wait(1);
        navigation.BreadCrumbClicked(0);
        play.Wait(2);
        Assert.Equal([0, 1, 2, 2, 0], settled);
    }
}
