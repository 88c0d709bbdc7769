namespace Toybox.Toys.Playthings;

/// <summary>Model of a lavender bush.</summary>
static class LavenderModel
{
    /// <summary>Draws five lavender stems with blossoms, and two leaves.</summary>
    public static void Draw(MeshBuilder mesh, Colour petals)
    {
        for (int i = 0; i < 5; i++)
        {
            float x = (i - 2) * .13f;
            Vector3 stemTop = new(x * 1.5f, .75f + i % 3 * .16f, i % 2 * .1f);
            mesh.SetPaint(Palette.Leaf.Mix(Palette.Lime, .2f)).AddTube(radius: .025f, segments: 5, new(x * .4f, 0, 0), stemTop);
            DrawBlossoms(mesh, petals, stemTop, lean: x);
        }
        mesh.SetPaint(Palette.Leaf).ForBothSides(.2f, x => DrawLeaf(mesh, x));
    }

    /// <summary>Draws a spike of blossoms that get smaller and paler towards the top.</summary>
    /// <param name="lean">How far the spike leans to the right.</param>
    static void DrawBlossoms(MeshBuilder mesh, Colour petals, Vector3 foot, float lean)
    {
        for (int i = 0; i < 5; i++)
        {
            float radius = .085f - i * .01f;
            var position = foot + new Vector3(lean * i * .06f, i * .09f, 0);
            mesh.Paint = petals.Mix(Palette.Milk, i * .07f);
            mesh.AddSphere(position, radii: new(radius, .065f, radius), detail: 3);
        }
    }

    static void DrawLeaf(MeshBuilder mesh, float x)
    {
        using (mesh.PushTransform(new Vector3(0, .1f, 0), roll: x * 180))
            mesh.AddSphere(new(x, .05f, 0), radii: new(.2f, .045f, .06f), detail: 3);
    }
}
