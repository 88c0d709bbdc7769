using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class SunTests : SunFixture
{
    // Angular velocity after a single tap, in degrees per second.
    const float UsualSpeed = 180;

    [Fact]
    public void Quick_taps_spin_the_sun_faster()
    {
        var (_, rays) = AddSun<Sun2022>(static (sun, rays) => sun.sunTransform = rays);
        play.Tap("Sun");
        Assert.Equal(UsualSpeed, MeasureSpeed(rays), 2f);

        play.Tap("Sun").Tap("Sun");
        Assert.Equal(240, MeasureSpeed(rays), 2f);
    }

    [Fact]
    public void Sun_stops_upright_and_can_spin_again()
    {
        var (_, rays) = AddSun<Sun2022>(static (sun, rays) => sun.sunTransform = rays);

        play.Tap("Sun").Tap("Sun").Tap("Sun").Wait(11);
        Assert.Equal(0, Angle.Difference(0, rays.LocalEulerAngles.Z), .01f);
        Assert.Equal(Vector3.One, rays.Parent!.LocalScale);

        play.Tap("Sun");
        Assert.Equal(UsualSpeed, MeasureSpeed(rays), 2f);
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
        Assert.Equal(UsualSpeed, MeasureSpeed(rays), 2f);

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

    (T Sun, Transform Rays) AddSun<T>(Action<T, Transform> configure) where T : AbstractSun2022, new()
    {
        var sceneObject = AddBox("Sun");
        var rays = sceneObject.AddChild("Rays").Transform;
        var sun = sceneObject.Add<T>(sun => configure(sun, rays));
        play.Wait(Time.FrameSeconds);
        return (sun, rays);
    }
}
