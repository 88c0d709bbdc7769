namespace Mobbi.UI;

/// <summary>Pop-in animation that scales up its object with an overshoot each time it is enabled.</summary>
public class AnimateIn : Component
{
    /// <summary>Initial scale of the pop-in animation, as a fraction of the final scale.</summary>
    public float animateFrom = .67f;

    /// <summary>Duration of the pop-in animation, in seconds.</summary>
    public float duration = .3f;

    /// <summary>Overshoot of the pop-in animation, as for <see cref="Ease.OutBackBy"/>. 0 for none.</summary>
    public float overshoot = 1.7f;

    /// <summary>Scaled ancestor to compensate for, so that the object keeps its size in world space. Null for none.</summary>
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
