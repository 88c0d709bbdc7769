using static Mobbi.Farm.MatchingGameController;

namespace Mobbi.Farm;

/// <summary>Heart that flies from a matched card to the centre of the table, stays briefly and then shrinks away.</summary>
public sealed class HeartEffect : Component, IPointerDown
{
    const float HeartGrowingTime = 1;

    static readonly Vector3 meetingPoint = new(0, 120, 0);

    public event Action? OnTap;

    /// <summary>Shows the heart growing out of a matched card.</summary>
    /// <param name="position">Position of the card, in world space.</param>
    /// <param name="callback">Called when the heart has disappeared.</param>
    public void AnimateHeart(Vector3 position, Action callback)
    {
        Transform.SetLocalTransform(Transform.WorldToParent(position), Angle.Euler(0, 0, -45), new(70));
        RunCoroutine(AnimateHeartGrowing(callback));
    }

    void IPointerDown.OnPointerDown(PointerEvent pointer) => OnTap?.Invoke();

    IEnumerator<Wait> AnimateHeartGrowing(Action callback)
    {
        MatchingGameController.Instance.PlaySFX(AudioId.heart_show);
        yield return MoveAndResize(700, Easing.Sinusoidal.Out, HeartGrowingTime);
        yield return Wait.Seconds(1.5f);
        yield return MoveAndResize(0, Easing.Sinusoidal.In, duration: .5f);
        callback();
    }

    Wait MoveAndResize(float targetScale, Func<float, float> easingFunc, float duration)
    {
        var from = Transform.LocalPosition;
        float scale = Transform.LocalScale.X;
        return Over(duration, t =>
        {
            float progress = easingFunc(t);
            var upright = Blend.Lerp(Transform.LocalRotation, Quaternion.Identity, progress);
            Transform.SetLocalTransform(Vector3.Lerp(from, meetingPoint, progress), upright, new(float.Lerp(scale, targetScale, progress)));
        });
    }
}
