using Art = Mobbi.PlayHouse.HandwashingArt;

namespace Mobbi.PlayHouse;

/// <summary>Builds the reward for clean hands: a star with sparkles, and a rain of confetti.</summary>
sealed class FinalePrefab(HandwashingController game, UiRect root)
{
    /// <summary>Adds the star and the confetti to the game.</summary>
    public void Build()
    {
        AddStar();
        AddConfetti();
    }

    void AddStar()
    {
        var picture = new Portrait(Toy.Star(hasFace: true)) { Width = 384, Yaw = 0, Pitch = 0 }.CreateTexture();
        var star = root.AddPicture("Star", picture, new(640), new(0, 360));
        game.starGroup = star.Object;
        game.starAnimator = star.Animate(HandwashingAnimators.Star);
        game.starSparkles = [.. Angle.Directions(7, startAngle: 20).Select(AddSparkle)];

        HandwashingSparkle AddSparkle(Vector2 direction)
        {
            var position = direction * new Vector2(430, 330);
            return star.Rect.AddPicture("Sparkle", Art.Sparkle, new(130), position).Add<HandwashingSparkle>();
        }
    }

    void AddConfetti()
    {
        const int PieceCount = 90;
        var sky = root.AddScaledParent("Confetti", new(0, 800), scale: 1.75f);
        var confetti = sky.Add<ConfettiSpawn>();
        game.confettiSpawn = confetti;
        confetti.confettiVariants = Art.Confetti;
        confetti.confettiColors = [Palette.Poppy, Palette.Honey, Palette.Ocean, Palette.Leaf, Palette.Blossom, Palette.Plum];
        confetti.confetti = [.. Enumerable.Range(0, PieceCount).Select(_ => sky.AddPicture("Paper", Art.Confetti[0], new(50)))];
    }
}
