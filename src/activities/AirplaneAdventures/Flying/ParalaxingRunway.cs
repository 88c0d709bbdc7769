namespace Mobbi.AirplaneAdventures;

/// <summary>Goes round unseen until the last star. Then it comes from ahead, and a plane that flies low lands on it.</summary>
public sealed class ParalaxingRunway : Component
{
    public const float LandingOverrideDistance = 12.5f;

    public FH_SceneController game = null!;
    public SceneObject runwayGroup = null!;
    public Transform runwayCenterPosition = null!, runwayOffScreenPoint_L = null!, runwayOffScreenPoint_R = null!;
    public float paralaxSpeed;

    bool isRunwayActive;

    public void ResetRunway()
    {
        game.starController.ResetStarController();
        isRunwayActive = false;
    }

    /// <summary>It is still ahead, and near.</summary>
    public bool IsRunwayClose() => isRunwayActive
        && (Transform.Position.X - runwayCenterPosition.Position.X) * game.paralaxingTarget.Direction is > 0 and < LandingOverrideDistance;

    protected override void OnUpdate()
    {
        float velocity = game.paralaxingTarget.Velocity, x = Transform.Position.X - paralaxSpeed * velocity * Time.Delta;
        float left = runwayOffScreenPoint_L.Position.X, right = runwayOffScreenPoint_R.Position.X;
        if (velocity > 0 ? x < left : velocity < 0 && x > right)
        {
            x += MathF.Sign(velocity) * (right - left);
            runwayGroup.IsActive = isRunwayActive = game.starController.AllStarsCollected;
        }
        if (velocity != 0 && game.airplane.IsLandingTriggered && IsRunwayClose()) game.airplane.StartLandingSeqeunce();
        Transform.Position = Transform.Position with { X = x };
    }
}
