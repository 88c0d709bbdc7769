using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class CrossingPlaneTests
{
    const float SecondsUntilPlaneIsVisible = 15;

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly TransitionData transitionData = new SceneObject(name: "Here").Add<TransitionData>();

    [Fact]
    public void Tapped_plane_loops_and_then_continues_upright_at_its_height()
    {
        var plane = AddPlane();
        play.Wait(SecondsUntilPlaneIsVisible);
        Assert.Equal(3, plane.Transform.Position.Y, .004f);
        Assert.Equal(90, plane.Transform.LocalEulerAngles.Y, .004f);

        play.Tap("Plane").Wait(.4f);
        Assert.True(plane.Transform.Up.Y < 0);

        play.Wait(.7f);
        Assert.Equal(1, plane.Transform.Up.Y, .001f);
    }

    [Fact]
    public void Tapped_plane_can_emit_smoke()
    {
        var smoke = AddSmoke(AddPlane(), probability: 1);
        play.Wait(SecondsUntilPlaneIsVisible).Tap("Plane");
        Assert.True(smoke.IsPlaying);
    }

    [Fact]
    public void Tapped_plane_emits_no_smoke_with_a_probability_of_zero()
    {
        var smoke = AddSmoke(AddPlane(), probability: 0);
        play.Wait(SecondsUntilPlaneIsVisible).Tap("Plane");
        Assert.False(smoke.IsPlaying);
    }

    static ParticleSystem AddSmoke(ScreenCrossingPlane plane, float probability)
    {
        var smoke = new SceneObject(name: "Puffs").Add<ParticleSystem>(static particles => particles.PlaysOnStart = false);
        plane.smokePuffs = [smoke];
        plane.chanceOfSmokePuff = probability;
        return smoke;
    }

    ScreenCrossingPlane AddPlane() => AddBox("Plane").Add<ScreenCrossingPlane>(plane =>
    {
        plane.transitionData = transitionData;
        plane.chanceToAppear = 1;
        plane.direction = ScreenCrosser.Direction.RIGHT;
        plane.heightRange = new(1, 3);
        plane.chanceOfSmokePuff = 0;
    });
}
