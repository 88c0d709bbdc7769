namespace Mobbi.OnTheRoad;

/// <summary>Star that glows for some time when tapped.</summary>
public sealed class StopForTheNightStar : NightLight
{
    protected override void HandleTouched() => StopForTheNightSceneController.Instance.ResetTimeout();
}
