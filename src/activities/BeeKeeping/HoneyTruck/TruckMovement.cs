using Toybox.Toys.Thoughts;

namespace Mobbi.BeeKeeping;

/// <summary>
/// Truck that picks up the honey. It backs into view, shows how many jars it needs, and drives off when it is full and the player taps it.
/// Then it returns with the next order.
/// </summary>
public sealed class TruckMovement : Component, IPointerDown, IPointerUp
{
    const float ArrivalDelaySeconds = 3;
    const float OrderDelaySeconds = 1;

    /// <summary>Parent of the truck, which moves between <see cref="startPoint"/> and <see cref="reachPoint"/>.</summary>
    public Transform tractor = null!;

    /// <summary>Off-screen position that the truck arrives from and returns to.</summary>
    public Transform startPoint = null!;

    /// <summary>Position where the truck stops to be loaded.</summary>
    public Transform reachPoint = null!;

    public TruckAttachPointManager attachPointManager = null!;
    public PictureBubble speechBubble = null!;

    /// <summary>Jar icons in the truck's speech bubble, enough for the largest order.</summary>
    public List<SpriteRenderer> honeyJarSprite = [];

    public Animator animator = null!;
    public ParticleSystem dust = null!;
    public ParticleSystem smoke = null!;
    public CelebrationConfetti confetti = null!;

    readonly JarOrder order;
    readonly TruckEngine engine;
    PointerEvent? activePointer;
    Coroutine? trip;

    public TruckMovement()
    {
        order = new(this);
        engine = new(this);
    }

    /// <summary>Whether the truck can be loaded. False while it is moving, and until it has shown its order.</summary>
    public bool CanBeLoaded { get; private set; }

    public bool IsFull => order.IsComplete;

    public int OrderedJars => order.OrderedJars;

    public int LoadedJars => order.LoadedJars;

    static HNEY_SceneController Controller => HNEY_SceneController.Instance;

    /// <summary>Makes the first truck arrive. Called when the player has entered the scene.</summary>
    public void Begin()
    {
        order.ResetToSmallest();
        tractor.Object.IsActive = true;
        tractor.Position = startPoint.Position;
        confetti.HandleOnTransitionComplete();
        TruckMoveIn();
    }

    void TruckMoveIn()
    {
        CanBeLoaded = false;
        order.Clear();
        attachPointManager.Clear();
        engine.StopTruckSounds();
        Sound.PlayIfIdle(SFX.beee_truck_reverse_loop, Transform);
        Restart(ref trip, ArriveAndShowOrder());
    }

    IEnumerator<Wait> ArriveAndShowOrder()
    {
        yield return Wait.Seconds(ArrivalDelaySeconds);
        yield return engine.Drive(startPoint, reachPoint);
        engine.StopTruckSounds();
        Sound.PlayIfIdle(SFX.beee_truck_stop, Transform);
        yield return Wait.Seconds(OrderDelaySeconds);
        Sound.PlayIfIdle(SFX.beee_thought_bubble, Transform);
        speechBubble.Reveal();
        Controller.Ismera.WaveAtCamera();
        SpawnJarSprite();
        attachPointManager.OpenNextPoint();
        CanBeLoaded = true;
    }

    public void OnPointerDown(PointerEvent eventData)
    {
        if (activePointer is { IsDown: true }) return;
        activePointer = eventData;
        if (!CanBeLoaded) return;
        if (IsFull) CelebrateAndLeave();
        else PromptForJars();
    }

    void CelebrateAndLeave()
    {
        TruckMoveOut();
        confetti.RevealConfetti();
        Sound.PlayIfIdle(SFX.beee_pairs_cheer_celebration, Transform);
    }

    void TruckMoveOut()
    {
        CanBeLoaded = false;
        engine.StopTruckSounds();
        Sound.PlayIfIdle(SFX.beee_truck_driving, Transform);
        speechBubble.Pop();
        Restart(ref trip, DriveAwayAndReturn());
    }

    IEnumerator<Wait> DriveAwayAndReturn()
    {
        yield return engine.Drive(reachPoint, startPoint);
        TruckMoveIn();
    }

    // Makes the beekeeper load the jar in her hands onto the truck.
    void PromptForJars()
    {
        Controller.Bellun.DropTheJar();
        Object.TriggerAnimation("Wobble");
        Sound.PlayIfIdle(SFX.beee_mobbi_truck_beep, Transform);
    }

    public void OnPointerUp(PointerEvent eventData)
    {
        if (eventData == activePointer) activePointer = null;
    }

    /// <summary>Counts a honey jar as loaded. The last jar of the order starts the engine.</summary>
    public void CountLoadedJar()
    {
        order.CountLoadedJar();
        if (IsFull) engine.Start();
    }

    /// <summary>Hides the truck and its speech bubble. Called while the scene is off-screen.</summary>
    public void Hide()
    {
        speechBubble.Hide();
        tractor.Object.IsActive = false;
    }

    /// <summary>Stops the truck and its sounds, but leaves it visible. Called when the scene starts to slide off the screen.</summary>
    public void ResetTruck()
    {
        trip?.Stop();
        engine.StopTruckSounds();
        Sound.Stop(SFX.beee_mobbi_truck_beep, Transform);
        engine.Stop();
        confetti.HandleOnTransitionAway();
        CanBeLoaded = false;
        activePointer = null;
    }

    /// <summary>Starts the truck's next order, and shows its jar icons in the speech bubble.</summary>
    internal void SpawnJarSprite() => order.ShowNext();
}
