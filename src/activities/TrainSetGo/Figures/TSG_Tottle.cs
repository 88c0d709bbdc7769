using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;
using Mobbi.Tottle.AI;
using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>Whoever lives along the line: rides on the train, queues, eats, carries luggage and helps at the wash.</summary>
public partial class TSG_Tottle : MobbiTottle
{
    /// <summary>Before the train, where people get off.</summary>
    const float PlatformZ = 5;

    static readonly int needToPee = Animator.Hash("NeedToPee");

    /// <summary>Some jobs are for grown-ups.</summary>
    public bool isAdult = true;

    /// <summary>Its outline for those who build on the train.</summary>
    public Silhouette? buildCollider;

    public SteeredAiAgent? SteeredAiAgent;

    /// <summary>What it is in the way of others.</summary>
    public AgentObstacle? AgentObstacle;

    public PropHoldPoint? NewspaperHoldPoint, LuggageHoldPoint, brushHoldPoint, hoseHoldPoint;

    public AttachPoint? foodHoldPoint;
    public AttachPoint? juiceHoldPoint, petHoldPoint;

    /// <summary>Whom it is glad to have in its arms.</summary>
    public List<TSG_Tottle> pets = [];

    readonly List<Vector2> localOutline = [], worldOutline = [];
    Transform jumpOffTrainTarget = null!;
    TSG_Tottle? _celebrationPet;

    /// <summary>It has a pet in its arms, and has begun or ended to be glad about that.</summary>
    public event Action<TSG_Tottle>? OnCelebrationBegin, OnCelebrationComplete;

    /// <summary>A finger is on it.</summary>
    public bool IsBeingTouched => !IsDragging && touchInput.TouchData is not null;

    public bool IsAttachedToTrain => AttachPoint.OrNone() is TrainTottleAttachPoint_TSG;

    public bool IsAdult => isAdult;

    public Silhouette? BuildCollider => buildCollider;

    public PropHoldPoint? BrushHoldPoint => brushHoldPoint;

    public PropHoldPoint? HoseHoldPoint => hoseHoldPoint;

    public AttachPoint? FoodHoldPoint => foodHoldPoint;

    public AttachPoint? JuiceHoldPoint => juiceHoldPoint;

    public bool IsHoldingBrush => brushHoldPoint?.Attached is not null;

    public bool IsHoldingHose => hoseHoldPoint?.Attached is WaterGun_TWSH;

    public bool IsHoldingCharger => hoseHoldPoint?.Attached is Charger_TWSH;

    public bool IsHoldingLuggage => LuggageHoldPoint?.Attached is WobblingTowerProp;

    /// <summary>Closed: it ends with its first corner. Read anew, the same list tells where the figure is by then.</summary>
    public List<Vector2> WorldOutline
    {
        get
        {
            worldOutline.Clear();
            foreach (var corner in localOutline) worldOutline.Add(corner + Transform.Position.AsVector2());
            return worldOutline;
        }
    }

    public void SetNeedToPee(bool value) => animator.SetBool(needToPee, value);

    /// <summary>How deep in the picture fingers carry it.</summary>
    public void SetDraggingPlaneZ(float z) => DraggingPlane = DragPlane.Through(new(0, 0, z));

    /// <summary>Takes a thing into a free hand, out of whatever place it was in.</summary>
    public bool TryPickUp(BaseProp prop)
    {
        if (GetHoldPointFor(prop, true) is not { } hand || !hand.CanHoldProp(prop)) return false;
        prop.Detach();
        prop.AttachToPoint(hand);
        return true;
    }

    public override bool CanEnterState(ITottleState? state) => state switch
    {
        WavingState => IsIdle && !IsSitting && !IsDragging && (!IsHoldingProp || IsHoldingBrush || IsHoldingHose || IsHoldingCharger),
        JumpingState => !IsDragging && !IsInAir,
        // It jumps with food in hand, and a bite would leave it hanging in the air.
        MealState => !IsDragging && !IsInAir && CurrentState is not JumpingState,
        _ => base.CanEnterState(state),
    };

    protected override void OnCreated()
    {
        base.OnCreated();
        jumpOffTrainTarget = new SceneObject("JumpFromTrainTarget").Transform;
        jumpOffTrainTarget.Position = new(Transform.Position.X, 0, PlatformZ);
        if (petHoldPoint is null) return;
        petHoldPoint.OnItemAttached += HandlePetAttached;
        petHoldPoint.OnItemDetached += HandlePetDetached;
    }

    protected override void OnEnabled() => SceneController_TSG.Instance.OrNone()?.RegisterTottle(this);

    protected override void OnStarted()
    {
        base.OnStarted();
        SceneController_TSG.Instance.OrNone()?.RegisterTottle(this);
        if (buildCollider is { Corners: [var first, ..] corners }) localOutline.AddRange([.. corners, first]);
    }

    protected override void OnDisabled() => SceneController_TSG.Instance.OrNone()?.UnregisterTottle(this);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        jumpOffTrainTarget.OrNone()?.Object.Destroy();
        if (petHoldPoint is null) return;
        petHoldPoint.OnItemAttached -= HandlePetAttached;
        petHoldPoint.OnItemDetached -= HandlePetDetached;
    }
}
