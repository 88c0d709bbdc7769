using static Toybox.AnimatorState;
using static Toybox.Curves;

namespace Mobbi.FamilyCamping;

/// <summary>
/// Builder for the family's turquoise camper van, with a sleeping compartment above the cab and a roof that opens like a lid.
/// </summary>
sealed class FamilyVan
{
    /// <summary>Z coordinate of the van's windscreen, in model units.</summary>
    public const float Front = 4.9f;

    /// <summary>Z coordinate of the van's back, in model units.</summary>
    public const float Back = -4.7f;

    /// <summary>Height of the van's roof above the ground, in model units.</summary>
    public const float Height = 5.15f;

    /// <summary>Height of the roof rack, on which the luggage lies, in model units.</summary>
    public const float RackHeight = Height + .4f;

    /// <summary>Width of the van's body, in model units.</summary>
    public const float Width = 3.1f;

    const float SillHeight = 2.2f;
    const float WheelRadius = .86f;
    const float WindowBack = -3.6f;
    const float WindowFront = 2.1f;
    const float BonnetFront = Front + .75f;

    /// <summary>
    /// Z coordinate of the van's side that faces the camera, in the coordinates of the mesh, whose x axis points forward.
    /// </summary>
    const float NearSide = -Width / 2;

    static readonly Colour turquoise = new(0x19BDB8);
    static readonly float[] axles = [-2.9f, 3.1f];

    static readonly AnimatorController vanController = new("Family van", new AnimatorLayer("All",
        WhenTriggered("accelerate", Clip.Once("Spurting", seconds: 1.5f, AnimateSpurt)),
        WhenTriggered("offscreen", Clip.Once("Leaving", seconds: 1.3f, AnimateLeaving)),
        WhenTriggered("idle", Clip.Once("Settling", seconds: .1f, static (_, _) => { })),
        While("isDriving", Clip.Loop("Driving", seconds: 2, AnimateDriving)),
        Else(Clip.Loop("Parked", seconds: 1, static (_, _) => { }))))
    {
        Bools = ["isDriving"],
        Triggers = ["accelerate", "offscreen", "idle"],
    };

    static readonly Toy body = new() { Name = "Van", RiggedModel = Bodywork.CreateVehicleRig(DrawBody), Controller = vanController };
    static readonly Model wheel = Model.Create(mesh => mesh.AddWheel(WheelRadius, thickness: .62f, Palette.Honey));
    static readonly Model roof = Model.Create(DrawRoof);

    /// <summary>Adds the van to a scene, facing right.</summary>
    public FamilyVan(Scene scene, Vector3 position)
    {
        Object = scene.Add(body, position, yaw: 90);
        Cabin = Object.Require(Joint.Body);
        var hinge = Cabin.Object.AddChild("Hinge", new(-Width / 2, Height - .1f, 0), new(0, 90, 0));
        Roof = AddPart(hinge, "Top", roof, default);
        AddLamp();
        AddWheels();
    }

    public SceneObject Object { get; }

    /// <summary>Parent of the van's passengers and load. The z axis points forward, and the x axis towards the camera.</summary>
    public Transform Cabin { get; }

    /// <summary>Roof of the van. Rotate it around its x axis to open it.</summary>
    public Transform Roof { get; }

    public List<Transform> Wheels { get; } = [];

    /// <summary>Returns the z coordinate of a seat in the van, in model units.</summary>
    /// <param name="seat">Index of the seat. Seat 0 is the driver's seat, and the others are behind it.</param>
    public static float GetSeatZ(int seat)
    {
        const float FrontSeatZ = 3.05f;
        const float SeatSpacing = 1.85f;
        return FrontSeatZ - SeatSpacing * seat;
    }

    /// <summary>
    /// Adds the family to the seats of the van, turned slightly towards the camera. The seats of the children are higher.
    /// </summary>
    public SceneObject[] AddFamily(AnimatorController personController) => [.. Family.All.Select((appearance, i) =>
    {
        float seatHeight = appearance.Age.IsChild ? 1.6f : 1.4f;
        bool isDriver = i == 0;
        return Object.Scene.AddCamper(appearance, personController, new(.15f, seatHeight, GetSeatZ(i)), yaw: isDriver ? 22 : 42, Cabin);
    })];

