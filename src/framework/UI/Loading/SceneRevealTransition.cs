using Quillmark.Core;
using R3;

namespace Mobbi.UI;

/// <summary>
/// Scene transition: covers the camera's view with a full-screen overlay while the scene is loading, and then reveals the scene.
/// </summary>
public class SceneRevealTransition : Component
{
    // Values of the material's "_Amount" property at which the transition overlay is opaque and invisible.
    const float CoveredAmount = -.25f;
    const float RevealedAmount = 1;

    const float RevealSeconds = 1;

    static readonly PropertyId amountId = "_Amount";

    ShaderMaterial? transitionMaterial;

    /// <summary>Whether the transition overlay covers the scene completely.</summary>
    public bool IsSceneCovered => IsEnabled && transitionMaterial?.Properties.GetFloat(amountId) == CoveredAmount;

    protected override void OnStarted()
    {
        // A full-screen overlay is too slow on low-end devices.
        if (QualityControl.QualityLevel == QualityControl.QualityLevels.Low) IsEnabled = false;
    }

    /// <summary>Sets the material of the transition overlay, and covers the scene with it.</summary>
    /// <param name="showEffect">Whether to use the transition. If false, the scene is visible immediately.</param>
    public void SetEffectMaterial(ShaderMaterial material, bool showEffect)
    {
        if (!showEffect)
        {
            IsEnabled = false;
            return;
        }
        transitionMaterial = material;
        material.Properties.Set(amountId, CoveredAmount);
        this.Require<Camera>().Overlay = material;
    }

    /// <summary>
    /// Returns an observable that reveals the scene on subscription. Emits true when the scene is fully visible, and fails if no overlay
    /// covers it.
    /// </summary>
    public Observable<bool> RevealScene() => Observable.Create<bool>(StartReveal);

    // Starts to reveal the scene, and returns a disposable that stops the transition.
    IDisposable StartReveal(Observer<bool> observer)
    {
        if (!IsEnabled || transitionMaterial is not { } material)
        {
            observer.OnCompleted(Result.Failure(new InvalidOperationException("The scene is not covered by a transition overlay.")));
            return Disposable.Empty;
        }
        // Uses unscaled time, because a popup for parents can pause the game in the first seconds.
        var reveal = Tweening.OverTime(this, RevealSeconds, ShowProgress, ReportVisible).IgnoreTimeScale();
        return Disposable.Create(reveal.Kill);

        void ShowProgress(float progress) => material.Properties.Set(amountId, Blend.Lerp(CoveredAmount, RevealedAmount, progress));

        void ReportVisible()
        {
            observer.OnNext(true);
            observer.OnCompleted();
        }
    }

    protected override void OnDisabled() => this.Require<Camera>().Overlay = null;
}
