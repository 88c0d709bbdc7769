using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;
using Mobbi.Tottle.AI;
using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>Whoever lives along the line: rides on the train, queues, eats, carries luggage and helps at the wash.</summary>
public class TSG_Tottle : MobbiTottle, IInFrontOfTrain, IRepositionable
{
    /// <summary>Before the train, where people get off.</summary>
    const float PlatformZ = 5;

    static readonly int needToPee = Animator.Hash("NeedToPee");

    public SteeredAiAgent? SteeredAiAgent;

    /// <summary>What it is in the way of others.</summary>
    public AgentObstacle? AgentObstacle;

    public PropHoldPoint? NewspaperHoldPoint;
    public PropHoldPoint? LuggageHoldPoint;
    public PropHoldPoint? BrushHoldPoint;
    public PropHoldPoint? HoseHoldPoint;

    public AttachPoint? FoodHoldPoint;
    public AttachPoint? JuiceHoldPoint;
    public AttachPoint? petHoldPoint;

    /// <summary>Whom it is glad to have in its arms.</summary>
    public List<TSG_Tottle> pets = [];

    Transform jumpOffTrainTarget = null!;
    TSG_Tottle? _celebrationPet;

    /// <summary>It has a pet in its arms, and has begun or ended to be glad about that.</summary>
    public event Action<TSG_Tottle>? OnCelebrationBegin, OnCelebrationComplete;

    /// <summary>Some jobs are for grown-ups.</summary>
    public bool IsAdult { get; set; } = true;

    /// <summary>Its outline for those who build on the train.</summary>
    public Silhouette? BuildCollider { get; set; }

    /// <summary>A finger is on it.</summary>
    public bool IsBeingTouched => !IsDragging && touchInput.TouchData is not null;

    /// <summary>An animal: it sits in its owner's arms, and nowhere else.</summary>
    public bool IsPet => this is DogTottle_TSG or ChickenTottle_TSG;

    public bool IsAttachedToTrain => AttachPoint.OrNull() is TrainTottleAttachPoint_TSG;

    public bool IsHoldingBrush => BrushHoldPoint?.Attached is not null;

    public bool IsHoldingHose => HoseHoldPoint?.Attached is WaterGun_TWSH;

    public bool IsHoldingCharger => HoseHoldPoint?.Attached is Charger_TWSH;

    public bool IsHoldingLuggage => LuggageHoldPoint?.Attached is WobblingTowerProp;

    /// <summary>Closed: it ends with its first corner.</summary>
    public List<Vector2> WorldOutline => BuildCollider is { Corners: [var first, ..] corners }
        ? [.. corners.Append(first).Select(corner => corner + Transform.Position.AsVector2())] : [];

    // While the train passes by, nobody makes room. Pets are nobody's guests, but can be put down before one.
    protected override bool IsOnFloor => base.IsOnFloor && Station is { } here && (IsPet || here.Present.Contains(this));

    static TrainStationController_TSG? Station => SceneController_TSG.Instance.OrNull()?.ActiveTrainStation;

    Vector3 IRepositionable.ClampToBounds(Vector3 position) => Station?.ClampToPlatform(position) ?? position;

    // A busy pet is in somebody's arms, and leaves fingers to them.
    bool IDragListener.CanBeDragged => IsDraggable || !IsTouchable && !IsPet;

    /// <summary>It has nothing to eat or to drink.</summary>
    public bool HasEmptyHands() => FoodHoldPoint?.Attached is null && JuiceHoldPoint?.Attached is null;

    public void SetNeedToPee(bool value) => animator.SetBool(needToPee, value);

    /// <summary>How deep in the picture fingers carry it.</summary>
    public void SetDraggingPlaneZ(float z) => DraggingPlane = DragPlane.Through(new(0, 0, z));

    /// <summary>Takes a thing into a free hand, out of whatever place it was in.</summary>
    public bool TryPickUp(BaseProp prop)
    {
        if (GetHoldPointFor(prop, onlyIfAvailable: true) is not { } hand || !hand.CanHoldProp(prop)) return false;
        prop.Detach();
        prop.AttachToPoint(hand);
        return true;
    }