    /// <summary>Adds the family's stool to the roof rack.</summary>
    public SceneObject AddStool() => Object.Scene.Add(Toy.Stool(Palette.Poppy), new(0, RackHeight, 1.3f), scale: 1.2f, parent: Cabin);

    /// <summary>Adds the family's guitar to the roof rack, and returns it with its grip.</summary>
    public (SceneObject Guitar, Transform Grip) AddGuitar()
    {
        var (guitar, grip) = Object.Scene.AddGuitar(new(0, RackHeight + .55f, .1f), Cabin);
        guitar.Transform.LocalEulerAngles = new(0, -90, 78);
        return (guitar, grip);
    }

    /// <summary>Adds a lamp that brightens the passengers' faces, which are in the shadow of the roof.</summary>
    void AddLamp() => Cabin.Object.AddChild("Lamp", new(2.6f, 3.6f, -.6f)).Add<Glow>(static lamp =>
    {
        lamp.Colour = Palette.Milk;
        lamp.Radius = 0;
        lamp.Range = 5;
    });

    void AddWheels()
    {
        foreach (float axle in axles)
            foreach (float side in (float[])[-1, 1])
                Wheels.Add(AddPart(Object.Require(Joint.Root).Object, "Wheel", wheel, new(side * 1.4f, WheelRadius, axle)));
    }

    static Transform AddPart(SceneObject parent, string name, Model model, Vector3 position)
    {
        var part = parent.AddChild(name, position);
        part.Add<ModelRenderer>().Model = model;
        return part.Transform;
    }

    static void AnimateSpurt(Pose pose, float t) =>
        ApplyPitch(pose, InterpolateKeys(t, (0, 0), (.15f, -.25f), (.5f, 1), (1, .8f), (1.3f, -.12f), (1.5f, 0)));

    static void AnimateLeaving(Pose pose, float t) => ApplyPitch(pose, InterpolateKeys(t, (0, 0), (.3f, .6f), (1.3f, .3f)));

    static void AnimateDriving(Pose pose, float t)
    {
        pose.Move(Joint.Body, y: .07f * SineWave(t, 3) + .05f * SineWave(t, 1));
        pose.Rotate(Joint.Body, x: .8f * SineWave(t, 1.5f));
    }

    // Rotates the van for an animation in which it rears up on its back wheels.
    static void ApplyPitch(Pose pose, float amount)
    {
        pose.Rotate(Joint.Root, x: -11 * amount);
        pose.Move(Joint.Root, y: .55f * MathF.Abs(amount), z: 1.6f * amount);
    }

    static void DrawBody(MeshBuilder mesh)
    {
        (float, float)[] windows = [(2.35f, Front), (WindowBack, WindowFront)];
        mesh.AddCoachBody(Back, Front, Palette.Milk, roof: null, axles, windows, Width, Height, SillHeight);
        DrawBackWall(mesh);
        DrawBunting(mesh);
        DrawCurtains(mesh);
        DrawAwning(mesh);
        DrawLadder(mesh);
        DrawLowerBody(mesh);
        DrawStripe(mesh);
        mesh.DrawOnBothSides(.1f, 1.15f, Width + .14f, DrawEmblem);
        mesh.AddTiltedSteeringWheel(Front - .85f, 2.35f);
        mesh.AddFrontEnd(BonnetFront, height: 1.35f, sideOffset: .9f, Palette.Milk, lampSize: .34f);
        mesh.AddTailLamps(Back - .05f, 1.5f, sideOffset: 1.2f);
        mesh.AddBumper(Back - .1f, .75f, Width - .2f, Palette.Milk);
        DrawExhaustPipe(mesh);
        DrawSleepingBags(mesh);
    }

    // Adds the geometry of the bright back wall of the van's cabin, behind the family.
    static void DrawBackWall(MeshBuilder mesh)
    {
        const float WallHeight = Height - Bodywork.UndersideHeight - .3f;
        mesh.Paint = Palette.Honey.Mix(Palette.Milk, .45f).Unlit(glow: .35f);
        using var _ = mesh.PushTransform((Back + WindowFront) / 2 + .15f, Bodywork.UndersideHeight + .2f, -NearSide - .26f);
        mesh.AddStandingBox(new(WindowFront - Back, WallHeight, .1f), edgeRadius: .03f, steps: 1);
    }

