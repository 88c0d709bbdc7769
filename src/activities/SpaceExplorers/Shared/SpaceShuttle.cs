namespace Mobbi.SpaceExplorers;

/// <summary>
/// Shuttle with cargo doors, an engine flame and a pilot at the window, used in all sub-scenes. The nose points along the x-axis. The scene
/// controllers move the shuttle.
/// </summary>
public sealed class SpaceShuttle : Component, IPointerClick
{
    const string ShuttleEngineBoost = "Shuttle_Engine_Boost";
    const string ShuttleDoorsOpen = "Shuttle_Door_Open";
    const string ShuttleDoorsClose = "Shuttle_Door_Close";

    /// <summary>Time for the cargo doors to open or close, in seconds.</summary>
    const float DoorTime = 1;

    /// <summary>Time for the engine flame to grow or shrink, in seconds.</summary>
    const float FlameTime = .5f;

    const float FlameScale = 1.5f;

    public Transform doorLeft = null!;
    public Transform doorRight = null!;

    /// <summary>Parent transform of the shuttle's visual parts, which sways independently of the shuttle's position.</summary>
    public Transform hull = null!;

    /// <summary>Peg (<see cref="BaseSnapPeg"/>) in the cargo bay. Items that the player drops on it are collected.</summary>
    public BaseSnapPeg pegCargoDock = null!;

    /// <summary>Target point in the cargo bay for thrown cargo items.</summary>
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

    /// <summary>Whether the cargo doors are open or opening. False as soon as they start to close.</summary>
    public bool IsOpen { get; private set; }

    protected override void OnCreated() => Init();

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (IsInteractive) OnTap?.Invoke();
    }

    public void OpenDoors() => TurnDoors(90, ShuttleDoorsOpen);

    /// <summary>Rotates both cargo doors to an angle over <see cref="DoorTime"/>.</summary>
    /// <param name="degrees">Opening angle, in degrees. 0 is closed.</param>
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

    /// <summary>Swings both cargo doors back and forth until they settle at their current angle.</summary>
    /// <param name="degrees">Angle of the first swing, in degrees. Positive values open closed doors.</param>
    /// <param name="vibrato">Number of swings.</param>
    public Tweener SwingDoors(float degrees, float seconds, int vibrato)
    {
        doorLeft.PunchRotation(new(0, degrees, 0), seconds, vibrato, elasticity: 1);
        return doorRight.PunchRotation(new(0, -degrees, 0), seconds, vibrato, elasticity: 1);
    }

    /// <summary>Stops the cargo doors from swinging, and returns them to their resting angle at once.</summary>
    public void StopSwingingDoors()
    {
        Tweening.CompleteNow(doorLeft);
        Tweening.CompleteNow(doorRight);
    }

    /// <summary>Starts or stops the strong sway of the shuttle in flight.</summary>
    public void SetRocking(bool isRocking) => sway.SetStrength(isRocking ? ShuttleSway.FlightStrength : 0);

    /// <summary>Starts or stops the gentle sway of the hovering shuttle.</summary>
    public void SetIdle(bool isIdle) => sway.SetStrength(isIdle ? ShuttleSway.HoverStrength : 0);

    /// <summary>Resets the shuttle by hiding its flame and confetti.</summary>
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

    /// <summary>Shows the shuttle's pilot at the window: the first astronaut who boarded.</summary>
    public void ShowPilot() => ShowPilot(SharedShuttleCargo.Instance.GetPilots()[0]);

    /// <summary>Shows an astronaut at the shuttle's window, replacing the current pilot.</summary>
    public void ShowPilot(PilotType type)
    {
        HidePilot();
        pilot = type switch { PilotType.Male => malePilot, PilotType.Female => femalePilot, _ => pugPilot };
        pilot.Object.IsActive = true;
    }

    /// <summary>Hides the pilot at the shuttle's window.</summary>
    public void HidePilot()
    {
        ShuttlePilot[] pilots = [malePilot, femalePilot, pugPilot];
        foreach (var seatedPilot in pilots) seatedPilot.Object.IsActive = false;
    }

    public void ShowPilotGreeting()
    {
        if (pilot is { Object.IsActiveInHierarchy: true }) pilot.Greet();
    }

    /// <summary>Shows a facial expression on the pilot. Does nothing if there is no pilot at the window.</summary>
    /// <param name="expression">Facial expression from <see cref="HumanExpression"/>.</param>
    /// <param name="duration">Duration of the expression, in seconds.</param>
    public void SetPilotExpression(Vector3 expression, float duration)
    {
        if (pilot is { Object.IsActiveInHierarchy: true }) pilot.SetExpression(expression, duration);
    }

    protected override void OnUpdate() => sway.Update();
}
