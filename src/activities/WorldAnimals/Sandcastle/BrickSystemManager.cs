namespace Mobbi.WorldAnimals;

/// <summary>Manages the sandcastles and the loose bricks: spawns new bricks, and connects pegs and holes.</summary>
public sealed class BrickSystemManager : Component
{
    /// <summary>Maximum squared distance between a peg and a hole for them to connect.</summary>
    const float PegDistanceSquared = .01f;

    static readonly WorldSingleton<BrickSystemManager> instances = new();

    /// <summary>Spawn point of new sandcastle bricks.</summary>
    public Transform brickSpawningRefTransform = null!;

    /// <summary>Layer mask of objects that can block the placement of a brick.</summary>
    public uint bricksOverlapTestLayerMask;

    /// <summary>Maximum distance between a hole and a peg for a dragged brick to snap to the peg, in units.</summary>
    public float snapDistance = .5f;

    public SoundSource oneShotAudio = null!;
    public SoundClip clickSound = null!;
    public SoundClip unclickSound = null!;

    readonly List<Brick> bricks = [];
    Vector3? interactionPlane;

    public static BrickSystemManager Instance => instances.Current!;

    /// <summary>Base bricks of the sandcastles, and loose bricks. Excludes bricks that are connected to a base.</summary>
    public IReadOnlyList<Brick> Bricks => bricks;

    public float SnapDistanceSquared => snapDistance * snapDistance;

    protected override void OnCreated() => instances.Add(this);

    protected override void OnDestroyed() => instances.Remove(this);

    /// <summary>Sets the minimum height and the z coordinate of all bricks.</summary>
    /// <param name="plane">Position whose y and z coordinates are used.</param>
    public void SetInteractionPlane(Vector3 plane)
    {
        if (interactionPlane is not null)
            Log.Warning("[BrickSystemManager] Interaction plane has already been set. Did you mean to set it again?");
        interactionPlane = plane;
        bricks.Clear();
        bricks.AddRange(Scenes.FindAll<Brick>());
        foreach (var brick in bricks) AssignInteractionPlane(brick);
    }

    void AssignInteractionPlane(Brick brick)
    {
        brick.InteractionPlaneY = interactionPlane!.Value.Y;
        brick.InteractionPlaneZ = interactionPlane.Value.Z;
    }

    /// <summary>Spawns a sandcastle brick from a prefab.</summary>
    public Brick SpawnBrickPrefab(SceneObject template)
    {
        var brick = template.Copy(position: brickSpawningRefTransform.Position, isActive: true).Require<Brick>();
        AssignInteractionPlane(brick);
        AddBrick(brick);
        return brick;
    }

    public void AddBrick(Brick brick)
    {
        if (!bricks.Contains(brick)) bricks.Add(brick);
    }

    public void RemoveBrick(Brick brick) => bricks.Remove(brick);

    public void ClearBricks() => bricks.Clear();

    /// <summary>Calls an action for the base brick of each sandcastle.</summary>
    public void EachBaseBrick(Action<ImmovableBrick> action)
    {
        foreach (var brick in bricks)
            if (brick.BaseBrick is { } baseBrick) action(baseBrick);
    }

    /// <summary>Connects the holes of a brick to the given pegs. A hole connects only to a free peg at the same position.</summary>
    public void TiePegsAndHoles(Brick brick, IReadOnlyList<Peg> pegs)
    {
        foreach (var hole in brick.holes)
            foreach (var peg in pegs)
            {
                if (hole.IsOccupied || peg.IsOccupied) continue;
                float distanceSquared = Vector3.DistanceSquared(hole.Transform.Position, peg.Transform.Position);
                if (distanceSquared >= PegDistanceSquared) continue;
                peg.ConnectedHole = hole;
                hole.ConnectedPeg = peg;
            }
        oneShotAudio.PlayOneShot(clickSound);
    }

    /// <summary>Disconnects the holes of a brick from their pegs.</summary>
    public void UntiePegsAndHoles(Brick brick)
    {
        foreach (var hole in brick.holes)
        {
            hole.ConnectedPeg?.ConnectedHole = null;
            hole.ConnectedPeg = null;
        }
        oneShotAudio.PlayOneShot(unclickSound);
    }
}
