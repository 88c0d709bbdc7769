namespace Toybox.Toys.Scenery;

/// <summary>Extension method that adds a striped awning to a mesh.</summary>
public static class Awnings
{
    // Fraction of the awning's width that is covered by cloth. The rest is the gaps between neighbouring stripes.
    const float Coverage = .96f;

    /// <summary>Adds a striped awning to the mesh. It slopes down towards the camera, and each stripe has a rounded end.</summary>
    public static void AddAwning(this MeshBuilder mesh, float width, float depth, int stripeCount, Colour stripeColour)
    {
        float stripeWidth = width / stripeCount;
        var stripe = CreateStripe(mesh, stripeWidth, depth);
        using var _ = mesh.PushTransform(Vector3.Zero, pitch: 58);
        mesh.DrawInRow(stripeCount, stripeWidth, i =>
        {
            mesh.Paint = (i % 2 == 0 ? stripeColour : Palette.Milk).WithGloss(.25f);
            mesh.AddExtruded(stripe, thickness: .12f, edgeRadius: .05f);
        });
    }

    static Outline CreateStripe(MeshBuilder mesh, float width, float length)
    {
        float radius = width / 2;
        Vector2 endCentre = new(0, radius - length);
        var roundEnd = Angle.DirectionsBetween(0, -180, mesh.GetStepCount(10, min: 4))
            .Select(direction => direction * radius * Coverage + endCentre);
        return mesh.RoundedOutline(radius: .02f, [new(-radius * Coverage, 0), new(radius * Coverage, 0), .. roundEnd]);
    }
}
