namespace Mobbi.AirplaneAdventures;

/// <summary>A cloud that drifts by, and comes again from the other side.</summary>
public sealed class ParalaxingCloud : Component
{
    // Units: how far it goes beyond a wrap point, and half the width of the widest cloud.
    const float Slack = .15f, HalfWide = 9;

    public FH_SceneController game = null!;
    public SceneObject cloudGroup = null!;
    public float paralaxSpeed, scaleVariance;

    float randomParalaxSpeed;

    /// <summary>It is about to drift into the picture, from either side.</summary>
    public event Action? Nearing;

    protected override void OnStarted()
    {
        randomParalaxSpeed = paralaxSpeed + Chance.Between(0, .05f);
        cloudGroup.Transform.LocalScale = new(1 + Chance.Between(-scaleVariance, scaleVariance));
    }

    protected override void OnUpdate()
    {
        float x = Transform.Position.X, left = game.minCloudPoint.Position.X, right = game.maxCloudPoint.Position.X;
        x = x < left - Slack ? right : x > right + Slack ? left : x - randomParalaxSpeed * game.paralaxingTarget.Velocity * Time.Delta;
        Transform.Position = Transform.Position with { X = x };
        float limit = MathF.Max(FH_SceneController.RenderLimit, game.MainCam.RightEdge(Transform.Position).X + HalfWide);
        bool isNear = MathF.Abs(x - game.centerCloudPoint.Position.X) < limit;
        if (isNear && !cloudGroup.IsActive) Nearing?.Invoke();
        cloudGroup.IsActive = isNear;
    }
}
