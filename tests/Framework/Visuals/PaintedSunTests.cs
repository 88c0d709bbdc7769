using Mobbi;
using Toybox.Synth;

namespace Toybox.Framework.Tests;

public sealed class PaintedSunTests
{
    const float SoundSeconds = 1;

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly SceneObject sun = FlatTestScene.AddBox("Sun");
    readonly Animator raysAnimator;

    public PaintedSunTests()
    {
        raysAnimator = SkyAnimator.AddTo(sun, bools: ["IsAnimating"]);
        var source = sun.Add<SoundSource>();
        sun.Add<SpriteSun2022_2>(sun =>
        {
            sun.raysAnimator = raysAnimator;
            sun.audioVarriables = new(source, new SoundClip("clip", Audio.Silence(SoundSeconds)));
        });
        play.Wait(Time.FrameSeconds).Tap("Sun");
    }

    bool AreRaysMoving => raysAnimator.GetBool("IsAnimating");

    [Fact]
    public void Rays_move_until_the_sound_ends()
    {
        Assert.True(AreRaysMoving);

        play.Wait(SoundSeconds + .1f);
        Assert.False(AreRaysMoving);
    }

    [Fact]
    public void Rays_stand_still_after_a_deactivation()
    {
        Assert.True(AreRaysMoving);

        sun.IsActive = false;
        sun.IsActive = true;

        Assert.False(AreRaysMoving);
    }
}
