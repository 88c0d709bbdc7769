using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.FamilyCamping;

/// <summary>The family's turquoise camper van, with a sleeping compartment above the cab and a roof that opens like a lid.</summary>
sealed class FamilyVan
{
    /// <summary>Z coordinate of the windscreen, in toy units.</summary>
    public const float Front = 4.9f;

    /// <summary>Z coordinate of the back, in toy units.</summary>
    public const float Back = -4.7f;

    /// <summary>Height of the roof, in toy units.</summary>
    public const float Height = 5.15f;

    /// <summary>Width of the body, in toy units.</summary>
    public const float Width = 3.1f;

    const float Sill = 2.2f;
    const float WheelRadius = .86f;
    const float WindowBack = -3.6f;
    const float WindowFront = 2.1f;
    const float Nose = Front + .75f;

    static readonly Colour turquoise = new(0x19BDB8);
    static readonly float[] axles = [-2.9f, 3.1f];

    static readonly AnimatorController moves = new("Family van", new AnimatorLayer("All",
        WhenTriggered("accelerate", Clip.Once("Spurting", 1.5f,
            (pose, t) => ApplyPitch(pose, InterpolateKeys(t, 0, 0, .15f, -.25f, .5f, 1, 1, .8f, 1.3f, -.12f, 1.5f, 0)))),
        WhenTriggered("offscreen",
        Clip.Once("Leaving", 1.3f, (pose, t) => ApplyPitch(pose, InterpolateKeys(t, 0, 0, .3f, .6f, 1.3f, .3f)))),
        WhenTriggered("idle", Clip.Once("Settling", .1f, static (_, _) => { })),
        While("isDriving", Clip.Loop("Driving", 2, (pose, t) =>
        {
            pose.Move(Joint.Body, y: .07f * SineWave(t, 3) + .05f * SineWave(t, 1));
            pose.Rotate(Joint.Body, x: .8f * SineWave(t, 1.5f));
        })),
        Else(Clip.Loop("Parked", 1, static (_, _) => { }))))
    {
        Bools = ["isDriving"],
        Triggers = ["accelerate", "offscreen", "idle"],
    };

    static readonly Toy body = new() { Name = "Van", RiggedModel = Bodywork.CreateVehicleRig(DrawBody), Controller = moves };
    static readonly Model wheel = Model.Create(mesh => mesh.AddWheel(WheelRadius, .62f, Palette.Honey));
    static readonly Model lid = Model.Create(DrawRoof);

    /// <summary>Adds the van to a scene, facing right.</summary>
    public FamilyVan(Scene scene, Vector3 position)
    {
        Object = scene.Add(body, position, yaw: 90);
        Cabin = Object.Require(Joint.Body);
        var hinge = Cabin.Object.AddChild("Hinge", new(-Width / 2, Height - .1f, 0), new(0, 90, 0));
        Top = AddPart(hinge, "Top", lid, default);
        // This light brightens the faces, which are in the shadow of the roof.
        Cabin.Object.AddChild("Lamp", new(2.6f, 3.6f, -.6f)).Add<Glow>(static lamp =>
        {
            lamp.Colour = Palette.Milk;
            lamp.Radius = 0;
            lamp.Range = 5;
        });
        foreach (float axle in axles)
            foreach (float side in (float[])[-1, 1])
                Wheels.Add(AddPart(Object.Require(Joint.Root).Object, "Wheel", wheel, new(side * 1.4f, WheelRadius, axle)));
    }

    public SceneObject Object { get; }

    /// <summary>Parent of the passengers and the load. The z axis points forward, and the x axis toward the camera.</summary>
    public Transform Cabin { get; }

    /// <summary>Roof of the van. Rotate it around its x axis to open it.</summary>
    public Transform Top { get; }

    public List<Transform> Wheels { get; } = [];

