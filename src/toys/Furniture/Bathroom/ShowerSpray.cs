namespace Toybox.Toys.Furniture;

/// <summary>3D model of shower spray: nine water jets that fan out towards the bottom.</summary>
static class ShowerSpray
{
    /// <summary>Adds shower spray to the mesh: nine water jets that fan out towards the bottom.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        mesh.Paint = Materials.Water;
        foreach (var (i, direction) in Angle.Directions(9).Index())
        {
            // Neighbouring jets are staggered, so that their drops form no rings.
            float stagger = i % 3 * .22f;
            DrawJet(mesh, direction, stagger);
        }
    }

    static void DrawJet(MeshBuilder mesh, Vector2 direction, float stagger)
    {
        for (int drop = 0; drop < 5; drop++)
        {
            float spread = .34f + drop * .07f;
            float height = -.35f - drop * .75f - stagger;
            mesh.AddSphere(direction.AtRadius(spread, height), radii: new(.045f, .15f, .045f), detail: 3);
        }
    }
}
