using Mobbi;
using Toybox.Synth;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class SunTests
{
    static readonly AnimatorLayer still = new("All", AnimatorState.Else(Clip.Loop("Still", 1, static (_, _) => { })));

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    static SoundClip CreateClip(float seconds) => new("clip", Audio.Silence(seconds));

    static Animator AddAnimator(SceneObject sceneObject) => sceneObject.Add<Animator>(static moves => moves.Controller = new("Sky", still)
    {
        Bools = ["IsAnimating", "singleClick", "multiSpin", "Held"],
        Triggers = ["Pulse", "Bounce", "Spin"],
    });

    (T Sun, Transform Rays) Sun<T>(Action<T, Transform> configure) where T : AbstractSun2022, new()
    {
        var sceneObject = AddBox("Sun");
        var rays = sceneObject.AddChild("Rays").Transform;
        var sun = sceneObject.Add<T>(sun => configure(sun, rays));
        play.Wait(Time.FrameSeconds);
        return (sun, rays);
    }

    /// <summary>Degrees that something turns in a second.</summary>
    float Speed(Transform rays)
    {
        float before = rays.LocalEulerAngles.Z;
        play.Wait(.1f);
        return Angle.Difference(before, rays.LocalEulerAngles.Z) * 10;
    }

    [Fact]
    public void Quick_taps_spin_a_sun_harder_and_it_runs_out_upright()
    {
        var (_, rays) = Sun<Sun2022>(static (sun, rays) => sun.sunTransform = rays);
        play.Tap("Sun");
        Assert.Equal(180, Speed(rays), 2f);
        play.Tap("Sun").Tap("Sun");
        Assert.Equal(240, Speed(rays), 2f);
        play.Wait(11);
        Assert.Equal(0, Angle.Difference(0, rays.LocalEulerAngles.Z), .01f);
        Assert.Equal(Vector3.One, rays.Parent!.LocalScale);
        play.Tap("Sun");
        Assert.Equal(180, Speed(rays), 2f);
    }

    [Fact]
    public void Rays_that_lean_keep_their_lean()
    {
        var (_, rays) = Sun<Sun2022>(static (sun, rays) => (sun.sunTransform, rays.LocalEulerAngles) = (rays, new(0, 30, 0)));
        var ahead = rays.Forward;
        play.Tap("Sun");
        for (int i = 0; i < 80; i++)
        {
            play.Wait(.1f);
            Assert.Equal(0, Angle.Between(ahead, rays.Forward), .1f);
        }
    }

    [Fact]
    public void A_finger_keeps_it_spinning_and_a_lost_window_leaves_it_whole()
    {
        var (sun, rays) = Sun<SpriteSun2022>(static (sun, rays) => sun.raysTransform = rays);
        int pointerId = play.Press("Sun");
        play.Wait(8);
        Assert.Equal(180, Speed(rays), 2f);
        World.SetFocus(false);
        Assert.Equal(Vector3.One, sun.Transform.LocalScale);
        World.SetFocus(true);
        play.Wait(1);
        Assert.Equal(0, Speed(rays));
        Assert.Equal(0, pointerId);
    }

    [Fact]
    public void Those_that_ride_along_keep_their_place_in_the_picture_and_their_height()
    {
        var (sun, _) = Sun<Sun2022>(static (sun, rays) => sun.sunTransform = rays);
        Camera.Main!.Transform.Position += new Vector3(7, 3, -2);
        play.Wait(Time.FrameSeconds);
        Assert.Equal(new(7, 0, -2), sun.Transform.Position);
    }

    [Fact]
    public void The_moon_and_the_painted_sun_finish_before_they_begin_again()
    {
        SceneObject moon = AddBox("Moon", 2);
        SceneObject sun = AddBox("Painted sun", -2);
        var source = moon.Add<SoundSource>();
        var moves = AddAnimator(moon);
        moon.Add<SpriteMoon2022>(it => (it.animator, it.audioVarriables) = (moves, new(source, CreateClip(.5f))));
        var rays = AddAnimator(sun);
        sun.Add<SpriteSun2022_2>(it => (it.raysAnimator, it.audioVarriables) = (rays, new(sun.Add<SoundSource>(), CreateClip(1))));
        play.Wait(Time.FrameSeconds).Tap("Moon").Tap("Painted sun");
        Assert.True(source.IsPlaying && rays.GetBool("IsAnimating"));
        play.Wait(1).Tap("Moon");
        Assert.False(source.IsPlaying || rays.GetBool("IsAnimating"));
        // It answers again after somebody has been away.
        World.SetFocus(false);
        World.SetFocus(true);
        play.Tap("Moon");
        Assert.True(source.IsPlaying);
        // And after it has been away itself.
        play.Tap("Painted sun");
        sun.IsActive = false;
        sun.IsActive = true;
        Assert.False(rays.GetBool("IsAnimating"));
    }

    [Fact]
    public void The_third_quick_click_spins_a_sun_fast_and_a_finger_holds_it_at_that()
    {
        var sceneObject = AddBox("Sun");
        var moves = AddAnimator(sceneObject);
        sceneObject.Add<Interactive_Sun>(sun => sun.animator = moves);
        play.Wait(Time.FrameSeconds).Tap("Sun").Wait(6);
        Assert.Equal(-50, Angle.Difference(0, sceneObject.Transform.LocalEulerAngles.Z), 1f);
        play.Tap("Sun").Tap("Sun").Tap("Sun");
        Assert.True(moves.GetBool("multiSpin") && !moves.GetBool("singleClick"));
        play.Press("Sun");
        play.Wait(2);
        Assert.True(moves.GetBool("singleClick"));
        Assert.Equal(-40, Speed(sceneObject.Transform), 1f);
    }

    [Fact]
    public void A_cloud_goes_round_and_rains_when_it_is_tapped()
    {
        var sceneObject = AddBox("Cloud");
        sceneObject.Add<ModelRenderer>().SortingOrder = 5;
        var rain = sceneObject.AddChild("Rain").Add<ParticleSystem>();
        var cloud = sceneObject.Add<Cloud2022>(cloud => cloud.rainParticleSystem = rain);
        play.Wait(Time.FrameSeconds);
        Assert.Equal(4, rain.SortingOrder);
        Assert.Equal(0, rain.Rate);
        play.Tap("Cloud");
        Assert.Equal(7.5f, rain.Rate);
        play.Tap("Cloud");
        Assert.Equal(0, rain.Rate);
        play.Tap("Cloud").Wait(7);
        Assert.Equal(7.5f, rain.Rate);
        play.Wait(1.2f);
        Assert.Equal(0, rain.Rate);

        sceneObject.Transform.Position = new(-75.01f, 1, 2);
        play.Wait(Time.FrameSeconds);
        Assert.Equal(new(75, 1, 2), sceneObject.Transform.Position);
        cloud.cloudSpeed = 1;
        play.Wait(Time.FrameSeconds);
        Assert.Equal(-75, sceneObject.Transform.Position.X);
    }

    [Fact]
    public void A_distant_cloud_that_has_left_the_picture_comes_in_on_the_other_side()
    {
        var wrapper = Camera.Main!.Transform;
        var sceneObject = AddBox("Cloud");
        sceneObject.Add<SpriteRenderer>().Size = new(2);
        var rain = sceneObject.AddChild("Rain").Add<ParticleSystem>();
        sceneObject.Add<DriftingCloud>(cloud => (cloud.driftSpeed, cloud.xOffset, cloud.zOffset, cloud.particleSystem) = (2, 3, 10, rain));
        new SceneObject("Sky").Add<SunAndCloudsController>(sky =>
            (sky.camWrapperTransform, sky.distBGElements) = (wrapper, [sceneObject.Get<DriftingCloud>()!]));
        play.Wait(1);
        Assert.Equal(5, sceneObject.Transform.Position.X, .1f);
        play.Tap("Cloud").Wait(3);
        Assert.Equal(30, rain.Rate);
        Assert.Equal(-3, sceneObject.Transform.Position.X, 1f);
        play.Wait(1);
        int pointerId = play.Press("Cloud");
        play.Wait(.1f).Release(pointerId);
        Assert.Equal(0, rain.Rate);
    }
}
