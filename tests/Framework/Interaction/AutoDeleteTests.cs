using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class AutoDeleteTests : TeddyTestBase
{
    [Fact]
    public void Object_with_a_lifetime_is_destroyed_and_an_object_for_the_editor_is_hidden()
    {
        var puff = new SceneObject(name: "Puff").Add<AutoDeleteComponent>(puff => puff.lifetime = .5f);
        Assert.False(new SceneObject(name: "Ruler").Add<HideOnDevice>().Object.IsActive);
        play.Wait(.4f);
        Assert.True(puff.IsAlive);
        play.Wait(.2f);
        Assert.False(puff.IsAlive);
    }
}