    // Adds the geometry of a row of flags on the back wall of the van's cabin, which hangs lower in the middle.
    static void DrawBunting(MeshBuilder mesh)
    {
        Colour[] colours = [Palette.Ocean, Palette.Poppy, Palette.Leaf, Palette.Plum];
        for (int i = 0; i < 8; i++)
        {
            float sag = .3f * Arc(i, -1, 8);
            mesh.Paint = colours[i % colours.Length].Unlit(glow: .3f);
            using var _ = mesh.PushTransform(WindowBack + .4f + .7f * i, 4 - sag, -NearSide - .35f);
            mesh.AddExtruded(mesh.RoundedOutline(.04f, new(0, -.55f), new(.27f, 0), new(-.27f, 0)), thickness: .04f, edgeRadius: .01f);
        }
    }

    static void DrawCurtains(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Poppy.Mix(Palette.Milk, .2f).WithGloss(.1f);
        DrawCurtain(mesh, WindowBack, inward: 1);
        DrawCurtain(mesh, WindowFront, inward: -1);
    }

    // Adds a curtain at an edge of the van's window to the mesh. Inward is the direction from this edge to the middle of the window, 1 or
    // -1.
    static void DrawCurtain(MeshBuilder mesh, float edge, int inward)
    {
        const float Top = Height - .4f;
        using var _ = mesh.PushTransform(edge, 0, NearSide + .02f);
        Vector2[] outline =
            [new(0, SillHeight), new(.3f * inward, SillHeight), new(.16f * inward, 3.1f), new(.75f * inward, Top), new(0, Top)];
        // Outlines run anticlockwise.
        if (inward < 0) Array.Reverse(outline);
        mesh.AddExtruded(mesh.RoundedOutline(.08f, outline), thickness: .14f, edgeRadius: .05f);
    }

    static void DrawAwning(MeshBuilder mesh)
    {
        const int StripeCount = 11;
        const float StripeWidth = .56f;
        const float Left = -StripeWidth / 2;
        const float Right = StripeWidth / 2;
        for (int i = 0; i < StripeCount; i++)
        {
            mesh.Paint = (i % 2 == 0 ? Palette.Carrot : Palette.Milk).WithGloss(.15f);
            Vector3 position = new(WindowBack + .05f + i * StripeWidth, Height - .1f, NearSide - .02f);
            using var _ = mesh.PushTransform(position, pitch: 40);
            var stripe = mesh.RoundedOutline(.22f, new(Left, -.75f), new(Right, -.75f), new(Right, .15f), new(Left, .15f));
            mesh.AddExtruded(stripe, thickness: .08f, edgeRadius: .03f);
        }
    }

    static void DrawLadder(MeshBuilder mesh)
    {
        const float LeftRail = Back + .2f;
        const float RightRail = Back + .75f;
        const float LadderZ = NearSide - .1f;
        const float LowestRung = SillHeight + .35f;
        const float RungSpacing = .55f;
        mesh.Paint = Palette.Carrot;
        foreach (float x in (float[])[LeftRail, RightRail])
            mesh.AddTube(radius: .06f, segments: 6, new(x, SillHeight, LadderZ), new(x, Height - .15f, LadderZ));
        for (float y = LowestRung; y < Height - .3f; y += RungSpacing)
            mesh.AddTube(radius: .05f, segments: 6, new(LeftRail, y, LadderZ), new(RightRail, y, LadderZ));
    }

