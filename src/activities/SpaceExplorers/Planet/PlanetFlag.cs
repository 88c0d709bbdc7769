namespace Mobbi.SpaceExplorers;

/// <summary>
/// Flag that the player plants in the hole of the same colour. The rover carries it until the player drags it to a hole, or taps it with a
/// hole on-screen. Flies back to the rover when dropped anywhere else.
/// </summary>
public sealed class PlanetFlag : Component, ISnappable
{
    /// <summary>World-space z coordinate of the flag holes, and of the plane in which the flag is dragged.</summary>
    public const float LaneZ = -.9f;

    const float FlightTime = .75f;
    const float FlightHeight = 1.85f;

    /// <summary>Minimum height above the ground for a dragged flag, in units.</summary>
    const float SurfaceOffset = .2f;

    public PlanetMissionController game = null!;
    public DraggableItem draggableItem = null!;
    public ModelRenderer mesh = null!;

    /// <summary>Icons for the flag colours, indexed by <see cref="FlagColors"/>. Only the icon for the flag's colour is active.</summary>
    public SceneObject[] icons = [];

    Coroutine? flight;
    Coroutine? wobble;

    public BaseSnapHole SnapHole { get; set; } = null!;

    public FlagColors Colour { get; private set; }

    /// <summary>Whether the flag has been planted in the hole of the same colour.</summary>
    public bool IsPlanted { get; private set; }

    public bool IsOnRover => SnapHole.AttachedPeg == RoverPeg;

    Transform ISnappable.transform => Transform;

    BaseSnapPeg RoverPeg => game.rover.flagSnapPeg;

    protected override void OnCreated()
    {
        draggableItem.OnDragBegin += _ => HandleDragBegin();
        draggableItem.OnDragUpdate += (position, rotation, _) => HandleDragUpdate(position, rotation);
        draggableItem.OnDragEnd += _ => HandleDragEnd();
        draggableItem.OnTap += _ => HandleTap();
        draggableItem.OnRemovedFromPeg += HandleRemovedFromPeg;
    }

    /// <summary>Sets the flag's colour and attaches the flag to the rover.</summary>
    public void Initialize(FlagColors colour)
    {
        Colour = colour;
        mesh.Colour = FlagPrefab.GetColour(colour);
        FlagPrefab.ShowIcon(icons, colour);
        AttachTo(RoverPeg);
    }

    /// <summary>
    /// Makes the flag fly to a flag hole on-screen, or wobble if there is none. If the rover is off-screen, it comes closer instead.
    /// </summary>
    public void HandleTap()
    {
        if (!IsOnRover || draggableItem.IsDragging || !game.rover.HasLanded) return;
        if (!game.rover.IsOnScreen)
        {
            game.rover.SpawnRoverAtScreenEdge();
            return;
        }
        if (GetFlagHoleOnScreen() is not { } hole)
        {
            Restart(ref wobble, Wobble());
            return;
        }
        wobble?.Stop();
        LeavePeg();
        Restart(ref flight, GoToFlagHole(hole));
    }

    FlagHoleSnapPeg? GetFlagHoleOnScreen()
    {
        var camera = Camera.GetCameraOf(this);
        return game.FlagHoles.FirstOrDefault(hole => camera.IsInView(hole.Transform.Position, margin: .5f));
    }

    /// <summary>
    /// Coroutine that makes the flag on the rover hop and wobble to prompt the player. Stops if the player drags the flag.
    /// </summary>
    IEnumerator<Wait> Wobble()
    {
        const float WobbleSeconds = 1.1f;
        const float HopHeight = .5f;
        const float MaxAngle = 14;
        const float HalfWaves = 6;
        Sound.RaiseEvent("Mobbi_Prompt", Transform);
        var restPose = RoverPeg.Transform;
        yield return Over(WobbleSeconds, HopAndSwing, asLongAs: IsRestingOnRover);
        if (IsRestingOnRover()) AttachTo(RoverPeg);

        void HopAndSwing(float progress)
        {
            float height = HopHeight * Curves.Arc(progress);
            float angle = MaxAngle * MathF.Sin(progress * HalfWaves * MathF.PI) * (1 - progress);
            Transform.SetPose(restPose.Position + new Vector3(0, height, 0), restPose.Rotation * Angle.Euler(0, 0, angle));
        }

        bool IsRestingOnRover() => IsOnRover && !draggableItem.IsDragging;
    }

    void LeavePeg()
    {
        if (SnapHole.AttachedPeg is not { } peg) return;
        if (peg == RoverPeg)
        {
            Sound.RaiseEvent("Rover_Cpu", Transform);
            game.rover.SpinSatellite();
        }
        peg.Detach(this);
        Transform.Parent = null;
    }

    IEnumerator<Wait> GoToFlagHole(FlagHoleSnapPeg hole)
    {
        yield return Wait.For(FlyTo(hole));
        AttachTo(hole);
        hole.CheckCorrectFlagAssignment(this);
    }

