namespace Mobbi.OnTheRoad;

/// <summary>A star that shines for ten seconds after a tap.</summary>
public sealed class StopForTheNightStar : NightLight
{
    protected override void HandleTouched() => StopForTheNightSceneController.Instance.ResetTimeout();
}
