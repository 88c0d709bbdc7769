namespace Toybox.Toys.Playthings;

/// <summary>3D model of a diving mask with a snorkel.</summary>
static class DivingMaskModel
{
    /// <summary>Adds a diving mask with a snorkel to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        DrawMask(mesh, colour);
        DrawSnorkel(mesh, colour);
    }

    static void DrawMask(MeshBuilder mesh, Colour colour)
    {
        var frame = mesh.RoundedOutline(radius: .2f,
            new(-.55f, .1f), new(-.14f, .06f), new(0, .22f), new(.14f, .06f), new(.57f, .08f), new(.64f, .66f), new(-.64f, .66f));
        var opening = mesh.RoundedOutline(radius: .14f,
            new(-.44f, .2f), new(-.17f, .18f), new(-.04f, .34f), new(.04f, .34f),
            new(.17f, .18f), new(.44f, .2f), new(.46f, .51f), new(-.46f, .51f));
        mesh.SetPaint(colour).AddExtruded(frame, thickness: .26f, edgeRadius: .045f, opening);
        DrawGlass(mesh);
        DrawStrap(mesh);
    }

    static void DrawGlass(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .4f)).AddBox(0, .36f, .02f, size: new(1, .4f, .06f), edgeRadius: .02f, steps: 1);

    static void DrawStrap(MeshBuilder mesh)
    {
        const float Y = .4f;
        Vector3[] strap = [new(-.58f, Y, 0), new(-.5f, Y, .45f), new(0, Y, .7f), new(.5f, Y, .45f), new(.58f, Y, 0)];
        mesh.SetPaint(Palette.Night).AddTube(radius: .05f, segments: 7, strap);
    }

    static void DrawSnorkel(MeshBuilder mesh, Colour colour)
    {
        const float TubeX = .74f;
        Vector3[] tube = [new(.3f, .1f, -.2f), new(.6f, .08f, -.12f), new(TubeX, .3f, 0), new(TubeX, 1.15f, .05f)];
        Vector3[] upperEnd = [new(TubeX, 1.02f, .045f), new(TubeX, 1.18f, .05f)];
        mesh.SetPaint(colour.Mix(Palette.Milk, .25f)).AddTube(radius: .07f, segments: 9, tube);
        mesh.SetPaint(Palette.Poppy).AddTube(radius: .08f, segments: 9, upperEnd);
    }
}
