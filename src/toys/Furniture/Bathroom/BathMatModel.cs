namespace Toybox.Toys.Furniture;

/// <summary>3D model of a bath mat.</summary>
static class BathMatModel
{
    /// <summary>Adds a bath mat with a pattern of two footprints to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        using var _ = mesh.PushTransform(new Vector3(0, .07f, 0), pitch: 90);
        var mat = mesh.CreateRoundedRectangle(.5f, left: -1.4f, bottom: -.8f, right: 1.4f, top: .8f);
        var sole = mesh.CreateOval(halfWidth: .2f, halfHeight: .36f, steps: 20, min: 10);
        mesh.SetPaint(colour.WithGloss(.03f)).AddExtruded(mat, thickness: .14f, edgeRadius: .06f);
        mesh.SetPaint(secondColour.WithGloss(.03f));
        mesh.ForBothSides(.32f, x => mesh.AddExtruded(new Vector3(x, -.05f, -.06f), sole, thickness: .1f, edgeRadius: .04f));
        mesh.ForBothSides(.32f, DrawToes);

        void DrawToes(float x)
        {
            foreach (var (offset, y) in new[] { (-.13f, .37f), (0, .42f), (.13f, .37f) })
                mesh.AddSphere(new(x + offset, y, -.1f), radii: new(.06f, .06f, .04f), detail: 3);
        }
    }
}
