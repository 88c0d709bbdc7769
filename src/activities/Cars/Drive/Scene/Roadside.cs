namespace Mobbi.Cars;

/// <summary>Builder for a tile of the desert road, with roadside plants and rocks.</summary>
/// <param name="mud">Mud splashes on the road.</param>
sealed class Roadside(Scene scene, DB_MudSplatter mud, ParallaxingElement tile)
{
    const float TileWidth = DesertRoad.TileWidth;

    const float RoadDepth = 3.4f;

    static readonly Colour tarmac = new(0x8A7486);

    static readonly Colour rock = new(0xD98A62);

    public void AddScenery(int tileIndex)
    {
        var ground = new FloorPanel(Pattern.Strewn(DesertDunes.Sand, DesertDunes.PaleSand))
        {
            Width = Skyline.RepeatLength, FrontZ = -12, BackZ = 17, IsSolid = false,
        };
        scene.Add(ground, parent: tile.Transform);
        tile.Object.AddModel("Tarmac", BackdropParts.CreateModel(DrawTarmac))
            .Add<BoxCollider>(static box => box.Size = new(TileWidth, .08f, RoadDepth));
        AddProps(tileIndex);
    }

    static void DrawTarmac(MeshBuilder mesh)
    {
        mesh.Paint = tarmac.WithGloss(.15f);
        // The tarmac is almost flat, so that no edge is visible between two tiles.
        using (mesh.PushTransform(Vector3.Zero, pitch: 90))
            mesh.AddExtruded(Symbols.CreateRectangle(mesh, TileWidth + .2f, RoadDepth, cornerRadius: .03f, -RoadDepth / 2), thickness: .08f,
                edgeRadius: .03f);
        // Dashed line along the edge.
        mesh.Paint = Palette.Milk.WithGloss(.15f);
        for (float x = 1 - TileWidth / 2; x < TileWidth / 2; x += 2)
            using (mesh.PushTransform(x, .04f, -1.3f)) mesh.AddBox(new(1, .02f, .12f), edgeRadius: .01f, steps: 1);
    }

    void AddProps(int tileIndex)
    {
        switch (tileIndex)
        {
            case 0:
                AddCactus(Toy.Cactus(Palette.Blossom), x: -7, z: 3.6f, scale: 1.15f);
                AddCactus(Toy.BallCactus(), x: -5.8f, z: 2.6f, scale: 1.2f);
                AddRock(Toy.Boulder(rock, kind: 1), x: 2, z: 3.4f, scale: 1.3f);
                AddCactus(Toy.Cactus(Palette.Honey, arms: 1), x: 5, z: 3.4f, scale: 1.2f);
                AddCactus(Toy.BallCactus(Palette.Honey), x: 8, z: -2.3f, scale: .8f);
                AddRock(Toy.Boulder(rock), x: -1, z: -2.4f, scale: .5f);
                AddPuddle(x: 4);
                break;
            // The tile with the roadside stations, which has no puddle.
            case 1:
                AddCactus(Toy.Cactus(Palette.Poppy), x: -9.5f, z: 3.4f, scale: 1.2f);
                AddRock(Toy.Boulder(rock, kind: 2), x: -7.5f, z: 3, scale: .9f);
                AddCactus(Toy.Cactus(Palette.Blossom), x: 9, z: 3.4f, scale: 1.1f);
                AddCactus(Toy.BallCactus(), x: 7.8f, z: 2.5f, scale: 1);
                AddCactus(Toy.BallCactus(Palette.Blossom), x: -4.6f, z: -2.4f, scale: .7f);
                AddRock(Toy.Boulder(rock, kind: 1), x: 10.5f, z: -2.4f, scale: .5f);
                break;
            default:
                AddRock(Toy.Boulder(rock), x: -8, z: 3.4f, scale: 1.5f);
                AddCactus(Toy.BallCactus(Palette.Honey), x: -6.2f, z: 2.7f, scale: 1.1f);
                AddCactus(Toy.Cactus(Palette.Blossom, arms: 3), x: 0, z: 3.4f, scale: 1.25f);
                AddCactus(Toy.Cactus(Palette.Honey, arms: 1), x: 1.7f, z: 3.1f, scale: .9f);
                AddRock(Toy.Boulder(rock, kind: 2), x: 7, z: 3.4f, scale: 1);
                AddCactus(Toy.BallCactus(), x: 3, z: -2.35f, scale: .75f);
                AddPuddle(x: -4);
                break;
        }

        void AddPuddle(float x) => tile.AddOptional(scene.AddPuddle(new(x, .05f, -.2f), mud));

        void AddCactus(Toy cactus, float x, float z, float scale) => AddProp(cactus, sound: "bounce", x, z, scale);

        void AddRock(Toy boulder, float x, float z, float scale) => AddProp(boulder, sound: "boulder", x, z, scale);

        void AddProp(Toy toy, string sound, float x, float z, float scale)
        {
            // The rotation seems random, but is always the same.
            var prop = scene.Add(toy, new(x, 0, z), yaw: x * 37 % 40, scale);
            prop.AddTapResponse(sound);
            tile.AddOptional(prop);
        }
    }
}
