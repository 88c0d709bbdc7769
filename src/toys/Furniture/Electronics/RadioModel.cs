namespace Toybox.Toys.Furniture;

/// <summary>3D model of a radio.</summary>
static class RadioModel
{
    // Height at which the handle and the antenna start. It is slightly below the top of the case, so that there is no gap.
    const float CaseTop = 1.25f;

    /// <summary>Adds a portable radio with two loudspeakers to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(new(2.2f, 1.3f, .75f), edgeRadius: .22f, steps: 4);
        DrawHandle(mesh.SetPaint(Palette.Milk));
        mesh.ForBothSides(.58f, x => mesh.DrawAt(new(x, .62f, -.34f), DrawLoudspeaker));
        mesh.SetPaint(Palette.Honey).AddBox(0, 1.06f, -.38f, size: new(.7f, .18f, .08f), edgeRadius: .03f);
        DrawAntenna(mesh.SetPaint(Palette.Milk));
    }

    static void DrawHandle(MeshBuilder mesh)
    {
        const float HandleY = 1.6f;
        mesh.AddTube(radius: .07f, segments: 8,
            new(-.8f, CaseTop, 0), new(-.75f, HandleY, 0), new(.75f, HandleY, 0), new(.8f, CaseTop, 0));
    }

    static void DrawAntenna(MeshBuilder mesh)
    {
        Vector3 tip = new(1.35f, 2.3f, .15f);
        mesh.AddTube(radius: .03f, segments: 6, new(.9f, CaseTop, .15f), tip);
        mesh.AddSphere(tip + new Vector3(.01f, .03f, 0), radius: .08f, detail: 3);
    }

    static void DrawLoudspeaker(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night.Mix(Palette.Sky, .2f).WithGloss(.2f))
            .AddUprightDisc(radius: .4f, thickness: .1f, edgeRadius: .04f, segments: 24);
        using (mesh.PushTransform(0, 0, -.08f))
            mesh.SetPaint(Palette.Milk.WithGloss(.5f)).AddUprightDisc(radius: .16f, thickness: .07f, edgeRadius: .03f, segments: 18);
    }
}
