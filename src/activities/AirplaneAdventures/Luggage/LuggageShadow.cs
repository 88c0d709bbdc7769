namespace Mobbi.AirplaneAdventures;

/// <summary>Blob shadow below a piece of luggage, which shrinks and fades as the luggage rises.</summary>
public sealed class LuggageShadow : Component
{
    const float zPosition = -.1f;

    public Transform refPositionTransform = null!;
    public SpriteRenderer renderer = null!;
    public RgbaColour shadowColor = RgbaColour.White;

    /// <summary>Height above the ground at which the luggage no longer casts a shadow, in units.</summary>
    public float cutOffHeight = 4;

    public float minSize = .5f;
    public float maxSize = 1;

    /// <summary>Y coordinate of the shadow, on the surface below the luggage.</summary>
    public float yPosition;

    public void ToggleShadow(bool isShown) => Object.IsActive = isShown;

    protected override void OnLateUpdate()
    {
        var position = refPositionTransform.Position;
        float height = Math.Clamp((position.Y - yPosition) / cutOffHeight, 0, 1);
        renderer.Colour = shadowColor.WithAlpha(shadowColor.Alpha * (1 - height));
        Transform.LocalScale = new(float.Lerp(maxSize, minSize, height));
        Transform.SetPose(new(position.X, yPosition + .03f, position.Z + zPosition), Angle.Euler(90, 0, 0));
    }
}
