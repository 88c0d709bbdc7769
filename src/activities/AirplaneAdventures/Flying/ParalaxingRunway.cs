namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Runway that scrolls into view when the last star has been collected. The landing starts when the plane approaches the runway at low
/// height.
/// </summary>
public sealed class ParalaxingRunway : Component
{
    public const float LandingOverrideDistance = 12.5f;

    public FH_SceneController game = null!;
    public SceneObject runwayGroup = null!;
    public Transform runwayCenterPosition = null!;
    public Transform runwayOffScreenPoint_L = null!;
    public Transform runwayOffScreenPoint_R = null!;
    public float paralaxSpeed;

    bool isRunwayActive;

    public void ResetRunway()
    {
        game.starController.ResetStarController();
        isRunwayActive = false;
    }

    /// <summary>Whether the runway is visible and a short distance ahead of the plane.</summary>
    public bool IsRunwayClose()
    {
        float distanceAhead = (Transform.Position.X - runwayCenterPosition.Position.X) * game.paralaxingTarget.Direction;
        return isRunwayActive && distanceAhead is > 0 and < LandingOverrideDistance;
    }

    protected override void OnUpdate()
    {
        float velocity = game.paralaxingTarget.Velocity;
        float x = Transform.Position.X - paralaxSpeed * velocity * Time.Delta;
        float left = runwayOffScreenPoint_L.Position.X;
        float right = runwayOffScreenPoint_R.Position.X;
        bool hasPassed = (velocity > 0 && x < left) || (velocity < 0 && x > right);
        if (hasPassed)
        {
            x += MathF.Sign(velocity) * (right - left);
            ShowIfAllStarsCollected();
        }
        if (velocity != 0 && game.airplane.IsLandingTriggered && IsRunwayClose()) game.airplane.StartLandingSeqeunce();
        Transform.Position = Transform.Position with { X = x };
    }

    void ShowIfAllStarsCollected()
    {
        isRunwayActive = game.starController.AllStarsCollected;
        runwayGroup.IsActive = isRunwayActive;
    }
}
