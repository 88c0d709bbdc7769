namespace Toybox.Toys.Furniture;

/// <summary>Extension methods that add mattresses, pillows and quilts to models of beds.</summary>
static class Bedding
{
    /// <summary>Gloss of sheets, pillows and quilts, from 0 for matt to 1 for glossy.</summary>
    public const float ClothGloss = .15f;

    /// <summary>Adds a white mattress to the mesh.</summary>
    /// <param name="height">Height of the underside of the mattress above the floor, in units.</param>
    public static void AddMattress(this MeshBuilder mesh, float height, Vector3 size, float edgeRadius) =>
        mesh.SetPaint(Palette.Milk.WithGloss(ClothGloss)).AddStandingBox(0, height, 0, size, edgeRadius, steps: 3);

    /// <summary>Adds a white pillow to the mesh.</summary>
    /// <param name="roll">Angle at which the pillow leans against the headboard, in degrees.</param>
    public static void AddPillow(this MeshBuilder mesh, Vector3 position, Vector3 size, float roll, float edgeRadius, int steps)
    {
        mesh.Paint = Palette.Milk.WithGloss(ClothGloss);
        using (mesh.PushTransform(position, roll: roll)) mesh.AddBox(size, edgeRadius, steps);
    }

    /// <summary>Adds a quilt to the mesh, or the edge of a quilt or sheet that is folded back below the pillow.</summary>
    /// <param name="height">Height of the underside of the quilt above the floor, in units.</param>
    public static void AddQuilt(this MeshBuilder mesh, Colour colour, float x, float height, Vector3 size, float edgeRadius, int steps) =>
        mesh.SetPaint(colour.WithGloss(ClothGloss)).AddStandingBox(x, height, 0, size, edgeRadius, steps);
}
