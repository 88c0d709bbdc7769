using static Toybox.AnimatorState;
using static Toybox.Curves;
using static Toybox.Toys.Motion.Envelopes;

namespace Mobbi.NumberTrain;

/// <summary>3D model and animations of the rainbow that the engine's funnel emits.</summary>
static class FunnelRainbow
{
    /// <summary>Joint that moves the rainbow's left cloud.</summary>
    public const Joint LeftCloud = Joint.ArmLeft;

    /// <summary>Joint that moves the rainbow's right cloud.</summary>
    public const Joint RightCloud = Joint.ArmRight;

    /// <summary>Joint that moves the rainbow's coloured arc.</summary>
    public const Joint ColouredArc = Joint.Body;

    /// <summary>Horizontal distance of each cloud from the centre of the rainbow, in units.</summary>
    const float FootX = 1.45f;

    static readonly Colour[] bands = [Palette.Plum, Palette.Sky, Palette.Lime, Palette.Honey, Palette.Carrot, Palette.Poppy];

    static readonly Clip appearing = Clip.Once(TrainRainbow.Start, seconds: 1.3f, static (pose, t) =>
    {
        SetScale(pose, RightCloud, EaseOutBack(t, duration: .5f));
        SetScale(pose, ColouredArc, EaseOutBack(t - .25f, duration: .8f));
        SetScale(pose, LeftCloud, EaseOutBack(t - .6f, duration: .5f));
    });

    static readonly Clip leaving = Clip.Once(TrainRainbow.End, seconds: .9f, static (pose, t) =>
    {
        SetScale(pose, RightCloud, 1 - Rise(t, 0, .4f));
        SetScale(pose, ColouredArc, 1 - Rise(t, .1f, .65f));
        SetScale(pose, LeftCloud, 1 - Rise(t, .45f, .9f));
    });

    /// <summary>
    /// 3D model of a rainbow with a cloud at each end. Its first animation starts automatically, and the trigger "End" starts the last one.
    /// </summary>
    public static Toy RainbowToy { get; } = new()
    {
        Name = "Rainbow",
        RiggedModel = CreateRig(),
        CollisionShapes = [],
        Controller = CreateController(),
    };

    static AnimatorController CreateController()
    {
        var leavingState = WhenTriggered("End", leaving) with { HoldSeconds = float.PositiveInfinity };
        var appearingState = Else(appearing) with { HoldSeconds = float.PositiveInfinity, BlendSeconds = 0 };
        return new("Rainbow", new AnimatorLayer("All", leavingState, appearingState)) { Triggers = ["End"] };
    }

    static void SetScale(Pose pose, Joint joint, float size)
    {
        float scale = MathF.Max(size, .01f);
        pose.Scale(joint, scale, scale, scale);
    }

    static RiggedModel CreateRig()
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(ColouredArc, Joint.Root, default);
        model.AddPart(ColouredArc, Model.Create(DrawColouredArc));
        AddCloud(RightCloud, FootX);
        AddCloud(LeftCloud, -FootX);
        return model;

        void AddCloud(Joint joint, float x)
        {
            model.AddBone(joint, Joint.Root, new(x, 0, -.05f));
            model.AddPart(joint, Model.Create(DrawCloud));
        }
    }

    static void DrawColouredArc(MeshBuilder mesh)
    {
        for (int i = 0; i < bands.Length; i++)
        {
            float radius = 1.1f + .13f * i;
            var directions = Angle.DirectionsBetween(0, 180, mesh.GetStepCount(22, min: 10));
            Vector3[] arc = [.. directions.Select(direction => new Vector3(direction * radius, 0))];
            mesh.SetPaint(bands[i].WithGloss(.4f));
            mesh.AddTube(radius: .075f, segments: 8, arc);
        }
    }

    static void DrawCloud(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.2f));
        // Centre (X, Y, Z) and radius (W) of each ball of the cloud.
        ReadOnlySpan<Vector4> balls =
            [new(0, .05f, 0, .36f), new(-.36f, -.04f, 0, .26f), new(.36f, -.03f, 0, .27f), new(.1f, .2f, .05f, .28f)];
        mesh.AddMetaballs(balls, blendDistance: .08f, detail: 8);
    }
}
