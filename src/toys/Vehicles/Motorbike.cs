using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VehicleSockets;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a motorbike with a leg shield, and a top box behind the seat.</summary>
sealed class Motorbike(Colour body, Colour trim)
{
    const float Radius = .8f;
    const float RearHubX = -1.6f;
    static readonly Vector3 frontHub = new(1.75f, Radius, 0);

    public Toy Create()
    {
        var model = CreateVehicleRig(mesh =>
        {
            DrawBody(mesh);
            DrawSeatAndHandlebar(mesh);
            DrawForkAndExhausts(mesh);
            DrawLampAndLuggageBox(mesh);
        });
        model.AddCentreWheel(Joint.WheelFrontRight, frontHub.X, Radius, mesh => mesh.AddFatWheel(Radius, trim));
        model.AddCentreWheel(Joint.WheelBackRight, RearHubX, Radius, mesh => mesh.AddFatWheel(Radius, trim));
        return new()
        {
            Name = "Motorbike",
            RiggedModel = model,
            IdleClip = RideClips.Chugging,
            Sockets = [CreateSeatSocket(-.45f, height: 1.6f)],
        };
    }

    void DrawBody(MeshBuilder mesh)
    {
        mesh.Paint = body;
        mesh.AddSideProfile(width: .95f, cornerRadius: .3f, edgeRadius: .24f,
            new(-2, 1.1f), new(-1, .55f), new(.55f, .45f), new(.75f, .8f), new(-.1f, .95f), new(-.3f, 1.3f), new(-1.9f, 1.5f));
        DrawLegShield(mesh);
        DrawFrontMudguard(mesh);
    }

    static void DrawLegShield(MeshBuilder mesh) => mesh.AddSideProfile(width: 1.25f, cornerRadius: .2f, edgeRadius: .14f,
        new(.72f, .6f), new(.95f, .6f), new(1.35f, 1.5f), new(1.12f, 2.35f), new(.85f, 2.35f), new(1.05f, 1.5f));

    void DrawFrontMudguard(MeshBuilder mesh)
    {
        var arch = Angle.RingSector(inner: 1, outer: 1.18f, 20, 130, mesh.GetStepCount(8, min: 4));
        Vector2 centre = new(frontHub.X, frontHub.Y);
        mesh.AddSideProfile(width: .8f, cornerRadius: .1f, edgeRadius: .14f, [.. arch.Select(point => point + centre)]);
    }

    void DrawSeatAndHandlebar(MeshBuilder mesh)
    {
        mesh.Paint = DarkColour;
        mesh.AddStandingBox(-1.05f, 1.35f, 0, size: new(1.75f, .26f, .95f), edgeRadius: .12f);
        mesh.AddTube(radius: .08f, segments: 8,
            new(.55f, 2.5f, -.8f), new(.95f, 2.42f, -.4f), new(.95f, 2.42f, .4f), new(.55f, 2.5f, .8f));
    }

    void DrawLampAndLuggageBox(MeshBuilder mesh)
    {
        mesh.Paint = LampPaint;
        mesh.AddLampDome(new(1.3f, 2.05f, 0), radius: .27f, thickness: .14f);
        mesh.Paint = trim;
        mesh.AddBox(-2.15f, 1.45f, 0, size: new(.6f, .55f, .85f), edgeRadius: .12f);
    }

    void DrawForkAndExhausts(MeshBuilder mesh)
    {
        mesh.Paint = MetalColour;
        mesh.AddTube(radius: .1f, segments: 8, new(1.05f, 2.1f, 0), frontHub);
        mesh.ForBothSides(.55f, z =>
            mesh.AddTube(segments: 8, t => .12f + .06f * t, new(-.2f, .5f, z), new(-1.3f, .5f, z), new(-2.2f, .7f, z)));
    }
}
