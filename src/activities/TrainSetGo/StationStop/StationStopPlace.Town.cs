namespace Mobbi.TrainSetGo;

// The little town beyond the rails, dressed for a holiday.
static partial class StationStopPlace
{
    static void AddTown(StationGround ground)
    {
        const float Lamps = 9.6f, Tall = 1.7f;
        ground.Add(TerraceToys.Paving);
        (float X, int Wide, int Storeys, Colour Walls, Colour Roof)[] houses =
        [
            (-5.6f, 2, 2, Palette.Blossom, Palette.Berry), (-.9f, 2, 2, Palette.Honey, Palette.Poppy),
            (4.6f, 3, 1, Palette.Lagoon, Palette.Ocean), (16.5f, 2, 2, Palette.Carrot, Palette.Plum),
        ];
        foreach (var (x, wide, storeys, walls, roof) in houses)
            ground.Add(Toy.TownHouse(walls.Mix(Palette.Milk, .5f), roof, roof, wide, storeys), new(x, 0, 14.5f))
                .Answers("sfx_door_knock", "Pulse");
        foreach (var (tree, x, z, size) in new[]
            { (Toy.OrangeTree(), 9.8f, 13f, 1.35f), (Toy.CherryTree(), -10.5f, 13.5f, 1.4f), (Toy.OrangeTree(), -17.5f, 11f, 1.2f) })
            ground.Add(tree, new(x, 0, z), scale: size).Answers("sfx_leaves_rustle");
        foreach (float x in stackalloc[] { -7.2f, .4f, 8 })
            ground.Add(Toy.LampPost(Palette.Pine), new(x, 0, Lamps), scale: Tall).Answers("sfx_bell_small");
        foreach (float x in stackalloc[] { -3.4f, 4.2f })
            ground.Add(Toy.Bunting(), new(x, 3.05f * Tall + .6f, Lamps), scale: 1.5f).Answers("sfx_cloth_flutter");
        foreach (var at in new Vector3[] { new(12.6f, 0, 4.2f), new(-3.4f, 0, 10.2f), new(4.2f, 0, 10.2f) })
            ground.Add(Toy.FlowerTub(), at).Answers("sfx_leaves_rustle");
    }
}
