namespace Mobbi.UnderTheSea;

/// <summary>Blob shadow of a swimmer on the sea floor. It shrinks and fades as the swimmer rises.</summary>
public sealed class DiverShadow : Component
{
    public Transform refPositionTransform = null!;
    public SpriteRenderer renderer = null!;
    public RgbaColour shadowColor = new(.02f, .08f, .25f, Alpha: .7f);

    /// <summary>Y coordinate of the sea floor, in world space.</summary>
    public float yPositionOffset = -7.09f;

    /// <summary>Height of the swimmer above the sea floor at which the shadow has faded out, in units.</summary>
    public float cutOffHeight = 8;

    public float minSize = .6f;
    public float maxSize = 1;

    /// <summary>Adds a blob shadow on the sea floor below a swimmer, in place of the swimmer's real shadow.</summary>
    /// <param name="size">Width of the shadow, in units.</param>
    public static void AddTo(SceneObject swimmer, float size)
    {
        swimmer.RequireInChildren<RiggedModelRenderer>(includeInactive: true).Role = RenderRole.Wall;
        var shadow = swimmer.AddChild("Shadow").Add<DiverShadow>();
        shadow.refPositionTransform = swimmer.Transform;
        shadow.renderer = shadow.Object.AddRenderer(ParticleArt.Glow, new(size, size * 1.4f));
    }

    protected override void OnLateUpdate()
    {
        var caster = refPositionTransform.Position;
        float height = Math.Clamp((caster.Y - yPositionOffset) / cutOffHeight, 0, 1);
        renderer.Colour = shadowColor.WithAlpha(shadowColor.Alpha * (1 - height));
        Transform.LocalScale = new(float.Lerp(maxSize, minSize, height));
        Transform.SetPose(caster with { Y = yPositionOffset }, Angle.Euler(90, 0, 0));
    }
}
