namespace Toybox.Toys.Playthings;

/// <summary>3D model of the gold and jewels in a <see cref="TreasureChestModel"/>.</summary>
static class TreasurePile
{
    public static void Draw(MeshBuilder mesh)
    {
        mesh.SetPaint(Materials.Gold).AddSphere(new(0, .45f, 0), radii: new(.85f, .4f, .5f), detail: 6);
        DrawCoins(mesh);
        DrawGem(mesh, x: -.5f, z: -.2f, Palette.Poppy);
        DrawGem(mesh, x: .45f, z: -.05f, Palette.Leaf);
        DrawGem(mesh, x: 0, z: .2f, Palette.Ocean);
    }

    /// <summary>Draws rows of randomly tilted coins.</summary>
    static void DrawCoins(MeshBuilder mesh)
    {
        const int CoinCount = 16, CoinsPerRow = 6, MaxTilt = 35;
        var random = new Random(5);
        mesh.Paint = Materials.Gold;
        for (int i = 0; i < CoinCount; i++)
        {
            var (row, column) = Math.DivRem(i, CoinsPerRow);
            Vector3 position = new((column - 2.5f) * .28f, .78f + random.NextSingle() * .08f, (row - 1) * .3f);
            using (mesh.PushTransform(position, pitch: random.Next(-MaxTilt, MaxTilt), roll: random.Next(-MaxTilt, MaxTilt)))
                mesh.AddCylinder(radius: .15f, height: .05f, edgeRadius: .015f, segments: 12);
        }
    }

    static void DrawGem(MeshBuilder mesh, float x, float z, Colour colour)
    {
        using (mesh.PushTransform(new Vector3(x, .84f, z), roll: 12, scale: .38f)) GemModel.Draw(mesh, colour);
    }
}
