using static Mobbi.ConstructionSite.Tests.BuildActions;

namespace Mobbi.ConstructionSite.Tests;

public sealed class BrickPlacementTests
{
    [Theory]
    [InlineData(-.7f, .3f)]
    [InlineData(.6f, .6f)]
    public void A_roof_dropped_above_the_house_snaps_into_place(float offsetX, float offsetY)
    {
        var (play, _, house) = DeliverHouse(seed: 1, name: "Cottage");
        PlaceFirstBricks(play, house, count: house.BrickPositions.Count - 1);
        var roof = GetBricks(house).Single(static brick => !brick.IsClicked);

        DragBrick(play, roof, house.BrickPositions[^1].Transform.Position.Add(x: offsetX, y: offsetY)).Lift().Wait(1);

        Assert.True(roof.IsCorrectlyPlaced);
    }

    /// <summary>
    /// Test cases: the door of the cottage, which falls to the ground, and the window of the tower house, which falls past the top of the
    /// door beside it.
    /// </summary>
    [Theory]
    [InlineData("Cottage", 0, 1.4f)]
    [InlineData("Cottage", 0, 2)]
    [InlineData("Tower house", 2, 1.8f)]
    public void A_brick_dropped_high_above_its_position_snaps_into_place_on_its_way_down(string name, int placedCount, float height)
    {
        var (play, _, house) = DeliverHouse(seed: 1, name);
        PlaceFirstBricks(play, house, placedCount);
        var brick = FindNextBrick(house);

        DragBrick(play, brick, house.BrickPositions[placedCount].Transform.Position.Add(y: height)).Wait(.5f).Lift().Wait(1);

        Assert.True(brick.IsCorrectlyPlaced);
    }

    [Fact]
    public void A_roof_placed_too_early_shakes_when_the_window_is_tapped_and_can_be_removed_by_a_tap()
    {
        var (play, _, house) = DeliverHouse(seed: 1, name: "Tower house");
        PlaceFirstBricks(play, house, count: 2);
        var bricks = GetBricks(house);
        var window = bricks.Find(static brick => brick.Name.Contains("Window"))!;
        var roof = bricks.Find(static brick => brick.Name.Contains("roof"))!;
        var windowPosition = house.BrickPositions[2].Transform.Position;
        DropBrick(play, roof, windowPosition.Add(y: .1f));
        Assert.Same(roof, house.FindBlockingBrick());

        HideOtherLooseBricks(bricks, window);
        TapBrick(play, window).Wait(.1f);
        Assert.NotEqual(Vector3.One, roof.Transform.LocalScale);

        TapBrick(play.Wait(1), roof).Wait(2);
        Assert.False(roof.IsClicked);

        TapBrick(play, window).Wait(2);
        Assert.True(window.IsCorrectlyPlaced);
    }

    [Fact]
    public void A_house_with_misplaced_bricks_can_be_corrected_by_taps_alone()
    {
        const int MaxTaps = 12;
        var (play, _, house) = DeliverHouse(seed: 1, name: "Tower house");
        var window = GetBricks(house).Find(static brick => brick.Name.Contains("Window"))!;
        var firstBrick = (BuildItKiroBrick)house.BrickPositions[0].AcceptableBrick!;
        // The window occupies the position of the first brick, which then lands on top of the window.
        var position = house.BrickPositions[0].Transform.Position;
        DropBrick(play, window, position.Add(y: .1f));
        Assert.True(window is { IsClicked: true, IsLocked: false });
        DropBrick(play, firstBrick, position.Add(y: window.HookOffset + .1f));
        Assert.True(firstBrick is { IsClicked: true, IsLocked: false });

        for (int i = 0; i < MaxTaps && !house.IsBuildComplete; i++)
        {
            var nextBrick = house.FindBlockingBrick() ?? GetBricks(house).First(brick => !brick.IsLocked && house.CorrectTapOption(brick));
            TapBrick(play, nextBrick).Wait(2);
        }

        Assert.True(house.IsBuildComplete);
    }
}
