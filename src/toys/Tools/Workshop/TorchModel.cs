namespace Toybox.Toys.Tools;

/// <summary>Model of an electric torch.</summary>
static class TorchModel
{
    /// <summary>Draws a torch that lies on the ground and shines to the left.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        Vector2[] body = [new(0, 0), new(.13f, 0), new(.13f, .6f), new(.24f, .78f), new(.24f, .98f), new(0, .95f)];
        Vector2[] grip = [new(.1f, 0), new(.145f, 0), new(.145f, .1f), new(.1f, .1f)];
        Vector2[] glass = [new(.2f, 0), new(.16f, .06f), new(0, .08f)];
        using var _ = mesh.PushTransform(new Vector3(.5f, .24f, 0), roll: 90);
        mesh.SetPaint(colour).AddRevolved(segments: 22, edgeRadius: .04f, body);
        mesh.SetPaint(Palette.Night).AddRevolved(new(0, .04f, 0), segments: 22, edgeRadius: .02f, grip);
        mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .5f).WithGlow(1))
            .AddRevolved(new(0, .94f, 0), segments: 20, edgeRadius: .02f, glass);
        mesh.SetPaint(Palette.Honey).AddBox(0, .38f, -.13f, size: new(.08f, .14f, .06f), edgeRadius: .025f);
    }
}
