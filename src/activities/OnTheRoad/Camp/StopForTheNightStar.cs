namespace Mobbi.OnTheRoad;

/// <summary>Star that shines for some time when it is tapped.</summary>
public sealed class StopForTheNightStar : NightLight
{
    protected override void HandleTouched() => StopForTheNightSceneController.Instance.ResetTimeout();
}
