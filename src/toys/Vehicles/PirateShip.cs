using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

sealed class PirateShip(Colour hull, Colour sail)
{
    const float DeckHeight = 1.9f;
    static readonly Colour wood = Palette.Cocoa.Mix(Palette.Carrot, .2f);

    public Toy Create()
    {
        var model = CreateVehicleRig(mesh =>
        {
            DrawHull(mesh);
            DrawCannons(mesh);
            DrawMastAndYards(mesh);
            DrawSail(mesh);
            DrawCrowsNest(mesh);
            DrawFlag(mesh);
            DrawHelm(mesh);
        });
        return new()
        {
            Name = "Pirate ship",
            RiggedModel = model,
            IdleClip = RideClips.Sailing,
            Sockets =
            [
                new(SocketKind.Stand, new(0, 3.05f, -3.3f), ParentJoint: Joint.Body, CustomName: "Helm"),
                new(SocketKind.Stand, new(0, DeckHeight, 1.9f), ParentJoint: Joint.Body, CustomName: "Deck"),
                new(SocketKind.Stand, new(0, DeckHeight, -.7f), ParentJoint: Joint.Body, CustomName: "Mast"),
            ],
        };
    }

    void DrawHull(MeshBuilder mesh)
    {
        mesh.Paint = hull;
        mesh.AddExtruded(
            mesh.RoundedOutline(.4f, new(-3.6f, 0), new(2.9f, 0), new(4.5f, 2.7f), new(2.9f, DeckHeight), new(-1.5f, DeckHeight),
                new(-1.9f, 3), new(-4.5f, 3.2f)),
            thickness: 3, edgeRadius: .5f);
        mesh.Paint = Palette.Honey;
        mesh.AddSidePanels(width: 3.08f, thickness: .16f, edgeRadius: .07f, mesh.RoundedOutline(.08f, new(-4.45f, 2.75f),
            new(-1.9f, 2.62f), new(-1.45f, DeckHeight - .34f), new(2.9f, DeckHeight - .34f), new(4.3f, 2.35f), new(4.5f, 2.7f),
            new(2.9f, DeckHeight), new(-1.3f, DeckHeight), new(-1.75f, 2.95f), new(-4.55f, 3.1f)));
    }

    void DrawCannons(MeshBuilder mesh)
    {
        mesh.DrawOnBothSides(.6f, .95f, width: 3, DrawRow);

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

    void DrawMastAndYards(MeshBuilder mesh)
    {
        mesh.Paint = wood;
        mesh.AddTube(radius: .15f, segments: 10, new(.5f, DeckHeight - .2f, 0), new(.5f, 8.4f, 0));
        mesh.AddTube(radius: .12f, segments: 9, new(3.9f, 2.2f, 0), new(5.6f, 3.2f, 0));
        foreach (float y in stackalloc[] { 4.2f, 7.4f }) mesh.AddTube(radius: .1f, segments: 8, new(.5f, y, -2.1f), new(.5f, y, 2.1f));
    }

    void DrawSail(MeshBuilder mesh)
    {
        // The sail hangs across the ship and billows forward.
        var steps = Enumerable.Range(0, 9).Select(i => i / 8f).ToArray();
        var front = steps.Select(t => GetPointOnSail(t, foot: .68f));
        var back = steps.Reverse().Select(t => GetPointOnSail(t, foot: .52f));
        mesh.Paint = sail.WithGloss(.2f);
        mesh.AddSideProfile(width: 3.9f, cornerRadius: .05f, edgeRadius: .08f, [.. front, .. back]);
        using (mesh.PushTransform(new Vector3(1.47f, 5.8f, 0), yaw: 90)) DrawSmilingStar(mesh);

        static Vector2 GetPointOnSail(float t, float foot) => new(foot + .75f * MathF.Sin(t * MathF.PI), 4.2f + 3.2f * t);
    }

    // Draws a smiling star, which the sail shows instead of a skull.
    static void DrawSmilingStar(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Poppy;
        mesh.AddExtruded(Symbols.CreateStar(mesh, radius: 1), thickness: .16f, edgeRadius: .06f);
        mesh.Paint = Palette.Night;
        foreach (float x in stackalloc[] { -.2f, .2f }) mesh.AddSphere(new(x, .12f, .1f), new Vector3(.08f, .12f, .05f), detail: 3);
        mesh.AddSmile(new(0, -.1f, .1f), halfWidth: .24f, thickness: .04f);
    }

    void DrawCrowsNest(MeshBuilder mesh)
    {
        mesh.Paint = wood;
        mesh.AddRevolved(new(.5f, 7.75f, 0), segments: 18, edgeRadius: .06f,
            new(.5f, 0), new(.75f, .65f), new(.62f, .65f), new(.5f, .12f), new(0, .12f));
    }

    void DrawFlag(MeshBuilder mesh)
    {
        mesh.AddFlag(Palette.Night, new(.5f, 8.95f), new(.5f, 8.4f), new(-.9f, 8.5f), new(-.6f, 8.7f), new(-.9f, 8.95f));
        mesh.AddTube(radius: .06f, segments: 7, new(.5f, 8.3f, 0), new(.5f, 9, 0));
    }

    void DrawHelm(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(-2.3f, 3.2f, 0);
        mesh.Paint = wood;
        mesh.AddTube(radius: .1f, segments: 7, new(0, -.2f, 0), new(0, .75f, 0));
        using (mesh.PushTransform(new Vector3(.1f, .85f, 0), roll: 90)) mesh.AddHelm();
    }
}
