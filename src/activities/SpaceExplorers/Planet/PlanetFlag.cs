namespace Mobbi.SpaceExplorers;

/// <summary>
/// Rides on the rover, and wants to be planted in the hole of its colour. A finger carries it there, or a tap sends it to the hole in the
/// picture; from everywhere else it flies back.
/// </summary>
public sealed class PlanetFlag : Component, ISnappable
{
    const float FlightTime = .75f;
    const float FlightHeight = 1.85f;

    /// <summary>Height above the ground at which a finger carries it.</summary>
    const float SurfaceOffset = .2f;

    public PlanetMissionController game = null!;
    public DraggableItem draggableItem = null!;
    public BaseSnapHole SnapHole { get; set; } = null!;
    public ModelRenderer mesh = null!;
    public SceneObject[] icons = [];

    Coroutine? flight;
    Coroutine? wobble;
    bool isFlying;

    public FlagColors Colour { get; private set; }

    /// <summary>It has found its hole, and stays there.</summary>
    public bool IsPlanted { get; private set; }

    public bool IsOnRover => SnapHole.AttachedPeg == RoverPeg;

    Transform ISnappable.transform => Transform;

    BaseSnapPeg RoverPeg => game.rover.flagSnapPeg;

    /// <summary>A new flag on the rover.</summary>
    public void Initialize(FlagColors colour)
    {
        Colour = colour;
        mesh.Colour = PlanetModels.FlagTints[(int)colour];
        for (int i = 0; i < icons.Length; i++) icons[i].IsActive = i == (int)colour;
        AttachTo(RoverPeg);
    }

    public void HandleTap()
    {
        if (IsPlanted || isFlying || draggableItem.IsDragging || !IsOnRover || !game.rover.HasLanded) return;
        if (!game.rover.IsOnScreen) game.rover.SpawnRoverAtScreenEdge();
        else if (GetFlagHoleOnScreen() is { } hole)
        {
            LeavePeg();
            Restart(ref flight, GoToFlagHole(hole));
        }
        else Restart(ref wobble, Wobble());
    }

    public void CallReturnToRover() => Restart(ref flight, ReturnToRover(.6f));

    public void Plant(FlagHoleSnapPeg hole)
    {
        IsPlanted = true;
        draggableItem.CanDrag = false;
        Object.Untouchable();
        AttachTo(hole);
        // The astronaut would hide it: he makes room, and its cloth blows to the other side.
        float x = hole.Transform.Position.X;
        game.Astronaut.HopAside(x);
        if (game.Astronaut.Transform.Position.X <= x)
            Over(.5f, progress => mesh.Transform.LocalAngles = new(0, 180 * Easing.Back.Out(progress), 0));
    }

    /// <summary>Shows where it wants to go, if that can be seen.</summary>
    public void Timeout()
    {
        if (IsOnRover && !draggableItem.IsDragging && GetFlagHoleOnScreen() is { } hole) Restart(ref wobble, Invite(hole));
    }

    protected override void OnCreated()
    {
        draggableItem.OnDragBegin += _ => HandleDragBegin();
        draggableItem.OnDragUpdate += (position, rotation, _) => HandleDragUpdate(position, rotation);
        draggableItem.OnDragEnd += _ => HandleDragEnd();
        draggableItem.OnTap += _ => HandleTap();
    }

    void HandleDragBegin()
    {
        game.CancelTimeout();
        flight?.Stop();
        wobble?.Stop();
        isFlying = false;
        // There are new ones on each stretch of the ground.
        draggableItem.ClearSnapPegs();
        draggableItem.AddSnapPeg(RoverPeg);
        draggableItem.AddSnapPegs(game.FlagHoles);
        draggableItem.DraggingPlane = DragPlane.Through(new(0, 0, PlanetScene.FlagLaneZ));
        if (IsOnRover) game.rover.SpinSatellite();
        Transform.Parent = null;
    }

    void HandleDragUpdate(Vector3 position, Quaternion rotation)
    {
        float floor = PlanetLoop.HeightAt(position.X) + (SnapHole.AttachedPeg is null ? SurfaceOffset : 0);
        Transform.SetPose(position with { Y = MathF.Max(position.Y, floor) }, rotation);
    }

    void HandleDragEnd()
    {
        game.ResetTimeout();
        if (SnapHole.AttachedPeg is FlagHoleSnapPeg hole)
        {
            AttachTo(hole);
            hole.CheckCorrectFlagAssignment(this);
        }
        else if (IsOnRover) AttachTo(RoverPeg);
        else Restart(ref flight, ReturnToRover(0));
    }

    FlagHoleSnapPeg? GetFlagHoleOnScreen()
    {
        var camera = Camera.For(this);
        foreach (var hole in game.FlagHoles)
            if (camera.IsInView(hole.Transform.Position, .5f)) return hole;
        return null;
    }

    void AttachTo(BaseSnapPeg peg)
    {
        if (SnapHole.AttachedPeg != peg) LeavePeg();
        if (peg != RoverPeg) Sound.Fire("Flag_Snap_Peg", Transform);
        peg.Attach(this);
        Transform.Parent = peg.Transform;
        Transform.SetPose(peg.Transform.Position, peg.Transform.Rotation);
    }

    void LeavePeg()
    {
        if (SnapHole.AttachedPeg is not { } peg) return;
        if (peg == RoverPeg)
        {
            Sound.Fire("Rover_Cpu", Transform);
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

    IEnumerator<Wait> ReturnToRover(float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        LeavePeg();
        yield return Wait.For(FlyTo(RoverPeg));
        AttachTo(RoverPeg);
    }

    IEnumerator<Wait> FlyTo(BaseSnapPeg peg)
    {
        isFlying = true;
        draggableItem.CanDrag = false;
        try
        {
            var from = Transform.Position;
            var rotation = Transform.Rotation;
            yield return Over(FlightTime, progress => Transform.SetPose(Curves.Throw(from, peg.Transform.Position, FlightHeight, progress),
                Blend.Lerp(rotation, peg.Transform.Rotation, progress)));
        }
        finally
        {
            isFlying = false;
            draggableItem.CanDrag = true;
        }
    }

    IEnumerator<Wait> Invite(FlagHoleSnapPeg hole)
    {
        Sound.Fire("Mobbi_Prompt", hole.Transform);
        var stretching = hole.Transform.PunchScale(new(.12f, .5f, .12f), .75f, 6, 1);
        try { yield return Wait.For(stretching); }
        finally { stretching.Kill(); }
        yield return Wait.For(Wobble());
    }

    IEnumerator<Wait> Wobble()
    {
        Sound.Fire("Mobbi_Prompt", Transform);
        var home = RoverPeg.Transform;
        yield return Over(1.1f, progress => Transform.SetPose(home.Position + new Vector3(0, .5f * Curves.Arc(progress), 0),
            home.Rotation * Angle.Euler(0, 0, 14 * MathF.Sin(progress * 6 * MathF.PI) * (1 - progress))), asLongAs: RidesAlong);
        if (RidesAlong()) AttachTo(RoverPeg);

        bool RidesAlong() => IsOnRover && !draggableItem.IsDragging;
    }
}
