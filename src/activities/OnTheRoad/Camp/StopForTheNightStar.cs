namespace Mobbi.OnTheRoad;

/// <summary>Star in the sky that glows for a while when tapped.</summary>
public sealed class StopForTheNightStar : NightLight
{
    protected override void HandleTouched() => StopForTheNightSceneController.Instance.ResetTimeout();
}
