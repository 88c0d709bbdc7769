using Mobbi.Tottle;

namespace Toybox.Framework.Tests;

public sealed class FlyingFigureTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly FlyingTottle bird = TestFigures.Create<FlyingTottle>(name: "Bird", x: -3, y: 1);

    public FlyingFigureTests() => play.Wait(Time.FrameSeconds);

    [Fact]
    public void Flying_figure_glides_after_the_finger()
    {
        DragBirdQuickly();

        Assert.True(bird.Transform.Position.X < 1.5f);
        Assert.True(bird.Transform.Forward.X > .5f);
    }

    [Fact]
    public void Released_bird_stays_in_the_air_where_the_finger_was()
    {
        Assert.True(bird.animator.IsInAir);

        DragBirdQuickly().Lift();
        Assert.Equal("FlyingTurnToObject", bird.StateName());

        play.Wait(2);
        Assert.True(bird.IsIdle);
        Assert.True(bird.IsInAir);
        Assert.Equal(2, bird.Transform.Position.X, .2f);
    }

    [Fact]
    public void Only_a_flying_figure_can_turn_in_the_air()
    {
        var target = new SceneObject(name: "Target").Transform;
        target.Position = new(-9, 0, 0);
        Assert.True(bird.TurnTo(target));

        var leo = TestFigures.Create<MobbiTottle>(y: 1);
        Assert.False(leo.TurnTo(target));
    }

    // Drags the bird to the right, and returns the finger, which still holds it.
    TestFinger DragBirdQuickly()
    {
        var finger = play.Touch("Bird").MoveTo(FlatTestScene.PixelAt(-3, 1.8f), seconds: .1f);
        bird.TrySetState(bird.NewDraggingState());
        return finger.MoveTo(FlatTestScene.PixelAt(2, 2.5f), seconds: .3f);
    }
}
