namespace Toybox.Engine.Tests;

public sealed class SlidingBoxTests
{
    const int BoardLayer = 20;

    /// <summary>Map of the maze, with tiles one unit wide: # is a wall, a dot a free tile, p the sliding piece, and t its target.</summary>
    static readonly string[] maze =
    [
        "#####",
        "#p..#",
        "###.#",
        "#..t#",
        "#####",
    ];

    readonly Transform piece;
    readonly SlidingBox slidingBox;
    readonly CollisionLog collisions;

    public SlidingBoxTests()
    {
        World.Start();
        piece = new SceneObject(name: "Piece").Transform;
        BuildMaze();
        piece.Add<BoxCollider>();
        collisions = piece.Add<CollisionLog>();
        slidingBox = piece.Add<SlidingBox>();
    }

    [Fact]
    public void Piece_slides_along_a_wall_to_the_next_one()
    {
        SlideToRightWall();

        Assert.Equal(3, piece.Position.X, 1e-3f);
        Assert.Equal("Wall", collisions.contacts[0]);
    }

    [Fact]
    public void Piece_stops_at_its_target()
    {
        SlideToRightWall();
        SlideDownToTarget();

        Assert.Equal(-2, piece.Position.Y, 1e-3f);
        Assert.Equal(["Wall", "Target"], collisions.contacts.Distinct());
        var objectBelow = Physics.RayCast(new(piece.Position, -Vector3.UnitY), maxDistance: .75f, 1u << BoardLayer)?.Object;
        Assert.Equal("Target", objectBelow?.Name);
    }

    [Fact]
    public void Piece_can_leave_its_target()
    {
        SlideToRightWall();
        SlideDownToTarget();

        slidingBox.Velocity = new(0, 4);
        World.Simulate(.1f);

        Assert.True(piece.Position.Y > -1.7f);
    }

    // Slides the piece to the right wall while pressing it downward against the wall below, and at the end into the gap.
    void SlideToRightWall()
    {
        slidingBox.Velocity = new(40, -3);
        World.Simulate(.5f);
    }

    void SlideDownToTarget()
    {
        slidingBox.Velocity = new(0, -4);
        World.Simulate(1);
    }

    void BuildMaze()
    {
        for (int row = 0; row < maze.Length; row++)
            for (int column = 0; column < maze[row].Length; column++)
            {
                var position = new Vector3(column, -row, 0);
                switch (maze[row][column])
                {
                    case '#': AddTile("Wall", position); break;
                    case 't': AddTile("Target", position); break;
                    case 'p': piece.Position = position; break;
                }
            }
    }

    static void AddTile(string name, Vector3 position)
    {
        var tile = new SceneObject(name) { Layer = BoardLayer };
        tile.Transform.Position = position;
        tile.Add<BoxCollider>();
    }

    sealed class CollisionLog : Component, ICollisionEnter
    {
        public readonly List<string> contacts = [];

        public void OnCollisionEnter(Contact contact) => contacts.Add(contact.Other.Name);
    }
}
