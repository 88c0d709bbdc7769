namespace Mobbi.OnTheRoad.Tests;

/// <summary>Extension method for tests that leave a sub-scene and return to it.</summary>
static class SceneVisits
{
    /// <summary>Simulates a player who leaves a scene and returns after some time.</summary>
    public static void LeaveAndReturn(this PlaySession play, ISceneController scene, float secondsAway = 0)
    {
        scene.HandleTransitionAway();
        play.Wait(secondsAway);
        scene.HandleTransitionIn();
        scene.HandleTransitionInComplete();
    }
}
