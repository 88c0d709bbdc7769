using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VehicleSockets;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a pirate ship with cannons, and a smiling star on its sail.</summary>
sealed class PirateShip(Colour hull, Colour sail)
{
    internal const float DeckHeight = 1.9f;
    const float Width = 3;
    internal static readonly Colour Wood = Palette.Cocoa.Mix(Palette.Carrot, .2f);

    public Toy Create()
    {
        var model = CreateVehicleRig(mesh =>
        {
            DrawHull(mesh);
            DrawCannons(mesh);
            new PirateRigging(sail).Draw(mesh);
            DrawHelm(mesh);
        });
        return new()
        {
            Name = "Pirate ship",
            RiggedModel = model,
            IdleClip = RideClips.Sailing,
            Sockets =
            [
                CreateStandSocket(-3.3f, height: 3.05f, "Helm"),
                CreateStandSocket(1.9f, DeckHeight, "Deck"),
                CreateStandSocket(-.7f, DeckHeight, "Mast"),
            ],
        };
    }

    void DrawHull(MeshBuilder mesh)
    {
        mesh.Paint = hull;
        mesh.AddExtruded(
            mesh.RoundedOutline(radius: .4f, new(-3.6f, 0), new(2.9f, 0), new(4.5f, 2.7f), new(2.9f, DeckHeight), new(-1.5f, DeckHeight),
                new(-1.9f, 3), new(-4.5f, 3.2f)),
            Width, edgeRadius: .5f);
        mesh.Paint = Palette.Honey;
        mesh.AddSidePanels(Width + .08f, thickness: .16f, edgeRadius: .07f, mesh.RoundedOutline(radius: .08f, new(-4.45f, 2.75f),
            new(-1.9f, 2.62f), new(-1.45f, DeckHeight - .34f), new(2.9f, DeckHeight - .34f), new(4.3f, 2.35f), new(4.5f, 2.7f),
            new(2.9f, DeckHeight), new(-1.3f, DeckHeight), new(-1.75f, 2.95f), new(-4.55f, 3.1f)));
    }

    void DrawCannons(MeshBuilder mesh)
    {
        mesh.DrawOnBothSides(x: .6f, y: .95f, Width, DrawRow);

        static void DrawRow(MeshBuilder mesh)
        {
            var port = Symbols.CreateRectangle(mesh, width: .75f, height: .7f, cornerRadius: .08f, bottom: -.35f);
            foreach (float x in stackalloc[] { -1.6f, 0, 1.6f })
            {
                using var _ = mesh.PushTransform(x, 0, 0);
                mesh.Paint = Palette.Honey;
                mesh.AddExtruded(port, thickness: .14f, edgeRadius: .05f);
                mesh.Paint = DarkColour;
                mesh.AddTube(radius: .17f, segments: 9, new(0, 0, .1f), new(0, 0, -.42f));
            }
        }
    }

    void DrawHelm(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(-2.3f, 3.2f, 0);
        mesh.Paint = Wood;
        mesh.AddPole(radius: .1f, bottom: -.2f, top: .75f, segments: 7);
        using (mesh.PushTransform(new Vector3(.1f, .85f, 0), roll: 90)) mesh.AddHelm();
    }
}
