namespace Toybox.Engine.Tests;

public sealed class SlidingBoxTests
{
    const int BoardLayer = 20;

    /// <summary>Map of the maze, with one letter for each tile of one unit: # is a wall, p the sliding piece, and t its target.</summary>
    static readonly string[] maze =
    [
        "#####",
        "#p..#",
        "###.#",
        "#..t#",
        "#####",
    ];

    sealed class CollisionLog : Component, ICollisionEnter
    {
        public readonly List<string> contacts = [];

        public void OnCollisionEnter(Contact contact) => contacts.Add(contact.Other.Name);
    }

    /// <summary>Creates the objects of the <see cref="maze"/>, and returns the sliding piece.</summary>
    static Transform BuildMaze()
    {
        var piece = new SceneObject(name: "Piece").Transform;
        for (int row = 0; row < maze.Length; row++)
            for (int column = 0; column < maze[row].Length; column++)
            {
                if (maze[row][column] == '#') AddTile("Wall", column, row);
                if (maze[row][column] == 't') AddTile("Target", column, row);
                if (maze[row][column] == 'p') piece.Position = new(column, -row, 0);
            }
        piece.Add<BoxCollider>();
        return piece;
    }

    static void AddTile(string name, int column, int row)
    {
        var tile = new SceneObject(name) { Layer = BoardLayer };
        tile.Transform.Position = new(column, -row, 0);
        tile.Add<BoxCollider>();
    }

    [Fact]
    public void Piece_slides_through_a_maze_and_stops_at_walls()
    {
        World.Start();
        var piece = BuildMaze();
        var collisions = piece.Add<CollisionLog>();
        var slidingBox = piece.Add<SlidingBox>();

        slidingBox.Velocity = new(40, -3);
        World.Simulate(.5f);
        Assert.Equal(3, piece.Position.X, 1e-3f);

        slidingBox.Velocity = new(0, -4);
        World.Simulate(1);
        Assert.Equal(-2, piece.Position.Y, 1e-3f);
        Assert.Equal(["Wall", "Target"], collisions.contacts.Distinct());

        var objectBelow = Physics.RayCast(new(piece.Position, -Vector3.UnitY), maxDistance: .75f, 1u << BoardLayer)?.Object;
        Assert.Equal("Target", objectBelow?.Name);

        slidingBox.Velocity = new(0, 4);
        World.Simulate(.1f);
        Assert.True(piece.Position.Y > -1.7f);
    }
}
