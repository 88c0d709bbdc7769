using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class PoppableBubbleTests
{
    const float FloatDistance = 3;
    const float FloatSeconds = 4;
    const float PopSeconds = 1;

    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    [Fact]
    public void Bubble_grows_and_floats_up()
    {
        var bubble = AddBubble();

        play.Wait(FloatSeconds / 2);

        Assert.Equal(1, bubble.Transform.LocalScale.X);
        Assert.InRange(bubble.Transform.LocalPosition.X, -.5f, .5f);
        Assert.Equal(.75f * FloatDistance, bubble.Transform.LocalPosition.Y, .05f);
    }

    [Fact]
    public void Bubble_pops_by_itself_at_the_top()
    {
        var bubble = AddBubble();

        play.Wait(FloatSeconds + .1f);
        Assert.False(bubble.bubbleDisplay!.IsActive);
        Assert.True(bubble.popParticles!.IsPlaying);
        Assert.False(bubble.tapCollider!.IsEnabled);

        play.Wait(PopSeconds + .1f);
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

    PoppableBubble AddBubble()
    {
        var sceneObject = AddBox("Bubble");
        var display = sceneObject.AddChild("Skin");
        var drops = new SceneObject(name: "Drops", sceneObject.Transform, isActive: false);
        return sceneObject.Add<PoppableBubble>(bubble =>
        {
            bubble.bubbleDisplay = display;
            bubble.tapCollider = sceneObject.Get<Collider>();
            bubble.popParticles = drops.Add<ParticleSystem>(drops => drops.Duration = PopSeconds);
            bubble.finalScaleMultiplier = 1;
            bubble.floatUpDistance = FloatDistance;
            bubble.floatUpDuration = FloatSeconds;
        });
    }
}
