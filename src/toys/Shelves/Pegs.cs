namespace Toybox.Toys;

/// <summary>Creates the sockets for the pegs on top of bricks and plates, where other bricks snap on.</summary>
static class Pegs
{
    /// <summary>Creates the grid of peg sockets on top of a brick or plate. The width and depth are in pegs.</summary>
    /// <param name="centre">Centre of the grid, level with the underside of a brick on top.</param>
    public static IEnumerable<Socket> CreateGrid(int width, int depth, Vector3 centre, Joint? joint = null)
    {
        for (int z = 0; z < depth; z++)
            for (int x = 0; x < width; x++)
                yield return new(SocketKind.Peg, centre + Grid.GetPosition(x - (width - 1) / 2f, 0, z - (depth - 1) / 2f),
                    ParentJoint: joint);
    }
}
