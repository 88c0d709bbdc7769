namespace Mobbi.ConstructionSite.Tests;

public sealed class LunchTests
{
    readonly PlaySession play;
    readonly TimeForBreakActivityController controller;

    public LunchTests() => (play, controller) = TestScene.Open<TimeForBreakActivityController>("Lunch");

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

    [Fact]
    public void Twelve_workers_have_lunch_and_leave_although_seats_and_toilet_are_limited()
    {
        const int WorkerCount = 12;
        HashSet<WorkerAtLunch> seen = [];

        for (int second = 0; second < 400 && seen.Count(static worker => !worker.IsAlive) < WorkerCount; second++)
        {
            seen.UnionWith(controller.WorkersAtLunch);
            ServeFirstInQueue();
            foreach (var worker in controller.WorkersAtLunch)
                if (worker.IsSittingBehindTable() && worker.IsHungry) worker.OnTap(new());
            play.Wait(1);
        }

        Assert.Equal(WorkerCount, seen.Count(static worker => !worker.IsAlive && worker.BitesTaken == 2 && worker.ToiletUsed));
    }

    [Fact]
    public void Workers_without_a_seat_for_their_meal_wait_side_by_side()
    {
        for (int second = 0; second < 60; second++)
        {
            ServeFirstInQueue();
            play.Wait(1);
        }

        var waiting = controller.WorkersAtLunch.Where(static worker => worker.SnapPeg is null).ToList();
        Assert.Equal(2, waiting.Count);
        Assert.InRange(Vector3.Distance(waiting[0].Transform.Position, waiting[1].Transform.Position), .7f, 1.3f);
    }

    [Fact]
    public void A_worker_finishes_a_bite_even_if_he_is_tapped_repeatedly()
    {
        play.WaitUntil(() => controller.foodStall.ServedFood is not null);
        var eater = controller.WorkersAtLunch[0];
        eater.GrabFoodFromFoodStall();
        play.WaitUntil(() => eater.IsSittingBehindTable() && eater.HeldFood is not null);

        for (int i = 0; i < 8 && eater.BitesTaken == 0; i++)
        {
            eater.OnTap(new());
            play.Wait(.5f);
        }

        Assert.Equal(1, eater.BitesTaken);
    }

    [Fact]
    public void A_worker_who_has_finished_leaves_the_table_even_if_he_was_put_on_another_stool()
    {
        play.WaitUntil(() => controller.foodStall.ServedFood is not null);
        var eater = controller.WorkersAtLunch[0];
        eater.GrabFoodFromFoodStall();
        play.WaitUntil(() => eater.BitesTaken == 1).Wait(1);
        eater.OnTap(new());
        play.WaitUntil(eater.IsFed).Wait(.5f);
        var freeSeat = controller.table.sitPegs.First(seat => seat.AttachedItem is null);
        play.Drag(eater.Name, freeSeat.Transform.Position + new Vector3(0, .8f, 0)).Wait(.5f);
        Assert.Same(freeSeat, eater.SnapPeg);
        play.WaitUntil(() => !eater.IsSittingBehindTable(), timeout: 12);
    }

    [Fact]
    public void Workers_wait_side_by_side_for_the_toilet_until_it_is_their_turn()
    {
        play.WaitUntil(() => controller.WorkersAtLunch.Count == 4, timeout: 60);
        List<WorkerAtLunch> workers = [.. controller.WorkersAtLunch];
        foreach (var worker in workers) worker.GoUseToilet();
        play.WaitUntil(() => controller.toilet.OccupantDoingBusiness is not null).Wait(3);

        var waiting = workers.FindAll(static worker => worker.SnapPeg is null);
        Assert.Equal(3, waiting.Count);
        Assert.All(waiting, worker => Assert.All(waiting, other =>
            Assert.True(worker == other || Vector3.Distance(worker.Transform.Position, other.Transform.Position) > .8f)));
        play.WaitUntil(() => workers.TrueForAll(static worker => worker.ToiletUsed), timeout: 120);
    }

    [Fact]
    public void A_worker_on_the_toilet_closes_the_open_door_himself()
    {
        var toilet = controller.toilet;
        play.WaitUntil(() => controller.WorkersAtLunch.Count > 0);
        var sitter = controller.WorkersAtLunch[0];
        sitter.GoUseToilet();
        play.WaitUntil(() => toilet.Occupant == sitter && !toilet.IsOpen);
        // The worker has just sat down, so opening the door does not startle him.
        toilet.DoorTapped();
        play.Wait(2);
        Assert.True(toilet.IsOpen);
        play.WaitUntil(() => toilet.OccupantDoingBusiness == sitter, timeout: 6).WaitUntil(() => sitter.ToiletUsed);
    }

    [Fact]
    public void A_slowly_turned_parasol_makes_a_sound()
    {
        const string Spin = "parasol_spin";
        var parasol = Scenes.FindAll<SpinningParasol>().First();
        var position = TestScene.GetPixel(parasol.Transform.Position + new Vector3(0, 3.1f, 0));

        var finger = play.Touch(position);
        play.Wait(.1f);
        Assert.False(Sound.IsPlaying(Spin, parasol.Transform));
        finger.MoveTo(position + new Vector2(30, 0), seconds: .5f);

        Assert.True(Sound.IsPlaying(Spin, parasol.Transform));
    }

    void ServeFirstInQueue() => controller.foodStall.QueingWorkers.FirstOrDefault()?.OnTap(new());
}
