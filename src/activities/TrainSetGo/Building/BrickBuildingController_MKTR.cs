using System.Diagnostics.CodeAnalysis;
using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Zelt.BrickBuilding;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Manages everything that is built on the train, with its seats and its mud. Bricks stay on the train while it drives, until the player
/// removes them or an obstacle over the line knocks them off.
/// </summary>
public class BrickBuildingController_MKTR : BrickBuildingController
{
    // Figures on higher seats would be behind the brick shelf or above the screen, where the player cannot reach them.
    const float MaxSeatHeight = 6;

    bool hasChanged;
    bool hasCoveredRider;

    /// <summary>Raised whenever a piece is added to the train, even if it was part of the train already.</summary>
    public event Action<BuildComponent>? OnBrickAdded;

    /// <summary>Raised whenever a piece is removed from the train, even if it was not part of the train.</summary>
    public event Action<BuildComponent>? OnBrickRemoved;

    /// <summary>Raised when a rider's seat has been knocked off and the train has no free one.</summary>
    public event Action<TSG_Tottle>? OnTottleStranded;

    public static BrickBuildingController_MKTR Instance { get; private set; } = null!;

    /// <summary>Colliders of all bricks, against which the cloths of the wash hang.</summary>
    public List<CapsuleCollider> ClothColliders => [.. BuiltBricks.SelectMany(static brick => brick.clothColliders)];

    static TrainController_TSG Train => TrainController_TSG.Instance;

    IEnumerable<BuildComponentProp_MKTR> BuiltBricks => AnchoredBricks.OfType<BuildComponentProp_MKTR>();

    IEnumerable<BasePlate_MKTR> Plates => basePlates.OfType<BasePlate_MKTR>();

    /// <summary>
    /// Starts or ends building. Bricks can only be removed while the player builds. Loose ones are cleared away at the end.
    /// </summary>
    public void SetBuildMode(bool isBuilding)
    {
        if (!isBuilding) StopDraggingBricks();
        foreach (var brick in BuiltBricks) brick.TogglePropBuildMode(isBuilding);
        if (!isBuilding && GetAvailableBricks(LooseBricks).Count > 0) ClearUnattachedBricks();
    }

    /// <summary>Returns the renderers of all bricks on a cart that can get muddy.</summary>
    public List<Renderer> GetAttachedBricksMeshRenderers(BasePlate_MKTR basePlate)
    {
        var bricks = BuiltBricks.Where(brick => brick.Transform.IsDescendantOf(basePlate.Transform));
        return [.. bricks.Select(static brick => brick.dirtMeshRenderer).OfType<Renderer>().Distinct()];
    }

    /// <summary>Updates which bricks get muddy together with each cart.</summary>
    public void AssignBricksToMud()
    {
        foreach (var (mud, plate) in Train.MudControllers.Zip(Plates))
        {
            mud.ClearMeshRenderers();
            GetAttachedBricksMeshRenderers(plate).ForEach(mud.AddMeshRenderer);
        }
    }

    /// <summary>Returns the seats on all bricks and plates, free or not.</summary>
    public List<TrainTottleAttachPoint_TSG> GetTottleAttachPoints() =>
        [.. BuiltBricks.SelectMany(static brick => brick.tottleAttachPoints),
            .. Plates.SelectMany(static plate => plate.tottleAttachPoints)];

    /// <summary>Finds the foremost free seat for a figure. Returns false if there is none.</summary>
    public bool GetFrontTottleAttachPoint(TSG_Tottle tottle, [NotNullWhen(true)] out TrainTottleAttachPoint_TSG? seat)
    {
        seat = SeatsFor(tottle).MaxBy(static seat => seat.Transform.Position.X);
        return seat is not null;
    }

    /// <summary>
    /// Called when an obstacle over the line touches the train. Knocks off the brick that it has hit, with all bricks on top of that.
    /// </summary>
    public void HandleOverhangTriggerEnter(Collider collider)
    {
        if (collider.GetAbove<BuildComponentProp_MKTR>() is not { } hit) return;
        bool isFalling = hit.Get<PhysicsBody>() is not null;
        if (isFalling) return;
        var riders = hit.Riders;
        foreach (var rider in riders) rider.Detach();
        foreach (var brick in hit.GetAllBelow<BuildComponentProp_MKTR>(inactive: true))
            if (brick != hit) TossBrick(brick);
        TossBrick(hit);
        FindCoveredSeats();
        foreach (var rider in riders)
        {
            if (GetFrontTottleAttachPoint(rider, out var seat)) seat.Attach(rider);
            else OnTottleStranded?.Invoke(rider);
        }
        PlaySoundOnTransform(SFX.rem_brick_un_click, hit.Transform);
        Sound.Restart(SFX.rem_spring, hit.Transform);
    }

