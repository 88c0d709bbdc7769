using Toybox.Toys.Building;

namespace Toybox.Toys.Tests;

public sealed class ArrowMenuScrollTests
{
    readonly PlaySession play = PlaySession.Open<BuildingRoom>();

    [Fact]
    public void Arrow_scrolls_the_menu_smoothly_up_to_its_end()
    {
        var list = new SceneObject(name: "Menu").Add<UiRoot>().Rect.AddChild("List");
        var menu = new SceneObject(name: "Scroll").Add<ArrowMenuScroll>(
            scroll =>
            {
                scroll.menuOptionsRect = list;
                scroll.scrollMin = -1000;
                scroll.scrollMax = 0;
            });
        play.Wait(Time.FrameSeconds);
        Assert.Equal(-1000, list.AnchoredPosition.Y);

        menu.ArrowDownClicked();
        play.Wait(1.2f);
        // 64 frames in which the speed decreases from 7 to 6 units per frame.
        const float ExpectedDistance = 64 * 6.5f;
        Assert.Equal(-1000 + ExpectedDistance, list.AnchoredPosition.Y, 10f);

        menu.ArrowDownClicked();
        play.Wait(.5f);
        menu.ArrowUpClicked();
        float oldY = list.AnchoredPosition.Y;
        play.Wait(.5f);
        Assert.True(list.AnchoredPosition.Y < oldY - 150);

        for (int i = 0; i < 4; i++)
        {
            menu.ArrowDownClicked();
            play.Wait(1.2f);
        }
        // The menu springs back at its end.
        Assert.InRange(list.AnchoredPosition.Y, 0, 100);
    }
}
