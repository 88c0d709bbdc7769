using static Mobbi.WorldAnimals.Tests.TestScenes;

namespace Mobbi.WorldAnimals.Tests;

/// <summary>Tests for the brick that the boy beside the sandcastle uses to demonstrate building.</summary>
public sealed class BoysBrickTests : SandcastleFixture
{
    [Fact]
    public void The_boys_brick_returns_from_outside_the_picture_even_if_another_brick_is_in_its_way()
    {
        DropFlagAtLeftEdge();

        var brick = DropBoysBrickOutsidePicture();
        Assert.False(IsInPicture());

        play.WaitUntil(IsInPicture, timeout: 5);

        bool IsInPicture() => PixelOf(brick.Transform.Position).X > 0;
    }

    [Fact]
    public void The_boys_brick_that_is_dropped_over_the_castle_falls_in_front_of_it()
    {
        var brick = DropBoysBrickOverCastle();
        play.Wait(2);

        play.Touch(brick.Require<ModelRenderer>().Bounds.Centre);

        Assert.Equal(brick.Object, Pointers.Fingers.Single().Pressed);
        Assert.False(brick.Rigidbody!.IsDynamic);
    }

    // Drops a flag at the left edge of the screen. The flag is the last brick prefab of the bucket.
    void DropFlagAtLeftEdge()
    {
        var flag = SpawnBrick(^1);
        flag.SetUpRigidbody(isKinematic: false);
        flag.Transform.Position = new(-5.2f, 0, -1);
        play.Wait(3);
    }

    static BoysBrick DropBoysBrickOutsidePicture()
    {
        var brick = Scenes.FindAll<BoysBrick>()[0];
        brick.Transform.Position = new(-6.4f, 0, -1.5f);
        brick.Require<InvitationPlayBlock>().Appear();
        brick.OnPointerUp(null);
        return brick;
    }
}
