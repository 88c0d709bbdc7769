namespace Mobbi.WorldAnimals;

/// <summary>Knows the castles and all loose bricks of the beach, makes new ones, and ties them together.</summary>
public sealed class BrickSystemManager : Component
{
    /// <summary>Square of the distance within which a hole is on a peg.</summary>
    const float PegDistanceSquared = .01f;

    static readonly WorldSingleton<BrickSystemManager> instances = new();

    readonly List<Brick> bricks = [];
    Vector3? interactionPlane;

    /// <summary>Where new bricks appear.</summary>
    public Transform brickSpawningRefTransform = null!;

    /// <summary>The layers of what can be in the way of a brick.</summary>
    public uint bricksOverlapTestLayerMask;

    /// <summary>How near a hole must come to a peg.</summary>
    public float snapDistance = .5f;

    public SoundSource oneShotAudio = null!;
    public SoundClip clickSound = null!;
    public SoundClip unclickSound = null!;

    public static BrickSystemManager Instance => instances.Current!;

    /// <summary>Loose ones and castles; what is built in is not among them.</summary>
    public IReadOnlyList<Brick> Bricks => bricks;

    public float SnapDistanceSquared => snapDistance * snapDistance;

    /// <summary>Says how low and how far away the play is.</summary>
    public void SetInteractionPlane(Vector3 plane)
    {
        if (interactionPlane is not null)
            Log.Warning("[BrickSystemManager] Interaction plane has already been set. Did you mean to set it again?");
        interactionPlane = plane;
        bricks.Clear();
        bricks.AddRange(Scenes.FindAll<Brick>());
        foreach (var brick in bricks) Place(brick);
    }

    public Brick SpawnBrickPrefab(SceneObject template)
    {
        var brick = template.Copy(at: brickSpawningRefTransform.Position, isActive: true).Require<Brick>();
        Place(brick);
        AddBrick(brick);
        return brick;
    }

    public void AddBrick(Brick brick)
    {
        if (!bricks.Contains(brick)) bricks.Add(brick);
    }

    public void RemoveBrick(Brick brick) => bricks.Remove(brick);

    public void ClearBricks() => bricks.Clear();

    public void EachBaseBrick(Action<ImmovableBrick> action)
    {
        foreach (var brick in bricks)
            if (brick.BaseBrick is { } castle) action(castle);
    }

    public void TiePegsAndHoles(Brick brick, IReadOnlyList<Peg> pegs)
    {
        foreach (var hole in brick.holes)
            foreach (var peg in pegs)
            {
                if (hole.IsOccupied || peg.IsOccupied
                    || Vector3.DistanceSquared(hole.Transform.Position, peg.Transform.Position) >= PegDistanceSquared) continue;
                peg.ConnectedHole = hole;
                hole.ConnectedPeg = peg;
            }
        oneShotAudio.PlayOneShot(clickSound);
    }

    public void UntiePegsAndHoles(Brick brick)
    {
        foreach (var hole in brick.holes)
        {
            hole.ConnectedPeg?.ConnectedHole = null;
            hole.ConnectedPeg = null;
        }
        oneShotAudio.PlayOneShot(unclickSound);
    }

    protected override void OnCreated() => instances.Add(this);

    protected override void OnDestroyed() => instances.Remove(this);

    void Place(Brick brick)
    {
        brick.InteractionPlaneY = interactionPlane!.Value.Y;
        brick.InteractionPlaneZ = interactionPlane.Value.Z;
    }
}
