namespace Toybox.Toys.Playthings;

/// <summary>3D model of a garden gnome.</summary>
static class GnomeModel
{
    const float HeadY = 1.08f;
    const float BeltY = .38f;

    static readonly Paint skin = Palette.Straw.Mix(Palette.Carrot, .3f).WithGloss(.3f);

    /// <summary>Draws a gnome with a white beard and a pointed hat.</summary>
    public static void Draw(MeshBuilder mesh, Colour coat, Colour hat)
    {
        DrawShoes(mesh.SetPaint(Palette.Cocoa));
        DrawCoat(mesh.SetPaint(coat));
        DrawBelt(mesh);
        DrawSleeves(mesh.SetPaint(coat));
        DrawHands(mesh.SetPaint(skin));
        DrawHead(mesh.SetPaint(skin));
        DrawHat(mesh.SetPaint(hat));
    }

    static void DrawShoes(MeshBuilder mesh) =>
        mesh.ForBothSides(.2f, x => mesh.AddSphere(new(x, .12f, -.1f), radii: new(.18f, .13f, .26f), detail: 4));

    static void DrawCoat(MeshBuilder mesh) => mesh.AddRevolved(segments: 26,
        mesh.CreateSmoothProfile(new(0, .1f), new(.42f, .12f), new(.46f, .3f), new(.4f, .65f), new(.22f, .9f), new(0, .92f)));

    static void DrawBelt(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night).AddRevolved(new(0, BeltY, 0), segments: 26, edgeRadius: .02f,
            new(.35f, 0), new(.475f, 0), new(.47f, .1f), new(.35f, .1f));
        DrawBuckle(mesh.SetPaint(Palette.Honey));
    }

    static void DrawBuckle(MeshBuilder mesh) => mesh.AddBox(0, BeltY + .05f, -.46f, size: new(.14f, .13f, .06f), edgeRadius: .025f);

    static void DrawSleeves(MeshBuilder mesh) => mesh.ForBothSides(.42f, x =>
        mesh.AddTube(radius: .1f, segments: 8, new(x * .85f, .78f, 0), new(x * 1.2f, .52f, -.12f)));

    static void DrawHands(MeshBuilder mesh) =>
        mesh.ForBothSides(.52f, x => mesh.AddSphere(new(x, .46f, -.16f), radius: .1f, detail: 4));

    static void DrawHead(MeshBuilder mesh)
    {
        mesh.AddSphere(new(0, HeadY, 0), radius: .3f, detail: 7);
        DrawBeard(mesh.SetPaint(Palette.Milk.WithGloss(.2f)));
        DrawNose(mesh.SetPaint(skin));
        mesh.AddEyes(rightEye: new(.12f, 1.18f, -.27f), radii: new(.035f, .045f, .03f));
    }

    static void DrawBeard(MeshBuilder mesh) => mesh.AddMetaballs(
        [
            new(0, .92f, -.18f, .22f), new(-.16f, 1, -.14f, .16f), new(.16f, 1, -.14f, .16f), new(0, .7f, -.26f, .12f),
            new(0, .56f, -.3f, .05f),
        ],
        blendDistance: .1f, detail: 8);

    static void DrawNose(MeshBuilder mesh) => mesh.AddSphere(new(0, HeadY + .01f, -.33f), radius: .085f, detail: 4);

    static void DrawHat(MeshBuilder mesh) => mesh.AddRevolved(new(0, HeadY + .12f, 0), segments: 24, edgeRadius: .05f,
        new(.2f, 0), new(.36f, -.02f), new(.34f, .1f), new(.05f, .95f), new(0, .96f));
}
