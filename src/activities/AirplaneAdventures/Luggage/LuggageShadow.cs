namespace Mobbi.AirplaneAdventures;

/// <summary>A dark spot under a piece, which shrinks and fades as that rises. It shows whether the piece would land on the belt.</summary>
public sealed class LuggageShadow : Component
{
    const float zPosition = -.1f;

    public Transform refPositionTransform = null!;
    public SpriteRenderer renderer = null!;
    public Tint shadowColor = Tint.White;

    /// <summary>The height above the ground at which it is gone.</summary>
    public float cutOffHeight = 4;

    public float minSize = .5f, maxSize = 1;

    /// <summary>The height of the ground under the piece.</summary>
    public float yPosition;

    public void ToggleShadow(bool isShown) => Object.IsActive = isShown;

    protected override void OnLateUpdate()
    {
        var above = refPositionTransform.Position;
        float share = Math.Clamp((above.Y - yPosition) / cutOffHeight, 0, 1);
        renderer.Colour = shadowColor.WithAlpha(shadowColor.Alpha * (1 - share));
        Transform.LocalScale = new(float.Lerp(maxSize, minSize, share));
        Transform.SetPose(new(above.X, yPosition + .03f, above.Z + zPosition), Angle.Euler(90, 0, 0));
    }
}
