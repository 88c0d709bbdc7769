using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife.Tests;

/// <summary>Tests for the kid at the bird house, who fetches eggs and rides on bricks.</summary>
public sealed class BuilderChildTests : BirdHouseTest
{
    HumanTottle_TWET Child => scene.humanTottle;

    [Fact]
    public void The_child_fetches_an_egg_and_puts_it_on_top_of_the_house()
    {
        LetChildFetchEgg().Wait(1);

        play.Tap(Child.Name).WaitUntil(() => scene.Birds.Count == 1).Wait(1);

        Assert.True(scene.Birds[0].IsAnchored);
    }

    [Fact]
    public void The_child_and_the_egg_in_its_hands_face_the_player()
    {
        Child.Transform.Position = Child.Transform.Position with { X = 4 };

        LetChildFetchEgg().Wait(1.5f);

        Assert.InRange(Child.Transform.Forward.Z, -1, -.8f);
        // The face of an egg is on its back.
        Assert.InRange(Egg.Transform.Forward.Z, .8f, 1);
    }

    [Fact]
    public void A_brick_does_not_stay_on_the_head_of_the_child()
    {
        var brick = scene.invitationToPlayBrick.SpawnBrick(Child.Transform.Position.Add(y: 2.5f)).Require<BrickBuildingProp>();
        brick.Drop();

        play.Wait(4);

        Assert.InRange(brick.Transform.Position.Y, -.1f, .1f);
    }

    [Fact]
    public void The_child_can_put_the_egg_on_top_from_a_seat_on_the_house()
    {
        LetChildFetchEgg().Wait(2);
        SeatChild();

        play.Tap(Child.Name).WaitUntil(() => scene.Birds.Count == 1);
    }

    [Fact]
    public void The_child_does_not_sit_down_on_a_brick_that_another_finger_drags()
    {
        var top = TopBrick;
        var childFinger = play.Touch(Child.Name).MoveTo(PixelOf(rightOfHouse));
        var brickFinger = TouchBrick(top, brickLeftEnd).MoveTo(PixelOf(leftOfHouse));

        childFinger.MoveTo(PixelOf(top.Transform.Position.Add(y: 1.2f))).Wait(.4f).Lift();
        FlickOffScreen(brickFinger).Wait(3);

        Assert.False(top.IsAlive());
        Assert.True(Child.IsAlive());
    }

    [Fact]
    public void A_brick_can_be_put_back_after_its_rider_has_left_to_fetch_the_egg()
    {
        var top = TopBrick;
        var position = top.Transform.Position;
        SeatChild();
        DragTopBrick(rightOfHouse);
        Assert.True(Child.IsAttached);
        Assert.False(top.IsAnchored);
        LetChildFetchEgg();

        DragTopBrick(position + brickLeftEnd);

        Assert.True(top.IsAnchored);

        void DragTopBrick(Vector3 to) => TouchBrick(top, brickLeftEnd).MoveTo(PixelOf(to), seconds: 1).Wait(.3f).Lift().Wait(2);
    }

    // At the moment of the throw, one of the child's hands is still on the screen.
    [Fact]
    public void The_child_comes_back_when_its_brick_is_thrown_away()
    {
        SeatChild();

        FlickOffScreen(TouchBrick(TopBrick, brickLeftEnd).MoveTo(PixelOf(leftOfHouse), seconds: 1)).Wait(8);

        Assert.True(Camera.GetCameraOf(scene).IsInView(Child.Transform.Position));
    }

    [Fact]
    public void A_brick_that_is_released_inside_the_child_hops_out()
    {
        var brick = TopBrick;

        TouchBrick(brick, default).MoveTo(PixelOf(Child.Transform.Position), seconds: 1).Wait(.3f).Lift().Wait(5);

        Assert.False(brick.IsAnchored);
        Assert.True(brick.Require<Collider>().Bounds.DistanceTo(Child.Transform.Position) > .3f);
    }

    // Throws the held object off the left edge of the screen.
    static PlaySession FlickOffScreen(TestFinger finger) => finger.MoveTo(new Vector2(4, Screen.Height * .7f), seconds: .15f).Lift();
}
