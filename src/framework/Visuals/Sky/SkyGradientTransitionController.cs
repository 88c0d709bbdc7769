namespace Mobbi;

/// <summary>Blends the sky gradient between two sub-scenes while the camera moves from one to the other.</summary>
public class SkyGradientTransitionController : Component
{
    public TransitionSystem transitionSystem = null!;

    public GradientSkyboxMaterial skyMaterial = null!;

    /// <summary>Gradient colours of the sky, by sub-scene index.</summary>
    public SkyGradient[] skyColorsInSceneOrder = [];

    RgbaColour startColorTop = RgbaColour.White;
    RgbaColour startColorBottom = RgbaColour.White;
    RgbaColour endColorTop = RgbaColour.White;
    RgbaColour endColorBottom = RgbaColour.White;

    public record struct SkyGradient(RgbaColour topColor, RgbaColour bottomColor);

    protected override void OnCreated()
    {
        transitionSystem.OnTransitionTo += HandleTransitionStart;
        transitionSystem.OnTransitionProgress += HandleTransitionProgress;
        transitionSystem.SceneChangeCompleted += HandleTransitionComplete;
    }

    public void HandleTransitionStart(int sceneIndex)
    {
        startColorTop = skyMaterial.TopColor;
        startColorBottom = skyMaterial.BottomColor;
        (endColorTop, endColorBottom) = skyColorsInSceneOrder[sceneIndex];
    }

    public void HandleTransitionProgress(float progress)
    {
        var topColor = RgbaColour.Lerp(startColorTop, endColorTop, progress);
        var bottomColor = RgbaColour.Lerp(startColorBottom, endColorBottom, progress);
        skyMaterial.SetColors(topColor, bottomColor);
    }

    public void HandleTransitionComplete() => skyMaterial.SetColors(endColorTop, endColorBottom);

    protected override void OnDestroyed()
    {
        transitionSystem.OnTransitionTo -= HandleTransitionStart;
        transitionSystem.OnTransitionProgress -= HandleTransitionProgress;
        transitionSystem.SceneChangeCompleted -= HandleTransitionComplete;
    }
}
