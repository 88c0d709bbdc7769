using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>
/// Controls the rocket's flight to the next planet: up through the clouds, through space at light speed, and into the clouds of the next
/// planet.
/// </summary>
public sealed class PlanetTransitionController_RCKT : Component
{
    /// <summary>Duration of the rocket's ascent into space, in seconds.</summary>
    const float RiseTime = 5;

    /// <summary>Time that the clouds take to cover the view before the rocket reaches space, in seconds.</summary>
    const float CloudClosingTime = 1.6f;

    const float CloudOpeningTime = 2;

    /// <summary>Time that the clouds take to cover the view at the end of the flight, in seconds.</summary>
    const float ArrivalClosingTime = 1.5f;

    /// <summary>
    /// Height by which the camera is raised during the flight through space, in units. The ground is out of view from there.
    /// </summary>
    const float SpaceHeight = 60;

    /// <summary>Height of the rocket above <see cref="SpaceHeight"/> during the flight through space, in units.</summary>
    const float HeightInView = 1.2f;

    public CurtainTransition cloudsTransition = null!;
    public BackgroundManager_RCKT backgroundManager = null!;

    /// <summary>Parent of the stars that rush past during the rocket's flight through space.</summary>
    public SceneObject lightSpeedScenario = null!;

    /// <summary>Maximum duration of the rocket's flight through space, in seconds.</summary>
    public float planetTransitionDuration = 15;

    /// <summary>Current or most recent flight through space. Null before the first flight.</summary>
    SpaceFlight? spaceFlight;

    /// <summary>Whether the rocket is flying through space.</summary>
    public bool IsInHyperSpace => lightSpeedScenario.IsActive;

    SubSceneCamera SceneCamera => SubSceneSession.FindFor(this).Camera;

    /// <summary>Skips the rest of the rocket's flight through space. Has no effect in the first few seconds.</summary>
    public void SkipTransition()
    {
        if (IsInHyperSpace) spaceFlight?.Skip();
    }

    /// <summary>Coroutine that moves the rocket through space until the clouds of the next planet hide it.</summary>
    public IEnumerator<Wait> Fly(Transform rocket)
    {
        yield return RiseThroughClouds(rocket);
        EnterSpace();
        spaceFlight = new(rocket, SpaceHeight + HeightInView);
        yield return Over(planetTransitionDuration, progress => spaceFlight.MoveTo(progress * planetTransitionDuration),
            asLongAs: () => !spaceFlight.skipTransition);
        if (spaceFlight.skipTransition) Sound.FadeOut(SFX.spsh_rocket_takeoff_hyperspace, ArrivalClosingTime);
        yield return Wait.For(cloudsTransition.CloseRoutine(ArrivalClosingTime));
    }

    Coroutine RiseThroughClouds(Transform rocket)
    {
        SceneCamera.Follow(() => SceneCamera.DefaultPose.Moved(y: rocket.Position.Y), smoothTime: .2f);
        backgroundManager.FadeToSpace(RiseTime);
        After(RiseTime - CloudClosingTime, () => cloudsTransition.Close(CloudClosingTime));
        return Over(RiseTime, progress => rocket.Position = new(0, SpaceHeight * Easing.Quadratic.In(progress), 0));
    }

    void EnterSpace()
    {
        SceneCamera.Pose = SceneCamera.DefaultPose.Moved(y: SpaceHeight);
        lightSpeedScenario.IsActive = true;
        lightSpeedScenario.Transform.Position = new(0, SpaceHeight, 0);
        backgroundManager.UpdateNextBackground();
        cloudsTransition.Open(CloudOpeningTime);
    }

    /// <summary>Ends the flight at the next planet: restores the camera, applies the planet's lighting, and opens the clouds.</summary>
    public void Arrive()
    {
        lightSpeedScenario.IsActive = false;
        SceneCamera.Pose = SceneCamera.DefaultPose;
        backgroundManager.ApplyPlanetLighting();
        cloudsTransition.Open(CloudOpeningTime);
    }

    /// <summary>
    /// Stops the rocket's flight when the player leaves. The rocket stays visible in space until the camera has left the sub-scene.
    /// </summary>
    public void StopFlight()
    {
        StopCoroutines();
        Sound.Stop(SFX.spsh_rocket_takeoff_hyperspace);
    }

    /// <summary>
    /// Replaces an interrupted flight with the next planet, ready for the player's next visit. Called when the sub-scene is out of view.
    /// </summary>
    public void HideFlight()
    {
        lightSpeedScenario.IsActive = false;
        cloudsTransition.Hide();
        SceneCamera.Pose = SceneCamera.DefaultPose;
        backgroundManager.ApplyPlanetLighting();
    }
}
