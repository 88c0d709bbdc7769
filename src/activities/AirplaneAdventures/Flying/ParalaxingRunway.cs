namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Runway that scrolls into view after the last star has been collected. The plane starts to land when it approaches the runway at low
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

    float LeftEnd => runwayOffScreenPoint_L.Position.X;

    float RightEnd => runwayOffScreenPoint_R.Position.X;

    public void ResetRunway() => isRunwayActive = false;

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
        if (HasLeftScreen(x, velocity))
        {
            x += MathF.Sign(velocity) * (RightEnd - LeftEnd);
            ShowIfAllStarsCollected();
        }
        if (velocity != 0) StartLandingIfClose();
        Transform.Position = Transform.Position with { X = x };
    }

    void StartLandingIfClose()
    {
        if (game.airplane.IsLandingTriggered && IsRunwayClose()) game.airplane.StartLandingSeqeunce();
    }

    bool HasLeftScreen(float x, float velocity)
    {
        if (velocity > 0) return x < LeftEnd;
        return velocity < 0 && x > RightEnd;
    }

    void ShowIfAllStarsCollected()
    {
        isRunwayActive = game.starController.AllStarsCollected;
        runwayGroup.IsActive = isRunwayActive;
    }
}
