namespace Toybox.Toys.Vehicles;

/// <summary>3D model of the mast, sail and flag of a pirate ship.</summary>
sealed class PirateRigging(Colour sail)
{
    const float MastX = .5f;
    const float LowerYardHeight = 4.2f;

    public void Draw(MeshBuilder mesh)
    {
        DrawMastAndYards(mesh);
        DrawSail(mesh);
        DrawCrowsNest(mesh);
        DrawFlag(mesh);
    }

    void DrawMastAndYards(MeshBuilder mesh)
    {
        mesh.Paint = PirateShip.Wood;
        mesh.AddPole(radius: .15f, bottom: PirateShip.DeckHeight - .2f, top: 8.4f, segments: 10, x: MastX);
        mesh.AddTube(radius: .12f, segments: 9, new(3.9f, 2.2f, 0), new(5.6f, 3.2f, 0));
        foreach (float y in stackalloc[] { LowerYardHeight, 7.4f })
            mesh.AddTube(radius: .1f, segments: 8, new(MastX, y, -2.1f), new(MastX, y, 2.1f));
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

        static Vector2 GetPointOnSail(float t, float foot) => new(foot + .75f * MathF.Sin(t * MathF.PI), LowerYardHeight + 3.2f * t);
    }

    // Draws a smiling star, which the sail shows instead of a skull.
    static void DrawSmilingStar(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Poppy;
        mesh.AddExtruded(Symbols.CreateStar(mesh, radius: 1), thickness: .16f, edgeRadius: .06f);
        mesh.Paint = Palette.Night;
        mesh.ForBothSides(.2f, x => mesh.AddSphere(new(x, .12f, .1f), radii: new(.08f, .12f, .05f), detail: 3));
        mesh.AddSmile(new(0, -.1f, .1f), halfWidth: .24f, thickness: .04f);
    }

    void DrawCrowsNest(MeshBuilder mesh)
    {
        mesh.Paint = PirateShip.Wood;
        mesh.AddRevolved(new(MastX, 7.75f, 0), segments: 18, edgeRadius: .06f,
            new(.5f, 0), new(.75f, .65f), new(.62f, .65f), new(.5f, .12f), new(0, .12f));
    }

    void DrawFlag(MeshBuilder mesh)
    {
        mesh.AddFlag(Palette.Night, new(MastX, 8.95f), new(MastX, 8.4f), new(-.9f, 8.5f), new(-.6f, 8.7f), new(-.9f, 8.95f));
        mesh.SetPaint(Palette.Night).AddPole(radius: .06f, bottom: 8.3f, top: 9, segments: 7, x: MastX);
    }
}
