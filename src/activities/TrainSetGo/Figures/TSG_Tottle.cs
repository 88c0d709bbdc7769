using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;
using Mobbi.Tottle.AI;
using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>Figure in the train play set. Can ride on the train, queue, eat, carry luggage and help at the train wash.</summary>
public class TSG_Tottle : MobbiTottle, ITouchedBeforeTrain, IRepositionable
{
    static readonly int needToPee = Animator.Hash("NeedToPee");

    public SteeredAiAgent? SteeredAiAgent;

    /// <summary>Obstacle that makes other figures steer around this one.</summary>
    public AgentObstacle? AgentObstacle;

    public PropHoldPoint? NewspaperHoldPoint;
    public PropHoldPoint? LuggageHoldPoint;
    public PropHoldPoint? BrushHoldPoint;
    public PropHoldPoint? HoseHoldPoint;

    public AttachPoint? FoodHoldPoint;
    public AttachPoint? JuiceHoldPoint;
    public AttachPoint? petHoldPoint;

    /// <summary>Pets that the figure celebrates with when the player puts them into its arms.</summary>
    public List<TSG_Tottle> pets = [];

    JumpingOff jumpingOff = null!;
    TSG_Tottle? _celebrationPet;

    /// <summary>Raised when the figure starts to celebrate with a pet.</summary>
    public event Action<TSG_Tottle>? OnCelebrationBegin;

    /// <summary>Raised when the figure has finished celebrating with a pet.</summary>
    public event Action<TSG_Tottle>? OnCelebrationComplete;

    /// <summary>Whether the figure is an adult. Some tasks, such as throwing luggage, are for adults only.</summary>
    public bool IsAdult { get; set; } = true;

    /// <summary>Silhouette that no brick on the train may overlap, or null.</summary>
    public Silhouette? BuildCollider { get; set; }

    /// <summary>Whether the player is touching the figure without dragging it.</summary>
    public bool IsBeingTouched => !IsDragging && touchInput.TouchData is not null;

    /// <summary>Whether the figure is a pet. Unlike people, pets can be attached only to a figure's arms.</summary>
    public bool IsPet => this is DogTottle_TSG or ChickenTottle_TSG;

    public bool IsAttachedToTrain => AttachPoint.AliveOrNull() is TrainTottleAttachPoint_TSG;

    public bool IsHoldingBrush => BrushHoldPoint?.Attached is not null;

    public bool IsHoldingHose => HoseHoldPoint?.Attached is WaterGun_TWSH;

    public bool IsHoldingCharger => HoseHoldPoint?.Attached is Charger_TWSH;

    public bool IsHoldingLuggage => LuggageHoldPoint?.Attached is WobblingTowerProp;

    /// <summary>
    /// World-space outline of the <see cref="BuildCollider"/>, as a closed polygon whose last corner repeats the first. Empty if there is
    /// none.
    /// </summary>
    public List<Vector2> WorldOutline => BuildCollider is { Corners: [var first, ..] corners }
        ? [.. corners.Append(first).Select(corner => corner + Transform.Position.AsVector2())] : [];

    // While the train passes a station, figures do not avoid each other. Pets belong to no station, but can be put down in front of a
    // figure that does.
    protected override bool IsFreeOnFloor =>
        base.IsFreeOnFloor && ActiveStation is { } station && (IsPet || station.PresentTottles.Contains(this));

    static TrainStationController_TSG? ActiveStation => SceneController_TSG.Instance.AliveOrNull()?.ActiveTrainStation;

    protected override void OnCreated()
    {
        base.OnCreated();
        jumpingOff = new(this);
        SceneController_TSG.Instance.AliveOrNull()?.RegisterTottle(this);
        if (petHoldPoint is null) return;
        petHoldPoint.isDropOnly = true;
        petHoldPoint.OnItemAttached += (item, _) =>
        {
            if (item is TSG_Tottle pet && pets.Contains(pet)) CelebrateWithPet(pet);
        };
        petHoldPoint.OnItemDetached += static (item, _) => StandPetUpright(item.transform);
    }

    static void StandPetUpright(Transform pet)
    {
        var position = pet.Position with { Y = 0 };
        pet.SetPose(position, Angle.Euler(pet.EulerAngles with { X = 0 }));
    }

