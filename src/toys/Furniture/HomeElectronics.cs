namespace Toybox.Toys.Furniture;

/// <summary>Models of a television, a radio and a telephone.</summary>
static class HomeElectronics
{
    /// <summary>Draws an old-fashioned television with two antennas.</summary>
    public static void DrawTelevision(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(0, .3f, 0, new(3, 2.3f, 1.1f), edgeRadius: .3f, steps: 4);
        mesh.SetPaint(Palette.Night);
        mesh.ForBothSides(.95f, x => mesh.AddTube(radius: .09f, segments: 8, new(x, .45f, 0), new(x * 1.2f, .09f, 0)));
        mesh.DrawAt(new(-.3f, 1.46f, -.5f), DrawScreen);
        mesh.DrawAt(new(1.1f, 0, -.5f), DrawControls);
        mesh.SetPaint(Palette.Milk).ForBothSides(.62f, DrawAntenna);

        void DrawAntenna(float x)
        {
            mesh.AddTube(radius: .04f, segments: 6, new(x * .1f, 2.55f, 0), new(x, 3.35f, 0));
            mesh.AddSphere(new(x, 3.38f, 0), radius: .1f, detail: 4);
        }
    }

    /// <summary>Draws the screen of a television, which shows a landscape with a hill, the sun and a cloud.</summary>
    static void DrawScreen(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night.WithGloss(.6f)).AddBox(new(2.05f, 1.75f, .2f), edgeRadius: .1f);
        SetGlowingPaint(Palette.Sky).AddBox(0, 0, -.06f, new(1.85f, 1.55f, .16f), edgeRadius: .07f);
        SetGlowingPaint(Palette.Lime).AddSphere(new(-.2f, -.62f, -.15f), new Vector3(.66f, .34f, .05f), detail: 6);
        SetGlowingPaint(Palette.Honey).AddSphere(new(.5f, .36f, -.15f), new Vector3(.2f, .2f, .05f), detail: 5);
        SetGlowingPaint(Palette.Milk).AddSphere(new(-.4f, .34f, -.15f), new Vector3(.3f, .13f, .05f), detail: 4);

        MeshBuilder SetGlowingPaint(Colour colour) => mesh.SetPaint(colour.WithGlow(.6f, coloured: true));
    }

    /// <summary>Draws the control panel of a television, with two dials and a loudspeaker.</summary>
    static void DrawControls(MeshBuilder mesh)
    {
        foreach (var (y, dial) in new[] { (2f, Palette.Honey), (1.45f, Palette.Poppy) })
            using (mesh.PushTransform(0, y, 0))
                mesh.SetPaint(dial).AddUprightDisc(radius: .17f, thickness: .18f, edgeRadius: .05f, segments: 18);
        if (mesh.Level == DetailLevel.Far) return;
        mesh.SetPaint(Palette.Night);
        foreach (float y in stackalloc[] { .8f, .96f, 1.12f }) mesh.AddBox(0, y, -.04f, new(.42f, .07f, .08f), edgeRadius: .03f, steps: 1);
    }

    /// <summary>Draws a portable radio with two loudspeakers.</summary>
    public static void DrawRadio(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(new(2.2f, 1.3f, .75f), edgeRadius: .22f, steps: 4);
        mesh.SetPaint(Palette.Milk)
            .AddTube(radius: .07f, segments: 8, new(-.8f, 1.25f, 0), new(-.75f, 1.6f, 0), new(.75f, 1.6f, 0), new(.8f, 1.25f, 0));
        mesh.ForBothSides(.58f, x => mesh.DrawAt(new(x, .62f, -.34f), DrawLoudspeaker));
        mesh.SetPaint(Palette.Honey).AddBox(0, 1.06f, -.38f, new(.7f, .18f, .08f), edgeRadius: .03f);
        mesh.SetPaint(Palette.Milk).AddTube(radius: .03f, segments: 6, new(.9f, 1.25f, .15f), new(1.35f, 2.3f, .15f));
        mesh.AddSphere(new(1.36f, 2.33f, .15f), radius: .08f, detail: 3);
    }

    static void DrawLoudspeaker(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night.Mix(Palette.Sky, .2f).WithGloss(.2f))
            .AddUprightDisc(radius: .4f, thickness: .1f, edgeRadius: .04f, segments: 24);
        using (mesh.PushTransform(0, 0, -.08f))
            mesh.SetPaint(Palette.Milk.WithGloss(.5f)).AddUprightDisc(radius: .16f, thickness: .07f, edgeRadius: .03f, segments: 18);
    }

    /// <summary>Draws an old-fashioned rotary telephone.</summary>
    public static void DrawTelephone(MeshBuilder mesh, Colour colour)
    {
        var front = mesh.RoundedOutline(.2f, new(-.85f, 0), new(.85f, 0), new(.55f, .85f), new(-.55f, .85f));
        mesh.SetPaint(colour).AddExtruded(front, thickness: 1.1f, edgeRadius: .16f);
        using (mesh.PushTransform(new Vector3(0, .42f, -.55f), pitch: 8)) DrawTelephoneDial(mesh, holes: colour.Mix(Palette.Night, .25f));
        DrawReceiver(mesh.SetPaint(colour));
        var cord = Enumerable.Range(0, 14)
            .Select(i => new Vector3(.85f + i * .05f, .2f + .1f * MathF.Sin(i * 1.7f), .1f * MathF.Cos(i * 1.7f)));
        mesh.SetPaint(Palette.Milk).AddTube(radius: .05f, segments: 6, [.. cord]);
    }

    static void DrawTelephoneDial(MeshBuilder mesh, Colour holes)
    {
        mesh.SetPaint(Palette.Milk).AddUprightDisc(radius: .36f, thickness: .08f, edgeRadius: .03f, segments: 24);
        if (mesh.Level == DetailLevel.Far) return;
        mesh.SetPaint(holes);
        foreach (var direction in Angle.Directions(8))
            mesh.AddSphere(new(direction * .25f, -.09f), new Vector3(.055f, .055f, .03f), detail: 2);
    }

    static void DrawReceiver(MeshBuilder mesh)
    {
        mesh.AddTube(radius: .13f, segments: 10, new(-.72f, 1.05f, 0), new(-.4f, 1.22f, 0), new(.4f, 1.22f, 0), new(.72f, 1.05f, 0));
        mesh.ForBothSides(.8f, x => mesh.AddRevolved(new(x, .82f, 0), segments: 18, edgeRadius: .07f,
            new(0, 0), new(.27f, 0), new(.25f, .26f), new(.1f, .36f), new(0, .36f)));
    }
}
