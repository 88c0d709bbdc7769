using static Mobbi.TrainSetGo.Tests.TrainRide;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests for touches at the train wash, where the tools stand in front of a train that can also be dragged.</summary>
public class WashTouchTests
{
    [Fact]
    public void Everything_at_the_wash_can_be_touched_in_a_narrow_window()
    {
        var playthrough = new WashPlaythrough(mud: [1, 1, 1]);
        var play = playthrough.Play;
        Screen.Resize(width: 1024, height: 768);
        play.Wait(2);
        var signal = play.Find<Light_TWSH>("Signal");
        string[] names = ["Signal", "Bucket", "Bubble machine", "Wash cloth", "Cloths", "Shower", "Roller", "Puddle",
            "Fisher", "Splasher", "Washer", "Water gun", "Charger", "Charge station", "Brush"];
        foreach (string name in names) play.Tap(name);
        play.Tap("Bucket");

        Assert.True(playthrough.Wash.bucket.waterParticle.IsPlaying);
        Assert.Equal(signal.lightsOffTexture, signal.spriteRenderer!.Texture);
    }

    [Fact]
    public void A_touch_slightly_beside_a_tool_takes_the_tool_and_not_the_train_behind_it()
    {
        var play = new WashPlaythrough(mud: [1, 1, 1]).Play;
        var (nearestTool, miss) = FindMissBesideTool();
        float parkedPosition = Train.sSplinePosition;
        play.Touch(miss).MoveTo(miss + new Vector2(300, 100), seconds: 1);

        Assert.True(nearestTool.IsDragging);
        Assert.Equal(parkedPosition, Train.sSplinePosition);
    }

    // Searches in growing circles around each tool for a pixel that shows the train. Returns the first match and its tool.
    static (WashTool Tool, Vector2 Pixel) FindMissBesideTool()
    {
        const int RadiusStep = 8;
        const int MaxRadius = 96;
        foreach (var tool in Scenes.FindAll<WashTool>())
        {
            var centre = OnScreen(tool.Transform.Position + Vector3.UnitY);
            for (int radius = RadiusStep; radius <= MaxRadius; radius += RadiusStep)
            {
                foreach (var direction in Angle.Directions(16))
                {
                    var pixel = centre + radius * direction;
                    if (IsTrainAt(pixel)) return (tool, pixel);
                }
            }
        }
        throw new InvalidOperationException("No tool is in front of the train.");
    }

    static bool IsTrainAt(Vector2 pixel) =>
        Pointers.FindHits(pixel) is [var top, ..] && Pointers.FindListener<IDragListener>(top.Object) == Train.Object;

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    [InlineData(1440, 720)]
    public void Taps_slightly_beside_the_rotor_do_not_move_the_train(int width, int height)
    {
        var playthrough = new WashPlaythrough(mud: [1]);
        Screen.Resize(width, height);
        playthrough.Play.Wait(2);
        foreach (var direction in Angle.Directions(16))
            playthrough.Play.Tap(playthrough.Wash.chargeStation.fan!.Position
                + new Vector3(direction * ChargeShapes.RotorRadius * 1.6f, 0));
        playthrough.Play.Wait(3);

        Assert.Equal(playthrough.Wash, MainScene.ActiveTrainStation);
    }

    [Fact]
    public void Dragging_a_brush_that_is_in_use_does_not_move_the_train()
    {
        var playthrough = new WashPlaythrough(mud: [1, 1, 1]);
        var play = playthrough.Play;
        var worker = playthrough.Worker;
        playthrough.Fetch(playthrough.Wash.brush);
        playthrough.TapTrain();
        play.WaitUntil(() => !worker.IsTouchable);
        float parkedPosition = Train.sSplinePosition;
        play.Touch(playthrough.Wash.brush.Name).MoveTo(Screen.Size / 2, seconds: .5f).Lift().Wait(1);

        Assert.Equal(parkedPosition, Train.sSplinePosition);
        Assert.Equal(playthrough.Wash, MainScene.ActiveTrainStation);
    }

    [Fact]
    public void A_figure_cannot_take_a_tool_after_the_train_has_left()
    {
        var playthrough = new WashPlaythrough(mud: [1]);
        var play = playthrough.Play;
        var charger = playthrough.Wash.charger;
        playthrough.WaitForWorker();
        playthrough.Worker.Transform.Position = charger.Transform.Position with { Y = 0 } + new Vector3(-2.5f, 0, 2);
        Train.AccelerateBackwards();
        play.WaitUntil(() => MainScene.ActiveTrainStation is null);
        // The camera moves with the train, so the drag has to be fast.
        play.Touch(charger.Name).MoveTo(playthrough.Worker.HoseHoldPoint!.Transform.Position, seconds: .1f).Lift();
        Assert.False(charger.IsAttached);
        Train.Brake();
        play.Wait(3.5f);
        Train.FastForward();
        play.WaitUntilParked();
        playthrough.PlugIn();

        Assert.True(charger.IsAttached);
    }
}
