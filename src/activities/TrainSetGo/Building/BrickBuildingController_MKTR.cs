using System.Diagnostics.CodeAnalysis;
using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Zelt.BrickBuilding;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Component that manages the bricks on the train, with their seats and their mud. Bricks stay on the train during the ride, until the
/// player removes them or a low obstacle over the track knocks them off.
/// </summary>
public class BrickBuildingController_MKTR : BrickBuildingController
{
    readonly TrainSeats seats;
    readonly BrickToss toss;

    public BrickBuildingController_MKTR()
    {
        seats = new(this);
        toss = new(this);
    }

    /// <summary>Raised when a brick is added to the train. Can be raised again for a brick that is already part of it.</summary>
    public event Action<BuildComponent>? OnBrickAdded;

    /// <summary>Raised when a brick is removed from the train. Can also be raised for a brick that was not part of it.</summary>
    public event Action<BuildComponent>? OnBrickRemoved;

    /// <summary>Raised when a rider has lost its seat and the train has no other free seat.</summary>
    public event Action<TSG_Tottle>? OnTottleStranded;

    public static BrickBuildingController_MKTR Instance { get; private set; } = null!;

    /// <summary>Colliders on the train's bricks that the cloths of the train wash can hit.</summary>
    public List<CapsuleCollider> ClothColliders => [.. BuiltBricks.SelectMany(static brick => brick.clothColliders)];

    static TrainController_TSG Train => TrainController_TSG.Instance;

    internal IEnumerable<BuildComponentProp_MKTR> BuiltBricks => AnchoredBricks.OfType<BuildComponentProp_MKTR>();

    IEnumerable<BasePlate_MKTR> Plates => basePlates.OfType<BasePlate_MKTR>();

    protected override void OnCreated()
    {
        base.OnCreated();
        Instance = this;
    }

