using static Mobbi.PlayHouse.CabinetParts;

namespace Mobbi.PlayHouse;

/// <summary>Sink with two taps and soap foam. Food floats in it while being washed.</summary>
static class KitchenSink
{
    const float Width = 1.6f;

    static readonly Model basin = Model.Create(static mesh =>
    {
        Vector2[] bowl = [new(.36f, 0), new(.43f, .1f), new(.42f, .14f), new(.36f, .14f), new(.3f, .02f)];
        mesh.AddCounter(Width, Palette.Lagoon);
        using var _ = mesh.PushScale(x: 1.5f);
        mesh.SetPaint(Palette.Milk).AddRevolved(new(0, WorktopHeight, -.08f), segments: 32, edgeRadius: .03f, bowl);
        mesh.DrawWaterSurface(new(0, WorktopHeight + .07f, -.08f), radius: .36f, segments: 24);
    });

    static readonly Model tapFoot = Model.Create(static mesh =>
        mesh.SetPaint(FurnitureExtensions.Steel).AddCylinder(radius: .07f, height: .22f, edgeRadius: .02f, segments: 14));

    static readonly Clip bobbing = Clip.Loop("Bobbing", seconds: 2, static (pose, t) =>
    {
        pose.Move(Joint.Root, y: .03f * Curves.SineWave(t, .5f));
        pose.Rotate(Joint.Root, z: 7 * Curves.SineWave(t, .5f, phase: .25f));
    });

    /// <summary>Animator controller for food floating in the sink.</summary>
    static readonly AnimatorController floating =
        new("Floating", new AnimatorLayer("All", AnimatorState.Else(bobbing) with { SpeedParameter = "animSpeed" }))
        {
            Floats = ["animSpeed = 1"],
        };

    /// <summary>Adds the sink to the kitchen.</summary>
    public static SinkActivity AddTo(KitchenBuilder kitchen)
    {
        var sink = kitchen.AddActivity<SinkActivity>("Sink", basin, sound: "splash",
            x: -3.4f, Width, height: WorktopHeight + .1f, foodPosition: new(0, WorktopHeight + .08f, -.15f));
        sink.IsProcessingFood = true;
        sink.animator = sink.foodItemSnapParent.Object.AddAnimator(floating);
        sink.loopSource = kitchen.Scene.AddSoundSource("Running water", loop: "water_loop", volume: .6f);
        sink.suds = sink.Object.AddSuds<SudsMaster>(new(0, WorktopHeight + .12f, -.4f), columnCount: 4, width: .8f, bubbleSize: .3f);
        sink.faucets = [AddFaucet(sink, x: -.4f, Palette.Poppy), AddFaucet(sink, x: .4f, Palette.Ocean)];
        return sink;
    }

    static Faucet AddFaucet(SinkActivity sink, float x, Colour knob)
    {
        var (tap, jet) = sink.Object.AddTap("Faucet", new(x, WorktopHeight + .2f, .36f), knob, jetLength: .42f, yaw: x * 50);
        tap.AddChild("Foot", new(0, -.2f, 0)).WithModel(tapFoot);
        var faucet = tap.Add<Faucet>();
        faucet.animator = jet;
        faucet.suds = sink.suds;
        return faucet;
    }
}
