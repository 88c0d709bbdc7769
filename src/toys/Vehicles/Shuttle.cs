using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VehicleShells;

namespace Toybox.Toys.Vehicles;

/// <summary>Space shuttle with a window for each of its two pilots.</summary>
sealed class Shuttle(Colour trim)
{
    const float FloorHeight = 1.15f;

    public Toy Create()
    {
        var model = CreateStandingRig();
        AddHull(model);
        model.AddPart(Joint.Body, CreateSideViewModel(mesh =>
        {
            DrawWingsAndTail(mesh);
            DrawEngines(mesh);
            DrawLandingGear(mesh);
            mesh.DrawOnBothSides(-1.9f, 2.35f, width: 3.02f, DrawStar);
        }));
        AddWheels(model);
        return new()
        {
            Name = "Shuttle",
            RiggedModel = model,
            IdleClip = RideClips.Still,
            Sockets = [CreateSeatSocket(2.15f, height: FloorHeight), CreateSeatSocket(.3f, height: FloorHeight, name: "Back seat")],
        };
    }

    void AddHull(RiggedModel model)
    {
        const float PortholeHeight = 2.5f;
        float[] portholes = [2.3f, .45f];
        Shape[] windows = [.. portholes.Select(z => CreatePorthole(radius: .84f, PortholeHeight, z))];
        WindowRim[] rims = [.. portholes.Select(z => new WindowRim(PortholeHeight, z, Radius: .88f))];
        var solidHull = CreateHullShape();
        var hull = solidHull.HollowOut(thickness: .34f, FloorHeight, windows);
        model.AddPart(Joint.Body, ShapeMesher.Build(hull, Palette.Milk.WithGloss(1), GetPaintRegions(), cellSize: .18f));
        model.AddPart(Joint.Body, CreateWindowRims(solidHull, trim, thickness: .13f, rims));
    }

    static Shape CreateHullShape() => Sdf.Ellipsoid(1.6f, 1.7f, 2.4f).At(0, 2.35f, 2)
        .UnionWith(.5f, Sdf.Box(1.5f, 1.5f, 2.9f, cornerRadius: 1).At(0, 2.3f, -1.4f));

    static PaintRegion[] GetPaintRegions()
    {
        var windscreen = Sdf.Box(1, .4f, 1.5f, cornerRadius: .3f).At(0, 2.95f, 4.9f);
        return
        [
            new(Sdf.HalfSpace(Vector3.UnitY, height: 1.25f), DarkColour.WithGloss(.8f)),
            new(Sdf.HalfSpace(-Vector3.UnitZ, height: -3.85f), DarkColour.WithGloss(.8f)),
            new(windscreen, GlassPaint),
        ];
    }

    void DrawStar(MeshBuilder mesh)
    {
        mesh.Paint = trim;
        mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .6f), thickness: .14f, edgeRadius: .05f);
    }

    void AddWheels(RiggedModel model)
    {
        const float Radius = .36f;
        var wheel = Model.Create(mesh => mesh.AddWheel(Radius, thickness: .34f, Palette.Milk));
        model.AddWheels(Joint.WheelBackRight, sideOffset: 1.2f, forwardOffset: -1.8f, Radius, wheel);
        model.AddWheels(Joint.WheelFrontRight, sideOffset: .24f, forwardOffset: 3, Radius, wheel);
    }

    void DrawWingsAndTail(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddWings(x: -1.6f, y: 1.15f, reach: 4, depth: 4.4f, sweep: .3f, thickness: .3f);
        mesh.Paint = trim;
        var tailFin = mesh.RoundedOutline(.25f, new(-.5f, 0), new(1.4f, 0), new(-.2f, 2.1f), new(-1.1f, 2.1f));
        mesh.AddExtruded(new Vector3(-3.6f, 3.5f, 0), tailFin, thickness: .3f, edgeRadius: .14f);
    }

    void DrawEngines(MeshBuilder mesh)
    {
        mesh.Paint = DarkColour;
        foreach (var (y, z) in new[] { (2.1f, -.7f), (2.1f, .7f), (3.1f, 0f) })
            using (mesh.PushTransform(new Vector3(-4.2f, y, z), roll: 90))
                mesh.AddRevolved(segments: 20, edgeRadius: .05f,
                    new(0, 0), new(.36f, 0), new(.55f, .65f), new(.44f, .65f), new(.3f, .2f), new(0, .2f));
    }

    void DrawLandingGear(MeshBuilder mesh)
    {
        mesh.Paint = MetalColour;
        foreach (var (x, z) in new[] { (3, 0f), (-1.8f, -1.2f), (-1.8f, 1.2f) })
            mesh.AddStandingBox(x, .3f, z, new(.18f, .8f, .18f), edgeRadius: .05f, steps: 1);
    }
}
