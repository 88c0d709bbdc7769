namespace Toybox.Toys;

/// <summary>Spots for plates and bricks whose pegs are there to be built on.</summary>
static class Pegs
{
    /// <param name="middle">In the middle of them, at the height where the next brick stands.</param>
    public static IEnumerable<Socket> CreateGrid(int wide, int deep, Vector3 middle, Joint? joint = null)
    {
        for (int z = 0; z < deep; z++)
            for (int x = 0; x < wide; x++)
                yield return new(SocketKind.Peg, middle + Grid.At(x - (wide - 1) / 2f, 0, z - (deep - 1) / 2f), ParentJoint: joint);
    }
}
