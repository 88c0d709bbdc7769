using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VehicleSockets;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a log raft with a sail.</summary>
sealed class Raft(Colour sail)
{
    const float LogRadius = .37f;
    const float DeckHeight = 2 * LogRadius;
    const float MastX = .9f;

    public Toy Create()
    {
        var model = CreateVehicleRig(mesh =>
        {
            DrawLogs(mesh);
            DrawMast(mesh);
            mesh.AddSail(sail, cornerRadius: .2f, new(.75f, 1.6f), new(.75f, 4.6f), new(-1.5f, 2));
        });
        return new()
        {
            Name = "Raft",
            RiggedModel = model,
            IdleClip = RideClips.Sailing,
            Sockets =
            [
                CreateStandSocket(-.9f, DeckHeight),
                new(SocketKind.Stand, new(.9f, DeckHeight, .6f), ParentJoint: Joint.Body, CustomName: "Second place"),
            ],
        };
    }

    // Draws the logs of a raft, and the two crossbars that hold them together.
    static void DrawLogs(MeshBuilder mesh)
    {
        const int LogCount = 5;
        const float LogSpacing = .72f;
        for (int i = 0; i < LogCount; i++)
        {
            bool isOdd = i % 2 == 1;
            float z = (i - LogCount / 2) * LogSpacing;
            float halfLength = isOdd ? 2.4f : 2.2f;
            mesh.Paint = Palette.Cocoa.Mix(Palette.Straw, isOdd ? .42f : .3f).WithGloss(.3f);
            mesh.AddTube(LogRadius, segments: 12, new(-halfLength, LogRadius, z), new(halfLength, LogRadius, z));
        }
        mesh.Paint = Palette.Straw.WithGloss(.2f);
        mesh.ForBothSides(1.5f, x => mesh.AddBox(x, .68f, 0, size: new(.24f, .2f, 3.5f), edgeRadius: .09f));
    }

    static void DrawMast(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Cocoa;
        mesh.AddPole(radius: .1f, bottom: .6f, top: 4.9f, segments: 9, x: MastX);
    }
}
