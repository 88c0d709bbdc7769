using static Mobbi.Mazes.MobbiMazeGenerator;

namespace Mobbi.Mazes;

/// <summary>
/// Maze piece that the player moves by dragging it, with arrow buttons or by tapping a tile. Requires a <see cref="SlidingBox"/>, which
/// walls can stop. To detect the target tile at the end of a glide, it also requires a kinematic <see cref="PhysicsBody"/>, and the target
/// tile requires a small trigger at its centre.
/// </summary>
public class MobbiDraggableMazePiece : MobbiMazePiece, IPointerDown, IPointerUp, IDragListener, ICollisionEnter, ITriggerEnter
{
    /// <summary>Maximum duration of a press on the maze piece for it to count as a tap, in seconds.</summary>
    const float MaxTapDuration = .2f;

    /// <summary>Free distance to the next wall that the maze piece needs to start moving, in world units.</summary>
    const float WallProbeDistance = .75f;

    /// <summary>Speed at which the maze piece glides to another cell, in board units per second.</summary>
    const float GlideSpeed = 750;

    /// <summary>Distance beyond the left edge of the screen from which the maze piece glides onto the board, in world units.</summary>
    const float EntranceOffset = 2;

    /// <summary>Duration of each half of the pulse that prompts the player to touch the maze piece, in seconds.</summary>
    const float ExpandDuration = .5f;

    /// <summary>Strength of the punch-scale effect when the maze piece is pressed, as a fraction of its size.</summary>
    const float PressPunch = .12f;

    const float PressPunchDuration = .4f;

    static readonly int isIdlingId = Animator.Hash("IsIdling");

    /// <summary>Maze board that contains the piece.</summary>
    public UiRect ParentTransform = null!;

    /// <summary>Camera that renders the maze board.</summary>
    public Camera MazeCamera = null!;

    /// <summary>Layout of the maze board.</summary>
    public MobbiMazeSettings Settings = null!;

    /// <summary>Origin of the ray casts that detect walls around the maze piece.</summary>
    public Transform raycastPoint = null!;

    /// <summary>
    /// Animator of the maze piece. Optional. Despite its name, its parameter "IsIdling" is true while the piece is moving.
    /// </summary>
    public Animator? pieceAnimator;

    /// <summary>Drag speed multiplier: velocity of the maze piece per board unit of distance to the pointer.</summary>
    public float dragSpeed = .25f;

    /// <summary>Speed at which arrow buttons move the maze piece, in world units per second. Not a multiplier, despite its name.</summary>
    public float speedMultiplier = 4;

    MazeBoardArea boardArea = null!;
    SlidingBox body = null!;
    PointerEvent? pointerData;
    bool isInvitingToPlay;

    // Time at which the maze piece was last pressed, in seconds of game time.
    double lastPressTime = double.NegativeInfinity;

    /// <summary>Whether the player can move the maze piece. False during drags and glides.</summary>
    public bool IsInteractable { get; private set; }

    /// <summary>Whether the maze piece is being moved by an arrow button or is gliding to another cell.</summary>
    public bool IsMovingProgrammatically { get; private set; }

    public bool IsDragged => pointerData is { IsDown: true };

    public event Action? OnStartDrag;

    public event Action? OnEndDrag;

    public event Action? OnStartProgrammaticMove;

    public event Action? OnEndProgrammaticMove;

    public event Action? OnInviteToPlay;

    bool IsInitialized => body is not null;

    /// <summary>Whether an arrow button is pressed, but a wall or the edge of the board blocks the way.</summary>
    bool IsHeldAgainstWall => IsMovingProgrammatically && IsInteractable
        && (body.Velocity == default || !CanMoveInDirection(Vector2.Normalize(body.Velocity)));

    /// <summary>
    /// Whether the player can start to move the maze piece now. False during another movement and while the piece enters the board.
    /// </summary>
    bool CanStartMoving => !IsMovingProgrammatically && IsInteractable && !isInvitingToPlay;

    bool IDragListener.CanBeDragged => CanStartMoving || IsDragged;

    protected override void OnStarted()
    {
        boardArea = new(ParentTransform, this.Require<UiRect>());
        body = this.Require<SlidingBox>();
    }

