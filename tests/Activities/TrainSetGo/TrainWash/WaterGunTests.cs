using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Mobbi.TrainSetGo.Tests.TrainRide;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests for the water gun of the train wash in the hands of the worker.</summary>
public class WaterGunTests
{
    [Fact]
    public void The_water_runs_while_its_holder_is_pressed()
    {
        var playthrough = new WashPlaythrough(mud: [.5f]);
        var play = playthrough.Play;
        var gun = playthrough.Wash.waterGun;
        playthrough.Fetch(gun);

        var finger = playthrough.TouchWorker();
        play.WaitUntil(() => gun.waterStream.IsActive).Wait(3);
        Assert.True(gun.waterStream.IsActive);

        finger.Lift().Wait(.1f);
        Assert.False(gun.waterStream.IsActive);
        Assert.False(Sound.IsPlaying(SFX.tsg_water_hose_spraycar_loop));
    }

    [Fact]
    public void The_water_continues_when_the_gun_is_dragged_away_from_its_holder()
    {
        var playthrough = new WashPlaythrough(mud: [.5f]);
        var play = playthrough.Play;
        var gun = playthrough.Wash.waterGun;
        playthrough.Fetch(gun);
        var fingerOnWorker = playthrough.TouchWorker();
        play.WaitUntil(() => gun.waterStream.IsActive);

        var fingerOnGun = play.Touch(gun.Name).MoveTo(Screen.Size / 2);
        fingerOnWorker.Lift().Wait(1);
        Assert.True(gun.waterStream.IsActive);
        Assert.False(gun.IsAttached);

        fingerOnGun.Lift().Wait(1);
        Assert.False(gun.waterStream.IsActive);
    }

    [Fact]
    public void The_worker_also_sprays_when_the_gun_is_pressed_and_keeps_clear_of_other_figures()
    {
        var playthrough = new WashPlaythrough(mud: [1, 1, 1]);
        var play = playthrough.Play;
        var gun = playthrough.Wash.waterGun;
        var worker = playthrough.Worker;
        var bystander = play.Find("Splasher").Transform;
        bystander.Position = (Train.Transform.Position with { Y = 0 }) + new Vector3(1.7f, 0, -4.2f);
        playthrough.Fetch(gun);
        var finger = play.Touch(gun.Name);
        play.WaitUntil(() => gun.waterStream.IsActive).Wait(2);
        Assert.True(gun.waterStream.IsActive);
        Assert.True(Vector3.Distance(bystander.Position, worker.Transform.Position) > 1.3f);
        Assert.InRange(Vector3.Distance(Train.Transform.Position with { Y = 0 }, worker.Transform.Position), 4, 4.9f);
        finger.Lift().Wait(.1f);

        Assert.False(gun.waterStream.IsActive);
    }
}
