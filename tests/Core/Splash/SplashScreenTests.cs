using Quillmark.Inputs.Services;

namespace Toybox.Core.Tests;

public sealed class SplashScreenTests
{
    // Time until all pages have ended, with a safety margin, in seconds.
    const float AllPagesSeconds = SplashPages.TotalSeconds + 1;

    readonly SplashPages pages = new();

    [Fact]
    public void Page_fades_out_after_its_time()
    {
        World.Simulate(SplashPages.PageSeconds - .1f);
        Assert.Equal("Page 1 1.0", pages.Visible);

        World.Simulate(.1f + SplashPages.FadeSeconds / 2);
        Assert.Equal("Page 1 0.4", pages.Visible);
    }

    [Fact]
    public void Splash_screen_completes_when_its_last_page_has_faded_out()
    {
        World.Simulate(AllPagesSeconds);

        Assert.Equal("", pages.Visible);
        Assert.Equal(SplashPages.TotalSeconds, pages.CompletionTime, .12);
    }

    [Fact]
    public void Completed_splash_screen_ignores_touches()
    {
        World.Simulate(AllPagesSeconds);

        SplashPages.Touch();

        Assert.Equal("", pages.Visible);
    }

    [Fact]
    public void Completed_splash_screen_no_longer_listens_for_the_back_key()
    {
        World.Simulate(AllPagesSeconds);

        Assert.Throws<InvalidOperationException>(() => HardwareButtonService.Instance.PopListener(pages.Splash));
    }

    [Fact]
    public void Touch_during_the_last_fade_completes_the_splash_screen()
    {
        SplashPages.Skip(2);
        SplashPages.Touch();
        World.Simulate(SplashPages.FadeSeconds - .1f);
        Assert.Equal("Page 3 0.0", pages.Visible);

        SplashPages.Touch();
        Assert.Equal("", pages.Visible);
        Assert.Equal(Math.Round(Time.Now, 3), Math.Round(pages.CompletionTime, 3));
    }

    [Fact]
    public void Nothing_is_logged_after_the_last_page()
    {
        SplashPages.Skip(3);
        var log = new LogRecorder();

        World.Simulate(5);

        Assert.Empty(log.Lines);
    }
}
