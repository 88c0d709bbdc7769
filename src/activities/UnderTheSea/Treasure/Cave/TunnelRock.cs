using System.Collections.Concurrent;

namespace Mobbi.UnderTheSea;

/// <summary>
/// Rock around the tunnel through a cave piece. Its outlines define the model, the wall colliders and the line of sight to a coin.
/// </summary>
sealed class TunnelRock
{
    // Cached rocks by the open sides and width of the cave piece. All caves consist of the same few pieces.
    static readonly ConcurrentDictionary<(Openings Openings, int CellsWide), TunnelRock> rocks = [];

    readonly List<TunnelWall> walls;
    readonly Model model;

    TunnelRock(List<TunnelWall> walls)
    {
        this.walls = walls;
        model = TunnelModel.Create(walls);
    }

    /// <summary>Adds the 3D model of the rock and its wall colliders to a cave piece.</summary>
    /// <param name="openings">Open sides of the piece.</param>
    /// <param name="cellsWide">Width of the piece, in cells.</param>
    /// <returns>Outlines of the walls.</returns>
    public static Vector2[][] AddTo(SceneObject piece, Openings openings, int cellsWide = 1)
    {
        var rock = rocks.GetOrAdd((openings, cellsWide), static key => new(TunnelWall.CreateAll(key.Openings, key.CellsWide)));
        foreach (var wall in rock.walls) AddColliders(piece, wall.Points);
        piece.AddRenderer(rock.model, RenderRole.Backdrop);
        return [.. rock.walls.Select(static wall => wall.Points.Select(static point => point.Position).ToArray())];
    }

    static void AddColliders(SceneObject piece, IReadOnlyList<TunnelWall.Point> wall)
    {
        for (int i = 0; i + 2 < wall.Count; i += 2)
        {
            Vector2 start = wall[i].Position;
            Vector2 section = wall[i + 2].Position - start;
            Vector2 centre = start + section / 2 + wall[i + 1].Inward * .5f;
            float angle = float.RadiansToDegrees(MathF.Atan2(section.Y, section.X));
            var collider = piece.AddChild("Wall", new(centre, 0), new(0, 0, angle)).Add<BoxCollider>();
            collider.Size = new(section.Length() + .1f, 1, 6);
            collider.Friction = 0;
        }
    }
}
