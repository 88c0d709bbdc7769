namespace Mobbi.Farm;

/// <summary>Animations of the dream bubble: beating hearts, twinkling pictures and the bubble's bobbing.</summary>
sealed class DreamBubbleMotion(DreamSequence dream)
{
    /// <summary>Makes a heart beat three times.</summary>
    /// <param name="scale">Peak scale of the heart during each beat.</param>
    /// <param name="seconds">Duration of one beat, in seconds.</param>
    public Coroutine Beat(Transform heart, float scale, float seconds) =>
        dream.Over(3 * seconds, t => heart.LocalScale = new(float.Lerp(1, scale, dream.heartCurve.Evaluate(3 * t % 1))));

    /// <summary>Makes a picture twinkle once by fading it in to a random opacity and out again.</summary>
    public Coroutine Twinkle(UiImage image)
    {
        const float Seconds = 7.5f;
        float brightest = GameRandom.Range(.6f, .9f);
        return dream.Over(Seconds, t =>
        {
            float shine = Curves.InterpolateKeys(t * Seconds, (1.5f, 0), (5.5f, 1), (Seconds, 0));
            image.Alpha = brightest * shine;
            image.Transform.LocalScale = new(1 + .3f * shine);
        });
    }

    /// <summary>Coroutine that makes the dream bubble bob up and down until it is hidden.</summary>
    public IEnumerator<Wait> Float(UiRect bubble)
    {
        for (float time = 0; bubble.Object.IsActive; time += Time.Delta)
        {
            bubble.AnchoredPosition = new(0, 30 * dream.dreamBubbleCurve.Evaluate(time / 4 % 1));
            yield return Wait.NextFrame;
        }
    }
}
