using RegionColor = Mobbi.Treehouse.SortingRegion_TRSK.RegionColor;

namespace Mobbi.Treehouse;

/// <summary>
/// Figure or animal on a skateboard. Tapping a skater on a deck sends it into the half-pipe, where each further tap adds speed. Tapping a
/// skater that has come to rest sends it to the deck of its colour. Skaters can also be dragged.
/// </summary>
public sealed class Tottle_TRSK : MobbiTottle
{
    public enum SpeedState { Faster, Slower, None }

    public enum SkaterType { Kid, Squirrel, Cat, Pug, Duck, None }

    /// <summary>Speed above which taps no longer speed the skater up.</summary>
    const float FastSpeed = 10;

    /// <summary>Cooldown between two tricks of a skater, in seconds.</summary>
    const float TrickPause = 5;

    /// <summary>Height above the bottom of the half-pipe within which a released skater stands still instead of riding, in units.</summary>
    const float BottomMargin = .5f;

    public SkaterType skaterType = SkaterType.None;

    /// <summary>Sets the colour of the skateboard.</summary>
    public SortingMaterial_TRSK skateboard = null!;

    /// <summary>Helper transform that is placed at the target of the skater's next turn or jump.</summary>
    public Transform animationHelper = null!;

    public float speedAddedByTouch = 4;
    public float initialSpeedAdded = 2;

    Coroutine? ride;

    /// <summary>Current speed, which drops by 1 per second during a ride.</summary>
    public float CurrentSpeed { get; set; }

    /// <summary>Whether the skater is moving up to higher, faster paths or down to lower, slower ones.</summary>
    public SpeedState CurrentSpeedState { get; set; } = SpeedState.None;

    public bool CanDoTrickJump { get; set; } = true;

    /// <summary>Deck of the half-pipe that the skater is on, or null.</summary>
    public SortingRegion_TRSK? CurrentSortingRegion { get; set; }

    public PathsGroup_TRSK? CurrentPathGroup { get; set; }

    public SkatingPath_TRSK? CurrentPath { get; set; }

    public RegionColor KidSortingColor { get; private set; } = RegionColor.None;

    /// <summary>Index of the skater's lane in the half-pipe.</summary>
    public int Lane { get; private set; }

    /// <summary>Left limit for dragging the skater.</summary>
    public Vector3 Left { get; set; }

    /// <summary>Right limit for dragging the skater.</summary>
    public Vector3 Right { get; set; }

    public bool IsKidSkating => CurrentState is SkatingState_TRSK;

    /// <summary>
    /// Always false. A released skater does not fall but rides, unless it is above a deck or near the bottom of the half-pipe.
    /// </summary>
    public override bool IsInAir => false;

    SkaterJumps Jumps => field ??= new(this);

    static SceneController_TRSK Park => SceneController_TRSK.Instance;

    /// <summary>Initialises a newly spawned skater, which then drops onto a deck.</summary>
    /// <param name="right">Right drag limit.</param>
    /// <param name="left">Left drag limit.</param>
    public void SetupTottle(RegionColor color, int lane, Vector3 right, Vector3 left)
    {
        KidSortingColor = color;
        skateboard.SetColor(color);
        Right = right;
        Left = left;
        Lane = lane;
        DraggingPlane = CreateDraggingPlane();
        groundLevel = HalfPipe.GetFeetHeight(Transform.Position.X);
        SetFigInteractable(false);
    }

    /// <summary>Returns the duration of the skater's next ride, in seconds. The faster the skater, the shorter the ride.</summary>
    public float GetTimeToSkateInPath() => Math.Clamp(2 / MathF.Max(CurrentSpeed, .01f), .5f, 2);

    /// <summary>Returns the height of the skater's jump between two rides, in units. The faster the skater, the higher the jump.</summary>
    public float GetHalfPipeJumpForce() => Math.Clamp(CurrentSpeed, 1, 2.5f);

    public void SetFigInteractable(bool value)
    {
        CancelDrag();
        IsTouchable = value;
    }

    public void Ride(IEnumerator<Wait> steps) => Restart(ref ride, steps);

    /// <summary>Stops the skater's ride where it is.</summary>
    public void EndRide()
    {
        ride?.Stop();
        Sound.Stop(SFX.th_skateboard_fullsequence_01, Transform);
        CurrentSpeed = 0;
        CurrentPath = null;
    }

    /// <summary>Makes the skater stand still and face the camera. Called when the skater has come to rest in the half-pipe.</summary>
    public void StoppedSkating()
    {
        LeaveRegion();
        groundLevel = Transform.Position.Y;
        TrySetState(new IdleState());
        TurnTo(Camera.GetCameraOf(this).Transform);
    }

