namespace Toybox.Toys.Playthings;

/// <summary>3D model of a teddy bear with a bow.</summary>
static class TeddyBearModel
{
    const float EarX = .33f;
    const float LegX = .27f;
    const float LegY = .2f;

    /// <summary>Adds a teddy bear with a bow to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour fur, Colour bow)
    {
        DrawBody(mesh.SetPaint(fur.WithGloss(.12f)));
        DrawPatches(mesh.SetPaint(fur.Mix(Palette.Milk, .6f).WithGloss(.1f)));
        DrawFace(mesh);
        DrawBow(mesh.SetPaint(bow.WithGloss(.2f)));
    }

    static void DrawBody(MeshBuilder mesh)
    {
        DrawTrunk(mesh);
        DrawHead(mesh);
        foreach (float side in Drawing.BothSides) DrawArm(mesh, side);
        mesh.ForBothSides(LegX, x => mesh.AddSphere(new(x, LegY, -.38f), radii: new(.2f, .2f, .26f), detail: 6));
    }

    static void DrawTrunk(MeshBuilder mesh) => mesh.AddSphere(new(0, .62f, 0), radii: new(.44f, .5f, .4f), detail: 8);

    static void DrawHead(MeshBuilder mesh)
    {
        mesh.AddSphere(new(0, 1.32f, -.03f), radii: new(.42f, .38f, .38f), detail: 8);
        mesh.ForBothSides(EarX, x => mesh.AddSphere(new(x, 1.62f, 0), radius: .16f, detail: 5));
    }

    /// <summary>Draws one arm of the teddy bear, stretched out to the side and slightly forward.</summary>
    static void DrawArm(MeshBuilder mesh, float side)
    {
        const float SpreadAngle = 33.6f, ForwardAngle = 20;
        using var _ = mesh.PushTransform(new Vector3(side * .48f, .8f, -.12f), roll: side * SpreadAngle, pitch: -ForwardAngle);
        mesh.AddSphere(default, radii: new(.15f, .3f, .15f), detail: 6);
    }

    /// <summary>Draws the pale patches of the teddy bear's fur: the muzzle, the belly, the insides of the ears and the soles.</summary>
    static void DrawPatches(MeshBuilder mesh)
    {
        mesh.AddSphere(new(0, 1.22f, -.33f), radii: new(.2f, .16f, .14f), detail: 5);
        mesh.AddSphere(new(0, .6f, -.2f), radii: new(.28f, .32f, .24f), detail: 6);
        mesh.ForBothSides(EarX, x => mesh.AddSphere(new(x, 1.63f, -.1f), radii: new(.09f, .09f, .07f), detail: 4));
        mesh.ForBothSides(LegX, x => mesh.AddSphere(new(x, LegY, -.6f), radii: new(.12f, .12f, .06f), detail: 4));
    }

    static void DrawFace(MeshBuilder mesh)
    {
        mesh.AddEyes(rightEye: new(.15f, 1.4f, -.36f), radii: new(.045f, .055f, .03f));
        mesh.SetPaint(Palette.Night).AddSphere(new(0, 1.28f, -.47f), radii: new(.06f, .045f, .03f), detail: 3);
        mesh.AddSmile(new(0, 1.21f, -.465f), halfWidth: .055f, thickness: .012f);
    }

    static void DrawBow(MeshBuilder mesh)
    {
        mesh.ForBothSides(.14f, x => mesh.AddSphere(new(x, .99f, -.38f), radii: new(.13f, .1f, .06f), detail: 4));
        mesh.AddSphere(new(0, .99f, -.42f), radius: .055f, detail: 3);
    }
}
