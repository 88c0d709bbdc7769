namespace Mobbi.ConstructionSite.Tests;

public sealed class LunchTests
{
    [Fact]
    public void A_worker_whose_meal_is_taken_away_does_not_block_the_queue()
    {
        var (play, lunch) = Site.Open<TimeForBreakActivityController>("Lunch");
        var stall = lunch.foodStall;
        play.RunUntil(() => stall.ServedFood is not null && stall.QueingWorkers.Count >= 4).Run(5);
        var first = stall.QueingWorkers[0];
        var last = stall.QueingWorkers[3];
        last.GrabFoodFromFoodStall();
        play.Run(.3f);
        stall.ServedFood!.Discard();
        play.Run(8);
        Assert.Same(first, stall.QueingWorkers[0]);
        Assert.All(stall.QueingWorkers.Take(4), worker =>
            Assert.True(Vector3.Distance(worker.Transform.Position, stall.GetQueueSpot(worker)) < .3f));
        Assert.NotNull(stall.ServedFood);
    }

    [Theory]
    [InlineData(960)]
    [InlineData(1280)]
    [InlineData(1680)]
    public void Nobody_in_the_queue_is_cut_in_two_by_the_edge_of_the_picture(int width)
    {
        var (play, lunch) = Site.Open<TimeForBreakActivityController>("Lunch");
        Screen.Resize(width, 720);
        play.RunUntil(() => lunch.foodStall.QueingWorkers.Count == lunch.maxWorkersInScene, 60).Run(8);
        var places = lunch.foodStall.QueingWorkers.Select(static worker => worker.Transform.Position).ToList();
        Assert.DoesNotContain(places, position => MathF.Abs(Camera.Main!.RightEdge(position).X - position.X) < .4f);
        Assert.InRange(places.Count(position => Camera.Main!.RightEdge(position).X > position.X), 4, 5);
    }

    [Fact]
    public void A_dozen_workers_have_lunch_and_leave_although_seats_and_toilet_are_short()
    {
        var (play, lunch) = Site.Open<TimeForBreakActivityController>("Lunch");
        HashSet<WorkerAtLunch> seen = [];
        for (int second = 0; second < 400 && seen.Count(static worker => !worker.IsAlive) < 12; second++)
        {
            seen.UnionWith(lunch.WorkersAtLunch);
            if (lunch.foodStall.QueingWorkers is [var first, ..]) first.OnTap(new());
            foreach (var worker in lunch.WorkersAtLunch)
                if (worker.IsSittingBehindTable() && worker.IsHungry) worker.OnTap(new());
            play.Run(1);
        }
        Assert.Equal(12, seen.Count(static worker => !worker.IsAlive && worker.BitesTaken == 2 && worker.ToiletUsed));
    }

    [Fact]
    public void Those_who_find_no_seat_for_their_meal_wait_side_by_side()
    {
        var (play, lunch) = Site.Open<TimeForBreakActivityController>("Lunch");
        for (int second = 0; second < 60; second++)
        {
            if (lunch.foodStall.QueingWorkers is [var first, ..]) first.OnTap(new());
            play.Run(1);
        }
        var waiting = lunch.WorkersAtLunch.Where(static worker => worker.SnapPeg is null).ToList();
        Assert.Equal(2, waiting.Count);
        Assert.InRange(Vector3.Distance(waiting[0].Transform.Position, waiting[1].Transform.Position), .7f, 1.3f);
    }

    [Fact]
    public void A_worker_gets_his_bite_down_however_often_he_is_tapped()
    {
        var (play, lunch) = Site.Open<TimeForBreakActivityController>("Lunch");
        play.RunUntil(() => lunch.foodStall.ServedFood is not null);
        var eater = lunch.WorkersAtLunch[0];
        eater.GrabFoodFromFoodStall();
        play.RunUntil(() => eater.IsSittingBehindTable() && eater.HeldFood is not null);
        for (int i = 0; i < 8 && eater.BitesTaken == 0; i++)
        {
            eater.OnTap(new());
            play.Run(.5f);
        }
        Assert.Equal(1, eater.BitesTaken);
    }

    [Fact]
    public void Who_has_had_enough_makes_room_also_when_he_has_been_put_on_another_stool()
    {
        var (play, lunch) = Site.Open<TimeForBreakActivityController>("Lunch");
        play.RunUntil(() => lunch.foodStall.ServedFood is not null);
        var eater = lunch.WorkersAtLunch[0];
        eater.GrabFoodFromFoodStall();
        play.RunUntil(() => eater.BitesTaken == 1).Run(1);
        eater.OnTap(new());
        play.RunUntil(eater.IsFed).Run(.5f);
        var other = lunch.table.sitPegs.First(seat => seat.AttachedItem is null);
        play.Drag(eater.Name, other.Transform.Position + new Vector3(0, .8f, 0)).Run(.5f);
        Assert.Same(other, eater.SnapPeg);
        play.RunUntil(() => !eater.IsSittingBehindTable(), 12);
    }

    [Fact]
    public void Those_who_need_the_toilet_wait_side_by_side_until_it_is_their_turn()
    {
        var (play, lunch) = Site.Open<TimeForBreakActivityController>("Lunch");
        play.RunUntil(() => lunch.WorkersAtLunch.Count == 4, 60);
        List<WorkerAtLunch> people = [.. lunch.WorkersAtLunch];
        foreach (var one in people) one.GoUseToilet();
        play.RunUntil(() => lunch.toilet.OccupantDoingBusiness is not null).Run(3);

        var waiting = people.FindAll(static one => one.SnapPeg is null);
        Assert.Equal(3, waiting.Count);
        Assert.All(waiting, one => Assert.All(waiting, other =>
            Assert.True(one == other || Vector3.Distance(one.Transform.Position, other.Transform.Position) > .8f)));
        play.RunUntil(() => people.TrueForAll(static one => one.ToiletUsed), 120);
    }

    [Fact]
    public void Whoever_sits_behind_an_open_door_shuts_it_himself()
    {
        var (play, lunch) = Site.Open<TimeForBreakActivityController>("Lunch");
        var toilet = lunch.toilet;
        play.RunUntil(() => lunch.WorkersAtLunch.Count > 0);
        var sitter = lunch.WorkersAtLunch[0];
        sitter.GoUseToilet();
        play.RunUntil(() => toilet.Occupant == sitter && !toilet.IsOpen);
        // Before he has begun, so he gets no fright.
        toilet.DoorTapped();
        play.Run(2);
        Assert.True(toilet.IsOpen);
        play.RunUntil(() => toilet.OccupantDoingBusiness == sitter, 6).RunUntil(() => sitter.ToiletUsed);
    }

    [Fact]
    public void A_parasol_that_is_turned_slowly_is_heard_too()
    {
        const string Spin = "parasol_spin";
        var (play, _) = Site.Open<TimeForBreakActivityController>("Lunch");
        var parasol = Scenes.FindAll<SpinningParasol>().First();
        var position = Site.PixelOf(parasol.Transform.Position + new Vector3(0, 3.1f, 0));

        int pointerId = play.Press(position);
        play.Run(.1f);
        Assert.False(Sound.IsPlaying(Spin, parasol.Transform));
        play.Move(pointerId, position + new Vector2(30, 0), .5f);

        Assert.True(Sound.IsPlaying(Spin, parasol.Transform));
    }
}
