namespace Toybox.Toys;

/// <summary>Creates the sockets for the pegs on top of plates and bricks, onto which other bricks snap.</summary>
static class Pegs
{
    /// <summary>Creates the peg sockets of a brick or plate, which form a grid.</summary>
    /// <param name="centre">Centre of the grid, at the height of the underside of the next brick.</param>
    public static IEnumerable<Socket> CreateGrid(int width, int depth, Vector3 centre, Joint? joint = null)
    {
        for (int z = 0; z < depth; z++)
            for (int x = 0; x < width; x++)
                yield return new(SocketKind.Peg, centre + Grid.GetPosition(x - (width - 1) / 2f, 0, z - (depth - 1) / 2f),
                    ParentJoint: joint);
    }
}
