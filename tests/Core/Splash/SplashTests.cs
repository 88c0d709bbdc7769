using Quillmark.Core;
using Quillmark.Inputs;
using Quillmark.Inputs.Services;
using Quillmark.UI;
using Quillmark.UI.Splash;

namespace Toybox.Core.Tests;

public sealed class SplashTests
{
    readonly SplashScreen splash;
    double completed;

    public SplashTests()
    {
        World.Start();
        ServiceContainer.AddService<IHardwareButtonService>(HardwareButtonService.Instance);
        splash = new SceneObject("Splash").Add<SplashScreen>(splash =>
            splash.splashGroups = [.. Enumerable.Range(1, 3).Select(page => new SceneObject($"Page {page}").Add<UiGroup>())]);
        splash.Complete += () => completed = Time.Now;
    }

    string Shown => string.Join(' ',
        splash.splashGroups.Where(page => page.Object.IsActive).Select(page => $"{page.Name} {page.Alpha:0.0}"));

    static void Touch()
    {
        Pointers.Press(0, new(10));
        Pointers.Release(0);
        World.Step();
    }

    [Fact]
    public void Pages_stay_and_fade()
    {
        World.Simulate(3.9f);
        Assert.Equal("Page 1 1.0", Shown);
        World.Simulate(.85f);
        Assert.Equal("Page 1 0.4", Shown);
        World.Simulate(13);
        Assert.Equal("", Shown);
        Assert.Equal(16.5, completed, .12);
        Assert.Throws<InvalidOperationException>(() => HardwareButtonService.Instance.PopListener(splash));
        Touch();
    }

    [Fact]
    public void Fingers_and_keys_cut_a_page_short()
    {
        World.Simulate(1);
        Touch();
        World.Simulate(1.6f);
        Assert.Equal("Page 2 1.0", Shown);
        World.Simulate(3.7f);
        Assert.Equal("Page 2 1.0", Shown);
        Touch();
        World.Simulate(.6f);
        Assert.Equal("Page 2 0.5", Shown);
        Keyboard.Press(Key.Space);
        World.Simulate(.4f);
        Assert.Equal("Page 2 0.2", Shown);
        World.Simulate(.5f);
        Touch();
        World.Simulate(1.4f);
        Assert.Equal("Page 3 0.0", Shown);
        Touch();
        Assert.Equal("", Shown);
        Assert.Equal(Math.Round(Time.Now, 3), Math.Round(completed, 3));

        // The page that was cut short would have stayed until now.
        var lines = new List<string>();
        Action<Log.Line> note = line => lines.Add(line.Text);
        Log.LineWritten += note;
        World.Simulate(5);
        Log.LineWritten -= note;
        Assert.Empty(lines);
    }

    [Fact]
    public void The_back_key_works_once_even_where_nothing_else_does()
    {
        splash.HandlesInput = false;
        World.Simulate(.5f);
        Touch();
        for (int i = 0; i < 2; i++)
        {
            Keyboard.Press(Key.Back);
            World.Simulate(1.6f);
        }
        Assert.Equal("Page 2 1.0", Shown);
    }

    [Fact]
    public void The_logo_stops_and_is_covered()
    {
        var logo = new SceneObject("Logo");
        var cover = new SceneObject("Cover", logo.Transform, isActive: false).Add<SpriteRenderer>();
        var animated = logo.Add<AnimatedSplash>(splash =>
            (splash.animator, splash.audioSource, splash.fadeOutRenderer) = (logo.Add<Animator>(), logo.Add<SoundSource>(), cover));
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
