namespace Toybox.Toys.Scenery;

/// <summary>Faces for the flames of a mischievous fire. Place them in front of a <see cref="Flame"/>.</summary>
public static class FlameFaces
{
    /// <summary>Position of a fire's face, relative to the flame.</summary>
    public static readonly Vector3 Position = new(0, .72f, -.68f);

    public static readonly Model Grin = Model.Create(static mesh => Draw(mesh, isStartled: false));
    public static readonly Model Gasp = Model.Create(static mesh => Draw(mesh, isStartled: true));

    static void Draw(MeshBuilder mesh, bool isStartled)
    {
        Colour ink = new(0x5A1E10);
        float eye = isStartled ? .17f : .14f;
        mesh.ForBothSides(.21f, x =>
        {
            mesh.SetPaint(Palette.Milk.Unlit()).AddSphere(new(x, .16f, 0), radii: new(eye, eye * 1.15f, .1f), detail: 5);
            mesh.SetPaint(ink).AddSphere(new(x * .86f, isStartled ? .19f : .13f, -.08f), isStartled ? .06f : .085f, detail: 4);
            // Slanted eyebrows make the face look mischievous, and raised eyebrows make it look caught.
            float side = MathF.Sign(x);
            mesh.AddTube(radius: .035f, segments: 6,
                new(x - side * .13f, isStartled ? .47f : .32f, -.06f), new(x + side * .13f, isStartled ? .4f : .42f, -.04f));
        });
        if (isStartled) mesh.SetPaint(ink).AddSphere(new(0, -.16f, -.04f), radii: new(.09f, .11f, .06f), detail: 4);
        else
        {
            var mouth = Outline.SmoothClosed(new(-.2f, -.06f), new(-.12f, -.2f), new(0, -.25f), new(.14f, -.2f), new(.24f, 0),
                new(.02f, -.07f));
            mesh.SetPaint(ink).AddExtruded(mouth, thickness: .08f, edgeRadius: .02f);
            mesh.SetPaint(Palette.Milk).AddBox(.06f, -.09f, -.04f, size: new(.09f, .06f, .05f), edgeRadius: .015f);
        }
    }
}
