namespace Mobbi;

/// <summary>A framed picture of what a camera has seen.</summary>
public class RenderTexturePhoto : Component
{
    public UiImage photoImage = null!;

    /// <summary>Of the frame; the one on its own object, if the scene names no other.</summary>
    public UiRect? rect;

    UiRect Rect => rect ??= Object.GetOrAdd<UiRect>();

    public void SetTexture(Texture? texture) => photoImage.Texture = texture;

    public void SetPosition(Vector2 position) => Rect.AnchoredPosition = position;

    public Vector2 GetPosition() => Rect.AnchoredPosition;

    public void SetEulerRotation(Vector3 rotation) => Rect.Transform.LocalAngles = rotation;

    public Vector3 GetEulerRotation() => Rect.Transform.LocalAngles;

    public void SetScale(Vector3 scale) => Rect.Transform.LocalScale = scale;

    public void SetAsLastSibling() => Rect.Transform.MoveToFront();

    /// <summary>Lets go of its picture.</summary>
    public void Dispose() => SetTexture(null);
}
