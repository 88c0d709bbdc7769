namespace Toybox.Toys.Playthings;

/// <summary>3D model of a bowling ball.</summary>
static class BowlingBallModel
{
    /// <summary>Adds a bowling ball to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        const float Radius = .5f;
        using var _ = mesh.PushTransform(0, Radius, 0);
        mesh.SetPaint(colour).AddSphere(default, Radius, detail: 9);
        mesh.SetPaint(Palette.Night);
        foreach (var fingerHole in new Vector2[] { new(-.1f, .32f), new(.09f, .34f), new(0, .18f) })
        {
            float z = -MathF.Sqrt(Radius * Radius - fingerHole.LengthSquared());
            var direction = Vector3.Normalize(new Vector3(fingerHole, z));
            mesh.AddDot(direction * .495f, direction, radius: .055f, detail: 3);
        }
    }
}
