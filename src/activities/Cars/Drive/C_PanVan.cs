using Toybox.Toys.Effects;
using Toybox.Toys.Thoughts;

namespace Mobbi.Cars;

/// <summary>
/// The child's car on the road. It stays in the picture while the scenery goes by, and answers taps on the way with a rainbow, a spurt or a
/// rude puff, each once before any comes again.
/// </summary>
public sealed class C_PanVan : Component, IPointerClick
{
    public C_PanVanAnim anim = null!;
    public RainbowTrail rainbowBoost = null!;
    public ParticleSystem fartParticle = null!;
    public ParticleSystem[] wheelDustParticles = [];

    /// <summary>Tells what the driver needs.</summary>
    public PictureBubble thoughtBubble = null!;

    readonly List<ReactionType> reactionTypes = [ReactionType.RainbowBoost, ReactionType.Accelerate, ReactionType.Fart];
    readonly Queue<ReactionType> queuedReactions = [];
    Car? design;
    ComponentType_Base wheels = null!;
    ComponentType_Top top = null!;
    Action? callbackSceneEntered;
    Action? callbackStopped;
    bool tapReactionsEnabled;
    float wheelSpinningSpeed;

    public event Action<C_PanVan>? EventTap;

    public enum ReactionType { RainbowBoost, Accelerate, Fart }

    /// <summary>It is on the move, or about to be.</summary>
    public bool IsDriving { get; private set; }

    /// <summary>What a tap has set off; other taps wait for the end of that.</summary>
    public ReactionType? Reaction { get; private set; }

    public C_Human Driver { get; private set; } = null!;

    /// <summary>Its foremost point, on the ground.</summary>
    public Vector3 Nose
    {
        get
        {
            float half = wheels.baseType == CarSelector.BaseType.Small ? CarBase.SmallHalfLength : CarBase.BigHalfLength;
            return Transform.Position.Add(x: half * wheels.Transform.Unit);
        }
    }

    /// <summary>The front one on the side of the viewer.</summary>
    public Transform TyreToFix => wheels.Wheels[0];

    /// <summary>Puts the car together from the parts of the kit.</summary>
    public void SetParts(Car car)
    {
        if (car == design) return;
        design = car;
        Driver.OrNull()?.LeaveSeat();
        rainbowBoost.Transform.Parent = Transform;
        wheels.OrNull()?.Object.Destroy();
        var whole = anim.animator.Object.AddChild("Car", angles: new(0, 90, 0));
        whole.Transform.Sizing = Sizing.Toy;
        car.Build(whole);
        wheels = whole.Require<ComponentType_Base>();
        wheels.Spinning.IsEnabled = false;
        top = whole.RequireBelow<ComponentType_Top>();
        anim.engineRevSound = $"{top.carEngineRev}";
        anim.engineLoopSound = $"{top.carEngineLoop}";
        anim.hornSound = $"{top.carEngineBeep}";
        anim.sirenSound = top.carSiren == ComponentType_Top.CarSirenID.None ? null : $"{top.carSiren}";
        if (top.SirenLight is { } siren) siren.EventPlaySiren += _ => anim.Siren();
        rainbowBoost.Transform.Parent = top.RainbowPoint;
        rainbowBoost.Transform.SetLocal(default, Angle.Euler(0, -90, 0), Vector3.One);
    }

    public void SetDriver(C_Human driver)
    {
        Driver.OrNull()?.LeaveSeat();
        Driver = driver;
        driver.Idle();
        driver.SitOn(top.Seat);
        driver.Drive(true);
        thoughtBubble.followTarget = driver.head.neckSegments[0];
    }

    public void Activate()
    {
        StopCoroutines();
        Tweening.Finish(Transform);
        Reaction = null;
        rainbowBoost.Clear();
        fartParticle.Stop();
        thoughtBubble.Hide();
        InflateTyre();
        ShuffleReactions();
        Go(answersTaps: false);
    }

    public void StageLeft() => anim.StageLeft();

    public void EnterScene(Action callback)
    {
        Go(answersTaps: false);
        callbackSceneEntered = callback;
        anim.EnterScene();
    }

    public void LeaveScene()
    {
        StopCoroutines();
        callbackSceneEntered = null;
        callbackStopped = null;
        tapReactionsEnabled = false;
        IsDriving = false;
        anim.LeaveScene();
    }

    /// <param name="callback">Called when it stands.</param>
    public void ComeToStop(Action? callback = null)
    {
        tapReactionsEnabled = false;
        IsDriving = false;
        callbackStopped = callback;
        anim.DoStop();
    }

    public void StartUp()
    {
        Go(answersTaps: true);
        anim.DoStart();
    }

    /// <summary>A jolt.</summary>
    public void StartStop() => anim.StartStop();

