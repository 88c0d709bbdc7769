using Mobbi;
using Toybox.Synth;

namespace Toybox.Framework.Tests;

/// <summary>Tests for the reaction of a gull to taps while it crosses the screen. Each test starts when the gull is in view.</summary>
public sealed class CrossingGullTests
{
    const float SquawkSeconds = .15f;

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly Animator animator;
    readonly SoundSource voice = new SceneObject(name: "Voice").Add<SoundSource>();

    public CrossingGullTests()
    {
        const float SecondsUntilMidScreen = 40;
        var transitionData = new SceneObject(name: "Here").Add<TransitionData>();
        var sceneObject = FlatTestScene.AddBox("Gull");
        animator = SkyAnimator.AddTo(sceneObject, triggers: ["Bounce", "WagTail"]);
        sceneObject.Add<ScreenCrossingSeagull>(gull =>
        {
            gull.transitionData = transitionData;
            gull.chanceToAppear = 1;
            gull.timeToMoveAcrossScreen = 60;
            gull.animator = animator;
            gull.oneShotAudio = voice;
            gull.squawkSounds = [new("squawk", Audio.Silence(SquawkSeconds))];
        });
        play.Wait(SecondsUntilMidScreen);
    }

    [Fact]
    public void Tapped_gull_squawks_and_moves_in_one_of_two_ways()
    {
        play.Tap("Gull");

        Assert.True(voice.IsPlaying);
        Assert.Single(new[] { "Bounce", "WagTail" }, animator.GetBool);
    }

    [Fact]
    public void Gull_finishes_its_reaction_before_it_answers_the_next_tap()
    {
        play.Tap("Gull").Wait(SquawkSeconds).Tap("Gull");
        Assert.False(voice.IsPlaying);

        play.Wait(3).Tap("Gull");
        Assert.True(voice.IsPlaying);
    }
}
