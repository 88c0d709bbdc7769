using Toybox.Toys.Building;

namespace Toybox.Toys.Tests;

public sealed class ArrowMenuScrollTests
{
    const float ScrollMin = -1000;
    const float ScrollMax = 0;

    readonly PlaySession play = PlaySession.Open<BuildingRoom>();
    readonly UiRect list;
    readonly ArrowMenuScroll menu;

    public ArrowMenuScrollTests()
    {
        list = new SceneObject(name: "Menu").Add<UiRoot>().Rect.AddChild("List");
        menu = new SceneObject(name: "Scroll").Add<ArrowMenuScroll>(scroll =>
        {
            scroll.menuOptionsRect = list;
            scroll.scrollMin = ScrollMin;
            scroll.scrollMax = ScrollMax;
        });
        play.Wait(Time.FrameSeconds);
    }

    [Fact]
    public void Arrow_scrolls_the_menu_smoothly()
    {
        Assert.Equal(ScrollMin, list.AnchoredPosition.Y);

        menu.ArrowDownClicked();
        play.Wait(1.2f);
        // Expected scroll distance: 64 frames in which the speed decreases from 7 to 6 units per frame.
        const float ExpectedDistance = 64 * 6.5f;
        Assert.Equal(ScrollMin + ExpectedDistance, list.AnchoredPosition.Y, 10f);
    }

    [Fact]
    public void Other_arrow_reverses_the_movement()
    {
        menu.ArrowDownClicked();
        play.Wait(1.2f);
        menu.ArrowDownClicked();
        play.Wait(.5f);
        menu.ArrowUpClicked();
        float oldY = list.AnchoredPosition.Y;
        play.Wait(.5f);
        Assert.True(list.AnchoredPosition.Y < oldY - 150);
    }

    [Fact]
    public void Menu_stops_at_its_end()
    {
        for (int i = 0; i < 5; i++)
        {
            menu.ArrowDownClicked();
            play.Wait(1.2f);
        }
        // The menu can overshoot its end, and then springs back.
        Assert.InRange(list.AnchoredPosition.Y, ScrollMax, ScrollMax + 100);
    }
}
