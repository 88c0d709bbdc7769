namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a steam engine with a friendly face.</summary>
public static class SteamEngine
{
    // Height of the centre line of the railway engine's boiler.
    const float BoilerY = 2.05f;
    const float NoseRadius = 1.06f;
    const float CabX = -1.75f;

    /// <summary>Spot where the driver stands in the steam engine.</summary>
    public static readonly Vector3 DriverPosition = new(0, 1.02f, CabX);

    public static RiggedModel CreateModel(Colour body, Colour trim)
    {
        var model = Bodywork.CreateVehicleRig(mesh => Draw(mesh, body, trim));
        // The engine's nose is a sphere on its own joint, so that the engine can turn it to look at something.
        model.AddBone(Joint.Head, Joint.Body, new(0, BoilerY, 2.3f));
        new AnimalHead
        {
            Size = NoseRadius,
            SnoutSize = default,
            Nose = Animals.Nose.None,
            SmileWidth = 0,
            EyeDirection = new(.42f, .26f, .86f),
            EyeSize = .2f,
        }.AddTo(model, body);
        model.AddPart(Joint.Head, Model.Create(mesh => mesh.AddEngineSmile(NoseRadius)));
        AddAxle(Joint.WheelFrontRight, forwardOffset: 1.9f, radius: .5f);
        AddAxle(Joint.WheelBackRight, forwardOffset: -.7f, radius: .8f);
        return model;

        void AddAxle(Joint rightWheel, float forwardOffset, float radius) => model.AddWheels(rightWheel, RailwayTracks.RailOffset,
            forwardOffset, radius, Model.Create(mesh => mesh.AddRailWheel(radius, trim)));
    }

    // Draws the railway engine from the side, with its nose pointing along the positive x axis.
    static void Draw(MeshBuilder mesh, Colour body, Colour trim)
    {
        mesh.Paint = Wheels.Rubber;
        mesh.AddStandingBox(.05f, .62f, 0, size: new(5.5f, .4f, 1.7f), edgeRadius: .14f);
        DrawBoiler(mesh, body, trim);
        DrawChimney(mesh.SetPaint(trim));
        DrawDome(mesh.SetPaint(trim));
        DrawCab(mesh, body, trim);
        DrawSmilingBumper(mesh, trim);
    }

    static void DrawBoiler(MeshBuilder mesh, Colour body, Colour bands)
    {
        mesh.Paint = body;
        using (mesh.PushTransform(new Vector3(-.75f, BoilerY, 0), roll: -90))
            mesh.AddCylinder(radius: 1.02f, height: 3.1f, edgeRadius: .14f, segments: 30);
        mesh.Paint = bands;
        foreach (float x in stackalloc[] { .35f, 1.92f })
            using (mesh.PushTransform(new Vector3(x, BoilerY, 0), roll: -90))
                mesh.AddBand(innerRadius: .98f, outerRadius: 1.12f, height: .24f, edgeRadius: .05f, segments: 30);
    }

    static void DrawChimney(MeshBuilder mesh) => mesh.AddRevolved(new(1.45f, 2.9f, 0), segments: 20, edgeRadius: .07f,
        new(.25f, 0), new(.25f, .5f), new(.46f, .95f), new(.46f, 1.12f), new(.33f, 1.12f), new(.3f, .9f), new(0, .9f));

    static void DrawDome(MeshBuilder mesh) => mesh.AddSphere(new(.72f, 3.05f, 0), radii: new(.3f, .36f, .3f), detail: 6);

    static void DrawSmilingBumper(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddTube(segments: 10, t => .17f + .05f * MathF.Sin(t * MathF.PI),
            new(2.72f, .82f, -1.05f), new(3.06f, .7f, -.5f), new(3.14f, .68f, 0), new(3.06f, .7f, .5f), new(2.72f, .82f, 1.05f));
    }

    static void DrawCab(MeshBuilder mesh, Colour body, Colour trim)
    {
        mesh.Paint = body;
        var window = mesh.CreateRoundedRectangle(radius: .22f, left: -2.35f, bottom: 2.35f, right: -1.15f, top: 4.05f);
        var wall = mesh.CreateRoundedRectangle(radius: .12f, left: -2.7f, bottom: .95f, right: -.8f, top: 4.4f);
        mesh.ForBothSides(1.12f, z => mesh.AddExtruded(new(0, 0, z), wall, thickness: .16f, edgeRadius: .06f, window));
        mesh.Paint = trim;
        Trains.DrawArchedRoof(mesh, new(CabX, 3.88f), innerRadius: 1.48f, outerRadius: 1.75f, startAngle: 15, length: 2.5f,
            edgeRadius: .1f);
    }
}
