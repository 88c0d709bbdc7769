using Toybox.Toys.Cards;
using static Mobbi.Farm.MatchingGameController;

namespace Mobbi.Farm;

/// <summary>Farm scene with the matching game. The cards lie on a cloth that hangs from a line, between stacks of hay.</summary>
sealed class PairsScene : SubScene
{
    /// <summary>Width of the cloth behind the cards, in toy units.</summary>
    const float ClothWidth = 19.5f;

    /// <summary>Height of the cloth behind the cards, in toy units.</summary>
    const float ClothHeight = 12.4f;

    static readonly Toy washingLine = new()
    {
        Name = "Washing line",
        CollisionShapes = [],
        Model = Model.Create(DrawWashingLine),
    };

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LookFrom(new(0, 3.6f, -12), new(0, 3.15f, .5f));
        var stubble = Pattern.Strewn(new(0xD8A050), new(0xFFD878));
        this.AddLand(new(stubble, Skyline.Trees(new(0xE89838), new(0xD07860))), LightingPresets.Golden);
        SetSoundscape("harvest", ambience: "evening");
        AddCloth();
        AddHay();

        var game = AddController<MatchingGameController>();
        game.sfxAudioAsset = AddSounds(name: "Effects").WithIds<AudioId>();
        game.voAudioAsset = AddSounds(name: "Voices").WithIds<AudioId>();
        game.allCardData = [.. CardFaces.CreateCards()];
        CardFaces.PrerenderPictures();

        var canvas = AddCanvas("Card table", new(2400, 1500)).Rect;
        game.cardContainer = canvas.Add<CardTable>();
        var effects = canvas.AddChild("Over the cards");
        effects.Add<UiOrder>().SortingOrder = 1;
        game.matchingStarsEffectController = AddStars(effects);
        game.heartEffectController = AddHearts(effects);
        game.confettiParticles = [AddConfettiCannon(-3.5f), AddConfettiCannon(3.5f), AddConfettiCannon(0)];
    }

    static void DrawWashingLine(MeshBuilder mesh)
    {
        const int PegCount = 7, PegSpacing = 3;
        const float PostX = ClothWidth / 2 + .5f;
        mesh.Paint = Palette.Cocoa.Mix(Palette.Carrot, .3f).WithGloss(.2f);
        mesh.ForBothSides(PostX, x => mesh.AddStandingBox(x, 0, 0, new(.5f, ClothHeight + .5f, .5f), edgeRadius: .2f));

        mesh.Paint = Palette.Milk;
        mesh.AddTube(radius: .09f, segments: 8, new(-PostX, ClothHeight, -.1f), new(PostX, ClothHeight, -.1f));

        Colour[] pegColours = [Palette.Honey, Palette.Sky, Palette.Lime, Palette.Carrot];
        for (int i = 0; i < PegCount; i++)
        {
            mesh.Paint = pegColours[i % pegColours.Length];
            mesh.AddBox((i - PegCount / 2) * PegSpacing, ClothHeight - .1f, -.2f, new(.32f, .9f, .3f), edgeRadius: .12f);
        }
    }

    void AddCloth()
    {
        var line = Add(washingLine, new(0, 0, .5f));
        AddHangingCloth(Pattern.Gingham(new(0xF08878), Palette.Milk), line.Transform);
        line.AddTouchArea(new Vector3(ClothWidth, ClothHeight, .2f), new(0, ClothHeight / 2, 0));
        line.Add<PlayingField>();
    }

    // Adds a cloth that hangs from the washing line: a floor panel that is turned upright.
    void AddHangingCloth(Pattern pattern, Transform line)
    {
        var cloth = new FloorPanel(pattern) { Width = ClothWidth, FrontZ = .5f, BackZ = ClothHeight, IsSolid = false };
        Add(cloth, parent: line).Transform.LocalEulerAngles = new(-90, 0, 0);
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

    static MatchingStarEffectController AddStars(UiRect table)
    {
        var star = new Portrait(Toy.GoldStar()) { Width = 128, Yaw = 0, Pitch = 0 }.CreateTexture();
        var wreath = table.AddChild("Wreath").Add<MatchingStarEffect>();
        wreath.Object.IsActive = false;
        wreath.stars = [.. Enumerable.Range(0, 9).Select(_ => wreath.Require<UiRect>().AddImage("Star", star, new(64)).Rect)];
        foreach (var image in wreath.GetAllInChildren<UiImage>(includeInactive: true)) image.ReceivesTouches = false;
        return table.Add<MatchingStarEffectController>(stars => stars.starEffect = wreath);
    }

    HeartEffectController AddHearts(UiRect table)
    {
        var texture = new Portrait(Toy.Heart()) { Width = 384, Yaw = 0, Pitch = 0 }.CreateTexture();
        var hearts = table.Add<HeartEffectController>();
        hearts.hearts = [AddHeart(), AddHeart()];

        var burst = Add(ParticleEffect.Hearts, new(0, 3.7f, -3)).Require<ParticleSystem>();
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
