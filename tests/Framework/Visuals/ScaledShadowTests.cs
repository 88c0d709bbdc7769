using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>
/// Tests for the shadow of a character, which fades and shrinks as the character rises, and disappears at a height of two units.
/// </summary>
public sealed class ScaledShadowTests
{
    const float GroundY = .1f;
    const float CutOffHeight = 2;
    const float MinSize = .5f;
    const float MaxSize = 1.5f;

    // Base scale of the shadow, which is multiplied by a factor for the height of the figure.
    const float OwnScale = 2;

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly Transform caster = new SceneObject(name: "Leo").Transform;
    readonly Transform shadow = new SceneObject(name: "Blot") { Transform = { LocalScale = new(OwnScale, 1, 1) } }.Transform;
    readonly SpriteRenderer renderer;

    public ScaledShadowTests()
    {
        renderer = shadow.Object.Add<SpriteRenderer>();
        shadow.Object.Add<ScaledShadow>(component =>
        {
            component.refPositionTransform = caster;
            component.cutOffHeight = CutOffHeight;
            component.minSize = MinSize;
            component.maxSize = MaxSize;
            component.yPosition = GroundY;
        });
    }

    float Alpha => renderer.Properties.GetColour(Surface.Colour).Alpha;

    [Fact]
    public void Shadow_stays_on_the_ground_below_its_caster()
    {
        MoveCasterTo(new(2, 1, 3));

        Assert.Equal(new(2, GroundY, 3), shadow.Position);
    }

    [Fact]
    public void Shadow_fades_and_shrinks_as_its_caster_rises()
    {
        MoveCasterTo(new(2, CutOffHeight / 2, 3));

        // The height is measured from the ground.
        float remainingHeight = (CutOffHeight / 2 + GroundY) / CutOffHeight;
        Assert.Equal(remainingHeight, Alpha, .01f);
        Assert.Equal(OwnScale * (MinSize + remainingHeight * (MaxSize - MinSize)), shadow.LocalScale.X, .01f);
    }

    [Fact]
    public void Shadow_of_a_high_caster_is_invisible()
    {
        MoveCasterTo(new(0, 9, 0));

        Assert.Equal(0, Alpha);
        Assert.Equal(OwnScale * MinSize, shadow.LocalScale.X);
    }

    void MoveCasterTo(Vector3 position)
    {
        caster.Position = position;
        play.Wait(Time.FrameSeconds);
    }
}
