using Mobbi;
using Toybox.Synth;

namespace Toybox.Framework.Tests;

public sealed class PaintedMoonTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly SoundSource source;

    public PaintedMoonTests()
    {
        var sceneObject = FlatTestScene.AddBox("Moon");
        source = sceneObject.Add<SoundSource>();
        var animator = SkyAnimator.AddTo(sceneObject, triggers: ["Bounce"]);
        sceneObject.Add<SpriteMoon2022>(moon =>
        {
            moon.animator = animator;
            moon.audioVarriables = new(source, new SoundClip("clip", Audio.Silence(.5f)));
        });
        play.Wait(Time.FrameSeconds);
    }

    [Fact]
    public void Moon_finishes_its_reaction_before_it_answers_the_next_tap()
    {
        play.Tap("Moon");
        Assert.True(source.IsPlaying);

        play.Wait(1).Tap("Moon");
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Moon_answers_again_after_the_app_has_lost_the_focus()
    {
        play.Tap("Moon").Wait(1);

        World.SetFocus(false);
        World.SetFocus(true);
        play.Tap("Moon");

        Assert.True(source.IsPlaying);
    }
}