    // Unlike in other building areas, the brick shelf shows and hides the vacuum cleaner.
    protected override void OnStarted()
    {
        if (!TransitionSystem.Instance.IsAlive()) ToggleIsActiveScene();
        AddAnchoredBricks(basePlates);
    }

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null!;
    }

    // The train can still move in build mode: when it rolls into the yard, and when a new cart drives up.
    protected override void OnUpdate()
    {
        if (!Train.IsBuildMode) return;
        foreach (var brick in AnchoredBricks) brick.UpdateWorldOutline();
    }

    protected override void OnLateUpdate() => seats.Update();

    /// <summary>Enters or leaves build mode, in which the player can remove bricks. On leaving it, loose bricks are cleared away.</summary>
    public void SetBuildMode(bool isBuilding)
    {
        if (!isBuilding) StopDraggingBricks();
        foreach (var brick in BuiltBricks) brick.TogglePropBuildMode(isBuilding);
        if (!isBuilding && GetAvailableBricks(LooseBricks).Count > 0) ClearUnattachedBricks();
    }

    // Ends all drags of bricks. Otherwise, a brick that is held by a second finger would stay in mid-air, or on the train without being
    // attached.
    void StopDraggingBricks()
    {
        var bricks = AnchoredBricks.Union(LooseBricks).OfType<BuildComponentProp_MKTR>().ToArray();
        foreach (var brick in bricks) brick.StopDragging();
    }

    /// <summary>Removes all loose bricks with the vacuum cleaner. The figures that belong to the building yard stay.</summary>
    public void ClearUnattachedBricks()
    {
        PlaySound3DAtTransform(AudioID.ClearBricks, Transform);
        List<BuildComponent> removableBricks = [.. LooseBricks.Except(permenentTottles)];
        RunCoroutine(ClearBricksCoroutine(GetAvailableBricks(removableBricks)));
        UpdateAllBuildComponentAttachPoints();
    }

    public override void AddAnchoredBrick(BuildComponent brick)
    {
        base.AddAnchoredBrick(brick);
        seats.RequestUpdate();
        OnBrickAdded?.Invoke(brick);
    }

    public override void RemoveAnchoredBrick(BuildComponent brick)
    {
        base.RemoveAnchoredBrick(brick);
        seats.RequestUpdate();
        OnBrickRemoved?.Invoke(brick);
    }

    /// <summary>
    /// Removes all bricks from the train. The base plates are free at once, even while the removed bricks are still flying away.
    /// </summary>
    public override void ClearBricks()
    {
        base.ClearBricks();
        foreach (var plate in Plates) plate.ResetTottleAttachPoints();
        seats.CancelUpdate();
    }

    /// <summary>Whether an item at an attach point would overlap a brick or a rider on the train.</summary>
    public override bool OutlineCollidesAnchoredBricks(IAttachable item, AttachPoint point)
    {
        if (base.OutlineCollidesAnchoredBricks(item, point)) return true;
        if (!item.TryGetComponent<BuildComponent>(out var brick)) return false;
        var outline = brick.GetCollisionWorldOutline(point.Transform);
        return Train.tottlesOnTrain.Exists(tottle => GeometryClasses.DoOutlinesCollide(outline, tottle.WorldOutline));
    }

    /// <summary>Returns all seats on the train's bricks and base plates, whether free or taken.</summary>
    public List<TrainTottleAttachPoint_TSG> GetTottleAttachPoints() =>
        [.. BuiltBricks.SelectMany(static brick => brick.tottleAttachPoints),
            .. Plates.SelectMany(static plate => plate.tottleAttachPoints)];

    /// <summary>Finds the free seat nearest to the front of the train. Returns false if no seat is free.</summary>
    public bool GetFrontTottleAttachPoint(TSG_Tottle tottle, [NotNullWhen(true)] out TrainTottleAttachPoint_TSG? seat)
    {
        seat = seats.FindFrontSeat(tottle);
        return seat is not null;
    }

    /// <summary>Assigns the bricks on each train cart to the cart's mud controller.</summary>
    public void AssignBricksToMud()
    {
        foreach (var (mud, plate) in Train.MudControllers.Zip(Plates))
        {
            mud.ClearMeshRenderers();
            GetAttachedBricksMeshRenderers(plate).ForEach(mud.AddMeshRenderer);
        }
    }

    /// <summary>Returns the renderers that can get muddy, for all bricks on one train cart.</summary>
    public List<Renderer> GetAttachedBricksMeshRenderers(BasePlate_MKTR basePlate)
    {
        var bricks = BuiltBricks.Where(brick => brick.Transform.IsDescendantOf(basePlate.Transform));
        return [.. bricks.Select(static brick => brick.dirtMeshRenderer).OfType<Renderer>().Distinct()];
    }

    /// <summary>
    /// Knocks a brick off the train, with all bricks on top of it. Called when an obstacle over the track hits the brick.
    /// </summary>
    public void HandleOverhangTriggerEnter(Collider collider)
    {
        if (collider.GetInParents<BuildComponentProp_MKTR>() is not { } hit) return;
        bool isFalling = hit.Get<PhysicsBody>() is not null;
        if (isFalling) return;
        var riders = hit.Riders;
        foreach (var rider in riders) rider.Detach();
        toss.TossWithStack(hit);
        seats.UpdateCoveredSeats();
        ReseatRiders(riders);
        PlaySoundOnTransform(SFX.rem_brick_un_click, hit.Transform);
        Sound.Restart(SFX.rem_spring, hit.Transform);
    }

    // Moves riders who have lost their seats to free seats on the train.
    void ReseatRiders(IEnumerable<TSG_Tottle> riders)
    {
        foreach (var rider in riders)
        {
            if (GetFrontTottleAttachPoint(rider, out var seat)) seat.Attach(rider);
            else OnTottleStranded?.Invoke(rider);
        }
    }

    /// <summary>Knocks a brick off the train. The loose brick is removed after a moment.</summary>
    public void TossBrick(BuildComponentProp_MKTR brick) => toss.Toss(brick);
}
