namespace Mobbi;

/// <summary>Blends the gradient of the sky between sub-scenes while the camera moves from one to the other.</summary>
public class SkyGradientTransitionController : Component
{
    public TransitionSystem transitionSystem = null!;

    public GradientSkyboxMaterial skyMaterial = null!;

    /// <summary>Colours of the sky for each sub-scene.</summary>
    public SkyGradient[] skyColorsInSceneOrder = [];

    Tint startColorTop = Tint.White;
    Tint startColorBottom = Tint.White;
    Tint endColorTop = Tint.White;
    Tint endColorBottom = Tint.White;

    public record struct SkyGradient(Tint topColor, Tint bottomColor);

    public void HandleTransitionStart(int sceneIndex)
    {
        startColorTop = skyMaterial.TopColor;
        startColorBottom = skyMaterial.BottomColor;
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
