namespace Mobbi.OnTheRoad;

/// <summary>Component for a star in the sky that glows for some time when tapped.</summary>
public sealed class StopForTheNightStar : NightLight
{
    protected override void HandleTouched() => StopForTheNightSceneController.Instance.ResetTimeout();
}
