using Mobbi;
using Mobbi.UI;

namespace Toybox.Game.Tests;

/// <summary>Tests for the banners in the main menu, which scroll every eight seconds.</summary>
public sealed class BannerTests
{
    const float FirstScroll = 1;
    const float ScrollInterval = 8;

    // Time after the start of a scroll at which the banners are still moving, in seconds.
    const float MidScrollSeconds = .2f;

    readonly TestApp app = new();

    public BannerTests() => app.Open(FrontEnd.MenuScene);

    static bool IsActivityOpening => Scenes.FindFirst<MainMenu>()!.IsLoadingScene;

    [Fact]
    public void Banners_scroll_every_eight_seconds()
    {
        var scrollTimes = new List<float>();
        Scenes.FindFirst<BannerView>()!.AutoScrollBegin += () => scrollTimes.Add(MathF.Round((float)Time.Now));

        app.Play.Wait(FirstScroll + 2 * ScrollInterval + MidScrollSeconds);

        Assert.Equal([FirstScroll, FirstScroll + ScrollInterval, FirstScroll + 2 * ScrollInterval], scrollTimes);
    }

    [Fact]
    public void Tap_on_a_moving_banner_opens_nothing()
    {
        app.Play.Wait(FirstScroll + 2 * ScrollInterval + MidScrollSeconds);
        Assert.True(Scenes.FindAll<BannerCell>().Min(static cell => cell.absolutePosition) > .01f);

        app.Play.Tap("Banners").Wait(1);

        Assert.False(IsActivityOpening);
    }

    [Theory]
    [InlineData(.1f)]
    [InlineData(1.5f)]
    public void Tap_on_the_banner_in_the_middle_opens_its_activity(float seconds)
    {
        app.Play.Wait(FirstScroll + ScrollInterval + 2);

        app.Play.Hold("Banners", seconds).Wait(.2f);

        Assert.True(IsActivityOpening);
    }
}
