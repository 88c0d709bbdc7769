using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VehicleSockets;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a steamship with a bridge, a funnel, and brick pegs on its foredeck.</summary>
sealed class Ship(Colour hull, Colour trim)
{
    internal const float DeckHeight = 2.2f;
    const float Width = 3;

    public Toy Create()
    {
        var superstructure = new ShipSuperstructure(trim);
        var model = CreateVehicleRig(mesh =>
        {
            DrawHull(mesh);
            DrawPortholes(mesh);
            superstructure.DrawBridge(mesh);
            superstructure.DrawFunnel(mesh);
            mesh.Paint = Palette.Honey;
            using (mesh.PushTransform(2.35f, DeckHeight + .14f, 0)) mesh.AddPlate(width: 2, depth: 2);
            mesh.AddTiltedSteeringWheel(x: .55f, y: DeckHeight + 1.55f, lean: 80);
            superstructure.DrawFlag(mesh);
            mesh.AddLifebelt(new(-.4f, DeckHeight + .62f, 1.28f));
            mesh.AddLifebelt(new(-.4f, DeckHeight + .62f, -1.28f));
        });
        return new()
        {
            Name = "Ship",
            RiggedModel = model,
            IdleClip = RideClips.Sailing,
            Sockets =
            [
                CreateStandSocket(-.5f, DeckHeight + .16f, "Bridge"),
                .. Pegs.CreateGrid(width: 2, depth: 2, new(0, DeckHeight + .14f + Grid.PlateHeight, 2.35f), Joint.Body),
            ],
        };
    }

    void DrawHull(MeshBuilder mesh)
    {
        mesh.Paint = hull;
        mesh.AddExtruded(
            mesh.RoundedOutline(radius: .45f, new(-3.9f, 0), new(3.2f, 0), new(4.9f, 2.5f), new(3.6f, DeckHeight), new(-4.5f, DeckHeight)),
            Width, edgeRadius: .55f);
        mesh.Paint = Palette.Milk;
        mesh.AddExtruded(
            mesh.RoundedOutline(radius: .1f, new(-4.55f, DeckHeight - .12f), new(3.6f, DeckHeight - .12f), new(5, 2.5f), new(5.05f, 2.78f),
                new(3.6f, DeckHeight + .16f), new(-4.6f, DeckHeight + .16f)),
            Width + .1f, edgeRadius: .12f);
    }

    void DrawPortholes(MeshBuilder mesh)
    {
        mesh.DrawOnBothSides(x: 0, y: 1.45f, Width, DrawRow);

        void DrawRow(MeshBuilder mesh)
        {
            var rim = Outline.Circle(default, radius: .36f, mesh.GetStepCount(20, min: 10));
            var pane = Outline.Circle(default, radius: .24f, mesh.GetStepCount(16, min: 8));
            foreach (float x in stackalloc[] { -2.4f, -.8f, .8f, 2.4f })
            {
                using var _ = mesh.PushTransform(x, 0, 0);
                mesh.Paint = trim;
                mesh.AddExtruded(rim, thickness: .14f, edgeRadius: .05f);
                mesh.Paint = GlassPaint;
                mesh.AddExtruded(pane, thickness: .2f, edgeRadius: .03f);
            }
        }
    }
}
