using Toybox.Toys.Effects;

namespace Mobbi.AirplaneAdventures;

/// <summary>Extension methods that add the highlight of the selected cart, and the prefabs of all effects in the baggage hall.</summary>
static class LuggageEffects
{
    public static void AddEffects(this Scene scene, LoadsOfLuggageController game)
    {
        game.tapOptionHighlight = scene.AddCartHighlight(game);
        game.collectionEffect = scene.AddCollectionEffect();
        game.confettiFirework = scene.AddFireworkRocket(game);
        game.disappearParticle = scene.Add(SmokePuffs.Create(Palette.Milk)).MakeParticlePrefab();
        game.confettiL = scene.AddConfettiCannon(direction: 1);
        game.confettiR = scene.AddConfettiCannon(direction: -1);
    }

    static TapOptionHighlight AddCartHighlight(this Scene scene, LoadsOfLuggageController game)
    {
        var highlight = scene.Add<TapOptionHighlight>();
        highlight.Object.IsActive = false;
        highlight.game = game;
        highlight.highlightEffect =
            highlight.Object.AddChild("Light").AddRenderer(LuggageTrainModels.CrateLight).WithOpacity(opacity: .16f);
        highlight.outlineEffect = highlight.Object.AddChild("Rim").AddRenderer(LuggageTrainModels.CrateRim).WithOpacity(opacity: 1);
        scene.Add(ParticleEffect.Sparkles, new(0, 1.4f, 0), scale: 1.5f, parent: highlight.Transform);
        return highlight;
    }

    static SceneObject AddCollectionEffect(this Scene scene)
    {
        var flash = scene.Add<CollectionEffect>();
        flash.meshEffect = flash.Object.AddChild("Light").AddRenderer(LuggageTrainModels.CrateLight).WithOpacity();
        flash.collectionEffectParticle = scene.Add(ParticleEffect.Stars, scale: 1.8f, parent: flash.Transform).Require<ParticleSystem>();
        flash.Object.IsActive = false;
        return flash.Object;
    }

    static SceneObject AddFireworkRocket(this Scene scene, LoadsOfLuggageController game)
    {
        var rocket = scene.Add<ConfettiFirework>();
        rocket.game = game;
        rocket.particleFirework = scene.Add(FireworkEffects.Firework, parent: rocket.Transform);
        rocket.trail = scene.Add(ParticleEffect.Sparkles, scale: .5f, parent: rocket.Transform).Require<ParticleSystem>();
        rocket.trail.PlaysOnStart = false;
        rocket.trail.Rate = 40;
        rocket.trail.SizeFactor = 3;
        rocket.particleFirework.IsActive = false;
        rocket.Object.IsActive = false;
        return rocket.Object;
    }

    static Transform AddConfettiCannon(this Scene scene, float direction)
    {
        var cannon = scene.Add(ParticleEffect.Confetti, new(0, .8f, -1)).Transform;
        cannon.Forward = new(direction, .9f, 0);
        return cannon;
    }
}
