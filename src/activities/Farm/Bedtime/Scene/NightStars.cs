namespace Mobbi.Farm;

/// <summary>Extension method that adds the reward stars and their positions in the night sky.</summary>
static class NightStars
{
    const int StarCount = 5;
    const float SkyZ = 9;

    /// <summary>Adds the reward stars, which stay hidden until the player earns them.</summary>
    public static StarRewards AddStars(this SubScene scene)
    {
        var rewards = scene.Add<StarRewards>();
        var ring = scene.AddMarker("Star ring", new(0, 4.7f, -1), yaw: 0);
        rewards.ring = ring;
        rewards.ringPositions =
            [.. Angle.Directions(StarCount).Select(direction => ring.Object.AddChild("Ring point", GetRingPosition(direction)).Transform)];
        rewards.skyPositions = [.. Enumerable.Range(0, StarCount).Select(index => scene.AddMarker("Sky point", GetSkyPosition(index)))];
        rewards.stars = [.. Enumerable.Range(0, StarCount).Select(_ => AddStar())];
        return rewards;

        static Vector3 GetRingPosition(Vector2 direction)
        {
            const float RingRadius = 2;
            return new(direction * RingRadius, 0);
        }

        // Returns a star's position in the night sky, where the stars form a zigzag from left to right.
        static Vector3 GetSkyPosition(int index)
        {
            const float StarSpacing = 2.4f, ZigzagHeight = .45f;
            return new(StarSpacing * index - 3.9f, 6.2f + index % 2 * ZigzagHeight, SkyZ);
        }

        // Adds a star for the night sky. The model is large, because the star is displayed at a scale of 0.2.
        NightSkyStar AddStar()
        {
            var star = scene.Add<NightSkyStar>(name: "Star");
            star.Object.IsActive = false;
            scene.Add(Toy.Star(), new(0, -4, 0), scale: 6.5f, parent: star.Transform).Require<Renderer>().Role = RenderRole.Backdrop;
            star.celebrationParticle = scene.Add(ParticleEffect.Sparkles, scale: 10, parent: star.Transform).Require<ParticleSystem>();
            star.celebrationParticle.Shape = EmissionShape.Sphere(.3f);
            return star;
        }
    }
}
