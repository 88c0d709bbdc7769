using Quillmark.JigsawPuzzle;
using Quillmark.JigsawPuzzle.Core;

namespace Mobbi.FamilyCamping;

/// <summary>Piece of a jigsaw puzzle. Dragging it moves its whole group of joined pieces.</summary>
public sealed class Piece : Component
{
    /// <summary>Sorting order of the puzzle pieces in the dragged group.</summary>
    const int DraggedOrder = 5;

    /// <summary>Sorting order of the puzzle pieces in the group that the player put down last.</summary>
    const int ReleasedOrder = 2;

    /// <summary>Sorting order of all other puzzle pieces, which are neither being dragged nor in the group put down last.</summary>
    const int BehindOrder = 1;

    /// <summary>
    /// Depth offset between colliders whose pieces differ by 1 in sorting order, in units. Ensures that a touch hits the topmost piece.
    /// </summary>
    const float ColliderStep = .03f;

    /// <summary>Multiplier for the distance of a piece's shadow while the piece is dragged.</summary>
    const float DraggedShadowDistance = 2.5f;

    static readonly Vector3 shadowOffset = new(.04f, -.06f, .01f);
    static readonly RgbaColour shadowColour = new(0, 0, 0, Alpha: .18f);

    public MeshRenderer Renderer = null!;
    public MeshRenderer shadow = null!;

    /// <summary>
    /// Minimum (X) and maximum (Y) y coordinate of the piece, which keep it clear of the screen edges and the buttons there.
    /// </summary>
    public Vector2 heightRange;

    BoxCollider pieceCollider = null!;
    DraggableItem draggable = null!;
    Tweener? wobble;
    bool isMerged;

    public JigsawPiece JigsawPiece { get; } = new();

    public PieceHolder Holder { get; set; } = null!;

    /// <summary>Whether the player is dragging the puzzle piece.</summary>
    public bool IsMoving { get; private set; }

    /// <summary>Directions in which the puzzle piece has a tab.</summary>
    public IReadOnlyList<GridPoint> ExtendedDirections { get; private set; } = [];

    /// <summary>Width of the puzzle piece without its tabs, in units.</summary>
    public float Size { get; private set; }

    static JigsawPuzzlesController Controller => JigsawPuzzlesController.Instance!;

    /// <summary>Assigns the piece to a cell of the jigsaw puzzle, and creates its graphics.</summary>
    /// <param name="pixelsPerUnit">Width of the whole picture in pixels divided by the width of one cell in units.</param>
    public void SetCell(JigsawPuzzle puzzle, GridPoint cell, float pixelsPerUnit)
    {
        JigsawPiece.Coordinate = cell;
        Renderer.Mesh = new();
        puzzle.SliceTexture(Renderer, cell, pixelsPerUnit);
        ExtendedDirections = puzzle.GetExtendedDirections(cell);
        Size = Renderer.Texture!.Width / pixelsPerUnit;
        SetupCollider();
        ApplyShadow();
        PutBehind();
    }

    /// <summary>Straightens the piece and lowers its sorting order, after its group has been joined to another.</summary>
    public void Reset()
    {
        isMerged = true;
        ReleasePiece();
        ResetRotation();
    }

    /// <summary>Prevents the player from moving the piece any more. Called when the puzzle is complete.</summary>
    public void LockInPlace()
    {
        draggable.CanDrag = false;
        IsMoving = false;
    }

    public void BringToFront() => SetOrder(DraggedOrder);

    public void PutBehind() => SetOrder(BehindOrder);

    public void ReleasePiece() => SetOrder(ReleasedOrder);

    public void Wobble()
    {
        // Start no second wobble during the first one. It would start from a rotated state and leave the piece askew.
        if (!isMerged && wobble is not { IsAlive: true }) wobble = Transform.PunchRotation(new(0, 0, 8), seconds: .85f);
    }

    protected override void OnCreated()
    {
        pieceCollider = this.Require<BoxCollider>();
        draggable = this.Require<DraggableItem>();
        // A drag moves all joined pieces, and even the smallest one may be needed to join others.
        draggable.followsPointer = false;
        draggable.onDragBegin += HandleDragBegin;
        draggable.onDragUpdate += HandleDragUpdate;
        draggable.onDragEnd += HandleDragEnd;
        draggable.onTap += OnTap;
    }

    void SetupCollider() => pieceCollider.Size = new(Size, Size, .02f);

    void ApplyShadow()
    {
        shadow.Mesh = Renderer.Mesh;
        shadow.Colour = shadowColour;
    }

    void HandleDragBegin(PointerEvent pointer)
    {
        if (Controller.IsGameCompleted()) return;
        Tweening.Kill(Holder.Transform);
        IsMoving = true;
        ResetRotation();
        Holder.GrabPieces();
        Sound.Play("sfx_card_pickup", Transform);
        Controller.RegisterInteraction(true);
    }

    void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer)
    {
        if (IsMoving) Holder.Transform.Position += position.With(z: 0) - Transform.Position;
    }

    void HandleDragEnd(PointerEvent pointer)
    {
        Controller.RegisterInteraction(false);
        if (!IsMoving) return;
        IsMoving = false;
        if (!Holder.TryConnect(this)) TryConnectUnder(pointer);
        if (!Controller.IsGameCompleted()) Holder.ReturnIntoView();
        Holder.ReleasePieces();
    }

    // Joins a group that the player holds by the edge of a piece, and drops with the finger on the gap: as if the finger held the piece by
    // its centre.
    void TryConnectUnder(PointerEvent pointer)
    {
        var position = Holder.Transform.Position;
        var plane = DragPlane.CreateThrough(Transform.Position);
        if (plane.GetPointUnder(pointer, Camera.GetCameraOf(this)) is not { } point) return;
        Holder.Transform.Position += point - Transform.Position;
        if (!Holder.TryConnect(this)) Holder.Transform.Position = position;
    }

    void OnTap(PointerEvent pointer)
    {
        if (Controller.IsGameCompleted())
        {
            Controller.NotifyNewGame();
            return;
        }
        // If the finger has slipped, the sound has already been played.
        if (!pointer.IsDragging) Sound.Play("sfx_card_pickup", Transform);
        Wobble();
    }

    void ResetRotation()
    {
        Tweening.Kill(Transform);
        Transform.RotateLocalTo(Quaternion.Identity, seconds: .15f);
    }

    // Sets the sorting order of the puzzle piece. Pieces with a higher order are also closer to the camera, so that they receive touches
    // first. The shadow of a dragged piece is farther away.
    void SetOrder(int order)
    {
        bool isDragged = order == DraggedOrder;
        Renderer.SortingOrder = order;
        shadow.SortingOrder = isDragged ? order - 1 : 0;
        shadow.Transform.LocalPosition = shadowOffset * (isDragged ? DraggedShadowDistance : 1);
        pieceCollider.Centre = new(0, 0, -ColliderStep * order);
    }
}
