namespace Mobbi.OnTheRoad;

/// <summary>The gap in the road: it tells how full it is, and its banks are in the way of bricks.</summary>
public sealed class BB_BrickBuilding : BrickBuilding
{
    /// <summary>What stands higher, or in the way of vehicles, is cleared away before they come.</summary>
    public float roadHeight = 4.15f;

    /// <summary>The banks. Nothing can be put onto them, and nobody can take them away.</summary>
    public List<KiroBrick> BridgeBricks = [];

    /// <summary>All of this is to be filled. It is as deep as a brick, and a little less high than one.</summary>
    public Bounds bridgeCollider;

    /// <summary>The room that vehicles need on the bridge.</summary>
    public Bounds roadRemovalArea;

    /// <summary>A brick has come or gone: so many percent are filled now.</summary>
    public event Action<float>? OnBridgePercentageUpdate;

    public float PercentageFilled
    {
        get
        {
            var size = bridgeCollider.Max - bridgeCollider.Min;
            return AnchoredKiroBricks.OfType<BB_KiroBrick>().Sum(brick =>
                brick.VolumeIn(bridgeCollider)) * 100 / (size.X * size.Y * size.Z);
        }
    }

    public override bool OutlineCollidesAnchoredBricks(Vector2[] outline) =>
        base.OutlineCollidesAnchoredBricks(outline) || BridgeBricks.Exists(bank =>
            GeometryClasses.DoOutlinesCollide(outline, bank.OutlineWorld));

    public override void AnchorBrick(KiroBrick brick)
    {
        base.AnchorBrick(brick);
        OnBridgePercentageUpdate?.Invoke(PercentageFilled);
    }

    public override void ReleaseBrick(KiroBrick brick)
    {
        bool wasAnchored = AnchoredKiroBricks.Contains(brick);
        base.ReleaseBrick(brick);
        if (wasAnchored) OnBridgePercentageUpdate?.Invoke(PercentageFilled);
    }

    /// <summary>Whatever a finger holds is let go, and no other can be taken.</summary>
    public void MakeBricksNotInteractable()
    {
        ForcePointerUpForAll();
        foreach (var brick in AnchoredKiroBricks.Concat(LooseBricks)) brick.Interactable = false;
    }

    /// <summary>Clears the way for vehicles: what stands above the road, and all that lies about.</summary>
    public void RemoveExtraBricks()
    {
        foreach (var brick in AnchoredKiroBricks.Where(IsInTheWay).Concat(LooseBricks).ToList())
        {
            ReleaseBrick(brick);
            brick.Object.Destroy();
        }
        UpdateResetButtonState();
    }

    bool IsInTheWay(KiroBrick brick) =>
        !brick.isBase && (brick.Transform.Position.Y > roadHeight || brick.Require<BoxCollider>().Bounds.Intersects(roadRemovalArea));
}
