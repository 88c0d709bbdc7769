namespace Mobbi.AirplaneAdventures;

/// <summary>Cloud that scrolls past the plane, and wraps around when it leaves the sky on one side.</summary>
public sealed class ParalaxingCloud : Component
{
    const float WrapMargin = .15f;
    const float MaxHalfWidth = 9;

    public FH_SceneController game = null!;
    public SceneObject cloudGroup = null!;
    public float paralaxSpeed;
    public float scaleVariance;

    float randomParalaxSpeed;

    /// <summary>Raised when the cloud is about to scroll on-screen.</summary>
    public event Action? Appearing;

    protected override void OnStarted()
    {
        randomParalaxSpeed = paralaxSpeed + GameRandom.Range(0, .05f);
        cloudGroup.Transform.LocalScale = new(1 + GameRandom.Range(-scaleVariance, scaleVariance));
    }

    protected override void OnUpdate()
    {
        float x = GetScrolledX(Transform.Position.X);
        Transform.Position = Transform.Position with { X = x };
        float limit = MathF.Max(FH_SceneController.RenderLimit, game.MainCam.GetRightEdge(Transform.Position).X + MaxHalfWidth);
        bool isNear = MathF.Abs(x - game.centerCloudPoint.Position.X) < limit;
        if (isNear && !cloudGroup.IsActive) Appearing?.Invoke();
        cloudGroup.IsActive = isNear;
    }

    float GetScrolledX(float x)
    {
        float left = game.minCloudPoint.Position.X;
        float right = game.maxCloudPoint.Position.X;
        if (x < left - WrapMargin) return right;
        if (x > right + WrapMargin) return left;
        return x - randomParalaxSpeed * game.paralaxingTarget.Velocity * Time.Delta;
    }
}