    Vector3 IRepositionable.ClampToBounds(Vector3 position) => ActiveStation?.ClampToPlatform(position) ?? position;

    // Dragging a pet that cannot be dragged itself drags the figure that holds it.
    bool IDragListener.CanBeDragged => IsDraggable || (!IsTouchable && !IsPet);

    /// <summary>Whether the figure is holding neither food nor a drink.</summary>
    public bool HasEmptyHands() => FoodHoldPoint?.Attached is null && JuiceHoldPoint?.Attached is null;

    public void SetNeedToPee(bool value) => animator.SetBool(needToPee, value);

    /// <summary>Sets the z coordinate of the plane in which the player drags the figure.</summary>
    public void SetDraggingPlaneZ(float z) => DraggingPlane = DragPlane.CreateThrough(new(0, 0, z));

    /// <summary>
    /// Puts a prop into a free hand of the figure, and detaches it from wherever it was. Returns false if no hand can hold it.
    /// </summary>
    public bool TryPickUp(BaseProp prop)
    {
        if (GetHoldPointFor(prop, onlyIfAvailable: true) is not { } hand || !hand.CanHoldProp(prop)) return false;
        prop.Detach();
        prop.AttachToPoint(hand);
        return true;
    }

    /// <summary>Makes the figure turn to the player and wave, unless it is busy. A seated figure waves without turning.</summary>
    public void Greet()
    {
        if (IsAttached) WaveAtCamera();
        else if (IsIdle && !IsBusy) StartTask(TurnAndWave);
    }

    /// <summary>Coroutine that makes the task's figure turn to the player and wave. Use it as the end of a task.</summary>
    public static IEnumerator<Wait> TurnAndWave(FigureTask task)
    {
        yield return task.TurnTo(Camera.Main!.Transform);
        // Here, waving is only an animation and no state, so a tap can interrupt it.
        if (task.Figure.IsHoldingTwoHandedProp) task.Figure.animator.Wave();
        else task.Figure.WaveAtCamera();
    }

    /// <summary>Makes the figure jump off its seat onto the platform in front of the train.</summary>
    /// <param name="doOnComplete">Called when the jump ends. Can be null.</param>
    public void JumpOffTrain(Action? doOnComplete = null) => jumpingOff.JumpOffTrain(doOnComplete);

    /// <summary>Returns a task step in which the figure jumps off its seat onto the platform in front of the train.</summary>
    public Wait JumpToPlatform(FigureTask task) => jumpingOff.JumpToPlatform(task);

    /// <summary>Returns a task step in which the figure jumps off its seat to a position on the ground.</summary>
    /// <param name="to">Landing position. Its y coordinate is ignored.</param>
    public Wait JumpDown(FigureTask task, Vector3 to) => jumpingOff.JumpDown(task, to);

    /// <summary>Makes the figure fall to the ground in front of the train, for example after its seat has been removed.</summary>
    public void FallOutOfTrainPart()
    {
        jumpingOff.MoveToPlatform();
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

    /// <summary>Makes the figure spin round with a pet in its arms and then put it down.</summary>
    public void CelebrateWithPet(TSG_Tottle pet)
    {
        pet.IsTouchable = false;
        _celebrationPet = pet;
        var spinning = new TSGTottleStates.SpinningState(new IdleState(), () => OnCelebrationComplete?.Invoke(this), ReleasePet);
        if (TrySetState(spinning)) OnCelebrationBegin?.Invoke(this);
        else ReleasePet();
    }

    // Releases the pet from the figure's arms. Also called when a touch has interrupted the celebration.
    void ReleasePet()
    {
        if (_celebrationPet.AliveOrNull() is not { } pet) return;
        _celebrationPet = null;
        pet.IsTouchable = true;
        petHoldPoint!.Detach(pet);
    }

    public override bool CanEnterState(ITottleState? state) => state switch
    {
        WavingState => IsIdle && !IsSitting && !IsDragging && (!IsHoldingProp || IsHoldingBrush || IsHoldingHose || IsHoldingCharger),
        JumpingState => !IsDragging && !IsInAir,
        OnTrainState => IsIdle && !IsDragging && !IsHoldingTwoHandedProp,
        _ => base.CanEnterState(state),
    };

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        jumpingOff?.RemoveTarget();
    }
}
