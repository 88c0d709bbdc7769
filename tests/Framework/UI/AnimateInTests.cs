using Mobbi.UI;

namespace Toybox.Framework.Tests;

/// <summary>
/// Tests for the pop-in animation of an object. The object keeps its normal size although its parent is scaled by one half.
/// </summary>
public sealed class AnimateInTests
{
    const float ParentScale = .5f;
    const float OwnScale = 1 / ParentScale;
    const float StartScale = .67f * OwnScale;

    const float PopInSeconds = .3f;

    readonly SceneObject sceneObject;

    public AnimateInTests()
    {
        World.Start();
        var parent = new SceneObject(name: "Parent").Transform;
        parent.LocalScale = new(ParentScale);
        sceneObject = new(name: "Thing");
        sceneObject.Add<AnimateIn>(animation => animation.localScaleAffector = parent);
    }

    float Scale => sceneObject.Transform.LocalScale.X;

    [Fact]
    public void Object_overshoots_and_ends_at_its_own_size()
    {
        Assert.Equal(StartScale, Scale, .001f);

        World.Simulate(.8f * PopInSeconds);
        Assert.True(Scale > OwnScale + .01f);

        World.Simulate(.5f * PopInSeconds);
        Assert.Equal(OwnScale, Scale);
    }

    [Fact]
    public void Animation_starts_again_when_the_object_is_reactivated()
    {
        World.Simulate(.7f * PopInSeconds);

        sceneObject.IsActive = false;
        sceneObject.IsActive = true;
        Assert.Equal(StartScale, Scale, .001f);

        World.Simulate(.8f * PopInSeconds);
        Assert.True(Scale > OwnScale + .01f);

        World.Simulate(.5f * PopInSeconds);
        Assert.Equal(OwnScale, Scale);
    }
}
