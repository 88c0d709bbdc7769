namespace Toybox.Toys.Furniture;

/// <summary>3D models of an oval mirror, with and without a stand.</summary>
static class MirrorModel
{
    /// <summary>Adds an oval mirror to the mesh, centred on the origin.</summary>
    public static void Draw(MeshBuilder mesh, Colour frame)
    {
        mesh.SetPaint(frame).AddExtruded(CreateOutline(inset: 0), thickness: .26f, edgeRadius: .08f, CreateOutline(inset: .22f));
        MirrorGlass.Draw(mesh, CreateOutline(inset: .17f), thickness: .1f);
        MirrorGlass.DrawReflection(mesh, new(-.22f, .15f, -.05f), size: new(.12f, .9f, .03f));
        MirrorGlass.DrawReflection(mesh, new(.08f, .15f, -.05f), size: new(.12f, 1.25f, .03f));

        Outline CreateOutline(float inset) => mesh.CreateOval(halfWidth: 1 - inset, halfHeight: 1.45f - inset, steps: 28, min: 14);
    }

    /// <summary>Adds an oval mirror on a stand to the mesh.</summary>
    public static void DrawOnStand(MeshBuilder mesh, Colour frame)
    {
        const float PivotHeight = 1.95f;
        mesh.SetPaint(frame.Mix(Palette.Night, .12f)).ForBothSides(1.12f, DrawPost);
        mesh.DrawAt(new(0, PivotHeight, 0), mesh => Draw(mesh, frame));

        void DrawPost(float x)
        {
            mesh.AddTube(radius: .1f, segments: 9, new(x, .1f, -.55f), new(x, .3f, 0), new(x, .1f, .55f));
            mesh.AddPole(radius: .1f, bottom: .25f, top: 2.5f, segments: 9, x);
            mesh.AddSphere(new(x, PivotHeight, 0), radius: .17f, detail: 4);
        }
    }
}
