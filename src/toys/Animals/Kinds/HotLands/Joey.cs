using static Toybox.Toys.Animals.AnimalColours;

namespace Toybox.Toys.Animals.Kinds;

/// <summary>Head of a joey (a young kangaroo) that peeks out of its mother's pouch. Part of the kangaroo model.</summary>
static class Joey
{
    static readonly Paint fur = new Colour(0xDDA068).WithGloss(.3f);

    public static void Draw(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(0, .66f, .46f);
        mesh.SetPaint(fur).AddSphere(default, radii: new(.22f, .2f, .19f), detail: 5);
        mesh.ForBothSides(1, side =>
        {
            DrawEar(mesh, side);
            DrawEye(mesh, side);
        });
        DrawMuzzle(mesh);
    }

    static void DrawEar(MeshBuilder mesh, float side)
    {
        Vector3 root = new(side * .1f, .14f, -.03f);
        Vector3 tip = new(side * .14f, .34f, -.06f);
        mesh.SetPaint(fur).AddTaperedTube(startRadius: .055f, endRadius: .075f, segments: 7, root, tip);
    }

    static void DrawEye(MeshBuilder mesh, float side) =>
        mesh.SetPaint(AnimalEyes.Black).AddSphere(new(side * .1f, .03f, .165f), radii: new(.038f, .045f, .02f), detail: 2);

    static void DrawMuzzle(MeshBuilder mesh)
    {
        mesh.SetPaint(Cream).AddSphere(new(0, -.05f, .15f), radii: new(.1f, .07f, .09f), detail: 3);
        mesh.SetPaint(Ink).AddSphere(new(0, -.03f, .235f), radii: new(.035f, .025f, .02f), detail: 1);
    }
}