    // Adds the geometry of the turquoise part of the van's body below the windows, and the bonnet.
    static void DrawLowerBody(MeshBuilder mesh)
    {
        const float Bottom = Bodywork.UndersideHeight - .05f;
        const float Top = SillHeight - .08f;
        mesh.Paint = turquoise;
        var outline =
            mesh.CreateBodyOutline(cornerRadius: .2f, Bottom, archRadius: 1.02f, axles, new(Back - .06f, Top), new(Front + .08f, Top));
        mesh.AddExtruded(outline, Width + .1f, edgeRadius: .16f);
        mesh.AddSideProfile(Width - .1f, cornerRadius: .6f, edgeRadius: .35f,
            new(Front - .6f, Bottom), new(BonnetFront, Bottom),
            new(BonnetFront - .05f, SillHeight - .15f), new(Front - .6f, SillHeight + .2f));
    }

    static void DrawStripe(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Carrot;
        using var _ = mesh.PushTransform(.1f, SillHeight - .3f, 0);
        mesh.AddBox(new(Front - Back + .22f, .17f, Width + .18f), edgeRadius: .07f);
    }

    // Adds the emblem on a side of the van to the mesh: a mountain and the sun.
    static void DrawEmblem(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddExtruded(mesh.RoundedOutline(.08f, new(-1.1f, -.36f), new(.5f, -.36f), new(-.3f, .5f)), thickness: .1f, edgeRadius: .04f);
        mesh.Paint = Palette.Honey;
        mesh.AddExtruded(Outline.Circle(new(.72f, .1f), radius: .32f, segments: 16), thickness: .1f, edgeRadius: .04f);
    }

    static void DrawExhaustPipe(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk.Mix(Palette.Night, .4f);
        mesh.AddTube(radius: .13f, segments: 8, new(Back + .4f, .5f, -1), new(Back - .55f, .5f, -1));
    }

    // Adds the geometry of three rolled sleeping bags on the back of the van, one above the other.
    static void DrawSleepingBags(MeshBuilder mesh)
    {
        const float X = Back - .42f;
        foreach (var (y, colour) in new[] { (1.55f, Palette.Poppy), (2.4f, Palette.Honey), (3.25f, Palette.Plum) })
        {
            mesh.Paint = colour.WithGloss(.2f);
            mesh.AddTube(radius: .45f, segments: 12, new(X, y, -.85f), new(X, y, .85f));
        }
    }

    // Adds the geometry of the van's roof, a lid that extends from its hinge along the z axis, across the van. The x axis points to the
    // back.
    static void DrawRoof(MeshBuilder mesh)
    {
        DrawLid(mesh);
        DrawBedCompartment(mesh);
        DrawPortholes(mesh);
        DrawRoofRack(mesh);
    }

    static void DrawLid(MeshBuilder mesh)
    {
        // The paint is hardly shiny, because the large inside of the open lid would reflect the sun as a white spot.
        mesh.Paint = turquoise.WithGloss(.15f);
        using var _ = mesh.PushTransform(.08f, 0, Width / 2);
        mesh.AddStandingBox(new(Front - Back - .15f, .5f, Width + .25f), edgeRadius: .24f, steps: 3);
    }

    // Adds the sleeping compartment above the van's cab to the mesh.
    static void DrawBedCompartment(MeshBuilder mesh)
    {
        mesh.Paint = turquoise;
        using var _ = mesh.PushTransform(0, 0, Width / 2);
        mesh.AddSideProfile(Width + .25f, cornerRadius: .7f, edgeRadius: .3f, new(-5.9f, -.12f), new(-2, -.02f), new(-2.9f, 1.6f),
            new(-5.4f, 1.6f));
    }

    // Adds the geometry of a porthole on each side of the sleeping compartment, as two discs that are wider than the van.
    static void DrawPortholes(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(-4.2f, .76f, Width / 2);
        mesh.Paint = Palette.Milk;
        mesh.AddExtruded(Outline.Circle(default, radius: .5f, segments: 18), Width + .35f, edgeRadius: .05f);
        mesh.Paint = Palette.Sky;
        mesh.AddExtruded(Outline.Circle(default, radius: .35f, segments: 18), Width + .42f, edgeRadius: .05f);
    }

    static void DrawRoofRack(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Carrot;
        foreach (float z in (float[])[.3f, Width - .3f])
            mesh.AddTube(radius: .08f, segments: 7, new(-2.6f, .75f, z), new(0, .75f, z), new(3.3f, .75f, z), new(3.8f, .72f, z),
                new(4, .4f, z));
    }
}