    /// <summary>Stops the maze piece and lets the player move it.</summary>
    public void Init()
    {
        IsInteractable = true;
        IsMovingProgrammatically = false;
        if (IsInitialized) ResetVelocity();
    }

    /// <summary>
    /// Makes the maze piece glide from beyond the left edge of the screen to its current position, then pulse to prompt the player.
    /// </summary>
    /// <param name="onEntered">Called when the pulse has finished.</param>
    public void MoveOntoBoard(Action? onEntered) => RunCoroutine(EnterBoard(onEntered));

    IEnumerator<Wait> EnterBoard(Action? onEntered)
    {
        isInvitingToPlay = true;
        try
        {
            while (!IsInitialized) yield return Wait.NextFrame;
            // The glide raises its own pair of events within this one.
            OnStartProgrammaticMove?.Invoke();
            yield return Wait.For(MoveFromTo(GetEntrancePosition(), Position));
            OnEndProgrammaticMove?.Invoke();
            OnInviteToPlay?.Invoke();
            yield return Wait.For(PulseImage());
            onEntered?.Invoke();
        }
        finally { isInvitingToPlay = false; }
    }

    // Returns the current position of the maze piece, moved beyond the left edge of the screen.
    Vector3 GetEntrancePosition()
    {
        var outside = Utils.ScreenLeftPosition(MazeCamera, Transform.Position).Add(x: -EntranceOffset);
        return Position with { X = ParentTransform.Transform.PointFromWorld(outside).X };
    }

    IEnumerator<Wait> PulseImage()
    {
        var image = ImageTransform.Transform;
        yield return Over(ExpandDuration, progress => image.LocalScale = new(1 + Easing.Elastic.Out(progress)));
        yield return Over(ExpandDuration, progress => image.LocalScale = new(2 - Easing.Elastic.Out(progress)));
    }

    public void Show()
    {
        ImageTransform.Transform.LocalScale = Vector3.One;
        Color = RgbaColour.White;
        IsInteractable = true;
    }

    public void Hide()
    {
        IsInteractable = false;
        Color = RgbaColour.Clear;
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (IsHeldAgainstWall) StopMoving();
        // A second finger must not stop a piece that the first one is dragging, or moving with an arrow button.
        if (IsDragged || !CanStartMoving) return;
        lastPressTime = Time.Now;
        pointerData = pointer;
        ImageTransform.Transform.PunchScale(new(PressPunch, PressPunch, 0), PressPunchDuration, vibrato: 1, elasticity: 0);
        OnStartDrag?.Invoke();
        RunCoroutine(Drag(pointer));
    }

    // In each frame, the piece snaps to the nearest cell. Therefore, it only continues to the next cell if it moves more than halfway
    // within a frame.
    IEnumerator<Wait> Drag(PointerEvent pointer)
    {
        SetMoving(true);
        var drag = new MazePieceDrag(this, boardArea, pointer);
        while (pointer == pointerData && pointer.IsDown)
        {
            body.Velocity = drag.GetVelocity();
            yield return Wait.NextFrame;
        }
        bool wasReleaseMissed = pointer == pointerData;
        if (wasReleaseMissed) OnPointerUp(pointer);
        ResetVelocity();
        SetMoving(false);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (Time.Now - lastPressTime < MaxTapDuration) TriggerTapEvent();
        if (pointer != pointerData) return;
        pointerData = null;
        OnEndDrag?.Invoke();
    }

    public void MoveRight() => StartMoving(MazeDirection.Right);

    public void MoveLeft() => StartMoving(MazeDirection.Left);

    public void MoveUp() => StartMoving(MazeDirection.Up);

    public void MoveDown() => StartMoving(MazeDirection.Down);

    void StartMoving(MazeDirection direction)
    {
        var step = direction.ToVector();
        if (!CanStartMoving || !CanMoveInDirection(step)) return;
        OnStartProgrammaticMove?.Invoke();
        AnimateMoving(true);
        IsMovingProgrammatically = true;
        body.Velocity = step * speedMultiplier;
    }

    /// <summary>Stops the maze piece when an arrow button is released.</summary>
    public void StopMoving()
    {
        OnEndProgrammaticMove?.Invoke();
        AnimateMoving(false);
        ResetVelocity();
        IsMovingProgrammatically = false;
    }

