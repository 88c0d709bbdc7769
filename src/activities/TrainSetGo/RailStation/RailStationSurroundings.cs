namespace Mobbi.TrainSetGo;

/// <summary>The green around the rail station. All of it answers fingers, and none of it stands before the play.</summary>
static class RailStationSurroundings
{
    const string Leaves = "sfx_leaves_rustle";

    public static void AddSurroundings(this StationGround ground)
    {
        // They hide the bright houses of the town, against which nothing would stand out.
        ground.Add(Toy.Tree(), new(-14.6f, 0, 14), scale: 1.6f).Answers(Leaves);
        ground.Add(Toy.Tree(), new(15.6f, 0, 14), 180, 1.6f).Answers(Leaves);
        foreach (float x in stackalloc[] { -14.2f, 17 }) ground.Add(Toy.Bush(), new(x, 0, 11.2f), scale: 1.3f).Answers(Leaves);
        foreach (float x in stackalloc[] { -13, 12.2f })
            ground.Add(Toy.LampPost(), new(x, 0, 4.2f), scale: 1.05f).Answers("sfx_tsg_lamp_ding");
        ground.Add(Toy.FlowerTub(Palette.Lagoon), new(-9.9f, 0, -2.9f), scale: .85f).Answers(Leaves);
    }
}
