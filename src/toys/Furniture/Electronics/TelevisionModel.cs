namespace Toybox.Toys.Furniture;

/// <summary>3D model of a television.</summary>
static class TelevisionModel
{
    /// <summary>Adds an old-fashioned television with two antennas to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        const float FrontZ = -.5f;
        mesh.SetPaint(colour).AddStandingBox(0, .3f, 0, size: new(3, 2.3f, 1.1f), edgeRadius: .3f, steps: 4);
        mesh.SetPaint(Palette.Night);
        mesh.ForBothSides(.95f, x => mesh.AddTube(radius: .09f, segments: 8, new(x, .45f, 0), new(x * 1.2f, .09f, 0)));
        mesh.DrawAt(new(-.3f, 1.46f, FrontZ), DrawScreen);
        mesh.DrawAt(new(1.1f, 0, FrontZ), DrawControls);
        mesh.SetPaint(Palette.Milk).ForBothSides(.62f, DrawAntenna);

        void DrawAntenna(float x)
        {
            mesh.AddTube(radius: .04f, segments: 6, new(x * .1f, 2.55f, 0), new(x, 3.35f, 0));
            mesh.AddSphere(new(x, 3.38f, 0), radius: .1f, detail: 4);
        }
    }

    /// <summary>Adds the television's screen to the mesh, showing a landscape with a hill, the sun and a cloud.</summary>
    static void DrawScreen(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night.WithGloss(.6f)).AddBox(new(2.05f, 1.75f, .2f), edgeRadius: .1f);
        SetGlowingPaint(Palette.Sky).AddBox(0, 0, -.06f, size: new(1.85f, 1.55f, .16f), edgeRadius: .07f);
        DrawOval(Palette.Lime, new(-.2f, -.62f), new(.66f, .34f), detail: 6);
        DrawOval(Palette.Honey, new(.5f, .36f), new(.2f, .2f), detail: 5);
        DrawOval(Palette.Milk, new(-.4f, .34f), new(.3f, .13f), detail: 4);

        void DrawOval(Colour colour, Vector2 position, Vector2 radii, int detail) =>
            SetGlowingPaint(colour).AddSphere(new(position, -.15f), new Vector3(radii, .05f), detail);

        MeshBuilder SetGlowingPaint(Colour colour) => mesh.SetPaint(colour.WithGlow(.6f, coloured: true));
    }

    /// <summary>Adds the television's control panel to the mesh, with two dials and a loudspeaker.</summary>
    static void DrawControls(MeshBuilder mesh)
    {
        foreach (var (y, dial) in new[] { (2f, Palette.Honey), (1.45f, Palette.Poppy) })
            using (mesh.PushTransform(0, y, 0))
                mesh.SetPaint(dial).AddUprightDisc(radius: .17f, thickness: .18f, edgeRadius: .05f, segments: 18);
        if (mesh.Level == DetailLevel.Far) return;
        mesh.SetPaint(Palette.Night);
        foreach (float y in stackalloc[] { .8f, .96f, 1.12f })
            mesh.AddBox(0, y, -.04f, size: new(.42f, .07f, .08f), edgeRadius: .03f, steps: 1);
    }
}
