using Toybox.Toys.Effects;
using AudioId = Mobbi.AirplaneAdventures.WW_Controller.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>
/// The world trip's plane, with three seats under a glass canopy, space for passengers on the outside, and three flying tricks.
/// </summary>
public sealed class WW_Airplane : Component, ITimeOutHandler
{
    /// <summary>Delay between the start of the take-off and the camera cut to the sky, in seconds.</summary>
    public const float SkyCameraDelay = 5.4f;

    /// <summary>Delay between the start of the landing and the camera cut back to the ground, in seconds.</summary>
    public const float GroundCameraDelay = 2.2f;

    /// <summary>Number of the loop among the plane's tricks, as returned by <see cref="Thrust"/>.</summary>
    public const int LoopTrick = 2;

    const int TrickCount = 3;

    static readonly int animIdle = Animator.Hash("Idle");
    static readonly int animThrust = Animator.Hash("Thrust");
    static readonly int animRainbow = Animator.Hash("Rainbow");
    static readonly int animBarrelRoll = Animator.Hash("BarrelRoll");
    static readonly int animFlying = Animator.Hash("Flying");

    public enum STATE { landed, takingOff, flying, landing }

    public WW_Controller game = null!;
    public CabinLid lid = null!;
    public BaseSnapPeg[] seatPegs = [];
    public BaseSnapPeg[] exteriorPegs = [];
    public BaseSnapPeg[] luggagePegs = [];
    public Animator animator = null!;
    public RainbowTrail rainbowBoost = null!;
    public WW_AnimationEvents animationEvents = null!;
    public Transform propeller = null!;

    readonly Propeller propellerMotion;
    Coroutine? stateChange;

    public WW_Airplane() => propellerMotion = new(this);

    public event Action? LidTappedEvent;

    public STATE State { get; private set; }

    public bool IsLanded => State == STATE.landed;

    public bool IsOpen => lid.IsOpen;

    /// <summary>Whether the plane's canopy has been opened since the last landing.</summary>
    public bool HasBeenOpened { get; private set; }

    public bool IsThrusting { get; private set; }

    /// <summary>Number of tricks performed during the current flight.</summary>
    public int ThrustCount { get; private set; }

    bool IsDoingTrick => animator.IsInState(animThrust) || animator.IsInState(animRainbow) || animator.IsInState(animBarrelRoll);

    protected override void OnCreated() => animationEvents.RainbowToggleEvent += RainbowTrailEvent;

    protected override void OnUpdate() => propellerMotion.Turn();

    public void HandleTimeOut()
    {
        if (animator.IsInState(State == STATE.flying ? animFlying : animIdle)) animator.SetTrigger("Signal");
    }

    public void LidTapped()
    {
        // The controller may respond with a take-off, which closes the lid.
        LidTappedEvent?.Invoke();
        if (!IsLanded) return;
        if (IsOpen) Close();
        else Open();
    }

    public void Open()
    {
        if (!HasBeenOpened) MakeSeatedPeopleWave();
        HasBeenOpened = true;
        lid.Open();
        game.PlayAudio(AudioId.Door_Plane_Open);
    }

    void MakeSeatedPeopleWave()
    {
        foreach (var peg in seatPegs)
            if (peg.AttachedItem is WW_Human human)
                CallAfter(GameRandom.Range(0, .4f), () => human.WaveAt(game.MainCam.Transform));
    }

    public void Close()
    {
        lid.Close();
        game.PlayAudio(AudioId.Door_Plane_Close);
    }

    public void TakeOff()
    {
        animator.SetTrigger("Reverse");
        animator.SetBool("isAloft", true);
        State = STATE.takingOff;
        CallAfterCondition(delay: 0, () => animator.IsInState(animFlying), () => State = STATE.flying);
    }

    /// <summary>Makes the plane do a random flying trick.</summary>
    /// <returns>Number of the trick from 1 to 3, or 0 if the previous trick is still in progress.</returns>
    public int Thrust()
    {
        if (IsThrusting) return 0;
        int trick = GameRandom.Range(1, TrickCount + 1);
        animator.SetInt("Tap", trick);
        animator.SetTrigger("Thrust");
        IsThrusting = true;
        ThrustCount++;
        CallAfterCondition(delay: .4f, () => !IsDoingTrick, () => IsThrusting = false);
        return trick;
    }

