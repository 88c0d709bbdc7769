using Toybox.Toys.Cards;
using static Mobbi.Farm.MatchingGameController;

namespace Mobbi.Farm;

/// <summary>Farm sub-scene with the matching game. The cards lie on a cloth that hangs from a washing line between stacks of hay.</summary>
sealed class PairsScene : SubScene
{
    public override float ToyScale => .5f;

    protected override void Build()
    {
        LookFrom(new(0, 3.6f, -12), new(0, 3.15f, .5f));
        var stubble = Pattern.Strewn(new(0xD8A050), new(0xFFD878));
        this.AddLand(new(stubble, Skyline.Trees(new(0xE89838), new(0xD07860))), LightingPresets.Golden);
        SetSoundscape("harvest", ambience: "evening");
        this.AddWashingLine();
        AddHay();

        var game = AddController<MatchingGameController>();
        game.sfxAudioAsset = AddSounds(name: "Effects").WithIds<AudioId>();
        game.voAudioAsset = AddSounds(name: "Voices").WithIds<AudioId>();
        game.allCardData = [.. CardFaces.CreateCards()];
        CardFaces.PrerenderPictures();

        var canvas = AddCanvas("Card table", new(2400, 1500)).Rect;
        game.cardContainer = canvas.Add<CardTable>();
        var effects = canvas.AddChild("Card effects layer");
        effects.Add<UiOrder>().SortingOrder = 1;
        game.matchingStarsEffectController = CardEffects.AddStars(effects);
        game.heartEffectController = this.AddHearts(effects);
        game.confettiParticles = [AddConfettiCannon(-3.5f), AddConfettiCannon(3.5f), AddConfettiCannon(0)];
    }

    void AddHay()
    {
        const float Size = 1.2f;
        const float Height = .75f * Size;
        (float X, int Layer)[] bales = [(-6.3f, 0), (-8.1f, 0), (-6.6f, 1), (6.3f, 0), (8.1f, 0), (6.5f, 1), (8.3f, 1)];
        foreach (var (x, layer) in bales)
            Add(FarmToys.HayBale, new(x, layer * Height, 1.6f), yaw: x * 3 + layer * 9, Size).AddTapResponse(sound: "sfx_hay_rustle");
        Add(Toy.Animal("tabby"), new(-5, 0, -.5f), yaw: 140, scale: 1.3f).AddTapResponse(sound: "meow_cat");
        Add(Toy.Animal("goose"), new(5.05f, 0, -.4f), yaw: 230, scale: 1.3f).AddTapResponse(sound: "goose");
    }

    ParticleSystem AddConfettiCannon(float x)
    {
        var cannon = Add(ParticleEffect.Confetti, new(x, 0, -3), scale: 1.1f);
        cannon.Transform.RotateInWorld(z: x * 5);
        return cannon.Require<ParticleSystem>();
    }
}
