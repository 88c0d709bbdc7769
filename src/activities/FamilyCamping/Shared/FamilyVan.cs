using static Toybox.AnimatorState;
using static Toybox.Timing;

namespace Mobbi.FamilyCamping;

/// <summary>The turquoise camper, with a window for each of the family and a roof that opens like the lid of a lunch box.</summary>
sealed class FamilyVan
{
    /// <summary>In the units of toys.</summary>
    public const float Front = 4.9f, Back = -4.7f, High = 5.15f, Wide = 3.1f;

    const float Sill = 2.2f, WheelRadius = .86f;

    static readonly Colour turquoise = new(0x19BDB8);
    static readonly float[] axles = [-2.9f, 3.1f];

    static readonly AnimatorController moves = new("Family van", new AnimatorLayer("All",
        On("accelerate", Clip.Once("Spurting", 1.5f, (pose, t) => Rear(pose, Keys(t, 0, 0, .15f, -.25f, .5f, 1, 1, .8f, 1.3f, -.12f, 1.5f, 0)))),
        On("offscreen", Clip.Once("Leaving", 1.3f, (pose, t) => Rear(pose, Keys(t, 0, 0, .3f, .6f, 1.3f, .3f)))),
        On("idle", Clip.Once("Settling", .1f, static (_, _) => { })),
        While("isDriving", Clip.Loop("Driving", 2, (pose, t) =>
        {
            pose.Move(Joint.Body, y: .07f * Swing(t, 3) + .05f * Swing(t, 1));
            pose.Turn(Joint.Body, x: .8f * Swing(t, 1.5f));
        })),
        Else(Clip.Loop("Parked", 1, static (_, _) => { }))))
    {
        Bools = ["isDriving"],
        Triggers = ["accelerate", "offscreen", "idle"],
    };

    static readonly Toy body = new() { Name = "Van", Puppet = Bodywork.Vehicle(DrawBody), Moves = moves };
    static readonly Model wheel = Model.Of(builder => builder.Wheel(WheelRadius, .62f, Palette.Honey)), lid = Model.Of(DrawLid);

    /// <summary>Puts it up, heading to the right.</summary>
    public FamilyVan(Scene scene, Vector3 at)
    {
        Object = scene.Add(body, at, yaw: 90);
        var joints = Object.Get<PuppetRenderer>()!;
        Cabin = joints[Joint.Body]!;
        Top = Part(Cabin.Object.Child("Hinge", new(-Wide / 2, High - .1f, 0), new(0, 90, 0)), "Top", lid, default);
        foreach (float axle in axles)
            foreach (float side in (float[])[-1, 1])
                Wheels.Add(Part(joints[Joint.Root]!.Object, "Wheel", wheel, new(side * 1.4f, WheelRadius, axle)));
    }

    public SceneObject Object { get; }

    /// <summary>What rides along hangs here: z is ahead, x is toward the viewer.</summary>
    public Transform Cabin { get; }

    public Transform Top { get; }

    public List<Transform> Wheels { get; } = [];

    /// <summary>Seats the family, turned a little to the viewer. Children sit higher.</summary>
    public SceneObject[] Board(AnimatorController moves) =>
    [
        .. Family.All.Select((look, i) =>
            Object.Scene.AddCamper(look, moves, new(.15f, look.Age.IsChild ? 1.6f : 1.4f, 3.05f - 1.85f * i), i == 0 ? 22 : 42, Cabin)),
    ];

    static Transform Part(SceneObject on, string name, Model model, Vector3 at)
    {
        var part = on.Child(name, at);
        part.With<ModelRenderer>().Model = model;
        return part.Transform;
    }

    // Up on the back wheels.
    static void Rear(Pose pose, float much)
    {
        pose.Turn(Joint.Root, x: -11 * much);
        pose.Move(Joint.Root, y: .55f * MathF.Abs(much), z: 1.6f * much);
    }

    static void DrawBody(MeshBuilder builder)
    {
        builder.Coach(Back, Front, Palette.Milk, null, axles, [(2.2f, Front), (.35f, 2.02f), (-1.5f, .17f), (-4.35f, -1.68f)], Wide, High, Sill);
        builder.Paint = turquoise;
        builder.Cutout(builder.Arched(.2f, Bodywork.Low - .05f, 1.02f, axles, new(Back - .06f, Sill - .08f), new(Front + .08f, Sill - .08f)),
            Wide + .1f, .16f);
        builder.Paint = Palette.Carrot;
        using (builder.At(.1f, Sill - .3f, 0)) builder.Box(new(Front - Back + .22f, .17f, Wide + .18f), .07f);
        builder.Signs(.1f, 1.15f, Wide + .14f, side =>
        {
            side.Paint = Palette.Milk;
            side.Cutout(side.Closed(.08f, new(-1.1f, -.36f), new(.5f, -.36f), new(-.3f, .5f)), .1f, .04f);
            side.Paint = Palette.Honey;
            side.Cutout(Outline.Circle(new(.72f, .1f), .32f, 16), .1f, .04f);
        });
        builder.SteeringWheel(Front - .85f, 2.35f);
        builder.Face(Front + .14f, 1.45f, 1, Palette.Milk, size: .34f);
        builder.TailLamps(Back - .05f, 1.5f, 1.2f);
        builder.Bumper(Back - .1f, .75f, Wide - .2f, Palette.Milk);
        builder.Paint = Palette.Milk.Mix(Palette.Night, .4f);
        builder.Tube(.13f, 8, new(Back + .4f, .5f, -1), new(Back - .55f, .5f, -1));
        // Sleeping bags are strapped to the back.
        foreach (var (y, colour) in new[] { (1.55f, Palette.Poppy), (2.4f, Palette.Honey), (3.25f, Palette.Plum) })
        {
            builder.Paint = colour.Shine(.2f);
            builder.Tube(.45f, 12, new(Back - .42f, y, -.85f), new(Back - .42f, y, .85f));
        }
    }

    // From its hinge along z across the van; x is toward the back.
    static void DrawLid(MeshBuilder builder)
    {
        builder.Paint = turquoise;
        using (builder.At(.08f, 0, Wide / 2)) builder.Block(new(Front - Back - .15f, .5f, Wide + .25f), .24f, 3);
        builder.Paint = Palette.Carrot;
        foreach (float z in (float[])[.3f, Wide - .3f])
            builder.Tube(.08f, 7, new(-3.7f, .4f, z), new(-3.5f, .72f, z), new(-3, .75f, z), new(3.3f, .75f, z), new(3.8f, .72f, z), new(4, .4f, z));
    }
}
