namespace Mobbi.Farm;

/// <summary>Ring of stars that twinkles around a matched card for three seconds. Stays upright while the card turns.</summary>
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
        const float RotationDegrees = 50;
        Transform.Position = card.Transform.Position;
        float expansion = .7f + .45f * Easing.Quintic.Out(t);
        for (int i = 0; i < stars.Length; i++)
        {
            var direction = Angle.Direction(360f * i / stars.Length + RotationDegrees * t);
            stars[i].AnchoredPosition = direction * halfCard * expansion;
            stars[i].Transform.LocalScale = new(GetStarSize(i, t));
        }
    }

    // Returns the scale of a star. The stars appear in three groups, shortly after one another, and twinkle at different times.
    static float GetStarSize(int index, float t)
    {
        float delay = .04f * (index % 3);
        float size = Curves.InterpolateKeys(t - delay, (0, 0), (.12f, 1.2f), (.2f, 1), (.7f, 1), (.9f, 0));
        float twinkle = .85f + .2f * Curves.SineWave(t, 5, index * .37f);
        return size * twinkle;
    }
}
