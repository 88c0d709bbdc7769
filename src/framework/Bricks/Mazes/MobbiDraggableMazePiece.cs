namespace Mobbi.Mazes;

/// <summary>
/// The piece that the child leads through a maze: dragged by a finger, pushed by arrow buttons, or sent to a tile. It needs a
/// <see cref="SlidingBox"/>, which walls stop. To feel a target that it glides onto, it also needs a <see cref="PhysicsBody"/> that is
/// not free, and the target a small trigger in its middle.
/// </summary>
public class MobbiDraggableMazePiece : MobbiMazePiece, IPointerDown, IPointerUp, ICollisionEnter, ITriggerEnter
{
    /// <summary>Walls are colliders on this layer.</summary>
    public const int WallLayer = 20;

    /// <summary>A shorter touch is a tap.</summary>
    const float ClickTime = .2f;

    /// <summary>Units of the board; a finger that is further ahead has left the piece behind.</summary>
    const float MaxFingerDistance = 350;

    /// <summary>A wall that is nearer stops it from setting out, in units of the world.</summary>
    const float WallProbeDistance = .75f;

    /// <summary>Units of the board that it glides in a second.</summary>
    const float GlideSpeed = 750;

    /// <summary>How far beyond the left edge of the picture it comes from.</summary>
    const float EntranceOffset = 2;

    const float ExpandDuration = .5f;

    static readonly int isIdlingId = Animator.Hash("IsIdling");

    /// <summary>The board.</summary>
    public UiRect ParentTransform = null!;

    /// <summary>Shows the board.</summary>
    public Camera MazeCamera = null!;

    /// <summary>The layout of the board.</summary>
    public MobbiMazeSettings Settings = null!;

    /// <summary>From here it looks for walls.</summary>
    public Transform raycastPoint = null!;

    /// <summary>Told by "IsIdling" when the piece sets out, and when it comes to rest.</summary>
    public Animator? pieceAnimator;

    /// <summary>Units a second for each unit of the board that the finger is ahead; and how fast buttons move the piece.⧉2</summary>
    public float dragSpeed = .25f;
    public float speedMultiplier = 4;

    public bool IsInteractable;
    public bool IsMovingProgrammatically;

    UiRect rectTransform = null!;
    SlidingBox body = null!;
    PointerEvent? pointerData;
    bool isInvitingToPlay;
    bool initialized;
    double clickTimer = double.NegativeInfinity;

    public event Action? OnStartDrag, OnEndDrag, OnStartProgrammaticMove, OnEndProgrammaticMove, OnInviteToPlay;

    /// <summary>Nothing else moves it, and it may be moved.</summary>
    bool IsReady => !IsMovingProgrammatically && IsInteractable && !isInvitingToPlay;

    /// <summary>Play begins. Whatever moved it last, it stands still.</summary>
    public void Init()
    {
        IsInteractable = true;
        IsMovingProgrammatically = false;
        if (initialized) Stop();
    }

    public void Hide()
    {
        IsInteractable = false;
        Color = Tint.Clear;
    }

    public void Show()
    {
        ImageTransform.Transform.LocalScale = Vector3.One;
        Color = Tint.White;
        IsInteractable = true;
    }

    /// <summary>Comes in from the left, to where it stands now, and makes itself seen.</summary>
    public void MoveOntoBoard(Action? callback) => Run(Enter(callback));

    public void MoveRight() => Move(Vector2.UnitX);

    public void MoveLeft() => Move(-Vector2.UnitX);

    public void MoveUp() => Move(Vector2.UnitY);

    public void MoveDown() => Move(-Vector2.UnitY);

    /// <summary>The button has been let go.</summary>
    public void StopMoving()
    {
        OnEndProgrammaticMove?.Invoke();
        AnimateMoving(false);
        Stop();
        IsMovingProgrammatically = false;
    }

    /// <summary>Glides to a tile in the same row or column, if no wall is in between.</summary>
    public void TryMoveToMazePiece(MobbiMazePiece piece)
    {
        if (!IsReady) return;
        var offset = new Vector2(piece.Cell.X - Cell.X, piece.Cell.Y - Cell.Y);
        // A cell of the board is a unit of the world.
        if ((offset.X == 0 || offset.Y == 0) && IsPathClear(offset, offset.Length())) Run(MoveFromTo(Position, piece.Position));
    }

    /// <summary>Glides to the next cell.</summary>
    public void MoveOneSquare(MazeDirection direction)
    {
        if (!IsReady || direction == MazeDirection.None) return;
        var cell = Settings.cellPixelSize;
        Run(MoveFromTo(Position, Settings.MazeCellToPosition(Cell) + direction switch
        {
            MazeDirection.Left => new(-cell.Width, 0, 0),
            MazeDirection.Right => new(cell.Width, 0, 0),
            MazeDirection.Up => new(0, cell.Height, 0),
            _ => new(0, -cell.Height, 0),
        }));
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (pointerData is { IsDown: true } || !IsInteractable || isInvitingToPlay) return;
        clickTimer = Time.Now;
        pointerData = pointer;
        ImageTransform.Transform.PunchScale(new(.12f, .12f, 0), .4f, vibrato: 1, elasticity: 0);
        OnStartDrag?.Invoke();
        Run(Drag(pointer));
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (Time.Now - clickTimer < ClickTime) TriggerTapEvent();
        if (pointer != pointerData) return;
        pointerData = null;
        OnEndDrag?.Invoke();
    }

