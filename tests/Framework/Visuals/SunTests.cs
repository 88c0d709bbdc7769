using Mobbi;
using Toybox.Synth;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class SunTests
{
    /// <summary>Distance from the middle of the sky at which a cloud wraps around to the other side, in units.</summary>
    const float WrapDistance = 75;

    static readonly AnimatorLayer still = new("All", AnimatorState.Else(Clip.Loop("Still", seconds: 1, static (_, _) => { })));

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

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

    (T Sun, Transform Rays) AddSun<T>(Action<T, Transform> configure) where T : AbstractSun2022, new()
    {
        var sceneObject = AddBox("Sun");
        var rays = sceneObject.AddChild("Rays").Transform;
        var sun = sceneObject.Add<T>(sun => configure(sun, rays));
        play.Wait(Time.FrameSeconds);
        return (sun, rays);
    }

    /// <summary>Returns the angular velocity of the sun's rays, in degrees per second.</summary>
    float MeasureSpeed(Transform rays)
    {
        const float Seconds = .1f;
        float oldAngle = rays.LocalEulerAngles.Z;
        play.Wait(Seconds);
        return Angle.Difference(oldAngle, rays.LocalEulerAngles.Z) / Seconds;
    }

    [Fact]
    public void Quick_taps_spin_the_sun_faster_and_it_stops_upright()
    {
        var (_, rays) = AddSun<Sun2022>(static (sun, rays) => sun.sunTransform = rays);
        play.Tap("Sun");
        Assert.Equal(180, MeasureSpeed(rays), 2f);

        play.Tap("Sun").Tap("Sun");
        Assert.Equal(240, MeasureSpeed(rays), 2f);

        play.Wait(11);
        Assert.Equal(0, Angle.Difference(0, rays.LocalEulerAngles.Z), .01f);
        Assert.Equal(Vector3.One, rays.Parent!.LocalScale);

        play.Tap("Sun");
        Assert.Equal(180, MeasureSpeed(rays), 2f);
    }

    [Fact]
    public void Spinning_rays_keep_their_tilt()
    {
        var (_, rays) = AddSun<Sun2022>(static (sun, rays) =>
        {
            sun.sunTransform = rays;
            rays.LocalEulerAngles = new(0, 30, 0);
        });
        var startForward = rays.Forward;

        play.Tap("Sun");
        for (int i = 0; i < 80; i++)
        {
            play.Wait(.1f);
            Assert.Equal(0, Angle.Between(startForward, rays.Forward), .1f);
        }
    }

    [Fact]
    public void Held_finger_keeps_the_sun_spinning_until_the_app_loses_the_focus()
    {
        var (sun, rays) = AddSun<SpriteSun2022>(static (sun, rays) => sun.raysTransform = rays);
        // Pointer IDs start at 0.
        Assert.Equal(0, play.Touch("Sun").PointerId);

        play.Wait(8);
        Assert.Equal(180, MeasureSpeed(rays), 2f);

        World.SetFocus(false);
        Assert.Equal(Vector3.One, sun.Transform.LocalScale);

        World.SetFocus(true);
        play.Wait(1);
        Assert.Equal(0, MeasureSpeed(rays));
    }

    [Fact]
    public void Sun_follows_the_camera_but_keeps_its_height()
    {
        var (sun, _) = AddSun<Sun2022>(static (sun, rays) => sun.sunTransform = rays);
        Camera.Main!.Transform.Position += new Vector3(7, 3, -2);
        play.Wait(Time.FrameSeconds);
        Assert.Equal(new(7, 0, -2), sun.Transform.Position);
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

    [Fact]
    public void Cloud_rains_when_it_is_tapped_until_the_next_tap_or_for_a_while()
    {
        const float RainRate = 7.5f;
        var sceneObject = AddBox("Cloud");
        sceneObject.Add<ModelRenderer>().SortingOrder = 5;
        var rain = sceneObject.AddChild("Rain").Add<ParticleSystem>();
        sceneObject.Add<Cloud2022>(cloud => cloud.rainParticleSystem = rain);

        play.Wait(Time.FrameSeconds);
        Assert.Equal(4, rain.SortingOrder);
        Assert.Equal(0, rain.Rate);

        play.Tap("Cloud");
        Assert.Equal(RainRate, rain.Rate);

        play.Tap("Cloud");
        Assert.Equal(0, rain.Rate);

        play.Tap("Cloud").Wait(7);
        Assert.Equal(RainRate, rain.Rate);

        play.Wait(1.2f);
        Assert.Equal(0, rain.Rate);
    }

    [Theory]
    [InlineData(-1, -WrapDistance, WrapDistance)]
    [InlineData(1, WrapDistance, -WrapDistance)]
    public void Cloud_wraps_around_the_sky(float speed, float edge, float otherEdge)
    {
        var sceneObject = AddBox("Cloud");
        sceneObject.Add<Cloud2022>(cloud => cloud.cloudSpeed = speed);

        sceneObject.Transform.Position = new(edge, 1, 2);
        play.Wait(Time.FrameSeconds);

        Assert.Equal(new(otherEdge, 1, 2), sceneObject.Transform.Position);
    }

    [Fact]
    public void Distant_cloud_that_has_left_the_view_returns_on_the_other_side()
    {
        var cameraTransform = Camera.Main!.Transform;
        var sceneObject = AddBox("Cloud");
        sceneObject.Add<SpriteRenderer>().Size = new(2);
        var rain = sceneObject.AddChild("Rain").Add<ParticleSystem>();
        sceneObject.Add<DriftingCloud>(cloud =>
        {
            cloud.driftSpeed = 2;
            cloud.xOffset = 3;
            cloud.zOffset = 10;
            cloud.particleSystem = rain;
        });

        new SceneObject(name: "Sky").Add<SunAndCloudsController>(sky =>
        {
            sky.camWrapperTransform = cameraTransform;
            sky.distBGElements = [sceneObject.Get<DriftingCloud>()!];
        });
        play.Wait(1);
        Assert.Equal(5, sceneObject.Transform.Position.X, .1f);

        play.Tap("Cloud").Wait(3);
        Assert.Equal(30, rain.Rate);
        Assert.Equal(-3, sceneObject.Transform.Position.X, 1f);

        play.Wait(1);
        play.Touch("Cloud").Wait(.1f).Lift();
        Assert.Equal(0, rain.Rate);
    }
}
