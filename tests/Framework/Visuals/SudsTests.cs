using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class SudsTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    [Fact]
    public void Suds_rise_at_once_with_the_speeds_of_the_latest_start()
    {
        var suds = AddSuds();
        var emitters = suds.sudsEmitters;

        suds.StartSuds(raiseSpeed: 5, wobbleSpeed: 1);
        suds.StartSuds(raiseSpeed: 10, wobbleSpeed: 1);
        play.Wait(2 * Time.FrameSeconds);
        Assert.Equal(1, emitters[1].RaiseSpeed);
        Assert.Equal(.67f, emitters[1].BobSpeed);

        play.Wait(.4f);
        Assert.InRange(emitters[0].GetAllInChildren<SpriteRenderer>().Count(renderer => renderer.IsEnabled), 2, 5);
    }

    [Fact]
    public void Suds_change_their_speed_gradually()
    {
        var suds = AddSuds();
        var emitters = suds.sudsEmitters;
        suds.StartSuds(raiseSpeed: 10, wobbleSpeed: 1);
        play.Wait(.4f);

        suds.SetSudsRaisingSpeed(2);
        play.Wait(.1f);
        Assert.InRange(emitters[0].RaiseSpeed, .5f, .99f);

        play.Wait(2);
        Assert.Equal(.2f, emitters[0].RaiseSpeed, .01f);
    }

    [Fact]
    public void Suds_that_were_disposed_cannot_rise_again()
    {
        var suds = AddSuds();
        suds.StartSuds(raiseSpeed: 10, wobbleSpeed: 1);
        play.Wait(.5f);

        suds.StopSuds(disposeSuds: true);
        play.Wait(Time.FrameSeconds);
        Assert.Empty(suds.GetAllInChildren<SpriteRenderer>());

        var log = new LogRecorder();
        suds.StartSuds(raiseSpeed: 5, wobbleSpeed: 1);
        play.Wait(2 * Time.FrameSeconds);
        Assert.Contains("No particles in MobbiSudsEmitter! Did you Init()?", log.Lines);
    }

    MobbiSuds AddSuds()
    {
        var bubble = new SceneObject(name: "Bubble", isActive: false);
        bubble.Add<SpriteRenderer>();
        var bath = new SceneObject(name: "Bath");
        MobbiSudsEmitter[] emitters = [.. Enumerable.Range(0, 2)
            .Select(_ => bath.AddChild("Column").Add<MobbiSudsEmitter>(emitter => emitter.sudParticlePrefab = bubble))];
        var suds = bath.Add<MobbiSuds>(suds => suds.sudsEmitters = emitters);
        suds.Init();
        return suds;
    }
}
