using Mobbi;
using Toybox.Synth;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class PaintedSunTests : SunFixture
{
    static readonly AnimatorLayer still = new("All", AnimatorState.Else(Clip.Loop("Still", seconds: 1, static (_, _) => { })));

    static SoundClip CreateClip(float seconds) => new("clip", Audio.Silence(seconds));

    static Animator AddAnimator(SceneObject sceneObject)
    {
        var controller = new AnimatorController("Sky", still)
        {
            Bools = ["IsAnimating", "singleClick", "multiSpin", "Held"],
            Triggers = ["Pulse", "Bounce", "Spin"],
        };
        return sceneObject.Add<Animator>(animator => animator.Controller = controller);
    }

    [Fact]
    public void Moon_finishes_its_reaction_before_it_answers_the_next_tap()
    {
        var moon = AddBox("Moon", 2);
        var source = moon.Add<SoundSource>();
        var animator = AddAnimator(moon);
        moon.Add<SpriteMoon2022>(moon =>
        {
            moon.animator = animator;
            moon.audioVarriables = new(source, CreateClip(.5f));
        });

        play.Wait(Time.FrameSeconds).Tap("Moon");
        Assert.True(source.IsPlaying);

        play.Wait(1).Tap("Moon");
        Assert.False(source.IsPlaying);

        // The moon answers again after the app has lost the focus.
        World.SetFocus(false);
        World.SetFocus(true);
        play.Tap("Moon");
        Assert.True(source.IsPlaying);
    }

    [Fact]
    public void Rays_of_the_painted_sun_move_for_a_while_or_until_a_deactivation()
    {
        var sun = AddBox("Painted sun", -2);
        var raysAnimator = AddAnimator(sun);
        var source = sun.Add<SoundSource>();
        sun.Add<SpriteSun2022_2>(sun =>
        {
            sun.raysAnimator = raysAnimator;
            sun.audioVarriables = new(source, CreateClip(1));
        });

        play.Wait(Time.FrameSeconds).Tap("Painted sun");
        Assert.True(raysAnimator.GetBool("IsAnimating"));

        play.Wait(1.1f);
        Assert.False(raysAnimator.GetBool("IsAnimating"));

        play.Tap("Painted sun");
        sun.IsActive = false;
        sun.IsActive = true;
        Assert.False(raysAnimator.GetBool("IsAnimating"));
    }

    [Fact]
    public void Third_quick_tap_spins_the_sun_fast_and_a_held_finger_keeps_it_spinning()
    {
        var sceneObject = AddBox("Sun");
        var animator = AddAnimator(sceneObject);
        sceneObject.Add<Interactive_Sun>(sun => sun.animator = animator);

        play.Wait(Time.FrameSeconds).Tap("Sun").Wait(6);
        Assert.Equal(-50, Angle.Difference(0, sceneObject.Transform.LocalEulerAngles.Z), 1f);

        play.Tap("Sun").Tap("Sun").Tap("Sun");
        Assert.True(animator.GetBool("multiSpin"));
        Assert.False(animator.GetBool("singleClick"));

        play.Touch("Sun");
        play.Wait(2);
        Assert.True(animator.GetBool("singleClick"));
        Assert.Equal(-40, MeasureSpeed(sceneObject.Transform), 1f);
    }
}
