using static Mobbi.ConstructionSite.Tests.BuildActions;

namespace Mobbi.ConstructionSite.Tests;

public sealed class LooseBrickTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Bricks_dropped_behind_the_picture_return_to_the_row(int droppedCount)
    {
        var (play, controller, house) = DeliverHouse(seed: 1);
        var picture = controller.buildItUIController.houseInspirationImage.Transform.Position;

        foreach (var brick in house.buildComponenets.Take(droppedCount))
            brick.Transform.Position = picture with { Z = house.Transform.Position.Z };
        play.Wait(2);

        // The bricks lie side by side, not stacked.
        Assert.All(house.buildComponenets, static brick =>
        {
            Assert.Equal(BuildItController.LooseBrickZ, brick.Transform.Position.Z, .1f);
            Assert.Equal(0, brick.Transform.Position.Y, .1f);
        });
    }

    [Fact]
    public void Shaking_a_brick_before_or_while_it_reappears_does_not_change_its_final_size()
    {
        var (play, _, house) = DeliverHouse(seed: 1);
        var brick = GetBricks(house)[0];

        brick.ShakeAsPrompt();
        brick.OffScreen();
        play.Wait(.1f);
        Assert.InRange(brick.Transform.LocalScale.X, .2f, .8f);
        brick.ShakeAsPrompt();
        play.Wait(2);

        Assert.Equal(Vector3.One, brick.Transform.LocalScale);
    }

    [Fact]
    public void Bricks_invite_the_player_only_after_the_picture_in_front_of_them_is_closed()
    {
        var (play, controller, house) = DeliverHouse(seed: 1);
        play.Tap("Right arrow").Wait(1.5f).Tap("Left arrow").WaitUntil(() => controller.buildItUIController.IsMaximized);

        Assert.Throws<PlayException>(() => play.WaitUntil(DoesAnyBrickHop, timeout: 17));
        play.Tap("House picture").WaitUntil(DoesAnyBrickHop, timeout: 9);

        bool DoesAnyBrickHop() => house.buildComponenets.Any(static brick => brick.Transform.Position.Y > .3f);
    }
}
