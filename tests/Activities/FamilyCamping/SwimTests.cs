namespace Mobbi.FamilyCamping.Tests;

public sealed class SwimTests
{
    [Theory]
    [InlineData(1, 3.4f, true)]
    [InlineData(1, -1, true)]
    [InlineData(-3.6f, 3.4f, false)]
    [InlineData(-3.6f, -1, false)]
    public void A_released_figure_swims_in_the_pool_and_stands_on_the_bank_at_any_height(float x, float y, bool swims)
    {
        var play = CampingTestScene.Open("Swim");
        var bather = SwinController.Instance!.swimmingCharacters.Where(static character => !character.IsSwimming)
            .MaxBy(static character => character.Transform.Position.X)!;

        play.Drag(bather.Name, new Vector3(x, y, bather.boardingDraggablePlane.Z), holdSeconds: .5f).Wait(2);

        Assert.Equal(swims, bather.IsSwimming);
        Assert.Equal(swims ? bather.idleWaterLevel : 0, bather.Transform.Position.Y, .01f);
    }

    // A fast drag crosses the second seat within one frame, so the figure never settles there.
    [Fact]
    public void A_figure_dragged_from_one_seat_across_another_sits_on_neither()
    {
        CampingTestScene.Open("Swim");
        var bather = SwinController.Instance!.swimmingCharacters[0];
        var other = bather.Object.Scene.Add("Another peg").Add<BaseSnapPeg>();
        bather.Seat!.Detach(bather);

        bather.HandleRemovedFromPeg(other);

        Assert.Null(bather.Seat);
    }
}
