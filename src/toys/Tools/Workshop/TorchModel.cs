namespace Toybox.Toys.Tools;

/// <summary>Model of a torch that lies on the ground and shines to the left.</summary>
static class TorchModel
{
    /// <summary>Draws a torch that lies on the ground and shines to the left.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(new Vector3(.5f, .24f, 0), roll: 90);
        mesh.Paint = colour;
        mesh.AddRevolved(segments: 22, edgeRadius: .04f, new(0, 0), new(.13f, 0), new(.13f, .6f), new(.24f, .78f),
            new(.24f, .98f), new(0, .95f));
        mesh.Paint = Palette.Night;
        mesh.AddRevolved(new(0, .04f, 0), segments: 22, edgeRadius: .02f, new(.1f, 0), new(.145f, 0), new(.145f, .1f), new(.1f, .1f));
        mesh.Paint = Palette.Honey.Mix(Palette.Milk, .5f).WithGlow(1);
        mesh.AddRevolved(new(0, .94f, 0), segments: 20, edgeRadius: .02f, new(.2f, 0), new(.16f, .06f), new(0, .08f));
        mesh.Paint = Palette.Honey;
        mesh.AddBox(0, .38f, -.13f, new(.08f, .14f, .06f), edgeRadius: .025f);
    }
}
