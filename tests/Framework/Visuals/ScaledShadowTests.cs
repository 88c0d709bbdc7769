using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class ScaledShadowTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    [Fact]
    public void Shadow_stays_on_the_ground_and_fades_as_its_caster_rises()
    {
        var caster = new SceneObject(name: "Leo") { Transform = { Position = new(2, 1, 3) } }.Transform;
        var shadow = new SceneObject(name: "Blot") { Transform = { LocalScale = new(2, 1, 1) } };
        var renderer = shadow.Add<SpriteRenderer>();
        shadow.Add<ScaledShadow>(shadow =>
        {
            shadow.refPositionTransform = caster;
            shadow.cutOffHeight = 2;
            shadow.minSize = .5f;
            shadow.maxSize = 1.5f;
            shadow.yPosition = .1f;
        });

        play.Wait(Time.FrameSeconds);
        Assert.Equal(new(2, .1f, 3), shadow.Transform.Position);
        Assert.Equal(.55f, renderer.Properties.GetColour(Surface.Colour).Alpha, .01f);
        Assert.Equal(2 * 1.05f, shadow.Transform.LocalScale.X, .01f);

        caster.Position = new(0, 9, 0);
        play.Wait(Time.FrameSeconds);
        Assert.Equal(0, renderer.Properties.GetColour(Surface.Colour).Alpha);
        Assert.Equal(1, shadow.Transform.LocalScale.X);
    }
}
