namespace Mobbi.SchoolDays;

/// <summary>Builds the schoolyard disco: the star that starts it, the mirror ball and the coloured lighting.</summary>
static class DiscoParts
{
    /// <summary>Adds the disco, and returns the star on the wall that the player taps to start it.</summary>
    public static DiscoStar_BELL AddDisco(this SubScene scene, float wallZ)
    {
        var ball = scene.AddDiscoBall();
        var light = scene.AddDiscoLight(ball);
        ball.spotProjector = light.spotProjector;

        var star = scene.Add(Toy.GoldStar(), new(.7f, 2.75f, wallZ - .15f), scale: 1.9f, name: "Disco star");
        var discoStar = star.Add<DiscoStar_BELL>(component =>
        {
            component.discoBall = ball;
            component.discoLight = light;
        });
        discoStar.starParticles = [scene.AddBurst(ParticleEffect.Stars, new(0, .5f, -.4f), star.Transform)];
        return discoStar;
    }

    static DiscoBall AddDiscoBall(this SubScene scene)
    {
        var ball = scene.Add("Disco ball", new(-1, 4.1f, .2f)).AddMirrorBall<DiscoBall>();
        ball.liftHeight = 4;
        ball.raiseSeconds = .5f;
        ball.dropBounce = 0;
        return ball;
    }

    static DiscoLight AddDiscoLight(this SubScene scene, DiscoBall ball)
    {
        var light = scene.Add<DiscoLight>(name: "Disco light");
        var dimLighting = LightingPresets.BlueHour.Mix(LightingPresets.Noon, .35f);
        light.lightingZone = scene.LightingZone;
        light.defaultColor = scene.LightingZone.Lighting;
        light.colors = [.. ball.colourVariations.Select(colour => dimLighting with { SunLight = colour.LinearRgb * .9f })];
        light.spotProjector = light.Add<Projector>(static spots => spots.Intensity = 0);
        return light;
    }
}
