namespace Toybox.Toys;

/// <summary>Spots for plates and bricks whose pegs are there to be built on.</summary>
static class Pegs
{
    /// <param name="centre">In the middle of them, at the height where the next brick stands.</param>
    public static IEnumerable<Socket> CreateGrid(int width, int depth, Vector3 centre, Joint? joint = null)
    {
        for (int z = 0; z < depth; z++)
            for (int x = 0; x < width; x++)
                yield return new(SocketKind.Peg, centre + Grid.At(x - (width - 1) / 2f, 0, z - (depth - 1) / 2f), ParentJoint: joint);
    }
}
