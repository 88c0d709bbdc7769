using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>The way from planet to planet: up through the clouds, past the stars faster than light, and into other clouds.</summary>
public sealed class PlanetTransitionController_RCKT : Component
{
    /// <summary>Seconds in which the rocket reaches the stars, and in which the clouds meet on the way.⧉4</summary>
    const float RiseTime = 5;
    const float CloudClosingTime = 1.6f;
    const float CloudOpeningTime = 2;
    const float SkipClosingTime = 1.5f;

    /// <summary>From this height above the ground there is nothing but sky.</summary>
    const float Stars = 60;

    /// <summary>Seconds that everybody sees of the stars, however impatient.</summary>
    const float MinStarSeconds = 4;

    /// <summary>How it rocks between the stars, in degrees and in units, and how much higher it is in the picture.⧉3</summary>
    const float RockingDegrees = 4;
    const float SwayDistance = .25f;
    const float Height = 1.2f;

    public CurtainTransition cloudsTransition = null!;
    public BackgroundManager_RCKT planets = null!;

    /// <summary>What rushes past. It has its middle where the rocket is.</summary>
    public SceneObject lightSpeedScenario = null!;

    /// <summary>Seconds between the stars.</summary>
    public float planetTransitionDuration = 15;

    float time;
    bool skipTransition;

    /// <summary>The rocket is between the stars.</summary>
    public bool IsInHyperSpace => lightSpeedScenario.IsActive;

    SubSceneCamera Camera => SubSceneSession.Of(this).Camera;

    /// <summary>A finger is impatient: there they are. Too early it does nothing but make the stars sparkle.</summary>
    public void SkipTransition() => skipTransition |= IsInHyperSpace && time > MinStarSeconds;

    /// <summary>Takes the rocket all the way, until the clouds of the next planet hide it.</summary>
    public IEnumerator<Wait> Fly(Transform rocket)
    {
        Camera.Follow(() => Camera.DefaultPose.Moved(y: rocket.Position.Y), seconds: .2f);
        planets.FadeToSpace(RiseTime);
        After(RiseTime - CloudClosingTime, () => cloudsTransition.Close(CloudClosingTime));
        yield return Over(RiseTime, progress => rocket.Position = new(0, Stars * Easing.Quadratic.In(progress), 0));
        Camera.Pose = Camera.DefaultPose.Moved(y: Stars);
        lightSpeedScenario.IsActive = true;
        lightSpeedScenario.Transform.Position = new(0, Stars, 0);
        planets.UpdateNextBackground();
        cloudsTransition.Open(CloudOpeningTime);
        skipTransition = false;
        yield return Over(planetTransitionDuration, progress =>
        {
            time = progress * planetTransitionDuration;
            float at = time * 1.7f;
            rocket.SetPose(new(SwayDistance * MathF.Sin(at), Stars + Height + SwayDistance * MathF.Sin(1.3f * at), 0),
                Angle.Euler(0, 0, RockingDegrees * MathF.Sin(.8f * at)));
        }, asLongAs: () => !skipTransition);
        if (skipTransition) Sound.FadeOut(SFX.spsh_rocket_takeoff_hyperspace, SkipClosingTime);
        yield return Wait.For(cloudsTransition.CloseRoutine(SkipClosingTime));
    }

    /// <summary>Behind the clouds is the next planet.</summary>
    public void Arrive()
    {
        lightSpeedScenario.IsActive = false;
        Camera.Pose = Camera.DefaultPose;
        planets.Show();
        cloudsTransition.Open(CloudOpeningTime);
    }

    /// <summary>The child leaves in the middle of it. As long as that is seen, the rocket stays between the stars.</summary>
    public void StopFlight()
    {
        StopCoroutines();
        Sound.Stop(SFX.spsh_rocket_takeoff_hyperspace);
    }

    /// <summary>Whoever comes back finds the next planet.</summary>
    public void HideFlight()
    {
        lightSpeedScenario.IsActive = false;
        cloudsTransition.Hide();
        Camera.Pose = Camera.DefaultPose;
        planets.Show();
    }
}