    /// <summary>Makes the maze piece glide to a tile in the same row or column, if there is no wall in between.</summary>
    public void TryMoveToMazePiece(MobbiMazePiece piece)
    {
        if (!CanStartMoving) return;
        var offset = new Vector2(piece.Cell.X - Cell.X, piece.Cell.Y - Cell.Y);
        bool isInLine = offset.X == 0 || offset.Y == 0;
        // A cell of the board has a size of one unit in world space.
        if (isInLine && IsPathClear(offset, offset.Length())) RunCoroutine(MoveFromTo(Position, piece.Position));
    }

    /// <summary>Makes the maze piece glide one cell in the given direction, if there is no wall.</summary>
    public void MoveOneSquare(MazeDirection direction)
    {
        if (!CanStartMoving || direction == MazeDirection.None) return;
        var cellSize = new Vector2(Settings.cellPixelSize.Width, Settings.cellPixelSize.Height);
        var offset = new Vector3(direction.ToVector() * cellSize, 0);
        RunCoroutine(MoveFromTo(Position, Settings.MazeCellToPosition(Cell) + offset));
    }

    // Coroutine that makes the maze piece glide to a cell in the same row or column, unless there is a wall right next to the piece.
    IEnumerator<Wait> MoveFromTo(Vector3 start, Vector3 end)
    {
        Position = start;
        if (!CanMoveInDirection(GetDirection(start, end))) yield break;
        SetMoving(true);
        IsMovingProgrammatically = true;
        OnStartProgrammaticMove?.Invoke();
        yield return Over(Vector3.Distance(start, end) / GlideSpeed,
            progress => Position = Vector3.Lerp(start, end, Easing.Quadratic.Out(progress)));
        SetMoving(false);
        IsMovingProgrammatically = false;
        OnEndProgrammaticMove?.Invoke();
    }

    // Starts or ends a drag or a glide, during which the player cannot start another movement.
    void SetMoving(bool isMoving)
    {
        IsInteractable = !isMoving;
        AnimateMoving(isMoving);
    }

    // Returns the unit vector from one cell to another in the same row or column.
    static Vector2 GetDirection(Vector3 start, Vector3 end)
    {
        int horizontal = end.X.Rounded() - start.X.Rounded();
        int vertical = end.Y.Rounded() - start.Y.Rounded();
        return horizontal != 0 ? new(Math.Sign(horizontal), 0) : new(0, Math.Sign(vertical));
    }

    bool CanMoveInDirection(Vector2 direction) => IsPathClear(direction, WallProbeDistance);

    bool IsPathClear(Vector2 direction, float distance) => MazeWalls.IsPathClear(raycastPoint.Position, direction, distance);

    protected override void OnLateUpdate()
    {
        if (!isInvitingToPlay) ClampToBoard();
        var cellPosition = Settings.SnapToCell(Position);
        Cell = Settings.PositionToMazeCell(cellPosition);
        // The piece always snaps to a cell, except during a glide.
        if (!IsMovingProgrammatically) Position = cellPosition;
    }

    void ClampToBoard()
    {
        var clamped = boardArea.Clamp(Position);
        if (clamped == Position) return;
        ResetVelocity();
        Position = clamped;
    }

    void ICollisionEnter.OnCollisionEnter(Contact contact) => HandleContact(contact.Other.Transform);

    void ITriggerEnter.OnTriggerEnter(Collider other) => HandleContact(other.Transform);

    // If the maze piece has touched the target tile, it stops there, no matter what moves it.
    void HandleContact(Transform other)
    {
        if (CellType.IsPiece(other.Object, CellType.Target)) StopAtTarget();
        TriggerCollisionEvent(other);
    }

    void StopAtTarget()
    {
        pointerData = null;
        IsInteractable = false;
        IsMovingProgrammatically = false;
        ResetVelocity();
        StopCoroutines();
        AnimateMoving(false);
    }

    void ResetVelocity() => body.Velocity = default;

    void AnimateMoving(bool isMoving) => pieceAnimator.AliveOrNull()?.SetBool(isIdlingId, isMoving);
}
