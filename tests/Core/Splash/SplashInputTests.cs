namespace Toybox.Core.Tests;

public sealed class SplashInputTests
{
    readonly SplashPages pages = new();

    [Fact]
    public void Touch_skips_one_page_and_its_timer()
    {
        World.Simulate(1);
        SplashPages.Skip(1);
        Assert.Equal("Page 2 1.0", pages.Visible);

        World.Simulate(SplashPages.PageSeconds - .3f);
        Assert.Equal("Page 2 1.0", pages.Visible);
    }

    [Fact]
    public void Touches_and_keys_while_a_page_fades_out_do_not_skip_the_next_one()
    {
        SplashPages.Touch();
        World.Simulate(.6f);
        Assert.Equal("Page 1 0.5", pages.Visible);

        Keyboard.Press(Key.Space);
        World.Simulate(.4f);
        Assert.Equal("Page 1 0.2", pages.Visible);

        World.Simulate(.5f);
        Assert.Equal("Page 2 1.0", pages.Visible);
    }

    [Fact]
    public void Back_key_skips_one_page_even_if_other_input_is_disabled()
    {
        pages.Splash.HandlesInput = false;
        World.Simulate(.5f);
        SplashPages.Touch();
        for (int i = 0; i < 2; i++)
        {
            Keyboard.Press(Key.Back);
            World.Simulate(SplashPages.SkipSeconds);
        }

        Assert.Equal("Page 2 1.0", pages.Visible);
    }
}
