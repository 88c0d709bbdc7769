using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VehicleSockets;

namespace Toybox.Toys.Vehicles;

/// <summary>
/// 3D model of a bicycle with training wheels and a basket. The frame is low, because figures sit with their legs stretched forward.
/// </summary>
sealed class Bicycle(Colour frame, Colour trim)
{
    const float Radius = .72f;
    const float SaddleX = -.5f;
    static readonly Vector3 frontHub = new(1.32f, Radius, 0);
    static readonly Vector3 rearHub = new(-1.25f, Radius, 0);

    public Toy Create()
    {
        var model = CreateVehicleRig(mesh =>
        {
            DrawFrame(mesh);
            DrawSaddleAndHandlebar(mesh);
            DrawBasketAndBell(mesh);
            DrawStabilisers(mesh, rearHub.X, sideOffset: .95f);
        });
        model.AddCentreWheel(Joint.WheelFrontRight, frontHub.X, Radius, mesh => mesh.AddSpokedWheel(Radius, trim));
        model.AddCentreWheel(Joint.WheelBackRight, rearHub.X, Radius, mesh => mesh.AddSpokedWheel(Radius, trim));
        return new()
        {
            Name = "Bicycle",
            RiggedModel = model,
            IdleClip = RideClips.Still,
            Sockets = [CreateSeatSocket(SaddleX, height: 1.32f)],
        };
    }

    void DrawFrame(MeshBuilder mesh)
    {
        Vector3 steeringHead = new(1.12f, 1.75f, 0);
        Vector3 forkTop = new(1.1f, 1.75f, 0);
        Vector3 saddle = new(SaddleX, 1.2f, 0);
        mesh.Paint = frame;
        mesh.AddTube(radius: .1f, segments: 9, rearHub, new(-.62f, .45f, 0), new(.3f, .42f, 0), new(.95f, 1, 0), steeringHead);
        mesh.AddTube(radius: .09f, segments: 8, new(-.62f, .5f, 0), saddle);
        mesh.AddTube(radius: .08f, segments: 8, frontHub, forkTop);
        mesh.AddTube(radius: .08f, segments: 8, rearHub, new(-.55f, 1.05f, 0));
    }

    void DrawSaddleAndHandlebar(MeshBuilder mesh)
    {
        mesh.Paint = DarkColour;
        mesh.AddStandingBox(SaddleX, 1.15f, 0, size: new(.85f, .2f, .8f), edgeRadius: .1f);
        mesh.AddTube(radius: .07f, segments: 7,
            new(.7f, 1.98f, -.68f), new(1.05f, 1.92f, -.4f), new(1.08f, 1.9f, .4f), new(.7f, 1.98f, .68f));
    }

    void DrawBasketAndBell(MeshBuilder mesh)
    {
        mesh.Paint = trim;
        mesh.AddRevolved(new(1.5f, 1.35f, 0), segments: 18, edgeRadius: .05f,
            new(.25f, 0), new(.44f, .62f), new(.38f, .62f), new(.24f, .1f), new(0, .1f));
        mesh.AddSphere(new(.72f, 2.08f, .5f), radius: .13f, detail: 4);
    }

    // Draws the stabilisers of a child's bicycle: small wheels at the sides that keep it upright.
    static void DrawStabilisers(MeshBuilder mesh, float x, float sideOffset)
    {
        mesh.ForBothSides(sideOffset, side =>
        {
            mesh.Paint = MetalColour;
            mesh.AddTube(radius: .05f, segments: 6, new(x, Radius, 0), new(x, .3f, side * .85f));
            mesh.Paint = DarkColour;
            using (mesh.PushTransform(new Vector3(x, .2f, side * .9f), pitch: 90))
                mesh.AddCentredDisc(radius: .2f, halfThickness: .07f, edgeRadius: .04f, segments: 16);
        });
    }
}
