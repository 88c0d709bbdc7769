using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

sealed class Ship(Colour hull, Colour trim)
{
    const float DeckHeight = 2.2f;

    public Toy Create()
    {
        var model = CreateVehicleRig(mesh =>
        {
            DrawHull(mesh);
            DrawPortholes(mesh);
            DrawBridge(mesh);
            DrawFunnel(mesh);
            mesh.Paint = Palette.Honey;
            using (mesh.PushTransform(2.35f, DeckHeight + .14f, 0)) mesh.AddPlate(width: 2, depth: 2);
            mesh.AddTiltedSteeringWheel(.55f, DeckHeight + 1.55f, lean: 80);
            DrawFlag(mesh);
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
                new(SocketKind.Stand, new(0, DeckHeight + .16f, -.5f), ParentJoint: Joint.Body, CustomName: "Bridge"),
                .. Pegs.CreateGrid(width: 2, depth: 2, new(0, DeckHeight + .14f + Grid.PlateHeight, 2.35f), Joint.Body),
            ],
        };
    }

    void DrawHull(MeshBuilder mesh)
    {
        mesh.Paint = hull;
        mesh.AddExtruded(
            mesh.RoundedOutline(.45f, new(-3.9f, 0), new(3.2f, 0), new(4.9f, 2.5f), new(3.6f, DeckHeight), new(-4.5f, DeckHeight)),
            thickness: 3, edgeRadius: .55f);
        mesh.Paint = Palette.Milk;
        mesh.AddExtruded(
            mesh.RoundedOutline(.1f, new(-4.55f, DeckHeight - .12f), new(3.6f, DeckHeight - .12f), new(5, 2.5f), new(5.05f, 2.78f),
                new(3.6f, DeckHeight + .16f), new(-4.6f, DeckHeight + .16f)),
            thickness: 3.1f, edgeRadius: .12f);
    }

    void DrawPortholes(MeshBuilder mesh)
    {
        mesh.DrawOnBothSides(0, 1.45f, width: 3, DrawRow);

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

    void DrawBridge(MeshBuilder mesh)
    {
        // The bridge of the steamer is open, so that the captain is visible.
        mesh.Paint = Palette.Milk;
        var wall = Symbols.CreateRectangle(mesh, width: 2.7f, height: 3.1f, cornerRadius: .2f);
        var window = Symbols.CreateRectangle(mesh, width: 2, height: 1.75f, cornerRadius: .25f, bottom: .95f);
        using (mesh.PushTransform(-.4f, DeckHeight + .1f, 0))
            mesh.AddSidePanels(width: 2.5f, thickness: .2f, edgeRadius: .08f, wall, window);
        mesh.AddStandingBox(-1.62f, DeckHeight + .1f, 0, new(.2f, 3.1f, 2.3f), edgeRadius: .08f, steps: 1);
        mesh.AddStandingBox(.84f, DeckHeight + .1f, 0, new(.2f, .95f, 2.3f), edgeRadius: .08f, steps: 1);
        mesh.Paint = trim;
        mesh.AddStandingBox(-.4f, DeckHeight + 3.15f, 0, new(3.1f, .3f, 2.9f), edgeRadius: .14f);
    }

    void DrawFunnel(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(new Vector3(-2.9f, DeckHeight, 0), roll: 6);
        mesh.Paint = trim;
        mesh.AddRevolved(segments: 24, edgeRadius: .1f, new(.8f, 0), new(.72f, 2.5f), new(0, 2.5f));
        mesh.Paint = Palette.Milk;
        mesh.AddRevolved(new(0, 1.2f, 0), segments: 24, edgeRadius: .04f, new(.74f, 0), new(.82f, .02f), new(.8f, .5f), new(.7f, .52f));
        mesh.Paint = DarkColour;
        mesh.AddRevolved(new(0, 2.2f, 0), segments: 24, edgeRadius: .05f,
            new(.72f, 0), new(.82f, 0), new(.82f, .4f), new(.55f, .4f), new(.5f, .2f), new(0, .2f));
    }

    void DrawFlag(MeshBuilder mesh)
    {
        const float PoleX = 4.2f;
        mesh.Paint = Palette.Cocoa;
        mesh.AddTube(radius: .08f, segments: 8, new(PoleX, DeckHeight + .3f, 0), new(PoleX, DeckHeight + 2.1f, 0));
        mesh.Paint = trim;
        mesh.AddExtruded(
            mesh.RoundedOutline(.05f, new(PoleX, DeckHeight + 2.05f), new(PoleX, DeckHeight + 1.4f), new(3.2f, DeckHeight + 1.72f)),
            thickness: .1f, edgeRadius: .04f);
    }
}
