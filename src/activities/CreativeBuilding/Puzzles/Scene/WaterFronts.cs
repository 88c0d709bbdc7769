namespace Mobbi.CreativeBuilding;

/// <summary>Water, foam, icing and snow decorations for the fronts of base plates.</summary>
static class WaterFronts
{
    /// <summary>Decorates the front of a base plate with icing or snow dripping from the top.</summary>
    public static void AddDrips(MeshBuilder mesh, Vector2 size)
    {
        using var _ = mesh.PushTransform(new(0, size.Y, 0), roll: 180);
        new FrontWave(Palette.Milk, Height: size.Y * .42f, Amplitude: .16f, Thickness: .2f, Phase: 1.57f).Draw(mesh, size.X);
    }

    public static void AddSuds(MeshBuilder mesh, Vector2 size)
    {
        mesh.SetPaint(Palette.Milk).DrawInRow(15, spacing: .52f, i =>
        {
            float radius = .24f + .06f * (i * 5 % 4);
            float y = size.Y - .2f - radius * (1 + i % 2);
            mesh.AddSphere(new(0, y, 0), new Vector3(radius, radius, .2f), detail: 5);
        });
    }

    public static void AddWater(MeshBuilder mesh, Vector2 size)
    {
        var deepColour = Palette.Ocean.Mix(Palette.Sky, .45f);
        new FrontWave(Palette.Sky, Height: size.Y * .62f, Amplitude: .16f, Thickness: .16f, Phase: 0).Draw(mesh, size.X);
        new FrontWave(deepColour, Height: size.Y * .34f, Amplitude: .16f, Thickness: .28f, Phase: 1.6f).Draw(mesh, size.X);
        DrawWaterLily(-2.9f, Palette.Blossom);
        DrawWaterLily(2.6f, Palette.Milk);

        void DrawWaterLily(float x, Colour colour)
        {
            mesh.SetPaint(Palette.Leaf).AddSphere(new(x, size.Y * .68f, -.24f), new Vector3(.5f, .06f, .3f), detail: 6);
            mesh.SetPaint(colour).AddSphere(new(x, size.Y * .74f, -.26f), new Vector3(.2f, .15f, .18f), detail: 5);
        }
    }

    public static void AddSea(MeshBuilder mesh, Vector2 size)
    {
        var paleColour = Palette.Sky.Mix(Palette.Milk, .2f);
        var deepColour = Palette.Lagoon.Mix(Palette.Sky, .3f);
        new FrontWave(paleColour, Height: size.Y * .66f, Amplitude: .2f, Thickness: .16f, Phase: 0).Draw(mesh, size.X);
        new FrontWave(deepColour, Height: size.Y * .42f, Amplitude: .2f, Thickness: .3f, Phase: 2).Draw(mesh, size.X);
        foreach (float x in stackalloc[] { -2.3f, 1.4f })
            using (mesh.PushTransform(x, size.Y * .2f, -.34f)) DrawFish(mesh);
    }

    static void DrawFish(MeshBuilder mesh)
    {
        const float EyeHeight = .03f * BasePlates.Top;
        mesh.SetPaint(Palette.Carrot).AddSphere(default, new Vector3(.34f, .18f, .08f), detail: 6);
        var tail = mesh.RoundedOutline(.04f, new(-.1f, 0), new(.2f, -.18f), new(.2f, .18f));
        using (mesh.PushTransform(.38f, 0, 0)) mesh.AddExtruded(tail, thickness: .1f, edgeRadius: .04f);
        mesh.SetPaint(Palette.Night).AddSphere(new(-.17f, EyeHeight, -.08f), radius: .035f, detail: 3);
    }
}