    /// <summary>Turns to the child and waves, if it has time; on a seat it just waves. With its arms full it rocks what it holds.</summary>
    public void Greet()
    {
        if (IsAttached) WaveAt(null);
        else if (IsIdle && !IsBusy) Do(TurnAndWave);
    }

    /// <summary>The last step of many a job.</summary>
    public static IEnumerator<Wait> TurnAndWave(FigureTask task)
    {
        yield return task.TurnTo(Camera.Main!.Transform);
        // No state of its own, so that a tap ends it.
        if (task.Figure.IsHoldingTwoHandedProp) task.Figure.animator.Wave();
        else task.Figure.WaveAt(null);
    }

    /// <summary>Jumps from its seat to the ground before the train.</summary>
    public void JumpOffTrain(Action? doOnComplete = null)
    {
        jumpOffTrainTarget.Position = new(Transform.Position.X, 0, PlatformZ);
        this.JumpUntouched(jumpOffTrainTarget, doAlways: doOnComplete);
    }

    /// <inheritdoc cref="JumpOffTrain(Action?)"/>
    public Wait JumpOffTrain(FigureTask task) => JumpDown(task, Transform.Position with { Z = PlatformZ });

    /// <summary>Jumps from its seat to the ground there.</summary>
    public Wait JumpDown(FigureTask task, Vector3 to) => task.Step(onComplete =>
    {
        jumpOffTrainTarget.Position = to with { Y = groundLevel };
        return this.JumpUntouched(jumpOffTrainTarget, doOnComplete: onComplete);
    });

    /// <summary>Drops to the ground before the train: somebody has taken its seat away.</summary>
    public void FallOutOfTrainPart()
    {
        Transform.Position = Transform.Position with { Z = PlatformZ };
        Detach();
        TrySetState(new FallingState(FacingCamera));
    }

    public void StandUp()
    {
        Detach();
        animator.IsSitting = false;
        WhenIdle(() => TrySetState(new StandUpState()));
    }

    public void FreakOut()
    {
        animator.IsSitting = false;
        TrySetState(new FreakingState(new IdleState()));
    }

    /// <summary>Whirls round with it for joy.</summary>
    public void CelebrateWithPet(TSG_Tottle pet)
    {
        pet.IsTouchable = false;
        _celebrationPet = pet;
        var spinning = new TSGTottleStates.SpinningState(new IdleState(), () => OnCelebrationComplete?.Invoke(this), LetPetGo);
        if (TrySetState(spinning)) OnCelebrationBegin?.Invoke(this);
        else LetPetGo();
    }

    public override bool CanEnterState(ITottleState? state) => state switch
    {
        WavingState => IsIdle && !IsSitting && !IsDragging && (!IsHoldingProp || IsHoldingBrush || IsHoldingHose || IsHoldingCharger),
        JumpingState => !IsDragging && !IsInAir,
        OnTrainState => IsIdle && !IsDragging && !IsHoldingTwoHandedProp,
        _ => base.CanEnterState(state),
    };

    protected override void OnCreated()
    {
        base.OnCreated();
        jumpOffTrainTarget = new SceneObject("JumpFromTrainTarget").Transform;
        SceneController_TSG.Instance.OrNull()?.RegisterTottle(this);
        if (petHoldPoint is null) return;
        petHoldPoint.OnItemAttached += (item, _) =>
        {
            if (item is TSG_Tottle pet && pets.Contains(pet)) CelebrateWithPet(pet);
        };
        // It stands on its feet again.
        petHoldPoint.OnItemDetached += static (item, _) => item.transform.SetPose(item.transform.Position with { Y = 0 },
            Angle.Euler(item.transform.Angles with { X = 0 }));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        jumpOffTrainTarget.OrNull()?.Object.Destroy();
    }

    // Also if a finger has ended the fun.
    void LetPetGo()
    {
        if (_celebrationPet.OrNull() is not { } pet) return;
        _celebrationPet = null;
        pet.IsTouchable = true;
        petHoldPoint!.Detach(pet);
    }
}
