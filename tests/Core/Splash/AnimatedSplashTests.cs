using Quillmark.UI.Splash;

namespace Toybox.Core.Tests;

public sealed class AnimatedSplashTests
{
    public AnimatedSplashTests() => World.Start();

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
