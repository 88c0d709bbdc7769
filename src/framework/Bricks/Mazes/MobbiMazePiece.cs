namespace Mobbi.Mazes;

/// <summary>One tile of a maze. Its look hangs two levels below it: the first child of the first child.</summary>
public class MobbiMazePiece : Component
{
    Transform imageChild = null!;
    UiImage img = null!;

    /// <summary>Something has run into it, or it into something.</summary>
    public event Action<MobbiMazePiece, Transform>? OnCollision;

    public event Action<MobbiMazePiece>? OnTap;

    /// <summary>The cell that it stands for.</summary>
    public MazeCell Cell { get; set; }

    /// <summary>From the lower left corner of the board.</summary>
    public Vector3 Position
    {
        get => Transform.LocalPosition;
        set => Transform.LocalPosition = value;
    }

    public Texture? Sprite
    {
        get => img.Texture;
        set => img.Texture = value;
    }

    public Tint Color
    {
        get => img.Colour;
        set => img.Colour = value;
    }

    /// <summary>How its look is turned, in the world.</summary>
    public Vector3 Rotation
    {
        get => imageChild.Angles;
        set => imageChild.Angles = value;
    }

    public UiRect ImageTransform => img.Rect;

    public void TriggerCollisionEvent(Transform other) => OnCollision?.Invoke(this, other);

    public void TriggerTapEvent() => OnTap?.Invoke(this);

    protected override void OnCreated()
    {
        imageChild = Transform.Children[0].Children[0];
        img = imageChild.Object.Require<UiImage>();
    }
}
