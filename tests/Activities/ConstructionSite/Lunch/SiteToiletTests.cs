namespace Mobbi.ConstructionSite.Tests;

public sealed class SiteToiletTests : LunchFixture
{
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
}
