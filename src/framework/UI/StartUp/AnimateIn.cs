namespace Mobbi.UI;

/// <summary>Scales its object up with an overshoot each time it is enabled.</summary>
public class AnimateIn : Component
{
    /// <summary>Initial scale, as a fraction of the final scale.</summary>
    public float animateFrom = .67f;

    /// <summary>Duration of the animation, in seconds.</summary>
    public float duration = .3f;

    /// <summary>Amount of overshoot, as the parameter of a back easing. 0 for none.</summary>
    public float overshoot = 1.7f;

    /// <summary>Transform whose scale is compensated, so that the object keeps its size. Null for none.</summary>
    public Transform? localScaleAffector;

    Coroutine? animation;

    protected override void OnEnabled()
    {
        float endScale = 1 / (localScaleAffector?.LocalScale.X ?? 1);
        float startScale = animateFrom * endScale;
        var ease = Ease.OutBackBy(overshoot);
        Over(ref animation, duration, t => Transform.LocalScale = new(Blend.LerpUnclamped(startScale, endScale, ease.Evaluate(t))));
    }
}
