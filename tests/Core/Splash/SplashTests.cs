using Quillmark.Core;
using Quillmark.Inputs;
using Quillmark.Inputs.Services;
using Quillmark.UI;
using Quillmark.UI.Splash;

namespace Toybox.Core.Tests;

public sealed class SplashTests
{
    readonly SplashScreen splash;
    double completionTime;

    public SplashTests()
    {
        World.Start();
        ServiceContainer.AddService<IHardwareButtonService>(HardwareButtonService.Instance);
        splash = new SceneObject(name: "Splash").Add<SplashScreen>(splash =>
            splash.splashGroups = [.. Enumerable.Range(1, 3).Select(page => new SceneObject($"Page {page}").Add<UiGroup>())]);
        splash.Complete += () => completionTime = Time.Now;
    }

    /// <summary>Names and opacities of the visible pages, such as "Page 1 0.5".</summary>
    string VisiblePages => string.Join(' ',
        splash.splashGroups.Where(static page => page.Object.IsActive).Select(static page => $"{page.Name} {page.Alpha:0.0}"));

    static void Touch()
    {
        Pointers.Press(0, new(10));
        Pointers.Release(0);
        World.Step();
    }

    [Fact]
    public void Pages_are_shown_and_faded_out_one_after_the_other()
    {
        World.Simulate(3.9f);
        Assert.Equal("Page 1 1.0", VisiblePages);

        World.Simulate(.85f);
        Assert.Equal("Page 1 0.4", VisiblePages);

        World.Simulate(13);
        Assert.Equal("", VisiblePages);
        Assert.Equal(16.5, completionTime, .12);
        Assert.Throws<InvalidOperationException>(() => HardwareButtonService.Instance.PopListener(splash));

        Touch();
        Assert.Equal("", VisiblePages);
    }

    // Skips the given number of pages, and waits until each of them has faded out.
    static void SkipPages(int count)
    {
        for (int i = 0; i < count; i++)
        {
            Touch();
            World.Simulate(1.6f);
        }
    }

    [Fact]
    public void Touch_skips_one_page_and_its_timer()
    {
        World.Simulate(1);
        SkipPages(1);
        Assert.Equal("Page 2 1.0", VisiblePages);

        World.Simulate(3.7f);
        Assert.Equal("Page 2 1.0", VisiblePages);
    }

    [Fact]
    public void Touches_and_keys_while_a_page_fades_out_do_not_skip_the_next_one()
    {
        Touch();
        World.Simulate(.6f);
        Assert.Equal("Page 1 0.5", VisiblePages);

        Keyboard.Press(Key.Space);
        World.Simulate(.4f);
        Assert.Equal("Page 1 0.2", VisiblePages);

        World.Simulate(.5f);
        Assert.Equal("Page 2 1.0", VisiblePages);
    }

    [Fact]
    public void Skipping_the_last_page_completes_the_splash_screen()
    {
        SkipPages(2);
        Touch();
        World.Simulate(1.4f);
        Assert.Equal("Page 3 0.0", VisiblePages);

        Touch();
        Assert.Equal("", VisiblePages);
        Assert.Equal(Math.Round(Time.Now, 3), Math.Round(completionTime, 3));
    }

    [Fact]
    public void Nothing_is_logged_after_the_last_page()
    {
        SkipPages(3);
        var lines = new List<string>();
        void AddLine(Log.Line line) => lines.Add(line.Text);

        Log.LineWritten += AddLine;
        World.Simulate(5);
        Log.LineWritten -= AddLine;

        Assert.Empty(lines);
    }

    [Fact]
    public void Back_key_skips_one_page_even_if_other_input_is_disabled()
    {
        splash.HandlesInput = false;
        World.Simulate(.5f);
        Touch();
        for (int i = 0; i < 2; i++)
        {
            Keyboard.Press(Key.Back);
            World.Simulate(1.6f);
        }

        Assert.Equal("Page 2 1.0", VisiblePages);
    }

    [Fact]
    public void Animated_logo_stops_and_fades_out()
    {
        var logo = new SceneObject(name: "Logo");
        var cover = new SceneObject(name: "Cover", logo.Transform, isActive: false).Add<SpriteRenderer>();
        var animated = logo.Add<AnimatedSplash>(splash =>
        {
            splash.animator = logo.Add<Animator>();
            splash.audioSource = logo.Add<SoundSource>();
            splash.fadeOutRenderer = cover;
        });
        animated.StopAndFadeOut(1);

        World.Simulate(.5f);
        Assert.True(cover.Object.IsActive);
        Assert.False(animated.animator.IsEnabled);
        Assert.Equal(.5f, MathF.Round(cover.Colour.Alpha, 1));
        Assert.Equal(.5f, MathF.Round(animated.audioSource.Volume, 1));

        animated.StopAndFadeOut(0);
        Assert.Equal(animated.backgroundColor, cover.Colour);
    }
}
