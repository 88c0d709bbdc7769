using static Toybox.AnimatorState;

namespace Mobbi.DoctorDoctor;

/// <summary>Extension method that adds the height check to the check-up scene.</summary>
static class HeightChartSetup
{
    const float ChartScale = 2.4f;
    const float FallSeconds = .8f;

    static readonly Clip appearing = Clip.Once("Appear", seconds: 1.8f, DropChart) with { Events = [(FallSeconds, "Landed")] };

    /// <summary>Animator controller of the height chart, which drops into the room and bounces.</summary>
    static readonly AnimatorController chartController = CanvasAnimations.CreateController("Height chart",
        WhenTriggered("Appear", appearing) with { BlendSeconds = 0 },
        Else(ObjectClips.Resting));

    /// <summary>Adds the height chart with its measuring stick, and the doctor who pushes it away after the height check.</summary>
    public static void AddHeightChart(this CheckUpScene scene, CheckupOption option)
    {
        Vector3 chartPosition = new(-.5f, 0, .3f);
        var controller = scene.Add<CheckupHeightController>();
        controller.option = option;
        controller.correctHeightRange = new(2.5f, 3.05f);
        var chart = scene.Add("Height chart", chartPosition, scale: ChartScale, parent: controller.Transform);
        controller.measuringGroup = chart.Transform;
        AddChartBricks(scene, controller, chart);
        AddMeasuringStick(scene, controller, chart);

        controller.disappearSmoke = scene.Add(ParticleEffect.Stars, chartPosition.Add(y: 2), scale: 1.6f).Require<ParticleSystem>();
        controller.pushingPosition = scene.AddMarker("Chart pushing position", chartPosition.Add(x: 3.3f));
        controller.doctor = scene.AddFigure<CheckupDoctor>(CharacterId.Wennet, CheckUpScene.OffscreenPosition, isDraggable: false);
        controller.doctor.exitPoint = scene.AddMarker("Doctor exit point", default);
    }

    static void AddChartBricks(CheckUpScene scene, CheckupHeightController controller, SceneObject chart)
    {
        var fallingPart = AddUnscaledChild(chart).AddChild("Falling");
        controller.measuringChartAnimator = fallingPart.AddCanvasAnimator(chartController);
        fallingPart.Add<HeightBricks>();
        var bricks = scene.AddModel("Bricks", HeightModels.DrawChart, parent: fallingPart.Transform);
        controller.measuringChart = bricks.WithBoxCollider(new(1.6f, 4.6f, .8f), new(0, 2.3f, 0)).Transform.AddTapInput();
        controller.upArrow = AddArrow("Up arrow", 3.3f, angle: 0, Palette.Leaf);
        controller.downArrow = AddArrow("Down arrow", 1.5f, angle: 180, Palette.Carrot);

        MobbiTouchInput AddArrow(string name, float y, float angle, Colour colour)
        {
            Vector3 position = new(1.95f, y, -.3f);
            var arrow = scene.AddModel(name, mesh => HeightModels.DrawArrow(mesh, angle, colour), position, fallingPart.Transform);
            return arrow.WithBoxCollider(new(1.6f, 1.7f, .5f)).AddTapResponse(sound: "brick_click").Transform.AddTapInput();
        }
    }

    static void AddMeasuringStick(CheckUpScene scene, CheckupHeightController controller, SceneObject chart)
    {
        var pivot = chart.AddChild("Stick");
        controller.measuringStickPivot = pivot.Transform;
        var stick = scene.AddModel("Measuring stick", HeightModels.DrawHeightMarker, parent: AddUnscaledChild(pivot).Transform);
        controller.measuringStick = stick.WithBoxCollider(new(2.9f, .9f, 1.4f), new(-.45f, .1f, 0)).Add<MobbiTouchInput>();
    }

    static void DropChart(Pose pose, float t)
    {
        const float StartHeight = 10;
        const float SquaredFallSeconds = .64f;
        pose.Move(Joint.Root, y: StartHeight * MathF.Max(0, 1 - t * t / SquaredFallSeconds));
        if (t > FallSeconds) pose.Squash(Joint.Root, .25f * Curves.DampedOscillation(t - FallSeconds));
    }

    /// <summary>
    /// Adds a child object that cancels out the scale of the height chart, so that models can be attached at their normal size.
    /// </summary>
    static SceneObject AddUnscaledChild(SceneObject scaledObject) => scaledObject.AddChild("Toy size", scale: 1 / ChartScale);
}
