namespace Mobbi.SpaceExplorers;

/// <summary>
/// The shuttle, which is there in every place: its cargo doors, its flame, its puffs of smoke and whoever sits at the window. It flies
/// along its x axis, and moves only where others take it.
/// </summary>
public sealed class SpaceShuttle : Component, IPointerClick
{
    const string ShuttleEngineBoost = "Shuttle_Engine_Boost";
    const string ShuttleDoorsOpen = "Shuttle_Door_Open";
    const string ShuttleDoorsClose = "Shuttle_Door_Close";

    const float DoorTime = 1;
    const float FlameTime = .5f;
    const float FlameSize = 1.5f;

    public Transform doorLeft = null!;
    public Transform doorRight = null!;

    /// <summary>All that one sees of it. It sways on its own.</summary>
    public Transform hull = null!;

    /// <summary>What lies on it is back in the cargo bay.</summary>
    public BaseSnapPeg pegCargoDock = null!;

    /// <summary>Where things are thrown that shall come back.</summary>
    public Transform cargoThrowTarget = null!;

    public SceneObject fireBrick = null!;
    public List<ParticleSystem> puffParticles = [];
    public ShuttlePilot malePilot = null!;
    public ShuttlePilot femalePilot = null!;
    public ShuttlePilot pugPilot = null!;

    /// <summary>Only where it celebrates.</summary>
    public SceneObject? confetti;

    Coroutine? doorMove;
    Tweener? flame;
    ShuttlePilot? pilot;
    bool isBurning;
    float swing;
    float targetSwing;

    /// <summary>A finger has tapped it while it may be touched.</summary>
    public event Action? OnTap;

    /// <summary>A tap on it counts.</summary>
    public bool IsInteractive { get; set; } = true;

    /// <summary>From the moment when the doors begin to open until they begin to close.</summary>
    public bool IsOpen { get; private set; }

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (IsInteractive) OnTap?.Invoke();
    }

    public void OpenDoors() => TurnDoors(90, ShuttleDoorsOpen);

    public void CloseDoors() => TurnDoors(0, ShuttleDoorsClose);

    /// <summary>Rocks as it flies.</summary>
    public void SetRocking(bool isRocking) => targetSwing = isRocking ? 1 : 0;

    /// <summary>Hovers on the spot, more calmly.</summary>
    public void SetIdle(bool isIdle) => targetSwing = isIdle ? .6f : 0;

    /// <summary>As if it had just come.</summary>
    public void Init()
    {
        Celebrate(false);
        flame?.Kill();
        fireBrick.IsActive = false;
        isBurning = false;
        fireBrick.Transform.LocalScale = default;
    }

    public void Celebrate(bool isCelebrating) => confetti.OrNull()?.IsActive = isCelebrating;

    public void ShowFire()
    {
        if (isBurning) return;
        fireBrick.IsActive = true;
        isBurning = true;
        Sound.Fire(ShuttleEngineBoost, Transform);
        ScaleFlame(FlameSize).Eased(Ease.OutBack);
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

    /// <summary>Seats the first of those who went on board at the window.</summary>
    public void ShowPilot() => ShowPilot(SharedShuttleCargo.Instance.GetPilots()[0]);

    public void ShowPilot(PilotType type)
    {
        HidePilot();
        pilot = type switch { PilotType.Male => malePilot, PilotType.Female => femalePilot, _ => pugPilot };
        pilot.Object.IsActive = true;
    }

    /// <summary>Nobody is on board.</summary>
    public void HidePilot()
    {
        foreach (var pilot in (ReadOnlySpan<ShuttlePilot>)[malePilot, femalePilot, pugPilot]) pilot.Object.IsActive = false;
    }

    public void ShowPilotGreeting()
    {
        if (pilot is { Object.IsActiveInHierarchy: true }) pilot.Greet();
    }

    /// <inheritdoc cref="ShuttlePilot.SetExpression"/>
    public void SetPilotExpression(Vector3 expression, float duration)
    {
        if (pilot is { Object.IsActiveInHierarchy: true }) pilot.SetExpression(expression, duration);
    }

    protected override void OnCreated() => Init();

    protected override void OnUpdate()
    {
        swing = swing.MoveToward(targetSwing, Time.Delta);
        float time = (float)Time.Now;
        hull.LocalPosition = new(0, swing * .16f * MathF.Sin(time * 2.1f), 0);
        hull.LocalAngles = new(swing * 5 * MathF.Sin(time * 1.3f), 0, swing * 2.5f * MathF.Sin(time * 1.7f));
    }

    // In the place of what they were doing.
    void TurnDoors(float degrees, string sound)
    {
        IsOpen = degrees != 0;
        Sound.Fire(sound, Transform);
        Quaternion left = doorLeft.LocalRotation;
        Quaternion right = doorRight.LocalRotation;
        Quaternion leftEnd = Angle.Euler(0, degrees, 0);
        Quaternion rightEnd = Angle.Euler(0, -degrees, 0);
        Over(ref doorMove, DoorTime, progress =>
        {
            doorLeft.LocalRotation = Quaternion.Lerp(left, leftEnd, progress);
            doorRight.LocalRotation = Quaternion.Lerp(right, rightEnd, progress);
        });
    }

    Tweener ScaleFlame(float size)
    {
        flame?.Kill();
        return flame = fireBrick.Transform.ScaleTo(size, FlameTime);
    }
}
