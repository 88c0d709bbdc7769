namespace Mobbi.ConstructionSite.Tests;

public sealed class SnackStallTests : LunchFixture
{
    [Fact]
    public void A_worker_whose_meal_is_taken_away_does_not_block_the_queue()
    {
        var stall = controller.foodStall;
        play.WaitUntil(() => stall.ServedFood is not null && stall.QueingWorkers.Count >= 4).Wait(5);
        var first = stall.QueingWorkers[0];
        var last = stall.QueingWorkers[3];
        last.GrabFoodFromFoodStall();
        play.Wait(.3f);
        stall.ServedFood!.RemoveFromScene();
        play.Wait(8);

        Assert.Same(first, stall.QueingWorkers[0]);
        Assert.All(stall.QueingWorkers.Take(4), worker =>
            Assert.True(Vector3.Distance(worker.Transform.Position, stall.GetQueueSpot(worker)) < .3f));
        Assert.NotNull(stall.ServedFood);
    }

    [Fact]
    public void Sauce_falls_on_a_meal_from_above()
    {
        var stall = controller.foodStall;
        var sauce = stall.sauce;
        play.WaitUntil(() => stall.ServedFood is not null && !stall.chef.IsServingFood);
        var burger = stall.ServedFood!;

        play.Touch(sauce.Transform.Position).MoveTo(burger.Transform.Position).WaitUntil(() => sauce.pourParticles.Rate > 0, timeout: 1);

        var nozzle = sauce.pourParticles.Transform.Position;
        Assert.True(nozzle.Y > burger.modelRenderer.Bounds.Max.Y);
        Assert.Equal(burger.Transform.Position.Z, nozzle.Z, tolerance: .3f);
    }

    [Theory]
    [InlineData(960)]
    [InlineData(1280)]
    [InlineData(1680)]
    public void No_worker_in_the_queue_is_cut_off_by_the_edge_of_the_screen(int width)
    {
        Screen.Resize(width, height: 720);
        play.WaitUntil(() => controller.foodStall.QueingWorkers.Count == controller.maxWorkersInScene, timeout: 60).Wait(8);
        var positions = controller.foodStall.QueingWorkers.Select(static worker => worker.Transform.Position).ToList();
        Assert.DoesNotContain(positions, position => MathF.Abs(Camera.Main!.GetRightEdge(position).X - position.X) < .4f);
        Assert.InRange(positions.Count(position => Camera.Main!.GetRightEdge(position).X > position.X), 4, 5);
    }
}
