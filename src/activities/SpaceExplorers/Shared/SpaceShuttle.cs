namespace Mobbi.SpaceExplorers;

/// <summary>
/// Component for the shuttle with its cargo doors, engine flame and pilot at the window, which is used in all sub-scenes. Its nose points
/// along the x axis. The controllers of the sub-scenes move it.
/// </summary>
public sealed class SpaceShuttle : Component, IPointerClick
{
    const string ShuttleEngineBoost = "Shuttle_Engine_Boost";
    const string ShuttleDoorsOpen = "Shuttle_Door_Open";
    const string ShuttleDoorsClose = "Shuttle_Door_Close";

    /// <summary>Time that the shuttle's cargo doors take to open or close, in seconds.</summary>
    const float DoorTime = 1;

    /// <summary>Time that the shuttle's flame takes to grow or shrink, in seconds.</summary>
    const float FlameTime = .5f;

    const float FlameScale = 1.5f;

    public Transform doorLeft = null!;
    public Transform doorRight = null!;

    /// <summary>Parent of all visible parts of the shuttle, which sways independently of the shuttle's position.</summary>
    public Transform hull = null!;

    /// <summary>Peg (<see cref="BaseSnapPeg"/>) in the cargo bay. Items that the player drops on it are collected.</summary>
    public BaseSnapPeg pegCargoDock = null!;

    /// <summary>Point in the cargo bay at which thrown cargo items are aimed.</summary>
    public Transform cargoThrowTarget = null!;

    public SceneObject fireBrick = null!;
    public List<ParticleSystem> puffParticles = [];
    public ShuttlePilot malePilot = null!;
    public ShuttlePilot femalePilot = null!;
    public ShuttlePilot pugPilot = null!;

    /// <summary>Confetti effect of the shuttle, or null in sub-scenes without one.</summary>
    public SceneObject? confetti;

    readonly ShuttleSway sway;
    Coroutine? doorMove;
    Tweener? flame;
    ShuttlePilot? pilot;
    bool isBurning;

    public SpaceShuttle() => sway = new(this);

    /// <summary>Raised when the player taps the shuttle while <see cref="IsInteractive"/> is true.</summary>
    public event Action? OnTap;

    /// <summary>Whether the shuttle reacts to taps.</summary>
    public bool IsInteractive { get; set; } = true;

    /// <summary>Whether the shuttle's cargo doors are open or opening. True until they start to close.</summary>
    public bool IsOpen { get; private set; }

    protected override void OnCreated() => Init();

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (IsInteractive) OnTap?.Invoke();
    }

    public void OpenDoors() => TurnDoors(90, ShuttleDoorsOpen);

    /// <summary>Rotates both cargo doors of the shuttle to an angle in degrees, where 0 is closed.</summary>
    void TurnDoors(float degrees, string sound)
    {
        IsOpen = degrees != 0;
        Sound.RaiseEvent(sound, Transform);
        var leftStart = doorLeft.LocalRotation;
        var rightStart = doorRight.LocalRotation;
        var leftEnd = Angle.Euler(0, degrees, 0);
        var rightEnd = Angle.Euler(0, -degrees, 0);
        Over(ref doorMove, DoorTime, progress =>
        {
            doorLeft.LocalRotation = Quaternion.Lerp(leftStart, leftEnd, progress);
            doorRight.LocalRotation = Quaternion.Lerp(rightStart, rightEnd, progress);
        });
    }

    public void CloseDoors() => TurnDoors(0, ShuttleDoorsClose);

    /// <summary>Makes both cargo doors of the shuttle swing back and forth, and come to rest at their current angle.</summary>
    /// <param name="degrees">Angle of the first swing, in degrees. Positive angles open closed doors.</param>
    /// <param name="vibrato">Number of swings.</param>
    public Tweener SwingDoors(float degrees, float seconds, int vibrato)
    {
        doorLeft.PunchRotation(new(0, degrees, 0), seconds, vibrato, elasticity: 1);
        return doorRight.PunchRotation(new(0, -degrees, 0), seconds, vibrato, elasticity: 1);
    }

    /// <summary>Ends the swinging of the cargo doors at once.</summary>
    public void StopSwingingDoors()
    {
        Tweening.CompleteNow(doorLeft);
        Tweening.CompleteNow(doorRight);
    }

    /// <summary>Starts or stops the strong rocking of the shuttle, for flight.</summary>
    public void SetRocking(bool isRocking) => sway.SetStrength(isRocking ? ShuttleSway.FlightStrength : 0);

    /// <summary>Starts or stops gentle swaying of the shuttle, for hovering.</summary>
    public void SetIdle(bool isIdle) => sway.SetStrength(isIdle ? ShuttleSway.HoverStrength : 0);

    /// <summary>Hides the shuttle's flame and confetti.</summary>
    public void Init()
    {
        Celebrate(isCelebrating: false);
        flame?.Kill();
        fireBrick.IsActive = false;
        isBurning = false;
        fireBrick.Transform.LocalScale = default;
    }

    /// <summary>Shows or hides the shuttle's confetti.</summary>
    public void Celebrate(bool isCelebrating) => confetti.AliveOrNull()?.IsActive = isCelebrating;

    public void ShowFire()
    {
        if (isBurning) return;
        fireBrick.IsActive = true;
        isBurning = true;
        Sound.RaiseEvent(ShuttleEngineBoost, Transform);
        ScaleFlame(FlameScale).WithEase(Ease.OutBack);
    }

    Tweener ScaleFlame(float scale)
    {
        flame?.Kill();
        flame = fireBrick.Transform.ScaleTo(scale, FlameTime);
        return flame;
    }

    public void HideFire()
    {
        if (!isBurning) return;
        isBurning = false;
        ScaleFlame(0).WhenDone(() => fireBrick.IsActive = false);
    }

    public void ShowSmokePuff()
    {
        foreach (var puff in puffParticles) puff.Play();
    }

    /// <summary>Shows the first astronaut who boarded the shuttle at its window.</summary>
    public void ShowPilot() => ShowPilot(SharedShuttleCargo.Instance.GetPilots()[0]);

    /// <summary>Shows an astronaut at the shuttle's window, in place of the current pilot.</summary>
    public void ShowPilot(PilotType type)
    {
        HidePilot();
        pilot = type switch { PilotType.Male => malePilot, PilotType.Female => femalePilot, _ => pugPilot };
        pilot.Object.IsActive = true;
    }

    /// <summary>Removes the pilot from the shuttle's window.</summary>
    public void HidePilot()
    {
        ShuttlePilot[] pilots = [malePilot, femalePilot, pugPilot];
        foreach (var seatedPilot in pilots) seatedPilot.Object.IsActive = false;
    }

    public void ShowPilotGreeting()
    {
        if (pilot is { Object.IsActiveInHierarchy: true }) pilot.Greet();
    }

    /// <summary>
    /// Shows a facial expression of the pilot for a duration in seconds. Has no effect if there is no pilot at the window.
    /// </summary>
    public void SetPilotExpression(Vector3 expression, float duration)
    {
        if (pilot is { Object.IsActiveInHierarchy: true }) pilot.SetExpression(expression, duration);
    }

    protected override void OnUpdate() => sway.Update();
}
