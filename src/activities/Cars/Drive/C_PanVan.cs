using Toybox.Toys.Effects;
using Toybox.Toys.Thoughts;

namespace Mobbi.Cars;

/// <summary>
/// Player's car on the desert road. The car stays on the screen while the scenery scrolls past. While it drives, a tap triggers a rainbow,
/// a burst of speed or a fart. Each of these reactions occurs once before any is repeated.
/// </summary>
public sealed class C_PanVan : Component, IPointerClick
{
    public C_PanVanAnim anim = null!;
    public RainbowTrail rainbowBoost = null!;
    public ParticleSystem fartParticle = null!;
    public ParticleSystem[] wheelDustParticles = [];

    /// <summary>Thought bubble that shows what the driver needs.</summary>
    public PictureBubble thoughtBubble = null!;

    readonly CarReactions reactions;
    readonly PanVanBody body;

    Action? callbackSceneEntered;
    Action? callbackStopped;
    bool tapReactionsEnabled;

    /// <summary>Rotation speed of the car's wheels, in degrees per frame.</summary>
    float wheelSpinningSpeed;

    public C_PanVan()
    {
        reactions = new(this);
        body = new(this);
    }

    /// <summary>Raised when the player taps the car or the driver.</summary>
    public event Action<C_PanVan>? EventTap;

    public enum ReactionType { RainbowBoost, Accelerate, Fart }

    /// <summary>Whether the car is driving. False as soon as it starts to brake.</summary>
    public bool IsDriving { get; private set; }

    /// <summary>Whether the car is in its place on the road. False while it drives into view or off-screen.</summary>
    public bool IsInPlace => MathF.Abs(anim.animator.Transform.LocalPosition.X) < 1;

    /// <summary>Current reaction to a tap, or null. During a reaction, further taps do not trigger another one.</summary>
    public ReactionType? Reaction => reactions.Current;

    public C_Human Driver { get; private set; } = null!;

    /// <summary>Position of the front of the car on the ground, in world space.</summary>
    public Vector3 FrontEnd => body.FrontEnd;

    /// <summary>Assembles the car from a base and a top. Has no effect if it already has these parts.</summary>
    public void SetParts(Car newDesign) => body.SetParts(newDesign);

    /// <summary>Puts a driver into the car, replacing the previous one.</summary>
    public void SetDriver(C_Human driver)
    {
        Driver.AliveOrNull()?.LeaveSeat();
        Driver = driver;
        driver.Idle();
        driver.SitOn(body.Top.Seat);
        driver.Drive(isDriving: true);
        thoughtBubble.followTarget = driver.head.neckSegments[0];
    }

    /// <summary>Prepares the car for a new drive: cancels all reactions and repairs the flat tyre.</summary>
    public void Activate()
    {
        StopCoroutines();
        Tweening.CompleteNow(Transform);
        reactions.Cancel();
        thoughtBubble.Hide();
        InflateTyre();
        reactions.Shuffle();
        StartDriving(reactsToTaps: false);
    }

    /// <summary>Moves the car off-screen to the left immediately.</summary>
    public void StageLeft() => anim.StageLeft();

    /// <summary>Makes the car drive into view from the left.</summary>
    /// <param name="callback">Called when the car has arrived.</param>
    public void EnterScene(Action callback)
    {
        StartDriving(reactsToTaps: false);
        callbackSceneEntered = callback;
        anim.EnterScene();
    }

    public void LeaveScene()
    {
        StopCoroutines();
        callbackSceneEntered = null;
        callbackStopped = null;
        StopDriving();
        anim.LeaveScene();
    }

    /// <summary>Makes the car brake and stop.</summary>
    /// <param name="callback">Called when the car has stopped.</param>
    public void ComeToStop(Action? callback = null)
    {
        StopDriving();
        callbackStopped = callback;
        anim.DoStop();
    }

    /// <summary>Starts the car. From then on, taps on the car trigger reactions.</summary>
    public void StartUp()
    {
        StartDriving(reactsToTaps: true);
        anim.DoStart();
    }

