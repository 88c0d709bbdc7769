using Mobbi.UI;

namespace Toybox.Framework.Tests;

public sealed class AnimateInTests
{
    public AnimateInTests() => World.Start();

    [Fact]
    public void Object_that_pops_in_ends_at_its_own_size()
    {
        const float PopInScale = 1.34f;
        var parent = new SceneObject(name: "Parent").Transform;
        parent.LocalScale = new(.5f);
        var sceneObject = new SceneObject(name: "Thing");
        sceneObject.Add<AnimateIn>(animation => animation.localScaleAffector = parent);
        Assert.Equal(PopInScale, sceneObject.Transform.LocalScale.X, .001f);

        World.Simulate(.2f);
        sceneObject.IsActive = false;
        sceneObject.IsActive = true;
        Assert.Equal(PopInScale, sceneObject.Transform.LocalScale.X, .001f);

        World.Simulate(.25f);
        Assert.True(sceneObject.Transform.LocalScale.X > 2.01f);

        World.Simulate(.2f);
        Assert.Equal(2, sceneObject.Transform.LocalScale.X);
    }
}
