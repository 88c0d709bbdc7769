namespace Mobbi.TrainSetGo;

// The little town beyond the rails, dressed for a holiday.
static partial class StationStopPlace
{
    static void AddTown(StationGround ground)
    {
        const float Lamps = 9.6f, Tall = 2;
        ground.Add(TerraceToys.Paving);
        (float X, Colour Walls, Colour Roof)[] houses =
        [
            (-4.6f, Palette.Blossom, Palette.Berry), (0, Palette.Honey, Palette.Carrot),
            (4.6f, Palette.Sky, Palette.Ocean), (18, Palette.Carrot, Palette.Plum),
        ];
        foreach (var (x, walls, roof) in houses)
            ground.Add(Toy.TownHouse(walls.Mix(Palette.Milk, .6f), roof, roof), new(x, 0, 14.5f)).Answers("sfx_door_knock", "Pulse");
        foreach (var (tree, x, z, size) in new[]
            { (Toy.OrangeTree(), 12f, 13f, 1.35f), (Toy.CherryTree(), -10f, 14.5f, 1.25f), (Toy.OrangeTree(), -17.5f, 11f, 1.2f) })
            ground.Add(tree, new(x, 0, z), scale: size).Answers("sfx_leaves_rustle");
        foreach (float x in stackalloc[] { -7.4f, 8.2f })
            ground.Add(Toy.LampPost(Palette.Pine), new(x, 0, Lamps), scale: Tall).Answers("sfx_bell_small");
        ground.Add(Toy.Bunting(9), new(.4f, 3.85f * Tall, Lamps), scale: 1.7f).Answers("sfx_cloth_flutter");
        ground.Add(Toy.FlowerTub(), new(14.6f, 0, 4)).Answers("sfx_leaves_rustle");
    }
}
