using System.Diagnostics.CodeAnalysis;
using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Zelt.BrickBuilding;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Everything that is built on the train, with all seats, all mud and all that hangs too high. What stands on it stays there and travels,
/// until somebody takes it off or something along the line knocks it down.
/// </summary>
public class BrickBuildingController_MKTR : BrickBuildingController
{
    // Whoever climbed higher would be behind the shelf of bricks or above the picture, where no finger can fetch them down.
    const float MaxSeatHeight = 6;

    bool hasChanged;
    bool isSomebodyCovered;

    /// <summary>Raised each time that a piece is told to be part of the train, or no longer, also if it was so already.</summary>
    public event Action<BuildComponent>? OnBrickAdded, OnBrickRemoved;

    /// <summary>Somebody's seat has been knocked off on the way, and the train has no other.</summary>
    public event Action<TSG_Tottle>? OnTottleStranded;

    public static BrickBuildingController_MKTR Instance { get; private set; } = null!;

    /// <summary>Of all bricks, for the cloths of the wash.</summary>
    public List<CapsuleCollider> ClothColliders => [.. BuiltBricks.SelectMany(static brick => brick.clothColliders)];

    static TrainController_TSG Train => TrainController_TSG.Instance;

    IEnumerable<BuildComponentProp_MKTR> BuiltBricks => AnchoredBricks.OfType<BuildComponentProp_MKTR>();

    IEnumerable<BasePlate_MKTR> Plates => basePlates.OfType<BasePlate_MKTR>();

    /// <summary>Bricks can be taken off again only while somebody builds. What lies about afterwards is cleared away.</summary>
    public void SetBuildMode(bool isBuilding)
    {
        // What a second finger still holds would stay behind in the air, or on the train without being fixed to it.
        if (!isBuilding)
            foreach (var brick in AnchoredBricks.Union(LooseBricks).OfType<BuildComponentProp_MKTR>().ToArray()) brick.StopDragging();
        foreach (var brick in BuiltBricks) brick.TogglePropBuildMode(isBuilding);
        if (!isBuilding && GetAvailableBricks(LooseBricks).Count > 0) ClearUnattachedBricks();
    }

    /// <summary>Of all bricks on one cart, what gets muddy.</summary>
    public List<Renderer> GetAttachedBricksMeshRenderers(BasePlate_MKTR basePlate) =>
        [.. BuiltBricks.Where(brick => brick.Transform.IsDescendantOf(basePlate.Transform)).Select(static brick => brick.dirtMeshRenderer)
            .OfType<Renderer>().Distinct()];

    /// <summary>From now on each cart gets muddy together with all that is built on it, and with nothing else.</summary>
    public void AssignBricksToMud()
    {
        foreach (var (mud, plate) in Train.MudControllers.Zip(Plates))
        {
            mud.ClearMeshRenderers();
            GetAttachedBricksMeshRenderers(plate).ForEach(mud.AddMeshRenderer);
        }
    }

    public List<TrainTottleAttachPoint_TSG> GetTottleAttachPoints() =>
        [.. BuiltBricks.SelectMany(static brick => brick.tottleAttachPoints),
            .. Plates.SelectMany(static plate => plate.tottleAttachPoints)];

    /// <summary>The foremost seat that somebody can have.</summary>
    public bool GetFrontTottleAttachPoint(TSG_Tottle tottle, [NotNullWhen(true)] out TrainTottleAttachPoint_TSG? seat)
    {
        seat = SeatsFor(tottle).MaxBy(static seat => seat.Transform.Position.X);
        return seat is not null;
    }

    /// <summary>Something along the line has hit a brick: that falls off, with all that stands on it.</summary>
    public void HandleOverhangTriggerEnter(Collider collider)
    {
        if (collider.GetAbove<BuildComponentProp_MKTR>() is not { } hit || hit.Get<PhysicsBody>() is not null) return;
        var riders = hit.Riders;
        foreach (var rider in riders) rider.Detach();
        foreach (var brick in hit.GetAllBelow<BuildComponentProp_MKTR>(inactive: true))
            if (brick != hit) TossBrick(brick);
        TossBrick(hit);
        FindCoveredSeats();
        foreach (var rider in riders)
        {
            // Nobody is thrown away with a brick.
            if (GetFrontTottleAttachPoint(rider, out var seat)) seat.Attach(rider);
            else OnTottleStranded?.Invoke(rider);
        }
        PlaySoundOnTransform(SFX.rem_brick_un_click, hit.Transform);
        Sound.Restart(SFX.rem_spring, hit.Transform);
    }

    /// <summary>Sucks up all that lies about, but none of those who live here.</summary>
    public void ClearUnattachedBricks()
    {
        RemoveLooseBricks(permenentTottles);
        PlaySound3DAtTransform(AudioID.ClearBricks, Transform);
        Run(ClearBricksCoroutine(GetAvailableBricks(LooseBricks)));
        AddLooseBricks(permenentTottles);
        UpdateAllBuildComponentAttachPoints();
    }

    /// <summary>Lets a brick fly off the train, and away.</summary>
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
        // It sets the speed at which a finger last let go of the brick, so the push of the train has to come after it.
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

    /// <summary>All carts are free to sit on again at once, though the last bricks are still on their way up.</summary>
    public override void ClearBricks()
    {
        base.ClearBricks();
        foreach (var plate in Plates) plate.ResetTottleAttachPoints();
        hasChanged = false;
    }

    /// <summary>People on the train need their room, too.</summary>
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

    // Not as elsewhere: the shelf says when there is a vacuum.
    protected override void OnStarted()
    {
        if (!TransitionSystem.Instance.IsAlive()) ToggleIsActiveScene();
        AddAnchoredBricks(basePlates);
    }

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null!;
    }

    // The train may still be rolling in, or a cart driving up, while the child builds.
    protected override void OnUpdate()
    {
        if (!Train.IsBuildMode) return;
        foreach (var piece in AnchoredBricks) piece.UpdateWorldOutline();
    }

    protected override void OnLateUpdate()
    {
        if (hasChanged) FindCoveredSeats();
        // A brick that is still in a hand may only be passing by.
        if (isSomebodyCovered && !AnchoredBricks.Exists(static piece => piece.IsDragging)) MoveCoveredRiders();
    }

    IEnumerable<TrainTottleAttachPoint_TSG> SeatsFor(TSG_Tottle tottle) =>
        GetTottleAttachPoints().Where(seat => seat.CanAttach(tottle) && seat.Transform.Position.Y < MaxSeatHeight);

    void FindCoveredSeats()
    {
        hasChanged = false;
        isSomebodyCovered = false;
        foreach (var seat in GetTottleAttachPoints())
        {
            seat.FindOverlappingBricks(BuiltBricks);
            isSomebodyCovered |= seat is { IsBlocked: true, Attached: not null };
        }
    }

    // A cab or a coach can be put over those who sit there already. Its seats are theirs from then on.
    void MoveCoveredRiders()
    {
        isSomebodyCovered = false;
        foreach (var covered in GetTottleAttachPoints())
        {
            if (covered is not { IsBlocked: true, Attached: TSG_Tottle rider }) continue;
            var nearest = SeatsFor(rider).MinBy(seat => Vector3.Distance(seat.Transform.Position, covered.Transform.Position));
            rider.Detach();
            if (!rider.IsDragging && nearest?.Attach(rider) != true) rider.FallOutOfTrainPart();
        }
    }
}