    internal void LeaveRegion()
    {
        CurrentSortingRegion?.RemoveKidFromRegion(this);
        CurrentSortingRegion = null;
    }

    /// <summary>Starts the sound and the cooldown of a trick in mid-air.</summary>
    public void DoTrickJump()
    {
        Sound.PlayIfIdle(SFX.default_swish_small, Transform);
        CanDoTrickJump = false;
        After(TrickPause, () => CanDoTrickJump = true);
    }

    /// <summary>Makes the skater jump on the spot, as a prompt.</summary>
    public void JumpInPlace() => StartTask(Jumps.JumpInPlace);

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

    /// <summary>Keeps a dragged skater above the ground, in its lane and within its drag limits.</summary>
    public override (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation)
    {
        float x = Math.Clamp(position.X, Left.X, Right.X);
        groundLevel = HalfPipe.GetFeetHeight(x);
        return (new(x, MathF.Max(position.Y, groundLevel), HalfPipe.GetLaneZ(Lane)), rotation);
    }

    public override bool CanEnterState(ITottleState? state) => state switch
    {
        SeekState or DefaultSeekState or WanderState or FleeState => false,
        JumpingState => !IsHoldingProp && !IsDragging,
        TurnToObjectState or SkatingState_TRSK => !IsDragging,
        FallingState or IdleState => true,
        _ => base.CanEnterState(state),
    };

    protected override Plane CreateDraggingPlane() => DragPlane.CreateThrough(new(0, 0, HalfPipe.GetLaneZ(Lane)));

    protected override void SetInitialState() => TrySetState(new DroppingState(() =>
    {
        SetFigInteractable(true);
        PlayTapSoundBySkater();
        EnterRegion();
    }));

    internal void EnterRegion()
    {
        if (Park.GetRegion(Transform.Position) is not { } region) return;
        region.AddKidToRegion(this);
        Park.CheckForRoundComplete();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        LeaveLane();
    }

    internal void LeaveLane()
    {
        CurrentPathGroup?.Leave(this);
        CurrentPathGroup = null;
    }

    protected override void HandleTap()
    {
        PlayTapSoundBySkater();
        if (IsKidSkating) SpeedUp();
        else if (!IsBusy && IsIdle) MoveOn();
    }

    void SpeedUp()
    {
        if (CurrentSpeed > FastSpeed) return;
        CanDoTrickJump = true;
        CurrentSpeed += speedAddedByTouch;
    }

    /// <summary>Sends the skater from a deck into the half-pipe, or from the bottom of the half-pipe to the deck of its colour.</summary>
    void MoveOn()
    {
        if (CurrentSortingRegion is null) StartTask(Jumps.JumpToCorrectSortingZone);
        else if (Park.pathsManager.HasPathAvailable()) StartTask(Jumps.DropInHalfPipe);
    }

    internal void StartSkating()
    {
        CanDoTrickJump = true;
        RestartSkatingState();
        CurrentSpeed += initialSpeedAdded;
        if (!Park.pathsManager.TryDropIn(this)) StoppedSkating();
    }

    void RestartSkatingState()
    {
        // Leaves the current state first, whatever it is.
        TrySetState(new IdleState());
        TrySetState(new SkatingState_TRSK());
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        Transform.Rotation = FacingCamera;
        LeaveRegion();
        EndRide();
        LeaveLane();
        base.HandleDragBegin(eventData);
    }

    /// <summary>
    /// Drops the skater when the player lets go. It falls onto a deck, stands still near the bottom of the half-pipe, or rides from
    /// anywhere else.
    /// </summary>
    protected override void HandleDragEnd(PointerEvent eventData)
    {
        const float DeckMargin = .2f;
        CanDoTrickJump = false;
        var position = Transform.Position;
        float distance = MathF.Abs(position.X);
        // After a very short drag, the ground level has not been updated yet.
        groundLevel = HalfPipe.GetFeetHeight(position.X);
        bool isAboveDeck = distance >= HalfPipe.LipX - DeckMargin;
        bool isNearBottom = distance < HalfPipe.FlatHalfWidth && position.Y < groundLevel + BottomMargin;
        if (isAboveDeck) DropOntoDeck();
        else if (isNearBottom) TrySetState(new DroppingState());
        else StartSkating();
    }

    void DropOntoDeck()
    {
        const float EdgeWidth = .35f;
        const float MinDistance = HalfPipe.LipX + EdgeWidth;
        var position = Transform.Position;
        // Keeps skaters away from the edge of the deck.
        if (MathF.Abs(position.X) < MinDistance)
            Transform.Position = position with { X = MathF.CopySign(MinDistance, position.X) };
        groundLevel = HalfPipe.DeckFeetHeight;
        TrySetState(new DroppingState(EnterRegion));
    }
}
