namespace Mobbi.ConstructionSite.Tests;

public sealed class WholeLunchBreakTests : LunchFixture
{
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
}
