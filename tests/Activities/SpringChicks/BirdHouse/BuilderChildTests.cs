using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife.Tests;

/// <summary>Tests of the child at the bird house, who fetches eggs and rides on bricks.</summary>
public sealed class BuilderChildTests : BirdHouseTest
{
    [Fact]
    public void The_child_fetches_an_egg_and_puts_it_on_top_of_the_house()
    {
        LetChildFetchEgg().Wait(1);

        play.Tap(scene.humanTottle.Name).WaitUntil(() => scene.Birds.Count == 1).Wait(1);

        Assert.True(scene.Birds[0].IsAnchored);
    }

    [Fact]
    public void The_child_does_not_sit_down_on_a_brick_that_another_finger_drags()
    {
        var child = scene.humanTottle;
        var top = TopBrick;

        var childFinger = play.Touch(child.Name).MoveTo(PixelOf(new(-4, 5, 5)));
        var brickFinger = play.Touch(PixelOf(top.Transform.Position.Add(y: .5f))).MoveTo(PixelOf(new(-3, 3, 3)));
        childFinger.MoveTo(PixelOf(top.Transform.Position.Add(y: 1.2f))).Wait(.4f).Lift();
        brickFinger.MoveTo(new Vector2(4, Screen.Height * .6f), seconds: .15f).Lift().Wait(3);

        Assert.False(top.IsAlive());
        Assert.True(child.IsAlive());
    }

    [Fact]
    public void A_brick_can_be_put_back_after_its_rider_has_left_to_fetch_the_egg()
    {
        var top = TopBrick;
        var position = TopBrick.Transform.Position;
        SeatChild();
        DragTopBrick(new(4.5f, 1.5f, 3));
        Assert.True(scene.humanTottle.IsAttached && !top.IsAnchored);
        LetChildFetchEgg();

        DragTopBrick(position + brickLeftEnd);

        Assert.True(top.IsAnchored);

        void DragTopBrick(Vector3 to) =>
            play.Touch(PixelOf(top.Transform.Position + brickLeftEnd)).MoveTo(PixelOf(to), seconds: 1).Wait(.3f).Lift().Wait(2);
    }

    [Fact]
    public void The_child_can_put_the_egg_on_top_from_a_seat_on_the_house()
    {
        LetChildFetchEgg().Wait(2);
        SeatChild();

        play.Tap(scene.humanTottle.Name).WaitUntil(() => scene.Birds.Count == 1);
    }

    // At the moment of the throw, one of the child's hands is still on the screen.
    [Fact]
    public void The_child_comes_back_when_its_brick_is_thrown_away()
    {
        SeatChild();

        play.Touch(PixelOf(TopBrick.Transform.Position + brickLeftEnd)).MoveTo(PixelOf(new(-3, 3, 3)), seconds: 1)
            .MoveTo(new Vector2(4, Screen.Height * .8f), seconds: .15f).Lift().Wait(8);

        Assert.True(Camera.GetCameraOf(scene).IsInView(scene.humanTottle.Transform.Position));
    }
}
