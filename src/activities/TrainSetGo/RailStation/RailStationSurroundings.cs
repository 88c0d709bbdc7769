namespace Mobbi.TrainSetGo;

/// <summary>The little town around the rail station. All of it answers fingers, and none of it stands before the play.</summary>
static class RailStationSurroundings
{
    const string Leaves = "sfx_leaves_rustle", Knock = "sfx_wood_knock";

    public static void AddSurroundings(this StationGround ground)
    {
        ground.Add(Toy.TownHouse(Palette.Blossom.Mix(Palette.Milk, .4f), Palette.Poppy, Palette.Ocean), new(-14.4f, 0, 14.5f), -6)
            .Answers(Knock, "Pulse");
        ground.Add(Toy.TownHouse(Palette.Sky.Mix(Palette.Milk, .4f), Palette.Night, Palette.Honey, storeys: 1), new(-18.6f, 0, 14), -10)
            .Answers(Knock, "Pulse");
        ground.Add(Toy.TownHouse(Palette.Honey.Mix(Palette.Milk, .45f), Palette.Berry, Palette.Leaf), new(18.2f, 0, 14.5f), 8)
            .Answers(Knock, "Pulse");
        ground.Add(Toy.CherryTree(), new(14.6f, 0, 12.6f), scale: 1.3f).Answers(Leaves);
        foreach (float x in stackalloc[] { -11.4f, 16.6f }) ground.Add(Toy.Bush(), new(x, 0, 11.6f)).Answers(Leaves);
        foreach (float x in stackalloc[] { -9.2f, 10.4f }) ground.Add(Toy.FlowerTub(), new(x, 0, 10)).Answers(Leaves);
        foreach (float x in stackalloc[] { -13, 12.2f })
            ground.Add(Toy.LampPost(), new(x, 0, 4.2f), scale: 1.05f).Answers("sfx_tsg_lamp_ding");
        ground.Add(Toy.FlowerTub(Palette.Lagoon), new(-9.9f, 0, -2.9f), scale: .85f).Answers(Leaves);
    }
}
