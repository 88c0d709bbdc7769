namespace Toybox.Toys.Playthings;

/// <summary>3D model of the clown that pops out of a jack-in-the-box.</summary>
static class JackModel
{
    /// <summary>Draws the head and white collar of a jack-in-the-box clown.</summary>
    public static void Draw(MeshBuilder mesh, Colour hat)
    {
        DrawCollar(mesh.SetPaint(Palette.Milk));
        DrawFace(mesh);
        mesh.SetPaint(Palette.Carrot).ForBothSides(.4f, x => DrawHair(mesh, x));
        DrawHat(mesh, hat);
    }

    static void DrawCollar(MeshBuilder mesh) => mesh.AddRevolved(segments: 22, edgeRadius: .04f,
        new(0, -.05f), new(.5f, -.02f), new(.38f, .1f), new(0, .1f));

    static void DrawFace(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Straw.Mix(Palette.Carrot, .3f).WithGloss(.3f)).AddSphere(new(0, .45f, 0), radius: .42f, detail: 8);
        mesh.SetPaint(Palette.Poppy).AddSphere(new(0, .45f, -.43f), radius: .1f, detail: 4);
        mesh.AddEyes(rightEye: new(.15f, .56f, -.37f), radii: new(.045f, .065f, .03f));
        mesh.SetPaint(Palette.Night).AddSmile(new(0, .31f, -.385f), halfWidth: .13f, thickness: .022f);
    }

    static void DrawHair(MeshBuilder mesh, float x) => mesh.AddMetaballs(
        [new(x, .5f, .02f, .15f), new(x * 1.1f, .64f, 0, .12f), new(x * 1.1f, .36f, 0, .12f)], blendDistance: .06f, detail: 5);

    static void DrawHat(MeshBuilder mesh, Colour colour)
    {
        Vector2[] cone = [new(0, 0), new(.35f, 0), new(.04f, .6f), new(0, .62f)];
        mesh.SetPaint(colour).AddRevolved(new(0, .75f, 0), segments: 22, edgeRadius: .03f, cone);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 1.4f, 0), radius: .1f, detail: 4);
    }
}
