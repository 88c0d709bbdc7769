using Quillmark.Core;
using R3;

namespace Mobbi.UI;

/// <summary>A veil over the picture of its camera, which is lifted once there is something to see.</summary>
public class SceneRevealTransition : Component
{
    // How far the veil is lifted at first; with 1 it is gone.
    const float MinAmount = -.25f;

    // Seconds.
    const float RevealTime = 1;

    static readonly PropertyId amountId = "_Amount";

    PaintMaterial? transitionMaterial;

    /// <summary>It hides the whole picture.</summary>
    public bool IsClosed => IsEnabled && transitionMaterial?.Properties.Number(amountId) == MinAmount;

    /// <param name="showEffect">Without it nothing is veiled.</param>
    public void SetEffectMaterial(PaintMaterial mat, bool showEffect)
    {
        if (!showEffect)
        {
            IsEnabled = false;
            return;
        }
        transitionMaterial = mat;
        mat.Properties.Set(amountId, MinAmount);
        this.Require<Camera>().Overlay = mat;
    }

    /// <summary>Begins when somebody subscribes: gives true once all is seen, or fails at once where there is no veil.</summary>
    public Observable<bool> RevealScene() => Observable.Create<bool>(observer =>
    {
        if (!IsEnabled || transitionMaterial is not { } veil)
        {
            observer.OnCompleted(Result.Failure(new InvalidOperationException("There is no veil to lift.")));
            return Disposable.Empty;
        }
        // Parents who are told something in the first seconds stop the play, but not the veil.
        var lifting = Tweening.OverTime(this, RevealTime, share => veil.Properties.Set(amountId, Blend.Lerp(MinAmount, 1, share)), () =>
        {
            observer.OnNext(true);
            observer.OnCompleted();
        }).Unscaled();
        return Disposable.Create(lifting.Kill);
    });

    protected override void OnStarted()
    {
        // A veil over the whole screen is too slow on weak devices.
        if (QualityControl.QualityLevel == QualityControl.QualityLevels.Low) IsEnabled = false;
    }

    protected override void OnDisabled() => this.Require<Camera>().Overlay = null;
}
