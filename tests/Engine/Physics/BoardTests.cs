namespace Toybox.Engine.Tests;

public class BoardTests
{
    static readonly Vector2[] square = [new(0, 0), new(2, 0), new(2, 2), new(0, 2)];
    static readonly Vector2[] hook = [new(0, 0), new(3, 0), new(3, 3), new(2, 3), new(2, 1), new(0, 1)];

    [Theory]
    [InlineData(1, 1, true, 0)]
    [InlineData(3, 1, false, 1)]
    [InlineData(5, 6, false, 5)]
    [InlineData(0, 1, true, 0)]
    [InlineData(1, 2, false, 0)]
    public void A_point_is_inside_or_so_far_away(float x, float y, bool isInside, float distance)
    {
        Assert.Equal(isInside, Polygon.Contains(square, new(x, y)));
        Assert.Equal(distance, Polygon.Distance(square, new(x, y)));
        Assert.Equal(isInside, Polygon.Contains([.. square.Reverse(), square[3]], new(x, y)));
    }

    /// <summary>A small square of edge 1 against a hook: apart, in its bend, touching, crossing, wholly inside.</summary>
    [Theory]
    [InlineData(4, 0, false)]
    [InlineData(.5f, 1.5f, false)]
    [InlineData(3, 1, true)]
    [InlineData(1.5f, 1.5f, true)]
    [InlineData(-1.5f, 0, false)]
    public void Outlines_overlap_by_their_areas_not_by_their_boxes(float x, float y, bool isTrue)
    {
        Vector2[] small = [new(0, 0), new(1, 0), new(1, 1), new(0, 1)];
        Assert.Equal(isTrue, Polygon.Overlap(hook, small, new(x, y)));
        Assert.Equal(isTrue, Polygon.Overlap(small, hook, new(-x, -y)));
        Assert.True(Polygon.Overlap(small, Polygon.Shrink(small, .3f)));
        Assert.False(Polygon.Overlap(hook, []));
    }

    [Fact]
    public void A_shrunk_outline_keeps_its_form()
    {
        Assert.Equal([new(.5f, .5f), new(1.5f, .5f), new(1.5f, 1.5f), new(.5f, 1.5f)], Polygon.Shrink(square, .5f));
        Assert.Equal(Polygon.Shrink(square, .5f).Reverse(), Polygon.Shrink([.. square.Reverse()], .5f));
        Assert.Equal(5 - 12 * .2f + 4 * .04f, Polygon.Area(Polygon.Shrink(hook, .2f)), .01f);
        Assert.False(Polygon.Overlap(Polygon.Shrink(square, .035f), Polygon.Shrink(square, .035f), new(2, 0)));
    }

    sealed class Feeler : Component, ICollisionEnter
    {
        public readonly List<string> contacts = [];

        public void OnCollisionEnter(Contact contact) => contacts.Add(contact.Other.Name);
    }

    /// <summary>A maze of cells of one unit, drawn in letters.</summary>
    [Fact]
    public void A_piece_slides_through_its_maze_and_stops_at_walls()
    {
        World.Start();
        string[] maze = ["#####", "#p..#", "###.#", "#..t#", "#####"];
        for (int y = 0; y < 5; y++)
            for (int x = 0; x < 5; x++)
                if (maze[y][x] is '#' or 't')
                {
                    var tile = new SceneObject(maze[y][x] == '#' ? "Wall" : "Target");
                    tile.Transform.Position = new(x, -y, 0);
                    tile.Layer = 20;
                    tile.Add<BoxCollider>();
                }
        var piece = new SceneObject("Piece");
        piece.Transform.Position = new(1, -1, 0);
        piece.Add<BoxCollider>();
        var feeler = piece.Add<Feeler>();
        var slide = piece.Add<SlidingBox>();

        slide.Velocity = new(40, -3);
        World.Simulate(.5f);
        Assert.Equal(new Vector3(3, -1, 0).X, piece.Transform.Position.X, 1e-3f);
        slide.Velocity = new(0, -4);
        World.Simulate(1);
        Assert.Equal(-2, piece.Transform.Position.Y, 1e-3f);
        Assert.Equal(["Wall", "Target"], feeler.contacts.Distinct());
        Assert.Equal("Target", Physics.RayCast(new(piece.Transform.Position, -Vector3.UnitY), .75f, 1u << 20)?.Object.Name);
        slide.Velocity = new(0, 4);
        World.Simulate(.1f);
        Assert.True(piece.Transform.Position.Y > -1.7f);
    }
}
