using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Scenery;

/// <summary>3D model of a drive-through car wash with rotating brushes. Vehicles drive through it along the x axis.</summary>
sealed record CarWash(Colour FrameColour, Colour BrushColour)
{
    const Joint UprightBrushes = Joint.ArmRight;
    const Joint RoofBrush = Joint.Rotor;

    /// <summary>Width of the car wash's entrance between its posts, in units.</summary>
    const float GateWidth = 4.2f;

    const float FrontZ = -GateWidth / 2;
    const float Height = 5.3f;
    const float RoofThickness = .6f;
    const float RoofWidth = 6.2f;

    static readonly Paint white = Palette.Milk.WithGloss(.6f);

    static readonly Clip scrubbing = Loop("Scrubbing", seconds: 2,
        RotatePair(UprightBrushes, y: Spin(turns: 2)),
        Rotate(RoofBrush, z: Spin(turns: 2)));

    public Toy CreateToy()
    {
        var model = ToyRig.Create(Draw);
        var uprightBrush = Model.Create(mesh => DrawBrush(mesh, length: 3.8f));
        model.AddLimbPair(UprightBrushes, Joint.Body, new(1.35f, .4f, GateWidth / 2 - .45f), uprightBrush);
        model.AddMovingPart(RoofBrush, new(0, Height - .55f, 0), DrawRoofBrush);
        return new()
        {
            Name = "Car wash",
            RiggedModel = model,
            Controller = WorkControllers.CreateWorking(scrubbing),
            Sockets = [new(SocketKind.Hold, new(0, .08f, -.2f), new(0, 90, 0), CustomName: "Car")],
            CollisionShapes =
            [
                CollisionShape.Box(new(RoofWidth, .7f, GateWidth + 1), new(0, Height + .3f, 0)),
                CollisionShape.Box(new(5.8f, Height, .5f), new(0, Height / 2, GateWidth / 2)),
            ],
        };
    }

    void Draw(MeshBuilder mesh)
    {
        DrawFrame(mesh);
        mesh.DrawAt(new(0, Height + RoofThickness - .1f, FrontZ), DrawDropsAndFoam);
    }

    void DrawFrame(MeshBuilder mesh)
    {
        mesh.Paint = FrameColour;
        mesh.ForBothSides(2.7f, x =>
            mesh.ForBothSides(GateWidth / 2, z => mesh.AddStandingBox(x, 0, z, size: new(.42f, Height, .42f), edgeRadius: .14f)));
        mesh.Paint = white;
        mesh.AddStandingBox(0, Height - .05f, 0, size: new(RoofWidth, RoofThickness, GateWidth + .9f), edgeRadius: .2f);
        mesh.Paint = Palette.Sky.Mix(Palette.Ocean, .3f).WithGloss(.7f);
        mesh.AddStandingBox(new(6.4f, .08f, GateWidth + .6f), edgeRadius: .03f, steps: 1);
    }

    /// <summary>Draws the roof sign of the car wash, with drops of water and foam bubbles.</summary>
    static void DrawDropsAndFoam(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Ocean;
        foreach (var (x, size) in new[] { (-1f, .42f), (0f, .62f), (.95f, .36f) })
            mesh.AddExtruded(new(x, size, 0), Symbols.CreateDrop(mesh, size), thickness: .3f, edgeRadius: .12f);
        mesh.Paint = white;
        foreach (var (x, y, size) in new[] { (-1.75f, .2f, .34f), (-2.2f, .1f, .24f), (1.65f, .2f, .38f), (2.15f, .15f, .25f) })
            mesh.AddSphere(new(x, y, 0), size, detail: 5);
    }

    /// <summary>Draws the horizontal brush below the roof of the car wash.</summary>
    void DrawRoofBrush(MeshBuilder mesh)
    {
        const float Length = 3.2f;
        using var _ = mesh.PushTransform(new Vector3(0, 0, -Length / 2), pitch: 90);
        DrawBrush(mesh, Length);
    }

    /// <summary>Draws a vertical brush of the car wash from rings in alternating shades. The origin is at its lower end.</summary>
    void DrawBrush(MeshBuilder mesh, float length)
    {
        mesh.Paint = Bodywork.MetalColour;
        mesh.AddPole(radius: .1f, bottom: -.2f, top: length + .2f, segments: 7);
        int ringCount = mesh.Level == DetailLevel.Far ? 1 : 7;
        float ringLength = length / ringCount;
        for (int i = 0; i < ringCount; i++)
        {
            mesh.Paint = BrushColour.Mix(Palette.Milk, i % 2 * .35f).WithGloss(.1f);
            using var centre = mesh.PushTransform(new Vector3(0, (i + .5f) * ringLength, 0), yaw: i * 25);
            using var upright = mesh.PushTransform(Vector3.Zero, pitch: 90);
            mesh.AddExtruded(Garden.CreatePetals(mesh, count: 8, inner: .42f, outer: .68f), ringLength - .03f, edgeRadius: .1f);
        }
    }
}
