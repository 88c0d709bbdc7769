namespace Mobbi.OnTheRoad;

/// <summary>
/// Bridge that the player builds with bricks in the road's gap. Measures how much of the gap is filled, and keeps bricks off the banks.
/// </summary>
public sealed class BB_BrickBuilding : BrickBuilding
{
    /// <summary>Height above which bricks are removed before the vehicles cross the bridge, in units.</summary>
    public float roadHeight = 4.15f;

    /// <summary>Invisible obstacle bricks that keep other bricks off the two banks.</summary>
    public List<KiroBrick> BridgeBricks = [];

    /// <summary>Bounds of the gap that the player has to fill, in world space. They end just below the road.</summary>
    public Bounds bridgeCollider;

    /// <summary>
    /// Bounds of the clearance that the vehicles need on the bridge, in world space. Bricks inside are removed before the vehicles cross.
    /// </summary>
    public Bounds roadRemovalArea;

    /// <summary>Raised with the new <see cref="PercentageFilled"/> when a brick is added or removed.</summary>
    public event Action<float>? OnBridgePercentageUpdate;

    /// <summary>Percentage of the gap in the road that is filled with bricks.</summary>
    public float PercentageFilled
    {
        get
        {
            var size = bridgeCollider.Max - bridgeCollider.Min;
            float filledVolume = AnchoredKiroBricks.OfType<BB_KiroBrick>().Sum(brick => brick.GetVolumeIn(bridgeCollider));
            return filledVolume * 100 / (size.X * size.Y * size.Z);
        }
    }

    public override bool OutlineCollidesAnchoredBricks(Vector2[] outline) => base.OutlineCollidesAnchoredBricks(outline)
        || BridgeBricks.Exists(bank => GeometryClasses.DoOutlinesCollide(outline, bank.OutlineWorld));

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

    /// <summary>Makes the player drop all held bricks, and disables touch input on all bricks.</summary>
    public void MakeBricksNotInteractable()
    {
        ForcePointerUpForAll();
        foreach (var brick in AnchoredKiroBricks.Concat(LooseBricks)) brick.Interactable = false;
    }

    /// <summary>Removes all loose bricks, and all bricks that would block the vehicles on the bridge.</summary>
    public void RemoveExtraBricks()
    {
        foreach (var brick in AnchoredKiroBricks.Where(IsInTheWay).Concat(LooseBricks).ToList())
        {
            ReleaseBrick(brick);
            brick.Object.Destroy();
        }
        UpdateResetButtonState();
    }

    bool IsInTheWay(KiroBrick brick)
    {
        if (brick.isBase) return false;
        return brick.Transform.Position.Y > roadHeight || brick.Require<BoxCollider>().Bounds.Intersects(roadRemovalArea);
    }
}