    IEnumerator<Wait> FlyTo(BaseSnapPeg peg)
    {
        draggableItem.CanDrag = false;
        try
        {
            var startPosition = Transform.Position;
            var startRotation = Transform.Rotation;
            yield return Over(FlightTime, progress =>
            {
                var position = Curves.GetThrowPosition(startPosition, peg.Transform.Position, FlightHeight, progress);
                var rotation = Blend.Lerp(startRotation, peg.Transform.Rotation, progress);
                Transform.SetPose(position, rotation);
            });
        }
        finally { draggableItem.CanDrag = true; }
    }

    /// <summary>Makes the flag fly back to the rover after a short delay.</summary>
    public void CallReturnToRover()
    {
        // The flag itself is deactivated if its hole leaves the screen during the delay.
        game.Restart(ref flight, ReturnToRover(delay: .6f));
    }

    IEnumerator<Wait> ReturnToRover(float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        LeavePeg();
        yield return Wait.For(FlyTo(RoverPeg));
        AttachTo(RoverPeg);
    }

    /// <summary>Plants the flag in a hole for good.</summary>
    public void Plant(FlagHoleSnapPeg hole)
    {
        IsPlanted = true;
        draggableItem.CanDrag = false;
        Object.DisableColliders();
        AttachTo(hole);
        float x = hole.Transform.Position.X;
        // The astronaut hops aside, because it would hide the flag.
        game.Astronaut.HopAside(x);
        TurnAwayFromAstronaut(x);
    }

    /// <summary>Turns the planted flag's cloth away from the astronaut.</summary>
    /// <param name="flagX">World-space x coordinate of the flag.</param>
    void TurnAwayFromAstronaut(float flagX)
    {
        const float TurnTime = .5f;
        if (game.Astronaut.Transform.Position.X > flagX) return;
        Over(TurnTime, progress => mesh.Transform.LocalEulerAngles = new(0, 180 * Easing.Back.Out(progress), 0));
    }

    /// <summary>
    /// Prompts an idle player to plant the flag, by stretching the flag hole of the same colour and wobbling the flag. Does nothing if that
    /// hole is not on-screen.
    /// </summary>
    public void Timeout()
    {
        if (!IsOnRover || draggableItem.IsDragging) return;
        if (GetFlagHoleOnScreen() is { IsCorrectFlagSnapPeg: true } hole) Restart(ref wobble, PromptToPlant(hole));
    }

    IEnumerator<Wait> PromptToPlant(FlagHoleSnapPeg hole)
    {
        Sound.RaiseEvent("Mobbi_Prompt", hole.Transform);
        var holeStretching = hole.Transform.PunchScale(new(.12f, .5f, .12f), seconds: .75f, vibrato: 6, elasticity: 1);
        try { yield return Wait.For(holeStretching); }
        finally { holeStretching.Kill(); }
        yield return Wait.For(Wobble());
    }

    void HandleDragBegin()
    {
        game.CancelTimeout();
        flight?.Stop();
        wobble?.Stop();
        // The previous flag holes are removed, because each new flag has different ones.
        draggableItem.ClearSnapPegs();
        draggableItem.AddSnapPeg(RoverPeg);
        draggableItem.AddSnapPegs(game.FlagHoles);
        draggableItem.DraggingPlane = DragPlane.CreateThrough(new(0, 0, LaneZ));
        if (IsOnRover) game.rover.SpinSatellite();
        Transform.Parent = null;
    }

    void HandleDragUpdate(Vector3 position, Quaternion rotation)
    {
        float floor = PlanetLoop.GetHeight(position.X) + (SnapHole.AttachedPeg is null ? SurfaceOffset : 0);
        Transform.SetPose(position with { Y = MathF.Max(position.Y, floor) }, rotation);
    }

    void HandleRemovedFromPeg(BaseSnapPeg peg)
    {
        if (peg == RoverPeg) Sound.RaiseEvent("Rover_Cpu", Transform);
    }

    void HandleDragEnd()
    {
        game.ResetTimeout();
        if (IsOnRover) AttachTo(RoverPeg);
        else if ((SnapHole.AttachedPeg as FlagHoleSnapPeg ?? GetFlagHoleAtFoot()) is { } hole)
        {
            AttachTo(hole);
            hole.CheckCorrectFlagAssignment(this);
        }
        else Restart(ref flight, ReturnToRover(delay: 0));
    }

    /// <summary>
    /// Returns the flag hole in which the flag appears to stand, or null if there is none. The pointer may be below the hole, because the
    /// flag stays above the ground.
    /// </summary>
    FlagHoleSnapPeg? GetFlagHoleAtFoot()
    {
        const float HoleRadius = .7f;
        return game.FlagHoles.FirstOrDefault(hole => Vector3.Distance(hole.Transform.Position, Transform.Position) < HoleRadius);
    }

    void AttachTo(BaseSnapPeg peg)
    {
        if (SnapHole.AttachedPeg != peg) LeavePeg();
        if (peg != RoverPeg) Sound.RaiseEvent("Flag_Snap_Peg", Transform);
        peg.Attach(this);
        Transform.Parent = peg.Transform;
        Transform.SetPose(peg.Transform.Position, peg.Transform.Rotation);
    }
}
