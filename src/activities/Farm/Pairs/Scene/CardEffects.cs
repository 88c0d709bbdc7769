namespace Mobbi.Farm;

/// <summary>Extension methods that add the effects for matching cards: stars and hearts.</summary>
static class CardEffects
{
    /// <summary>Adds the rings of stars for matching cards, and returns their controller.</summary>
    public static MatchingStarEffectController AddStars(UiRect table)
    {
        var star = new Portrait(Toy.GoldStar()) { Width = 128, Yaw = 0, Pitch = 0 }.CreateTexture();
        var wreath = table.AddChild("Wreath").Add<MatchingStarEffect>();
        wreath.Object.IsActive = false;
        wreath.stars = [.. Enumerable.Range(0, 9).Select(_ => wreath.Require<UiRect>().AddImage("Star", star, new(64)).Rect)];
        foreach (var image in wreath.GetAllInChildren<UiImage>(includeInactive: true)) image.ReceivesTouches = false;
        return table.Add<MatchingStarEffectController>(stars => stars.starEffect = wreath);
    }

    /// <summary>Adds the hearts for matching cards, and returns their controller.</summary>
    public static HeartEffectController AddHearts(this SubScene scene, UiRect table)
    {
        var texture = new Portrait(Toy.Heart()) { Width = 384, Yaw = 0, Pitch = 0 }.CreateTexture();
        var hearts = table.Add<HeartEffectController>();
        hearts.hearts = [AddHeart(), AddHeart(), AddHeart(), AddHeart()];

        var burst = scene.Add(ParticleEffect.Hearts, new(0, 3.7f, -3)).Require<ParticleSystem>();
        hearts.heartParticles = burst;
        burst.Loops = false;
        burst.PlaysOnStart = false;
        burst.Duration = .15f;
        burst.Rate = 120;
        burst.Shape = EmissionShape.Sphere(.6f);
        burst.Speed = (3, 6);
        burst.Drag = 1.5f;
        burst.Size = (.6f, 1);
        return hearts;

        // Adds a heart effect for matched cards. Its model is small, because the heart is displayed at a scale of 700.
        HeartEffect AddHeart()
        {
            var heart = table.AddImage("Heart", texture, new(.6f)).Add<HeartEffect>();
            heart.Object.IsActive = false;
            return heart;
        }
    }
}
