/*
 * Tests the polygon calculations and the sliding movement of pieces on a board. The polygon tests
 * compare a square and an L-shape with results worked out by hand. The maze test builds walls and
 * a target from text, pushes a piece through them with SlidingBox, and uses CollisionLog to record
 * what it touches. Only that test needs a world.
 */
namespace Toybox.Engine.Tests;

public class BoardTests
{
    static readonly Vector2[] square = [new(0, 0), new(2, 0), new(2, 2), new(0, 2)];
    static readonly Vector2[] lShape = [new(0, 0), new(3, 0), new(3, 3), new(2, 3), new(2, 1), new(0, 1)];

    [Theory]
    [InlineData(1, 1, true, 0)]
    [InlineData(3, 1, false, 1)]
    [InlineData(5, 6, false, 5)]
    [InlineData(0, 1, true, 0)]
    [InlineData(1, 2, false, 0)]
    public void Polygon_contains_points_and_knows_their_distance(float x, float y, bool isInside, float distance)
    {
        // The left edge counts as inside and the upper one does not, though the distance is 0 on
        // both. For (5, 6), it is the diagonal of 3 and 4.
        Assert.Equal(isInside, Polygon.Contains(square, new(x, y)));
        Assert.Equal(distance, Polygon.Distance(square, new(x, y)));
        // Reverses the direction and repeats the first corner at the end, neither of which may
        // change the result.
        Assert.Equal(isInside, Polygon.Contains([.. square.Reverse(), square[3]], new(x, y)));
    }

    /// <summary>A unit square next to an L-shape, in its corner, touching it, crossing it, and inside it.</summary>
    [Theory]
    [InlineData(4, 0, false)]
    [InlineData(.5f, 1.5f, false)]
    [InlineData(3, 1, true)]
    [InlineData(1.5f, 1.5f, true)]
    [InlineData(-1.5f, 0, false)]
    public void Polygons_overlap_only_if_their_areas_do(float x, float y, bool overlaps)
    {
        Vector2[] small = [new(0, 0), new(1, 0), new(1, 1), new(0, 1)];
        Assert.Equal(overlaps, Polygon.Overlap(lShape, small, new(x, y)));
        // The offset moves the second polygon, so swapping the two reverses its sign.
        Assert.Equal(overlaps, Polygon.Overlap(small, lShape, new(-x, -y)));
        Assert.True(Polygon.Overlap(small, Polygon.Shrink(small, .3f)));
        Assert.False(Polygon.Overlap(lShape, []));
    }

    [Fact]
    public void Shrunk_polygon_keeps_its_shape()
    {
        Assert.Equal([new(.5f, .5f), new(1.5f, .5f), new(1.5f, 1.5f), new(.5f, 1.5f)], Polygon.Shrink(square, .5f));
        // The corners keep their order, so a reversed outline shrinks to the reversed result
        // instead of growing.
        Assert.Equal(Polygon.Shrink(square, .5f).Reverse(), Polygon.Shrink([.. square.Reverse()], .5f));
        // The area of 5 loses the perimeter of 12 times .2. Five outer corners minus one inner
        // corner give back 4 * .2², which leaves 2.76.
        Assert.Equal(5 - 12 * .2f + 4 * .04f, Polygon.Area(Polygon.Shrink(lShape, .2f)), .01f);
        // The squares would share an edge at this offset, but shrinking leaves a gap of .07.
        Assert.False(Polygon.Overlap(Polygon.Shrink(square, .035f), Polygon.Shrink(square, .035f), new(2, 0)));
    }

    sealed class CollisionLog : Component, ICollisionEnter
    {
        public readonly List<string> contacts = [];

        public void OnCollisionEnter(Contact contact) => contacts.Add(contact.Other.Name);
    }

    [Fact]
    public void Piece_slides_through_a_maze_and_stops_at_walls()
    {
        World.Start();
        // Each letter is a tile with a size of one unit: wall, piece or target.
        string[] maze = ["#####", "#p..#", "###.#", "#..t#", "#####"];
        for (int y = 0; y < 5; y++)
            for (int x = 0; x < 5; x++)
            {
                char letter = maze[y][x];
                // The piece and the empty fields get no tile. The piece is created after the loop.
                if (letter is not ('#' or 't')) continue;
                var tile = new SceneObject(letter == '#' ? "Wall" : "Target");
                // Rows are listed from top to bottom while Y points up, so the row number is
                // negated.
                tile.Transform.Position = new(x, -y, 0);
                tile.Layer = 20;
                tile.Add<BoxCollider>();
            }
        var piece = new SceneObject("Piece");
        piece.Transform.Position = new(1, -1, 0);
        piece.Add<BoxCollider>();
        var collisions = piece.Add<CollisionLog>();
        var slidingBox = piece.Add<SlidingBox>();

        // Fast enough for 20 units in the simulated time, so the wall at x = 4 has to stop the
        // piece at 3 while it is also pressed downwards.
        slidingBox.Velocity = new(40, -3);
        World.Simulate(.5f);
        Assert.Equal(3, piece.Transform.Position.X, 1e-3f);
        slidingBox.Velocity = new(0, -4);
        World.Simulate(1);
        // The target's center is at -3, so two boxes of one unit touch when the piece is at -2.
        Assert.Equal(-2, piece.Transform.Position.Y, 1e-3f);
        Assert.Equal(["Wall", "Target"], collisions.contacts.Distinct());
        // The mask selects layer 20, which the tiles use. The ray starts in the piece's center and
        // reaches .25 units into the target.
        Assert.Equal("Target", Physics.RayCast(new(piece.Transform.Position, -Vector3.UnitY), length: .75f, 1u << 20)?.Object.Name);
        slidingBox.Velocity = new(0, 4);
        World.Simulate(.1f);
        // Touching the target must not hold the piece: .1 seconds at speed 4 lead from -2 to about
        // -1.6.
        Assert.True(piece.Transform.Position.Y > -1.7f);
    }
}
