namespace Toybox.Toys.Playthings;

/// <summary>3D model of a soft toy rabbit with long ears.</summary>
static class SoftRabbitModel
{
    /// <summary>Adds a soft toy rabbit with long ears to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour fur)
    {
        DrawBody(mesh, fur);
        DrawBellyAndFace(mesh);
    }

    static void DrawBody(MeshBuilder mesh, Colour fur)
    {
        Vector3 trunk = new(0, .55f, 0);
        Vector3 head = new(0, 1.2f, -.02f);
        mesh.SetPaint(fur.WithGloss(.1f)).AddSphere(trunk, radii: new(.38f, .48f, .34f), detail: 7);
        mesh.AddSphere(head, radii: new(.37f, .34f, .34f), detail: 8);
        DrawEars(mesh);
        DrawLimbs(mesh);
    }

    static void DrawEars(MeshBuilder mesh)
    {
        Vector3[] uprightEar = [new(-.14f, 1.45f, 0), new(-.2f, 1.85f, .03f), new(-.16f, 2.2f, 0)];
        Vector3[] bentEar = [new(.14f, 1.45f, 0), new(.24f, 1.82f, 0), new(.52f, 1.86f, -.08f), new(.6f, 1.6f, -.12f)];
        mesh.AddTube(radius: .12f, segments: 9, uprightEar);
        mesh.AddTube(radius: .12f, segments: 9, bentEar);
    }

    static void DrawLimbs(MeshBuilder mesh)
    {
        mesh.ForBothSides(.36f, armX => mesh.AddTube(radius: .1f, segments: 8, new(armX * .8f, .82f, -.05f), new(armX * 1.35f, .5f, -.2f)));
        mesh.ForBothSides(.22f, legX => mesh.AddSphere(new(legX, .16f, -.34f), radii: new(.16f, .16f, .26f), detail: 5));
    }

    static void DrawBellyAndFace(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddSphere(new(0, .52f, -.17f), radii: new(.24f, .3f, .2f), detail: 5);
        mesh.AddSphere(new(0, 1.12f, -.3f), radii: new(.15f, .11f, .09f), detail: 4);
        mesh.SetPaint(Palette.Blossom).AddSphere(new(0, 1.18f, -.385f), radii: new(.045f, .035f, .025f), detail: 3);
        mesh.AddEyes(rightEye: new(.14f, 1.28f, -.32f), radii: new(.04f, .05f, .025f));
    }
}
