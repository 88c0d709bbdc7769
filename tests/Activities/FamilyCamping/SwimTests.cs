namespace Mobbi.FamilyCamping.Tests;

public sealed class SwimTests
{
    const float PoolX = 1;
    const float BankX = -3.6f;

    readonly PlaySession play = CampingTestScene.Open("Swim");

    static SwimCharacter[] Characters => SwinController.Instance!.swimmingCharacters;

    [Theory]
    [InlineData(3.4f)]
    [InlineData(-1)]
    public void A_figure_released_over_the_pool_swims_at_any_height(float height)
    {
        var bather = DropRightmostBather(PoolX, height);

        Assert.True(bather.IsSwimming);
        Assert.Equal(bather.idleWaterLevel, bather.Transform.Position.Y, .01f);
    }

    [Theory]
    [InlineData(3.4f)]
    [InlineData(-1)]
    public void A_figure_released_over_the_bank_stands_on_it_at_any_height(float height)
    {
        var bather = DropRightmostBather(BankX, height);

        Assert.False(bather.IsSwimming);
        Assert.Equal(0, bather.Transform.Position.Y, .01f);
    }

    SwimCharacter DropRightmostBather(float x, float height)
    {
        var bather = Characters.Where(static character => !character.IsSwimming).MaxBy(static character => character.Transform.Position.X)!;
        play.Drag(bather.Name, new Vector3(x, height, bather.boardingDraggablePlane.Z), holdSeconds: .5f).Wait(2);
        return bather;
    }

    // A fast drag crosses the second seat within one frame, so the figure never settles there.
    [Fact]
    public void A_figure_dragged_from_one_seat_across_another_sits_on_neither()
    {
        var bather = Characters[0];
        var other = bather.Object.Scene.Add("Another peg").Add<BaseSnapPeg>();
        bather.Seat!.Detach(bather);

        bather.HandleRemovedFromPeg(other);

        Assert.Null(bather.Seat);
    }
}
