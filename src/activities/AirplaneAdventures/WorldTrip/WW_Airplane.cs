using Toybox.Toys.Effects;
using AudioId = Mobbi.AirplaneAdventures.WW_Controller.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>The touring plane: three seats under a lid, places outside for the rest, and three tricks for the way.</summary>
public sealed class WW_Airplane : Component, ITimeOutHandler
{
    /// <summary>Seconds after which the view cuts to the sky in a take-off, and back to the ground in a landing.</summary>
    public const float CameraCut = 5.4f, CameraReturn = 2.2f;

    static readonly int animIdle = Animator.Hash("Idle"), animThrust = Animator.Hash("Thrust"), animRainbow = Animator.Hash("Rainbow"),
        animBarrelRoll = Animator.Hash("BarrelRoll"), animFlying = Animator.Hash("Flying");

    public enum STATE { landed, takingOff, flying, landing }

    public WW_Controller game = null!;
    public CabinLid lid = null!;
    public BaseSnapPeg[] seatPegs = [], exteriorPegs = [], luggagePegs = [];
    public Animator animator = null!;
    public RainbowTrail rainbowBoost = null!;
    public WW_AnimationEvents animationEvents = null!;
    public Transform propeller = null!;

    Coroutine? awaiting;
    float propellerSpeed;

    public event Action? LidTappedEvent;

    public STATE State { get; private set; }

    public bool IsOpen => lid.IsOpen;

    /// <summary>Since it has landed.</summary>
    public bool HasBeenOpened { get; private set; }

    public bool IsThrusting { get; private set; }

    /// <summary>The tricks of this flight.</summary>
    public int ThrustCount { get; private set; }

    public void HandleTimeOut()
    {
        if (animator.IsInState(State == STATE.flying ? animFlying : animIdle)) animator.SetTrigger("Signal");
    }

    public void LidTapped()
    {
        LidTappedEvent?.Invoke();
        if (State != STATE.landed) return;
        if (IsOpen) Close();
        else Open();
    }

    public void Open()
    {
        if (!HasBeenOpened)
            foreach (var human in seatPegs.Select(static peg => peg.AttachedItem).OfType<WW_Human>())
                CallAfter(Chance.Between(0, .4f), () => human.WaveAt(game.MainCam.Transform));
        HasBeenOpened = true;
        lid.Open();
        game.PlayAudio(AudioId.Door_Plane_Open);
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
        Await(0, () => animator.IsInState(animFlying), () => State = STATE.flying);
    }

    /// <returns>Which of the three tricks it does; 0 while it is in the middle of one.</returns>
    public int Thrust()
    {
        if (IsThrusting) return 0;
        int trick = Chance.Between(1, 4);
        animator.SetInt("Tap", trick);
        animator.SetTrigger("Thrust");
        IsThrusting = true;
        ThrustCount++;
        Await(.4f, () => !animator.IsInState(animThrust) && !animator.IsInState(animRainbow)
            && !animator.IsInState(animBarrelRoll), () => IsThrusting = false);
        return trick;
    }

    public void Land()
    {
        animator.SetTrigger("Land");
        animator.SetBool("isAloft", false);
        State = STATE.landing;
        Await(.1f, () => animator.IsInState(animIdle), HandleLanded);
    }

    /// <summary>Stands on the ground, wherever it was and whatever it was about to do.</summary>
    public void LandAtOnce()
    {
        awaiting?.Stop();
        foreach (string trigger in (string[])["Reverse", "Thrust", "Land", "Signal"]) animator.ResetTrigger(trigger);
        animator.SetBool("isAloft", false);
        animator.Play(animIdle);
        rainbowBoost.Clear();
        HandleLanded();
    }

    public void RegisterPassenger(Animal character) => character.AddSnapPegs(seatPegs);

    public void RegisterExteriorPassenger(Animal character) => character.AddSnapPegs(exteriorPegs);

    public void RegisterLuggage(DraggableItem item) => item.AddSnapPegs(luggagePegs);

    public void RegisterExteriorLuggage(DraggableItem item) => item.AddSnapPegs(exteriorPegs);

    /// <param name="seat">Counted from 1.</param>
    public void AssignSeat(WW_Character character, int seat)
    {
        if (seat <= seatPegs.Length && seatPegs[seat - 1].IsAvailable) character.SnapToPeg(seatPegs[seat - 1]);
    }

    public bool IsSeatPeg(BaseSnapPeg? peg) => Array.IndexOf(seatPegs, peg) >= 0;

    public bool IsExteriorPassengerPeg(BaseSnapPeg? peg) => Array.IndexOf(exteriorPegs, peg) >= 0;

    public bool IsPassenger(WW_Character character, bool interiorOnly) =>
        IsSeatPeg(character.Seat) || !interiorOnly && IsExteriorPassengerPeg(character.Seat);

    /// <summary>In a seat, only with nobody and nothing right ahead.</summary>
    public bool IsThereRoomToEat(WW_Character character) => Array.IndexOf(seatPegs, character.Seat) is >= 0 and var seat
        ? (seat == 0 ? luggagePegs[0] : seatPegs[seat - 1]).AttachedItem is null : IsExteriorPassengerPeg(character.Seat);

    /// <summary>Whom a finger still holds may be gone before the plane is, and where it lands perhaps nobody could board.</summary>
    public bool AnySeatsAssigned() => Array.Exists(seatPegs, static peg => peg.AttachedItemAsAnimal is { IsDragged: false });

    /// <summary>Also those who ride on somebody who sits outside.</summary>
    public List<WW_Character> GetPassengers() => this.GetAllBelow<WW_Character>();

    public List<WW_Item> GetLuggage() => [.. exteriorPegs.Select(static peg => peg.AttachedItem).OfType<WW_Item>()];

    protected override void OnCreated() => animationEvents.RainbowToggleEvent += RainbowTrailEvent;

    protected override void OnUpdate()
    {
        propellerSpeed = propellerSpeed.MoveToward(State == STATE.landed ? 0 : 1500, 1200 * Time.Delta);
        propeller.Rotate(z: propellerSpeed * Time.Delta);
    }

    void RainbowTrailEvent(bool on)
    {
        if (on) rainbowBoost.Show(.6f, wave: .2f);
        else rainbowBoost.Hide(1);
    }

    void HandleLanded()
    {
        ThrustCount = 0;
        HasBeenOpened = IsThrusting = false;
        State = STATE.landed;
    }

    // It waits for one thing at a time.
    void Await(float seconds, Func<bool> isSo, Action then)
    {
        Restart(ref awaiting, Steps());

        IEnumerator<Wait> Steps()
        {
            yield return Wait.Seconds(seconds);
            yield return Wait.Until(isSo);
            then();
        }
    }
}
