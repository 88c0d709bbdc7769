namespace Toybox.Toys.Furniture;

/// <summary>3D model of a frying pan.</summary>
static class FryingPanModel
{
    /// <summary>Adds a frying pan to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour handle)
    {
        const float Height = .22f;
        Vector2[] outside = [new(0, 0), new(.6f, 0), new(.74f, Height)];
        Vector2[] inside = [new(.68f, Height), new(.56f, .08f), new(0, .08f)];
        mesh.SetPaint(colour).AddRevolved(segments: 32, edgeRadius: .05f, [.. outside, .. inside]);
        mesh.SetPaint(handle).AddTube(segments: 9, t => .07f + .03f * t, new(.7f, .17f, 0), new(1.1f, Height, 0), new(1.65f, .26f, 0));
    }
}
