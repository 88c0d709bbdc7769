namespace Mobbi.Farm;

/// <summary>
/// Effect of the matching game: a ring of stars that twinkles around a matched card for three seconds. It stays upright while the card
/// turns.
/// </summary>
public sealed class MatchingStarEffect : Component
{
    const float Seconds = 3;

    // Half the size of a card in canvas units, before the star ring is scaled for the current hand of cards.
    static readonly Vector2 halfCard = new(140, 160);

    public UiRect[] stars = [];

    public static float GetScaleForRound(int round) => round switch { <= 0 => 2, <= 5 => 1.8f, <= 8 => 1.4f, _ => 1.36f };

    public void AnimateMatchingStar(Card card, int round)
    {
        Object.IsActive = true;
        Transform.LocalScale = new(GetScaleForRound(round));
        Over(Seconds, t => UpdateTwinkle(card, t), onComplete: () => Object.IsActive = false);
    }

    void UpdateTwinkle(Card card, float t)
    {
        Transform.Position = card.Transform.Position;
        for (int i = 0; i < stars.Length; i++)
        {
            float delay = .04f * (i % 3);
            float size = Curves.InterpolateKeys(t - delay, (0, 0), (.12f, 1.2f), (.2f, 1), (.7f, 1), (.9f, 0));
            float twinkle = .85f + .2f * Curves.SineWave(t, 5, i * .37f);
            var direction = Angle.Direction(360f * i / stars.Length + 50 * t);
            stars[i].AnchoredPosition = direction * halfCard * (.7f + .45f * Easing.Quintic.Out(t));
            stars[i].Transform.LocalScale = new(size * twinkle);
        }
    }
}
