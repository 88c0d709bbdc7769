namespace Toybox.Toys.Furniture;

/// <summary>3D model of a chair.</summary>
static class ChairModel
{
    /// <summary>Height of the seat above the floor, in units. Shared by all chairs, so that figures sit at the right height.</summary>
    public const float SeatHeight = .84f;

    /// <summary>Adds a chair to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour wood, Colour cushion)
    {
        mesh.Paint = wood;
        mesh.ForFourCorners(.62f, .58f, (x, z) =>
            mesh.AddTaperedCylinder(new(x, 0, z), bottomRadius: .12f, topRadius: .15f, height: .62f, edgeRadius: .05f, segments: 12));
        mesh.AddStandingBox(0, .58f, 0, size: new(1.66f, .18f, 1.56f), edgeRadius: .08f);
        using (mesh.PushTransform(new Vector3(0, .66f, .68f), pitch: 6))
            mesh.AddExtruded(CreateBackrest(mesh, halfWidth: .78f, height: 1.6f), thickness: .2f, edgeRadius: .08f,
                Scenery.Symbols.CreateHeart(mesh, radius: .3f).At(0, 1.05f));
        mesh.SetPaint(cushion.WithGloss(.2f)).AddStandingBox(0, .72f, -.04f, size: new(1.42f, .16f, 1.3f), edgeRadius: .08f, steps: 3);
    }

    /// <summary>Creates the outline of a chair's backrest.</summary>
    public static Outline CreateBackrest(MeshBuilder mesh, float halfWidth, float height) =>
        mesh.CreateSymmetricOutline(radius: .3f, new(halfWidth, 0), new(halfWidth * .94f, height - .25f), new(halfWidth * .5f, height));
}
