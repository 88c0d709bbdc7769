namespace Mobbi.UI;

/// <summary>Pops in whenever it is switched on.</summary>
public class AnimateIn : Component
{
    /// <summary>The size that it starts with, as a share.</summary>
    public float animateFrom = .67f;

    /// <summary>In seconds.</summary>
    public float duration = .3f;

    /// <summary>How far it swings beyond its size.</summary>
    public float overshoot = 1.7f;

    /// <summary>Something above it that is scaled: it keeps its own size all the same.</summary>
    public Transform? localScaleAffector;

    Coroutine? growing;

    protected override void OnEnabled()
    {
        float whole = 1 / (localScaleAffector?.LocalScale.X ?? 1), start = animateFrom * whole;
        var ease = Ease.OutBackBy(overshoot);
        Over(ref growing, duration, share => Transform.LocalScale = new(Blend.LerpUnclamped(start, whole, ease.At(share))));
    }
}
