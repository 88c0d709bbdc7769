namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Camera view of a flight in the world trip. The camera moves up into the sky, whose scenery is hidden at all other times.
/// </summary>
/// <param name="sky">Parent of the sky's scenery. Its local position is also the camera's offset during a flight.</param>
sealed class FlyingView(SubSceneCamera camera, Transform sky)
{
    CameraPose FlyingPose => camera.DefaultPose.Moved(sky.LocalPosition);

    public void Show()
    {
        sky.Object.IsActive = true;
        camera.Pose = FlyingPose;
    }

    public void Hide()
    {
        sky.Object.IsActive = false;
        camera.Pose = camera.DefaultPose;
    }

    /// <summary>Coroutine that moves the camera up and back while the plane flies a loop, to keep the whole loop in view.</summary>
    public IEnumerator<Wait> EngageLoopCamera()
    {
        var flying = FlyingPose;
        camera.MoveTo(flying.Moved(-4, 7, -15), seconds: 1);
        yield return Wait.Seconds(1);
        camera.MoveTo(flying, seconds: 1);
    }
}