    void ICollisionEnter.OnCollisionEnter(Contact contact) => HandleContact(contact.Other.Transform);

    void ITriggerEnter.OnTriggerEnter(Collider other) => HandleContact(other.Transform);

    protected override void OnStarted()
    {
        rectTransform = this.Require<UiRect>();
        body = this.Require<SlidingBox>();
        initialized = true;
    }

    protected override void OnLateUpdate()
    {
        if (!isInvitingToPlay) ClampToBoard();
        var cell = Settings.cellPixelSize;
        var position = Position;
        var corner =
            new Vector3((position.X / cell.Width).Rounded() * cell.Width, (position.Y / cell.Height).Rounded() * cell.Height, position.Z);
        Cell = Settings.PositionToMazeCell(corner);
        // Unless it glides, it stands right in a cell.
        if (!IsMovingProgrammatically) Position = corner;
    }

    void ClampToBoard()
    {
        var position = Position;
        var last = ParentTransform.Size - rectTransform.Size;
        var inside = new Vector3(Inside(position.X, last.X), Inside(position.Y, last.Y), position.Z);
        if (inside == position) return;
        Stop();
        Position = inside;

        static float Inside(float value, float last) => value.Rounded() < 0 ? 0 : value.Rounded() > last ? last : value;
    }

    // It jumps from cell to cell: only who is pulled hard enough gets more than halfway to the next one within a frame.
    IEnumerator<Wait> Drag(PointerEvent pointer)
    {
        IsInteractable = false;
        AnimateMoving(true);
        var grip = Position.AsVector2() - PointUnder(pointer);
        while (pointer == pointerData)
        {
            if (!pointer.IsDown) OnPointerUp(pointer);
            else
            {
                Vector2 target = PointUnder(pointer) + grip;
                Vector2 position = Position.AsVector2();
                // Outside the board it would find no walls, and come back behind one.
                var inside = Vector2.Clamp(target, default, ParentTransform.Size - rectTransform.Size);
                body.Velocity = (target - position).Length() > MaxFingerDistance ? default : (inside - position) * dragSpeed;
                yield return Wait.Frame;
            }
        }
        Stop();
        AnimateMoving(false);
        IsInteractable = true;
    }

    Vector2 PointUnder(PointerEvent pointer) => ParentTransform.ToLocal(pointer.Position) ?? default;

    void Move(Vector2 direction)
    {
        if (!IsReady || !CanMoveInDirection(direction)) return;
        OnStartProgrammaticMove?.Invoke();
        AnimateMoving(true);
        IsMovingProgrammatically = true;
        body.Velocity = direction * speedMultiplier;
    }

    IEnumerator<Wait> Enter(Action? callback)
    {
        isInvitingToPlay = true;
        try
        {
            while (!initialized) yield return Wait.Frame;
            OnStartProgrammaticMove?.Invoke();
            var end = Position;
            var outside = Utils.ScreenLeftPosition(MazeCamera, Transform.Position).Add(x: -EntranceOffset);
            yield return Wait.For(MoveFromTo(end with { X = ParentTransform.Transform.PointFromWorld(outside).X }, end));
            OnEndProgrammaticMove?.Invoke();
            OnInviteToPlay?.Invoke();
            var look = ImageTransform.Transform;
            yield return Over(ExpandDuration, progress => look.LocalScale = new(1 + Easing.Elastic.Out(progress)));
            yield return Over(ExpandDuration, progress => look.LocalScale = new(2 - Easing.Elastic.Out(progress)));
            callback?.Invoke();
        }
        finally { isInvitingToPlay = false; }
    }

    IEnumerator<Wait> MoveFromTo(Vector3 start, Vector3 end)
    {
        Position = start;
        int right = end.X.Rounded() - start.X.Rounded();
        int up = end.Y.Rounded() - start.Y.Rounded();
        if (!CanMoveInDirection(right != 0 ? new(Math.Sign(right), 0) : new(0, Math.Sign(up)))) yield break;
        IsInteractable = false;
        IsMovingProgrammatically = true;
        AnimateMoving(true);
        OnStartProgrammaticMove?.Invoke();
        yield return Over(Vector3.Distance(start, end) / GlideSpeed,
            progress => Position = Vector3.Lerp(start, end, Easing.Quadratic.Out(progress)));
        AnimateMoving(false);
        IsInteractable = true;
        IsMovingProgrammatically = false;
        OnEndProgrammaticMove?.Invoke();
    }

    bool CanMoveInDirection(Vector2 direction) => IsPathClear(direction, WallProbeDistance);

    bool IsPathClear(Vector2 direction, float length) => direction == default
        || Physics.RayCast(new(raycastPoint.Position, new(Vector2.Normalize(direction), 0)), length, 1u << WallLayer) is not { } hit
        || hit.Object.Name != MobbiMazeGenerator.CellType.Name(MobbiMazeGenerator.CellType.Wall);

    // The target ends whatever moves it.
    void HandleContact(Transform other)
    {
        if (other.Name == MobbiMazeGenerator.CellType.Name(MobbiMazeGenerator.CellType.Target))
        {
            pointerData = null;
            IsInteractable = false;
            IsMovingProgrammatically = false;
            Stop();
            StopCoroutines();
            AnimateMoving(false);
        }
        TriggerCollisionEvent(other);
    }

    void Stop() => body.Velocity = default;

    void AnimateMoving(bool isMoving) => pieceAnimator.OrNull()?.SetBool(isIdlingId, isMoving);
}
