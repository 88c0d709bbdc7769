namespace Mobbi.TrainSetGo;

// What lies beyond the rails is plain and green, so that café, guests and train stand out.
static partial class StationStopPlace
{
    static void AddGarden(StationGround ground)
    {
        ground.Add(TerraceToys.Paving);
        ground.Add(TerraceToys.Hedge, new(0, 0, 11));
        foreach (float x in stackalloc[] { -15.5f, 16 })
            ground.Add(Toy.Tree(), new(x, 0, 13.5f), x * 20, 1.3f).Answers("sfx_leaves_rustle");
    }
}