    /// <summary>Removes all loose bricks with the vacuum. Figures that belong to the yard stay.</summary>
    public void ClearUnattachedBricks()
    {
        RemoveLooseBricks(permenentTottles);
        PlaySound3DAtTransform(AudioID.ClearBricks, Transform);
        Run(ClearBricksCoroutine(GetAvailableBricks(LooseBricks)));
        AddLooseBricks(permenentTottles);
        UpdateAllBuildComponentAttachPoints();
    }

    /// <summary>Knocks a brick off the train. It flies away shortly afterwards.</summary>
    public void TossBrick(BuildComponentProp_MKTR brick)
    {
        const float KnockedOffSeconds = 1.5f;
        if (brick.Get<BrickBuildingProp>() is not { } prop) return;
        if (brick.dirtMeshRenderer is { } dirt)
            foreach (var mud in Train.MudControllers) mud.RemoveMeshRenderer(dirt);
        RemoveAnchoredBrick(brick);
        prop.Detach();
        prop.Transform.Parent = null;
        prop.Transform.Position += new Vector3(0, 0, -.9f);
        prop.AddRigidbody();
        // Toss applies the speed at which the player has last released the brick, so the push of the train has to come after it.
        prop.Toss();
        prop.Get<PhysicsBody>()?.Velocity = new(-Train.sSpeed * .5f, 2, 0);
        prop.CallAfter(KnockedOffSeconds, prop.ThrowAway);
    }

    public override void AddAnchoredBrick(BuildComponent piece)
    {
        base.AddAnchoredBrick(piece);
        hasChanged = true;
        OnBrickAdded?.Invoke(piece);
    }

    public override void RemoveAnchoredBrick(BuildComponent piece)
    {
        base.RemoveAnchoredBrick(piece);
        hasChanged = true;
        OnBrickRemoved?.Invoke(piece);
    }

    /// <summary>Removes all bricks. All plates can be used again at once, even while the last bricks still fly away.</summary>
    public override void ClearBricks()
    {
        base.ClearBricks();
        foreach (var plate in Plates) plate.ResetTottleAttachPoints();
        hasChanged = false;
    }

    /// <summary>Returns whether an item at an attach point would overlap a brick or a rider on the train.</summary>
    public override bool OutlineCollidesAnchoredBricks(IAttachable item, AttachPoint point)
    {
        if (base.OutlineCollidesAnchoredBricks(item, point)) return true;
        if (!item.TryGetComponent<BuildComponent>(out var piece)) return false;
        var outline = piece.GetCollisionWorldOutline(point.Transform);
        return Train.tottlesOnTrain.Exists(tottle => GeometryClasses.DoOutlinesCollide(outline, tottle.WorldOutline));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Instance = this;
    }

    // Unlike in other building areas, the brick shelf decides when the vacuum is shown.
    protected override void OnStarted()
    {
        if (!TransitionSystem.Instance.IsAlive()) ToggleIsActiveScene();
        AddAnchoredBricks(basePlates);
    }

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null!;
    }

    // While the player builds, the train may still roll into the yard, and a new cart may drive up.
    protected override void OnUpdate()
    {
        if (!Train.IsBuildMode) return;
        foreach (var piece in AnchoredBricks) piece.UpdateWorldOutline();
    }

    protected override void OnLateUpdate()
    {
        if (hasChanged) FindCoveredSeats();
        // A brick that is being dragged may only be passing by.
        if (hasCoveredRider && !AnchoredBricks.Exists(static piece => piece.IsDragging)) MoveCoveredRiders();
    }

    IEnumerable<TrainTottleAttachPoint_TSG> SeatsFor(TSG_Tottle tottle) =>
        GetTottleAttachPoints().Where(seat => seat.CanAttach(tottle) && seat.Transform.Position.Y < MaxSeatHeight);

    void FindCoveredSeats()
    {
        hasChanged = false;
        hasCoveredRider = false;
        foreach (var seat in GetTottleAttachPoints())
        {
            seat.FindOverlappingBricks(BuiltBricks);
            hasCoveredRider |= seat is { IsBlocked: true, Attached: not null };
        }
    }

    // A brick that is still held by a second finger would stay behind in mid-air, or on the train without being attached.
    void StopDraggingBricks()
    {
        var bricks = AnchoredBricks.Union(LooseBricks).OfType<BuildComponentProp_MKTR>().ToArray();
        foreach (var brick in bricks) brick.StopDragging();
    }

    // A cab or a coach can be put over seated riders. They move to its seats.
    void MoveCoveredRiders()
    {
        hasCoveredRider = false;
        foreach (var coveredSeat in GetTottleAttachPoints())
        {
            if (coveredSeat is not { IsBlocked: true, Attached: TSG_Tottle rider }) continue;
            var nearestSeat = SeatsFor(rider).MinBy(seat => Vector3.Distance(seat.Transform.Position, coveredSeat.Transform.Position));
            rider.Detach();
            if (rider.IsDragging) continue;
            bool hasNewSeat = nearestSeat?.Attach(rider) == true;
            if (!hasNewSeat) rider.FallOutOfTrainPart();
        }
    }
}
