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

    /// <summary>Adds three panels side by side, and records the indices of those that come to rest in the middle.</summary>
    FlickNavigation AddThreePanels(List<int> settledPanels)
    {
        var area = AddTouchArea();
        var navigation = area.Add<FlickNavigation>(navigation =>
        {
            navigation.wraperRect = area;
            navigation.defaultCanvasHeight = 720;
        });
        for (int i = 0; i < 3; i++) navigation.panels.Add(area.AddChild($"Panel {i}", new(800, 400)));
        navigation.onPanelsSettle += settledPanels.Add;
        play.Wait(.1f);
        return navigation;
    }

    [Fact]
    public void Flick_shows_the_next_panel()
    {
        List<int> settledPanels = [];
        var panels = AddThreePanels(settledPanels).panels;
        float spacing = panels[1].AnchoredPosition.X;

        Drag(-30, -30, -30, -30, -30);
        play.Wait(1);
        Assert.Equal([0, 1], settledPanels);
        Assert.Equal(-spacing, panels[0].AnchoredPosition.X, .01f);
    }

    [Fact]
    public void Tap_beside_a_panel_shows_the_next_one()
    {
        List<int> settledPanels = [];
        AddThreePanels(settledPanels);
        play.Tap(new Vector2(1270, 360)).Wait(1);
        Assert.Equal([0, 1], settledPanels);
    }

    [Fact]
    public void Breadcrumb_shows_its_panel()
    {
        List<int> settledPanels = [];
        AddThreePanels(settledPanels).BreadCrumbClicked(2);
        play.Wait(2);
        Assert.Equal([0, 2], settledPanels);
    }

    [Fact]
    public void Last_panel_follows_a_finger_at_half_its_speed_and_returns()
    {
        List<int> settledPanels = [];
        var navigation = AddThreePanels(settledPanels);
        navigation.BreadCrumbClicked(2);
        play.Wait(2);

        var finger = play.Touch(new Vector2(640, 360)).MoveTo(new Vector2(440, 360), seconds: .5f);
        Assert.Equal(-200 / 2, navigation.panels[2].AnchoredPosition.X, 1);

        finger.Wait(.2f).Lift().Wait(1);
        Assert.Equal([0, 2, 2], settledPanels);
        Assert.Equal(0, navigation.panels[2].AnchoredPosition.X, .01f);
    }
}
