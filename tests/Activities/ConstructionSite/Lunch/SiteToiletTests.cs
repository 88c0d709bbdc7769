namespace Mobbi.ConstructionSite.Tests;

public sealed class SiteToiletTests : LunchFixture
{
    [Fact]
    public void Workers_wait_side_by_side_for_the_toilet()
    {
        const float MinDistance = .8f;
        var workers = SendAllToToilet();
        play.WaitUntil(() => controller.toilet.OccupantDoingBusiness is not null).Wait(3);

        var positions = workers.Where(static worker => worker.SnapPeg is null).Select(static worker => worker.Transform.Position).ToList();

        Assert.Equal(3, positions.Count);
        foreach (var (i, position) in positions.Index())
            Assert.All(positions.Skip(i + 1), other => Assert.True(Vector3.Distance(position, other) > MinDistance));
    }

    [Fact]
    public void All_workers_who_wait_for_the_toilet_get_their_turn()
    {
        var workers = SendAllToToilet();
        play.WaitUntil(() => workers.TrueForAll(static worker => worker.ToiletUsed), timeout: 120);
    }

    List<WorkerAtLunch> SendAllToToilet()
    {
        play.WaitUntil(() => controller.WorkersAtLunch.Count == 4, timeout: 60);
        List<WorkerAtLunch> workers = [.. controller.WorkersAtLunch];
        foreach (var worker in workers) worker.GoUseToilet();
        return workers;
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
