namespace Mobbi.UnderTheSea;

/// <summary>A blot on the sea floor below a swimmer, which fades and shrinks as that rises. It is not turned with it.</summary>
public sealed class DiverShadow : Component
{
    public Transform refPositionTransform = null!;
    public SpriteRenderer renderer = null!;
    public Tint shadowColor = new(.02f, .08f, .25f, .7f);

    /// <summary>The height of the floor, and how far above it the shadow is gone.⧉2</summary>
    public float yPositionOffset = -7.09f;
    public float cutOffHeight = 8;

    public float minSize = .6f;
    public float maxSize = 1;

    protected override void OnLateUpdate()
    {
        var caster = refPositionTransform.Position;
        float height = Math.Clamp((caster.Y - yPositionOffset) / cutOffHeight, 0, 1);
        renderer.Colour = shadowColor.WithAlpha(shadowColor.Alpha * (1 - height));
        Transform.LocalScale = new(float.Lerp(maxSize, minSize, height));
        Transform.SetPose(caster with { Y = yPositionOffset }, Angle.Euler(90, 0, 0));
    }
}