    /// <summary>Adds the family on the seats, turned slightly toward the camera. The seats of the children are higher.</summary>
    public SceneObject[] AddFamily(AnimatorController moves) => [.. Family.All.Select((appearance, i) =>
    {
        float height = appearance.Age.IsChild ? 1.6f : 1.4f;
        Vector3 seat = new(.15f, height, 3.05f - 1.85f * i);
        bool isDriver = i == 0;
        return Object.Scene.AddCamper(appearance, moves, seat, yaw: isDriver ? 22 : 42, Cabin);
    })];

    static Transform AddPart(SceneObject parent, string name, Model model, Vector3 position)
    {
        var part = parent.AddChild(name, position);
        part.Add<ModelRenderer>().Model = model;
        return part.Transform;
    }

    // Rotates the van so that it rears up on its back wheels.
    static void ApplyPitch(Pose pose, float amount)
    {
        pose.Rotate(Joint.Root, x: -11 * amount);
        pose.Move(Joint.Root, y: .55f * MathF.Abs(amount), z: 1.6f * amount);
    }

    static void DrawBody(MeshBuilder mesh)
    {
        mesh.AddCoachBody(Back, Front, Palette.Milk, roof: null, axles, [(2.35f, Front), (WindowBack, WindowFront)], Width, Height, Sill);
        DrawLivingArea(mesh);
        mesh.Paint = turquoise;
        var band = mesh.BodyOutline(.2f, Bodywork.UndersideHeight - .05f, 1.02f, axles, new(Back - .06f, Sill - .08f),
            new(Front + .08f, Sill - .08f));
        mesh.AddExtruded(band, Width + .1f, .16f);
        mesh.AddSlab(Width - .1f, .6f, .35f, new(Front - .6f, Bodywork.UndersideHeight - .05f), new(Nose, Bodywork.UndersideHeight - .05f),
            new(Nose - .05f, Sill - .15f), new(Front - .6f, Sill + .2f));
        mesh.Paint = Palette.Carrot;
        using (mesh.PushTransform(.1f, Sill - .3f, 0)) mesh.AddBox(new(Front - Back + .22f, .17f, Width + .18f), .07f);
        mesh.AddSigns(.1f, 1.15f, Width + .14f, side =>
        {
            side.Paint = Palette.Milk;
            side.AddExtruded(side.RoundedOutline(.08f, new(-1.1f, -.36f), new(.5f, -.36f), new(-.3f, .5f)), .1f, .04f);
            side.Paint = Palette.Honey;
            side.AddExtruded(Outline.Circle(new(.72f, .1f), .32f, 16), .1f, .04f);
        });
        mesh.AddTiltedSteeringWheel(Front - .85f, 2.35f);
        mesh.AddFront(Nose, 1.35f, .9f, Palette.Milk, size: .34f);
        mesh.AddTailLamps(Back - .05f, 1.5f, 1.2f);
        mesh.AddBumper(Back - .1f, .75f, Width - .2f, Palette.Milk);
        mesh.Paint = Palette.Milk.Mix(Palette.Night, .4f);
        mesh.AddTube(.13f, 8, new(Back + .4f, .5f, -1), new(Back - .55f, .5f, -1));
        // Sleeping bags on the back.
        foreach (var (y, colour) in new[] { (1.55f, Palette.Poppy), (2.4f, Palette.Honey), (3.25f, Palette.Plum) })
        {
            mesh.Paint = colour.WithGloss(.2f);
            mesh.AddTube(.45f, 12, new(Back - .42f, y, -.85f), new(Back - .42f, y, .85f));
        }
    }

