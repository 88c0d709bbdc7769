namespace Mobbi.Mazes;

/// <summary>Tile of a maze. Its image must be the first child of its first child.</summary>
public class MobbiMazePiece : Component
{
    UiImage image = null!;

    /// <summary>Raised when the maze piece collides with another object. The arguments are this piece and the other transform.</summary>
    public event Action<MobbiMazePiece, Transform>? OnCollision;

    public event Action<MobbiMazePiece>? OnTap;

    /// <summary>Cell of the maze that the piece represents.</summary>
    public MazeCell Cell { get; set; }

    /// <summary>Position of the maze piece relative to the lower left corner of the board, in board units.</summary>
    public Vector3 Position
    {
        get => Transform.LocalPosition;
        set => Transform.LocalPosition = value;
    }

    public Texture? Sprite
    {
        get => image.Texture;
        set => image.Texture = value;
    }

    public RgbaColour Color
    {
        get => image.Colour;
        set => image.Colour = value;
    }

    /// <summary>Rotation of the maze piece's image in world space, as Euler angles in degrees.</summary>
    public Vector3 Rotation
    {
        get => image.Transform.EulerAngles;
        set => image.Transform.EulerAngles = value;
    }

    public UiRect ImageTransform => image.Rect;

    protected override void OnCreated() => image = Transform.Children[0].Children[0].Object.Require<UiImage>();

    public void TriggerCollisionEvent(Transform other) => OnCollision?.Invoke(this, other);

    public void TriggerTapEvent() => OnTap?.Invoke(this);
}