    void RainbowTrailEvent(bool isOn)
    {
        if (isOn) rainbowBoost.Show(seconds: .6f, waveHeight: .2f);
        else rainbowBoost.Hide(1);
    }

    public void Land()
    {
        animator.SetTrigger("Land");
        animator.SetBool("isAloft", false);
        State = STATE.landing;
        CallAfterCondition(delay: .1f, () => animator.IsInState(animIdle), HandleLanded);
    }

    /// <summary>Puts the plane on the ground immediately, without a landing animation.</summary>
    public void LandImmediately()
    {
        stateChange?.Stop();
        foreach (string trigger in (string[])["Reverse", "Thrust", "Land", "Signal"]) animator.ResetTrigger(trigger);
        animator.SetBool("isAloft", false);
        animator.Play(animIdle);
        rainbowBoost.Clear();
        HandleLanded();
    }

    void HandleLanded()
    {
        ThrustCount = 0;
        HasBeenOpened = false;
        IsThrusting = false;
        State = STATE.landed;
    }

    // Calls an action as soon as a delay has passed and a condition is true. Replaces any pending call.
    void CallAfterCondition(float delay, Func<bool> condition, Action action)
    {
        Restart(ref stateChange, Steps());

        IEnumerator<Wait> Steps()
        {
            yield return Wait.Seconds(delay);
            yield return Wait.Until(condition);
            action();
        }
    }

    public void RegisterPassenger(Animal character) => character.AddSnapPegs(seatPegs);

    public void RegisterExteriorPassenger(Animal character) => character.AddSnapPegs(exteriorPegs);

    public void RegisterLuggage(DraggableItem item) => item.AddSnapPegs(luggagePegs);

    public void RegisterExteriorLuggage(DraggableItem item) => item.AddSnapPegs(exteriorPegs);

    /// <summary>Seats a character in the plane. Has no effect if the seat is occupied.</summary>
    /// <param name="seatNumber">One-based number of the seat.</param>
    public void AssignSeat(WW_Character character, int seatNumber)
    {
        var seat = seatPegs.ElementAtOrDefault(seatNumber - 1);
        if (seat is { IsAvailable: true }) character.SnapToPeg(seat);
    }

    public bool IsSeatPeg(BaseSnapPeg? peg) => Array.IndexOf(seatPegs, peg) >= 0;

    public bool IsExteriorPassengerPeg(BaseSnapPeg? peg) => Array.IndexOf(exteriorPegs, peg) >= 0;

    public bool IsPassenger(WW_Character character, bool interiorOnly)
    {
        if (IsSeatPeg(character.Seat)) return true;
        return !interiorOnly && IsExteriorPassengerPeg(character.Seat);
    }

    /// <summary>
    /// Whether a passenger of the plane has enough room to eat. For seated passengers, the snap peg in front must be empty.
    /// </summary>
    public bool IsThereRoomToEat(WW_Character character)
    {
        int seatIndex = Array.IndexOf(seatPegs, character.Seat);
        if (seatIndex < 0) return IsExteriorPassengerPeg(character.Seat);
        var pegAhead = seatIndex == 0 ? luggagePegs[0] : seatPegs[seatIndex - 1];
        return pegAhead.AttachedItem is null;
    }

    /// <summary>
    /// Whether any of the plane's seats is occupied. Characters still being dragged do not count, because the player may remove them again.
    /// </summary>
    public bool AnySeatsAssigned() => Array.Exists(seatPegs, static peg => peg.AttachedItemAsAnimal is { IsDragged: false });

    /// <summary>Returns all passengers of the plane, including those who ride on other characters.</summary>
    public List<WW_Character> GetPassengers() => this.GetAllInChildren<WW_Character>();

    public List<WW_Item> GetLuggage() => [.. exteriorPegs.Select(static peg => peg.AttachedItem).OfType<WW_Item>()];
}
