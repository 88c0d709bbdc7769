using Quillmark.JigsawPuzzle;
using Quillmark.JigsawPuzzle.Core;

namespace Mobbi.FamilyCamping;

/// <summary>One piece on the blanket. A finger on it drags its whole group.</summary>
public sealed class Piece : Component
{
    /// <summary>Sorting orders: under a finger, put down last, and all the others.⧉3</summary>
    const int Dragged = 5;
    const int Released = 2;
    const int BehindOrder = 1;

    static readonly Tint shade = new(0, 0, 0, .18f);

    public MeshRenderer Renderer = null!;
    public MeshRenderer shadow = null!;

    /// <summary>The lowest and the highest y that are clear of the picture's edge and of what hangs there.</summary>
    public Vector2 heightRange;

    BoxCollider pieceCollider = null!;
    DraggableItem draggable = null!;
    Tweener? wobble;
    bool isMoving;
    bool isMerged;

    public JigsawPiece JigsawPiece { get; } = new();

    public PieceHolder Holder { get; set; } = null!;

    /// <summary>A finger has it.</summary>
    public bool IsMoving => isMoving;

    /// <summary>The sides with a tab.</summary>
    public IReadOnlyList<GridPoint> ExtendedDirections { get; private set; } = [];

    /// <summary>The edge of its cell.</summary>
    public float Size { get; private set; }

    static JigsawPuzzlesController Controller => JigsawPuzzlesController.Instance!;

    /// <summary>Makes it the piece of a cell.</summary>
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

    /// <summary>It has joined others.</summary>
    public void Reset()
    {
        isMerged = true;
        ReleasePiece();
        ResetRotation();
    }

    /// <summary>The puzzle is finished: no finger moves it any more.</summary>
    public void Fix() => isMoving = draggable.CanDrag = false;

    public void BringToFront() => SetOrder(Dragged);

    public void PutBehind() => SetOrder(BehindOrder);

    public void ReleasePiece() => SetOrder(Released);

    public void Wobble()
    {
        // Knocked again in the middle of a swing, it would stay askew.
        if (!isMerged && wobble is not { IsAlive: true }) wobble = Transform.PunchRotation(new(0, 0, 8), .85f);
    }

    /// <summary>
    /// Brings its group back into the picture: under a button it could never be taken again, and beyond the edge it would not be seen.
    /// </summary>
    public void ReturnIntoView()
    {
        var half = new Vector3(Size, Size, 0) / 2;
        var places = Holder.GetAllPieces().ConvertAll(static piece => piece.Transform.Position);
        Vector3 low = places.Aggregate(Vector3.Min) - half;
        Vector3 high = places.Aggregate(Vector3.Max) + half;
        var (left, right) = Camera.For(this).ClearEdgesAt(low);
        Vector3 offset = new(Back(low.X, high.X, left, right), Back(low.Y, high.Y, heightRange.X, heightRange.Y), 0);
        if (offset != default) Holder.Transform.MoveTo(Holder.Transform.Position + offset, .2f).Eased(Ease.OutSine);

        static float Back(float low, float height, float from, float to) => MathF.Max(from - low, 0) + MathF.Min(to - height, 0);
    }

    protected override void OnCreated()
    {
        pieceCollider = this.Require<BoxCollider>();
        draggable = this.Require<DraggableItem>();
        draggable.onDragBegin += HandleDragBegin;
        draggable.onDragUpdate += HandleDragUpdate;
        draggable.onDragEnd += HandleDragEnd;
        draggable.onTap += OnTap;
    }

    void SetupCollider() => pieceCollider.Size = new(Size, Size, .02f);

    void ApplyShadow()
    {
        shadow.Mesh = Renderer.Mesh;
        shadow.Colour = shade;
    }

    void HandleDragBegin(PointerEvent pointer)
    {
        if (Controller.IsGameCompleted()) return;
        Tweening.Kill(Holder.Transform);
        isMoving = true;
        ResetRotation();
        Holder.GrabPieces();
        Sound.Play("sfx_card_pickup", Transform);
        Controller.RegisterInteraction(true);
    }

    void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer)
    {
        if (isMoving) Holder.Transform.Position += position.With(z: 0) - Transform.Position;
    }

    void HandleDragEnd(PointerEvent pointer)
    {
        Controller.RegisterInteraction(false);
        if (!isMoving) return;
        isMoving = false;
        Holder.TryConnect(this);
        if (!Controller.IsGameCompleted()) ReturnIntoView();
        Holder.ReleasePieces();
    }

    void OnTap(PointerEvent pointer)
    {
        if (Controller.IsGameCompleted())
        {
            Controller.NotifyNewGame();
            return;
        }
        Sound.Play("sfx_card_pickup", Transform);
        Wobble();
    }

    void ResetRotation()
    {
        Tweening.Kill(Transform);
        Transform.RotateLocalTo(Quaternion.Identity, .15f);
    }

    // What is drawn on top is also what a finger meets first, and what is lifted throws its shadow further.
    void SetOrder(int order)
    {
        Renderer.SortingOrder = order;
        shadow.SortingOrder = order == Dragged ? order - 1 : 0;
        shadow.Transform.LocalPosition = new Vector3(.04f, -.06f, .01f) * (order == Dragged ? 2.5f : 1);
        pieceCollider.Centre = new(0, 0, -.03f * order);
    }
}
