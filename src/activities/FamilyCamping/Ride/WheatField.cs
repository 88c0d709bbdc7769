namespace Mobbi.FamilyCamping;

/// <summary>Builds the wheat field of a scenery tile, with rows of wheat behind the road and poppies in front of it.</summary>
sealed class WheatField(Scene scene, ParallaxingElement tile)
{
    static readonly Colour wheat = new(0xF2C65A);

    static readonly Toy wheatEars = new() { Name = "Wheat", Model = Model.Create(DrawWheat) };

    /// <summary>Adds the golden ground of the field.</summary>
    public void AddGround()
    {
        FloorPanel field = new(Pattern.Strewn(wheat, new(0xFFE9A0)))
        {
            Width = Skyline.RepeatLength,
            FrontZ = -10,
            BackZ = 14,
            IsSolid = false,
        };
        scene.Add(field, parent: tile.Transform);
    }

    /// <summary>Adds the wheat and the poppies, which respond to touch.</summary>
    public void AddWheatAndPoppies()
    {
        const float Spacing = 3;
        for (int i = 0; i < 8; i++)
        {
            float x = (i - 3.5f) * Spacing;
            scene.AddCopies(wheatEars, OutdoorScenery.RustleSound, parent: tile.Transform, y: 0, (X: x, Z: 2.1f + i % 3 * .5f, Size: 1.1f),
                (X: x + 1.4f, Z: 4.2f + i % 2, Size: 1));
            if (i % 2 == 0) AddPoppy(x);
        }
    }

    void AddPoppy(float x)
    {
        var poppy = scene.Add(Toy.Flower(Palette.Poppy), new(x, 0, -1.9f), scale: .7f);
        tile.AddOptional(poppy.AddTapResponse(OutdoorScenery.BoingSound).Object);
    }

    static void DrawWheat(MeshBuilder mesh)
    {
        const float ShortStalk = 1.3f;
        const float ExtraHeight = .18f;
        for (int i = -3; i <= 3; i++)
        {
            bool isShort = i % 3 == 0;
            float height = isShort ? ShortStalk : ShortStalk + ExtraHeight;
            // Every second stalk stands in front of the row or behind it.
            float depth = i % 2 * .2f;
            Vector3 top = new(.3f * i, height, depth);
            Vector3 foot = new(.2f * i, 0, top.Z);
            mesh.Paint = wheat.Mix(Palette.Carrot, .25f);
            mesh.AddTube(radius: .035f, segments: 4, foot, top);
            mesh.Paint = wheat.Mix(Palette.Milk, .2f);
            mesh.AddSphere(top, new Vector3(.11f, .34f, .11f), detail: 3);
        }
    }
}
