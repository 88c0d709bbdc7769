namespace Mobbi.Mazes;

/// <summary>
/// The piece that the child leads through a maze: dragged by a finger, pushed by arrow buttons, or sent to a tile. It needs a
/// <see cref="SlidingBox"/>, which walls stop. To feel a target that it glides onto, it also needs a <see cref="Body"/> that is not free,
/// and the target a small trigger in its middle.
/// </summary>
public partial class MobbiDraggableMazePiece : MobbiMazePiece, IPointerDown, IPointerUp, ICollisionEnter, ITriggerEnter
{
    /// <summary>Walls are colliders on this layer.</summary>
    public const int WallLayer = 20;

    /// <summary>A shorter touch is a tap.</summary>
    const float ClickTime = .2f;

    /// <summary>Units of the board; a finger that is further ahead has left the piece behind.</summary>
    const float LongestLead = 350;

    static readonly int isIdlingId = Animator.Hash("IsIdling");

    /// <summary>Set by the game before play, as are the next ones: the board, the camera that shows it, and its layout.</summary>
    public UiRect? ParentTransform;

    public Camera? MazeCamera;

    public MobbiMazeSettings? Settings;

    public bool IsInteractable, IsMovingProgrammatically;

    /// <summary>Units a second for each unit of the board that the finger is ahead; and how fast buttons move the piece.</summary>
    public float dragSpeed = .25f, speedMultiplier = 4;

    /// <summary>From here it looks for walls.</summary>
    public Transform? raycastPoint;

    /// <summary>Told by "IsIdling" when the piece sets out, and when it comes to rest.</summary>
    public Animator? pieceAnimator;

    UiRect? rectTransform;
    SlidingBox? body;
    PointerEvent? pointerData;
    bool isInvitingToPlay, initialized;
    double clickTimer = double.NegativeInfinity;

    public event Action? OnStartDrag, OnEndDrag, OnStartProgrammaticMove, OnEndProgrammaticMove, OnInviteToPlay;

    /// <summary>Nothing else moves it, and it may be moved.</summary>
    bool IsReady => !IsMovingProgrammatically && IsInteractable && !isInvitingToPlay;

    /// <summary>Play begins. Whatever moved it last, it stands still.</summary>
    public void Init()
    {
        (IsInteractable, IsMovingProgrammatically) = (true, false);
        if (body is not null) Stop();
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

    public void OnPointerDown(PointerEvent finger)
    {
        if (pointerData is { IsDown: true } || !IsInteractable || isInvitingToPlay) return;
        (clickTimer, pointerData) = (Time.Now, finger);
        OnStartDrag?.Invoke();
        Run(Drag(finger));
    }

    public void OnPointerUp(PointerEvent finger)
    {
        if (Time.Now - clickTimer < ClickTime) TriggerTapEvent();
        if (finger != pointerData) return;
        pointerData = null;
        OnEndDrag?.Invoke();
    }

    void ICollisionEnter.OnCollisionEnter(Contact contact) => Touch(contact.Other.Transform);

    void ITriggerEnter.OnTriggerEnter(Collider other) => Touch(other.Transform);

    protected override void OnStarted()
    {
        (rectTransform, body) = (this.Get<UiRect>(), this.Get<SlidingBox>());
        initialized = true;
    }

    /// <summary>Keeps it on the board and, unless it glides, right in a cell.</summary>
    protected override void OnLateUpdate()
    {
        if (ParentTransform is null || Settings is null || rectTransform is null) return;
        if (!isInvitingToPlay)
        {
            var (place, last) = (Position, ParentTransform.Size - rectTransform.Size);
            var inside = new Vector3(Inside(place.X, last.X), Inside(place.Y, last.Y), place.Z);
            if (inside != place)
            {
                Stop();
                Position = inside;
            }
        }
        var (cell, at) = (Settings.CellSize, Position);
        var corner = new Vector3((at.X / cell.Width).Rounded() * cell.Width, (at.Y / cell.Height).Rounded() * cell.Height, at.Z);
        Cell = Settings.PositionToMazeCell(corner);
        if (!IsMovingProgrammatically) Position = corner;

        static float Inside(float value, float last) => value.Rounded() < 0 ? 0 : value.Rounded() > last ? last : value;
    }

    // It jumps from cell to cell: only who is pulled hard enough gets more than halfway to the next one within a frame.
    IEnumerator<Wait> Drag(PointerEvent finger)
    {
        IsInteractable = false;
        ShowMoving(true);
        var grip = Position.AsVector2() - (ParentTransform!.ToLocal(finger.Position) ?? default);
        while (finger == pointerData)
        {
            if (!finger.IsDown) OnPointerUp(finger);
            else
            {
                Vector2 goal = (ParentTransform.ToLocal(finger.Position) ?? default) + grip, place = Position.AsVector2();
                // Outside the board it would find no walls, and come back behind one.
                var inside = Vector2.Clamp(goal, default, ParentTransform.Size - rectTransform!.Size);
                body!.Velocity = (goal - place).Length() > LongestLead ? default : (inside - place) * dragSpeed;
                yield return Wait.Frame;
            }
        }
        Stop();
        ShowMoving(false);
        IsInteractable = true;
    }

    void Touch(Transform other)
    {
        if (other.Name == MobbiMazeGenerator.CellType.Name(MobbiMazeGenerator.CellType.Target))
        {
            (pointerData, IsInteractable, IsMovingProgrammatically, isInvitingToPlay) = (null, false, false, false);
            Stop();
            StopRoutines();
            ShowMoving(false);
        }
        TriggerCollisionEvent(other);
    }

    void Stop() => body!.Velocity = default;

    void ShowMoving(bool isMoving) => pieceAnimator.OrNone()?.SetBool(isIdlingId, isMoving);
}
