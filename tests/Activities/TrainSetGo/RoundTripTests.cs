using Mobbi.TrainSetGo;
using static Toybox.Activities.Tests.Journey;
using static Toybox.Activities.Tests.Yard;

namespace Toybox.Activities.Tests;

/// <summary>The whole play set at once, with nothing but fingers.</summary>
public sealed class RoundTripTests
{
    readonly PlaySession play = OpenAtFirstCarriage();

    public RoundTripTests()
    {
        play.Drag("Carriages", On(1, 0)).Run(2.5f).Drag("Bricks", On(2, 0)).Run(1);
        play.Tap("Done").Run(2);
    }

    static float Mud => Train.MudControllers.Sum(static mud => mud.CurrentDirtAmount);

    [Fact]
    public void A_train_is_built_driven_once_round_and_comes_home_as_it_was_left()
    {
        var bricks = Built;
        var conductor = play.Conductor();
        Assert.Equal(3, bricks.Count);

        // Stop halts it on the open line.
        play.Hold("Go", 4).Tap("Stop").Run(2.5f);
        Assert.Equal(0, Train.sSpeed);

        var stop = DriveOn<SceneController_PSTP>();
        var guest = stop.foodCounter!.tottleQueue[0];
        play.Tap("Bell").RunUntil(() => guest is { IsSitting: true, IsHoldingProp: true });

        DriveOn<SceneController_RAIL>();
        var tower = play.Find<PropTowerController>("Luggage tower");
        var porter = play.Find<TSG_Tottle>("Porter");
        play.RunUntil(() => tower.IsTowerDropped).Run(1).Tap("Porter").RunUntil(() => porter.IsHoldingLuggage).Run(.5f);
        play.Tap("Porter").RunUntil(() => tower.AllProps.Count == 5);

        // The pigs' puddle spares every second train.
        foreach (var mud in Train.MudControllers) mud.SetDirtAmount(1);
        var wash = DriveOn<SceneController_TWSH>();
        var visit = new WashVisit(play);
        for (int cart = 0; cart < 3; cart++) visit.Scrub(cart);
        for (int cart = 0; cart < 3; cart++) visit.Rinse(cart);
        play.RunUntil(() => wash.AllRinsesComplete && visit.IsBatteryShown).Run(3);
        visit.PlugIn();
        visit.Charge();
        Assert.True(visit.IsConfettiFlying);
        float left = Mud;

        DriveOn<SceneController_MKTR>();
        Assert.True(Train.IsBuildMode && conductor.IsAttachedToTrain);
        Assert.Equal(bricks, Built);
        Assert.Equal(left, Mud);
    }

    [Theory]
    [InlineData("Next station")]
    [InlineData("Previous station")]
    public void An_impatient_child_leaves_every_station_in_the_middle_and_finds_all_well_the_next_time(string arrow)
    {
        foreach (var mud in Train.MudControllers) mud.SetDirtAmount(.5f);
        var bricks = Built;
        var visited = new List<TrainStationController_TSG>();
        for (int stop = 0; stop < 8; stop++)
        {
            // Once to leave, and once more to skip the way.
            play.Tap(arrow).Run(3.6f).Tap(arrow).UntilParked().Run(1.5f);
            visited.Add(TheLine.ActiveTrainStation!);
            play.Tap(visited[^1] switch
            {
                SceneController_PSTP => "Bell",
                SceneController_RAIL => "Porter",
                SceneController_TWSH wash => wash.waterGun.Name,
                _ => "Done",
            }).Run(1);
        }
        Assert.Equal(4, visited.Distinct().Count());
        Assert.Equal(visited[..4], visited[4..]);
        Assert.Equal(bricks, Built);
        Assert.True(Mud >= 1.5f && play.Conductor().IsAttachedToTrain);
        // Somebody may just be on the toilet.
        Assert.All(Scenes.FindAll<TSG_Tottle>(), figure => play.RunUntil(() => figure.IsTouchable, atMost: 15));
    }

    [Fact]
    public void A_child_leaves_no_routines_behind()
    {
        var child = new TouchFuzzer(seed: 4);
        int early = play.CoroutinesAfter(child, 60);
        // Somebody may be busy at one of these times; what is left behind is there each time, and more of it.
        Assert.InRange(Enumerable.Range(0, 3).Min(_ => play.CoroutinesAfter(child, 150)), 0, early);
    }

    // Holds Go whenever it is there, and opens the barriers on the way.
    T DriveOn<T>() where T : TrainStationController_TSG
    {
        if (TheLine.ActiveTrainStation is not null) play.Tap("Next station").RunUntil(() => TheLine.ActiveTrainStation is null);
        while (TheLine.ActiveTrainStation is null)
        {
            Assert.True(Time.Now < 600);
            int pointerId = play.Run(1.2f).Press("Go");
            play.RunUntil(() => !TheLine.IsDrivingInterfaceShown, atMost: 60).Release(pointerId).Run(3);
            if (TheLine.ActiveTrainStation is not null) break;
            var barrier = Scenes.FindAll<Barrier_TSG>().Select(static barrier => barrier.Transform.Position)
                .MinBy(static position => Vector3.Distance(position, Train.Transform.Position));
            play.Tap(OnScreen(barrier + new Vector3(0, 2, 0))).RunUntil(() => TheLine.IsDrivingInterfaceShown);
        }
        return Assert.IsType<T>(TheLine.ActiveTrainStation);
    }
}
