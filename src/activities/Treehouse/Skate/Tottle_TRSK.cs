using RegionColor = Mobbi.Treehouse.SortingRegion_TRSK.RegionColor;

namespace Mobbi.Treehouse;

/// <summary>
/// A child or an animal on a skateboard. From a deck a tap sends it into the half-pipe, there each tap makes it faster; once it has rolled
/// out, a tap sends it home to the deck of its colour. A finger can carry it anywhere between the edges.
/// </summary>
public sealed class Tottle_TRSK : MobbiTottle
{
    public enum SpeedState { Faster, Slower, None }

    public enum SkaterType { Kid, Squirrel, Cat, Pug, Duck, None }

    const float FastSpeed = 10;
    const float TrickPause = 5;
    const float JumpTime = .6f;

    /// <summary>Whoever is let go no higher over the bottom of the pipe stands there.</summary>
    const float BottomMargin = .5f;

    public SkaterType skaterType = SkaterType.None;

    /// <summary>What shows its colour.</summary>
    public SortingMaterial_TRSK skateboard = null!;

    /// <summary>Marks where it turns to and jumps to.</summary>
    public Transform animationHelper = null!;

    public float speedAddedByTouch = 4;
    public float initialSpeedAdded = 2;

    Coroutine? ride;

    /// <summary>It falls by one a second while it skates.</summary>
    public float CurrentSpeed { get; set; }

    /// <summary>Decides whether it climbs or comes down.</summary>
    public SpeedState CurrentSpeedState { get; set; } = SpeedState.None;

    public bool CanDoTrickJump { get; set; } = true;

    /// <summary>The deck on which it stands, if it does.</summary>
    public SortingRegion_TRSK? CurrentSortingRegion { get; set; }

    public PathsGroup_TRSK? CurrentPathGroup { get; set; }

    public SkatingPath_TRSK? CurrentPath { get; set; }

    public RegionColor KidSortingColor { get; private set; } = RegionColor.None;

    /// <summary>Its own lane on the decks.</summary>
    public int Lane { get; private set; }

    /// <summary>How far it can be dragged.</summary>
    public Vector3 Left { get; set; }

    public Vector3 Right { get; set; }

    public bool IsKidSkating => CurrentState is SkatingState_TRSK;

    /// <summary>Only decks let it fall; from over the pipe it rides.</summary>
    public override bool IsInAir => false;

    static SceneController_TRSK Park => SceneController_TRSK.Instance;

    /// <summary>Falls in from above, in a colour.</summary>
    public void SetupTottle(RegionColor color, int lane, Vector3 right, Vector3 left)
    {
        KidSortingColor = color;
        skateboard.SetColor(color);
        Right = right;
        Left = left;
        Lane = lane;
        DraggingPlane = CreateDraggingPlane();
        groundLevel = HalfPipe.HeightAt(Transform.Position.X) + HalfPipe.BoardHeight;
        SetFigInteractable(false);
    }

    /// <summary>Seconds for one ride.</summary>
    public float GetTimeToSkateInPath() => Math.Clamp(2 / MathF.Max(CurrentSpeed, .01f), .5f, 2);

    /// <summary>How high it flies between two rides.</summary>
    public float GetHalfPipeJumpForce() => Math.Clamp(CurrentSpeed, 1, 2.5f);

    public void SetFigInteractable(bool value)
    {
        CancelDrag();
        IsTouchable = value;
    }

    public void Ride(IEnumerator<Wait> steps) => Restart(ref ride, steps);

    /// <summary>Wherever it is on its way.</summary>
    public void EndRide()
    {
        ride?.Stop();
        Sound.Stop(SFX.th_skateboard_fullsequence_01, Transform);
        CurrentSpeed = 0;
        CurrentPath = null;
    }

    /// <summary>Has rolled out, and stands in the middle of the pipe.</summary>
    public void StoppedSkating()
    {
        LeaveRegion();
        groundLevel = Transform.Position.Y;
        TrySetState(new IdleState());
        TurnTo(Camera.For(this).Transform);
    }

    /// <summary>Turns over in the air, which takes some time to do again.</summary>
    public void DoTrickJump()
    {
        Sound.PlayIfIdle(SFX.default_swish_small, Transform);
        CanDoTrickJump = false;
        After(TrickPause, () => CanDoTrickJump = true);
    }

    /// <summary>It wants to be somewhere else.</summary>
    public void JumpInPlace() => Do(JumpUp);

    public void PlayTapSoundBySkater()
    {
        string? sound = skaterType switch
        {
            SkaterType.Kid => SFX.th_skateboard_drop,
            SkaterType.Squirrel => SFX.th_mobbi_squirrel_call,
            SkaterType.Cat => SFX.th_cat_correct,
            SkaterType.Pug => SFX.th_mobbi_pug_bark,
            SkaterType.Duck => SFX.th_duck_quack,
            _ => null,
        };
        if (sound is not null) Sound.PlayIfIdle(sound, Transform);
    }