    // Draws the details that distinguish a camper van from a bus: bunting on the wall behind the family, curtains, an awning and a ladder.
    static void DrawLivingArea(MeshBuilder mesh)
    {
        const float Side = -Width / 2;
        const float Stripe = .56f;
        mesh.Paint = Palette.Honey.Mix(Palette.Milk, .45f).WithGlow(.35f, coloured: true) with { AlwaysLit = 255 };
        using (mesh.PushTransform((Back + WindowFront) / 2 + .15f, Bodywork.UndersideHeight + .2f, -Side - .26f))
            mesh.AddStandingBox(new(WindowFront - Back, Height - Bodywork.UndersideHeight - .3f, .1f), .03f, steps: 1);
        Colour[] flags = [Palette.Ocean, Palette.Poppy, Palette.Leaf, Palette.Plum];
        for (int i = 0; i < 8; i++)
        {
            mesh.Paint = flags[i % flags.Length].WithGlow(.3f, coloured: true) with { AlwaysLit = 255 };
            using (mesh.PushTransform(WindowBack + .4f + .7f * i, 4 - .3f * Arc(i, -1, 8), -Side - .35f))
                mesh.AddExtruded(mesh.RoundedOutline(.04f, new(0, -.55f), new(.27f, 0), new(-.27f, 0)), .04f, .01f);
        }
        mesh.Paint = Palette.Poppy.Mix(Palette.Milk, .2f).WithGloss(.1f);
        foreach (var (edge, inward) in new[] { (WindowBack, 1), (WindowFront, -1) })
            using (mesh.PushTransform(edge, 0, Side + .02f))
            {
                Vector2[] cloth = [new(0, Sill), new(.3f * inward, Sill), new(.16f * inward, 3.1f), new(.75f * inward, Height - .4f),
                    new(0, Height - .4f)];
                if (inward < 0) Array.Reverse(cloth);
                mesh.AddExtruded(mesh.RoundedOutline(.08f, cloth), .14f, .05f);
            }
        for (int i = 0; i < 11; i++)
        {
            mesh.Paint = (i % 2 == 0 ? Palette.Carrot : Palette.Milk).WithGloss(.15f);
            using (mesh.PushTransform(new Vector3(WindowBack + .05f + i * Stripe, Height - .1f, Side - .02f), pitch: 40))
                mesh.AddExtruded(mesh.RoundedOutline(.22f,
                    new(-Stripe / 2, -.75f), new(Stripe / 2, -.75f), new(Stripe / 2, .15f), new(-Stripe / 2, .15f)), .08f, .03f);
        }
        mesh.Paint = Palette.Carrot;
        foreach (float x in (float[])[Back + .2f, Back + .75f])
            mesh.AddTube(.06f, 6, new(x, Sill, Side - .1f), new(x, Height - .15f, Side - .1f));
        for (float y = Sill + .35f; y < Height - .3f; y += .55f)
            mesh.AddTube(.05f, 6, new(Back + .2f, y, Side - .1f), new(Back + .75f, y, Side - .1f));
    }

    // Draws the lid, which extends from its hinge along the z axis, across the van. The x axis points to the back.
    static void DrawRoof(MeshBuilder mesh)
    {
        // The paint is hardly shiny, because the large inside of the open lid would reflect the sun as a white spot.
        mesh.Paint = turquoise.WithGloss(.15f);
        using (mesh.PushTransform(.08f, 0, Width / 2)) mesh.AddStandingBox(new(Front - Back - .15f, .5f, Width + .25f), .24f, steps: 3);
        // The bed above the cab, with a porthole on each side.
        mesh.Paint = turquoise;
        using (mesh.PushTransform(0, 0, Width / 2))
            mesh.AddSlab(Width + .25f, .7f, .3f, new(-5.9f, -.12f), new(-2, -.02f), new(-2.9f, 1.6f), new(-5.4f, 1.6f));
        foreach (var (colour, radius, proud) in new[] { (Palette.Milk, .5f, .35f), (Palette.Sky, .35f, .42f) })
        {
            mesh.Paint = colour;
            using (mesh.PushTransform(-4.2f, .76f, Width / 2)) mesh.AddExtruded(Outline.Circle(default, radius, 18), Width + proud, .05f);
        }
        mesh.Paint = Palette.Carrot;
        foreach (float z in (float[])[.3f, Width - .3f])
            mesh.AddTube(.08f, 7, new(-2.6f, .75f, z), new(0, .75f, z), new(3.3f, .75f, z), new(3.8f, .72f, z), new(4, .4f, z));
    }
}
