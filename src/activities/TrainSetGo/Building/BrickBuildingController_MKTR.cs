using System.Diagnostics.CodeAnalysis;
using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Zelt.BrickBuilding;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Manages the bricks on the train, including their seats and mud. Bricks stay on the train during the ride, until the player removes them
/// or a low obstacle above the track knocks them off.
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

    /// <summary>Raised when a brick is added to the train. Can be raised again for a brick that is already on it.</summary>
    public event Action<BuildComponent>? OnBrickAdded;

    /// <summary>Raised when a brick is removed from the train. Can also be raised for a brick that was not on it.</summary>
    public event Action<BuildComponent>? OnBrickRemoved;

    /// <summary>Raised when a rider loses its seat and the train has no other free seat.</summary>
    public event Action<TSG_Tottle>? OnTottleStranded;

    public static BrickBuildingController_MKTR Instance { get; private set; } = null!;

    /// <summary>Colliders of the train's bricks for the cloth simulation of the train wash.</summary>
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

    /// <summary>
    /// Enters or leaves build mode. The player can remove bricks from the train only in build mode. Leaving it clears away loose bricks.
    /// </summary>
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

    /// <summary>Vacuums up all loose bricks. Figures that belong to the building yard stay.</summary>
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

    /// <summary>Whether an item would overlap a brick or a rider on the train if it was attached at the given point.</summary>
    public override bool OutlineCollidesAnchoredBricks(IAttachable item, AttachPoint point)
    {
        if (base.OutlineCollidesAnchoredBricks(item, point)) return true;
        if (!item.TryGetComponent<BuildComponent>(out var brick)) return false;
        var outline = brick.GetCollisionWorldOutline(point.Transform);
        return Train.tottlesOnTrain.Exists(tottle => GeometryClasses.DoOutlinesCollide(outline, tottle.WorldOutline));
    }

    /// <summary>Returns all seats on the train, free or taken, on both bricks and base plates.</summary>
    public List<TrainTottleAttachPoint_TSG> GetTottleAttachPoints() =>
        [.. BuiltBricks.SelectMany(static brick => brick.tottleAttachPoints),
            .. Plates.SelectMany(static plate => plate.tottleAttachPoints)];

    /// <summary>Finds the free seat closest to the front of the train. Returns false if there is none.</summary>
    public bool GetFrontTottleAttachPoint(TSG_Tottle tottle, [NotNullWhen(true)] out TrainTottleAttachPoint_TSG? seat)
    {
        seat = seats.FindFrontSeat(tottle);
        return seat is not null;
    }

    /// <summary>Registers the bricks on each train cart with the cart's mud controller, so that they get muddy.</summary>
    public void AssignBricksToMud()
    {
        foreach (var (mud, plate) in Train.MudControllers.Zip(Plates))
        {
            mud.ClearMeshRenderers();
            GetAttachedBricksMeshRenderers(plate).ForEach(mud.AddMeshRenderer);
        }
    }

    /// <summary>Returns the renderers that can get muddy for all bricks on a train cart.</summary>
    /// <param name="basePlate">Base plate of the cart.</param>
    public List<Renderer> GetAttachedBricksMeshRenderers(BasePlate_MKTR basePlate)
    {
        var bricks = BuiltBricks.Where(brick => brick.Transform.IsDescendantOf(basePlate.Transform));
        return [.. bricks.Select(static brick => brick.dirtMeshRenderer).OfType<Renderer>().Distinct()];
    }

    /// <summary>
    /// Knocks a brick and all bricks on top of it off the train when an obstacle above the track hits it. Its riders move to free seats.
    /// </summary>
    /// <param name="collider">Collider of the brick.</param>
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

    /// <summary>Knocks a single brick off the train. It disappears shortly afterwards.</summary>
    public void TossBrick(BuildComponentProp_MKTR brick) => toss.Toss(brick);
}
