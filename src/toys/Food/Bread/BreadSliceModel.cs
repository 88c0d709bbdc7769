namespace Toybox.Toys.Food;

/// <summary>3D model of a slice of bread.</summary>
static class BreadSliceModel
{
    /// <summary>Adds an upright slice of bread to the mesh, with its cut side facing the camera.</summary>
    public static void Draw(MeshBuilder mesh, Colour crust, Colour crumb)
    {
        mesh.SetPaint(crust.WithGloss(.2f)).AddExtruded(CreateOutline(mesh, inset: 0), thickness: .36f, edgeRadius: .1f);
        mesh.SetPaint(crumb.WithGloss(.1f)).AddExtruded(CreateOutline(mesh, inset: .13f), thickness: .42f, edgeRadius: .04f);
    }

    /// <summary>Creates the outline of a slice of bread.</summary>
    /// <param name="inset">Distance from the edge of the crust to the outline.</param>
    public static Outline CreateOutline(MeshBuilder mesh, float inset) =>
        mesh.CreateSymmetricOutline(radius: .2f, new(.82f - inset, inset), new(.82f - inset, 1.15f), new(1 - inset, 1.35f),
            new(.95f - inset, 1.78f - inset), new(.5f, 2 - inset));
}
