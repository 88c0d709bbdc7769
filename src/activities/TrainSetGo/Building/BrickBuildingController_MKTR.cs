using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Zelt.BrickBuilding;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Everything that is built on the train, with all seats, all mud and all that hangs too high. What stands on it stays there and travels,
/// until somebody takes it off or something along the line knocks it down.
/// </summary>
public partial class BrickBuildingController_MKTR : BrickBuildingController
{
    const float KnockedOffSeconds = 1.5f;

    bool isBuildMode;
    long outlinedIn = -1;
    TrainController_TSG? train;

    /// <summary>Raised each time that a piece is told to be part of the train, or no longer, also if it was so already.</summary>
    public event Action<BuildComponent>? OnBrickAdded, OnBrickRemoved;

    public static BrickBuildingController_MKTR Instance { get; private set; } = null!;

    /// <summary>Of all bricks, for the cloths of the wash.</summary>
    public List<CapsuleCollider> ClothColliders => [.. BuiltBricks.SelectMany(static brick => brick.ClothColliders)];

    IEnumerable<BuildComponentProp_MKTR> BuiltBricks => AnchoredBricks.OfType<BuildComponentProp_MKTR>();

    /// <summary>Bricks can be taken off again only while somebody builds. What lies about afterwards is cleared away.</summary>
    public void SetBuildMode(bool isBuilding)
    {
        isBuildMode = isBuilding;
        // What a second finger still holds would stay behind in the air, or on the train without being fixed to it.
        if (!isBuildMode)
            foreach (var brick in AnchoredBricks.Union(LooseBricks).OfType<BuildComponentProp_MKTR>().ToArray()) brick.StopDragging();
        foreach (var brick in BuiltBricks) brick.TogglePropBuildMode(isBuildMode);
        if (!isBuildMode && GetAvailableBricks(LooseBricks).Count > 0) ClearUnattachedBricks();
    }

    /// <summary>Of all bricks on one cart, what gets muddy.</summary>
    public List<Renderer> GetAttachedBricksMeshRenderers(BasePlate_MKTR basePlate) =>
        [.. BuiltBricks.Where(brick => brick.Transform.IsBelow(basePlate.Transform)).Select(static brick => brick.DirtMeshRenderer)
            .OfType<Renderer>().Distinct()];

    /// <summary>From now on each cart gets muddy together with all that is built on it, and with nothing else.</summary>
    public void HandBricksToMud()
    {
        train!.ClearAllMeshRenderers();
        var carts = train.ActiveTrainCarts;
        for (int i = 0; i < carts.Count; i++)
            foreach (var renderer in GetAttachedBricksMeshRenderers(carts[i])) train.AddMeshRenderer(i, renderer);
    }

    /// <summary>Something along the line has hit a brick: that falls off, with all that stands on it.</summary>
    public void HandleOverhangTriggerEnter(Collider collider)
    {
        if (collider.GetAbove<BuildComponentProp_MKTR>() is not { } hit || hit.Get<Body>() is not null) return;
        var riders = hit.Riders;
        foreach (var rider in riders) rider.Detach();
        foreach (var brick in hit.GetAllBelow<BuildComponentProp_MKTR>(inactive: true))
            if (brick != hit) TossBrick(brick);
        TossBrick(hit);
        FindCoveredSeats();
        foreach (var rider in riders) Reseat(rider);
        PlaySoundOnTransform(SFX.rem_brick_un_click, hit.Transform);
        Sound.PlayAgain(SFX.rem_spring, hit.Transform);
    }

    /// <summary>Sucks up all that lies about, but none of those who live here.</summary>
    public void ClearUnattachedBricks()
    {
        foreach (var tottle in permenentTottles) RemoveLooseBrick(tottle);
        PlaySound3DAtTransform(AudioID.ClearBricks, Transform);
        Run(ClearBricksCoroutine(GetAvailableBricks(LooseBricks)));
        foreach (var tottle in permenentTottles) AddLooseBrick(tottle);
        UpdateAllBuildComponentAttachPoints();
    }

    /// <summary>Lets a brick fly off the train, and away.</summary>
    public void TossBrick(BuildComponentProp_MKTR brick)
    {
        if (brick.Get<BrickBuildingProp>() is not { } prop) return;
        if (brick.DirtMeshRenderer is { } dirt) train!.RemoveMeshRenderer(dirt);
        RemoveAnchoredBrick(brick);
        prop.Detach();
        prop.Transform.Parent = null;
        prop.Transform.Position += new Vector3(0, 0, -.9f);
        prop.AddRigidbody();
        if (prop.Get<Body>() is { } body) body.Velocity = new(-train!.CurrentSpeed * .5f, 2, 0);
        prop.Toss();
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

    public override void ClearBricks()
    {
        base.ClearBricks();
        foreach (var plate in basePlates) (plate as BasePlate_MKTR)?.ResetTottleAttachPoints();
    }

    /// <summary>People on the train need their room, too.</summary>
    public override bool OutlineCollidesAnchoredBricks(IAttachable item, AttachPoint point)
    {
        FollowTrain();
        if (base.OutlineCollidesAnchoredBricks(item, point)) return true;
        if (!item.TryGetComponent<BuildComponent>(out var piece)) return false;
        var outline = piece.GetCollisionWorldOutline(point.Transform);
        return GetTottlesOnTrain().Exists(tottle => GeometryClasses.DoOutlinesCollide(outline, tottle.WorldOutline));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Instance = this;
    }

    protected override void OnStarted()
    {
        train = TrainController_TSG.Instance;
        if (!TransitionSystem.Instance.IsAlive()) ToggleIsActiveScene();
        AddAnchoredBricks(basePlates);
    }

    protected override void OnDestroyed()
    {
        if (Instance == this) Instance = null!;
    }

    // The train may still be rolling in, or a cart driving up, while the child builds.
    void FollowTrain()
    {
        if (outlinedIn == Time.Frame) return;
        outlinedIn = Time.Frame;
        foreach (var piece in AnchoredBricks) piece.UpdateWorldOutline();
    }
}
