using Quillmark.Inputs.Services;

namespace Toybox.Core.Tests;

public sealed class SplashScreenTests
{
    readonly SplashPages pages = new();

    [Fact]
    public void Pages_are_shown_and_faded_out_one_after_the_other()
    {
        World.Simulate(SplashPages.PageSeconds - .1f);
        Assert.Equal("Page 1 1.0", pages.Visible);

        World.Simulate(.1f + SplashPages.FadeSeconds / 2);
        Assert.Equal("Page 1 0.4", pages.Visible);

        World.Simulate(13);
        Assert.Equal("", pages.Visible);
        Assert.Equal(3 * (SplashPages.PageSeconds + SplashPages.FadeSeconds), pages.CompletionTime, .12);
        Assert.Throws<InvalidOperationException>(() => HardwareButtonService.Instance.PopListener(pages.Splash));

        SplashPages.Touch();
        Assert.Equal("", pages.Visible);
    }

    [Fact]
    public void Skipping_the_last_page_completes_the_splash_screen()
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
