namespace Mobbi.Mazes;

/// <summary>Base class for the pieces and tiles of a maze. The image must be the first child of the object's first child.</summary>
public class MobbiMazePiece : Component
{
    UiImage image = null!;

    /// <summary>Raised when the maze piece collides with another object. Passes this piece and the transform of the other object.</summary>
    public event Action<MobbiMazePiece, Transform>? OnCollision;

    public event Action<MobbiMazePiece>? OnTap;

    /// <summary>Maze cell that the piece occupies.</summary>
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

    /// <summary>World rotation of the maze piece's image, as Euler angles in degrees.</summary>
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
