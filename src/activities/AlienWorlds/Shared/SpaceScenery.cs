namespace Mobbi.SpaceShuttle;

/// <summary>What more than one place has.</summary>
static class SpaceScenery
{
    /// <summary>Behind everything that can be touched.</summary>
    const float BackdropDepth = 9;

    /// <param name="from">Below this height is the ground.</param>
    public static void AddStardust(this Scene place, float from)
    {
        var air = place.Add("Air", new(0, from + 10, BackdropDepth));
        air.Touchable(new Vector3(60, 20, .1f));
        var sparks = place.Add(ParticleEffect.Sparkles, new(0, 0, 1), scale: 2.2f, parent: place.Add("Sparks").Transform)
            .Require<ParticleSystem>();
        (sparks.PlaysOnStart, sparks.Rate, sparks.Shape) = (false, 0, EmissionShape.Sphere(.25f));
        air.Add<Stardust>().sparks = sparks;
        air.Add<PlayingField>();
    }
}