    public void NeedMechanic()
    {
        tapReactionsEnabled = false;
        SetTyreHeight(.74f);
        anim.NeedMechanic();
        Driver.LookAtCamera(6);
        Driver.Scared(12);
    }

    public void NeedJuice()
    {
        tapReactionsEnabled = false;
        anim.NeedJuice();
        Driver.LookAtCamera(1);
        Driver.Scared(2.5f);
    }

    public void NeedFood()
    {
        tapReactionsEnabled = false;
        anim.NeedFood();
        Driver.Hungry();
    }

    public void NeedToStop()
    {
        tapReactionsEnabled = false;
        anim.NeedToStop();
    }

    public void AddFuel() => anim.AddFuel();

    public void InflateTyre()
    {
        if (TyreToFix.LocalScale == Vector3.One) return;
        SetTyreHeight(1);
        TyreToFix.PunchScale(new(.3f), .5f, 4);
    }

    /// <summary>The driver waves to the child, and the horn makes all the car hop.</summary>
    public void Signal()
    {
        Driver.Greet();
        Honk();
        var body = anim.animator.Transform;
        body.PunchRotation(new(0, 0, 5), .9f, vibrato: 5);
        body.Punch(new(0, .25f, 0), .9f, vibrato: 5, elasticity: 0);
    }

    public void Honk() => anim.Honk();

    /// <summary>Of the wheels, in degrees a frame.</summary>
    public void SetSpeed(float value)
    {
        if (value == wheelSpinningSpeed) return;
        wheelSpinningSpeed = value;
        anim.SetSpeed(value);
        foreach (var dust in wheelDustParticles)
            if (value <= 0) dust.Stop();
            else if (!dust.IsEmitting) dust.Play();
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer) => HandleTap();

    /// <summary>The child has tapped it, or whoever sits in it.</summary>
    public void HandleTap()
    {
        bool reacts = IsDriving && tapReactionsEnabled && Reaction is null;
        EventTap?.Invoke(this);
        if (!reacts) return;
        if (queuedReactions.Count == 0) ShuffleReactions();
        Run(React(queuedReactions.Dequeue()));
    }

    protected override void OnCreated() => anim.EventReached += mark =>
    {
        switch (mark)
        {
            case C_PanVanAnim.EventName.DriverGreet:
                Driver.Greet();
                break;
            case C_PanVanAnim.EventName.SceneEntered:
                InvokeOnce(ref callbackSceneEntered);
                break;
            case C_PanVanAnim.EventName.Electrify:
                top.Electricity.StartCharging();
                break;
            case C_PanVanAnim.EventName.Stopped:
                Driver.Drive(false);
                InvokeOnce(ref callbackStopped);
                break;
        }
    };

    protected override void OnLateUpdate()
    {
        foreach (var wheel in wheels.Wheels)
            if (wheel.LocalScale == Vector3.One) wheel.Rotate(x: wheelSpinningSpeed);
    }

    static void InvokeOnce(ref Action? callback)
    {
        var call = callback;
        callback = null;
        call?.Invoke();
    }

    void Go(bool answersTaps)
    {
        IsDriving = true;
        tapReactionsEnabled = answersTaps;
        Driver.Drive(true);
    }

    // A flat one is dragged along without turning, and its axle is lower than that of the others.
    void SetTyreHeight(float height) =>
        TyreToFix.SetLocal(TyreToFix.LocalPosition with { Y = height * wheels.Wheels[1].LocalPosition.Y },
            Quaternion.Identity, new(1, height, 1));

    void ShuffleReactions()
    {
        Chance.Shuffle(reactionTypes);
        queuedReactions.Clear();
        reactionTypes.ForEach(queuedReactions.Enqueue);
    }

    IEnumerator<Wait> React(ReactionType type)
    {
        Reaction = type;
        switch (type)
        {
            case ReactionType.RainbowBoost:
                Sound.Fire("RainbowBoost", Transform);
                rainbowBoost.Play(grow: 1, hold: 1, shrink: 1.4f);
                Transform.Punch(Vector3.UnitX, 2, vibrato: 0);
                Driver.Impressed();
                yield return Wait.Seconds(2.5f);
                break;
            case ReactionType.Accelerate:
                anim.Accelerate();
                Transform.Punch(4 * Vector3.UnitX, 2.8f, vibrato: 0, elasticity: .1f);
                Driver.WaveAtCamera(.5f);
                yield return Wait.Seconds(3.3f);
                break;
            default:
                anim.Fart();
                fartParticle.Play();
                Transform.Punch(Vector3.UnitX, 2, vibrato: 0);
                Driver.LookAtCamera(3);
                Driver.Laugh();
                yield return Wait.Seconds(2.5f);
                fartParticle.Stop();
                break;
        }
        Reaction = null;
    }
}
