namespace Mobbi;

/// <summary>Lets the two colours of the sky become those of the sub-scene that the view moves to.</summary>
public class SkyGradientTransitionController : Component
{
    public TransitionSystem transitionSystem = null!;

    public GradientSkyboxMaterial skyMaterial = null!;

    /// <summary>One for each sub-scene.</summary>
    public SkyGradient[] skyColorsInSceneOrder = [];

    Tint startColorTop = Tint.White;
    Tint startColorBottom = Tint.White;
    Tint endColorTop = Tint.White;
    Tint endColorBottom = Tint.White;

    public record struct SkyGradient(Tint topColor, Tint bottomColor);

    public void HandleTransitionStart(int sceneIndex)
    {
        (startColorTop, startColorBottom) = (skyMaterial.TopColor, skyMaterial.BottomColor);
        (endColorTop, endColorBottom) = skyColorsInSceneOrder[sceneIndex];
    }

    public void HandleTransitionProgress(float progress) =>
        skyMaterial.SetColors(Tint.Lerp(startColorTop, endColorTop, progress), Tint.Lerp(startColorBottom, endColorBottom, progress));

    public void HandleTransitionComplete() => skyMaterial.SetColors(endColorTop, endColorBottom);

    protected override void OnCreated()
    {
        transitionSystem.OnTransitionTo += HandleTransitionStart;
        transitionSystem.OnTransitionProgress += HandleTransitionProgress;
        transitionSystem.SceneChangeCompleted += HandleTransitionComplete;
    }

    protected override void OnDestroyed()
    {
        transitionSystem.OnTransitionTo -= HandleTransitionStart;
        transitionSystem.OnTransitionProgress -= HandleTransitionProgress;
        transitionSystem.SceneChangeCompleted -= HandleTransitionComplete;
    }
}
