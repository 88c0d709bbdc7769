namespace Mobbi;

/// <summary>Framed photo of what a camera sees.</summary>
public class RenderTexturePhoto : Component
{
    public UiImage photoImage = null!;

    /// <summary>Frame of the photo. If null, the rectangle of this object.</summary>
    public UiRect? rect;

    UiRect Rect => rect ??= Object.GetOrAdd<UiRect>();

    public void SetTexture(Texture? texture) => photoImage.Texture = texture;

    public void SetPosition(Vector2 position) => Rect.AnchoredPosition = position;

    public Vector2 GetPosition() => Rect.AnchoredPosition;

    public void SetEulerRotation(Vector3 rotation) => Rect.Transform.LocalEulerAngles = rotation;

    public Vector3 GetEulerRotation() => Rect.Transform.LocalEulerAngles;

    public void SetScale(Vector3 scale) => Rect.Transform.LocalScale = scale;

    public void SetAsLastSibling() => Rect.Transform.MoveToFront();

    /// <summary>Removes the texture of the photo.</summary>
    public void Dispose() => SetTexture(null);
}
