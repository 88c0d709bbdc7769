using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class PoppableBubbleTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    PoppableBubble AddBubble()
    {
        var sceneObject = AddBox("Bubble");
        var display = sceneObject.AddChild("Skin");
        var drops = new SceneObject(name: "Drops", sceneObject.Transform, isActive: false);
        return sceneObject.Add<PoppableBubble>(bubble =>
        {
            bubble.bubbleDisplay = display;
            bubble.tapCollider = sceneObject.Get<Collider>();
            bubble.popParticles = drops.Add<ParticleSystem>(drops => drops.Duration = 1);
            bubble.finalScaleMultiplier = 1;
            bubble.floatUpDistance = 3;
            bubble.floatUpDuration = 4;
        });
    }

    [Fact]
    public void Bubble_grows_floats_up_and_pops_by_itself()
    {
        var bubble = AddBubble();
        play.Wait(2);
        Assert.Equal(1, bubble.Transform.LocalScale.X);
        Assert.InRange(bubble.Transform.LocalPosition.X, -.5f, .5f);
        Assert.Equal(2.25f, bubble.Transform.LocalPosition.Y, .05f);

        play.Wait(2.1f);
        Assert.False(bubble.bubbleDisplay!.IsActive);
        Assert.True(bubble.popParticles!.IsPlaying);
        Assert.False(bubble.tapCollider!.IsEnabled);

        play.Wait(1.1f);
        Assert.False(bubble.IsAlive);
    }

    [Fact]
    public void Touched_bubble_pops_at_once_where_it_is()
    {
        var bubble = AddBubble();
        play.Wait(1);
        play.Touch("Bubble");
        var position = bubble.Transform.Position;
        Assert.False(bubble.bubbleDisplay!.IsActive);

        play.Wait(.5f);
        Assert.Equal(position, bubble.Transform.Position);

        play.Wait(.6f);
        Assert.False(bubble.IsAlive);
    }
}
