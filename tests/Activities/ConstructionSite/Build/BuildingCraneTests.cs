using static Mobbi.ConstructionSite.Tests.BuildActions;

namespace Mobbi.ConstructionSite.Tests;

public sealed class BuildingCraneTests
{
    [Theory]
    [InlineData("Cottage", 1)]
    [InlineData("Tower house", 2)]
    [InlineData("Shop", 3)]
    [InlineData("Shop", 4)]
    [InlineData("Long house", 5)]
    [InlineData("Long house", 6)]
    public void Loose_bricks_lie_side_by_side_and_the_crane_can_place_each_of_them(string name, int seed)
    {
        var (play, controller, house) = DeliverHouse(seed, name);
        play.Wait(1);
        var bricks = GetBricks(house);
        Assert.All(bricks, static brick => Assert.Equal(0, brick.Transform.Position.Y, .1f));

        foreach (var marker in house.BrickPositions)
        {
            var brick = FindNextBrick(house);
            HideOtherLooseBricks(bricks, brick);
            var finger = PickUpWithCrane(play.Wait(1), controller, brick);
            var hookPosition = marker.Transform.Position.Add(y: brick.HookOffset + .3f);
            finger.MoveTo(hookPosition).Wait(4).Lift().Wait(2);
            Assert.True(marker.IsLocked,
                $"The crane does not get {brick.Name} to {marker.Transform.Position:F1}: it is at {brick.Transform.Position:F1}.");
        }
        Assert.True(house.IsBuildComplete);
    }

    /// <summary>Tests the cottage's window, whose place is beside the higher door.</summary>
    [Fact]
    public void A_brick_that_the_crane_releases_above_its_place_falls_past_the_higher_brick_beside_it()
    {
        var (play, controller, house) = DeliverHouse(seed: 1, "Cottage");
        PlaceFirstBricks(play, house, count: 2);
        var window = FindNextBrick(house);
        HideOtherLooseBricks(GetBricks(house), window);
        var place = house.BrickPositions[2].Transform.Position;

        PickUpWithCrane(play, controller, window).MoveTo(place.Add(x: -.2f, y: window.HookOffset)).Wait(4).Lift().Wait(1);

        Assert.True(window.IsCorrectlyPlaced);
    }

    [Fact]
    public void A_brick_released_by_the_crane_during_the_delivery_falls()
    {
        var (play, controller, house) = DeliverHouse(seed: 1);
        house.FullyExploded = false;
        var finger = PickUpWithCrane(play, controller, GetBricks(house)[0]);
        var heldBrick = controller.buildItCrane.KiroBrick!;
        finger.MoveTo(Screen.Size * new Vector2(.3f, .7f)).Wait(1);
        float heldHeight = heldBrick.Transform.Position.Y;

        finger.Lift().Wait(.4f);

        Assert.True(heldBrick.Transform.Position.Y < heldHeight - 1);
    }

    [Fact]
    public void The_hook_stays_in_place_for_a_moment_after_the_last_of_several_short_drags()
    {
        var (play, controller, _) = DeliverHouse(seed: 1);
        var hook = controller.buildItCrane.hook;
        DragCabinBriefly();
        play.Wait(.3f);
        DragCabinBriefly();
        play.Wait(.1f);
        var positionAfterDrags = hook.Position;

        play.Wait(1.2f);

        Assert.Equal(positionAfterDrags, hook.Position);

        void DragCabinBriefly() => play.Touch("Cabin").MoveTo(Screen.Size * new Vector2(.5f, .7f), seconds: .3f).Lift();
    }
}