    /// <summary>Makes the car jolt forward and stop again, without starting to drive.</summary>
    public void StartStop() => anim.StartStop();

    /// <summary>Shows that the car needs a mechanic: it drives with a flat tyre.</summary>
    public void NeedMechanic()
    {
        body.Base.DeflateTyre();
        ShowNeed(anim.NeedMechanic);
        Driver.LookAtCamera(6);
        Driver.Scared(12);
    }

    /// <summary>Shows that the car needs charging: its engine sputters.</summary>
    public void NeedJuice()
    {
        ShowNeed(anim.NeedJuice);
        Driver.LookAtCamera(1);
        Driver.Scared(2.5f);
    }

    /// <summary>Shows that the driver needs food: their stomach rumbles.</summary>
    public void NeedFood()
    {
        ShowNeed(anim.NeedFood);
        Driver.Hungry();
    }

    public void NeedToStop() => ShowNeed(anim.NeedToStop);

    /// <summary>Plays an animation that shows what the car or its driver needs, and disables the car's reactions to taps.</summary>
    void ShowNeed(Action animate)
    {
        tapReactionsEnabled = false;
        animate();
    }

    public void AddFuel() => anim.AddFuel();

    /// <summary>Repairs the flat tyre. Has no effect if no tyre is flat.</summary>
    public void InflateTyre() => body.Base.InflateTyre();

    /// <summary>Prompts the player to tap the car: the driver waves, the horn sounds, and the car bounces.</summary>
    public void Signal()
    {
        Driver.Greet();
        Honk();
        var bodyTransform = anim.animator.Transform;
        bodyTransform.PunchRotation(new(0, 0, 5), seconds: .9f, vibrato: 5);
        bodyTransform.PunchPosition(new(0, .25f, 0), seconds: .9f, vibrato: 5, elasticity: 0);
    }

    public void Honk() => anim.Honk();

    /// <summary>Sets the rotation speed of the car's wheels, in degrees per frame.</summary>
    public void SetSpeed(float value)
    {
        if (value == wheelSpinningSpeed) return;
        wheelSpinningSpeed = value;
        anim.SetSpeed(value);
        foreach (var dust in wheelDustParticles)
        {
            if (value <= 0) dust.Stop();
            else if (!dust.IsEmitting) dust.Play();
        }
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer) => HandleTap();

    /// <summary>
    /// Handles a tap on the car or its driver. If the car is driving, triggers a reaction, such as a rainbow or a burst of speed.
    /// </summary>
    public void HandleTap()
    {
        // Handlers of the event may start the car, but the same tap must not also trigger a reaction.
        bool canReact = IsDriving && tapReactionsEnabled && Reaction is null;
        EventTap?.Invoke(this);
        if (canReact) RunCoroutine(reactions.PlayNext());
    }

    protected override void OnCreated() => anim.EventReached += HandleAnimationEvent;

    void HandleAnimationEvent(string eventName)
    {
        switch (eventName)
        {
            case C_PanVanAnim.EventName.DriverGreet:
                Driver.Greet();
                break;
            case C_PanVanAnim.EventName.SceneEntered:
                InvokeOnce(ref callbackSceneEntered);
                break;
            case C_PanVanAnim.EventName.Electrify:
                body.Top.Electricity.StartCharging();
                break;
            case C_PanVanAnim.EventName.Stopped:
                Driver.Drive(isDriving: false);
                InvokeOnce(ref callbackStopped);
                break;
        }
    }

    protected override void OnLateUpdate() => body.Base.RollWheels(wheelSpinningSpeed);

    /// <summary>Invokes a callback and sets it to null.</summary>
    static void InvokeOnce(ref Action? callback)
    {
        var call = callback;
        callback = null;
        call?.Invoke();
    }

    /// <summary>Marks the car as driving, and puts the driver's hands on the steering wheel.</summary>
    void StartDriving(bool reactsToTaps)
    {
        IsDriving = true;
        tapReactionsEnabled = reactsToTaps;
        Driver.Drive(isDriving: true);
    }

    void StopDriving()
    {
        tapReactionsEnabled = false;
        IsDriving = false;
    }
}