    /// <summary>It stays between the edges, in its own lane, and above the ground.</summary>
    public override (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation)
    {
        float x = Math.Clamp(position.X, Left.X, Right.X);
        groundLevel = HalfPipe.HeightAt(x) + HalfPipe.BoardHeight;
        return (new(x, MathF.Max(position.Y, groundLevel), HalfPipe.LaneZ(Lane)), rotation);
    }

    public override bool CanEnterState(ITottleState? state) => state switch
    {
        SeekState or DefaultSeekState or WanderState or FleeState => false,
        JumpingState => !IsHoldingProp && !IsDragging,
        TurnToObjectState or SkatingState_TRSK => !IsDragging,
        FallingState or IdleState => true,
        _ => base.CanEnterState(state),
    };

    protected override Plane CreateDraggingPlane() => DragPlane.Through(new(0, 0, HalfPipe.LaneZ(Lane)));

    protected override void SetInitialState() => TrySetState(new DroppingState_TRSK(() =>
    {
        SetFigInteractable(true);
        PlayTapSoundBySkater();
        Land();
    }));

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        LeaveLane();
    }

    protected override void HandleTap()
    {
        PlayTapSoundBySkater();
        if (IsKidSkating)
        {
            if (CurrentSpeed > FastSpeed) return;
            CanDoTrickJump = true;
            CurrentSpeed += speedAddedByTouch;
        }
        else if (IsBusy || !IsIdle) return;
        else if (CurrentSortingRegion is null) Do(JumpToCorrectSortingZone);
        else if (Park.pathsManager.HasPathAvailable()) Do(DropInHalfPipe);
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        Transform.Rotation = FacingCamera;
        LeaveRegion();
        EndRide();
        LeaveLane();
        base.HandleDragBegin(eventData);
    }

    /// <summary>Let go over a deck it belongs to that, over the pipe it rides, and at its bottom it stands.</summary>
    protected override void HandleDragEnd(PointerEvent eventData)
    {
        CanDoTrickJump = false;
        var position = Transform.Position;
        // Let go at once, it has not felt yet what is below it.
        groundLevel = HalfPipe.HeightAt(position.X) + HalfPipe.BoardHeight;
        if (MathF.Abs(position.X) >= HalfPipe.LipX - .2f)
        {
            // The very edge is part of the deck.
            float inside = HalfPipe.LipX + .35f;
            if (MathF.Abs(position.X) < inside) Transform.Position = position with { X = MathF.CopySign(inside, position.X) };
            groundLevel = HalfPipe.DeckHeight + HalfPipe.BoardHeight;
            TrySetState(new DroppingState_TRSK(Land));
        }
        else if (MathF.Abs(position.X) < HalfPipe.FlatHalfWidth && position.Y < groundLevel + BottomMargin)
            TrySetState(new DroppingState_TRSK(static () => { }));
        else StartSkating();
    }

    void StartSkating()
    {
        CanDoTrickJump = true;
        TrySetState(new IdleState());
        TrySetState(new SkatingState_TRSK());
        CurrentSpeed += initialSpeedAdded;
        if (!Park.pathsManager.DropInPathAvailable(this)) StoppedSkating();
    }

    IEnumerator<Wait> DropInHalfPipe(FigureTask task)
    {
        LeaveRegion();
        yield return Wait.For(TurnAndJumpTo(task,
            new(MathF.CopySign(HalfPipe.LipX, Transform.Position.X), groundLevel, Transform.Position.Z)));
        StartSkating();
    }

    IEnumerator<Wait> JumpToCorrectSortingZone(FigureTask task)
    {
        LeaveLane();
        groundLevel = HalfPipe.DeckHeight + HalfPipe.BoardHeight;
        yield return Wait.For(TurnAndJumpTo(task, Park.GetCorrectBorderPositionToJump(this)));
        Sound.PlayIfIdle(SFX.th_skateboard_drop, Transform);
        Sound.PlayIfIdle(VO.character_impact, Transform);
        Land();
        yield return task.TurnTo(Camera.For(this).Transform);
    }

    IEnumerator<Wait> TurnAndJumpTo(FigureTask task, Vector3 position)
    {
        yield return task.TurnTo(Mark());
        // The mark has turned with him.
        yield return task.HopTo(Mark, JumpTime);

        Transform Mark()
        {
            animationHelper.Position = position;
            return animationHelper;
        }
    }

    IEnumerator<Wait> JumpUp(FigureTask task)
    {
        animationHelper.Position = Transform.Position;
        yield return task.JumpTo(animationHelper, 1);
    }

    void Land()
    {
        if (Park.RegionAt(Transform.Position) is not { } region) return;
        region.AddKidToRegion(this);
        Park.CheckForRoundComplete();
    }

    void LeaveRegion()
    {
        CurrentSortingRegion?.RemoveKidFromRegion(this);
        CurrentSortingRegion = null;
    }

    void LeaveLane()
    {
        CurrentPathGroup?.Leave(this);
        CurrentPathGroup = null;
    }
}
