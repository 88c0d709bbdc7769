using Mobbi.UI;

namespace Toybox.Framework.Tests;

public sealed class FlickNavigationTests : GestureTestBase
{
    const int LastPanel = 2;

    readonly FlickNavigation navigation;

    // Indices of the panels that have come to rest in the centre. The first one is the initial panel.
    readonly List<int> settledPanels = [];

    public FlickNavigationTests()
    {
        navigation = touchArea.Add<FlickNavigation>(navigation =>
        {
            navigation.wraperRect = touchArea;
            navigation.defaultCanvasHeight = ScreenHeight;
        });
        for (int i = 0; i <= LastPanel; i++) navigation.panels.Add(touchArea.AddChild($"Panel {i}", new(800, 400)));
        navigation.onPanelsSettle += settledPanels.Add;
        play.Wait(.1f);
    }

    [Fact]
    public void Flick_shows_the_next_panel()
    {
        float spacing = navigation.panels[1].AnchoredPosition.X;

        Drag(step: -30, frames: 5);
        play.Wait(1);

        Assert.Equal([0, 1], settledPanels);
        Assert.Equal(-spacing, navigation.panels[0].AnchoredPosition.X, .01f);
    }

    [Fact]
    public void Tap_beside_a_panel_shows_the_next_one()
    {
        var rightEdge = centre with { X = ScreenWidth - 10 };
        play.Tap(rightEdge).Wait(1);
        Assert.Equal([0, 1], settledPanels);
    }

    [Fact]
    public void Breadcrumb_shows_its_panel()
    {
        navigation.BreadCrumbClicked(LastPanel);
        play.Wait(2);
        Assert.Equal([0, LastPanel], settledPanels);
    }

    [Fact]
    public void Last_panel_follows_a_finger_at_half_its_speed_and_returns()
    {
        const int Distance = 200;
        navigation.BreadCrumbClicked(LastPanel);
        play.Wait(2);

        var finger = play.Touch(centre).MoveTo(centre - new Vector2(Distance, 0), seconds: .5f);
        Assert.Equal(-Distance / 2, navigation.panels[LastPanel].AnchoredPosition.X, 1);

        finger.Wait(.2f).Lift().Wait(1);
        Assert.Equal([0, LastPanel, LastPanel], settledPanels);
        Assert.Equal(0, navigation.panels[LastPanel].AnchoredPosition.X, .01f);
    }
}
